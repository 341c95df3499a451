/*
 * Builds the widgets of the ranking dungeon: the screen with board and squad, the ticket pop, the
 * award pop and the end of a battle. lay_out calls one builder for each and keeps what must change
 * later in the fields of the class, where the other methods fill, show or move it. Most labels
 * therefore start empty, and several objects start hidden until a method activates them. Some
 * positions and names are relied on by that code, so they have to change together with it.
 */
namespace Game;

public sealed partial class ranking_dungeon_script
{
    public override void lay_out(Canvas canvas)
    {
        (ranking_dungeon_pop_obj, Image window) = screen(canvas, "main_ranking", static () => ui.canvas_close(states.ranking_dungeon), room: "tent");
        board_lay_out(window);
        // The squad is handed the screen object itself, so the screen has to be built before this
        // line. It also receives the methods for reopening the screen and for choosing a squad.
        squad = new(save_squard_script.ranking_code, states.ranking_dungeon, ranking_dungeon_pop_obj, ranking_dungeon_pop_open, squad_select_ok_ranking);
        squad.lay_out(window, 432, ranking_battle_start);
        ticket_pop_lay_out(canvas);
        award_lay_out(canvas);
        end_lay_out(layer("ranking_end", layers.battle_pop));
    }

    // ---- left: the board

    void board_lay_out(Image window)
    {
        const float x = -170, width = 840, row = 62, tall = 92;
        Image head = window.Image("days", "ui/panel/slot", x, 203, width, 76);
        Button days = head.Button("rank_view", "ui/button_blue/normal", rank_view_btn_click, -318, 0, 184, 62);
        // Both icons start with the picture of day 1 only as a filler; day_show sets the real
        // days, lit or unlit.
        day_yester_Image = days.Image("day_yester", "icons/day/1", -42, 2, 50, 50);
        day_now_Image = days.Image("day_now", "icons/day/1", 42, 2, 50, 50);
        head.Image("score", "ui/panel/strip", -94, 0, 248, 60);
        my_score_text = head.Label("my_score_text", "", -94, 13, 234, 34, 26);
        // This label belongs to the text service, which must already exist as a sibling object, or
        // the lookup fails.
        text_service.my_ranking_text = head.Label("my_ranking_text", "", -94, -15, 234, 26, 18, color: quiet);
        ranking_info_text = head.Label("ranking_info_text", "", 176, 11, 280, 40, 17, color: quiet, wraps: true);
        // Kept as an object because the info text is switched off while the ticket pop is open.
        ranking_info_text_obj = ranking_info_text.Object;
        game.db_manager_db_script.ranking_left_time = head.Label("ranking_left_time", "", 176, -20, 276, 26, 18, color: cream);
        // Ten taps on it send a score again that the server has lost.
        Button again = head.Button("ranking_score_reset", "icons/menu/ranking", ranking_score_reset_click, 368, 0, 60, 60);
        again.Object.Get<Image>()!.KeepsShape = true;

        // Three tall rows and seventeen low ones: 3 * 92 + 17 * 62 = 1330. The content must be
        // exactly this high for the rows below to fill it.
        float height = faces * tall + (ranking_day.rows - faces) * row;
        Image back = window.Image("board", "ui/panel/slot", x, -60, width, 440);
        board = back.Scroll("list", 0, 0, width - 16, 424, width - 16, height);
        // Positions count from the middle of the content, so the top edge is 665. y is the upper
        // edge of the next row: the first is centred at 619, the second at 527, and the fourth, a
        // low one, at 358.
        float y = height / 2;
        for (int place = 1; place <= ranking_day.rows; place++)
        {
            bool is_first = place <= faces;
            float high = is_first ? tall : row;
            Image line = board.Content.Image($"rank_{place}", "ui/panel/glass", 0, y - high / 2, width - 22, high - 4);
            line.Label("place", place.ToString(), -374, 0, 56, 46, is_first ? 40 : 25, color: is_first ? cream : quiet);
            rank_name_text[place] = line.Label("name", "", -206, is_first ? 18 : 0, 260, 40, 25, Align.Left);
            // Player names are shown literally, so a name containing markup cannot change its
            // colour or size.
            rank_name_text[place].RichText = false;
            // The first three carry their score under the name because the right side is taken by
            // the faces; the others have it at the right edge.
            rank_score_text[place] = is_first ? line.Label("score", "", -206, -20, 260, 36, 26, Align.Left, color: cream) : line.Label("score", "", 300, 0, 170, 36, 26, Align.Right, color: cream);
            // One image for each squad slot, in the order of ranking_row.hunters, since faces_set
            // walks both arrays with the same index.
            if (is_first) rank_man_Image[place] = Layout.Grid(squad_slots, squad_slots, 84).Select(spot => line.Image("face", "empty", 176 + spot.X, 0, 76, 76)).ToArray();
            y -= high;
        }
    }

    /// <summary>The text service writes the player's place.</summary>
    text_script text_service => Object.Parent!.Find(nameof(text_script))!.Get<text_script>()!;

    // ---- a ticket for every battle, and how hard it shall be

    void ticket_pop_lay_out(Canvas canvas)
    {
        (ticket_pop_obj, Image window) = pop(canvas, "ticket_pop", 680, 500, "main_ranking");
        close_button(window, ticket_pop_close);

        // This group and the one for no tickets share the window; tickets_show activates one and
        // hides the other.
        Element mine = window.Group("ranking_ticket_my");
        ranking_ticket_my_obj = mine.Object;
        mine.Image("icon", "icons/currency/ticket_rank", -60, 148, 108, 108).KeepsShape = true;
        ranking_ticket_text = mine.Label("ranking_ticket_text", "", 52, 148, 100, 80, 60, color: cream);
        mine.Caption("ranking_ticket_info_text", 0, 84, 560, 40, 23, color: quiet);
        // The array has an unused index 0, so its length less one gives the three choices. The
        // grid counts from 0 and hardness from 1.
        foreach ((int i, float x, _) in Layout.Grid(rank_hard_chk.Length - 1, rank_hard_chk.Length - 1, 200)) hardness(mine, i + 1, x);
        // Calls the same method as the squad's start button; as the pop is open by now, the press
        // goes on to spend the ticket. tickets_show finds this button by the name "start" to lead
        // the focus there, so renaming it breaks that.
        mine.Button("start", "ui/button_green/normal", ranking_battle_start, 0, -166, 300, 88, "mode_battle_btn_text", 35, keys: Key.Enter);

        Element none = window.Group("ranking_ticket_no");
        ranking_ticket_no_pop_obj = hidden(none);
        none.Image("icon", "icons/currency/ticket_rank", -60, 96, 150, 150, color: Color.White.WithAlpha(0.4f)).KeepsShape = true;
        // Offer and price come from the constants that ranking_ticket_gem_plus uses. It sets the
        // count to 3 instead of adding 3, which matches the offer because this group shows only
        // when no ticket is left.
        none.Label("offer", $"+ {full_tickets}", 76, 96, 120, 70, 56, color: cream);
        Button buy = none.Button("buy", "ui/button_green/normal", ranking_ticket_gem_plus, 0, -64, 300, 88);     // above where the battle starts
        buy.Image("icon", "icons/currency/gem", -56, 2, 56, 56);
        buy.Label("price", ticket_price.ToString(), 32, 2, 130, 60, 36);
        // Placed on the window and not in the group, since the group is hidden right after the
        // purchase while the effect is still to be seen.
        ranking_ticket_ParticleSystem = effect(window, "upgrade_yellow", -60, 96);
    }

    /// <summary>
    /// Builds one choice of difficulty, with as many monster icons as its number; they move up by
    /// 14 where a bonus stands below.
    /// </summary>
    void hardness(Element place, int hard, float x)
    {
        Button button = place.Button($"rank_hard_{hard}", "ui/panel/slot", null, x, -12, 188, 112);
        button.Bind(rank_hard_click, hard);
        foreach ((_, float step, _) in Layout.Grid(hard, hard, 50)) button.Image("danger", "icons/map/monster", step, hard == 1 ? 0 : 14, 50, 50);
        // Gives +25% for 2 and +50% for 3. The text is worked out here on its own, so it has to
        // agree with the factors in score_chk.
        if (hard > 1) button.Label("bonus", $"+{(hard - 1) * 25}%", 0, -34, 120, 30, 22, color: color_green);
        rank_hard_chk[hard] = hidden(button.Image("rank_hard_chk", "ui/select/0", 0, 0, 196, 120));
    }

    // ---- the end of a battle

    void end_lay_out(Canvas canvas)
    {
        Image cover = canvas.Cover("ranking_end_pop", shade);
        ranking_end_pop = hidden(cover);
        // Its resting height of -125 is also the target of the slide in clear_text_obj_ani_start,
        // so both have to change together.
        Image window = cover.Panel("panel", 0, -125, 620, 400);
        ranking_end_panel = window;
        title_strip(window, "ranking_end_title");
        new_rec_obj = hidden(window.Caption("ranking_new_record_text", 0, 92, 500, 60, 36, color: color_yellow));
        ranking_time_out_pop_my_score_text = window.Label("score", "", 0, 10, 560, 100, 76, color: cream);
        // Stays hidden until the panel has slid in, so the result cannot be left by this button
        // before then.
        out_btn = hidden(window.Button("out", "ui/button_green/normal", static () => ui.canvas_battle_out_click(), 0, -122, 250, 80, "map_out_btn_text", 30, keys: [Key.Enter, Key.Escape]));
    }

    // ---- yesterday's award

    void award_lay_out(Canvas canvas)
    {
        Image cover = canvas.Cover("award_pop", shade);
        award_pop_obj = hidden(cover);
        // Rests at zero, the point toward which award_open_corou moves it.
        Image window = cover.Panel("panel", 0, 0, 640, 470);
        award_panel = window;
        title_strip(window, "ranking_award_title");
        award_cup_Image = window.Image("cup", "icons/menu/cup", -78, 112, 130, 130);
        award_cup_Image.KeepsShape = true;
        award_pop_my_rank_text = window.Label("award_pop_my_rank_text", "", 70, 112, 150, 120, 90, color: cream);
        award_item_text = gift("icons/currency/ticket_item", -180);
        award_drone_text = gift("icons/currency/ticket_drone", 0);
        award_gem_text = gift("icons/currency/gem", 180);
        award_pop_get_btn = hidden(window.Button("get", "ui/button_green/normal", award_get_click, 0, -160, 250, 82, "ad_pop_supply_ok_btn_text", 32, keys: Key.Enter));
        award_ParticleSystem = effect(window, "confetti", 0, 60);
        award_get_ParticleSystem = effect(window, "upgrade_yellow", 0, -160);

        // Returns only the amount label. award_pop_open hides an empty gift through the label's
        // parent, so the label must stay a direct child of the box.
        Label gift(string icon, float x)
        {
            Image place = window.Image("gift", "ui/panel/slot", x, -40, 164, 92);
            place.Image("icon", icon, -36, 0, 72, 72).KeepsShape = true;
            return place.Label("amount", "", 40, 0, 76, 50, 27);
        }
    }
}
