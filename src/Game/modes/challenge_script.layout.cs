namespace Game;

public sealed partial class challenge_script
{
    public override void lay_out(Canvas canvas)
    {
        (challenge_canvas, Image window) = screen(canvas, "main_challenge", challenge_close);
        team_card(window);
        tower = new(window, 80, static row => (row.slot_click_challenge, row.gem_click_challenge));
        Image row = tower.row;
        row.Image("icon", "icons/menu/challenge", -24, stage_tower.row_height / 2, 84, 84, color: Color.White.WithAlpha(0.5f)).KeepsShape = true;

        squad = new(save_squard_script.challenge_code, states.challenge_lv, challenge_canvas, challenge_open, squad_select_ok_challenge);
        squad.lay_out(window, 432, challenge_battle_click);
        gems = gem_shower.lay_out(this, canvas, challenge_canvas, first_wait: 1);

        (challenge_over_pop_obj, Image over) = pop(layer("challenge_over", layers.battle_pop), "challenge_over_pop", 620, 330, "challenge_over_title",
            new screen_pieces.choice("challenge_battle_over_btn_text", "red", static () => ui.canvas_battle_out_click(), Key.Enter, Key.Escape));
        over.Image("icon", "icons/symbol/alert", 0, 44, 110, 110);
    }

    /// <summary>Left: who climbs, and what the ladder asks for.</summary>
    void team_card(Image window)
    {
        Image card = window.Image("team", "ui/panel/slot", -352, -16, 478, 528);
        card.Image("picture", "icons/menu/challenge", 0, 96, 240, 240).KeepsShape = true;
        player_name_text = card.Label("player_name_text", "", 0, -60, 420, 44, 32, color: cream);
        player_lv_text = card.Label("player_lv_text", "", 0, -104, 200, 36, 26, color: quiet);
        card.Caption("challenge_info_text", 0, -186, 410, 96, 22, color: quiet, wraps: true);
    }
}
