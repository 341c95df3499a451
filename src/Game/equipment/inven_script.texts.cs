/*
 * Writes the last computed sheet into labels that serve as a store of text and colour, from which
 * the hunter view copies. state_text_set runs at the end of player_state_set, because it reads the
 * final stats and the plus_ percentages. It is not purely a matter of display: through hp_text it
 * also lowers the current health of a squad member to a reduced maximum.
 */
namespace Game;

/// <summary>The stat sheet as the hunter view shows it.</summary>
public sealed partial class inven_script
{
    /// <summary>The stats of the last sheet; <see cref="hunter_view"/> copies them.</summary>
    public readonly Label state_text_hp = new(), state_text_atk = new(), state_text_def = new(), state_text_cri_rate = new(), state_text_cri_atk = new(),
        state_text_atk_speed = new(), state_text_avoid_rate = new();

    /// <summary>A squad is being put together: how hurt the hunters are in the run does not matter there.</summary>
    static bool squad_editing => game.save_squard_manager_save_squard_script.save_squad_pop_obj.Active
        || game.ranking_dungeon_manager_script.ranking_dungeon_pop_obj.Active
        || game.team_lvup_manager_team_lvup_script.zone_team_lv_pop.Active
        || game.player_select_manager_player_select_script.player_select_pop.Active
        || game.challenge_manager_challenge_script.challenge_canvas.Active;

    void state_text_set()
    {
        state_text_hp.Text = hp_text() + gain(plus_hp);
        state_text_atk.Text = select_state_atk + gain(plus_atk);
        state_text_def.Text = select_state_def + gain(plus_def);
        // The percentage in brackets is the full bonus, even where the cap of 90 has cut the rate
        // itself.
        state_text_cri_rate.Text = $"{select_state_cri_rate:F1}%{gain(plus_cri_rate, "N1")}";
        state_text_cri_atk.Text = $"{select_state_cri_atk}%{gain(plus_cri_atk)}";
        state_text_avoid_rate.Text = $"{select_state_avoid_rate:F1}%{gain(plus_avoid, "N1")}";

        string speed = $"{select_state_atk_speed:F2}{quiet(" / SEC")}";
        // Speed shows no percentage; a bonus colours the whole text green instead.
        state_text_atk_speed.Text = plus_atk_speed > 0 ? $"<color='#5DEC67'>{speed}</color>" : speed;

        // A bonus of zero or below leaves no text at all; 30 becomes " (+30%)", and 2.5 with "N1"
        // becomes " (+2.5%)".
        static string gain(float bonus, string format = "0") => bonus > 0 ? $"<color='#5DEC67'><size='17'> (+{bonus.ToString(format)}%)</size></color>" : "";
    }

    string hp_text()
    {
        if (squad_editing)
        {
            state_text_hp.Color = color_white;
            return select_state_hp.ToString();
        }
        // Taking off gear can lower the maximum: 500 left of a new 420 becomes 420. A higher
        // maximum does not heal.
        if (man_string_chk_my_team_bool) chk_hunter_script.hp_now = Math.Min(chk_hunter_script.hp_now, select_state_hp);
        // A hunter outside the squad has no battle object of its own, so it is shown at full
        // health.
        return (man_string_chk_my_team_bool ? chk_hunter_script.hp_now : select_state_hp) + quiet($" / {select_state_hp}");
    }

    static string quiet(string text) => $"<color='#777777'><size='17'>{text}</size></color>";
}
