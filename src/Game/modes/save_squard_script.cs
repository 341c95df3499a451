namespace Game;

/// <summary>The five saved squads. The squad modes fight with these, never with the run's own.</summary>
public sealed partial class save_squard_script : screen_script
{
    /// <summary>Stand for the saved squad that a mode has chosen wherever one of the five can be named.</summary>
    public const int ranking_code = 101, team_lv_code = 102, challenge_code = 103;

    /// <summary>Answer of <see cref="save_squad_true_chk"/>.</summary>
    public static bool save_squad_num_error_chk_bool;

    // set by the layout
    public SceneObject save_squad_pop_obj = null!, save_squad_ruok_pop = null!;
    public readonly squad_panel[] save_squad_set_obj = new squad_panel[squad_slots + 1];
    public readonly SceneObject[] squad_save_btn = new SceneObject[squad_slots + 1], squad_select_btn = new SceneObject[squad_slots + 1], squad_look_btn = new SceneObject[squad_slots + 1];
    public readonly Particles[] squad_save_ParticleSystem = new Particles[squad_slots + 1];

    /// <summary>The run's squad and supplies as they stood when the popup opened: looking at a saved squad puts it in their place.</summary>
    string remember_origin_man_string = "", remember_origin_supply_string = "";
    int save_squad_select_slot_num;

    // What was loaded last: the battle of a mode begins with it.
    squad_record select_squad = squad_record.salvage("");
    string select_supply_string = "";

    static IEnumerable<mode_squad> modes =>
        [game.ranking_dungeon_manager_script.squad, game.team_lvup_manager_team_lvup_script.squad, game.challenge_manager_challenge_script.squad];

    /// <summary>The squad mode whose screen is open.</summary>
    public static mode_squad? open_mode => modes.FirstOrDefault(static mode => mode.is_open);

    static bool is_map_open => game.map_manager_map_script.canvas_map.Active;

    /// <summary>Number of the saved squad that a mode has chosen, 0 for none.</summary>
    public ref int num_of(int code)
    {
        switch (code)
        {
            case ranking_code: return ref game.save_squad_num_ranking;
            case team_lv_code: return ref game.save_squad_num_team_lv;
            case challenge_code: return ref game.save_squad_num_challenge_lv;
            default: throw new ArgumentOutOfRangeException(nameof(code), code, "no mode");
        }
    }

    static squad_record saved(int num) => squad_record.salvage(num is >= 1 and <= squad_slots ? game.save_squad_string[num] : "");

    // ---- the popup

    public void save_squad_pop_open()
    {
        bool is_whole = game.man_string[1..(squad_slots + 1)].All(static man => man != "");
        if (ui.home_ui_save_squad_lock.Active && !is_whole)
        {
            ui.no_info_pop_open("save_squad");
            return;
        }

        sounds.score_up_play();
        save_squad_ruok_pop.Active = false;
        // Level-ups and a new order on the map are in the slots only, until the next save.
        if (is_map_open && open_mode == null) game.save_player();
        remember_origin_man_string = game.save_man_string;
        remember_origin_supply_string = game.supply_string;
        save_squad_pop_obj.Active = true;
        for (int num = 1; num <= squad_slots; num++)
        {
            squad_save_btn[num].Active = is_map_open && open_mode == null;
            squad_view_set(num);
        }
        select_btn_set();
        game_state = states.save_squad_pop;
    }

    /// <summary>A mode takes any squad that there is; at the camp they can be looked at.</summary>
    void select_btn_set()
    {
        for (int num = 1; num <= squad_slots; num++)
        {
            bool is_saved = saved(num).hunters[0] != "";
            squad_select_btn[num].Active = open_mode != null && is_saved;
            squad_select_btn[num].Parent!.Get<Button>()!.TakesFocus = open_mode == null;      // there its button is what keys and pads are for
            squad_look_btn[num].Active = open_mode == null && !is_map_open && is_saved;
        }
    }

    /// <summary>Back to the screen below, with the run's own squad if there is a run.</summary>
    public void save_squad_pop_close()
    {
        sounds.score_up_play();
        save_squad_pop_obj.Active = save_squad_ruok_pop.Active = false;
        game_state = is_map_open ? states.map : states.home;
        if (open_mode is { } mode) mode.open();
        if (game_state == states.map) run_back();
        else if (game_state == states.home) ui.game_reset_click();
    }

    void run_back()
    {
        game.map_manager_map_script.map_rotation_particle_chk();
        game.save_man_string = remember_origin_man_string;
        game.supply_string = remember_origin_supply_string;
        game.supply_manager_supply_script.supply_chk(game.supply_string);
        game.save_man_string_split_set();
        game.squad_state_set();
    }

    // ---- saving

    /// <summary>Asks first, unless the place is empty.</summary>
    public void save_squad_ruok_pop_open(int num)
    {
        save_squad_select_slot_num = num;
        if (game.save_squad_string[num] == "") save_squad();
        else save_squad_ruok_pop.Active = true;
    }

    public void save_squad_ruok_pop_close() => save_squad_ruok_pop.Active = false;

    public void save_squad()
    {
        int num = save_squad_select_slot_num;
        ui.map_ui_ranking_lock.Active = ui.home_ui_ranking_lock.Active = false;
        sounds.roket_shot_play();
        sounds.item_equip_play();
        save_squad_ruok_pop.Active = false;
        game.save_squad_string[num] = game.save_man_string = remember_origin_man_string;
        game.save_squad_supply_string[num] = game.supply_string = remember_origin_supply_string;
        squad_save_ParticleSystem[num].Play();
        squad_view_set(num);
        game.save_squad();
    }

    // ---- choosing

    public void squad_select_ok(int num)
    {
        sounds.roket_shot_play();
        sounds.item_equip_play();
        if (open_mode is not { } mode) return;

        save_squad_pop_obj.Active = false;
        mode.stay();
        mode.take(num);
        game.save_squad();
    }

    /// <summary>Answers whether one of the five is chosen but holds nobody who could lead.</summary>
    public void save_squad_true_chk(int num) =>
        save_squad_num_error_chk_bool = num is >= 1 and <= squad_slots && saved(num).hunters[0] == "";

    // ---- looking

    /// <param name="num">One of the five, or the code of a mode for the squad that it has chosen.</param>
    public void squad_view_set(int num)
    {
        bool is_mode = num > squad_slots;
        squad_panel panel = is_mode ? modes.First(mode => mode.code == num).panel : save_squad_set_obj[num];
        load(is_mode ? num_of(num) : num);
        if (select_squad.hunters[0] == "")
        {
            panel.clear();
            return;
        }
        panel.squad_set(select_squad);
        game.supply_manager_supply_script.supply_chk(select_supply_string);
        panel.supplies_set(game.supply_manager_supply_script);
    }

    void load(int num)
    {
        select_squad = saved(num);
        select_supply_string = num is >= 1 and <= squad_slots ? game.save_squad_supply_string[num] : "";
    }

    /// <summary>Puts the squad into the slots, where the squad check shows it in all detail.</summary>
    public void squad_view_btn_click(int num)
    {
        load(num > squad_slots ? num_of(num) : num);
        if (select_squad.hunters[0] == "") return;

        slots_set();
        game.supply_manager_supply_script.supply_chk(select_supply_string);
        game.player_chk_manager_player_chk_script.player_chk_pop_open();
    }

    /// <summary>The squad looked at last goes into battle. What it gets out of the car with is full health.</summary>
    public void squad_select_data_send()
    {
        slots_set();
        foreach (hunter_script member in game.man_hunter_script[1..(squad_slots + 1)]) member.hp_now = 1;
    }

    void slots_set()
    {
        // They fight with what they wear today, not with what they wore when they were saved.
        for (int slot = 1; slot <= squad_slots; slot++)
        {
            game.man_string[slot] = in_present_gear(select_squad.hunters[slot - 1]);
            game.man_hunter_script[slot].man_lv = select_squad.levels[slot - 1];
        }
        game.supply_string = select_supply_string;
    }
}
