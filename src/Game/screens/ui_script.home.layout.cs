/*
 * Builds the camp between runs: the scene with its fire and figures, the buttons over it, and the
 * popups that belong to it. The fields filled here are what the rest of the class works with
 * later: home_man_set dresses the figures, lock_ui_chk switches the locks, screen_ui_set puts the
 * menu in rows. home_layout has to run before home_pops_layout, which hangs a hint on the first
 * menu button. home_man_first_pos_remem reads the figures' positions, so it has to come after
 * camp_layout.
 */
namespace Game;

public sealed partial class ui_script
{
    const float camp_unit = 370;                             // nobody fights here: hunters and car are seen from closer by

    // ---- the camp itself

    /// <summary>
    /// Where somebody can stand, in the camp's own units: first the places where nobody hides another. The buttons
    /// leave them room in a narrow window too.
    /// </summary>
    static readonly Vector2[] camp_places =
        [new(-0.94f, -0.24f), new(-0.72f, -0.62f), new(0.42f, -0.64f), new(1.36f, -0.14f), new(-1.36f, -0.28f), new(-0.22f, -0.29f), new(0.4f, -0.36f), new(-0.12f, -0.64f), new(-0.8f, -0.38f), new(1, -0.62f)];

    void camp_layout()
    {
        const float picture = 960f / 720;                    // fills the view at home
        bg_home_set = new("bg_home_set", Object.Parent!);
        SceneObject place = sprite("place", 0, 0);
        (place.Z, place.Scale) = (90_000, new(picture));
        SceneObject fire = sprite("fire", -60, -150);
        // Depth 89,000 lies just before the backdrop at 90,000 and behind the figures, so the
        // additive glow lights the picture and not the hunters.
        var light = new SceneObject("light", bg_home_set) { Position = new(fire.Position.X, fire.Position.Y - 20, 89_000) };
        fire.Add<camp_fire>().light = light.Add(new Sprite("effects/basic/glow") { Size = new(980, 300), Additive = true });
        new SceneObject("motes", bg_home_set) { Position = new(0, 60, 0) }.Add(new Particles("dust_motes") { PlaysWhenShown = true });
        new SceneObject("sparks", bg_home_set) { Position = fire.Position }.Add(new Particles("camp_fire") { PlaysWhenShown = true });

        var men = new SceneObject("men", bg_home_set) { Scale = new(camp_unit) };
        // Needs at least home_men entries in camp_places. Their order counts: home_man_set takes
        // only the first places when few hunters are owned, and keeps the last figure for
        // "man_roket".
        for (int i = 0; i < home_men; i++) home_man[i] = camper($"man_{i + 1}", camp_places[i]);
        home_robot = camper("robot", new(1.32f, -0.42f));

        // The figure and its shadow share one object, so moving or hiding the figure takes the
        // shadow along. Positions and sizes are multiplied by camp_unit: x -0.94 lands at about
        // -348. The height serves as depth too, so whoever stands lower is nearer.
        Skeleton camper(string name, Vector2 at)
        {
            var place = new SceneObject(name, men) { Position = new(at, at.Y) };
            new SceneObject("shadow", place) { Order = -1 }.Add(new Sprite("effects/basic/shadow") { Size = new(0.37f, 0.11f), Color = Color.Black.WithAlpha(0.7f) });
            // Only a first outfit: home_skel_set dresses the figure anew before it shows it.
            return place.Add(new Skeleton { DataName = "friend_0", SkinName = "friend_01_a" });
        }

        // Height doubles as depth here as well. The fire at -150 thus covers a hunter at -0.38
        // (-141), while one at -0.62 (-229) stands before it.
        SceneObject sprite(string part, float x, float y) =>
            new SceneObject(part, bg_home_set) { Position = new(x, y, y) }.Add(new Sprite($"stages/camp/{part}")).Object;
    }

    // ---- what lies over it

    void home_layout()
    {
        Canvas home = layer("home", layers.home);
        canvas_home_ui = home.Object;

        Image plate = home.Image("player", "ui/panel/glass", 166, -46, 292, 70, Anchor.TopLeft);
        plate.Button("star", "icons/symbol/star", team_level_click, -114, 1, 64, 64);
        home_team_lv_text = plate.Label("team_lv", "", -114, -2, 50, 40, 24);
        home_player_nam_text = team_name(plate, 30, 1, 210, 50, 26);

        home_ui_ranking_lock = lock_mark(side_button("main_ranking", "ranking", -150, game.ranking_dungeon_manager_script.ranking_dungeon_pop_open));
        home_ui_challenge_lock = lock_mark(side_button("main_challenge", "challenge", -274, () => canvas_open("challenge")));
        achieve_script achievements = game.achieve_manager_achieve_script;
        achievements.achieve_day_connect_new_obj = new_mark(side_button("day_achieve_title", "quest", -398, achievements.day_achieve_open, Anchor.TopRight));

        db_script server = game.db_manager_db_script;
        server.day_bonus_new = new_mark(side_button("main_day_bonus", "calendar", -150, server.day_bonus_pop_icon_click, Anchor.TopRight));
        Button welcome = side_button("main_day_welcome", "gift", -274, server.day_welcome_pop_icon_click, Anchor.TopRight);
        server.day_welcome_home_btn = hidden(welcome);
        server.day_welcome_new = new_mark(welcome);
        // The whole plate is a button too, beneath the star, which keeps its own click.
        Button ask_again = plate.Object.Add<Button>();
        ask_again.Bind(server.restore_home_btn_click);
        ask_again.TakesFocus = false;

        menu("main_inven", "menu/bag", "inven");
        menu("main_storage", "menu/storage", "storage");
        menu("main_drone", "menu/drone", "drone");
        menu("main_character", "menu/team", "select_player");
        menu("main_shop", "menu/shop", "shop");
        Button artifacts = menu("main_artifact", "menu/artifact", "artifact");
        home_ui_artifact_lock = lock_mark(artifacts);
        game.artifact_manager_script.home_artifact_new_icon = new_mark(artifacts);
        achievements.new_ui_icon = new_mark(menu("main_archive", "menu/medal", "achieve"));
        home_ui_save_squad_lock = lock_mark(menu("main_save_squad", "menu/friends", "save_squad"));
        menu("main_dna_roll", "currency/dna", "dna_roll");

        Button start = home.Button("zone_select", "ui/button_green/normal", null, -166, 110, 286, 112, "main_zone_select", 40, Anchor.BottomRight, Key.Enter);
        start.Bind(canvas_open, "zone_select");
        zone_select_new = new_mark(start);
        Image news = home.Image("zone_open", "ui/panel/glass", -166, 214, 286, 84, Anchor.BottomRight);
        zone_open_obj = hidden(news);
        zone_open_Image = news.Image("zone", "stages/zone/1", -80, 0, 104, 65);
        zone_open_text = news.Label("text", "", 55, 0, 156, 70, 21, color: cream, wraps: true);
        // first_gift_tell_corou waits until this button is in front before it announces the gift.
        camp_start = start;
        home.Object.Add<screen_x_chk_main_ui>();

        // A child of the bag's button, so it follows when screen_ui_set moves that button. The
        // menu must therefore be built first.
        inven_tab_highlight = hidden(new SceneObject("highlight", ui_RectTransform[1].Object));
        inven_tab_highlight.Add(new Particles("highlight") { PlaysWhenShown = true });

        // Position 0, 0 is provisional, as screen_ui_set places the buttons. The order of the
        // calls is the order on the screen.
        Button menu(string caption, string icon, string screen)
        {
            Button button = home.Button(screen, "ui/panel/glass", null, 0, 0, 110, 106, anchor: Anchor.BottomLeft);
            button.Bind(canvas_open, screen);
            button.Image("icon", $"icons/{icon}", 0, 13, 66, 60).KeepsShape = true;
            name_below(button, caption, -47, 18);
            // Counts from 1, and place 0 stays empty. The nine calls fill the array exactly; a
            // tenth would run past its end unless menu_size grows too.
            ui_RectTransform[++menu_buttons] = button;
            return button;
        }

        // A button without an anchor stands at the left edge; one given an anchor is measured from
        // the right, hence -76. Steps of 124 leave 18 between buttons 106 high.
        Button side_button(string caption, string icon, float y, Action open, Vector2? anchor = null)
        {
            Button button = home.Button(icon, "ui/panel/glass", open, anchor == null ? 76 : -76, y, 110, 106, anchor: anchor ?? Anchor.TopLeft);
            button.Image("icon", $"icons/menu/{icon}", 0, 13, 66, 60).KeepsShape = true;
            name_below(button, caption, -47, 18);
            return button;
        }
    }

    /// <summary>At the upper right corner, and no larger than the button leaves room for.</summary>
    public static SceneObject lock_mark(Element button)
    {
        // On a button of 110 by 106 the lock is about 44 by 50 and sticks out 3 to the right and 6
        // at the top.
        float height = button.Size.Y * 0.47f, width = height * 0.88f;
        return hidden(button.Image("lock", "icons/symbol/lock", (button.Size.X - width) / 2 + 3, (button.Size.Y - height) / 2 + 6, width, height));
    }

    void home_pops_layout()
    {
        Canvas pops = layer("home_pops", layers.window);
        (no_info_pop, Image info) = pop(pops, "no_info_pop", 660, 320, "", new choice("no_info_pop_btn_close_text", "blue", no_info_pop_close, Key.Escape, Key.Enter));
        // no_info_pop_open sets the caption for the two words it knows; with any other, the
        // previous text stays.
        no_info_pop_text = info.Label("text", "", 0, 36, 590, 170, 26, wraps: true);

        (Element gift, Image window) = rising_pop(pops, "tuto_end_bonus_pop", gift_rest, 640, 400);
        // tuto_bonus_open_corou lifts this object from gift_below until it passes 0. Its goal,
        // gift_rest, must stay above 0, or the easing might never get there.
        tuto_end_bonus_pop = gift.Object;
        title_strip(window, "tuto_end_title");
        // Pictures only: what the player receives is listed in gift_weapons, so change both
        // together.
        weapon("man_pistol", "01", -95);
        weapon("girl_uzi", "02", 95);
        // This click hands over the weapons and sets Time.Scale back to 1; hiding the popup in
        // another way would leave the game standing still.
        footer(window, new choice("ad_pop_supply_ok_btn_text", "green", tuto_end_bonus_pop_close, Key.Enter));

        // Hangs on the bag's button and moves with it, although it is built among the popups.
        Image hint = ui_RectTransform[1].Image("tuto_end_equip_pop", "ui/panel/bubble", 130, 112, 340, 110);
        tuto_end_equip_pop = hidden(hint);
        hint.Caption("tuto_end_inven_click_text", 0, 10, 300, 76, 23, color: night, wraps: true);

        void weapon(string hunter, string face, float x)
        {
            window.Image("frame", "ui/class_4/item", x, 40, 150, 150);
            window.Image(hunter, $"icons/weapon_a/{hunter}", x, 40, 120, 110).KeepsShape = true;
            window.Image("for", $"icons/faces/{face}", x - 62, -18, 62, 62);
        }
    }
}
