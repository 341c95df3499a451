/*
 * Runs the tasks of a day, from earning them to paying them out on a panel. A row's state lives in
 * day_achieve_get_save_string, which day_achieve_free_chk replaces with the stored setting, so a
 * change must pass through day_string_store before the next reload. Events raise flags or add to
 * the box counters, then day_achieve_ok or boxes_plus turns met goals into ready tokens.
 * day_achieve_chk draws the panel from the tokens, and a click lets day_row_get swap a token and
 * pay. day_achieve_reset starts a new day, day_achieve_reset_map_award reopens the rows of a run.
 */
namespace Game;

/// <summary>
/// The 21 tasks of a day. Most belong to a run: when the day changes in the middle of one, they stay closed until it
/// ends. The state of a row is a token of the saved string: "ok7_" ready, "get7_" collected or closed, none open.
/// </summary>
public sealed partial class achieve_script
{
    const int day_rows = 21, gift_row = 20;
    const float row_step = 120;
    const int icons_a_reward = 10;

    /// <summary>What a row pays, and how it sounds.</summary>
    readonly record struct day_reward(Action cue, int gold = 0, int iron = 0, int dna = 0, int gem = 0);

    /// <summary>
    /// The row number is the index, so place 0 holds an empty entry. Amounts left out are 0 and pay
    /// skips them: row 1 gives 1000 gold and 500 iron, nothing else.
    /// </summary>
    static readonly day_reward[] day_rewards =
    [
        default,
        new(gold_cue, gold: 1000, iron: 500), new(dna_cue, dna: 300), new(iron_cue, iron: 500), new(gem_cue, gem: 100), new(iron_cue, gold: 500, iron: 500),        // 1
        new(dna_cue, dna: 300), new(gem_cue, gem: 100), new(gem_cue, gem: 100), new(gem_cue, gem: 200), new(gems_cue, gem: 100),
        new(gems_cue, gem: 200), new(gems_cue, gem: 300), new(gems_cue, gem: 200), new(gems_cue, gem: 400), new(gems_cue, gem: 600),                               // 11
        new(gold_cue, gold: 1000), new(gold_cue, iron: 500), new(gold_cue, gold: 1000), new(gold_cue, iron: 500), new(gem_cue, gold: 1000, gem: 100),
        new(gem_cue, gem: 100),                                                                                                                                     // 21
    ];

    static void gold_cue() => sounds.gold_many_play();
    static void iron_cue() => sounds.item_equip_play();
    static void dna_cue() => sounds.potion_play();
    static void gem_cue() => sounds.gem_play();

    static void gems_cue()
    {
        sounds.gem_play();
        sounds.gem_play();
    }

    /// <summary>
    /// Rows closed by a new day until the run ends. The box rows 10 to 15 and the gift row 20 are
    /// left out because they reopen at once.
    /// </summary>
    static readonly int[] run_rows = [1, 2, 3, 4, 5, 6, 7, 8, 9, 16, 17, 18, 19, 21];
    /// <summary>
    /// Goals count all boxes of the day, not those since the last goal: the 15th item box readies
    /// row 11, ten boxes after row 10.
    /// </summary>
    static readonly (int row, int boxes)[] item_rows = [(10, 5), (11, 15), (12, 30)], drone_rows = [(13, 5), (14, 15), (15, 30)];

    /// <summary>Boxes opened today that were paid with gems or tickets.</summary>
    public static int day_achieve_item_open_int, day_achieve_drone_open_int;

    /// <summary>1 while the rows of a run wait for its end to open again.</summary>
    public static int day_achieve_reset_map_award_chk_int;

    /// <summary>What has happened in this run; others raise these and call <see cref="day_achieve_ok"/>.</summary>
    public bool day_achieve_boss_kill_bool, day_achieve_search_clear_bool, day_achieve_team_5_bool, day_achieve_driving_100pro_bool,
        day_achieve_team_lv_bool, day_achieve_all_synergy_bool, day_achieve_zone_clear_bool, day_achieve_pass_paper_bool;

    /// <summary>
    /// The closing "_" of a token keeps row 1 from being found in "ok11_".
    /// </summary>
    public string day_achieve_get_save_string = "";

    // ---- set by the layout; lists go by row, place 0 stays empty

    public SceneObject day_achieve_canvas_obj = null!;
    public SceneObject day_achieve_btn_map = null!;          // opens the panel from the map
    public Particles achieve_day_ParticleSystem = null!;
    public readonly Element[] day_achieve_obj_list = new Element[day_rows + 1];
    public readonly SceneObject[] day_achieve_chk_obj_list = new SceneObject[day_rows + 1], day_achieve_new_obj_List = new SceneObject[day_rows + 1];
    public readonly SceneObject[] day_achieve_get_btn_List = new SceneObject[day_rows + 1], day_achieve_failed_List = new SceneObject[day_rows + 1];
    public readonly Label[] day_achieve_name_text_List = new Label[day_rows + 1], day_achieve_info_text_List = new Label[day_rows + 1];

    void day_achieve_first_set()
    {
        day_achieve_drone_open_int = Settings.GetInt("DAY_ACHIEVE_DRONE_OPEN_INT");
        day_achieve_item_open_int = Settings.GetInt("DAY_ACHIEVE_ITEM_OPEN_INT");
        day_achieve_reset_map_award_chk_int = Settings.GetInt("DAY_ACHIEVE_RESET_MAP_AWARD_CHK_INT");
        // Hidden before the check, because day_achieve_free_chk may switch the bonus button on
        // again.
        day_achieve_btn_hide();
        day_achieve_free_chk();
    }

    // ---- the state of a row

    static string ready(int row) => $"ok{row}_";
    static string closed(int row) => $"get{row}_";
    bool is_open(int row) => !day_achieve_get_save_string.Contains(ready(row)) && !day_achieve_get_save_string.Contains(closed(row));

    /// <summary>
    /// Changes nothing for a row that is ready or closed already, so the same condition may be
    /// reported any number of times without a second token or a second reward.
    /// </summary>
    void ready_when(int row, bool met)
    {
        if (met && is_open(row)) day_achieve_get_save_string += ready(row);
    }

    void open_again(int row) => day_achieve_get_save_string = day_achieve_get_save_string.Replace(ready(row), "").Replace(closed(row), "");

    /// <summary>
    /// Strips the old token first, so that a row has a single state. A reward that was ready but
    /// not collected is lost: "ok7_" becomes "get7_".
    /// </summary>
    void close(int row)
    {
        open_again(row);
        day_achieve_get_save_string += closed(row);
    }

    void day_string_store() => Settings.Set("DAY_ACHIEVE_GET_SAVE_STRING", day_achieve_get_save_string);

    // ---- what earns them

    /// <summary>Takes up what is stored, so store first. Offers the gift of the day.</summary>
    public void day_achieve_free_chk()
    {
        // Overwrites the field, so tokens added since the last day_string_store vanish here.
        day_achieve_get_save_string = Settings.GetString("DAY_ACHIEVE_GET_SAVE_STRING");
        // Added in memory only; until something stores the string, each call works it out again.
        ready_when(gift_row, true);
        if (day_achieve_get_save_string.Contains("ok")) day_achieve_btn_show();
    }

    public void day_achieve_ok()
    {
        // Starts from the stored string, so that the tokens added below join what was saved.
        day_achieve_free_chk();
        // The goals are cumulative: with clear_map_int at 36, rows 18, 19 and 1 are ready and row
        // 21 still waits for 50.
        ready_when(18, clear_map_int >= 15);
        ready_when(19, clear_map_int >= 25);
        ready_when(1, clear_map_int >= 35);
        ready_when(21, clear_map_int >= 50);
        ready_when(17, is_map_battle && game.supply_manager_supply_script.supply_get_string[1..6].All(static supply => supply != ""));
        ready_when(16, day_achieve_pass_paper_bool);
        ready_when(2, day_achieve_boss_kill_bool);
        ready_when(3, day_achieve_search_clear_bool);
        ready_when(4, day_achieve_team_5_bool);
        ready_when(5, day_achieve_driving_100pro_bool);
        ready_when(7, day_achieve_all_synergy_bool);
        ready_when(6, day_achieve_team_lv_bool);

        // The second zone of a day is asked for first, so that one clear never counts for both.
        ready_when(9, day_achieve_zone_clear_bool && !is_open(8));
        // On the first clear row 8 is still open, so row 9 was passed over and row 8 becomes ready
        // here. On the second clear row 8 is no longer open and row 9 gets its turn.
        ready_when(8, day_achieve_zone_clear_bool);
        // Lowered at once, unlike the other flags, which stay up until the run's rows reopen. Left
        // up, the next call would count the same clear for row 9.
        day_achieve_zone_clear_bool = false;
        day_string_store();
        day_achieve_free_chk();
    }

    public void day_achieve_chk_map_open()
    {
        if (game.man_string[1..(squad_slots + 1)].All(static hunter => hunter != ""))
        {
            // Raised before day_achieve_ok below, which then readies row 4 in the same call. A
            // full squad on hard does not count for it.
            if (!ui_script.is_hard) day_achieve_team_5_bool = true;
            game.box_select_manager_script.synergy_chk_man_all();
        }
        day_achieve_ok();
    }

    public void day_achieve_item_open_plus(int num) => boxes_plus(ref day_achieve_item_open_int, num, item_rows, "DAY_ACHIEVE_ITEM_OPEN_INT");
    public void day_achieve_drone_open_plus(int num) => boxes_plus(ref day_achieve_drone_open_int, num, drone_rows, "DAY_ACHIEVE_DRONE_OPEN_INT");

    /// <summary>
    /// One call can meet several goals: 4 boxes opened and 11 more make 15, which readies the first
    /// two rows of the list. The string is stored before day_achieve_free_chk reads it back.
    /// </summary>
    void boxes_plus(ref int opened, int num, (int row, int boxes)[] goals, string key)
    {
        opened += num;
        foreach ((int row, int boxes) in goals) ready_when(row, opened >= boxes);
        day_string_store();
        day_achieve_free_chk();
        Settings.Set(key, opened);
    }

    // ---- a new day

    public void day_achieve_reset()
    {
        // Comes before the call of day_achieve_reset_map_award below, which sets it back to 0 when
        // there is no run to wait for.
        reset_waits_set(1);
        foreach (int row in run_rows) close(row);
        faild_show();
        // With no map cleared no run holds the rows back, so they reopen right away and lose their
        // failed marks.
        if (clear_map_int == 0) day_achieve_reset_map_award();

        Settings.Set("DAY_ACHIEVE_ITEM_OPEN_INT", day_achieve_item_open_int = 0);
        Settings.Set("DAY_ACHIEVE_DRONE_OPEN_INT", day_achieve_drone_open_int = 0);
        // These rows do not depend on a run; they start over together with their counters, and
        // uncollected rewards go.
        foreach ((int row, _) in item_rows.Concat(drone_rows)) open_again(row);
        open_again(gift_row);
        ready_when(gift_row, true);
        day_string_store();
        day_achieve_free_chk();
    }

    /// <summary>The run is over: its rows are open again.</summary>
    public void day_achieve_reset_map_award()
    {
        // Flags left up would make the reopened rows ready again at the next day_achieve_ok. Rows
        // 1, 18, 19 and 21 follow clear_map_int instead, which is not touched here.
        day_achieve_boss_kill_bool = day_achieve_search_clear_bool = day_achieve_team_5_bool = day_achieve_driving_100pro_bool = false;
        day_achieve_team_lv_bool = day_achieve_all_synergy_bool = day_achieve_zone_clear_bool = day_achieve_pass_paper_bool = false;
        foreach (int row in run_rows)
        {
            open_again(row);
            day_achieve_failed_List[row].Active = false;
        }
        day_string_store();
        reset_waits_set(0);
        day_achieve_free_chk();
    }

    /// <summary>
    /// Sets the field and the setting together, so that a restart in the middle of a run still
    /// knows that its rows wait.
    /// </summary>
    static void reset_waits_set(int waits) => Settings.Set("DAY_ACHIEVE_RESET_MAP_AWARD_CHK_INT", day_achieve_reset_map_award_chk_int = waits);

    void faild_show()
    {
        foreach (int row in run_rows) day_achieve_failed_List[row].Active = true;
    }

    /// <summary>Another device may have collected today: nothing is open until tomorrow.</summary>
    public void day_achieve_all_get()
    {
        // Gives "get0_get1_" and so on up to "get21_"; no row uses number 0. The gift row is
        // closed too, which stops day_achieve_free_chk from offering it.
        day_achieve_get_save_string = string.Concat(Enumerable.Range(0, day_rows + 1).Select(closed));
        day_string_store();
        faild_show();
    }

    // ---- the panel

    public void day_achieve_open()
    {
        day_achieve_text_set();
        sounds.score_up_play();
        // Must be active before day_achieve_chk, since the retries for a missing connection run
        // only while the panel is open.
        day_achieve_canvas_obj.Active = true;
        // Set before day_achieve_chk, which reads these marks to choose between a check mark and a
        // failed one.
        if (day_achieve_reset_map_award_chk_int == 1) faild_show();
        day_achieve_chk();
        fly_gold_all_hide();
        // Sorts by the collect buttons, so it has to follow day_achieve_chk.
        day_achieve_top_list_set();
        day_achieve_list.NormalizedPosition = new(0, 1);
    }

    void day_achieve_text_set()
    {
        for (int row = 1; row <= day_rows; row++)
        {
            // A for loop shares one variable among its lambdas; without this copy, one that runs
            // later would see the row after the last.
            int shown = row;
            day_achieve_name_text_List[row].Say(() => task_of(shown));
            day_achieve_info_text_List[row].Text = texts.day_achieve_string_2;
        }

        static string task_of(int row)
        {
            texts.day_achieve_text_set(row);
            return texts.day_achieve_string_1;
        }
    }

    /// <summary>Shows the rows as they stand, and what the time played is worth.</summary>
    public void day_achieve_chk()
    {
        day_achieve_free_chk();
        // Cleared because day_achieve_gold_set leaves the amounts as they are when it returns
        // early or the minutes are too few.
        day_achieve_gold = day_achieve_iron = day_achieve_dna = 0;
        for (int row = 1; row <= day_rows; row++)
        {
            day_achieve_get_btn_List[row].Active = day_achieve_new_obj_List[row].Active = day_achieve_get_save_string.Contains(ready(row));
            // A closed token means collected or waiting for the run; the failed mark tells them
            // apart, so a waiting row shows no check.
            day_achieve_chk_obj_list[row].Active = day_achieve_get_save_string.Contains(closed(row)) && !day_achieve_failed_List[row].Active;
        }
        day_achieve_gold_set();
    }

    public void day_achieve_close()
    {
        sounds.score_up_play();
        day_achieve_canvas_obj.Active = false;
        day_achieve_btn_hide();
        // The entry marks stay on only if a row can still be collected. Place 0 is skipped because
        // it is empty.
        entry_marks_set(day_achieve_new_obj_List[1..].Any(static mark => mark.Active));
        fly_gold_all_hide();
    }

    /// <param name="clicked">The row "achieve_" and its number, or "connect_bonus".</param>
    public void day_achieve_click(SceneObject clicked)
    {
        sounds.alarm_play();
        // The number is what follows the prefix, "achieve_7" giving row 7; a name without a number
        // there throws.
        if (clicked.Name == "connect_bonus") game.save_together(connect_bonus_get);
        else game.save_together(() => day_row_get(int.Parse(clicked.Name["achieve_".Length..])));
        day_achieve_chk();
    }

    void day_row_get(int row)
    {
        if (!day_achieve_get_save_string.Contains(ready(row))) return;       // a new day has closed it under the player's finger

        achieve_day_ParticleSystem.Object.Y = day_achieve_obj_list[row].Object.Y;
        achieve_day_ParticleSystem.Play();
        // Swapped and stored before paying, so a second click finds no ready token and pays
        // nothing.
        day_achieve_get_save_string = day_achieve_get_save_string.Replace(ready(row), closed(row));
        day_string_store();

        // The icons start at this object, so it moves to the row before pay launches them.
        drop_set_obj.WorldPosition = achieve_day_ParticleSystem.Object.WorldPosition;
        day_reward reward = day_rewards[row];
        reward.cue();
        pay(reward.gold, reward.iron, reward.dna, reward.gem, _ => icons_a_reward);
    }

    /// <summary>Rows that can be collected come first.</summary>
    public void day_achieve_top_list_set()
    {
        float y = -row_step;
        // OrderBy is stable and puts false first, so both groups keep their row order: with rows 7
        // and 20 ready, they stand at -120 and -240, and row 1 follows at -360.
        foreach (int row in Enumerable.Range(1, day_rows).OrderBy(row => !day_achieve_get_btn_List[row].Active))
        {
            day_achieve_obj_list[row].Object.Y = y;
            y -= row_step;
        }
    }
}
