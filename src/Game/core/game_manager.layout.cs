/*
 * Builds the interface this class keeps for every screen and stores the created objects in fields,
 * which the popup methods later switch on and off. lay_out puts the money counters on the given
 * canvas, the system popups, the gift popup and the black cover on layers of their own. Those
 * fields are null until it has run, so it must come before any method that opens a popup.
 */
namespace Game;

/// <summary>The money at the top of every screen, the popups that may open anywhere, and the black cover.</summary>
public sealed partial class game_manager
{
    public override void lay_out(Canvas canvas)
    {
        money_layout(canvas);

        Canvas pops = layer("pops", layers.system);
        (game_network_pop, network_btn_1, network_btn_2, network_wait_obj) = waiting_pop(pops, "game_network_pop",
            "network_pop_title", "network_pop_info_text", new("network_pop_btn_restart_text", "green", network_click, Key.Enter), new("close_string", "blue", network_pop_close, Key.Escape));
        (google_no_pop, google_no_btn_1, google_no_btn_2, google_wait_obj) = waiting_pop(pops, "google_no_pop",
            "google_login_pop_title", "google_login_pop_info_text", new("google_login_pop_btn_restart_text", "green", google_no_pop_restart_click, Key.Enter), new("close_string", "blue", google_no_pop_close, Key.Escape));

        (game_v_pop, Image window) = pop(pops, "game_v_pop", 640, 320, "game_v_pop_title",
            new("game_v_pop_btn_text", "green", game_v_click, Key.Enter), new("close_string", "blue", game_v_pop_close, Key.Escape));
        // window is reused for each popup, so its text has to be added before the next call to pop
        // replaces it.
        message(window, "game_v_pop_info_text");

        (game_quit_pop, window) = pop(pops, "game_quit_pop", 600, 310, "quit_pop_title",
            new("quit_pop_btn_yes_text", "red", game_quit_click, Key.Enter), new("close_string", "blue", game_quit_pop_close, Key.Escape));
        message(window, "quit_pop_info_text");

        (force_restore_pop, window) = pop(pops, "force_restore_pop", 700, 320, "",
            new("confirm_string", "green", force_restore_start, Key.Enter), new("close_string", "blue", force_restore_pop_close, Key.Escape));
        // The title is empty here; this wrapped caption carries all the text of the window.
        window.Caption("force_restore_pop_text", 0, 50, 620, 120, 26, wraps: true);

        event_layout(layer("event_gift", layers.pop));

        Canvas black = layer("black", layers.black);
        control_dummy_obj = hidden(black.Cover("control_dummy", Color.Clear));
        // One image serves both Visuals.Curtain and all_black_obj_Image, and all_black_obj is its
        // object, so a change through one of them shows in the others.
        Visuals.Curtain = all_black_obj_Image = black.Cover("all_black", Color.Black);
        all_black_obj = hidden(all_black_obj_Image);
    }

    /// <summary>
    /// The top row runs leftwards in steps of 186: -180, -366, -552, -738. The battle counters for
    /// iron and DNA have labels of their own, so updating iron_text does not change
    /// iron_battle_text.
    /// </summary>
    void money_layout(Canvas bar)
    {
        Button options = bar.Button("option_btn", "icons/symbol/gear", option_click, -46, -42, 52, 52, anchor: Anchor.TopRight, keys: Key.Escape);
        // Escape also closes the popups and the stone panel, so this button takes its keys last;
        // otherwise Escape could open the options instead of closing what is open.
        options.KeysLast = true;
        option_btn = options.Object;
        (gem_total_obj, gem_text) = counter(bar, "gem", -180, -42, Anchor.TopRight);
        (gold_total_obj, gold_text) = counter(bar, "gold", -366, -42, Anchor.TopRight);
        (iron_total_obj, iron_text) = counter(bar, "iron", -552, -42, Anchor.TopRight);
        (dna_total_obj, dna_text) = counter(bar, "dna", -738, -42, Anchor.TopRight);
        (stone_total_obj, stone_text) = counter(bar, "stone", 400, -99, Anchor.Top);
        (iron_total_battle_obj, iron_battle_text) = counter(bar, "iron", -120, -150, Anchor.TopRight);
        (dna_total_battle_obj, dna_battle_text) = counter(bar, "dna", -120, -206, Anchor.TopRight);
        // Both start inactive, so whatever shows them has to switch them on.
        iron_total_battle_obj.Active = dna_total_battle_obj.Active = false;

        Image info = bar.Panel("stone_info", 400, -186, 380, 110, "ui/panel/card", Anchor.Top);
        info.Caption("stone_info_text", 0, 0, 340, 90, 20, color: night, wraps: true);
        // The button sits on the panel itself, so a click anywhere on it closes it, as Escape
        // does; the stone counter gets a button below to open it.
        Button close = info.Object.Add<Button>();
        close.Bind(stone_info_obj_close);
        close.Keys = [Key.Escape];
        stone_info_obj = hidden(info);
        stone_total_obj.Add<Button>().Bind(stone_info_obj_open);
    }

    void event_layout(Canvas canvas)
    {
        (event_pop, Image window) = rising_pop(canvas, "event_pop", event_below, 640, 400);
        Image strip = window.Image("title", "ui/panel/title", 0, 194, 520, 66);
        event_info_text = strip.Caption("event_info_text", 0, 3, 480, 52, 28);
        // These places are the indexes event_pop_open uses for event_gift: 0 gems, 1 DNA, 2 gear,
        // 3 drones. Changing one side alone would show or hide the wrong tile.
        event_gem_text = content(0, "gem");
        event_dna_text = content(1, "dna");
        event_item_text = content(2, "ticket_item");
        event_drone_text = content(3, "ticket_drone");
        // footer returns one button per choice, and there is a single choice here. Its object is
        // kept because event_pop_click reads its Active flag.
        event_get_btn = footer(window, new choice("ad_pop_supply_ok_btn_text", "green", event_pop_click, Key.Enter))[0].Object;
        // Confetti plays when the window arrives, the second effect when the gift is taken.
        event_ParticleSystem = effect(window, "confetti");
        event_get_ParticleSystem = effect(window, "upgrade_yellow", 0, 30);

        // Stores the tile's object in event_gift and returns its amount label. The X of 0 is
        // provisional, as event_pop_open moves each shown tile. The icon name is also the file
        // name: "gem" loads "icons/currency/gem".
        Label content(int place, string icon)
        {
            Element box = window.Group(icon, 0, 40, 140, 180);
            event_gift[place] = box.Object;
            box.Image("icon", $"icons/currency/{icon}", 0, 20, 116, 116).KeepsShape = true;
            return box.Label("amount", "", 0, -58, 140, 44, 32, color: cream);
        }
    }

    void option_click() => ui_manager_ui_script.canvas_open("option");

    /// <summary>A wheel takes the place of its two buttons while the game tries.</summary>
    static (SceneObject pop, SceneObject go, SceneObject close, SceneObject wait) waiting_pop(Canvas canvas, string name, string title, string info, choice go, choice close)
    {
        (SceneObject cover, Image window) = pop(canvas, name, 640, 340, title);
        message(window, info, 40);
        Button[] buttons = footer(window, go, close);
        // The order is popup, go, close, wheel, and callers unpack it by position. All four have
        // the same type, so a swap would compile and network_wait or google_no_wait would then
        // toggle the wrong objects.
        return (cover, buttons[0].Object, buttons[1].Object, spinner(window, 0, -95));
    }
}
