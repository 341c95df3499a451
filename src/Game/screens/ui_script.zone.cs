namespace Game;

/// <summary>The choice of a zone, in normal or hard mode, and how much of each zone's treasures the player has.</summary>
public sealed partial class ui_script
{
    public const int zones = 5;
    const int team_level_panel = 999;                        // the panel sits in the row of zones under this number
    const int points_an_achievement = 3;

    /// <summary>What a zone holds to be collected, and the points that make it complete.</summary>
    readonly record struct zone_treasure(int[] achievements, int[] artifacts, int cap, float factor);

    static readonly zone_treasure[] zone_treasures =
    [
        default,
        new([1, 2, 18, 25, 29, 33, 39], [1, 2, 3, 19], 81, 1.2345679f),
        new([3, 4, 17, 26, 30, 34, 38], [10, 8, 6, 20], 81, 1.2345679f),
        new([20, 6, 5, 27, 31, 35, 37], [15, 14, 9, 21], 81, 1.2345679f),
        new([7, 8, 28, 32, 39, 40, 50], [13, 11, 12, 22], 76, 1.3157895f),
        new([51, 52, 53, 54, 55, 56, 58], [16, 17, 18, 23], 66, 1.5151515f),
    ];

    /// <summary>One zone of the list.</summary>
    /// <param name="zone">Its picture; hidden while the zone is locked.</param>
    /// <param name="chosen">The frame with the start buttons.</param>
    /// <param name="select_btn">The only start button as long as there is no hard mode; then the other two take its place.</param>
    public sealed record zone_card(SceneObject zone, SceneObject zone_lock, SceneObject chosen,
        SceneObject select_btn, SceneObject nor_select_btn, SceneObject hard_select_btn, Label collect_text, SceneObject new_mark);

    // set by the layout
    public SceneObject zone_select_pop = null!, hard_mode_info_obj = null!, zone_lv = null!, zone_lv_lock = null!, zone_lv_on = null!;
    public readonly zone_card[] zone_cards = new zone_card[zones + 1];       // from place 1
    public Label zone_team_lv_text = null!;
    public ScrollView zone_list = null!;

    public SceneObject zone_open_obj = null!, zone_select_new = null!;   // at the camp
    public Image zone_open_Image = null!;
    public Label zone_open_text = null!;

    static bool zone_select_bool;                            // the list has been placed once

    /// <summary>The furthest zone in which a run has begun.</summary>
    public static int zone_begun_int;

    /// <summary>The zone that the last victory has opened, until it is visited; 0 for none.</summary>
    static int zone_opened => save_clear_zone_int is > 0 and < zones && zone_begun_int <= save_clear_zone_int ? save_clear_zone_int + 1 : 0;

    /// <summary>The camp says where a road has opened.</summary>
    void zone_open_set()
    {
        int zone = zone_opened;
        zone_open_obj.Active = zone_select_new.Active = zone > 0;
        if (zone == 0) return;

        zone_open_Image.Picture = pictures.zone_sprite_script.sprite_img[zone];
        zone_open_text.Say(() => words.of("zone_won_open", words.of($"zone_text_{zone}")));
    }

    /// <summary>Opening it ends a run that was left open.</summary>
    public void zone_select_open()
    {
        hard_mode_info_obj.Active = false;
        rooms_expect();
        game_reset_click();
        if (!zone_select_bool)
        {
            zone_select_bool = true;
            zone_list.NormalizedPosition = new(0, 1);
        }

        zone_select_pop.Active = true;
        bool has_squad = game.save_squad_string.Any(static squad => squad != "");
        zone_lv.Active = has_squad;
        zone_lv_lock.Active = !has_squad;
        choose_nothing();
        for (int zone = 1; zone <= zones; zone++) zone_cards[zone].zone.Active = !(zone_cards[zone].zone_lock.Active = save_clear_zone_int < zone - 1);
        for (int zone = 1; zone <= zones; zone++) zone_cards[zone].new_mark.Active = zone == zone_opened;
        zone_collect_set();
        Focus.LeadTo(zone_cards[Math.Clamp(save_clear_zone_int + 1, 1, zones)].zone.Get<Button>()!);
    }

    public void zone_select_close() => zone_select_pop.Active = false;

    void choose_nothing()
    {
        zone_lv_on.Active = hard_mode_info_obj.Active = false;
        foreach (zone_card card in zone_cards[1..]) card.chosen.Active = false;
    }

    public void zone_collect_set()
    {
        game.artifact_manager_script.artifact_chk();
        zone_team_lv_text.Text = $"<color='#777777'>LEVEL. </color><size='21'> {Math.Max(1, game.team_lv)}</size>";
        for (int zone = 1; zone <= zones; zone++)
        {
            int collected = zone_collected(zone);
            zone_cards[zone].collect_text.Say(() => $"<color='#777777'>{texts.of("zone_select_collect_string")}</color><size='21'> {collected}%</size>");
        }
    }

    /// <summary>In whole percent.</summary>
    static int zone_collected(int zone)
    {
        zone_treasure treasure = zone_treasures[zone];
        string achieve_string = game.achieve_manager_achieve_script.achieve_string;
        int points = points_an_achievement * treasure.achievements.Count(number => achieve_string.Contains($"ok{number}_"))
            + treasure.artifacts.Sum(static number => game.artifact_manager_script.artifact_get_count[number]);
        return points < treasure.cap ? (int)(points * treasure.factor) : 100;
    }

    /// <param name="num">A zone, or the panel of the team levels.</param>
    public void zone_select_click(int num)
    {
        sounds.score_up_play();
        choose_nothing();
        zone_now_int = num;
        if (num == team_level_panel)
        {
            zone_lv_on.Active = true;
            Focus.LeadTo(zone_lv_on.Find("open")!.Get<Button>()!);
        }
        if (num is < 1 or > zones) return;

        zone_card card = zone_cards[num];
        bool has_hard_mode = save_clear_zone_int >= num;
        card.chosen.Active = true;
        card.select_btn.Active = !has_hard_mode;
        card.nor_select_btn.Active = card.hard_select_btn.Active = hard_mode_info_obj.Active = has_hard_mode;
        Focus.LeadTo((has_hard_mode ? card.nor_select_btn : card.select_btn).Get<Button>()!);
    }
}
