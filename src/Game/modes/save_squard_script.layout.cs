/*
 * Builds the popup of saved squads and the question asked before one is overwritten. lay_out makes
 * the window first, then a line for each squad through row(), which fills the arrays by squad
 * number and leaves place 0 empty. The other half of the class reads those arrays when the popup
 * opens, so the layout has to run before that. In the question both Escape and Enter go to the
 * choice that keeps the old squad.
 */
namespace Game;

public sealed partial class save_squard_script
{
    public override void lay_out(Canvas canvas)
    {
        (save_squad_pop_obj, Image window) = screen(canvas, "main_save_squad", static () => ui.canvas_close("save_squad"), room: "tent");
        for (int num = 1; num <= squad_slots; num++) row(window, num);

        (save_squad_ruok_pop, Image question) = pop(canvas, "save_squad_ruok_pop", 640, 320, "main_save_squad",
            new screen_pieces.choice("savesquad_pop_over_btn_close_text", "blue", save_squad_ruok_pop_close, Key.Escape, Key.Enter),
            new screen_pieces.choice("savesquad_pop_over_btn_save_text", "red", save_squad));
        message(question, "savesquad_pop_over_info_text");
    }

    /// <summary>A squad a line: five hunters, eight supplies, and what can be done with it. A tap on it shows it in detail.</summary>
    void row(Image window, int num)
    {
        const float step = 106;
        // Lines are 100 high with a gap of 6, counted down from 200: squad 1 lies at 200, squad 2
        // at 94, squad 5 at -224.
        Image place = window.Image($"squad_{num}", "ui/panel/slot", 0, 200 - (num - 1) * step, 1168, step - 6);
        Button look = place.Object.Add<Button>();
        look.Bind(squad_view_btn_click, num);
        place.Image("badge", "ui/panel/title", -540, 0, 62, 62);
        place.Label("num", num.ToString(), -540, 2, 50, 50, 32, color: cream);

        place.Image("place", $"stages/strip/row_{num}", -252, 1, 496, 91);
        save_squad_set_obj[num] = new(place, [new(-448, -26), new(-352, -26), new(-256, -26), new(-160, -26), new(-64, -26)], 0.5f, supply_x: 28, supply_y: 0, supply_step: 50);
        squad_save_ParticleSystem[num] = effect(place, "upgrade_blue", -270, 0);
        // The three buttons share one place. save_squad_pop_open() and select_btn_set() show at
        // most one: save on the map, select in a mode, look elsewhere.
        squad_save_btn[num] = button("save", "ui/button_green/normal", save_squad_ruok_pop_open, "savesquad_btn_save_text_1");
        squad_select_btn[num] = button("select", "ui/button_green/normal", squad_select_ok, "savesquad_btn_select_text_1");

        squad_look_btn[num] = button("look", "ui/button_blue/normal", squad_view_btn_click, "map_select_pop_team_chk_btn_text");

        SceneObject button(string name, string picture, Action<int> click, string caption)
        {
            Button button = place.Button(name, picture, null, 492, 0, 164, 70, caption, 22);
            button.Bind(click, num);
            return button.Object;
        }
    }
}
