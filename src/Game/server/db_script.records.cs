/*
 * Reports cleared stages, spent gems, scores and awards to the server and fetches the ranking
 * board. Each routine refreshes the ids with googld_id_x_chk before it fills its form, since
 * identity() only copies the static fields. Clears, spendings and awards are sent without waiting
 * for the reply; the ranking routines wait for it before they go on. window_corou limits how often
 * requests go out by holding a flag up for some seconds, and a forced score lowers the board's
 * flag early to get a new board.
 */
namespace Game;

/// <summary>What the server is told of the player's deeds, and the ranking. Nothing in the game waits for these.</summary>
public sealed partial class db_script
{
    const double board_window = 60, force_window = 10, spending_window = 2, opening_window = 5;

    /// <summary>The board has been asked for within the last minute.</summary>
    public static bool db_ranking_get_delay_bool;

    bool force_update_delay_bool, use_chk_delay_bool;
    Routine? board_window_routine;
    string rank_hard_string = "";

    /// <summary>
    /// Read from the label when a form is filled, so a record carries what the label shows after
    /// the routine's waits.
    /// </summary>
    static string battle_time => ui.battle_time_text.Text;

    // ---- a stage was cleared

    /// <param name="stage">Such as "zone_1", "zone_h_1", "team_lv_4" or "challenge_12".</param>
    public void db_send_clear_data(string stage) => StartRoutine(db_send_clear_data_corou(stage));

    public IEnumerator<Wait> db_send_clear_data_corou(string stage)
    {
        // Offline the routine ends here, and the clear isn't kept to be sent later.
        if (!online_chk_bool) yield break;
        yield return wait_02;

        game.ranking_dungeon_manager_script.db_send_ready_set();
        googld_id_x_chk();
        yield return wait_03;

        send("clear_data_send",
        [
            ("unity_player_name", player_name),
            ("unity_stage", $"{stage}__{battle_time}"),
            ("unity_level", team_block),
            ("unity_gem", $"{game.gem_total}"),
            ("unity_gold", $"{game.gold_total}"),
            ("unity_iron", $"{game.iron_total}_{game.stone_total}"),
            ("unity_dna", $"{game.dna_total}"),
            ("unity_free", $"{free_item_ticket}/{free_drone_ticket}"),
            .. squad_fields(),
            .. identity(),
        ]);
    }

    // ---- gems were spent, or a bonus taken

    /// <summary>Spendings in quick succession send one record.</summary>
    public void db_gem_use(string reason)
    {
        // Calls within the window are dropped, not queued. A reason with "box_" or "drone_" holds
        // it for 5 seconds, any other for 2.
        if (use_chk_delay_bool) return;

        StartRoutine(db_gem_use_corou(reason));
        StartRoutine(window_corou(reason.Contains("box_") || reason.Contains("drone_") ? opening_window : spending_window, open => use_chk_delay_bool = open));
    }

    /// <summary>A reason that speaks of boxes or drones tells how many items the player had before and after.</summary>
    public IEnumerator<Wait> db_gem_use_corou(string reason)
    {
        // "box" is tested first, so a reason with both words counts items. With neither word owned
        // is null and the reason goes out unchanged.
        Func<int>? owned = reason.Contains("box") ? static () => inven_script.inven_item_count
            : reason.Contains("drone") ? static () => drone_script.drone_inven_count : null;
        // Counted before the waits and again after them: "box_10" with 12 items at first and 22
        // later is sent as "box_10_12>22". The routine must start before the items arrive for the
        // difference to show.
        int before = owned?.Invoke() ?? 0;
        yield return wait_03;

        googld_id_x_chk();
        yield return wait_02;

        if (owned != null)
        {
            yield return wait_02;
            reason += $"_{before}>{owned()}";
        }
        send("gem_use_insert",
        [
            ("unity_player_name", player_name),
            ("unity_use_gem", reason),
            ("unity_total_gem", $"{game.gem_total}"),
            ("unity_total_gold", $"{game.gold_total}"),
            ("unity_total_iron", $"{game.iron_total}_{game.stone_total}"),
            ("unity_total_dna", $"{game.dna_total}"),
            ("unity_free", $"{free_item_ticket},{free_drone_ticket}"),
            ("unity_team_lv", team_block),
            ("unity_day_bonus", $"{daily_ymd_string_save},{day_bonus_get_chk},{day_bonus_get_number},{day_bonus_sp_get_int},{day_bonus_sp_number}"),
            .. identity(),
        ]);
    }

    // ---- the ranking

    public void db_ranking_get()
    {
        if (db_ranking_get_delay_bool) return;

        // Without the stop an old window could lower the flag too soon. Say the board is asked for
        // at second 0 and, after a forced score, again at second 20: the first window would end at
        // 60, though the second lasts until 80.
        board_window_routine?.Stop();
        board_window_routine = StartRoutine(window_corou(board_window, static open => db_ranking_get_delay_bool = open));
        StartRoutine(db_ranking_get_corou());
    }

    IEnumerator<Wait> db_ranking_get_corou()
    {
        if (!online_chk_bool) yield break;

        googld_id_x_chk();
        Reply reply = send("ranking_get", [("unity_player_name", player_name), .. identity()]);
        yield return reply.Wait;

        // rank_set takes no argument, so the answer must be stored before the call.
        ranking_dungeon_script.rank_get_string = reply.Text;
        game.ranking_dungeon_manager_script.rank_set();
    }

    /// <param name="hard">1 normal, 2 hard, 3 hell.</param>
    public void db_ranking_send_score(int score, int hard) => StartRoutine(db_ranking_send_score_corou(score, hard));

    IEnumerator<Wait> db_ranking_send_score_corou(int score, int hard)
    {
        if (!online_chk_bool) yield break;

        googld_id_x_chk();
        yield return wait_05;

        // Another number keeps the name of the last score sent: 2 gives "hard", and a 4 after it
        // still "hard".
        rank_hard_string = hard switch { 1 => "nor", 2 => "hard", 3 => "hell", _ => rank_hard_string };
        IEnumerable<string> hit_points = game.man_hunter_script[1..(squad_slots + 1)].Select(static man => $"{man.hp_now}/{man.hp_max}");
        (string, string)[] who = identity();
        Reply reply = send("ranking_send",
        [
            ("unity_force_update", "0"),
            ("unity_player_name", player_name),
            ("unity_score", $"{score}"),
            .. who[..3],
            ("unity_try", $"{battle_time}_{ranking_dungeon_script.rank_score_try_count}_{rank_hard_string}_hp:{string.Join('_', hit_points)}"),
            ("unity_level", team_block),
            ("unity_gem", $"{game.gem_total}"),
            ("unity_gold", $"{game.gold_total}"),
            .. squad_fields(),
            .. who,
            ("unity_type", "score"),
        ]);
        yield return reply.Wait;

        // Without a name there is none that could be taken, so nothing is shown. name_taken_tell
        // opens its popup only the first time, whichever request found the clash.
        if (reply.Text == "error_name" && player_name != "") name_taken_tell();
    }

    /// <summary>The server takes the score as it is, and the board is fetched anew. Once in ten seconds.</summary>
    public void db_ranking_send_score_force_update(int score)
    {
        // The order matters: the update looks at the flag when it first runs, and the window
        // raises it. Started the other way round, the update would meet its own window and quit.
        StartRoutine(force_update_corou(score));
        StartRoutine(window_corou(force_window, open => force_update_delay_bool = open));
    }

    IEnumerator<Wait> force_update_corou(int score)
    {
        if (!online_chk_bool || force_update_delay_bool) yield break;
        yield return wait_05;

        googld_id_x_chk();
        Reply reply = send("ranking_send",
        [
            ("unity_player_name", player_name),
            ("unity_id_code", game_manager.player_code),
            ("unity_score", $"{score}"),
            ("unity_force_update", "1"),
            ("unity_type", "score"),
        ]);
        yield return reply.Wait;

        // Lowered first, or db_ranking_get would return at once if the board had been fetched
        // within the minute.
        db_ranking_get_delay_bool = false;
        db_ranking_get();
    }

    /// <summary>Reports an award with what the player had before.</summary>
    public IEnumerator<Wait> db_ranking_award_corou(int place, int items_before, int drones_before, int gems_before, int gems)
    {
        if (!online_chk_bool) yield break;
        yield return wait_05;

        googld_id_x_chk();
        // The ticket counts are read here, after the wait, while those from before come from the
        // caller, who must note them ahead of the award: 2 before and 5 now tells that three came.
        send("ranking_award_chk",
        [
            ("unity_player_name", player_name),
            ("unity_rank", $"{place}"),
            ("unity_free_box_remem", $"{items_before}"),
            ("unity_free_drone_remem", $"{drones_before}"),
            ("unity_gem_remem", $"{gems_before}"),
            ("unity_free_box", $"{free_item_ticket}"),
            ("unity_free_drone", $"{free_drone_ticket}"),
            ("unity_gem", $"{gems}"),
            ("unity_gold", $"{game.gold_total}"),
            .. identity(),
        ]);
    }
}
