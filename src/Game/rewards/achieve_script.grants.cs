namespace Game;

/// <summary>Grants, and the popup that announces them: the game stands still until the player has seen it.</summary>
public sealed partial class achieve_script
{
    const float pop_start = -650, pop_end = 2, pop_pace = 7;
    const int artifact_auto_seconds = 3;

    // ---- the popup, set by the layout

    public SceneObject pop_achieve = null!, achieve_achieve_obj = null!, achieve_friend_obj = null!, achieve_artifact_obj = null!;
    public Element pop_achieve_panel = null!;
    public Particles pop_achieve_ParticleSystem = null!;
    public Image achieve_achieve_Image = null!, man_icon_Image = null!, achieve_artifact_obj_Image = null!;
    public Label achieve_achieve_name_text = null!, achieve_achieve_info_text = null!, man_name_text = null!, man_talk_text = null!;
    public Label achieve_artifact_name_text = null!, achieve_artifact_info_text = null!;
    public Skeleton man_SkeletonGraphic = null!;

    /// <summary>Grants what a reward key stands for. A key that is won already, or that nobody knows, grants nothing.</summary>
    public void achieve_active(string reward_key)
    {
        int number = achieve_rewards.number_of(reward_key);
        if (shop_script.force_open_friend_get_bool && achieve_rewards.is_hunter(reward_key)) achieve_string = achieve_string.Replace(token(number), "");
        if (number > 0 && !won(number)) grant(number);
        achieve_up_chk();
        achieve_save();
    }

    void grant(int number)
    {
        achieve_pop_start(achieve_rewards.popup_of(number));
        achieve_string += token(number);
        new_obj_List[number].Active = new_ui_icon.Active = new_ui_icon_map.Active = true;
        switch (number)
        {
            case 14:
                auto_play_btn_show_bool = auto_map_select_particle_show_bool = true;
                game.map_manager_map_script.auto_on_off_click("on");
                break;
            case 36:
                player_chk_script squad_check = game.player_chk_manager_player_chk_script;
                squad_check.player_map_get_chk_pop_btn_obj.Active = squad_check.player_map_get_chk_pop_btn_new_obj.Active = true;
                break;
            case 56:
                box_select_manager.box_re_count++;
                Settings.Set("BOX_RE_COUNT", box_select_manager.box_re_count);
                break;
        }
        foreach ((int level, int of_level, _) in team_levels)
            if (of_level == number) game.team_lvup_manager_team_lvup_script.team_lv_achieve_chk(level);
    }

    // ---- a hunter joins

    void friend_view_set(string friend_name)
    {
        skins.skin_and_power_set(friend_name);
        skins.small_face_set(friend_name);
        man_SkeletonGraphic.DataName = skins.select_SkeletonDataAsset;
        man_SkeletonGraphic.SkinName = skins.select_skin_name;
        man_SkeletonGraphic.Rebuild();
        man_SkeletonGraphic.Set(0, "idle", loop: true);
        man_icon_Image.Picture = pictures.player_face_sprite_script.sprite_img[skins.select_face_num];
        texts.friend_text_set(skins.select_face_num);
        man_name_text.Text = text_script.man_name_string_eng;
        man_talk_text.Text = texts.text_string_1;
    }

    /// <summary>The next start trusts that a tutorial this far has its squad.</summary>
    static void friend_join(string friend_name) => game.save_together(() =>
    {
        hunter_join(friend_name);
        if (game.tutorial_chk_int != 0 || friend_name != "girl_uzi") return;

        game.tutorial_chk_int = 1;
        Settings.Set("TUTORIAL_CHK_INT", 1);
        game.save_player();
    });

    public static bool owns(string kind) => hunter_get_string.Split(',').Any(hunter => hunter_record.kind_of(hunter) == kind);

    /// <summary>Adds a hunter, without gear, to those the player owns. Nobody joins twice.</summary>
    public static void hunter_join(string kind)
    {
        if (owns(kind)) return;

        hunter_get_string = $"{hunter_get_string.Trim(',')},{kind}".Trim(',');
        game.store("HUNTER_GET_STRING");
        game.flush();
        ui.home_man_join(kind);
    }

    /// <summary>A hunter joins with its achievement; the popup follows when <see cref="achieve_active"/> is called for it.</summary>
    public void recruit(string kind)
    {
        hunter_join(kind);
        int number = achieve_rewards.number_of("friend_" + kind);
        if (!won(number)) achieve_string += token(number);
        achieve_save();
    }

    // ---- the popup

    const float out_of_the_car = 1;

    /// <summary>The hunter who waits in a cell of the map, as "friend_" and its kind: announced when it is there.</summary>
    public string to_fetch = "";

    readonly List<string> to_announce = [];
    Routine announcing;

    bool is_away(string what) => what == to_fetch && game_state != states.home
        && (game_state == states.battle && !ui_script.battle_clear_bool || !game.man_string.Any(man => man.StartsWith(what["friend_".Length..], StringComparison.Ordinal)));

    /// <summary>A hunter joins at once; the popup waits until those before it have been closed.</summary>
    /// <param name="what">"achieve_" and a number, "friend_" and a hunter's kind, or "artifact_" and a number.</param>
    public void achieve_pop_start(string what)
    {
        if (achieve_rewards.is_hunter(what)) friend_join(what["friend_".Length..]);
        to_announce.Add(what);
        if (!announcing.Running) announcing = StartRoutine(announce_corou());
    }

    IEnumerator<Wait> announce_corou()
    {
        while (to_announce.Count > 0)
        {
            if (win_show.win_show_singleton.is_on || to_announce.Find(what => !is_away(what)) is not { } what)
            {
                yield return wait_01;
                continue;
            }
            to_announce.Remove(what);
            view_set(what);
            yield return StartRoutine(achieve_pop_ani_corou(achieve_achieve_obj.Active ? 0.5f : what == to_fetch ? out_of_the_car : 0));
            while (pop_achieve.Active) yield return Wait.NextFrame;
        }
    }

    void view_set(string what)
    {
        achieve_achieve_obj.Active = what.StartsWith("achieve_", StringComparison.Ordinal);
        achieve_friend_obj.Active = achieve_rewards.is_hunter(what);
        achieve_artifact_obj.Active = what.StartsWith("artifact_", StringComparison.Ordinal);

        if (achieve_achieve_obj.Active) achievement_view_set(int.Parse(what["achieve_".Length..]));
        if (achieve_artifact_obj.Active) artifact_view_set(what);
        if (achieve_friend_obj.Active) friend_view_set(what["friend_".Length..]);
    }

    void achievement_view_set(int number)
    {
        achieve_achieve_name_text.Text = title_of(number);
        achieve_achieve_info_text.Text = condition_of(number);
        achieve_achieve_Image.Picture = pictures.achieve_sprite_script.sprite_img[number];
    }

    void artifact_view_set(string artifact_name)
    {
        texts.item_name_set(artifact_name);
        achieve_artifact_name_text.Text = texts.select_text.Text;
        achieve_artifact_info_text.Text = texts.select_text_3.Text;
        achieve_artifact_obj_Image.Picture = pictures.artifact_sprite_script.sprite_img[int.Parse(artifact_name["artifact_".Length..])];
    }

    IEnumerator<Wait> achieve_pop_ani_corou(float delay_time)
    {
        yield return Wait.Seconds(delay_time);

        // A fade would stand still with the game, and hide the popup for good. Nobody who speaks is interrupted, and no victory;
        // and whoever pauses the game goes on himself.
        while (Time.Scale == 0 || game.all_black_obj.Active || game_state == states.tuto || win_show.win_show_singleton.place.Active) yield return Wait.NextFrame;

        pop_achieve.Active = true;
        Time.Scale = 0;
        if (achieve_artifact_obj.Active && battle_mode.now.plays_itself) StartRoutine(auto_close_artifact());
        pop_achieve_panel.Place = new(0, pop_start);
        while (pop_achieve_panel.PlaceY < 0 && pop_achieve.Active)
        {
            pop_achieve_panel.Place = Ease.Toward(pop_achieve_panel.Place, new Vector2(0, pop_end), pop_pace * Time.RealDelta);
            yield return Wait.NextFrame;
        }
        sounds.alarm_play();
        pop_achieve_ParticleSystem.Play();
        achieve_save();
    }

    public void achieve_pop_close()
    {
        if (!ui.is_paused) Time.Scale = 1;                   // whoever left the window meanwhile goes on himself
        sounds.score_up_play();
        pop_achieve.Active = false;
        ui.way_on_again();
    }

    /// <summary>A battle that plays itself does not wait for the player.</summary>
    IEnumerator<Wait> auto_close_artifact()
    {
        for (int second = 0; second < artifact_auto_seconds && pop_achieve.Active; second++) yield return Wait.RealSeconds(1);
        if (pop_achieve.Active && battle_mode.now.plays_itself) achieve_pop_close();
    }
}
