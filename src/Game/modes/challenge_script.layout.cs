/*
 * Builds the screen of the challenge mode and fills the fields that the rest of the class works
 * with. The window gets the team card, the tower and the squad column of mode_squad, whose stage
 * label is then lent to the tower. The gem shower goes onto the same canvas, while the pop-up for
 * a lost battle gets a layer of its own.
 */
namespace Game;

public sealed partial class challenge_script
{
    public override void lay_out(Canvas canvas)
    {
        (challenge_canvas, Image window) = screen(canvas, "main_challenge", challenge_close, room: "tent");
        team_card(window);
        tower = new(window, 80, static row => (row.slot_click_challenge, row.gem_click_challenge));
        Image row = tower.row;
        row.Image("icon", "icons/menu/challenge", -4, 14, 72, 72, color: Color.White.WithAlpha(0.6f)).KeepsShape = true;

        squad = new(save_squard_script.challenge_code, states.challenge_lv, challenge_canvas, challenge_open, squad_select_ok_challenge);
        // Makes the labels of the column, stage_text among them, so it has to run before the tower
        // takes that label over.
        squad.lay_out(window, 432, challenge_battle_click, stages: true);
        tower.battle_text = squad.stage_text;
        // Only the template gem is placed here. The pool is cloned by build, which has to run
        // before the first start, because start takes its gems from that pool.
        gems = gem_shower.lay_out(this, canvas, challenge_canvas, first_wait: 1);

        (challenge_over_pop_obj, Image over) = lost_pop(layer("challenge_over", layers.battle_pop), "challenge_over_pop", "challenge_over_title", 44,
            new screen_pieces.choice("challenge_battle_over_btn_text", "red", static () => ui.canvas_battle_out_click(), Key.Enter, Key.Escape));
        challenge_over_text = over.Label("why", "", 0, -60, 540, 34, 25);
    }

    /// <summary>Left: who climbs, and what the ladder asks for.</summary>
    void team_card(Image window)
    {
        Image card = window.Image("team", "ui/panel/slot", -352, -21, 478, 518);
        // Who waits further up.
        Image arena = card.Image("arena", "ui/panel/glass", 0, 78, 440, 330);
        arena.Image("ruin", "stages/corner/ruin", 0, 2, 432, 322);
        foreach ((string data, string skin, float x, float size) in ((string, string, float, float)[])[("boss_2", "boss_04", 70, 0.55f), ("boss_1", "boss_01", -112, 0.7f)])
        {
            // The shadow shares its x and its -126 with the boss below, so both have to be moved
            // together.
            arena.Image("shadow", "effects/basic/shadow", x, -126, 190, 50, color: Color.Black.WithAlpha(0.7f));
            Skeleton boss = new SceneObject("boss", arena.Object) { Position = new(x, -126, 0), Scale = new(Skeleton.NaturalScale * size) }.Add(new Skeleton { DataName = data, SkinName = skin });
            boss.Set(0, "idle", loop: true);
        }
        player_name_text = team_name(card, 36, -116, 330, 44, 30, cream);
        card.Image("badge", "ui/tower/plate", -180, -116, 70, 58);
        player_lv_text = card.Label("player_lv_text", "", -180, -114, 60, 46, 30, color: cream);
        card.Caption("challenge_info_text", 0, -196, 430, 84, 22, color: quiet, wraps: true);
    }
}
