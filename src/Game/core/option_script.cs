/*
 * Runs the options screen and keeps the sound and sign-in state that goes with it. Created takes
 * the sign-in over from the title, and FirstFrame reads the stored volumes and applies them, so
 * the sound and music managers must exist by then. canvas_option_open brings the buttons in line
 * with the game and starts the routine that refreshes the frame rate while the screen is open. The
 * sound and music buttons all end in volume_set, which sets the sources and stores both values. A
 * new team name and a loaded cloud save both leave through load_title.
 */
namespace Game;

/// <summary>The options: sound, music, language, frame rate, sign-in and the team name.</summary>
public sealed partial class option_script : screen_script
{
    const float music_on_volume = 0.32f, cue_on_volume = 0.54f, weapon_on_volume = 0.3f;

    // 0 on, below 0 off
    public static int sound_volume_int, music_volume_int;

    // the signed-in player; "x" while nobody is signed in
    public static string google_id = "x", google_id_code = "x";

    /// <summary>Shows the cloud-load button in place of the cloud-save button.</summary>
    public static bool load_btn_force_bool;

    // ---- set by the scene

    public SceneObject canvas_option = null!;
    /// <summary>
    /// Each on/off pair shows one button at a time, chosen in volume_set by the sign of the volume.
    /// </summary>
    public SceneObject sound_on_btn = null!, sound_off_btn = null!, music_on_btn = null!, music_off_btn = null!;
    public SceneObject language_btn_eng_on = null!, language_btn_kor_on = null!, language_btn_jpn_on = null!, language_btn_twa_on = null!;
    public SceneObject google_on_obj = null!, google_off_obj = null!;
    public SceneObject tutorial_btn = null!;
    public SceneObject btn_30_fps = null!, btn_60_fps = null!;
    public Label fps_text = null!;
    public SceneObject nick_btn = null!, nick_name_pop = null!, nick_name_pop_wait_obj = null!;
    public SceneObject cafe_button = null!;

    public override void Created() => (google_id, google_id_code) = (title_script.title_google_id, title_script.title_google_id_code);

    public override void FirstFrame()
    {
        // The title has signed the player in; only the switch follows.
        google_show(title_script.title_google_login_bool);
        canvas_option.Active = false;
        sound_volume_int = Settings.GetInt("SOUND_VOLUME");
        music_volume_int = Settings.GetInt("MUSIC_VOLUME");
        volume_set();
    }

    // ---- open and close, by the screen router only

    public void canvas_option_open()
    {
        // A cloud popup left open when the screen was closed would otherwise come back with it.
        cloud_save_pop_obj.Active = cloud_load_pop_obj.Active = cloud_chk_pop_obj.Active = false;
        canvas_option.Active = true;
        game.puzzle_manager_puzzle_script.puzzle_hint_set_obj.Active = false;
        stay_behind(game.inven_manager_inven_script.canvas_inven, states.inven);
        stay_behind(game.player_chk_manager_player_chk_script.player_chk_pop, states.player_chk);
        stay_behind(game.save_squard_manager_save_squard_script.save_squad_pop_obj, states.save_squad_pop);
        stay_behind(game.box_select_manager_script.map_supply_pop_obj, states.map_supply);
        stay_behind(game.storage_manager_storage_script.canvas_storage_obj, states.storage);

        // Called with the present language to refresh the texts and the marked button; it also
        // plays its sound and stores the language again.
        language_set(text_script.language_string);
        nick_name_pop.Active = false;
        tutorial_btn.Active = ui.canvas_home_ui.Active;                  // its pages need the camp
        // Only for a player who is past the tutorial and still has no name.
        nick_btn.Active = game_manager.player_name == "" && game.tutorial_chk_int > 1;
        // One of the two cloud buttons shows at a time: loading while the tutorial value is 0 or 1
        // or when it is forced, otherwise saving.
        cloud_load_btn.Active = game.tutorial_chk_int <= 1 || load_btn_force_bool;
        cloud_save_btn.Active = !cloud_load_btn.Active;
        ui.canvas_control_ui.Active = false;
        game.db_manager_db_script.googld_id_x_chk();
        if (google_id == "x" && google_id_code == "x") google_off();
        cafe_button.Active = Device.Services.SystemLanguage == "Korean" && db_script.community_page != "";
        // If one of the screens above has hidden the options again, the routine ends at its first
        // check.
        StartRoutine(fps_chk_corou());
    }

    /// <summary>
    /// If the given screen is open, the options hide and the game state goes to that screen. The
    /// caller runs on regardless, and if two screens are open the later call decides the state.
    /// </summary>
    void stay_behind(SceneObject screen, string state)
    {
        if (!screen.Active) return;

        canvas_option.Active = false;
        game_state = state;
    }

    public void canvas_option_close()
    {
        canvas_option.Active = false;
        if (game.tutorial_chk_int == 0 && !game.map_manager_map_script.canvas_map.Active)
        {
            game.tutorial_manager_tutorial_script.field_return();
        }
        // The shop is still open underneath, so the controls stay hidden and the state returns to
        // it.
        if (game.shop_shop_script.canvas_shop.Active)
        {
            ui.canvas_control_ui.Active = false;
            game_state = states.shop;
        }
    }

    // ---- sign-in

    public void google_on()
    {
        // The switch shows "on" before the answer is known and goes back if the sign-in fails.
        // Name and code change only on success.
        google_show(true);
        Device.Services.SignIn(signed_in =>
        {
            if (signed_in) (google_id, google_id_code) = (Device.Services.UserName, Device.Services.UserId);
            else google_show(false);
        });
    }

    public void google_off()
    {
        google_show(false);
        Device.Services.SignOut();
        // The "x" in both is what canvas_option_open and the cloud part take for signed out.
        google_id = google_id_code = "x";
    }

    void google_show(bool on)
    {
        google_on_obj.Active = on;
        google_off_obj.Active = !on;
    }

    // ---- sound and music

    public void sound_on() => sound_set(0);
    /// <summary>
    /// Any value below 0 is off. From -4, sound_up gives -3, which is still silent; the fourth step
    /// reaches 0 and is heard.
    /// </summary>
    public void sound_off() => sound_set(-4);
    public void sound_up() => sound_set(sound_volume_int + 1);
    public void sound_down() => sound_set(sound_volume_int - 1);
    public void music_on() => music_set(0);
    public void music_off() => music_set(-4);
    public void music_up() => music_set(music_volume_int + 1);
    public void music_down() => music_set(music_volume_int - 1);

    void sound_set(int volume)
    {
        sound_volume_int = volume;
        // Applied before the click sound, so that the click comes at the new volume.
        volume_set();
        sounds.score_up_play();
    }

    void music_set(int volume)
    {
        music_volume_int = volume;
        volume_set();
    }

    public void volume_set()
    {
        bool has_sound = sound_volume_int >= 0, has_music = music_volume_int >= 0;
        sound_on_btn.Active = has_sound;
        sound_off_btn.Active = !has_sound;
        music_on_btn.Active = has_music;
        music_off_btn.Active = !has_music;

        // Values above 0 come from old saves; they leave the volumes as they are.
        if (music_volume_int <= 0) music.volume_set(has_music ? music_on_volume : 0);
        // At 0 the cues get 0.54 and the weapons 0.3; below 0 both get 0.
        if (sound_volume_int <= 0)
        {
            sounds.sound_manager_AudioSource.Volume = has_sound ? cue_on_volume : 0;
            gun_sounds.sound_manager_AudioSource.Volume = has_sound ? weapon_on_volume : 0;
        }
        // Every call stores both values, including the one from FirstFrame that has just read
        // them.
        Settings.Set("SOUND_VOLUME", sound_volume_int);
        Settings.Set("MUSIC_VOLUME", music_volume_int);
    }

    // ---- language

    public void language_set(string language_what)
    {
        sounds.score_up_play();
        // The language is set first, because the drone cards and the marks on the buttons are
        // renewed from it.
        texts.text_set(language_what);
        if (game.drone_manager_drone_script.canvas_drone.Active) game.drone_manager_drone_script.cards_show();
        Settings.Set("LANGUAGE_STRING", language_what);
        language_view_chk();
    }

    public void language_view_chk()
    {
        language_btn_eng_on.Active = text_script.language_string == "ENGLISH";
        language_btn_kor_on.Active = text_script.language_string == "KOREA";
        language_btn_jpn_on.Active = text_script.language_string == "JAPAN";
        language_btn_twa_on.Active = text_script.language_string == "TAIWAN";
    }

    // ---- frame rate; not stored, each start begins with 60

    public void fps_30() => fps_set(30, vertical_sync: true);
    public void fps_60() => fps_set(60, vertical_sync: false);

    /// <summary>
    /// Vertical sync and the frame limit are changed together, and the view is renewed at once
    /// rather than at the next round of fps_chk_corou.
    /// </summary>
    void fps_set(int frames, bool vertical_sync)
    {
        Device.Services.VerticalSync = vertical_sync;
        Device.Services.FramesPerSecond = frames;
        fps_view();
    }

    /// <summary>Shows the rate that the machine reaches. The button offers what is not chosen, so that a slow machine can choose 30.</summary>
    void fps_view()
    {
        // Knows only two readings, parted at 45: 0.02 seconds per frame is 50 and shows "60", 0.03
        // is about 33 and shows "30".
        fps_text.Text = 1 / Device.Services.DrawSeconds > 45 ? "60" : "30";
        // Goes by the chosen limit and not by the measured rate above, so the text can say "30"
        // while the button for 30 is still on offer.
        btn_30_fps.Active = Device.Services.FramesPerSecond != 30;
        btn_60_fps.Active = !btn_30_fps.Active;
    }

    public IEnumerator<Wait> fps_chk_corou()
    {
        while (canvas_option.Active)
        {
            fps_view();
            yield return wait_03;
        }
    }

    // ---- team name

    public void nickname_pop_open()
    {
        nick_name_pop_wait_obj.Active = false;
        nick_name_pop.Active = true;
    }

    public void nickname_pop_close() => nick_name_pop.Active = false;

    /// <summary>The title asks for a name when it finds none.</summary>
    public void nickname_btn_click()
    {
        nick_name_pop_wait_obj.Active = true;
        game.save_game();                                    // much is stored only now and then
        // Written after save_game, so that nothing stored there can put the old name back before
        // the title looks for it.
        Settings.Set("PLAYER_NAME_NO_CHK_INT", 0);
        Settings.Set("PLAYER_NAME", "");
        load_title();
    }

    public void load_title()
    {
        // Both steps come before the scene change, so that the title finds the settings fully
        // written.
        Settings.Flush();
        Settings.WaitForWriter();
        Scenes.Load("title");
    }
}
