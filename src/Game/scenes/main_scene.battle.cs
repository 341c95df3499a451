/*
 * Builds what a battle lays over the fight and stores the parts in ui_script and map_script, for
 * them to show, hide and fill. battle_layout makes two canvases: the display with squad, car,
 * counts and arrows, and above it the popups for victory, pause, defeat, box prices and
 * recruitment. Parts that depend on the course of the battle are mostly built hidden. Several of
 * them share one spot, so whoever shows one must hide the others.
 */
namespace Game;

/// <summary>What a battle shows around the fight: squad, kills, time, and the popups that end it.</summary>
public static partial class main_scene
{
    /// <summary>
    /// The same numbers as battle and battle_pop in layers: screens at 50 cover the display but not
    /// the popups.
    /// </summary>
    const int battle_order = 40, battle_pop_order = 60;

    static readonly Color healthy = Color.Hex("#58c94e"), danger = Color.Hex("#ff6a3d"), lost = Color.Hex("#2a1730"), cream = Color.Hex("#ffe9b0");

    static void battle_layout(SceneObject root, game_manager game)
    {
        ui_script ui = game.ui_manager_ui_script;
        Canvas canvas = root.Canvas("battle", battle_order);
        ui.canvas_battle_ui = hidden(canvas);
        squad_strip(canvas, ui);
        car_strip(canvas, ui);
        counts(canvas, ui);
        arrows(canvas, ui);
        Button pause = canvas.Button("pause", "ui/button_orange/square", ui.canvas_battle_out_open, -46, -42, 56, 56, anchor: Anchor.TopRight);
        pause.Image("icon", "icons/symbol/pause", 0, 0, 34, 34);
        pause.Keys = [Key.Escape];

        // hidden gives back a SceneObject, so Get returns to the group's element to hang the
        // button in it. Switching the set on or off takes the button along.
        ui.battle_select_btn_set = hidden(canvas.Group("select", -190, 150, 190, 190, Anchor.BottomRight));
        Button open = ui.battle_select_btn_set.Get<Element>()!.Button("open", "ui/button_orange/normal", ui.box_open, 0, 0, 170, 96, "OPEN", 32);
        key_cap(open, Key.E, "E");

        // A canvas of its own under root, so that the popups do not vanish with canvas_battle_ui,
        // which is switched as a whole.
        Canvas pops = root.Canvas("battle_pops", battle_pop_order);
        clear_layout(pops, game, ui);
        pause_layout(pops, ui);
        die_layout(pops, ui);
        box_price_layout(pops, ui);
        recruit_pop_layout(pops, ui);
        reward_box_layout(root, ui);
    }

    // ---- top left

    static void squad_strip(Canvas canvas, ui_script ui)
    {
        const float step = 98, bar = 84;
        // Slot 0 of top_man_set stays unused, hence slot - 1 in the position: slot 1 is centred at
        // 62 and slot 2 at 160. Places are 92 wide, which leaves 6 between them.
        for (int slot = 1; slot < ui.top_man_set.Length; slot++)
        {
            Element place = canvas.Group($"man_{slot}", 62 + (slot - 1) * step, -50, bar + 8, 92, Anchor.TopLeft);
            place.Image("back", "ui/panel/glass", 0, 4, 74, 74);
            Image face = place.Image("face", "icons/faces/01", 0, 6, 70, 70);
            (SceneObject black, SceneObject red, Label text) = life_bar(place, 0, -36, bar, healthy, danger);
            // The lower colour is healthy and the upper one danger, so a hunter's bar turns red
            // when the upper is shown. The car's strip passes them the other way round, and its
            // upper one is green.
            ui.top_man_set[slot] = new(hidden(place), face, text, black, red);
        }
    }

    /// <summary>A bar that darkens from its right end. The upper of its two colours is hidden or shown by how much life is left.</summary>
    static (SceneObject black, SceneObject upper, Label text) life_bar(Element parent, float x, float y, float width, Color lower_color, Color upper_color)
    {
        const float height = 16, rim = 3;
        parent.Image("rim", "ui/basic/white", x, y, width + 2 * rim, height + 2 * rim, color: night);
        parent.Image("lower", "ui/basic/white", x, y, width, height, color: lower_color);
        SceneObject upper = parent.Image("upper", "ui/basic/white", x, y, width, height, color: upper_color).Object;
        // The origin is the bar's right end and the dark strip reaches left from it, so scaling
        // this group in X darkens from the right. With a width of 84, a scale of 0.25 covers the
        // last 21. It comes after the two colours so as to lie over both.
        Element black = parent.Group("black", x + width / 2, y);
        black.Image("lost", "ui/basic/white", -width / 2, 0, width, height, color: lost);
        // Drawn after the dark part, so that the gloss runs over remaining and lost life alike.
        parent.Image("shine", "ui/basic/white", x, y + height / 4, width, height / 3, color: Color.White.WithAlpha(0.25f));
        return (black.Object, upper, parent.Label("hp", "", x, y + 1, width, height + 8, 17));
    }

    static void car_strip(Canvas canvas, ui_script ui)
    {
        Image panel = canvas.Image("car", "ui/panel/glass", 200, -50, 370, 84, Anchor.TopLeft);
        ui.top_car_hp_set_obj = hidden(panel);
        panel.Image("icon", "icons/menu/car", -138, 0, 76, 76);
        ui.top_car_player_name_text = panel.Label("name", "", 0, 20, 180, 30, 20, Align.Left);
        ui.top_car_player_lv_text = panel.Label("level", "", 146, 20, 50, 30, 20, color: cream);
        (ui.car_hp_black_obj, ui.car_hp_green_obj, ui.car_hp_text) = life_bar(panel, 40, -14, 250, danger, healthy);
    }

    // ---- top middle

    static void counts(Canvas canvas, ui_script ui)
    {
        Image time = canvas.Image("battle_time", "ui/panel/glass", -52, -36, 96, 52, Anchor.Top);
        ui.battle_time_obj = time.Object;
        ui.battle_time_text = time.Label("time", "0:00", 0, 0, 90, 40, 24);
        Image kills = canvas.Image("monster_kill", "ui/panel/glass", 52, -36, 102, 52, Anchor.Top);
        ui.monster_kill_obj = kills.Object;
        kills.Image("icon", "icons/map/monster", -28, 0, 38, 38);
        ui.monster_kill_text = kills.Label("left", "", 18, 0, 60, 40, 26, color: cream);
        // Shares its left edge with the kills panel, 62 - 61 = 1 and 52 - 51 = 1, so the two would
        // overlap if shown together; this one starts hidden.
        Image score = canvas.Image("monster_kill_score", "ui/panel/glass", 62, -36, 122, 52, Anchor.Top);
        ui.monster_kill_score_obj = hidden(score);
        score.Image("icon", "icons/map/monster", -38, 0, 38, 38);
        ui.monster_kill_score_text = score.Label("score", "", 18, 0, 80, 40, 26, color: cream);

        const float width = 180;
        Element level = canvas.Group("level", 0, -74, width, 20, Anchor.Top);
        ui.top_lv_set_obj = hidden(level);
        level.Image("rim", "ui/basic/white", 0, 0, width + 6, 12, color: night);
        // The group's origin is the left end and the bar inside is a hundredth of the full width,
        // so the X scale is a percentage: 25 gives 25 * 1.8 = 45 of 180. It starts at 0, an empty
        // bar.
        Element exp = level.Group("exp", -width / 2, 0);
        exp.Image("bar", "ui/basic/white", width / 200, 0, width / 100, 7, color: Color.Hex("#ffc83d"));
        ui.exp_bar_obj = exp.Object;
        ui.exp_bar_obj.Scale = new(0, 1, 1);
        ui.top_power_point_icon = level.Image("point", "icons/currency/point", width / 2 + 24, 0, 34, 34).Object;
        ui.top_power_point_text = level.Label("points", "", width / 2 + 56, 0, 40, 30, 20, Align.Left);
    }

    static void arrows(Canvas canvas, ui_script ui)
    {
        ui.monster_arrow_left = hidden(canvas.Image("monster_left", "icons/symbol/left", 44, 0, 72, 72, Anchor.Left, danger));
        ui.monster_arrow_right = hidden(canvas.Image("monster_right", "icons/symbol/right", -44, 0, 72, 72, Anchor.Right, danger));
        Image recruit = canvas.Image("recruit", "ui/panel/glass", -70, 90, 96, 84, Anchor.Right);
        ui.man_face_arrow_right = hidden(recruit);
        ui.man_face_arrow_right_Image = recruit.Image("face", "icons/faces/01", -8, 0, 72, 72);
        recruit.Image("arrow", "icons/symbol/right", 42, 0, 40, 40);
    }

    // ---- won

    static void clear_layout(Canvas pops, game_manager game, ui_script ui)
    {
        Element clear = pops.Group("battle_clear_pop");
        ui.canvas_battle_clear_pop = hidden(clear);
        Button home = clear.Button("home", "ui/button_green/normal", ui.canvas_battle_clear_click, 0, -250, 270, 84, "GO ON", 34);
        home.Keys = [Key.Enter];
        ui.clear_home_btn = home.Object;

        // Hangs beside the clear group, not in it, and is kept by map_script: the banner can show
        // without the button, and hiding one leaves the other.
        Image banner = pops.Image("clear_text", "ui/panel/title", 0, 0, 640, 118);
        game.map_manager_map_script.clear_text_obj = hidden(banner);
        banner.Label("text", "STAGE CLEAR!", 0, 6, 600, 90, 60, color: cream);
    }

    static void reward_box_layout(SceneObject root, ui_script ui)
    {
        // Built on the root and not on a canvas, so hiding the battle display leaves it in place.
        ui.box_obj = box(root, 0, 0);
        ui.box_obj.Object.Name = "reward_box";
    }

    // ---- paused, lost, or about to pay

    static void pause_layout(Canvas pops, ui_script ui)
    {
        // Two popups that differ in their warning alone. Both use the same click and close
        // handlers, which therefore have to cope with either being open.
        ui.canvas_battle_out_pop = pause_pop("battle_out_pop", "A battle that is not won\ngives nothing.");
        ui.canvas_battle_out_pop_battle_out = pause_pop("battle_out_pop_battle_out", "Leave this battle?");

        SceneObject pause_pop(string name, string warning)
        {
            (SceneObject cover, Image window) = pop(pops, name, 620, 330, "PAUSE");
            window.Label("text", warning, 0, 40, 540, 90, 26, wraps: true);
            window.Button("leave", "ui/button_red/normal", ui.canvas_battle_out_click, -135, -88, 230, 78, "RETREAT", 28);
            // Both keys mean staying, so neither can give up a battle by accident.
            window.Button("resume", "ui/button_green/normal", ui.canvas_battle_out_close, 135, -88, 230, 78, "FIGHT ON", 28, keys: [Key.Escape, Key.Enter]);
            return cover;
        }
    }

    static void die_layout(Canvas pops, ui_script ui)
    {
        (ui.canvas_battle_die_pop, Image window) = pop(pops, "battle_die_pop", 620, 330, "LEADER DOWN");
        window.Label("text", "Your leader has fallen.\nStand up again, or retreat?", 0, 40, 540, 90, 26, wraps: true);
        // Unlike in the pause popup, Escape retreats here, through the same handler, and Enter
        // revives.
        window.Button("leave", "ui/button_red/normal", ui.canvas_battle_out_click, -135, -88, 230, 78, "RETREAT", 28, keys: Key.Escape);
        window.Button("revive", "ui/button_green/normal", ui.canvas_revive_click, 135, -88, 230, 78, "REVIVE", 28, keys: Key.Enter);
    }

    static void box_price_layout(Canvas pops, ui_script ui)
    {
        (ui.box_open_pop, Image window) = pop(pops, "box_open_pop", 560, 360, "BETTER BOX");
        // The three prices lie on one spot and start hidden, so one at a time must be shown. The
        // amounts are plain text, not tied to a constant: a changed price has to be changed here
        // too.
        ui.box_open_pop_price_gem = price("gem", "300");
        ui.box_open_pop_price_gold = price("gold", "3,000");
        ui.box_open_pop_price_ad = hidden(window.Label("free", "FREE", 0, 30, 300, 80, 48, color: cream));
        window.Button("open", "ui/button_green/normal", ui.box_open_pop_pay, 115, -108, 200, 70, "OPEN", 28, keys: Key.Enter);
        window.Button("close", "ui/button_blue/normal", ui.box_open_pop_close, -115, -108, 200, 70, "CLOSE", 28, keys: Key.Escape);

        SceneObject price(string money, string amount)
        {
            Element place = window.Group(money, 0, 30);
            place.Image("icon", $"icons/currency/{money}", -70, 0, 80, 80);
            place.Label("amount", amount, 50, 0, 160, 70, 44, color: cream);
            return hidden(place);
        }
    }

    static void recruit_pop_layout(Canvas pops, ui_script ui)
    {
        (ui.hunter_call_pop, Image window) = pop(pops, "hunter_call_pop", 620, 400, "NEW HUNTER");
        window.Image("back", "ui/panel/slot", 0, 62, 150, 150);
        ui.hunter_call_pop_face_Image = window.Image("face", "icons/faces/01", 0, 62, 134, 134);
        window.Label("text", "A hunter wants to join your squad.", 0, -40, 560, 50, 24);
        // Has no key of its own, while Enter accepts the hunter.
        window.Button("points", "ui/button_blue/normal", ui.hunter_call_pop_close, -135, -122, 230, 78, "POWER POINTS", 24);
        window.Button("take", "ui/button_green/normal", ui.hunter_call_pop_ok_btn_click, 135, -122, 230, 78, "COME ALONG", 26, keys: Key.Enter);
    }
}
