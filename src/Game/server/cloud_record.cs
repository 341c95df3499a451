namespace Game;

/// <summary>
/// The whole save state as the game server keeps it for a signed-in player. A record is read completely before any of it is
/// applied: a broken one changes nothing.
/// </summary>
public sealed class cloud_record
{
    /// <summary>The support's own values, which go before those of the record. All of them are there or none.</summary>
    static readonly cloud_section[] overrides =
    [
        numbers("use_gem", ",", least: 1, "GEM_TOTAL"),
        numbers("use_gold", ",", least: 1, "GOLD_TOTAL"),
        numbers("use_iron", "_", least: 1, "IRON_TOTAL", "STONE_TOTAL"),
        numbers("use_dna", ",", least: 1, "DNA_TOTAL"),
        numbers("use_free", ",", least: 2, "FREE_ITEM_TICKET", "FREE_DRONE_TICKET"),
        numbers("use_day_bonus", ",", least: 5, "DAILY_YMD_STRING_SAVE", "DAY_BONUS_GET_CHK", "DAY_BONUS_GET_NUMBER", "DAY_BONUS_SP_GET_INT", "DAY_BONUS_SP_NUMBER"),
        numbers("use_team_lv", ",", least: 2, "TEAM_LV", "TEAM_LV_GET", "TEAM_LV_STAGE", "TEAM_LV_GEM", "CHALLENGE_LV", "CHALLENGE_GEM"),
    ];

    static cloud_section numbers(string name, string separator, int least, params string[] keys) =>
        new(name, separator, least, [.. keys.Select(static key => ("", save_table.of(key)))]);

    /// <summary>The form that is sent. The player's code follows with everything else about who plays.</summary>
    public static IEnumerable<(string, string)> fields() =>
        save_table.sections.Where(static section => section.name != "id_code").Select(static section => (section.field, section.text())).Append(("unity_etc", ""));

    readonly List<Action> changes = [];

    /// <exception cref="FormatException">something is missing, or is no number</exception>
    public cloud_record(string text)
    {
        read(save_table.sections);
        if (text.Contains("use_gem=")) read(overrides);

        void read(IEnumerable<cloud_section> sections)
        {
            foreach (cloud_section section in sections) changes.AddRange(section.read(db_script.section(text, section.name)));
        }
    }

    public void apply()
    {
        foreach (Action change in changes) change();
    }
}
