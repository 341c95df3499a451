/*
 * Runs the shop screen: opening it, stepping back through its popups, leaving it for the bag or
 * the drones, and passing taps on to the two box counters. The counters do the buying but use this
 * object to run their routines and share item_get_ani_bool with it, which they raise while boxes
 * open. Purchases go through is_online, and those of boxes through is_signed_in too. Both checks
 * open their own popup on failure, so callers simply return.
 */
namespace Game;

/// <summary>
/// The shop turns gems, gold and free tickets into boxes of gear and drones, gold and iron, room for more, and new
/// hunters. All of it is paid with what the game itself gives.
/// </summary>
public sealed partial class shop_script : screen_script
{
    // ---- set by the layout

    public SceneObject canvas_shop = null!;
    public ScrollView shop_list = null!;
    public SceneObject shop_item_chk_pop = null!, shop_drone_chk_pop = null!;
    public item_card item_chk_card = null!, drone_chk_card = null!;

    /// <summary>They shimmer in turns.</summary>
    public Image[] shines = [];

    public readonly item_boxes item_boxes;
    public readonly drone_boxes drone_boxes;

    /// <summary>Boxes are being opened: the player cannot leave or buy more until they are.</summary>
    public bool item_get_ani_bool;

    public shop_script()
    {
        // Each counter gets the shop itself, because it starts routines on it and sets its lock.
        item_boxes = new(this);
        drone_boxes = new(this);
    }

    // ---- what every purchase asks first

    public static bool is_online()
    {
        // Not a plain question: a failed check also opens the connection popup, so ask only when
        // the player has just tried something.
        if (!db_script.online_chk_bool) game.db_manager_db_script.network_connect_pop_open();
        return db_script.online_chk_bool;
    }

    public static bool is_signed_in()
    {
        // The id is checked afresh before it is compared; the value "x" counts as not signed in.
        game.db_manager_db_script.googld_id_x_chk();
        bool known = option_script.google_id_code != "x";
        if (!known) game.google_no_pop_open();
        return known;
    }

    // ---- the screen

    public void canvas_shop_open()
    {
        sounds.score_up_play();
        game.db_manager_db_script.googld_id_x_chk();
        if (!is_online()) return;

        game_state = states.shop;
        canvas_shop.Active = true;
        // Clears popups, pending second taps and the opening lock in one go, so that a visit
        // starts with nothing half done.
        item_boxes.pop.Active = drone_boxes.pop.Active = one_more_inven_obj.Active = one_more_storage_obj.Active = friend_get_pop_obj.Active = item_get_ani_bool = false;
        expand_set();
        item_boxes.btn_set();
        drone_boxes.btn_set();
        shop_list.NormalizedPosition = new(0, 1);
        StartRoutine(box_shine_start_corou());
    }

    /// <summary>One step back: closes what is on top, and at last the shop.</summary>
    public void canvas_shop_close()
    {
        sounds.score_up_play();
        // While boxes are opening the tap is heard but does nothing, which keeps the popup up
        // until the opening routine frees the lock.
        if (item_get_ani_bool) return;

        game_state = states.shop;
        // The order is from top to bottom: a close-up lies over the box popup it came from, so it
        // has to go first. One tap closes one layer, and the shop is left only when none is open.
        if (shop_item_chk_pop.Active) shop_item_chk_pop.Active = false;
        else if (shop_drone_chk_pop.Active) shop_drone_chk_pop.Active = false;
        else if (drone_boxes.pop.Active) drone_boxes.close();
        else if (item_boxes.pop.Active) item_boxes.close();
        else if (shop_gold_buy_pop.Active) shop_gold_buy_pop.Active = false;
        else if (friend_get_pop_obj.Active) friend_get_pop_obj.Active = false;
        else shop_leave();
    }

    void shop_leave()
    {
        map_script map = game.map_manager_map_script;
        // The shop can be entered from the map or from home, and the canvas still active
        // underneath tells which.
        game_state = map.canvas_map.Active ? states.map : states.home;
        canvas_shop.Active = false;
        if (map.canvas_map.Active) map.map_rotation_particle_chk();
    }

    public void shop_inven_click()
    {
        sounds.score_up_play();
        if (item_get_ani_bool) return;

        game_state = states.inven;
        canvas_shop.Active = false;
        game.inven_manager_inven_script.inven_open();
        // An open box popup has hidden the top bar, and this way out skips its close, so the bar
        // is brought back here.
        game.iron_dna_top_show(true);
    }

    public void shop_drone_click()
    {
        sounds.score_up_play();
        if (item_get_ani_bool) return;

        game_state = states.drone;
        // The popups are shut along with the canvas, as this jump does not pass through
        // canvas_shop_close.
        canvas_shop.Active = shop_drone_chk_pop.Active = drone_boxes.pop.Active = false;
        ui.canvas_open("drone");
        game.iron_dna_top_show(true);
    }

    IEnumerator<Wait> box_shine_start_corou()
    {
        // Ends by itself in the first frame after the shop canvas is switched off.
        for (float time = 0; canvas_shop.Active; time += Time.Delta)
        {
            // Each image runs half of 1 / a_second ahead of the one before it; at one pulse a
            // second the second image would be 0.5 seconds ahead.
            for (int i = 0; i < shines.Length; i++)
                shines[i].Color = Color.White.WithAlpha(soft_pulse.between(0.6f, 0.5f, time + i / (2 * soft_pulse.a_second)));
            yield return Wait.NextFrame;
        }
    }

    /// <summary>Too little money for this one.</summary>
    public static IEnumerator<Wait> gem_no_corou(Label price)
    {
        // Three red flashes with two white gaps, ending on white. That is the colour btn_set gives
        // to a price that is not free, and only such a price can be refused.
        for (int flash = 0; flash < 3; flash++)
        {
            price.Color = color_red;
            yield return wait_01;

            price.Color = color_white;
            if (flash < 2) yield return wait_01;
        }
    }

    // ---- boxes

    public void shop_item_get_pop_open(string what) => item_boxes.open(what);
    public void shop_drone_get_pop_open(string what) => drone_boxes.open(what);
    public void item_get_start(int num) => item_boxes.buy(num);
    public void drone_get_start(int num) => drone_boxes.buy(num);

    /// <summary>A closer look at what a box held.</summary>
    public void item_chk_pop_open(int box)
    {
        // An empty result means no box has filled that place yet, so the tap is ignored. The
        // card's own answer decides whether the popup shows.
        if (item_boxes.results[box] != "") shop_item_chk_pop.Active = item_chk_card.show(item_boxes.results[box]);
    }

    public void drone_chk_pop_open(int box)
    {
        // Unlike the look at gear, this one also asks for sign-in and connection, and may open
        // their popups instead.
        if (!is_signed_in() || !is_online() || drone_boxes.results[box] == "") return;

        shop_drone_chk_pop.Active = true;
        drone_chk_card.show(drone_facts.of(drone_boxes.results[box]));
    }

    public void item_chk_pop_close() => shop_item_chk_pop.Active = false;
    public void drone_chk_pop_close() => shop_drone_chk_pop.Active = false;
}
