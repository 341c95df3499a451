namespace Showcase;

/// <summary>The two towers, climbed with a saved squad: every stage brings gems, those of the team its abilities as well.</summary>
public sealed partial class run_player
{
    const double longest_climb = 15;                         // minutes

    bool has_saved, has_climbed_team, has_climbed_challenge;
    double climb_began;

    static team_lvup_script team => game.team_lvup_manager_team_lvup_script;
    static challenge_script challenge => game.challenge_manager_challenge_script;

    static bool has_saved_squad => game.save_squad_string.Any(static squad => squad != "");
    bool wants_gems => !has_climbed_challenge && has_saved_squad;
    bool wants_abilities => !has_climbed_team && has_saved_squad;
    static int next_ability_price => game.team_lv > game.team_lv_get ? team_ability.dna_for(game.team_lv_get + 1) : 0;

    void at_team_tower()
    {
        if (next_ability_price > 0 && game.dna_total >= next_ability_price)
        {
            const double slides = 0.7, bought = 1.6;
            tap(team_lv_slot_click_chk.name_of(game.team_lv_get + 1));
            pass(slides);
            tap("dna_upgrade_btn");
            pass(bought);
        }
        else climb_on(team.squad, game.team_lv_stage, has_climbed_team);
    }

    void at_challenge() => climb_on(challenge.squad, game.challenge_lv, has_climbed_challenge);

    void climb_on(mode_squad squad, int cleared, bool has_climbed)
    {
        if (tap("btn_gem")) pass(1);
        else if (has_climbed || cleared >= stage_tower.top) press(Key.Escape);
        else if (!squad.is_ready) tap("squad_select");
        else if (!tap("auto_off"))
        {
            climb_began = now;
            tap(team_lv_slot_click_chk.name_of(cleared + 1));
            tap("squad/battle");
            pass(1);
        }
    }

    /// <summary>Stage after stage, until one is too hard.</summary>
    void climb()
    {
        bool is_team = team_lvup_script.team_lv_battle_bool, has_fallen = battle_mode.now.is_over;
        if (is_team) has_climbed_team |= has_fallen || now - climb_began > 60 * longest_climb;
        else has_climbed_challenge |= has_fallen;

        if (!ui_script.battle_clear_bool && !team_lvup_script.gogo_bool && !has_fallen && !(is_team && has_climbed_team))
        {
            lead();
            return;
        }
        hands_off();
        if (has_fallen && !is_team) tap("challenge_battle_over_btn_text");
        else if (is_team && has_climbed_team && !has_fallen && tap("pause")) tap("battle_out_btn_text");
        pass(0.3);
    }

    /// <summary>The list of saved squads: over the map to keep the run's, over a tower to choose one.</summary>
    void saved_squads()
    {
        if (!map.canvas_map.Active) tap("squad_1/select");
        else
        {
            if (tap("squad_1/save")) tap("savesquad_pop_over_btn_save_text");
            has_saved = true;
            press(Key.Escape);
        }
    }
}
