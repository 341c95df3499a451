namespace Showcase;

/// <summary>What makes the squad of a run: hunters, and what the choice boxes offer them.</summary>
static class squad_views
{
    const string owned = "man_pistol*5S_weap/man/pistol_a_2_x_0/b12/c5/a20/b8/synergy,girl_uzi*2S_weap/girl/uzi_b_2_x_0/b12,man_roket,girl_shotgun,man_axe,girl_heal,robot_micro,girl_sniper";

    public static readonly IReadOnlyList<gallery_view> all =
    [
        new("choice", "choice boxes after a battle: form=street|cards what=ran|lvup|supply at=3 (seconds before it is seen) take=1 seed=1", show_choice),
        new("squad", "the squad check over the map: fallen=2 look=1 (a hunter) or 11 (a supply) list=bonuses|hunters", show_squad),
        new("roulette", "the DNA roulette: spin=1", show_roulette),
        new("hunters", "choosing the hunters of a run: hard=0 chosen=man_pistol look=girl_uzi start=1 home=1 (opened from the camp)", show_hunters),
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
        if (options.number("take", 0) is > 0 and var take) game.box_select_manager_script.select_drop($"select_box_{take}");
    }

    static void show_hunters(gallery_options options)
    {
        screen_views.show_main(options, static _ => { });
        hunter_get_string = owned;
        ui_script.hard_mode_int = options.number("hard", 0) + 1;
        if (options.number("home", 0) == 0)
        {
            game_state = states.zone_select;
            ui.zone_select_pop.Active = true;
        }
        player_select_script screen = game.player_select_manager_player_select_script;
        screen.player_select_pop_open();
        foreach (string kind in options.text("chosen").Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            screen.player_select_click(kind);
            screen.player_in();
        }
        if (options.text("look") is { Length: > 0 } look) screen.player_select_click(look);
        if (options.number("start", 0) == 1) screen.battle_btn_click();
    }

    static void show_roulette(gallery_options options)
    {
        screen_views.show_main(options, static _ => ui.canvas_open("dna_roll"));
        if (options.number("spin", 0) == 1) ui.dna_change_start_click();
    }

    static void show_squad(gallery_options options)
    {
        screen_views.show_main(options, static _ => { });
        hunter_get_string = owned;
        zone_now_int = 2;
        map_now_string = "hunter_man_axe,hunter_girl_heal_view,hunter_man_baseball,hunter_robot_bigdog,no_way";
        string[] members = owned.Split(',');
        for (int slot = 1; slot <= 4; slot++)
        {
            hunter_script member = game.man_hunter_script[slot];
            game.man_string[slot] = members[slot - 1];
            (member.man_lv, member.hp_now, member.weapon_name) = (4 + slot / 2, slot == options.number("fallen", 2) ? 0 : 30, hunter_record.kind_of(members[slot - 1]));
        }
        game.supply_string = "supply_2_movespeed,supply_1_atk,supply_1_atk,supply_7_atkspeed,supply_9_def,";
        game.supply_manager_supply_script.supply_chk(game.supply_string);
        ui.canvas_home_ui.Active = false;
        game_state = states.map;
        player_chk_script screen = game.player_chk_manager_player_chk_script;
        screen.player_chk_pop_open();
        if (options.number("look", 0) is > 0 and var look) screen.synergy_pop_open(look);
        if (options.text("list") == "bonuses") game.m_bonus_manager_m_bonus_script.m_bonus_pop_open();
        if (options.text("list") != "hunters") return;

        screen.player_chk_pop_close();                       // the list opens from the map alone
        screen.player_map_get_chk_pop_open();
    }
}
