/*
 * Builds the right column of a mode's screen and sets the fields that the other half of the class
 * reads and switches. The buttons lead straight to the methods there: choosing a squad, looking at
 * it, and the auto-play switch. Only the battle button calls what the mode passes in. Since
 * squad_set, view and auto_on_off_click use these objects, lay_out has to run before them.
 */
namespace Game;

public sealed partial class mode_squad
{
    /// <summary>
    /// The inner widths follow from this one: 308 for the stand, 300 for the battle button, 284 for
    /// its captions.
    /// </summary>
    public const float width = 330;

    /// <summary>The right column of a mode's screen: who fights, whether by themselves, and the way into battle.</summary>
    /// <param name="stages">The button also says which stage it starts.</param>
    public void lay_out(Image window, float x, Action battle_click, bool stages = false)
    {
        Image card = window.Image("squad", "ui/panel/slot", x, -21, width, 518);
        card.Caption("main_save_squad", -26, 234, 200, 36, 24, color: cream);
        Image number = card.Image("save_squad_num", "ui/panel/glass", 110, 234, 44, 38);
        save_squad_num_text = number.Label("save_squad_num_text", "", 0, 1, 40, 34, 25, color: cream);

        Image stand = card.Image("stand", "ui/panel/glass", 0, 106, width - 22, 208);
        stand.Image("camp", "stages/corner/camp", 0, 2, 300, 200);
        panel = new(stand, [new(0, -66), new(-98, -58), new(98, -58), new(-50, -8), new(50, -8)], 0.72f, supply_x: -133, supply_y: -126, supply_step: 38);
        select_ParticleSystem = effect(stand, "recruit", 0, -40);
        // More than a notice: is_ready reads whether this caption is active, so hiding it for
        // another reason would make the squad count as ready.
        squad_empty_obj = stand.Caption("ranking_empty_text", 0, 66, width - 50, 60, 24, color: cream, wraps: true).Object;

        card.Button("squad_select", "ui/button_blue/normal", squad_select_click, -78, -72, 146, 62, "select_string", 23);
        card.Button("squad_view_detail", "ui/button_blue/normal", squad_view_detail_click, 78, -72, 146, 62, "map_select_pop_team_chk_btn_text", 20);

        card.Caption("mode_auto_text", -78, -136, 146, 40, 22, color: quiet);
        (auto_on_obj, auto_off_obj) = one_switch(auto("on", "ui/button_green/normal", "option_on_text", "off"),
            auto("off", "ui/button_red/normal", "option_off_text", "on"));

        Button battle = card.Button("battle", "ui/button_green/normal", battle_click, 0, -208, width - 30, 84, keys: Key.Enter);
        battle.Caption("mode_battle_btn_text", 0, stages ? 12 : 2, width - 46, 50, 36);
        // Made for modes without stages too, where it stays empty until somebody writes into it;
        // the caption above then sits at 2, not at 12.
        stage_text = battle.Label("stage", "", 0, -22, width - 46, 30, 20, color: cream);

        // Each shows a state, and a tap on it asks for the other one.
        Button auto(string name, string look, string caption, string asks)
        {
            Button button = card.Button($"auto_{name}", look, null, 78, -136, 146, 54, caption, 24);
            // The button named "on" passes "off", and the other way round. Both lie on the same
            // spot, and auto_on_off_click shows just the one for the new state.
            button.Bind(auto_on_off_click, asks);
            return button;
        }
    }
}
