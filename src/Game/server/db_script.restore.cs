/*
 * Applies a text block of named sections to the running game, unless its id is the one stored
 * last. restore_chk turns such a block away, stores the new id and splits the text; restore then
 * works through the sections in a fixed order, the memo first and the save last. A memo is either
 * one command that changes stored data or a text for the player to read. Numbers that cannot be
 * parsed throw, and restore_chk logs the error and opens a popup.
 */
namespace Game;

/// <summary>Repairs that the support sends to one player.</summary>
public sealed partial class db_script
{
    /// <summary>
    /// The block must have each of these, even if empty: the dictionary is complete before restore
    /// runs, so a missing one throws while nothing has been granted.
    /// </summary>
    static readonly string[] restore_sections = ["memo", "gem", "gold", "iron", "dna", "free", "man", "item", "drone", "artifact", "achieve", "lv", "load"];

    public SceneObject restore_memo_pop = null!;
    public Label restore_memo_text = null!;

    /// <summary>A player without a team name gets nothing. Everything is read before anything is applied.</summary>
    public void restore_chk(string block)
    {
        string id = section(block, "id") ?? "";
        // Only the last id is kept to compare with, and an empty id skips the comparison.
        if (player_name == "" || id != "" && id == restore_stored) return;

        // What cannot be stored now comes again with a later check; only the way to the cloud opens at once.
        if (id != "" && game.load_error_bool)
        {
            if (section(block, "load") is "1" or "2") load_unlock(section(block, "load")!);
            return;
        }

        try
        {
            game.save_together(() =>
            {
                // One that fails halfway must not come again either.
                restore_stored = id;
                game.store("RESTORE_STORED");
                restore(restore_sections.ToDictionary(static key => key, key => section(block, key) ?? throw new FormatException($"no section {key}")));
            });
        }
        catch (Exception error) when (error is FormatException or OverflowException or ArgumentException)
        {
            Log.Info($"restore: {error.Message}");
            error_pop_open("Error restore_chk");
        }
    }

    /// <summary>
    /// A section read here must also stand in restore_sections, or the lookup throws a
    /// KeyNotFoundException, which restore_chk does not catch.
    /// </summary>
    void restore(Dictionary<string, string> all)
    {
        // Position counts in these two: iron "5,3" gives 5 iron and 3 stone, free "2,1" gives 2
        // item tickets and 1 drone ticket.
        int[] iron = numbers(all["iron"]), free = numbers(all["free"]);
        memo(all["memo"]);
        foreach (int gems in numbers(all["gem"])) game.gem_plus(gems);
        foreach (int gold in numbers(all["gold"])) game.gold_plus(gold);
        if (iron.Length > 0) game.iron_plus(iron[0]);
        if (iron.Length > 1) game.stone_plus(iron[1]);
        foreach (int dna in numbers(all["dna"])) game.dna_plus(dna);
        if (free.Length > 0) game.free_item_ticket_plus(free[0]);
        if (free.Length > 1) game.free_drone_ticket_plus(free[1]);

        foreach (string kind in pieces(all["man"]).Take(2)) give_hunter(kind);
        // A piece that is no valid record is dropped without a log, and the others still go in.
        foreach (string item in pieces(all["item"]).Where(static item => item_record.try_parse(item, out _))) game.inven_manager_inven_script.item_insert(item);
        foreach (string drone in pieces(all["drone"]).Where(drone_record.is_drone)) game.drone_manager_drone_script.drone_insert(drone);
        foreach (string artifact in pieces(all["artifact"]).Where(static artifact => artifact.StartsWith("artifact_", StringComparison.Ordinal))) game.artifact_manager_script.artifact_insert(artifact);
        achievements(pieces(all["achieve"]));
        if (all["lv"] is not ("" or "0")) levels(numbers(all["lv"]));
        if (all["load"] is "1" or "2") load_unlock(all["load"]);
        game.save_game();
    }

    /// <summary>
    /// An empty section gives an empty array, so its loop does nothing; "5,,3" gives two pieces.
    /// </summary>
    static string[] pieces(string list) => list.Split(',', StringSplitOptions.RemoveEmptyEntries);
    static int[] numbers(string list) => pieces(list).Select(int.Parse).ToArray();

    static void give_hunter(string kind)
    {
        if (hunter_kind.face_of(kind) == 0 || achieve_script.owns(kind)) Log.Info($"restore: {kind} is unknown or there already");
        else achieve_script.hunter_join(kind);
    }

    static void achievements(string[] tokens)
    {
        achieve_script script = game.achieve_manager_achieve_script;
        // Tokens are appended without a separator; "-ab" removes every "ab" from the string,
        // wherever it stands.
        foreach (string token in tokens)
            if (token.Contains('-')) script.achieve_string = script.achieve_string.Replace(token.Replace("-", ""), "");
            else script.achieve_string += token;
        script.achieve_up_chk();
    }

    static void levels(int[] values)
    {
        game.team_lv = values[0];
        if (values.Length > 1)
        {
            // The rest moves down one place: "30,5,12" sets team_lv to 30, team_lv_get to 5 and
            // team_lv_stage to 12, and leaves the other values alone.
            set_levels(values[1..]);
            ui.home_team_lv_text.Text = game.team_lv.ToString();
        }
        game.store("TEAM_LV", "TEAM_LV_GET", "TEAM_LV_STAGE", "TEAM_LV_GEM", "CHALLENGE_LV", "CHALLENGE_GEM");
    }

    /// <summary>Abilities bought, then best stages and rewards collected; missing ones stay as they are.</summary>
    internal static void set_levels(int[] values)
    {
        if (values.Length > 0) game.team_lv_get = values[0];
        if (values.Length > 1) game.team_lv_stage = values[1];
        if (values.Length > 2) game.team_lv_gem = values[2];
        if (values.Length > 3) game.challenge_lv = values[3];
        if (values.Length > 4) game.challenge_gem = values[4];
    }

    static void load_unlock(string what)
    {
        // This can only turn the flag on; "2" leaves it as it was.
        option_script.load_btn_force_bool |= what == "1";
        if (what == "2") option_script.google_id_code = "Re" + player_name;
        game.option_option_script.cloud_load_btn.Active = true;
    }

    // ---- the memo: one command, or something to read

    void memo(string memo)
    {
        if (memo == "") return;

        // The first match wins and is looked for anywhere in the text, so a message meant for
        // reading must contain none of these command words.
        if (memo.Contains("rename_"))
        {
            // With the name empty, restore_chk returns early until the player has a new one.
            player_name = "";
            foreach (Label name in (ReadOnlySpan<Label>)[ui.home_player_nam_text, game.car_hp_player_name, game.player_chk_player_name]) name.Say(name_shown);
            game.store("PLAYER_NAME");
        }
        else if (memo.Contains("day_achieve_reset"))
        {
            game.achieve_manager_achieve_script.day_achieve_reset();
            game.achieve_manager_achieve_script.day_achieve_reset_map_award();
        }
        else if (memo.Contains("day_welcome_reset"))
        {
            // One digit is read: "day_welcome_reset3" counts 3 welcome steps as taken. With
            // nothing after the word the slice throws, and restore_chk catches it.
            day_bonus_sp_get_int = int.Parse(memo.Replace("day_welcome_reset", "")[..1]);
            game.store("DAY_BONUS_SP_GET_INT");
        }
        else if (memo.Contains("delete_squad"))
        {
            for (int squad = 1; squad <= squad_slots; squad++)
                if (memo.Contains($"delete_squad_{squad}")) game.save_squad_string[squad] = game.save_squad_supply_string[squad] = "";
            game.save_squad();
        }
        else if (memo.Contains("change_hunter="))
        {
            string[] change = memo.Replace("change_hunter=", "").Split('>');
            if (change.Length < 2 || change[0] == "") throw new FormatException($"'{memo}' names no change");
            // With "x,a,c", the change "a>b" gives "x,b,c". "a>-" first leaves "x,,c", and the
            // last Replace closes the gap; Trim does the same for a hunter at either end.
            hunter_get_string = hunter_get_string.Replace(change[0], change[1] == "-" ? "" : change[1]).Trim(',').Replace(",,", ",");
            game.save_hunters();
        }
        else ui.tell(restore_memo_pop, () => restore_memo_pop_open(memo));
    }

    public void restore_memo_pop_open(string memo)
    {
        restore_memo_text.Text = memo;
        restore_memo_pop.Active = true;
    }

    public void restore_memo_pop_close()
    {
        sounds.score_up_play();
        restore_memo_pop.Active = false;
    }
}
