/*
 * Builds the widgets of the map screen and hands them to the fields that the rest of map_script
 * works with. lay_out goes through one helper per region: the scrolling board and the edges,
 * plates, side buttons and talk on the map's own canvas, then the arrows after a won battle and
 * the popups on layers of their own. Many pictures and texts start as "empty" or "" and are filled
 * later, by cell_show, roads_set or zone_clear for instance. Helpers read fields that earlier ones
 * have set, and the scripts reached through game and ui must exist before lay_out runs.
 */
namespace Game;

public sealed partial class map_script
{
    /// <summary>
    /// Null until board_layout has run. fog_set calls make_room on it, so no map can be taken up
    /// before the layout is done.
    /// </summary>
    map_clouds clouds = null!;                               // set by the scene

    /// <summary>
    /// Sizes inside the scroll are board units, each drawn as 0.8 of a screen unit. What has to
    /// match the window is therefore divided by this first.
    /// </summary>
    const float map_scale = 0.8f;                            // of the board on the screen
    /// <summary>
    /// The buttons are 210 wide, so centres at -112 and 112 leave 14 between them: one ends at -7,
    /// the other begins at 7.
    /// </summary>
    const float answer_x = 112;                              // of the two buttons under the words of a cleared zone
    static readonly Vector2 cell_title = new(460, 62);       // the order of the squad opens over it
    const float cover = 4096;                                // beyond whatever a window can show

    public override void lay_out(Canvas canvas)
    {
        // Comes first because help_layout reads canvas_map again at the very end, to hang the
        // radar's particles on it.
        canvas_map = hidden(canvas);
        canvas.HidesScene = true;
        canvas.Cover("beyond", Color.Hex("#221b4b"));           // the fog's own colour
        board_layout(canvas);
        edge_layout(canvas);
        run_layout(canvas);
        buttons_layout(canvas);
        talk_layout(canvas);

        // Popups get a layer outside the map's canvas, since the cell popup also opens over a won
        // battle while canvas_map is off. As children of the map they would vanish with it.
        Canvas pops = layer("map_pops", layers.battle_pop);
        after_clear_layout(layer("after_clear", layers.battle_won));
        cell_pop_layout(pops);
        team_order_layout(pops);
        help_layout(pops);
    }

    // ---- the board

    void board_layout(Canvas canvas)
    {
        // The board may be drawn until any of its places stands in the middle.
        Vector2 seen = View.Size / map_scale;
        // The content is larger than the visible part by exactly board_size each way, so the
        // scroll can travel half a board to either side of the centre and bring even an edge of
        // the board to the middle. A window 1280 wide sees 1280 / 0.8 = 1600 units, which the
        // scale below draws as 1280 again.
        map_scroll = canvas.Scroll("map_scroll", 0, 0, seen.X, seen.Y, board_size + seen.X, board_size + seen.Y);
        map_scroll.Object.Scale = new(map_scale, map_scale, 1);
        // The stretch undoes the scale when the window grows: 100 more screen units need 125 more
        // board units. View and content grow alike, which keeps the travel at board_size.
        map_scroll.Stretch = map_scroll.Content.Stretch = new(1 / map_scale);
        map_scroll.Clips = false;
        Element contents = map_scroll.Content;

        const float tile = board_size / 2;
        // Four tiles of half a board in two columns fill the square ground. The array follows the
        // grid's order, so map_bg_grid[0] is the tile named map_bg_grid_1.
        map_bg_grid = Layout.Grid(4, 2, tile, tile).Select(place => contents.Image($"map_bg_grid_{place.Index + 1}", "stages/grid/1", place.X, place.Y, tile, tile)).ToArray();
        cells_layout(contents);
        border_layout(contents);
        Element sky = contents.Group("clouds");
        clouds = sky.Object.Add<map_clouds>();
        clouds.lay_out(sky);
        // The glow lies in the scroll's contents because aim_set positions it with place_of, in
        // the same coordinates as the cells. The skull is its child: it moves and pulses with the
        // glow and goes when the lair is switched off, yet can be hidden alone once the boss's
        // cell has been seen.
        Image glow = contents.Image("lair", "stages/map/lair");
        lair = glow.Object;
        lair_skull = glow.Image("skull", "stages/map/lair_skull").Object;

        mask_black = contents.Group("mask_black").Object;
        // mask_layout is a lazy iterator, so ToArray is what creates the images. It also fixes
        // their order: index 0 is the vignette, 1 to 4 are the dark pieces around it.
        mask_black_Image = mask_layout(mask_black.Get<Element>()!).ToArray();
        moves_layout(contents);
        car_layout(contents);
    }

    /// <summary>Fog below buttons and plates, and the compass that points to the boss.</summary>
    void edge_layout(Canvas canvas)
    {
        canvas.Image("side", "stages/map/side", 80, 0, anchor: Anchor.Left);
        // One picture serves both sides; the scale of -1 mirrors it for the right edge.
        canvas.Image("side", "stages/map/side", -80, 0, anchor: Anchor.Right).Object.Scale = new(-1, 1, 1);
        Image top = canvas.Image("top", "stages/map/top", 0, -80, View.Size.X, 160, Anchor.Top);
        top.Stretch = new(1, 0);

        compass = canvas.Image("compass", "stages/map/compass", 0, -100, anchor: Anchor.Top);
        // aim_move turns the needle by the angle of Atan2, so its picture has to point right when
        // unturned: a boss straight above the car gives 90 degrees. Needle and boss sign are
        // separate children of the compass, which lets the needle turn while the sign stays
        // upright.
        needle = compass.Image("needle", "stages/map/needle").Object;
        compass.Image("boss", "icons/map/boss", 0, 0, 42, 42).KeepsShape = true;
    }

    /// <summary>
    /// Makes one icon script per cell with its road, sign, fog and button. Roads, icons and fog go
    /// into three groups spanning the board, not into one group per cell.
    /// </summary>
    void cells_layout(Element contents)
    {
        Element roads = contents.Group("roads"), icons = contents.Group("map_icon_set"), fogs = contents.Group("fogs");
        // icon_at looks cells up as map_icon_list[cell.index], so map_cell.all must run in index
        // order and each cell must add exactly one script. A skipped cell would shift all later
        // ones.
        foreach (map_cell cell in map_cell.all)
        {
            Vector3 place = place_of(cell);
            Element icon = icons.Group("cell", place.X, place.Y, cell_size, cell_size);
            map_car_move_clear script = icon.Object.Add<map_car_move_clear>();
            // fog_set walks the scripts and reads board.cells with this number, so it has to equal
            // the script's place in the list.
            script.map_number = cell.index;
            script.road = roads.Image("road", "empty", place.X, place.Y, cell_size, cell_size);
            script.shadow = icon.Image("shadow", "shadow", 0, -31, 74, 20, color: Color.Black.WithAlpha(0.5f));
            script.sign = icon.Image("sign", "empty");
            script.fog = fog(fogs, cell);
            script.button = icon.Object.Add<Button>();
            // Bound to the script's own method, so the handler knows its cell from the script and
            // needs no argument.
            script.button.Bind(script.map_car_move_click);
            script.button.Dims = false;
            map_icon_list.Add(script);
        }
    }

    /// <summary>Fog that never opens, all around the board.</summary>
    static void border_layout(Element contents)
    {
        // These images are not kept: fog_set goes through map_icon_list alone, so nothing there
        // can open them. The loops walk the whole rectangle, and is_inside leaves out the cells
        // that cells_layout has already covered.
        Element border = contents.Group("border");
        for (int x = 0; x <= map_cell.columns + 1; x++)
            for (int y = 0; y <= map_cell.rows + 2; y++)     // the ground is square, the board is not
                if (!new map_cell(x, y).is_inside) fog(border, new(x, y));
    }

    /// <summary>
    /// Shared by the board's cells and the border, so both get the same picture and the same
    /// treatment by turn for their place. Only cells_layout keeps the image that is returned.
    /// </summary>
    static Image fog(Element parent, map_cell cell)
    {
        Vector3 place = place_of(cell);
        Image fog = parent.Image("hide", "icons/map/fog", place.X, place.Y);
        map_car_move_clear.turn(fog.Object, cell);
        return fog;
    }

    /// <summary>A clear middle, and darkness as far as one can see.</summary>
    static IEnumerable<Image> mask_layout(Element mask)
    {
        // The centre of a dark piece that touches the rim: (1024 + 4096) / 2 = 2560. The left
        // piece thus reaches from -4608 to -512, where the vignette begins.
        const float size = 1024, beyond = (size + cover) / 2;
        yield return mask.Image("rim", "stages/map/vignette", 0, 0, size, size);
        // The side pieces are 1024 + 2 * 4096 = 9216 high and so fill the corners too; the pieces
        // above and below need only the width of the rim. In each pair exactly one coordinate is
        // zero, and x == 0 picks the upper and lower ones.
        foreach ((float x, float y) in new[] { (-beyond, 0f), (beyond, 0), (0, beyond), (0, -beyond) })
            yield return mask.Image("dark", "white", x, y, x == 0 ? size : cover, x == 0 ? cover : size + 2 * cover, color: palette.night);
    }

    /// <summary>
    /// Makes one map_move_button for each entry of map_move.all. Which of them can be tapped is
    /// settled later through offer.
    /// </summary>
    void moves_layout(Element contents)
    {
        Element moves = contents.Group("moves");
        move_set_obj = moves.Object;
        foreach (map_move move in map_move.all)
        {
            // Places are offsets from the group's origin, one cell_size per step. Rows count
            // downwards on the board but y grows upwards on the screen, hence the minus: the way
            // (0, -1) stands at +cell_size.
            Element place = moves.Group($"pos_{move.way}", cell_size * move.way.x, -cell_size * move.way.y);
            Image image = place.Image("reach", "stages/map/reach");
            Button button = image.Object.Add<Button>();
            button.Bind(map_click, move.way.ToString());
            button.Keys = keys_of(move.way);
            // The ring hangs on the place, beside the button's image and not under it. Switching
            // the button's object off does not hide the ring, so offer turns it off as well.
            move_buttons.Add(new(move, button, image, place.Image("circle", "icons/map/ring").Object));
        }

        // Keys exist for the four single steps only. Long and diagonal moves get an empty array
        // and have to be tapped.
        static Key[] keys_of(map_cell way) => way switch
        {
            (0, -1) => [Key.Up, Key.W],
            (0, 1) => [Key.Down, Key.S],
            (-1, 0) => [Key.Left, Key.A],
            (1, 0) => [Key.Right, Key.D],
            _ => [],
        };
    }

    /// <summary>
    /// Whatever belongs to the car hangs under car_map_obj, the object that car_move_corou slides
    /// from cell to cell, so look, drops and healed faces ride along.
    /// </summary>
    void car_layout(Element contents)
    {
        Element place = contents.Group("car_map");
        car_map_obj = place.Object;
        car_pos_obj = place.Image("car_pos", "stages/map/here").Object;

        Element look = place.Group("look", 0, -34);
        car_look = look.Object.Add<map_car_look>();
        car_look.moved = car_map_obj;
        car_look.shadow = look.Image("shadow", "stages/map_car/shadow", 0, 0);
        car_look.dust = particles(look, "car_dust", -40, 6);
        Element body = look.Group("body");
        car_look.body_obj = body.Object;
        car_look.body = body.Image("body", "stages/map_car/side");
        car_look.body.Pivot = Anchor.Bottom;
        car_look.wheels = [body.Image("wheel", "stages/map_car/wheel", -34, 14).Object, body.Image("wheel", "stages/map_car/wheel", 37, 14).Object];

        map_car_gold_obj = drop("gold");
        map_car_iron_obj = drop("iron");
        map_car_dna_obj = drop("dna");
        map_car_hint_paper_obj = hidden(place.Image("hint_paper", "icons/map/puzzle_hint", 0, 0, 56, 56)).Add<map_car_drop>();
        healing_layout(place);

        // The money's name is both the element's name and the file name of its picture, so a new
        // kind needs an icon of that name in the currency folder. The hint paper differs in size
        // and folder and is made apart.
        map_car_drop drop(string money) => hidden(place.Image(money, $"icons/currency/{money}", 0, 0, 40, 40)).Add<map_car_drop>();
    }

    void healing_layout(Element place)
    {
        Element group = place.Group("map_car_man");
        map_car_man_obj = hidden(group);
        map_car_man_obj_1 = group.Group("faces", 0, 48).Object;
        Element faces = map_car_man_obj_1.Get<Element>()!;
        // Counted from 0 in the array but named from 1: slot 0 is the face "1". The first face
        // stands at the group's origin and the others follow to the right, so the row is shifted
        // as a whole by moving map_car_man_obj_1.
        map_car_man_Image = Enumerable.Range(0, squad_slots).Select(slot => faces.Image($"{slot + 1}", "empty", slot * face_step, 0, face_step, face_step)).ToArray();
        map_car_hp_particle = particles(place, "heal", 0, -20);
    }

    /// <summary>
    /// The effect's name also names the group that carries it. The returned component is what
    /// callers keep to play or stop it.
    /// </summary>
    static Particles particles(Element parent, string effect, float x = 0, float y = 0) => parent.Group(effect, x, y).Object.Add(new Particles(effect));

    // ---- the run

    void run_layout(Canvas canvas)
    {
        // Three plates in a row, each placed by its centre: this one spans 16 to 220, the points
        // 228 to 336 and the hard mark 342 to 422. A wider plate means moving those after it.
        Image clear = canvas.Image("clear", "ui/panel/glass", 118, -98, 204, 44, Anchor.TopLeft);
        clear_text = clear.Label("clear_text", "", 0, 1, 190, 36, 23);
        Image points = canvas.Image("power_point", "ui/panel/glass", 282, -98, 108, 44, Anchor.TopLeft);
        map_power_point_obj = points.Object;
        points.Image("icon", "icons/currency/point", -32, 1, 40, 40);
        map_power_point_text = points.Label("points", "", 18, 1, 56, 36, 24);
        hard_text_obj = hidden(canvas.Caption("map_hard_text", 382, -98, 80, 44, 26, anchor: Anchor.TopLeft, color: palette.danger));

        Image all_clear = canvas.Image("map_clear_pop", "ui/panel/window", 0, -160, 500, 168, Anchor.Top);
        map_clear_pop = hidden(all_clear);
        all_clear.Caption("map_all_clear_pop_text", 0, 52, 450, 44, 28, color: palette.cream);
        // Empty until zone_clear fills it from next_zone_text, which may give an empty text again.
        map_clear_next_text = all_clear.Label("next", "", 0, 20, 450, 30, 20);
        map_clear_save_btn = all_clear.Button("save", "ui/button_violet/normal", save_squad_click, -answer_x, -38, 210, 62, "map_all_clear_pop_save_squad_btn_text", 25);
        map_clear_out_btn = all_clear.Button("out", "ui/button_green/normal", leave_click, answer_x, -38, 210, 62, "map_all_clear_pop_out_btn_text", 25);
    }

    // ---- buttons at the sides

    void buttons_layout(Canvas canvas)
    {
        // Buttons are 82 high, so a step of 84 leaves 2 between them. Place 0 stands at 190 and
        // place 6 at 190 - 6 * 84 = -314.
        const float step = 84;
        ui.map_back = canvas.Button("close", "ui/button_blue/square", leave_click, 46, -42, 56, 56, anchor: Anchor.TopLeft, keys: Key.Escape);
        ui.map_back.Image("icon", "icons/symbol/back", 0, 0, 36, 36);
        map_player_chk_obj = left(0, "map_team_text", "team", "player_chk");
        left(1, "map_inven_text", "bag", "inven");
        map_drone_obj = left(2, "map_drone_text", "drone", "drone");
        map_shop_obj = left(3, "map_shop_text", "shop", "shop");
        map_artifact_obj = left(4, "map_artifact_text", "artifact", "artifact");
        map_achieve_obj = left(5, "map_archive_text", "trophy", "achieve");
        map_storage_obj = hidden(left(6, "main_storage", "storage", "storage"));

        map_ui_ranking_obj = right(0, "map_ranking_text", "icons/menu/ranking", game.ranking_dungeon_manager_script.ranking_dungeon_pop_open);
        map_save_squad_obj = right(1, "map_squad_text", "icons/menu/friends", save_squad_click);
        // Some buttons and marks are stored in fields of other scripts, which thereby hold the
        // references to them. A mark needs its button, so each button must be made before mark or
        // lock_mark is called on it.
        player_chk_script squad_check = game.player_chk_manager_player_chk_script;
        squad_check.player_map_get_chk_pop_btn_obj = hidden(right(2, "", "icons/map/hunter_call", squad_check.player_map_get_chk_pop_open));
        squad_check.player_map_get_chk_pop_btn_new_obj = hidden(squad_check.player_map_get_chk_pop_btn_obj.Get<Element>()!.Image("new", "icons/symbol/new", 26, 26, 36, 36));
        achieve_script achievements = game.achieve_manager_achieve_script;
        achievements.day_achieve_btn_map = right(3, "day_achieve_title", "icons/menu/quest", achievements.day_achieve_open);
        achievements.achieve_day_connect_new_obj_map = mark(achievements.day_achieve_btn_map);
        achievements.new_ui_icon_map = mark(map_achieve_obj);
        game.artifact_manager_script.map_artifact_new_icon = mark(map_artifact_obj);
        db_script server = game.db_manager_db_script;
        server.day_bonus_btn_map = right(6, "main_day_bonus", "icons/menu/calendar", server.day_bonus_pop_icon_click);
        server.day_bonus_map_new = mark(server.day_bonus_btn_map);
        server.day_welcome_btn_map = right(6, "main_day_welcome", "icons/menu/gift", server.day_welcome_pop_icon_click);
        server.day_welcome_btn_map.X -= step;                // beside the other, for as long as there is something to take
        server.day_welcome_map_new = mark(server.day_welcome_btn_map);
        ui.map_ui_ranking_lock = ui_script.lock_mark(map_ui_ranking_obj.Get<Element>()!);
        ui.map_ui_artifact_lock = ui_script.lock_mark(map_artifact_obj.Get<Element>()!);
        left_paper_obj = canvas.Group("left_paper", 170, 150, anchor: Anchor.Left).Object;    // the hint to the gate hangs there
        // The place numbers decide the height, not the order of calls: the radar and the call fill
        // places 4 and 5, left free above the calendar at 6.
        rader_btn_obj = right(4, "", "icons/map/radar", rader_pop_open);
        force_call_btn_obj = right(5, "", "icons/map/force_call", force_call_pop_open);

        static SceneObject mark(SceneObject button) => new_mark(button.Get<Element>()!);

        // Opens a screen by the name that ui.canvas_open knows, and takes the icon's name within
        // the menu folder. right takes a full icon path and an action instead.
        SceneObject left(int place, string caption, string icon, string screen)
        {
            Button button = side(place, caption, $"icons/menu/{icon}", Anchor.Left);
            button.Bind(ui.canvas_open, screen);
            return button.Object;
        }

        SceneObject right(int place, string caption, string icon, Action click)
        {
            Button button = side(place, caption, icon, Anchor.Right);
            button.Bind(click);
            return button.Object;
        }

        // Made without a click, which left or right binds afterwards. With a caption the icon
        // moves up by 11 to leave room for the name; without one it sits in the middle.
        Button side(int place, string caption, string icon, Vector2 edge)
        {
            Button button = canvas.Button(icon, "ui/panel/glass", null, edge == Anchor.Left ? 64 : -64, 190 - place * step, 106, 82, anchor: edge);
            button.Image("icon", icon, 0, caption == "" ? 0 : 11, 52, 52).KeepsShape = true;
            if (caption != "") name_below(button, caption, -36, 17);
            return button;
        }
    }

    /// <summary>
    /// Shared by the close button at the top left and the out button of a cleared zone, so both
    /// leave the map in the same way.
    /// </summary>
    static void leave_click() => ui.canvas_close("map");
    static void save_squad_click() => ui.canvas_open("save_squad");

    // ---- the talk about the robot

    void talk_layout(Canvas canvas)
    {
        zone_1_robot_arrow_obj = hidden(canvas.Image("zone_1_robot_arrow", "stages/map/arrow", 80, 30, 150, 120));
        Image cover = canvas.Cover("no_tab", Color.Clear);
        cover.Object.Add<Button>().Bind(talk_click);         // a tap anywhere goes on
        no_tab_left_obj = hidden(cover);
        Image panel = canvas.Panel("zone_1_robot_talk_bottom", 0, 76, 900, 130, anchor: Anchor.Bottom);
        // The panel has a button of its own with the cover's handler, so that a tap on the words
        // goes on just like a tap beside them.
        panel.Object.Add<Button>().Bind(talk_click);
        zone_1_robot_talk_bottom_obj = hidden(panel);
        bottom_man_icon_Image = panel.Image("face", "icons/faces/01", -366, 16, 144, 144);
        bottom_man_text = panel.Label("bottom_man_text", "", 32, 0, 620, 112, 26, Align.Left, wraps: true);
        btn_next_bottom = panel.Button("next", "ui/button_green/square", talk_next_click, 392, -8, 72, 72, keys: [Key.Enter, Key.Space, Key.Tab]).Object;
        btn_next_bottom.Get<Element>()!.Image("icon", "icons/symbol/go", 0, 2, 44, 44);
        zone_1_robot_talk_particle = particles(panel, "talk", -366, 10);

        (game_map_off_info_pop, Image window) = pop(canvas, "game_map_off_info_pop", 640, 300, "", new choice("confirm_string", "green", game_map_off_info_pop_close, Key.Enter, Key.Escape));
        message(window, "map_out_first_info_text");
    }

    // ---- the cell popup

    void cell_pop_layout(Canvas pops)
    {
        Element all = pops.Group("map_select_pop", 0, 0, View.Size.X, View.Height);
        all.Stretch = Vector2.One;
        map_select_pop = hidden(all);
        // Apart from the window, because a popup over a won battle opens without it:
        // map_select_open_clear_move switches off this shade and the team panel and leaves the
        // rest.
        map_select_pop_all_black = all.Cover("all_black", palette.shade).Object;

        Image window = all.Panel("window", 0, 92, 800, 350);
        window.SpringsOpen = true;
        Image strip = window.Image("title", "ui/panel/title", 0, 169, cell_title.X, cell_title.Y);
        map_select_pop_title_text = strip.Label("title", "", 0, 3, 420, 50, 30);
        map_select_pop_info_text = window.Label("info", "", 120, 52, 470, 130, 24, wraps: true);

        // Two pictures share this spot, one for a cell and one for a hunter. Each has its own
        // object and its own frame line, so either can be hidden without touching the other.
        Element cell = window.Group("cell", -260, 52);
        map_select_pop_icon_obj = cell.Group("icon").Object;
        Element icon = map_select_pop_icon_obj.Get<Element>()!;
        map_select_pop_icon_bg_Image = icon.Image("ground", "icons/cell/ground_1", 0, 0, 200, 150);
        map_select_pop_icon_Image = icon.Image("icon", "icons/cell/1", 0, 0, 170, 130);
        map_select_pop_icon_Image.KeepsShape = true;
        bg_line_Image = icon.Image("line", "ui/select/0", 0, 0, 222, 172);
        map_select_pop_hunter_obj = cell.Group("hunter").Object;
        Element hunter = map_select_pop_hunter_obj.Get<Element>()!;
        hunter.Image("ground", "icons/cell/ground_2", 0, 0, 160, 150);
        map_select_pop_hunter_Image = hunter.Image("face", "icons/faces/01", 0, 0, 140, 140);
        bg_line_Image_hunter = hunter.Image("line", "ui/select/0", 0, 0, 182, 172);

        bag_btn = window.Button("bag", "ui/panel/glass", bag_click, 120, -34, 500, 50);
        bag_btn.Dims = false;
        bag_btn.Image("icon", "icons/menu/bag", -222, 2, 42, 42).KeepsShape = true;
        bag_count_text = bag_btn.Label("count", "", -162, 1, 80, 36, 22);
        bag_btn.Caption("map_bag_full_text", 56, 1, 360, 44, 18, wraps: true);

        // The row below holds three things side by side: this button spans -360 to -160, the auto
        // switch -88 to 88 and the go button 100 to 360.
        window.Button("close", "ui/button_blue/normal", select_close_click, -260, -112, 200, 76, "close_string", 27, keys: Key.Escape);
        Button go = window.Button("go", "ui/button_green/normal", map_select_click, 230, -112, 260, 84, "map_go_text", 34, keys: Key.Enter);
        go.Image("icon", "icons/symbol/go", -84, 2, 44, 44);
        auto_layout(window);
        team_layout(all);
    }

    /// <summary>In a won battle the fight goes on behind the popup.</summary>
    void select_close_click()
    {
        // With the map on, the popup was opened from it and closes like any screen. Otherwise it
        // lies over a won battle, and map_select_string already names the next cell;
        // clear_move_close puts won_cell back, without which the running stage would go on under
        // the wrong token.
        if (canvas_map.Active) ui.canvas_close("map_select");
        else clear_move_close();
    }

    /// <summary>
    /// Two buttons lie on the same spot and auto_on_off_click shows one of them at a time. The
    /// group around them is what auto_on_off_chk_map hides when the cell offers no choice.
    /// </summary>
    void auto_layout(Image window)
    {
        Element toggle = window.Group("auto", 0, -112, 170, 76);
        auto_on_off_obj = toggle.Object;
        (auto_on_obj, auto_off_obj) = one_switch(state("on", color_green, 1, "off"), state("off", palette.quiet, -1, "on"));
        auto_on_off_particle = particles(toggle, "highlight");

        // A switch, whose knob stands at the side of what is on.
        Button state(string name, Color color, int side, string other)
        {
            // The button that shows a state is bound to the other one, so a tap flips it: "on"
            // calls auto_on_off_click("off"). With side 1 the knob stands at 64 and the word at
            // -20; with side -1 both change sides.
            Button button = toggle.Button(name, "ui/panel/glass", null, 0, 0, 176, 56);
            button.Bind(auto_on_off_click, other);
            button.Image("knob", "ui/basic/disc", side * 64, 1, 34, 34, color: color);
            button.Caption($"map_auto_{name}_text", -side * 20, 1, 116, 44, 22, color: color);
            return button;
        }
    }

    void team_layout(Element all)
    {
        // Reaches from -309 to -99, while the window above ends at 92 - 175 = -83, which leaves 16
        // between them.
        Image panel = all.Panel("team", 0, -204, 800, 210);
        panel.SpringsOpen = true;
        map_select_pop_team_obj = panel.Object;
        where = panel.Image("where", "stages/strip/1", 0, 0, 780, 192);
        foreach ((int i, float middle, _) in Layout.Grid(squad_slots, squad_slots, 135))
        {
            float x = middle - 36;                           // the buttons stand at the right
            panel.Image("shadow", "shadow", x, -66, 90, 24, color: Color.Black.WithAlpha(0.6f));
            // The place carries the position and the figure below it the scale, so scaling a
            // figure does not move its feet from the shadow at -66.
            SceneObject place = new("man", panel.Object) { Position = new(x, -66, 0) }, figure = new("figure", place) { Scale = new(Skeleton.NaturalScale) };
            // Indexed from 1, as the men of the squad are numbered, unlike the healing faces,
            // which count from 0. The skeleton's names here only fill the place.
            map_select_pop_man[i + 1] = figure.Add(new Skeleton { DataName = "friend_0", SkinName = "friend_01_a" });
        }
        Button check = squad_check_btn = panel.Button("check", "ui/button_orange/square", null, 348, 44, 72, 72);
        check.Bind(ui.canvas_open, "player_chk");
        check.Image("icon", "icons/menu/team", 0, 0, 48, 48);
        Button order = panel.Button("order", "ui/button_violet/square", team_pos_set_click, 348, -40, 72, 72);
        order.Image("icon", "icons/symbol/refresh", 0, 0, 46, 46);
        team_pos_set_btn_obj = order.Object;
    }

    void team_order_layout(Canvas pops)
    {
        // Same place and size as the cell popup's window, so it covers that one exactly.
        Image window = pops.Panel("team_pos_set_pop", 0, 92, 800, 350);
        window.SpringsOpen = true;
        team_pos_set_pop_obj = hidden(window);
        // title_strip returns the label; its parent is the strip, which takes the size of the
        // popup's own title so that nothing of that shows at the sides.
        title_strip(window, "position_change_btn_text").ParentElement!.Size = cell_title;
        close_button(window, team_pos_change_close);
        foreach ((int i, float x, _) in Layout.Grid(squad_slots - 1, squad_slots - 1, 174))
        {
            // One slot fewer than the squad has, numbered from first_follower: the leader cannot
            // be moved here. The same number indexes both arrays and goes to the click handler.
            int man = first_follower + i;
            Button slot = window.Button($"man_{man}", "ui/panel/slot", null, x, 36, 160, 160);
            slot.Bind(team_pos_change_icon_click, man);
            pos_change_man_face_image[man] = slot.Image("face", "icons/faces/01", 0, 0, 140, 140);
            pos_change_chk_man[man] = hidden(slot.Image("check", "icons/symbol/check", 50, -50, 56, 56));
        }
        team_pos_set_pop_ok_btn = window.Button("ok", "ui/button_green/normal", team_pos_set_pop_ok_click, 0, -112, 230, 76, "confirm_string", 28, keys: Key.Enter).Object;
    }

    // ---- after a won battle

    void after_clear_layout(Canvas pops)
    {
        const float step = 96;
        // The x of 0 does not last: clear_move_map_ani_start slides the panel from 260 to about
        // -170. Being 312 wide, it then ends about 14 short of the right edge.
        Image panel = pops.Image("clear_move_btn_set", "ui/panel/glass", 0, 122, 312, 312, Anchor.Right);
        clear_move_btn_set_obj = hidden(panel);
        panel.Image("car", "stages/map_car/side", 0, 6, 88, 66).KeepsShape = true;
        // The side's name is the key by which map_select_open_clear_move finds the way again with
        // First, which throws if no entry matches. It must stay equal to the string bound to the
        // button.
        way("left", new(-1, 0), "left");
        way("right", new(1, 0), "right");
        way("top", new(0, -1), "up");
        way("bottom", new(0, 1), "down");

        void way(string side, map_cell way, string arrow)
        {
            Element place = panel.Group(side, step * way.x, -step * way.y);
            Button button = place.Button("go", "ui/panel/slot", null, 0, 0, 90, 90);
            button.Bind(map_select_open_clear_move, side);
            button.Image("arrow", $"icons/symbol/{arrow}", 0, 0, 58, 58, color: Color.White.WithAlpha(0.35f));
            Image image = button.Image("cell", "empty", 0, 0, 66, 66);
            image.KeepsShape = true;
            // The cross is a child of the place, not of the button, because clear_move_btn_set
            // shows it exactly when the button's object is off.
            clear_move_btns.Add(new(side, way, button.Object, image, place.Image("cross", "icons/map/cross", 0, 0, 40, 40, color: Color.White.WithAlpha(0.5f)).Object));
        }
    }

    // ---- radar and call

    void help_layout(Canvas pops)
    {
        (rader_pop_obj, Image window) = pop(pops, "rader_pop", 640, 360, "", new choice("map_rader_close_btn_text", "blue", rader_pop_close, Key.Escape), new("map_rader_gem_btn_text", "green", rader_ok));
        price(window, "icons/map/radar", "gem", $"{radar_gems}", "map_rader_info_text");
        (force_call_ruok_pop, window) = pop(pops, "force_call_pop", 640, 360, "", new choice("map_force_call_close_btn_text", "blue", force_call_pop_close, Key.Escape), new("map_force_call_gem_btn_text", "green", force_call_pop_click, Key.Enter));
        price(window, "icons/map/force_call", "point", "1", "map_force_call_info_text");
        // Applies to the call's window alone: the variable was taken over from the radar's popup
        // by the second assignment.
        window.PlaceY = 46;                                  // between the pictures and the prices of the cards that come
        // On the map's canvas and not in the popup, so the effect does not depend on the popup
        // staying open.
        rader_particle = particles(canvas_map.Get<Canvas>()!, "radar");

        // The amount is only a text. Changing the "1" passed for the call alters the label and no
        // cost.
        static void price(Image window, string icon, string money, string amount, string info)
        {
            window.Image("what", icon, -215, 60, 120, 120);
            window.Caption(info, 70, 84, 400, 110, 23, wraps: true);
            window.Image("money", $"icons/currency/{money}", 30, -4, 46, 46);
            window.Label("price", amount, 100, -4, 90, 46, 30, color: palette.cream);
        }
    }
}
