namespace Game;

/// <summary>The camp between the runs: the player's own hunters idle in it, and what is not earned yet is locked.</summary>
public sealed partial class ui_script
{
    const int home_men = 10, few = 4, menu_size = 9;
    const float menu_left = 76, menu_step = 120, menu_lower = 110, menu_upper = 270;
    const float home_size = 480;
    const float step_aside = 0.3f;                           // in the camp's own units, 300 to one of the stage

    // set by the layout
    public SceneObject bg_home_set = null!, home_ui_ranking_lock = null!, home_ui_save_squad_lock = null!, home_ui_challenge_lock = null!, home_ui_artifact_lock = null!;
    public SceneObject map_ui_ranking_lock = null!, map_ui_artifact_lock = null!;
    public SceneObject no_info_pop = null!;
    public Label home_team_lv_text = null!, home_player_nam_text = null!, no_info_pop_text = null!;
    public Skeleton home_robot = null!;
    public readonly Skeleton[] home_man = new Skeleton[home_men];

    Vector3 home_robot_origin_pos;
    readonly Vector3[] home_man_origin_pos = new Vector3[home_men];

    /// <summary>The resting screen between runs. Whatever a battle has left goes.</summary>
    public void home_set()
    {
        game_state = states.home;
        bg_home_set.Active = true;
        control.battle_camera.Size = home_size;
        control.picture.rest();
        game.team_lvup_manager_team_lvup_script.team_lv_right_top_text.Text = "";
        home_team_lv_text.Text = game.team_lv.ToString();
        home_player_nam_text.Say(name_shown);
        music.music_change("home");
        player_control_script.shot_btn_enter_bool = false;
        map_script.auto_on_off_bool = map_script.remember_auto_on_off_bool = false;

        car_reset();
        Skeleton car = skins.car_SkeletonAnimation;
        car.Set(0, "car_move", loop: false);
        car.TimeScale = 0;
        car.SetupPose();
        game.camera_obj.Position = new(0, 0, game.camera_obj.Z);

        game.monster_all_hide();
        monster_bullets.monster_bullet_all_hide();
        foreach (SceneObject man in game.man_obj[1..]) man.Active = false;
        bg_manager stage = game.bg_obj_bg_manager;
        stage.bg_obj_all_hide(0);
        stage.ground_hide();
        effects.skill_all_hide();
        boss_skills.boss_obj_all_hide();
        items.item_all_hide();

        foreach (SceneObject shown in (ReadOnlySpan<SceneObject>)[canvas_battle_ui, canvas_control_ui, monster_kill_obj, monster_kill_score_obj, monster_arrow_left,
            monster_arrow_right, man_face_arrow_right, battle_time_obj, stage.bg_arena, stage.bg_limit_left_obj, stage.bg_limit_right_obj, stage.puzzle_hint_battle_obj, map.clear_text_obj,
            control.manual_play_obj_RectTransform.Object]) shown.Active = false;
        canvas_home_ui.Active = game.option_btn.Active = true;
        game.iron_dna_top_show(true);

        bool is_between_runs = game.tutorial_chk_int >= 2 && clear_map_int == 0;
        for (int slot = 1; slot <= squad_slots; slot++)
        {
            if (is_between_runs) game.man_string[slot] = "";
            game.man_hunter_script[slot].my_face_num = 0;
            game.man_hunter_script[slot].my_synergy_bool = false;
        }
        top_hp_first_hide();
        top_iron_right();
        lock_ui_chk();
        zone_open_set();
        game.achieve_manager_achieve_script.day_achieve_free_chk();
        home_man_set();
        StartRoutine(rooms_corou());
    }

    /// <summary>The camp itself comes first.</summary>
    static IEnumerator<Wait> rooms_corou()
    {
        yield return wait_05;
        rooms_expect();
    }

    void home_hide() => canvas_home_ui.Active = bg_home_set.Active = false;

    // ---- its menu

    public readonly Element[] ui_RectTransform = new Element[menu_size + 1];   // from place 1; set by the layout
    int menu_buttons;

    /// <param name="num">0 for one row, 2 for two.</param>
    public void screen_ui_set(int num)
    {
        if (num is not (0 or 2)) return;

        int upper = num;                                     // so many stand in a row above the others
        for (int i = 1; i <= menu_size; i++)
        {
            bool is_first = i == 1 || i == upper + 1;
            ui_RectTransform[i].Place = new(is_first ? menu_left : ui_RectTransform[i - 1].PlaceX + menu_step, i <= upper ? menu_upper : menu_lower);
        }
    }

    // ---- locks

    /// <summary>The marks are the only record of what is locked: the screens themselves look at them.</summary>
    public void lock_ui_chk()
    {
        bool has_squad = game.save_squad_string.Any(static squad => squad != ""), has_artifact = game.artifact_string != "";
        home_ui_ranking_lock.Active = home_ui_save_squad_lock.Active = home_ui_challenge_lock.Active = map_ui_ranking_lock.Active = !has_squad;
        home_ui_artifact_lock.Active = map_ui_artifact_lock.Active = !has_artifact;
    }

    /// <summary>The star with the team's level; squad modes need a saved squad.</summary>
    void team_level_click()
    {
        if (home_ui_save_squad_lock.Active) no_info_pop_open("save_squad");
        else canvas_open("zone_team_lv");
    }

    /// <summary>Says how a locked screen is earned.</summary>
    public void no_info_pop_open(string what)
    {
        no_info_pop.Active = true;
        sounds.score_up_play();
        if (what == "save_squad") no_info_pop_text.Caption = "string_no_pop_save_squad";
        if (what == "no_artifact") no_info_pop_text.Caption = "string_no_pop_artifact";
    }

    public void no_info_pop_close()
    {
        sounds.score_up_play();
        no_info_pop.Active = false;
    }

    // ---- who is at the camp

    void home_man_first_pos_remem()
    {
        home_robot_origin_pos = home_robot.Object.Position;
        for (int i = 0; i < home_men; i++) home_man_origin_pos[i] = home_man[i].Object.Position;
    }

    /// <summary>Ten of the player's hunters and one robot, drawn anew at every visit.</summary>
    void home_man_set()
    {
        for (int i = 0; i < home_men; i++)
        {
            home_man[i].Object.Position = home_man_origin_pos[i];
            home_man[i].Object.Active = false;
        }
        home_robot.Object.Active = false;

        ILookup<bool, string> owned = hunter_get_string.Split(',', StringSplitOptions.RemoveEmptyEntries).ToLookup(static hunter => hunter.Split('*')[0].Contains("robot"));
        List<string> robots = owned[true].ToList(), men = owned[false].ToList();
        List<Skeleton> free = home_man.Take(Math.Max(men.Count, few)).ToList();
        if (robots.Count > 0)
        {
            home_skel_set(drawn(robots), home_robot);
            home_robot.Object.Position = home_robot_origin_pos;
        }
        List<string> here = [];
        for (int count = Math.Min(men.Count, home_men); count > 0; count--) here.Add(drawn(men));

        // He has a spot of his own, before the last place: nobody else could be seen there.
        if (here.Find(static hunter => hunter.Contains("man_roket")) is { } in_front)
        {
            here.Remove(in_front);
            free.Remove(home_man[^1]);
            home_skel_set(in_front, home_man[^1]);
        }
        foreach (string hunter in here) home_skel_set(hunter, drawn(free));

        static T drawn<T>(List<T> from)
        {
            int place = Rng.LooksRange(0, from.Count);
            T one = from[place];
            from.RemoveAt(place);
            return one;
        }
    }

    /// <summary>Whoever joins at the camp sits down at once, if need be in somebody else's place.</summary>
    public void home_man_join(string kind)
    {
        if (!bg_home_set.Active) return;

        bool is_robot = kind.Contains("robot");
        int place = Array.FindIndex(home_man, static man => !man.Object.Active);
        if (place < 0) place = Rng.LooksRange(0, home_men);
        Skeleton figure = is_robot ? home_robot : home_man[place];
        figure.Object.Position = is_robot ? home_robot_origin_pos : home_man_origin_pos[place];
        home_skel_set(kind, figure);
        if (is_robot) figure.Object.Position = home_robot_origin_pos;
    }

    static void home_skel_set(string hunter, Skeleton figure)
    {
        hunter_view.dress(figure, hunter, "lobby");
        figure.SetTime(0, Rng.LooksRange(0, figure.Length("lobby")));    // nobody breathes in step
        SceneObject place = figure.Object;
        place.Active = true;
        place.X += Rng.LooksRange(-step_aside, step_aside);
        if (hunter.Contains("man_roket")) place.Position = new(1.05f, -0.38f, -35);

        bool faces_left = Rng.LooksRange(-100, 100) < 0 && !hunter.Contains("robot") && !hunter.Contains("man_pistol");
        place.Scale = new(faces_left ? -1 : 1, 1, 1);
    }
}
