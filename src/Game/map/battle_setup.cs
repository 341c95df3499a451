namespace Game;

/// <summary>A battle out of any run: which cell of which zone, how far the run is, and who fights.</summary>
/// <param name="cell">Token of the map's cell, such as "monster", "boss" or "hunter_girl_uzi".</param>
/// <param name="cleared">Cells cleared so far; with them come more and stronger monsters.</param>
/// <param name="gear">Zone whose <see cref="zone_gear"/> the squad wears, 0 for none. Hunters that bring their own keep it.</param>
/// <param name="seconds">Time that the run has fought so far.</param>
public sealed record battle_setup(string cell, int zone, int cleared, bool hard, int level, int gear, int seconds, bool auto, params string[] squad)
{
    /// <summary>Every kind of cell that leads to a battle or to a stage of its own.</summary>
    public static readonly IReadOnlyList<string> cells =
        [.. cell_kind.all.Where(static kind => kind.use == cell_use.fight).Select(static kind => kind.name == "hunter" ? "hunter_girl_uzi" : kind.name)];

    /// <summary>How many times stronger the squad is than its gear makes it.</summary>
    public int strength { get; init; } = 1;

    /// <summary>Supplies that the run has taken, each followed by a comma; none: those it holds already.</summary>
    public string? supplies { get; init; }

    /// <summary>A battle as a squad meets it halfway through a zone, or the boss at the end, when the run has learned and found a lot.</summary>
    public static battle_setup of_zone(string cell, int zone, bool auto, params string[] squad)
    {
        if (cell != "boss") return new(cell, zone, cleared: 12 + 4 * zone, hard: false, level: 3, gear: zone, seconds: 0, auto, squad) { supplies = "" };

        const string found = "supply_1_atk,supply_4_hp,supply_5_criatk,supply_7_atkspeed,supply_9_def,";
        return new(cell, zone, cleared: 40, hard: false, level: 6, gear: zone, seconds: 0, auto, squad) { supplies = found + found + found + found };
    }

    /// <summary>Starts the game for this battle alone.</summary>
    public void start()
    {
        Settings.UseMemory();
        Settings.Set("TUTORIAL_CHK_INT", 2);
        game_scenes.define();
        Scenes.Start("main");
        Simulation.Run(2);                                   // until all pools are filled
        enter();
    }

    /// <summary>Hit points beyond any maximum, to which they are cut when the squad arrives.</summary>
    const int whole = 1_000_000;

    /// <summary>Enters the cell of the running main scene as the map does.</summary>
    public void enter()
    {
        (zone_now_int, clear_map_int) = (zone, cleared);
        ui_script.hard_mode_int = hard ? 2 : 1;
        for (int slot = 1; slot <= squad_slots; slot++)
        {
            game.man_string[slot] = slot <= squad.Length ? dressed(squad[slot - 1]) : "";
            game.man_hunter_script[slot].man_lv = level;
            game.man_hunter_script[slot].hp_now = whole;
        }
        if (supplies != null) game.supply_manager_supply_script.supply_chk(game.supply_string = supplies);
        if (game.kill_lv == 0) ui.top_lv_reset();
        map_script.map_select_string = cell;
        map_script.auto_on_off_bool = auto;
        game.bg_obj_bg_manager.bg_first_install();
        ui.battle_time_first();
        ui_script.battle_time_int = seconds;
        ui.battle_btn_click();
        if (strength > 1) game.StartRoutine(strength_corou());
    }

    string dressed(string hunter) => gear == 0 || hunter.Contains('*') ? hunter : zone_gear.worn_by(hunter, gear);

    IEnumerator<Wait> strength_corou()
    {
        yield return Wait.Until(static () => game_state == states.battle);

        for (int slot = 1; slot <= squad_slots; slot++)
        {
            hunter_script member = game.man_hunter_script[slot];
            member.hp_max *= strength;
            member.hp_now *= strength;
            skin_manager.man_power[slot] *= strength;
            skin_manager.man_boss_power[slot] *= strength;
        }
    }
}
