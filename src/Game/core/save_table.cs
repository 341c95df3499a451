/*
 * Lists the values of the save in rows that tie a key and a block to a field, and groups them into
 * the sections of the cloud record. A row reaches its field through a lambda, so nothing of the
 * game is touched until a value is loaded, stored or sent. The static fields build on each other
 * from top to bottom: oldest and younger go into sections, then sections and never_sent into
 * values. C# runs static initializers in the order of the text, so moving one above what it uses
 * would hand it null. load fills the fields of one block, and the *_taken methods check a text
 * before it replaces the old one.
 */
using static Game.save_block;
using static Game.saved_value;

namespace Game;

/// <summary>
/// Every value of the save, one row each. The save on this machine, the record in the cloud and the game server all go by it.
/// A new value is a row of <see cref="younger"/> and needs nothing else.
/// </summary>
public static class save_table
{
    /// <summary>
    /// Short names for the rows below. They are flags and can be joined: run_aside | when_changed
    /// is 2 | 4 = 6, and both pauses then hold for that value.
    /// </summary>
    const save_pause battle = save_pause.battle, run_aside = save_pause.run_aside, when_changed = save_pause.full_save;
    /// <summary>
    /// Stands between the two texts of a squad or drone section. It is part of the form of the
    /// record, so a change here would no longer match records already sent.
    /// </summary>
    const string pair = "_____";

    /// <summary>
    /// A property and not a stored reference: the db script is looked up at each use, so the table
    /// can be built before the game has one.
    /// </summary>
    static db_script server => game.db_manager_db_script;

    /// <summary>What every record holds, in the order and the form in which it is sent. None of it may be missing.</summary>
    static readonly cloud_section[] oldest =
    [
        new("player_name", text("PLAYER_NAME", counters, static () => ref player_name)),
        new("team_lv", ",", least: 4,
            ("lv:", number("TEAM_LV", counters, static () => ref game.team_lv, standard: 1)),
            ("exp:", text("TEAM_LV_EXP_STRING", counters, static () => ref game.team_lv_exp_string, standard: "0", taken: team_exp_taken)),
            ("lv_get:", number("TEAM_LV_GET", counters, static () => ref game.team_lv_get, standard: 1)),
            ("zone_clear:", number("SAVE_CLEAR_ZONE_INT", counters, static () => ref save_clear_zone_int)),
            ("lv_stage:", number("TEAM_LV_STAGE", counters, static () => ref game.team_lv_stage)),
            ("lv_gem:", number("TEAM_LV_GEM", counters, static () => ref game.team_lv_gem)),
            ("ch:", number("CHALLENGE_LV", counters, static () => ref game.challenge_lv)),
            ("ch_gem:", number("CHALLENGE_GEM", counters, static () => ref game.challenge_gem))),
        new("gem", number("GEM_TOTAL", counters, static () => ref game.gem_total)),
        new("gold", ",", least: 3,
            ("gold:", number("GOLD_TOTAL", counters, static () => ref game.gold_total, battle)),
            ("iron:", number("IRON_TOTAL", counters, static () => ref game.iron_total, battle)),
            ("dna:", number("DNA_TOTAL", counters, static () => ref game.dna_total, battle)),
            ("stone:", number("STONE_TOTAL", counters, static () => ref game.stone_total))),
        new("free", ",", least: 2,
            ("", number("FREE_ITEM_TICKET", counters, static () => ref free_item_ticket)),
            ("", number("FREE_DRONE_TICKET", counters, static () => ref free_drone_ticket))),
        new("hunter_string", text("HUNTER_GET_STRING", lists, static () => ref hunter_get_string, battle)),
        .. Enumerable.Range(1, squad_slots).Select(static squad => new cloud_section($"save_squad_{squad}", pair, least: 2,
            ("", text($"SAVE_SQUAD_STRING_{squad}", lists, () => ref game.save_squad_string[squad])),
            ("", text($"SAVE_SQUAD_SUPPLY_STRING_{squad}", lists, () => ref game.save_squad_supply_string[squad])))),
        new("inven", text("INVEN_STRING", lists, static () => ref game.inven_string)) { field = "unity_inven_string" },
        new("storage", text("STORAGE_STRING", lists, static () => ref game.storage_string)) { field = "unity_storage_string" },
        new("drone", pair, least: 2,
            ("", text("DRONE_EQUIP_STRING", lists, static () => ref drone_equip_string)),
            ("", text("DRONE_STRING", lists, static () => ref game.drone_string))) { field = "unity_drone_string" },
        new("artifact", text("ARTIFACT_STRING", lists, static () => ref game.artifact_string)) { field = "unity_artifact_string" },
        new("achieve", text("ACHIEVE_STRING", lists, static () => ref game.achieve_manager_achieve_script.achieve_string)) { field = "unity_achieve_string" },
        new counter_section("achieve_chk",
            ("stage_clear", number("ACHIEVE_STAGE", lists, static () => ref achieve_script.achieve_stage_clear)),
            ("boss_kill", number("ACHIEVE_BOSS_KILL", lists, static () => ref achieve_script.achieve_boss_kill)),
            ("gate_open", number("ACHIEVE_GATE_OPEN", lists, static () => ref achieve_script.achieve_gate_open)),
            ("item_broken", number("ACHIEVE_ITEM_BROKEN", lists, static () => ref achieve_script.achieve_item_broken)),
            ("drone_broken", number("ACHIEVE_DRONE_BROKEN", lists, static () => ref achieve_script.achieve_drone_broken)),
            ("item_sell", number("ACHIEVE_ITEM_SELL", lists, static () => ref achieve_script.achieve_item_sell)),
            ("drone_sell", number("ACHIEVE_DRONE_SELL", lists, static () => ref achieve_script.achieve_drone_sell))),
        new("shop_buy", ",", least: 2,
            ("", number("SHOP_INVEN_GET_INT", lists, static () => ref shop_inven_get_int)),
            ("", number("SHOP_STORAGE_GET_INT", lists, static () => ref shop_storage_get_int))) { lead = "1," },
        new("day_bonus", ",", least: 5,
            ("", text("DAILY_YMD_STRING_SAVE", days, static () => ref server.daily_ymd_string_save)),
            ("", number("DAY_BONUS_GET_CHK", days, static () => ref server.day_bonus_get_chk)),
            ("", number("DAY_BONUS_GET_NUMBER", days, static () => ref server.day_bonus_get_number)),
            ("", number("DAY_BONUS_SP_GET_INT", days, static () => ref server.day_bonus_sp_get_int)),
            ("", number("DAY_BONUS_SP_NUMBER", days, static () => ref server.day_bonus_sp_number))),
        new("map_now_data", "___", least: 12,
            ("revive:", text("MAN_REVIVE_CHK_STRING", revives, static () => ref game.man_revive_chk_string, run_aside | when_changed, standard: all_revives, taken: revives_taken)),
            ("clear_map_int:", number("CLEAR_MAP_INT", counters, static () => ref clear_map_int)),
            ("pp_now:", number("POWER_POINT_NOW", counters, static () => ref game.power_point_now, battle)),
            ("exp_now:", real("EXP_NOW", counters, static () => ref game.exp_now, battle)),
            ("kill_now:", number("KILL_NOW", counters, static () => ref game.kill_now, battle)),
            ("kill_lv:", number("KILL_lV", counters, static () => ref game.kill_lv, battle)),
            ("man_string:", text("SAVE_MAN_STRING", squad, static () => ref game.save_man_string, battle | run_aside, squad_record.empty, squad_taken)),
            ("car_now_pos_string:", text("CAR_NOW_POS_STRING", lists, static () => ref car_now_pos_string, standard: map_middle)),
            ("map_now_string:", text("MAP_NOW_STRING", lists, static () => ref map_now_string)),
            ("zone_now_int:", number("ZONE_NOW_INT", lists, static () => ref zone_now_int)),
            ("battle_time_int:", number("BATTLE_TIME", lists, static () => ref ui_script.battle_time_int, run_aside)),
            ("supply_string:", text("SUPPLY_STRING", lists, static () => ref game.supply_string, battle | run_aside)))
            { is_given = is_run_sent },
        new("id_code", text("PLAYER_CODE", counters, static () => ref player_code, when_changed)),
    ];

    /// <summary>
    /// What came later. Older games and records do not have it, and then it takes its standard value. Each is a section of its own,
    /// named like its key; the name must not be the end of another's.
    /// </summary>
    static readonly saved_value[] younger =
    [
        text("EVENT_STORED", counters, static () => ref server.event_stored),
        text("RESTORE_STORED", counters, static () => ref server.restore_stored),
        number("ZONE_BEGUN_INT", counters, static () => ref ui_script.zone_begun_int),
    ];

    /// <summary>What belongs to this machine.</summary>
    static readonly saved_value[] never_sent =
    [
        number("SAVE_SQUAD_NUM_RANKING", lists, static () => ref game.save_squad_num_ranking),
        number("SAVE_SQUAD_NUM_TEAM_LV", lists, static () => ref game.save_squad_num_team_lv),
        number("SAVE_SQUAD_NUM_CHALLENGE_LV", lists, static () => ref game.save_squad_num_challenge_lv),
        number("RANKING_TICKET_INT", lists, static () => ref ranking_ticket_int),
        text("DAY_CONNECT_TIME_CLICK_STRING", days, static () => ref server.day_connent_time_click_string, when_changed),
    ];

    /// <summary>The record in the cloud.</summary>
    public static readonly IReadOnlyList<cloud_section> sections =
    [
        .. oldest, .. younger.Select(static value => new cloud_section(value.key.ToLowerInvariant(), value) { may_miss = true }),
        new("hard_mode", number("HARD_MODE", lists, static () => ref ui_script.hard_mode_int, standard: 1)) { may_miss = true, is_given = is_run_sent },
    ];

    /// <summary>
    /// Handed to map_now_data and hard_mode as a method, so the map canvas is looked at when a
    /// section asks and not when the table is built. Both share it, which keeps the run and its
    /// mode together.
    /// </summary>
    static bool is_run_sent() => game.map_manager_map_script.canvas_map.Active;

    /// <summary>
    /// ToDictionary throws on a key that occurs twice, so a doubled row stops the whole class from
    /// initializing. HARD_MODE comes in through sections, while the values of this machine have to
    /// be added from never_sent.
    /// </summary>
    static readonly Dictionary<string, saved_value> values = sections.SelectMany(static section => section.values).Concat(never_sent).ToDictionary(static value => value.key);

    /// <summary>
    /// A Dictionary promises no order, so the order of the record has to be taken from sections and
    /// not from here.
    /// </summary>
    public static IEnumerable<saved_value> all => values.Values;
    /// <summary>
    /// Upper and lower case count: "KILL_lV" is found, while "KILL_LV" throws KeyNotFoundException,
    /// as any unknown key does.
    /// </summary>
    public static saved_value of(string key) => values[key];

    /// <exception cref="FormatException">one of them is damaged; all others are there</exception>
    public static void load(save_block block)
    {
        // Holds one error only: if two values of a block are damaged, the later one is reported.
        FormatException? damage = null;
        // The pause of a value is not looked at here; it concerns storing, and loading takes every
        // value of the block.
        foreach (saved_value value in all.Where(value => value.block == block))
        {
            // A text that its check refuses throws before the field is set, so the field keeps
            // what it held. Only FormatException is put off until the end; any other error leaves
            // the loop at once, with the values after it not loaded.
            try { value.load(); }
            catch (FormatException error) { damage = error; }
        }
        // Thrown only after the loop, so that a caller who catches it finds the rest of the block
        // loaded.
        if (damage != null) throw damage;
    }

    // ---- what a text means for the rest of the game

    static Action team_exp_taken(string text)
    {
        // Parsed before anything changes. An empty text arrives here as the standard "0" and gives
        // 0; "12a" or a number too large for a long is refused.
        long exp = long.TryParse(text, out long value) ? value : throw new FormatException($"'{text}' is no number");
        // Runs right after the text has been put in its field, so team_lv_exp_string and the
        // number made from it change together.
        return () => team_lvup_script.team_lv_exp_long = exp;
    }

    static Action revives_taken(string text)
    {
        // Read right away and not in the answer, so that a text that fails here leaves both the
        // string and the array as they were.
        int[] left = squad_record.numbers(text);
        // Slots count from 1, so the first number goes to index 1 and index 0 is left alone: six
        // numbers fill 1 to 6. CopyTo throws if the array is not at least one longer than the
        // list.
        return () => left.CopyTo(game.man_revive_chk_int, 1);
    }

    /// <summary>
    /// An empty or missing text has already been replaced by squad_record.empty, so that standard
    /// must pass the parse as well.
    /// </summary>
    static Action squad_taken(string text)
    {
        // The result is dropped, as the call serves as a check: a text that cannot be parsed has
        // to fail here, before the squad in use is replaced.
        squad_record.parse(text);
        // Returned and not called. It takes no argument, so it has to wait until the new text
        // stands in game.save_man_string.
        return game.save_man_string_split_set;
    }
}
