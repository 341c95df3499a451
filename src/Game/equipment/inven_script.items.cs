using System.Globalization;

namespace Game;

/// <summary>What a single item is worth. Answers stand in fields that are read right after a call.</summary>
public sealed partial class inven_script
{
    const int first_option_class = 2, options_at_most = 5;

    // ---- answers of item_power_set

    /// <summary>Attack of a weapon, defence of an armour, hit points of a pack; the other two are 0.</summary>
    public int item_atk, item_def, item_hp;

    /// <summary>The one of them that item views show.</summary>
    public int item_view_power_int;

    public int item_power_set_class_int, item_lv_int;

    /// <summary>The make, from "a" on.</summary>
    public string item_power_set_what_kind_string = "";

    /// <summary>All options, and the hunter that a weapon is made for, such as "man/pistol".</summary>
    public string item_option_string = "", chk_string = "";

    /// <summary>How good the rolled options are, from 1 to 5; 0 where there is none.</summary>
    public static int item_option_class_1, item_option_class_2, item_option_class_3;

    // Percent; rates and speed count tenths of a percent, head shots whole ones.
    public static int item_option_total_atk, item_option_total_def, item_option_total_hp, item_option_total_cri_atk;
    public static float item_option_total_cri_rate, item_option_total_atk_spd, item_option_total_avoid, item_option_total_headshot;

    // ---- answers of item_option_power_chk, in the same units

    public static int item_option_atk, item_option_def, item_option_hp, item_option_cri_atk;
    public static float item_option_cri_rate, item_option_atk_spd, item_option_avoid, item_option_headshot;

    /// <summary>How good the last rolled option is; specials leave it.</summary>
    public int item_option_class;

    /// <summary>Reads the record of an item. Of a damaged one counts what comes before the damage.</summary>
    public void item_power_set(string item_string)
    {
        item_answers_reset();
        try
        {
            item_read(item_string.Split('_'));
        }
        catch (Exception damage) when (damage is FormatException or IndexOutOfRangeException or OverflowException)
        {
            Log.Info("!!!!!!!!! 오류 발생 item_power_set  ");
        }
    }

    void item_answers_reset()
    {
        item_atk = item_def = item_hp = item_power_set_class_int = item_lv_int = 0;
        item_view_power_int = 1;
        item_power_set_what_kind_string = item_option_string = chk_string = "";
        item_option_class_1 = item_option_class_2 = item_option_class_3 = 0;
        item_option_total_atk = item_option_total_def = item_option_total_hp = item_option_total_cri_atk = 0;
        item_option_total_cri_rate = item_option_total_atk_spd = item_option_total_avoid = item_option_total_headshot = 0;
    }

    void item_read(string[] fields)
    {
        item_power_set_class_int = whole_number(fields[0].Length > 0 ? fields[0][..1] : "");
        item_power_set_what_kind_string = fields[2];
        item_lv_int = whole_number(fields[3].Split('/')[0]);
        item_main_power_set(fields[1]);
        if (item_power_set_class_int < first_option_class) return;

        item_option_string = fields[5];
        string[] options = item_option_string.Split('/');    // the first only tells which one has been changed
        for (int i = 1; i < options.Length && i <= options_at_most; i++)
        {
            item_option_power_chk(options[i]);
            if (i == 1) item_option_class_1 = item_option_class;
            else if (i == 2) item_option_class_2 = item_option_class;
            else if (i == 3) item_option_class_3 = item_option_class;
        }
    }

    static int whole_number(string text) => int.Parse(text, NumberStyles.None, CultureInfo.InvariantCulture);

    void item_main_power_set(string kind_path)
    {
        if (kind_path.Contains("weap"))
        {
            chk_string = kind_path.Replace("weap/", "");
            skins.item_weap_sprite_chk(chk_string, item_power_set_what_kind_string, item_power_set_class_int);
            item_view_power_int = item_atk = skin_manager.item_weap_power_origin + (int)(skin_manager.item_weap_power_upgrade_float * item_lv_int);
        }
        else if (kind_path == "armo")
        {
            skins.item_armo_def_chk(item_power_set_what_kind_string, item_power_set_class_int, item_lv_int);
            item_view_power_int = item_def = skin_manager.item_armo_def_origin;
        }
        else if (kind_path == "pack")
        {
            skins.item_pack_hp_chk(item_power_set_what_kind_string, item_power_set_class_int, item_lv_int);
            item_view_power_int = item_hp = skin_manager.item_pack_hp_origin;
        }
    }

    // ---- options

    /// <summary>Works out a rolled option such as "b12" or a special such as "armoh", and adds it to the item's totals.</summary>
    public void item_option_power_chk(string option_string)
    {
        item_option_atk = item_option_def = item_option_hp = item_option_cri_atk = 0;
        item_option_cri_rate = item_option_atk_spd = item_option_avoid = item_option_headshot = 0;
        switch (option_string)
        {
            case "weapa": item_option_atk = gear_special.weapon_attack; break;
            case "atk": item_option_atk_spd = chk_string is "man/machinegun" or "man/roket" ? 200 : 0; break;
            case ['a', 'r', 'm', 'o', _] or ['p', 'a', 'c', 'k', _]: special_set(option_string[^1]); break;
            case [var letter, .. var number] when int.TryParse(number, NumberStyles.None, CultureInfo.InvariantCulture, out int amount): rolled_set(letter, amount); break;
        }

        item_option_total_atk += item_option_atk;
        item_option_total_def += item_option_def;
        item_option_total_hp += item_option_hp;
        item_option_total_cri_atk += item_option_cri_atk;
        item_option_total_cri_rate += item_option_cri_rate;
        item_option_total_atk_spd += item_option_atk_spd;
        item_option_total_avoid += item_option_avoid;
        item_option_total_headshot += item_option_headshot;
    }

    /// <summary>The same for armour and packs; most serve only hunters with a certain type of weapon.</summary>
    void special_set(char letter)
    {
        const int tenths = 10;
        if (gear_special.find(letter) is not { } special || !special.serves(select_weap_type_int)) return;

        switch (letter)
        {
            case 'a': item_option_def = special.percent; break;
            case 'b': item_option_avoid = special.percent * tenths; break;
            case 'c': item_option_hp = special.percent; break;
            case 'j': item_option_headshot = 0.5f; break;
            default: item_option_atk = special.percent; break;
        }
    }

    void rolled_set(char letter, int amount)
    {
        int[] steps;                                         // where the grades 2 to 5 begin
        switch (letter)
        {
            case 'a': (item_option_hp, steps) = (amount, [8, 10, 12, 14]); break;
            case 'b': (item_option_atk, steps) = (amount, [8, 10, 12, 14]); break;
            case 'c': (item_option_def, steps) = (amount, [8, 10, 12, 14]); break;
            case 'd': (item_option_cri_rate, steps) = (amount, [19, 22, 25, 28]); break;
            case 'e': (item_option_cri_atk, steps) = (amount, [15, 19, 23, 27]); break;
            case 'f': (item_option_atk_spd, steps) = (amount, [25, 29, 33, 37]); break;
            case 'g': (item_option_avoid, steps) = (amount, [25, 29, 33, 37]); break;
            default: return;
        }
        item_option_class = 1 + steps.Count(step => amount >= step);
    }
}
