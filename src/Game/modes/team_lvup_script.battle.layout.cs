/*
 * Builds what a team-level battle needs: objects in the street, and the signs and the defeat popup
 * of the battle. battle_lay_out is the last step of lay_out and keeps what it makes in fields,
 * through which the battle shows and fills it later. The texts made empty here have nothing to say
 * until then.
 */
namespace Game;

public sealed partial class team_lvup_script
{
    /// <summary>What a team-level battle adds to the street and to the battle's own signs.</summary>
    void battle_lay_out()
    {
        // The battle's objects become part of the street this script's object hangs in, so that
        // object must have a parent.
        SceneObject street = Object.Parent!;
        battle_life = new("team_lv_battle", street);
        wave_clear_col_obj = hidden(main_scene.across(street, "wave_clear_col", 0));
        team_lv_exit_obj = hidden(main_scene.exit(street, 0));

        // Comes and goes with the battle's own signs.
        Element canvas = ui.canvas_battle_ui.Get<Element>()!;
        team_lv_right_top_text = canvas.Label("team_lv_right_top_text", "", -75, -42, 140, 40, 25, Align.Right, Anchor.Top, cream);

        // The level, the cover and the percent all belong to this group, so switching one object
        // shows or hides them together; battle_bar_set fills them.
        Element bar = canvas.Group("team_lv_battle_exp_bar", 0, 26, 420, 30, Anchor.Bottom);
        team_lv_battle_exp_bar_obj = hidden(bar);
        team_lv_text_battle = bar.Label("team_lv_text_battle", "", -196, 0, 90, 30, 20, color: cream);
        (exp_bar_black_battle_obj, exp_text_battle) = exp_bar(bar, 10, 0, 300);

        // A group without a size, so that the arrow and its caption come and go as one.
        Element go = canvas.Group("gogo", -130, 40, 0, 0, Anchor.Right);
        gogo_obj = hidden(go);
        go.Image("arrow", "icons/symbol/right", 56, 0, 110, 110, color: color_green);
        go.Caption("team_lv_go_text", -70, 0, 140, 70, 50, color: color_green);

        Image next = canvas.Image("auto_out", "ui/panel/glass", 300, 190, 560, 92, Anchor.BottomLeft);             // clear of the squad, which rests in the middle
        auto_out_obj = hidden(next);
        auto_out_text = next.Label("auto_out_text", "", 0, 0, 530, 84, 26);

        (team_lv_die_pop, Image window) = lost_pop(layer("team_lv_die", layers.battle_pop), "team_lv_die_pop", "battle_die_title", 84,
            new screen_pieces.choice("team_lv_battle_die_out_btn_text", "red", static () => ui.canvas_battle_out_click(), Key.Escape));
        team_lv_battle_die_auto_out_text = window.Label("team_lv_battle_die_auto_out_text", "", 0, -60, 560, 80, 25);
    }
}
