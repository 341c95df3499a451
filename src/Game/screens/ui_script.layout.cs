/*
 * Builds the battle screen and then starts the builders of the camp, home, zone, map and dna
 * screens. lay_out makes the canvases and hands them to one method for each group of pieces; these
 * store what they make in fields that the battle code fills, shows and hides. Much of it passes
 * through hidden, which gives back the scene object to keep. The squad and the car share life_bar,
 * and the popups for pause, box price and recruit share one canvas. The order of the calls matters
 * where two buttons answer to the same key.
 */
namespace Game;

/// <summary>What a battle shows around the fight: squad, kills, time, and the popups that end it.</summary>
public sealed partial class ui_script
{
    /// <summary>
    /// Fields such as canvas_battle_out_pop are declared with null!, so they hold nothing until
    /// this has run and must not be used before.
    /// </summary>
    public override void lay_out(Canvas canvas)
    {
        canvas_battle_ui = hidden(canvas);
        // The squad, car and run strips and the clock stand on this canvas, held in canvas_top_hp;
        // the counts, arrows and speech go on the one passed in.
        Canvas top = layer("top_hp", layers.battle);
        canvas_top_hp = top.Object;
        squad_strip(top);
        car_strip(top);
        run_strip(top);
        Image time = top.Image("battle_time", "ui/panel/glass", -46, -42, 84, 44, Anchor.Top);
        battle_time_obj = time.Object;
        battle_time_text = time.Label("time", "0:00", 0, 1, 76, 36, 22);
        battle_time_left = time.Bar("left", "yellow", 0, -17, 72, 11);
        counts(canvas);
        arrows(canvas);
        speech(canvas);
        // The handler decides by the state of the battle: it pauses a running one, but after a win
        // it first brings up the way home and only then leaves.
        Button pause = canvas.Button("pause", "ui/button_orange/square", canvas_battle_out_open, -46, -42, 56, 56, anchor: Anchor.TopRight);
        battle_pause_btn_obj = pause.Object;
        pause.Image("icon", "icons/symbol/pause", 0, 0, 34, 34);
        pause.Keys = [Key.Escape];
        pause.KeysLast = true;

        // Before the way on: its key is for the chest at which the leader stands.
        battle_select_btn_set = hidden(canvas.Object.Canvas("open", layers.battle_won + 1).Group("select", -190, 178, 190, 190, Anchor.BottomRight));
        // hidden gave back the scene object, so the Element is fetched from it again to build on.
        Button open = battle_select_btn_set.Get<Element>()!.Button("open", "ui/button_green/normal", box_open, 0, 0, 256, 82, "shop_box_1_btn_text", 34);
        // The home button made in clear_layout also answers to E and Enter, so the two compete for
        // the same press.
        key_cap(open, "E", "RB", Key.E, Key.Enter);

        Canvas pops = layer("battle_pops", layers.battle_pop);
        clear_layout(layer("battle_clear", layers.battle_won));              // the bag opens over it
        pause_layout(pops);
        box_price_layout(pops);
        recruit_pop_layout(pops);
        reward_box_layout();

        camp_layout();
        home_layout();
        home_pops_layout();
        zone_layout();
        map_out_layout();
        map_load_layout();
        dna_layout();
    }

    // ---- top left

    void squad_strip(Canvas canvas)
    {
        const float step = 80, bar = 74, face_size = 62;
        // Slots count from 1 and index 0 is left alone, so the length of top_man_set is one more
        // than the faces shown. Slot 1 stands at 50, slot 2 at 130.
        for (int slot = 1; slot < top_man_set.Length; slot++)
        {
            Element place = canvas.Group($"man_{slot}", 50 + (slot - 1) * step, -46, step, 84, Anchor.TopLeft);
            place.Object.Add<Button>().Bind(canvas_open, "player_chk");
            place.Image("back", "ui/panel/glass", 0, 6, face_size + 2, face_size + 2);
            Image face = place.Image("face", "icons/faces/01", 0, 8, face_size, face_size);
            life_bar life = life_bar.lay_out(place, 0, -28, bar, "green", "red");
            top_man_set[slot] = new(hidden(place), face, life);
        }
    }

    void car_strip(Canvas canvas)
    {
        Image panel = canvas.Image("car", "ui/panel/glass", 166, -34, 308, 56, Anchor.TopLeft);
        top_car_hp_set_obj = hidden(panel);
        panel.Image("icon", "icons/squad_car/whole", -112, 2, 70, 54).KeepsShape = true;
        // One label under two names: a text set through either field shows in the same place.
        game.car_hp_player_name = top_car_player_name_text = team_name(panel, 10, 13, 160, 24, 17);
        top_car_player_lv_text = panel.Label("level", "", 118, 13, 50, 24, 17, color: cream);
        // The two colours are passed in the opposite order to those in squad_strip.
        life_bar life = life_bar.lay_out(panel, 34, -11, 212, "red", "green");
        (car_hp_black_obj, car_hp_green_obj, car_hp_text) = (life.black, life.upper, life.text);
    }

    // ---- top middle

    void counts(Canvas canvas)
    {
        // This panel and the score below take nearly the same place, at 56 and 58.
        // monster_kill_chk turns one off whenever it turns the other on, so they do not cover each
        // other.
        Image kills = canvas.Image("monster_kill", "ui/panel/glass", 56, -42, 114, 44, Anchor.Top);
        monster_kill_obj = kills.Object;
        kills.Image("icon", "icons/map/monster", -35, 2, 36, 36);
        monster_kill_text = kills.Label("left", "", 18, 1, 72, 36, 24, color: cream);
        Image score = canvas.Image("monster_kill_score", "ui/panel/glass", 58, -42, 118, 44, Anchor.Top);
        monster_kill_score_obj = hidden(score);
        score.Image("icon", "icons/map/monster", -37, 2, 36, 36);
        monster_kill_score_text = score.Label("score", "", 17, 1, 78, 36, 24, color: cream);
    }

    /// <summary>Below the faces, or below the car: exp and power points of the run, and its kills.</summary>
    void run_strip(Canvas canvas)
    {
        const float width = 308, bar = 150;
        // The centre is 12 + 154 = 166, the same as that of the car panel, so both run from 12 to
        // 320.
        Element level = canvas.Group("level", 12 + width / 2, -123, anchor: Anchor.TopLeft);
        top_lv_set_obj = hidden(level);
        exp_row = level.Group("row", 0, exp_bar_y);
        exp_row.Image("plate", "ui/panel/glass", 0, -1, width, 38);
        // The x is (150 - 308) / 2 + 6 = -73, so the bar runs from -148 to 2: 6 in from the
        // plate's left edge at -154, and just short of the point icon, which begins at 3.
        exp_fill = exp_row.Bar("exp", "yellow", (bar - width) / 2 + 6, 0, bar, 20);
        // This group has no picture. Its X scale only holds the progress from 0 to 100, which
        // exp_bar_set writes and turns into the fill of the visible bar.
        exp_bar_obj = exp_row.Group("share").Object;
        exp_bar_obj.Scale = new(0, 1, 1);
        top_power_point_icon = exp_row.Image("point", "icons/currency/point", 20, 1, 34, 34).Object;
        top_power_point_text = exp_row.Label("points", "", 56, 1, 36, 28, 20, Align.Left);
        exp_row.Image("kill", "icons/menu/challenge", 90, 0, 26, 26);
        kill_text = exp_row.Label("kills", "", 128, 1, 46, 28, 18, Align.Left, color: quiet);

        // With its centre at 362 and a width of 70 the bag begins at 327, clear of the strip that
        // ends at 320.
        Button bag = canvas.Button("inven", "ui/panel/glass", null, 362, -112, 70, 46, anchor: Anchor.TopLeft, keys: Key.B);
        bag.Bind(canvas_open, "inven");
        bag.Image("icon", "icons/menu/bag", 0, 5, 38, 38);
        battle_top_inven_count_text = bag.Label("count", "", 0, -14, 64, 20, 15);
        top_inven_btn = hidden(bag);
    }

    void arrows(Canvas canvas)
    {
        monster_arrow_left = hidden(canvas.Image("monster_left", "icons/symbol/left", 44, 0, 72, 72, Anchor.Left, danger));
        monster_arrow_right = hidden(canvas.Image("monster_right", "icons/symbol/right", -44, 0, 72, 72, Anchor.Right, danger));
        Image recruit = canvas.Image("recruit", "ui/panel/glass", -70, 90, 96, 84, Anchor.Right);
        man_face_arrow_right = hidden(recruit);
        man_face_arrow_right_Image = recruit.Image("face", "icons/faces/01", -8, 0, 72, 72);
        recruit.Image("arrow", "icons/symbol/right", 42, 0, 40, 40);
        Object.Add<reward_arrow>().lay_out(canvas);
        Object.Add<auto_sign>().lay_out(canvas);
    }

    /// <summary>It waits beyond the left edge.</summary>
    void speech(Canvas canvas)
    {
        Element place = canvas.Group("friend_come_left", -160, 20, anchor: Anchor.Left);
        friend_come_left_obj = hidden(place);
        place.Image("bubble", "ui/panel/bubble", 96, 30, 340, 100);
        friend_come_left_Text = place.Label("text", "", 96, 38, 304, 74, 20, Align.Left, color: night, wraps: true);
        friend_come_left_Text.Outlined = false;
        place.Image("back", "ui/panel/glass", -30, -60, 92, 92);
        friend_come_left_Image = place.Image("face", "icons/faces/01", -30, -58, 84, 84);

        Image alert = layer("alert", layers.battle_pop).Image("alert", "ui/panel/title", 0, alert_above, 560, 90);
        alert_obj = hidden(alert);
        alert_text = alert.Caption("alert_text", 0, 3, 520, 70, 34, color: cream);
    }

    // ---- won

    void clear_layout(Canvas pops)
    {
        Element clear = pops.Group("battle_clear_pop");
        canvas_battle_clear_pop = hidden(clear);
        Button home = clear.Button("home", "ui/button_green/normal", canvas_battle_clear_click, 0, -266, 250, 76, "battle_clear_btn_text", 34);
        home.LeadsAway = true;
        clear_home_key = key_cap(home, "E", "RB", Key.E, Key.Enter);
        // canvas_battle_out_open checks whether this is active: if it is not, the press brings it
        // into sight instead of leaving.
        clear_home_btn = home.Object;

        // The rules know a win by it and let it rise and fall; what is seen is the show of win_show.
        game.map_manager_map_script.clear_text_obj = hidden(pops.Group("clear_text"));
    }

    void reward_box_layout()
    {
        const float width_of_squad = 480;                    // it stands alone, and is opened with all five around it
        // The box is placed under the parent of this object, not on a canvas, so that parent must
        // exist when the layout runs.
        box_obj = main_scene.box(Object.Parent!, 0, 0, width_of_squad);
        box_obj.Object.Name = "reward_box";
    }

    // ---- paused, lost, or about to pay

    void pause_layout(Canvas pops)
    {
        // The two popups differ in name and warning. canvas_battle_out_open takes the first for a
        // battle on the map and the second for the battle of a mode.
        canvas_battle_out_pop = pause_pop("battle_out_pop", "battle_out_info_text");
        canvas_battle_out_pop_battle_out = pause_pop("battle_out_pop_battle_out", "battle_out_battle_info_text");

        // The same way out, once there is nothing left to give up.
        Image won = canvas_battle_out_pop_battle_out.Get<Element>()!.Panel("won", 0, 0, 620, 330);
        // It has the size of the popup's own window and takes its place: canvas_battle_out_open
        // turns the child named "window" off when this is on, so that name must stay.
        battle_out_won_obj = hidden(won);
        title_strip(won, "battle_clear_text");
        message(won, "battle_out_won_text", 40);
        // Enter leaves here, because the battle is won. On the warnings made by pause_pop it goes
        // on with the battle, so that a hasty press gives nothing up.
        footer(won, new choice("battle_out_btn_close_text", "blue", canvas_battle_out_close, Key.Escape), new choice("battle_clear_btn_text", "green", canvas_battle_out_click, Key.Enter));

        SceneObject pause_pop(string name, string warning)
        {
            (SceneObject cover, Image window) = pop(pops, name, 620, 330, "battle_out_title",
                new("battle_out_btn_text", "red", canvas_battle_out_click), new("battle_out_btn_close_text", "green", canvas_battle_out_close, Key.Escape, Key.Enter));
            message(window, warning, 40);
            return cover;
        }
    }

    void box_price_layout(Canvas pops)
    {
        (box_open_pop, Image window) = pop(pops, "box_open_pop", 560, 360, "box_open_pop_title",
            new("close_string", "blue", box_open_pop_close, Key.Escape), new("shop_box_1_btn_text", "green", box_open_pop_pay));
        // The two prices and the free caption all stand at the same spot and start hidden, so show
        // just one at a time.
        box_open_pop_price_gem = price("gem", "300");
        box_open_pop_price_gold = price("gold", "3,000");
        box_open_pop_price_ad = hidden(window.Caption("free_string", 0, 30, 300, 80, 48, color: cream));

        SceneObject price(string money, string amount)
        {
            // money names both the group and the icon: "gem" loads icons/currency/gem, so a new
            // currency needs a picture of that name.
            Element place = window.Group(money, 0, 30);
            place.Image("icon", $"icons/currency/{money}", -70, 0, 80, 80);
            place.Label("amount", amount, 50, 0, 160, 70, 44, color: cream);
            return hidden(place);
        }
    }

    void recruit_pop_layout(Canvas pops)
    {
        (hunter_call_pop, Image window) = pop(pops, "hunter_call_pop", 620, 400);
        hunter_call_pop_name_Text = title_strip(window, "new_henter_string");
        (hunter_call_pop_points, hunter_call_pop_points_Text) = pay_button(window, "points", "point", "string_power_point", _ => hunter_call_pop_close(), -beside_points, -118, 230, "blue");
        // Mirrors the points button across the middle. That one only closes the popup through
        // hunter_call_pop_close; Enter is bound to this one.
        hunter_call_pop_come = window.Button("come", "ui/button_green/normal", hunter_call_pop_ok_btn_click, beside_points, -118, 230, 84, "hunter_call_pop_btn_text", 27, keys: Key.Enter);
        window.Image("back", "ui/panel/slot", 0, 62, 150, 150);
        hunter_call_pop_face_Image = window.Image("face", "icons/faces/01", 0, 62, 134, 134);
        window.Caption("hunter_call_pop_text", 0, -40, 560, 50, 24);
    }
}
