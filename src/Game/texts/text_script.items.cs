namespace Game;

/// <summary>Names and worth of what the player can own or pick up.</summary>
public sealed partial class text_script
{
    const string green = "#5DEC67";
    const int item_fields = 6;                               // the options are the last one

    static readonly Color[] class_colors = [color_white, color_white, color_green, color_blue, color_yellow, color_orange];

    // ---- answers of item_name_set

    /// <summary>The name; its colour tells class or kind.</summary>
    public readonly Label select_text = new();

    /// <summary>What a supply or an artifact does, and what a single artifact adds.</summary>
    public readonly Label select_text_2 = new(), select_text_3 = new();

    /// <summary>Where an artifact is found.</summary>
    public string string_string = "";

    /// <summary>The options of an item, a line each.</summary>
    public string item_option_string = "";

    /// <param name="item_string">The record of an item, or a supply or an artifact such as "artifact_7".</param>
    public void item_name_set(string item_string)
    {
        string[] parts = item_string.Split('_');
        select_text_2.Text = "";
        switch (parts[0])
        {
            case "supply":
                select_text.Color = color_sky;
                supply_set(item_string, parts[1]);
                break;
            case "artifact":
                select_text.Color = color_sky;
                artifact_set(parts[1]);
                break;
            default:
                gear_set(parts);
                break;
        }
    }

    void supply_set(string name, string number)
    {
        if (number != "0")
        {
            if (words.find($"supply_{number}") is not { } supply) return;

            select_text.Text = supply;
            select_text_2.Text = item_texts.supply_bonus(int.Parse(number), player_chk_script.supply_get_count);
        }
        else if (name is "supply_0_hpup" or "supply_0_hpup_ad") (select_text.Text, select_text_2.Text) = (of("string_heal"), of("string_heal_20"));
        else if (name == "supply_0_pp_ad") (select_text.Text, select_text_2.Text) = (of("string_power_point"), "+1 " + of("string_power_point_get"));
    }

    void artifact_set(string number)
    {
        if (words.find($"artifact_{number}") is not { } artifact) return;

        (string bonus, int percent, string place) = item_texts.artifact(int.Parse(number));
        select_text.Text = artifact;
        select_text_2.Text = bonus;
        select_text_3.Text = $"{bonus}<color='{green}'> +{percent}%</color>";
        string_string = place;
    }

    void gear_set(string[] parts)
    {
        // Only new items tell their class by a colour.
        if (parts[0] is [>= '1' and <= '5', 'N']) select_text.Color = class_colors[parts[0][0] - '0'];
        select_text.Text = item_texts.gear(parts[1], parts[2]) ?? select_text.Text;

        if (parts[0][0] == '1') item_option_string = of("no_option_string");
        else if (parts.Length >= item_fields) item_option_string = item_texts.options(parts[1], parts[item_fields - 1]);
        else Log.Info("!!!!!!!!! 오류 발생 text_script item optino");
    }

    /// <summary>Adds the line of one option to <see cref="item_option_string"/>.</summary>
    /// <param name="hunter">Whom the weapon is made for, such as "man_pistol".</param>
    public void item_option_set(string hunter, string option_string) => item_option_string += item_texts.option(hunter, option_string);

    /// <summary>Title and text of what a weapon of the highest class adds: "synergy", "atk" or "weapa".</summary>
    public void item_option_special_weap_chk(string hunter, string option_what) => (text_string_1, text_string_2) = option_what == "weapa"
        ? (of("string_atk_increase"), $" +{gear_special.weapon_attack}%")
        : (of("item_" + option_what), of($"{hunter}_item_{option_what}"));
}
