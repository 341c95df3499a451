/*
 * Turns a drone's stored string into what item views show: a short look for an icon, or the full
 * facts with power, options and colours. The full facts borrow drone_chk, which leaves its results
 * in static fields of drone_script, so they are read at once and the equipped drone is then worked
 * out again.
 */
namespace Game;

/// <summary>What the views of items tell of a drone.</summary>
public static class drone_facts
{
    const string green = "<color='#5DEC67'>", orange = "<color='#FF9000'>";

    /// <summary>
    /// Indexed by grade, from 0 to 5; 0 and 1 are both white, and a higher grade would throw.
    /// </summary>
    static readonly Color[] class_colors = [color_white, color_white, color_green, color_blue, color_yellow, color_orange];

    /// <summary>An empty place for "".</summary>
    public static item_look look_of(string drone_item_string) => drone_item_string == "" ? default : look_of(drone_record.parse(drone_item_string));

    public static item_look look_of(drone_record drone) =>
        new(pictures.drone_sprite_script[drone.type].icon.sprite_img[drone.look], drone.grade, drone.step_level, drone.stars, drone.state == 'L', drone.state == 'N');

    /// <summary>
    /// Power and type icon must be taken between the two drone_chk calls, since the second
    /// overwrites them with those of the equipped drone. Options and grades both list the rolled
    /// ones first and the special ones after, so that each icon keeps to its line; change the two
    /// together.
    /// </summary>
    public static item_facts of(string drone_item_string)
    {
        drone_record drone = drone_record.parse(drone_item_string);
        drone_script drones = game.drone_manager_drone_script;
        drones.drone_chk(drone_item_string);
        string power = drone_script.drone_power.ToString();
        Picture type_icon = pictures.weap_type_sprite_script.sprite_img[drone_script.drone_weap_type_int];
        drones.drone_chk(drone_equip_string);                // looking at a drone must not lend its options to the squad

        return new(look_of(drone), texts.of($"drone_{drone.type}"), class_colors[drone.grade], drone.max_level, power, type_icon)
        {
            options = drone.options.Length == 0 ? [texts.of("no_option_string")] : [.. drone.rolled.Select(line), .. drone.specials.Select(special_line)],
            grades = [.. drone.rolled.Select(static option => pictures.class_icon_sprite_script.sprite_img[option.grade]),
                .. drone.specials.Select(static _ => pictures.class_sp_SpriteRenderer)],
            changed_option = drone.changed,
            power_gain = drone.atk_plus + achieve_script.drone_power_plus,
            star_line = drone.star_bonus == 0 ? "" : $"{texts.of("string_drone_atk")} +{drone.star_bonus}%",
        };
    }

    /// <summary>
    /// A rolled option colours only its amount, a special one the whole line.
    /// </summary>
    static string line(drone_option option) => $"{subject(option)} {green}+{option.amount}</color>";
    static string special_line(drone_option option) => $"{orange}{subject(option)} +{option.amount}</color>";

    /// <summary>
    /// Letters a to g name stats of the whole team; any other letter falls back to the drone's own
    /// attack.
    /// </summary>
    static string subject(drone_option option) => option.letter switch
    {
        'a' => all("string_hp_increase"),
        'b' => all("string_atk_increase"),
        'c' => all("string_def_increase"),
        'd' => all("string_cri_rate_increase"),
        'e' => all("string_cri_atk_increase"),
        'f' => all("string_atk_speed_increase"),
        'g' => all("string_avoid_rate_increase"),
        _ => texts.of("string_drone_atk"),
    };

    static string all(string stat) => texts.of("string_team_all") + texts.of(stat);
}
