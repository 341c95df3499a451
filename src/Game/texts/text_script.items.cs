namespace Game;

/// <summary>The names of what the player can pick up.</summary>
public sealed partial class text_script
{
    static readonly Color[] class_colors = [color_white, color_white, color_green, color_blue, color_yellow, color_orange];

    /// <summary>By the kind of hunter that carries it; makes a, b and c.</summary>
    static readonly Dictionary<string, string[]> weapon_names = new()
    {
        ["man/pistol"] = ["Pistol", "Golden pistol", "Revolver"],
        ["girl/uzi"] = ["Mini SMG", "Hard SMG", "Strong SMG"],
        ["man/machinegun"] = ["Gatling gun", "Hard gatling gun", "Killing Gatling gun"],
        ["man/axe"] = ["Hand ax", "Red spanner", "Saw blade"],
        ["girl/shotgun"] = ["Shotgun", "Heavy shotgun", "Black shotgun"],
        ["girl/heal"] = ["Soft gun", "Soft Gun Mk-2", "High Soft Gun"],
        ["man/roket"] = ["Bazooka", "Rocket Launcher", "Heavy launcher"],
        ["robot/submachinegun"] = ["Robo rifle", "Robo hard rifle", "Robo Pulse Rifle"],
        ["robot/micro"] = ["Micro Launcher Mk1", "Micro Launcher Mk-2", "Micro Launcher Mk-3"],
        ["man/flame"] = ["Flamethrower", "Flame launcher", "Big Flame launcher"],
        ["animal/laser"] = ["Laser gun", "Hard laser gun", "Power laser gun"],
        ["girl/sniper"] = ["Sniper rifle", "Killshot rifle", "Ranger rifle"],
        ["girl/police"] = ["SWAT Rifle", "Force Rifle", "Assault Rifle"],
        ["man/firegun"] = ["Fire gun", "Crimson Firegun", "Heavy Fire gun"],
        ["girl/icegun"] = ["Ice gun", "Blue ice gun", "Frozen ice gun"],
        ["man/doctor"] = ["Lightning gun", "Thunder Lightning Gun", "Shock Lightning Gun"],
        ["girl/archer"] = ["Big bow", "Iron bow", "Hunter bow"],
        ["man/bomb"] = ["Bomb", "Hard bomb", "Gray bomb"],
        ["robot/circle"] = ["Ice launcher", "Cold launcher", "Frozen launcher"],
        ["girl/assasin"] = ["Shuriken", "Sharp Shuriken", "Square shuriken"],
        ["man/baseball"] = ["Baseball bat", "Killing club", "Iron hammer"],
        ["girl/plasma"] = ["Plasma Gun", "Heavy Plasma Gun", "Pulse Plasma gun"],
        ["robot/bigdog"] = ["Multi shock launcher", "Lightning Launcher", "Big Shock Launcher"],
        ["robot/redbull"] = ["cannon launcher", "cannon Launcher Mk-2", "Big cannon Launcher"],
    };

    static readonly string[] armour_names = ["Bulletproof armor", "Soldier Armor", "Black armor", "Defender armor", "Metal armor"];
    static readonly string[] pack_names = ["Green Energy Pack", "Blue Energy Pack", "Power Energy Pack", "Stim energy pack", "Metal energy pack"];

    static readonly string[] supply_names =
    [
        "", "Knife", "Feather", "Red drink", "Canned food", "Whip", "Medical kit", "Clock", "Special bullet", "Shield", "Bag", "Four leaf clover",
        "Gold ring", "The Cross", "Zipper lighter", "Ice cream", "Battery", "Arrow", "Dynamite", "Healing Capsule", "Book", "", "", "", "Spanner",
    ];

    static readonly string[] artifact_names =
    [
        "", "Gloves", "Radio", "Badge", "Lantern", "Energy drink", "Binoculars", "Syringe", "Game machine", "Chipset", "Camera", "Perfume", "Pencil",
        "Matches", "Ice", "Transistor", "military boots", "ID tag", "Gas mask", "Mutant DNA Num.1", "Mutant DNA Num.2", "Mutant DNA Num.3",
        "Mutant DNA Num.4", "Mutant DNA Num.5",
    ];

    // ---- answers of item_name_set

    /// <summary>The name; its colour tells class or kind.</summary>
    public readonly Label select_text = new();

    /// <summary>"weap", "armo" or "pack".</summary>
    public string item_what_string = "";

    /// <summary>What the options of an item add, a line each.</summary>
    public string item_option_string = "";

    public string string_heal = "HP recovery";

    /// <param name="item_string">The record of an item, or a supply or an artifact such as "artifact_7".</param>
    public void item_name_set(string item_string)
    {
        string[] parts = item_string.Split('_');
        if (parts[0] is "supply" or "artifact")
        {
            select_text.Color = color_sky;
            string[] names = parts[0] == "supply" ? supply_names : artifact_names;
            if (item_string is "supply_0_hpup" or "supply_0_hpup_ad") select_text.Text = string_heal;
            else if (int.TryParse(parts[1], out int number) && number > 0 && number < names.Length && names[number] != "") select_text.Text = names[number];
            return;
        }

        // Only new items tell their class by a colour.
        if (parts[0] is [>= '1' and <= '5', 'N']) select_text.Color = class_colors[parts[0][0] - '0'];
        item_what_string = parts[1][..4];
        string[]? makes = item_what_string switch
        {
            "armo" => armour_names,
            "pack" => pack_names,
            _ => weapon_names.GetValueOrDefault(parts[1]["weap/".Length..]),
        };
        int make = parts[2][0] - 'a';
        if (makes != null && make >= 0 && make < makes.Length) select_text.Text = makes[make];
    }

    // ---- what the leader says

    static readonly string[] full_bag = ["No empty space in the bag.", "I can't have it anymore.", "The bag is full."];
    static readonly string[] no_points = ["Not enough points.", "Need more points.", "It's impossible."];

    public string text_string_1 = "";

    /// <param name="what">"inven_no" or "point_no".</param>
    public void player_text_set(string what)
    {
        int ran_int = Rng.Range(0, 3);
        if (what is "inven_no" or "point_no") text_string_1 = (what == "inven_no" ? full_bag : no_points)[ran_int];
    }
}
