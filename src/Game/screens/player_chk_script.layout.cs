/*
 * Builds the squad check screen and its popups and stores their pieces in the fields that the
 * other methods fill later. lay_out places the five hunter cards, the team panel and the supplies,
 * then closer_layout adds the hunter view, the synergy popup and the revival question.
 * joinable_layout comes last and puts its popup on a window layer of its own.
 */
namespace Game;

public sealed partial class player_chk_script
{
    public override void lay_out(Canvas canvas)
    {
        const float lower = -172;
        (player_chk_pop, Image window) = screen(canvas, "map_team_text", close_click, 1244, 662, "tent");
        window.Place = new(0, -16);
        // Slots count from 1, as in game.man_string, so index 0 of man_slot is not filled here.
        // Slot 3 gets x = 0 and the others spread evenly to both sides.
        for (int slot = 1; slot <= squad_slots; slot++)
            man_slot[slot] = new(window, slot, (slot - 3) * (squad_card.width + 6), 128, synergy_pop_open, revive_btn_click);

        // lower left the team and what its make-up is worth, beside it the supplies
        Image team = window.Image("team", "ui/panel/slot", -400, lower, 390, 272);
        team.Image("star", "icons/symbol/star", -160, 106, 50, 50);
        team_lv_text = team.Label("team_lv_text", "", -160, 104, 44, 34, 21);
        game.player_chk_player_name = team_name(team, -10, 106, 230, 36, 24);
        m_bonus_script bonus = game.m_bonus_manager_m_bonus_script;
        team.Button("bonus_list", "ui/button_violet/square", bonus.m_bonus_pop_open, 156, 106, 52, 52).Image("icon", "icons/symbol/info", 0, 1, 32, 34).KeepsShape = true;
        bonus.lines_layout(team, 56, 366);

        // Layout.Grid counts from 0 but supplies from 1, hence i + 1. The shift of 198 moves the
        // grid to the right of the team panel.
        foreach ((int i, float x, float y) in Layout.Grid(supply_slots, 4, supply_tile.width + 6, supply_tile.height + 6))
            supplies[i + 1] = new(window, i + 1, x + 198, y + lower, supply_click);

        closer_layout(canvas);
        joinable_layout(layer("joinable_hunters", layers.window));
    }

    static void close_click() => ui.canvas_close("player_chk");
    /// <summary>
    /// The hunter cards are given synergy_pop_open too, so supply_cards is added to keep a supply's
    /// number apart from a hunter's slot.
    /// </summary>
    void supply_click(int slot) => synergy_pop_open(supply_cards + slot);

    void closer_layout(Canvas canvas)
    {
        man_view = new(canvas, "man_view_pop", -226, new choice("close_string", "blue", man_view_close, Key.Escape));
        man_synergy = new(man_view.window, "man_synergy", 440, 120);

        (synergy_pop_view_obj, synergy_window) = pop(canvas, "synergy_pop_view", 500, synergy_height, "", new choice("player_chk_sysnergy_view_btn_close_text", "blue", synergy_pop_close, Key.Escape));
        supply_synergy = new(synergy_window, "synergy_pop_1", 0, synergy_above);
        supply_synergy_2 = new(synergy_window, "synergy_pop_2", 0, -76);

        (revive_pop_obj, Image window) = pop(canvas, "revive_pop", 600, 330, "player_chk_revive_btn_yes_text",
            new("player_chk_revive_btn_no_text", "blue", revive_pop_close, Key.Escape), new("player_chk_revive_btn_yes_text", "green", revive_start, Key.Enter));
        message(window, "player_chk_revive_info_1_text");
    }

    void joinable_layout(Canvas canvas)
    {
        // Four columns of 268 + 6 take 1096 of the window's 1150.
        const float width = 268;
        (player_map_get_chk_pop_obj, joinable_window) = pop(canvas, "player_map_get_chk_pop", 1150, 640, "", new choice("close_string", "blue", player_map_get_chk_pop_close, Key.Escape));
        joinable_window.Caption("map_hunter_possible_chk_text", 0, -48, 1000, 44, 26, anchor: Anchor.Top, color: cream);
        foreach ((int i, float x, float y) in Layout.Grid(joinable_places, joinable_columns, width + 6, joinable_step))
        {
            // Subtracting half the height, 320 here, turns the grid's y into a distance from the
            // top edge. Anchored there, the rows keep their place when opening the popup makes the
            // window lower.
            Image row = joinable_window.Image($"hunter_{i + 1}", "ui/panel/slot", x, y + 36 - joinable_window.Size.Y / 2, width, joinable_step - 6, Anchor.Top);
            Image face = row.Image("face", "icons/faces/01", -88, 0, 82, 82), supply = row.Image("supply", "empty", 100, -18, 48, 48);
            supply.KeepsShape = true;
            joinable_hunters[i] = new(row.Object, face, supply, row.Label("name", "", 36, 24, 160, 34, 21));
        }
    }
}
