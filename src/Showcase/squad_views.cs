namespace Showcase;

/// <summary>What makes the squad of a run: hunters, and what the choice boxes offer them.</summary>
static class squad_views
{
    const string owned = "man_pistol*5S_weap/man/pistol_a_2_x_0/b12/c5/a20/b8/synergy,girl_uzi*2S_weap/girl/uzi_b_2_x_0/b12,man_roket,girl_shotgun,man_axe,girl_heal,robot_micro,girl_sniper";

    public static readonly IReadOnlyList<gallery_view> all =
    [
        new("choice", "choice boxes after a battle: form=street|cards what=ran|lvup|supply at=3 (seconds before it is seen) seed=1", show_choice),
        new("roulette", "the DNA roulette: spin=1", show_roulette),
        new("hunters", "choosing the hunters of a run: hard=0 chosen=man_pistol look=girl_uzi item=weap", show_hunters),
    ];

    static void show_choice(gallery_options options)
    {
        Settings.UseMemory();
        Rng.Rules = new(options.number("seed", 1));
        new battle_setup("monster", 1, cleared: 3, hard: false, level: 5, gear: 1, seconds: 0, auto: false, ["man_pistol", "girl_uzi", "man_machinegun", "girl_shotgun"]).start();
        Settings.Set("BOX_RE_COUNT", 2);
        Simulation.Run(6);
        foreach (string supply in (string[])["supply_2_movespeed", "supply_1_atk", "supply_1_atk", "supply_9_def"]) game.supply_manager_supply_script.supply_insert(supply);
        game.monster_all_hide();
        ui.power_point_plus(5 - game.power_point_now);
        ui_script.battle_clear_bool = true;
        if (options.text("form", "street") == "cards") map_script.map_select_string = "supply_item";
        game.box_select_manager_script.box_show(options.text("what", "ran"));
        Simulation.Run(options.real("at", 3));
    }

    static void show_hunters(gallery_options options)
    {
        screen_views.show_main(options, static _ => { });
        hunter_get_string = owned;
        ui_script.hard_mode_int = options.number("hard", 0) + 1;
        game_state = states.zone_select;
        ui.zone_select_pop.Active = true;
        player_select_script screen = game.player_select_manager_player_select_script;
        screen.player_select_pop_open();
        foreach (string kind in options.text("chosen").Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            screen.player_select_click(kind);
            screen.player_in();
        }
        if (options.text("look") is { Length: > 0 } look) screen.player_select_click(look);
        if (options.text("item") is { Length: > 0 } item) screen.item_view_pop_open(item);
    }

    static void show_roulette(gallery_options options)
    {
        screen_views.show_main(options, static _ => ui.canvas_open("dna_roll"));
        if (options.number("spin", 0) == 1) ui.dna_change_start_click();
    }
}
