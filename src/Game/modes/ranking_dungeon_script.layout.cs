namespace Game;

public sealed partial class ranking_dungeon_script
{
    public override void lay_out(Canvas canvas)
    {
        (ranking_dungeon_pop_obj, Image window) = screen(canvas, "main_ranking", static () => ui.canvas_close(states.ranking_dungeon));
        board_lay_out(window);
        hardness_lay_out(window);
        squad = new(save_squard_script.ranking_code, states.ranking_dungeon, ranking_dungeon_pop_obj, ranking_dungeon_pop_open, squad_select_ok_ranking);
        squad.lay_out(window, 432, ranking_battle_start);
        ticket_pop_lay_out(canvas);
        award_lay_out(canvas);
        end_lay_out(layer("ranking_end", layers.battle_pop));
    }

    // ---- left: the board

    void board_lay_out(Image window)
    {
        const float x = -262, width = 656, row = 62, tall = 92;
        Image head = window.Image("days", "ui/panel/slot", x, 202, width, 72);
        Button days = head.Button("rank_view", "ui/button_blue/normal", rank_view_btn_click, -222, 0, 190, 62);
        day_yester_Image = days.Image("day_yester", "icons/day/1", -42, 2, 50, 50);
        day_now_Image = days.Image("day_now", "icons/day/1", 42, 2, 50, 50);
        head.Image("score", "ui/panel/card", 8, 0, 250, 62);
        my_score_text = head.Label("my_score_text", "", 8, 13, 236, 34, 26, color: night);
        text_service.my_ranking_text = head.Label("my_ranking_text", "", 8, -15, 236, 26, 18, color: night);
        game.db_manager_db_script.ranking_left_time = head.Label("ranking_left_time", "", 216, 0, 200, 56, 18, color: cream, wraps: true);

        float height = faces * tall + (ranking_day.rows - faces) * row;
        Image back = window.Image("board", "ui/panel/slot", x, -60, width, 440);
        board = back.Scroll("list", 0, 0, width - 16, 424, width - 16, height);
        float y = height / 2;
        for (int place = 1; place <= ranking_day.rows; place++)
        {
            float high = place <= faces ? tall : row;
            Image line = board.Content.Image($"rank_{place}", "ui/panel/glass", 0, y - high / 2, width - 22, high - 4);
            line.Label("place", place.ToString(), -290, 0, 56, 46, place <= faces ? 38 : 25, color: place <= faces ? cream : quiet);
            rank_name_text[place] = line.Label("name", "", -150, place <= faces ? 18 : 0, 210, 40, 24, Align.Left);
            rank_name_text[place].RichText = false;
            rank_score_text[place] = line.Label("score", "", place <= faces ? -150 : 230, place <= faces ? -20 : 0, place <= faces ? 210 : 130, 36, 25,
                place <= faces ? Align.Left : Align.Right, color: cream);
            if (place <= faces) rank_man_Image[place] = Layout.Grid(squad_slots, squad_slots, 70).Select(spot => line.Image("face", "empty", 138 + spot.X, 0, 66, 66)).ToArray();
            y -= high;
        }
    }

    /// <summary>The text service writes the player's place.</summary>
    text_script text_service => Object.Parent!.Find(nameof(text_script))!.Get<text_script>()!;

    // ---- between board and squad: how hard, and the rules

    void hardness_lay_out(Image window)
    {
        Image card = window.Image("hard", "ui/panel/slot", 166, -21, 186, 518);
        for (int hard = 1; hard < rank_hard_chk.Length; hard++)
        {
            float y = 206 - (hard - 1) * 96;
            Button button = card.Button($"rank_hard_{hard}", "ui/panel/glass", null, 0, y, 160, 86);
            button.Bind(rank_hard_click, hard);
            foreach ((_, float x, _) in Layout.Grid(hard, hard, 44)) button.Image("danger", "icons/map/monster", x, 10, 42, 42);
            button.Label("bonus", hard == 1 ? "" : $"+{(hard - 1) * 25}%", 0, -26, 120, 26, 19, color: color_green);
            rank_hard_chk[hard] = hidden(button.Image("rank_hard_chk", "ui/select/0", 0, 0, 168, 94));
        }
        ranking_info_text = card.Label("ranking_info_text", "", 0, -140, 162, 150, 20, color: quiet, wraps: true);
        ranking_info_text_obj = ranking_info_text.Object;
        // Ten taps on it send a score again that the server has lost.
        Button again = card.Button("ranking_score_reset", "icons/menu/ranking", ranking_score_reset_click, 0, -226, 56, 56);
        again.Object.Get<Image>()!.KeepsShape = true;
    }

    // ---- a ticket for every battle

    void ticket_pop_lay_out(Canvas canvas)
    {
        (ticket_pop_obj, Image window) = pop(canvas, "ticket_pop", 620, 400, "main_ranking");
        close_button(window, ticket_pop_close);

        Element mine = window.Group("ranking_ticket_my");
        ranking_ticket_my_obj = mine.Object;
        mine.Image("icon", "icons/currency/ticket_rank", -60, 70, 130, 130).KeepsShape = true;
        ranking_ticket_text = mine.Label("ranking_ticket_text", "", 66, 70, 100, 90, 64, color: cream);
        mine.Caption("ranking_ticket_info_text", 0, -26, 540, 44, 25);
        mine.Button("start", "ui/button_orange/normal", ranking_battle_start, 0, -118, 270, 82, "mode_battle_btn_text", 33, keys: Key.Enter);

        Element none = window.Group("ranking_ticket_no");
        ranking_ticket_no_pop_obj = hidden(none);
        none.Image("icon", "icons/currency/ticket_rank", 0, 74, 130, 130, color: Color.White.WithAlpha(0.4f)).KeepsShape = true;
        none.Label("offer", "+ 3", 0, -26, 200, 60, 42, color: cream);
        Button buy = none.Button("buy", "ui/button_green/normal", ranking_ticket_gem_plus, 0, -118, 270, 82);
        buy.Image("icon", "icons/currency/gem", -52, 2, 52, 52);
        buy.Label("price", ticket_price.ToString(), 30, 2, 120, 60, 34);
        ranking_ticket_ParticleSystem = effect(window, "upgrade_yellow", 0, 60);
    }

    // ---- the end of a battle

    void end_lay_out(Canvas canvas)
    {
        Image cover = canvas.Cover("ranking_end_pop", shade);
        ranking_end_pop = hidden(cover);
        Image window = cover.Panel("panel", 0, -125, 620, 400);
        ranking_end_panel = window;
        title_strip(window, "ranking_end_title");
        new_rec_obj = hidden(window.Caption("ranking_new_record_text", 0, 92, 500, 60, 36, color: color_yellow));
        ranking_time_out_pop_my_score_text = window.Label("score", "", 0, 10, 560, 100, 76, color: cream);
        out_btn = hidden(window.Button("out", "ui/button_green/normal", static () => ui.canvas_battle_out_click(), 0, -122, 250, 80, "map_out_btn_text", 30, keys: [Key.Enter, Key.Escape]));
    }

    // ---- yesterday's award

    void award_lay_out(Canvas canvas)
    {
        Image cover = canvas.Cover("award_pop", shade);
        award_pop_obj = hidden(cover);
        Image window = cover.Panel("panel", 0, 0, 640, 470);
        award_panel = window;
        title_strip(window, "ranking_award_title");
        award_cup_Image = window.Image("cup", "icons/menu/trophy", -78, 112, 130, 130);
        award_cup_Image.KeepsShape = true;
        award_pop_my_rank_text = window.Label("award_pop_my_rank_text", "", 70, 112, 150, 120, 90, color: cream);
        award_item_text = gift("icons/currency/ticket_item", -180);
        award_drone_text = gift("icons/currency/ticket_drone", 0);
        award_gem_text = gift("icons/currency/gem", 180);
        award_pop_get_btn = hidden(window.Button("get", "ui/button_green/normal", award_get_click, 0, -160, 250, 82, "ad_pop_supply_ok_btn_text", 32, keys: Key.Enter));
        award_ParticleSystem = effect(window, "confetti", 0, 60);
        award_get_ParticleSystem = effect(window, "upgrade_yellow", 0, -160);

        Label gift(string icon, float x)
        {
            Image place = window.Image("gift", "ui/panel/slot", x, -40, 164, 92);
            place.Image("icon", icon, -36, 0, 72, 72).KeepsShape = true;
            return place.Label("amount", "", 40, 0, 76, 50, 27);
        }
    }
}
