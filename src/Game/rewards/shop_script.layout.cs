/*
 * Builds the whole shop interface in one pass and hands its parts to the fields that the rest of
 * the class works with. lay_out makes the main screen, then a strip of eight cards, then a second
 * canvas for the popups. The strip's cards come from card, which offer and expansion dress with a
 * button; both box counters share counter_layout, which makes their boxes through result_box. The
 * scroll list must exist before the first card, and the recruitment faces must be laid out before
 * chk_friend_ran shortens its list.
 */
namespace Game;

public sealed partial class shop_script
{
    /// <summary>
    /// Distance from one card to the next, not the width of a card: cards are drawn 12 narrower, at
    /// 240, which leaves the gap between neighbours.
    /// </summary>
    const float offer_width = 252;

    static readonly Color box_light = Color.Hex("#ffd98a"), drone_light = Color.Hex("#8ad8ff"), gem_light = Color.Hex("#d9a6ff"), hunter_light = Color.Hex("#a8ffb0");

    public override void lay_out(Canvas canvas)
    {
        // Sets only the width of the scroll content, 252 * 8 + 12 = 2028. It has to match the
        // places 0 to 7 handed out below, or the last card would lie past the end of the strip.
        const int offers = 8;
        (canvas_shop, Image window) = screen(canvas, "main_shop", static () => ui.canvas_close("shop"), room: "market");
        shop_list = window.Scroll("list", 0, 14, 1196, 446, offer_width * offers + 12, 446);

        Button normal_box = offer(0, "shop_box_1_info_text", "shop_box_1_btn_text", "icons/box_2/closed", box_light), advanced_box = offer(1, "shop_box_2_info_text", "shop_box_2_btn_text", "icons/box_5/closed", box_light);
        Button normal_drone = offer(2, "shop_drone_box_1_info_text", "shop_drone_box_1_btn_text", "icons/crate_10/closed", drone_light), advanced_drone = offer(3, "shop_drone_box_2_info_text", "shop_drone_box_2_btn_text", "icons/crate_11/closed", drone_light);
        // Bound here because the normal and the advanced box share one handler, which tells them
        // apart by this currency word.
        normal_box.Bind(shop_item_get_pop_open, "gold");
        advanced_box.Bind(shop_item_get_pop_open, "gem");
        normal_drone.Bind(shop_drone_get_pop_open, "gold");
        advanced_drone.Bind(shop_drone_get_pop_open, "gem");
        (item_boxes.ticket_badge_shop, item_boxes.ticket_text_shop) = ticket(advanced_box.ParentElement!, "item", 76, 150);
        (drone_boxes.ticket_badge_shop, drone_boxes.ticket_text_shop) = ticket(advanced_drone.ParentElement!, "drone", 76, 150);

        offer(4, "shop_friend_get_text", "shop_change_btn_text", "icons/menu/friends", hunter_light).Bind(friend_get_pop_open);
        offer(5, "shop_gold_iron_change_text", "shop_change_btn_text", "icons/currency/gold", gem_light).Bind(shop_gold_buy_pop_open);
        (shop_inven_expand_btn, shop_inven_expand_get_obj, one_more_inven_obj, shop_inven_expand_ParticleSystem) =
            expansion(6, "shop_inven_expand_info_text", "shop_inven_one_more_tab_text", "icons/menu/bag", shop_inven_expand_click);
        (shop_storage_expand_btn, shop_storage_expand_get_obj, one_more_storage_obj, shop_storage_expand_ParticleSystem) =
            expansion(7, "shop_storage_expand_info_text", "shop_storage_one_more_tab_text", "icons/menu/storage", shop_storage_expand_click);

        bag_btn = way_to(window, "main_inven", "icons/menu/bag", shop_inven_click, -130);
        way_to(window, "main_drone", "icons/menu/drone", shop_drone_click, 130);

        // Layer 51: over the shop screen at 50 but under the top bar at 80, so the money stays in
        // view while a popup is open.
        Canvas pops = layer("shop_pops", layers.screen + 1);
        counter_layout(pops, item_boxes, "shop_item_get_title", "ticket_item", item_get_start, item_chk_pop_open);
        counter_layout(pops, drone_boxes, "shop_drone_get_title", "ticket_drone", drone_get_start, drone_chk_pop_open);
        exchange_layout(pops);
        recruit_layout(pops);
        (shop_item_chk_pop, item_chk_card) = details(pops, "shop_item_chk_pop", item_chk_pop_close);
        (shop_drone_chk_pop, drone_chk_card) = details(pops, "shop_drone_chk_pop", drone_chk_pop_close);
    }

    // ---- the strip of offers

    Image card(int place, string caption, string picture, Color light)
    {
        Element content = shop_list.Content;
        // Turns a place counted from the left into an offset from the content's middle. With
        // content 2028 wide, place 0 lands at 126 + 6 - 1014 = -882 and place 7 at 882, so 12 stay
        // free at either end.
        Image card = content.Image(caption, "ui/panel/slot", (place + 0.5f) * offer_width + 6 - content.Size.X / 2, 0, offer_width - 12, 440);
        Image shine = card.Image("shine", "effects/basic/glow", 0, 74, 250, 250, color: light);
        shine.Additive = true;
        shines = [.. shines, shine];
        card.Image("picture", picture, 0, 74, 168, 168).KeepsShape = true;
        card.Caption(caption, 0, -62, offer_width - 36, 84, 22, wraps: true);
        return card;
    }

    /// <summary>
    /// Leaves the click empty for the caller to Bind. The button is a child of its card, which is
    /// how lay_out gets back to the card through ParentElement to hang a ticket on it.
    /// </summary>
    Button offer(int place, string caption, string button, string picture, Color light) =>
        card(place, caption, picture, light).Button("open", "ui/button_green/normal", null, 0, -162, 196, 76, button, 28);

    /// <summary>
    /// Returns the badge hidden and its count blank; the counter that receives them has to fill and
    /// show them.
    /// </summary>
    static (SceneObject badge, Label text) ticket(Element card, string kind, float x, float y)
    {
        Image badge = card.Image("ticket", "ui/panel/glass", x, y, 92, 54);
        badge.Image("icon", $"icons/currency/ticket_{kind}", -22, 0, 44, 44).KeepsShape = true;
        return (hidden(badge), badge.Label("count", "", 20, 0, 44, 36, 24, color: cream));
    }

    (SceneObject button, SceneObject bought, SceneObject one_more, Particles effect) expansion(int place, string caption, string again, string picture, Action click)
    {
        Image offer = card(place, caption, picture, gem_light);
        Button button = offer.Button("buy", "ui/button_green/normal", click, 0, -162, 196, 76);
        button.Image("gem", "icons/currency/gem", -50, 2, 44, 44).KeepsShape = true;
        button.Label("price", expand_price.ToString(), 24, 2, 110, 50, 28);
        // The check mark takes the very spot of the buy button, so whoever shows it must hide the
        // button. It and the bubble start hidden.
        Image bought = offer.Image("bought", "icons/symbol/check", 0, -162, 76, 76);
        Image one_more = offer.Image("one_more", "ui/panel/bubble", 0, -92, 226, 70);
        one_more.Caption(again, 0, 6, 200, 50, 20, color: night, wraps: true);
        return (button.Object, hidden(bought), hidden(one_more), offer.Group("effect", 0, 74).Object.Add(new Particles("upgrade_yellow")));
    }

    static Button way_to(Image window, string caption, string icon, Action click, float x)
    {
        Button button = window.Button(caption, "ui/button_blue/normal", click, x, -252, 236, 66);
        button.Image("icon", icon, -78, 2, 48, 48).KeepsShape = true;
        button.Caption(caption, 26, 2, 160, 50, 24);
        return button;
    }

    // ---- a counter with its boxes

    void counter_layout(Canvas canvas, box_counter counter, string name, string ticket_icon, Action<int> buy, Action<int> look)
    {
        (counter.pop, Image window) = screen(canvas, name, canvas_shop_close, room: "market");
        (_, counter.count_text) = room_count(window, counter is item_boxes ? "bag" : "drone", -512, -236);
        counter.count_text.Color = color_gray_9;
        counter.odds_text = window.Label("odds", "", 0, 212, 1100, 36, 24);

        // Places on the stage are measured on a sheet of half the size.
        const float stage_scale = 2;
        Element stage = window.Group("stage", 0, -30);
        stage.Object.Scale = new(stage_scale);
        counter.centre_ParticleSystem = stage.Group("light").Object.Add(new Particles("box_light"));
        int count = counter is item_boxes ? 3 : 1;
        counter.centre_boxes = new Image[count];
        foreach ((int i, float x, _) in Layout.Grid(count, count, 110)) counter.centre_boxes[i] = stage.Image($"centre_{i + 1}", "icons/box_1/closed", x, 0, 120, 120);
        // Starts at 1 and leaves slot 0 untouched: the index is also the number in the box's name
        // and the one passed to look on a click.
        for (int box = 1; box <= counter.boxes.Length - 1; box++) counter.boxes[box] = result_box(stage, box, look);

        Image badge = window.Group("tickets", 280, -10).Image("ticket", "ui/panel/glass", 100, 450, 116, 60);
        counter.ticket_badge = badge;
        badge.Image("icon", $"icons/currency/{ticket_icon}", -26, 0, 50, 50).KeepsShape = true;
        counter.ticket_text = badge.Label("count", "", 28, 0, 52, 40, 27, color: cream);

        Element buttons = window.Group("buy", 0, -236);
        counter.get_btn_set = buttons.Object;
        counter.cost_text = new Label[3];
        counter.cost_icon = new Image[3];
        Image full = window.Image("full", "ui/panel/bubble", 0, -158, 190, 74);
        counter.full_bubble = full;
        full.Object.Active = false;
        counter.full_text = full.Label("text", "", 0, 8, 160, 44, 30, color: color_red);
        foreach ((int i, float x, _) in Layout.Grid(3, 3, box_counter.buttons_apart))
        {
            // Slot i stands for a number of boxes: 0 for 1, 1 for 5 and 2 for 10. The number goes
            // to buy, while cost_icon and cost_text are indexed by the slot.
            int num = i switch { 0 => 1, 1 => 5, _ => 10 };
            Button button = buttons.Button($"buy_{num}", "ui/button_green/normal", null, x, 0, 264, 84);
            button.Bind(buy, num);
            button.Label("num", $"x {num}", -82, 2, 80, 50, 30, color: cream);
            counter.cost_icon[i] = button.Image("money", "icons/currency/gem", -14, 2, 44, 44);
            counter.cost_text[i] = button.Label("price", "", 64, 2, 110, 50, 30);
        }
    }

    static shop_box_script result_box(Element stage, int number, Action<int> look)
    {
        const float apart = 0.92f;                           // so much smaller, the two rows of ten leave each other in sight
        // Every box starts in the middle of the stage, one on top of another; nothing here spreads
        // them. Its scale multiplies with the stage's, so a box picture of 54 shows at 54 * 0.92 *
        // 2, about 99.
        Element place = stage.Group($"box_{number}", 0, 0, 66, 76);
        place.Object.Scale = new(apart);
        var box = place.Object.Add<shop_box_script>();
        place.Object.Add<Button>().Bind(look, number);
        box.place = place;
        box.shadow = place.Image("shadow", "effects/basic/shadow", 0, -24, 74, 22, color: Color.Black.WithAlpha(0.7f));
        box.glow = place.Image("glow", "effects/basic/glow", 0, 16, 116, 116, color: Color.Hex("#ffb43a").WithAlpha(0.65f));
        box.glow.Additive = true;
        // The body's origin lies at the foot of the box: the picture is raised by 26, about half
        // its height of 54. Scaling or turning the body therefore keeps the box standing on its
        // shadow.
        box.box_place = place.Group("body", 0, -28);
        box.box = box.box_place.Image("box", "icons/box_1/closed", 0, 26, 54, 54);
        box.dust_ParticleSystem = particles("dust", "box_dust", -26);
        box.sparkle_ParticleSystem = particles("sparkle", "box_sparkle", 0);
        box.open_ParticleSystem = particles("open", "box_open", 8);
        box.rare_ParticleSystem = particles("rare", "box_rare", 12);
        box.item_frame = place.Image("frame", "ui/class_1/item", 0, 10, 42, 44);
        box.item_picture = box.item_frame.Image("item", "empty", 0, 1, 31, 31);
        box.item_picture.KeepsShape = true;
        return box;

        Particles particles(string name, string effect, float y) => place.Group(name, 0, y).Object.Add(new Particles(effect));
    }

    (SceneObject pop, item_card card) details(Canvas canvas, string name, Action close)
    {
        (SceneObject place, Image window) = pop(canvas, name, 440, 560, "", new choice("close_string", "blue", close, Key.Escape, Key.Enter));
        return (place, new item_card(window, "card", 0, 50));
    }

    // ---- exchange

    void exchange_layout(Canvas canvas)
    {
        (shop_gold_buy_pop, Image window) = screen(canvas, "shop_gold_iron_change_text", canvas_shop_close, room: "market");
        // Entry 0 is skipped. The index is passed to shop_gold_buy_click and also picks the slot
        // in exchange_ParticleSystem, which must exist by now, since nothing here creates it.
        for (int button = 1; button < exchanges.Length; button++)
        {
            exchange offer = exchanges[button];
            // offer.y marks a point just below the card: the centre lies 128 above it and half the
            // height is 118, so the lower edge is at offer.y + 10.
            Button card = window.Button($"exchange_{button}", "ui/panel/slot", null, offer.x, offer.y + 128, 320, 236);
            card.Bind(shop_gold_buy_click, button);
            card.Image("money", $"icons/currency/{offer.money}", 0, 44, 110, 110).KeepsShape = true;
            card.Label("gain", $"+{offer.gain}", 0, -26, 260, 44, 34, color: cream);
            Image price = card.Image("price", "ui/button_green/normal", 0, -80, 190, 58);
            price.Image("gem", "icons/currency/gem", -52, 1, 36, 36).KeepsShape = true;
            price.Label("gems", offer.gems.ToString(), 20, 1, 110, 40, 26);
            exchange_ParticleSystem[button] = card.Group("effect", 0, 44).Object.Add(new Particles(offer.money == "gold" ? "coins" : "upgrade_blue"));
        }
        // Arrow and text are separate children: moving the group moves both, but hiding
        // one_more_arrow_icon leaves the text standing, so the text has to be cleared on its own.
        one_more_place = window.Group("one_more");
        Image arrow = one_more_place.Image("arrow", "ui/panel/bubble", 0, 204, 270, 64);
        one_more_arrow_icon = hidden(arrow);
        one_more_text = one_more_place.Label("text", "", 0, 209, 240, 44, 22, color: night);
    }

    // ---- recruitment

    void recruit_layout(Canvas canvas)
    {
        (friend_get_pop_obj, Image window) = screen(canvas, "shop_friend_get_text", canvas_shop_close, room: "market");
        // Sizes are a third of what the player sees, because friend_get_pop_open scales this group
        // to panel_scale, 3: a frame of 34 by 36 shows as 102 by 108.
        Element faces = window.Group("faces", 0, 90);
        friend_get_faces = faces.Object;
        // Has to run while the list still names every candidate: chk_friend_ran removes the
        // hunters already owned and greys their faces, and a kind missing here would have no face
        // to grey.
        foreach ((int i, float x, float y) in Layout.Grid(chk_friend_ran_list.Count, 10, 36, 40))
        {
            Image frame = faces.Image($"face_{i + 1}", "ui/panel/slot", x, y, 34, 36);
            string kind = chk_friend_ran_list[i];
            // Faces are looked up by kind; a kind listed twice would keep only its last frame. The
            // format pads to two digits, so 7 gives 07.
            friend_faces[kind] = frame.Image("face", $"icons/faces/{hunter_kind.face_of(kind):00}", 0, 1, 30, 30);
        }
        friend_get_ParticleSystem = window.Group("light", 0, 90).Object.Add(new Particles("box_light"));
        friend_get_info_text = window.Label("info", "", 0, -116, 1080, 110, 24, wraps: true);
        Button recruit = window.Button("recruit", "ui/button_green/normal", friend_get_click, 0, -224, 280, 88);
        recruit.Image("gem", "icons/currency/gem", -66, 2, 52, 52).KeepsShape = true;
        // Taken from the constant that friend_get_click charges, so the price shown and the price
        // paid stay the same.
        recruit.Label("price", recruit_price.ToString(), 26, 2, 150, 60, 34);
        friend_get_btn = recruit.Object;
    }
}
