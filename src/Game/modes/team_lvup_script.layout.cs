/*
 * Builds the team-level screen: the team card and the list of bonuses on the left, the tower in
 * the middle, and the popups for buying an ability and for the achievements. lay_out calls the
 * builders in turn, ending with the battle's own signs. They keep labels, marks and popups in
 * fields, which the level and screen code fills and switches later. The order matters where one
 * step takes what an earlier one made, as the squad does with the screen's object.
 */
namespace Game;

public sealed partial class team_lvup_script
{
    const float left_x = -352, left_width = 478;

    public override void lay_out(Canvas canvas)
    {
        (zone_team_lv_pop, Image window) = screen(canvas, "zone_team_lv_title", static () => ui.canvas_close(states.zone_team_lv), room: "tent");
        team_card(window);
        abilities_card(window);
        tower_lay_out(window);
        squad = new(save_squard_script.team_lv_code, states.zone_team_lv, zone_team_lv_pop, team_lv_open, squad_select_ok_team_lv);
        squad.lay_out(window, 432, team_lv_battle_click, stages: true);
        // Joins the two parts, so it has to come after both tower_lay_out and squad.lay_out.
        tower.battle_text = squad.stage_text;
        dna_pop_lay_out(canvas);
        achieve_pop_lay_out(canvas);
        gems = gem_shower.lay_out(this, canvas, zone_team_lv_pop, first_wait: 1.1f);
        battle_lay_out();
    }

    // ---- left: the team and what its level has brought

    void team_card(Image window)
    {
        Image card = window.Image("team", "ui/panel/slot", left_x, 184, left_width, 108);
        player_lv_text = badge(card, -184);
        player_name_text = team_name(card, -16, 24, 210, 40, 28);
        (exp_bar_black_obj, exp_text) = exp_bar(card, -16, -20, 210);
        Button achieve = card.Button("team_lv_achieve", "ui/button_violet/normal", team_lv_achieve_pop_open, 176, 0, 92, 82);
        achieve.Image("icon", "icons/menu/trophy", 0, 4, 56, 56).KeepsShape = true;
        team_lv_achieve_new_ui_obj = hidden(achieve.Image("new", "icons/symbol/new", 36, 34, 34, 34));
    }

    /// <summary>
    /// Returns only the label of the number, since the caption beside it stays the same.
    /// </summary>
    static Label badge(Element parent, float x)
    {
        parent.Image("badge", "ui/panel/title", x, 0, 86, 80);
        parent.Label("lv", "Lv.", x, 24, 60, 24, 17, color: quiet);
        return parent.Label("team_lv", "", x, -6, 76, 50, 38, color: cream);
    }

    /// <summary>The exp of the next level.</summary>
    static (SceneObject black, Label text) exp_bar(Element parent, float x, float y, float width)
    {
        // The team card and the battle both get their bar here; they keep the cover, which
        // cover_set scales, and the text.
        life_bar exp = life_bar.lay_out(parent, x, y, width, "yellow", "yellow");
        return (exp.black, exp.text);
    }

    void abilities_card(Image window)
    {
        Image card = window.Image("abilities", "ui/panel/slot", left_x, -80, left_width, 400);
        card.Caption("team_lv_info_text", 0, 152, left_width - 40, 70, 19, color: quiet, wraps: true);
        tema_lv_stat_text = card.Label("tema_lv_stat_text", "", 0, -40, left_width - 60, 306, 27, Align.Left);
        // The text grows from the top, because summary gives a line for each bonus above zero and
        // so varies in length.
        tema_lv_stat_text.VerticalAlign = VerticalAlign.Top;
    }

    // ---- middle: the tower

    void tower_lay_out(Image window)
    {
        tower = new(window, 80, static row => (row.slot_click, row.gem_click));
        // The screen code looks up icon, level, lv_num, info and up by these names in tower.rows.
        // If one is renamed here, Find misses it there and the code that relies on the result
        // breaks.
        Image row = tower.row;
        row.Image("icon", "empty", -56, 22, 56, 56);
        // The caption has a group of its own, which is switched off for a slot of kind 0 while
        // lv_num is just emptied.
        row.Group("level", -56, -18).Label("lv", "Lv.", -12, 0, 30, 24, 17, color: quiet);
        row.Label("lv_num", "", -42, -18, 36, 24, 18, color: quiet);
        row.Label("info", "", 24, 14, 94, 84, 18, Align.Left, wraps: true);
        row.Image("up", "icons/symbol/up", -142, 40, 40, 40, color: color_green);
        up_down_icon = hidden(window.Image("up_down_icon", "icons/symbol/down", 80, -246, 56, 56, color: color_green));
    }

    // ---- an ability is for sale

    void dna_pop_lay_out(Canvas canvas)
    {
        Image pop = canvas.Panel("dna_upgrade_pop", pop_x, pop_y, 340, 400);
        pop.SpringsOpen = true;
        dna_upgrade_pop = hidden(pop);
        close_button(pop, dna_upgrade_pop_close);
        dna_upgrade_pop_lv_text = pop.Label("dna_upgrade_pop_lv_text", "", 0, 152, 200, 44, 32, color: cream);
        dna_upgrade_pop_icon = pop.Image("dna_upgrade_pop_icon", "empty", 0, 66, 110, 110);
        dna_upgrade_pop_text = pop.Label("dna_upgrade_pop_text", "", 0, -24, 290, 60, 25, wraps: true);
        Button buy = pop.Button("dna_upgrade_btn", "ui/button_green/normal", dna_upgrade_click, 0, -124, 250, 90, keys: Key.Enter);
        // Kept as an object because its Active state also tells whether the popup may be closed:
        // the slides switch it off until the popup has come to rest.
        dna_upgrade_btn_obj = buy.Object;
        buy.Image("icon", "icons/currency/dna", -66, 2, 56, 56);
        dna_upgrade_pop_need_dna_text = buy.Label("dna_upgrade_pop_need_dna_text", "", 28, 2, 130, 60, 34);
        dna_upgrade_ParticleSystem = effect(pop, "upgrade_green", 0, 60);
    }

    // ---- achievements

    void achieve_pop_lay_out(Canvas canvas)
    {
        const float row = 52;
        (team_lv_achieve_pop_obj, Image window) = pop(layer("team_lv_achieve", layers.window), "team_lv_achieve_pop", 1060, 640, "main_archive",
            new screen_pieces.choice("close_string", "blue", team_lv_achieve_pop_close, Key.Escape, Key.Enter));
        // Starts at 1 and leaves place 0 null, so code that walks the array must skip that place.
        for (int i = 1; i < team_lv_achieve.Length; i++)
        {
            // Lines go down from 246 in steps of 52, which puts place 1 at 246 and place 9 at
            // -170. The 4 taken off the height leaves a gap between them.
            Image line = window.Image($"achieve_{i}", "ui/panel/slot", 0, 246 - (i - 1) * row, 1000, row - 4);
            line.Label("lv", $"Lv. {i * 10}", -448, 0, 80, 36, 21, color: cream);
            Label name = line.Label("name", "", -254, 0, 290, 36, 21, Align.Left);
            Label info = line.Label("info", "", 134, 0, 470, 44, 18, Align.Left, color: quiet, wraps: true);
            team_lv_achieve[i] = new(name, info, hidden(line.Image("new", "icons/symbol/new", 400, 0, 34, 34)), hidden(line.Image("chk", "icons/symbol/check", 462, 0, 36, 36)));
        }
    }
}
