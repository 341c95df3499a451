namespace Game;

/// <summary>Recruitment: a hunter that the player does not own yet joins for gems. Chance decides who.</summary>
public sealed partial class shop_script
{
    const int recruit_price = 3000;
    const string note = "\n<color='#777777'>{0}</color>";
    const float panel_scale = 3, panel_breath = 2.8f;

    /// <summary>Set while a recruitment grants its hunter: the achievement may have been won before.</summary>
    public static bool force_open_friend_get_bool;

    /// <summary>Who may still come. The four that every player meets in the tutorial are not among them.</summary>
    public readonly List<string> chk_friend_ran_list =
    [
        "man_baseball", "girl_assasin", "robot_circle", "man_bomb", "girl_archer", "man_doctor", "girl_icegun", "man_firegun", "girl_sniper", "animal_laser",
        "man_flame", "robot_micro", "robot_submachinegun", "girl_heal", "man_axe", "girl_police", "girl_plasma", "robot_bigdog", "man_machinegun", "robot_redbull",
    ];

    // ---- set by the layout

    public SceneObject friend_get_pop_obj = null!, friend_get_btn = null!, friend_get_faces = null!;
    public Label friend_get_info_text = null!;
    public Particles friend_get_ParticleSystem = null!;
    readonly Dictionary<string, Image> friend_faces = [];    // by kind

    string drawn_friend = "";
    bool is_recruiting;

    public void friend_get_pop_open()
    {
        sounds.score_up_play();
        if (!is_online() || !is_signed_in_by_name()) return;

        chk_friend_ran();
        if (drawn_friend != "") info_set("shop_friend_get_info_get");
        friend_get_pop_obj.Active = true;
        lead_back(friend_get_pop_obj);
        friend_get_faces.Scale = new(panel_scale);
    }

    static bool is_signed_in_by_name()
    {
        if (!is_signed_in()) return false;

        if (option_script.google_id == "x") game.google_no_pop_open();
        return option_script.google_id != "x";
    }

    /// <summary>Draws who would come next, and tells when nobody can.</summary>
    public void chk_friend_ran()
    {
        foreach (string hunter in hunter_get_string.Trim(',').Split(',')) chk_friend_ran_list.Remove(hunter.Split('*')[0]);
        foreach ((string kind, Image face) in friend_faces) face.Color = chk_friend_ran_list.Contains(kind) ? color_white : color_gray;

        drawn_friend = chk_friend_ran_list.Count > 0 && ui.canvas_home_ui.Active ? chk_friend_ran_list[Rng.Range(0, chk_friend_ran_list.Count)] : "";
        friend_get_btn.Active = drawn_friend != "" && !is_recruiting;
        friend_get_info_text.Color = drawn_friend != "" ? color_white : color_red;
        info_set();
    }

    /// <param name="remark">Key of a line in grey below it.</param>
    void info_set(string remark = "")
    {
        string state = drawn_friend != "" ? "shop_friend_get_info_string"
            : chk_friend_ran_list.Count > 0 ? "shop_friend_get_info_string_map" : "shop_friend_get_info_string_no";
        friend_get_info_text.Say(() => texts.of(state) + (remark == "" ? "" : string.Format(note, texts.of(remark))));
    }

    public void friend_get_click()
    {
        if (is_recruiting || drawn_friend == "" || !is_online() || !is_signed_in_by_name()) return;

        if (game.gem_total < recruit_price)
        {
            game.gem_no();
            return;
        }

        // Gems and hunter are stored together: what follows is only the show.
        string kind = drawn_friend;
        lead_back(friend_get_pop_obj);                       // whoever greets the hunter by Enter does not pay for the next one
        game.save_together(() =>
        {
            game.gem_plus(-recruit_price);
            game.achieve_manager_achieve_script.recruit(kind);
        });
        StartRoutine(friend_get_click_start_corou(kind));
        game.db_manager_db_script.db_gem_use($"{kind}_{recruit_price}");
    }

    /// <summary>The panel of faces draws breath and snaps back; then the hunter is there.</summary>
    IEnumerator<Wait> friend_get_click_start_corou(string kind)
    {
        is_recruiting = true;
        friend_get_btn.Active = false;
        friend_get_ParticleSystem.Play();
        sounds.gem_play();
        sounds.roket_shot_play();
        while (friend_get_faces.Scale.X > panel_breath + 0.02f)
        {
            friend_get_faces.Scale = Ease.Toward(friend_get_faces.Scale, new Vector3(panel_breath), 2 * Time.Delta);
            yield return Wait.NextFrame;
        }
        while (friend_get_faces.Scale.X < panel_scale - 0.01f)
        {
            friend_get_faces.Scale = Ease.Step(friend_get_faces.Scale, new Vector3(panel_scale), 4 * Time.Delta);
            yield return Wait.NextFrame;
        }
        sounds.skill_act_play();
        friend_get_ParticleSystem.Stop();

        force_open_friend_get_bool = true;
        game.achieve_manager_achieve_script.achieve_active("friend_" + kind);
        force_open_friend_get_bool = is_recruiting = false;
        friend_get_faces.Scale = new(panel_scale);
        chk_friend_ran();
        info_set("shop_friend_get_info_save_info");
    }
}
