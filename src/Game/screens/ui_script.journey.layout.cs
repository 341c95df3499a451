/*
 * Builds the windows around a journey: the choice of a zone, the question before a map is left,
 * and the offer to go on with a saved run. lay_out calls the three builders, and each keeps the
 * objects, labels and buttons it makes in fields, through which they can be filled and shown
 * later. The popups come from pop, which gives back a cover to switch on and off and a window to
 * build on.
 */
namespace Game;

public sealed partial class ui_script
{
    const float load_step = 150, load_star = 46;             // from one hunter of a saved run to the next, and to the star beside him

    static readonly Color far = Color.Hex("#6a64a0");

    void zone_layout()
    {
        // A step of 209 leaves 13 between cards 196 wide. The frame of a chosen card reaches 8
        // beyond its edges, so it still ends short of the next card.
        const float card_width = 196, card_height = 400, step = 209;    // all six stand side by side
        Canvas canvas = layer("zone_select", layers.screen);
        Image cover = canvas.Cover("zone_select_pop", night.WithAlpha(0.9f));
        zone_select_pop = hidden(cover);
        cover.Caption("zone_select_title", 0, -96, 700, 60, 38, anchor: Anchor.Top, color: cream);

        // Six places make a content 6 * 209 = 1254 wide. The 60 added to the height leaves 30
        // above and below a card, room for the chosen frame.
        zone_list = cover.Scroll("list", 0, -18, View.Size.X, card_height + 60, (zones + 1) * step, card_height + 60);
        zone_list.Stretch = new(1, 0);
        zone_list.Horizontal = true;
        zone_list.Content.PlaceX = 0;                        // in the middle, unless a narrow window has to scroll
        foreach ((int i, float x, _) in Layout.Grid(zones + 1, zones + 1, step))
        {
            // The grid counts from 0 and the zones from 1, so index 0 becomes zone_cards[1]. The
            // one place beyond the zones goes to the team level.
            if (i < zones) zone_cards[i + 1] = zone_card_layout(i + 1, x);
            else team_level_layout(x);
        }

        Image note = cover.Image("hard_mode_info", "ui/panel/glass", 0, 58, 900, 74, Anchor.Bottom);
        hard_mode_info_obj = hidden(note);
        note.Caption("hard_mode_info_text", 0, 0, 850, 66, 20, color: cream, wraps: true);
        Button back = cover.Button("close", "ui/button_blue/square", null, 60, -46, 68, 64, anchor: Anchor.TopLeft, keys: Key.Escape);
        back.Bind(canvas_close, "zone_select");
        back.Image("icon", "icons/symbol/back", 0, 2, 44, 44);

        zone_card zone_card_layout(int zone, float x)
        {
            Image back = zone_list.Content.Image($"zone_{zone}_place", "ui/panel/slot", x, 0, card_width, card_height);
            // Lock and card fill the same slot with the same caption and picture, and zone_card
            // receives both, so that one can be shown in place of the other.
            SceneObject zone_lock = lock_layout(back, $"zone_text_{zone}", $"stages/card/{zone}", 184, 388, 0);

            Button card = back.Button($"zone_{zone}", "ui/panel/window", null, 0, 0, card_width, card_height);
            card.Bind(zone_select_click, zone);
            card.Image("picture", $"stages/card/{zone}", 0, 2, 184, 384);
            // The start buttons are built on this frame, not on the card, so hiding it takes them
            // away as well.
            Image frame = card.Image("chosen", "ui/select/0", 0, 0, card_width + 16, card_height + 16);
            card.Caption($"zone_text_{zone}", 0, 8, card_width - 20, 46, 30, color: cream);
            Label collected = card.Label("collected", "", 0, -24, card_width - 20, 32, 19);

            // once at -100 overlaps the pair at -72 and -142, so show either once or the pair.
            // once and normal both pass "normal" as the mode; hard is given no key, so Enter is
            // not bound to it.
            Button once = start("select", "select_string", "green", 0, -100, "normal", Key.Enter);
            Button normal = start("normal", "normal_mode_text", "green", 0, -72, "normal", Key.Enter);
            Button hard = start("hard", "hard_mode_text", "red", 0, -142, "hard");
            return new(card.Object, zone_lock, hidden(frame), once.Object, normal.Object, hard.Object, collected, new_mark(card));

            Button start(string name, string caption, string look, float from_middle, float y, string mode, params Key[] keys)
            {
                Button button = frame.Button(name, $"ui/button_{look}/normal", null, from_middle, y, 172, 62, caption, 25, keys: keys);
                button.Bind(zone_select_click_player_select_open, mode);
                return button;
            }
        }

        // What is still to come can already be made out.
        static SceneObject lock_layout(Image back, string caption, string picture, float width, float height, float y)
        {
            Element place = back.Group("lock", 0, 0, card_width, card_height);
            place.Image("picture", picture, 0, y, width, height, color: far).KeepsShape = true;
            place.Caption(caption, 0, 8, card_width - 20, 40, 26, color: quiet);
            place.Image("icon", "icons/symbol/lock", 0, -90, 72, 82);
            return place.Object;
        }

        void team_level_layout(float x)
        {
            Image back = zone_list.Content.Image("team_level_place", "ui/panel/slot", x, 0, card_width, card_height);
            zone_lv_lock = lock_layout(back, "zone_team_lv_title", "icons/menu/trophy", 120, 108, 116);
            // Unlike the locks of the zones, this one can be tapped, and hands "save_squad" to
            // no_info_pop_open.
            zone_lv_lock.Add<Button>().Bind(no_info_pop_open, "save_squad");
            Button card = back.Button("zone_lv", "ui/panel/window", null, 0, 0, card_width, card_height);
            zone_lv = card.Object;
            // Goes through the same handler as the zones, with team_level_panel passed where they
            // pass their number.
            card.Bind(zone_select_click, team_level_panel);
            card.Image("picture", "icons/menu/trophy", 0, 126, 120, 108).KeepsShape = true;
            card.Caption("zone_team_lv_title", 0, 8, card_width - 20, 46, 26, color: cream);
            zone_team_lv_text = card.Label("level", "", 0, -24, card_width - 20, 36, 19);
            Image frame = card.Image("chosen", "ui/select/0", 0, 0, card_width + 16, card_height + 16);
            zone_lv_on = hidden(frame);
            Button open = frame.Button("open", "ui/button_green/normal", null, 0, -100, 172, 62, "select_string", 25, keys: Key.Enter);
            open.Bind(canvas_open, "zone_team_lv");
        }
    }

    void map_out_layout()
    {
        (map_out_pop, Image window) = pop(layer("map_out", layers.window), "map_out_pop", 760, 470, "map_out_title");
        map_out_zone_Image = window.Image("zone", "stages/zone/1", -226, 36, 230, 143);
        map_out_info_text = window.Caption("map_out_info_text", 128, 86, 440, 110, 24, wraps: true);
        map_out_first_info_text = window.Caption("map_out_first_info_text", 128, -14, 440, 80, 19, color: quiet, wraps: true).Object;
        // Escape and Enter both belong to the button that closes, so no key is bound to leaving
        // the map.
        Button[] answers = footer(window, new choice("close_string", "blue", () => canvas_close("map_out"), Key.Escape, Key.Enter),
            new choice("map_out_pop_save_squad_btn_text", "violet", () => canvas_open("save_squad")), new choice("map_out_btn_text", "red", map_out_click));
        // footer returns the buttons in the order of the choices: 0 closes, 1 opens save_squad, 2
        // leaves. A choice added in front would shift these indices.
        map_out_save_squad_btn = answers[1].Object;
        map_out_btn = answers[2];
    }

    void map_load_layout()
    {
        Canvas canvas = layer("map_load", layers.window);
        (map_load_pop, Image window) = pop(canvas, "map_load_pop", 1000, 560, "map_load_title",
            new choice("map_load_btn_no_text", "red", map_load_no_click), new choice("map_load_btn_yes_text", "green", map_load_yes_click, Key.Enter));
        map_load_pop.Get<Image>()!.Color = night.WithAlpha(0.94f);           // the run's own faces already stand behind it
        map_load_zone_Image = window.Image("zone", "stages/strip/1", 0, 118, 940, 231);
        map_load_pop_team_lv_text = window.Label("team_lv", "", 0, 200, 500, 40, 24, color: cream);
        // Entries of map_load_men are filled from 1, like the names of the figures. The level is a
        // child of the star, so hiding the star hides both.
        foreach ((int i, float x, _) in Layout.Grid(squad_slots, squad_slots, load_step))
        {
            Skeleton figure = hunter_figure(window, $"man_{i + 1}", x, 14);
            Image level = window.Image("lv", "icons/symbol/star", x + load_star, 32, 54, 54);
            map_load_men[i + 1] = new(figure, level.Object, level.Label("text", "", 0, -2, 50, 40, 22));
        }
        // ToArray is needed because Select is lazy: without it the slots would be built only when
        // enumerated, and again at each pass. The row is 7 * 82 + 74 = 648 wide, within the
        // window's 1000.
        game.supply_manager_supply_script.game_load_supply_obj = Layout.Grid(8, 8, 82).Select(place =>
        {
            Image slot = window.Image($"supply_{place.Index + 1}", "ui/panel/slot", place.X, -78, 74, 74);
            slot.Image("supply_icon", "icons/supply/1", 0, 2, 60, 60);
            slot.Label("lv_text", "", 20, -22, 40, 30, 18);
            return slot.Object;
        }).ToArray();

        (tuto_alert_pop, Image alert) = pop(canvas, "tuto_alert_pop", 600, 270, "", new choice("confirm_string", "green", () => tuto_alert_pop.Active = false, Key.Enter, Key.Escape));
        // The closing lambda reads the field when tapped, not while the popup is built, so it may
        // name the popup that the same statement assigns.
        message(alert, "game_load_tuto_text");
        (map_load_out_pop, Image question) = pop(canvas, "map_load_out_pop", 640, 320, "map_out_title",
            new("close_string", "blue", () => map_load_out_pop.Active = false, Key.Escape, Key.Enter), new("map_out_btn_text", "red", map_load_out_click));
        message(question, "map_out_info_text");
    }
}
