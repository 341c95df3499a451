namespace Game;

/// <summary>The stat sheet as the hunter view shows it.</summary>
public sealed partial class inven_script
{
    // set by the scene
    public Label state_text_hp = null!, state_text_atk = null!, state_text_def = null!, state_text_cri_rate = null!, state_text_cri_atk = null!,
        state_text_atk_speed = null!, state_text_avoid_rate = null!;
    public Label player_view_pop_stat_hp_text = null!, player_view_pop_stat_atk_text = null!, player_view_pop_stat_def_text = null!,
        player_view_pop_stat_cri_rate_text = null!, player_view_pop_stat_cri_atk_text = null!, player_view_pop_stat_atk_spd_text = null!,
        player_view_pop_stat_avoid_text = null!;

    /// <summary>Holds all captions, a line each, in the player's language.</summary>
    public Label player_view_pop_stat_info_text = null!;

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
        state_text_cri_rate.Text = $"{select_state_cri_rate:F1}%{gain(plus_cri_rate, "N1")}";
        state_text_cri_atk.Text = $"{select_state_cri_atk}%{gain(plus_cri_atk)}";
        state_text_avoid_rate.Text = $"{select_state_avoid_rate:F1}%{gain(plus_avoid, "N1")}";

        string speed = $"{select_state_atk_speed:F2}{quiet(" / SEC")}";
        state_text_atk_speed.Text = plus_atk_speed > 0 ? $"<color='#5DEC67'>{speed}</color>" : speed;

        static string gain(float bonus, string format = "0") => bonus > 0 ? $"<color='#5DEC67'><size='17'> (+{bonus.ToString(format)}%)</size></color>" : "";
    }

    string hp_text()
    {
        if (squad_editing)
        {
            state_text_hp.Color = color_white;
            return select_state_hp.ToString();
        }
        if (man_string_chk_my_team_bool) chk_hunter_script.hp_now = Math.Min(chk_hunter_script.hp_now, select_state_hp);
        return (man_string_chk_my_team_bool ? chk_hunter_script.hp_now : select_state_hp) + quiet($" / {select_state_hp}");
    }

    static string quiet(string text) => $"<color='#777777'><size='17'>{text}</size></color>";

    /// <summary>Hands each caption to its own label.</summary>
    public void stat_text_set()
    {
        Label[] captions =
        [
            player_view_pop_stat_hp_text, player_view_pop_stat_atk_text, player_view_pop_stat_def_text, player_view_pop_stat_cri_rate_text,
            player_view_pop_stat_cri_atk_text, player_view_pop_stat_atk_spd_text, player_view_pop_stat_avoid_text,
        ];
        foreach ((Label caption, string line) in captions.Zip(player_view_pop_stat_info_text.Text.Split('\n'))) caption.Text = line;
    }
}
