namespace Game;

/// <summary>All that the large view of an item tells, of gear as well as of drones.</summary>
public sealed record item_facts(item_look look, string name, Color name_color, int max_level, string power, Picture type_icon)
{
    /// <summary>Percent of the power that come from options, stars and achievements; only drones have a power of their own.</summary>
    public int power_gain { get; init; }

    /// <summary>"A" to "E" for gear; drones have none.</summary>
    public string make { get; init; } = "";

    /// <summary>The hunter that a weapon is made for.</summary>
    public Picture? owner_face { get; init; }

    /// <summary>At most five lines, each with the picture of its grade.</summary>
    public string[] options { get; init; } = [];
    public Picture[] grades { get; init; } = [];

    /// <summary>1 to 3: the only option that can still be changed; 0 as long as all can.</summary>
    public int changed_option { get; init; }

    /// <summary>What the stars add.</summary>
    public string star_line { get; init; } = "";

    static readonly Color[] class_colors = [color_white, color_white, color_green, color_blue, color_yellow, color_orange];

    /// <summary>Null for a damaged record.</summary>
    public static item_facts? of(string item_string)
    {
        if (!item_record.try_parse(item_string, out item_record item)) return null;

        inven_script sheet = game.inven_manager_inven_script;
        sheet.item_power_set(item_string);
        texts.item_name_set(item_string);
        if (item.is_weapon) skins.item_weap_sprite_chk(item.owner, item.make, 0);
        return new(item_look.of(item_string), texts.select_text.Text, class_colors[item.item_class], item.max_level, sheet.item_view_power_int.ToString(), type_icon_of(item))
        {
            make = item.make.ToUpperInvariant(),
            owner_face = item.is_weapon ? pictures.face_blue_sprite_script.sprite_img[hunter_kind.face_of(item.owner)] : null,
            options = texts.item_option_string.Split('\n'),
            grades = grades_of(item),
            changed_option = item.changed_option,
            star_line = item.star_bonus == 0 ? "" : $"{texts.string_hp}, {texts.string_atk}, {texts.string_def} +{item.star_bonus}%",
        };
    }

    static Picture type_icon_of(item_record item) => item.kind switch
    {
        "armo" => pictures.item_type_armo_icon_SpriteRenderer,
        "pack" => pictures.item_type_pack_icon_SpriteRenderer,
        _ => pictures.weap_type_sprite_script.sprite_img[skins.weap_type_icon_num],
    };

    /// <summary>Three for what was rolled, then the specials.</summary>
    static Picture[] grades_of(item_record item)
    {
        int[] rolled = [inven_script.item_option_class_1, inven_script.item_option_class_2, inven_script.item_option_class_3];
        int specials = Math.Max(0, item.item_class - item_record.s_class + 1);
        return [.. rolled.Take(item.rolled_options).Select(grade => pictures.class_icon_sprite_script.sprite_img[grade]),
            .. Enumerable.Repeat(pictures.class_sp_SpriteRenderer, specials)];
    }
}
