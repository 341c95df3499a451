namespace Showcase;

/// <summary>Any battle of the game, from the squad's arrival to the end.</summary>
static class battle_view
{
    const string standard_squad = "man_pistol,girl_uzi,man_machinegun,girl_shotgun,girl_heal";

    public static void show(gallery_options options)
    {
        int zone = options.number("zone", 1);
        var battle = new battle_setup(
            cell: options.text("cell", "monster"), zone, cleared: options.number("cleared", 0), hard: options.number("hard", 0) == 1,
            level: options.number("lv", 1), gear: options.number("gear", zone), seconds: options.number("time", 0), auto: options.number("auto", 0) == 1, squad: options.text("squad", standard_squad).Split(','));

        string key = options.text("key");
        int seed = options.number("seed", 0);
        if (seed > 0) Rng.Rules = new(seed);                 // other obstacles, other weather
        battle.start();
        string drone = options.text("drone");
        if (drone != "") drone_equip_string = $"{options.number("grade", drone_record.best_grade)}S_{drone}_1_x_x";
        string mouse = options.text("mouse");
        if (mouse != "")
        {
            while (game_state != states.battle) Simulation.Frame();
            float[] place = [.. mouse.Split(',').Select(float.Parse)];
            Input.Pointer = new(place[0], place[1]);
            Input.PointerDown = true;
        }
        if (key != "") Input.Press(Enum.Parse<Key>(key));
    }
}
