/*
 * Shows the present offer as cards and sells from them. Opening switches the game state and starts
 * a routine that fills the boxes, flies the cards in and only then hands out the buttons. A
 * purchase pays, grants the goods and sends its card away; once all cards are out, the popup
 * closes and the game returns to the map or to the cleared battle. cards_routine holds the waiting
 * or flying routine, so that closing can stop it.
 */
namespace Game;

/// <summary>The offer as cards that fly into a popup: in auto-play, on the map, and when it has been called for.</summary>
public sealed partial class box_select_manager
{
    const float row_y = 60;

    // Cards 1 to 5: they come from above and below, and from the sides.
    static readonly Vector2[] card_starts = [default, new(0, 700), new(250, -700), new(-250, -700), new(900, row_y), new(-900, row_y)];
    /// <summary>
    /// Card 1 stands in the middle and the others alternate right and left, so an offer of three,
    /// which uses only the first places, is centred too.
    /// </summary>
    static readonly Vector2[] card_places = [default, new(0, row_y), new(250, row_y), new(-250, row_y), new(500, row_y), new(-500, row_y)];
    static readonly Vector2[] cards_not_shown = [default, default, default, default, new(2000, 700), new(-2000, 700)];

    // ---- set by the scene

    public SceneObject map_supply_pop_obj = null!, player_map_get_chk_pop_btn_obj = null!, box_re_btn_map = null!;
    public Label map_supply_power_text = null!, text_supply_no_get_bottom = null!, box_re_count_text = null!;
    public readonly choice_card[] cards = new choice_card[box_count + 1];

    Button close_btn = null!;
    Routine cards_routine;

    /// <summary>
    /// lay_out fills the cards from 1 on, so place 0 is null and has to be skipped. box_re_click
    /// asks this, so that no reroll refills a card that is on its way out.
    /// </summary>
    bool any_card_leaves => cards.Skip(1).Any(static card => card.box_out_bool);

    // ---- opening

    /// <summary>In auto-play the victory is seen first.</summary>
    IEnumerator<Wait> map_supply_pop_open_delay_corou()
    {
        yield return wait_1;
        yield return wait_05;
        yield return win_show.is_seen;
        if (!has_left) map_supply_pop_open();
    }

    /// <summary>
    /// Asked when an offer is presented and again after the waits of the delayed opening, because
    /// the squad may have moved on in between.
    /// </summary>
    static bool has_left => game_state is states.battle_out or states.battle_clear_out or states.map;

    void map_supply_pop_open()
    {
        game_state = states.map_supply;
        ui.control_stop();
        ui.canvas_control_ui.Active = false;
        player_map_get_chk_pop_btn_obj.Active = achieve_script.hunter_map_now_btn_bool && game.man_5_string == "";
        text_supply_no_get_bottom.Text = "";
        map_supply_power_text.Color = color_white;
        map_supply_pop_obj.Active = true;
        map_supply_pop_power_point_set();
        close_btn.TakesFocus = false;                        // else a key closes what is only just flying in
        close_btn.Opacity = 0;
        cards_routine = StartRoutine(map_supply_view_corou());
    }

    /// <summary>
    /// Runs on opening, after the boxes are filled and after each purchase. The call after filling
    /// is the one that sees the new prices; the later ones turn a price red as soon as the
    /// remaining points no longer reach it.
    /// </summary>
    void map_supply_pop_power_point_set()
    {
        map_supply_power_text.Text = game.map_manager_map_script.map_power_point_text.Text = game.power_point_now.ToString();
        for (int i = 1; i <= show_num; i++)
        {
            bool is_affordable = boxes[i].cost <= game.power_point_now;
            cards[i].text_cost.Color = is_affordable ? color_white : color_red;
            cards[i].select_map_supply_btn.Get<Button>()!.TakesFocus = is_affordable || boxes[i].is_free;        // keys go on to what can be had
        }
    }

    IEnumerator<Wait> map_supply_view_corou()
    {
        const float slide_rate = 5, settled = 2;
        sounds.robot_rise_play();
        supplies.supply_item_get_count();
        // The flag is cleared right after it is used, otherwise the next ordinary offer would be
        // charged and forced as well.
        if (force_box_show_bool) supplies.delete_ad_pp();    // a point was paid for this offer
        force_box_show_bool = false;
        // Cards beyond show_num are filled too, but placed far off to the side, where cards_move
        // does not touch them.
        for (int i = 1; i <= box_count; i++)
        {
            box_set(boxes[i]);
            cards[i].fill(boxes[i]);
            cards[i].RectTransform.Place = i <= show_num ? card_starts[i] : cards_not_shown[i];
            // Number keys follow the places from left to right, not the card numbers. With five
            // cards, card 5 at -500 gets 1, card 1 in the middle gets 3 and card 4 at 500 gets 5.
            int from_left = Enumerable.Range(1, show_num).Count(other => card_places[other].X <= card_places[i].X);
            cards[i].select_map_supply_btn.Get<Button>()!.Keys = [Key.D0 + from_left];
        }
        map_supply_pop_power_point_set();

        // Card 1 is the measure for all: it falls from 700 toward 60, and the loop ends once it is
        // below 62.
        for (; cards[1].RectTransform.PlaceY >= row_y + settled; cards_move(slide_rate * Time.Delta)) yield return Wait.NextFrame;
        cards_move(1);
        foreach (choice_card card in shown_cards) card.select_map_supply_btn.Active = true;
        close_btn.TakesFocus = true;
        close_btn.Opacity = 1;
    }

    IEnumerable<choice_card> shown_cards => cards.Skip(1).Take(show_num);

    void cards_move(float share)
    {
        for (int i = 1; i <= show_num; i++) cards[i].RectTransform.Place = Ease.Toward(cards[i].RectTransform.Place, card_places[i], share);
    }

    // ---- buying

    /// <summary>The picture is as good as the price below it.</summary>
    void card_click(int box_num)
    {
        // The price button is switched on only when the flight is over, so its state also decides
        // whether the picture can be clicked.
        if (cards[box_num].select_map_supply_btn.Active) map_supply_select_click(box_num);
    }

    public void map_supply_select_click(int box_num)
    {
        text_supply_no_get_bottom.Text = "";
        choice_box box = boxes[box_num];
        // The order of the checks matters: a free box goes to the ad popup before points or room
        // are looked at, and lack of points is reported before lack of room. Nothing is paid until
        // all three are passed.
        if (box.is_free) game.ad_manager_ad_script.supply_ad_pop_open(box_num, "map", box.what_string);
        else if (game.power_point_now < box.cost) map_supply_pop_obj.StartRoutine(power_point_no_corou());
        else if (!has_place_for(box))
        {
            text_supply_no_get_bottom.Caption = "text_supply_no_get_string";
            sounds.warning_sound_play();
        }
        else
        {
            // Paid before card_leave, which repaints the other prices by the points that are left.
            // With 4 points, buying for 3 turns a price of 2 red.
            ui.power_point_plus(-box.cost);
            sounds.skill_act_play();
            if (box.is_supply) supplies.supply_insert(box.what_string);
            else friend_lvup_start(box.what_string);
            card_leave(box_num);
        }
    }

    IEnumerator<Wait> power_point_no_corou()
    {
        sounds.warning_sound_play();
        for (int blink = 0; blink < 2; blink++)
        {
            map_supply_power_text.Color = color_red;
            yield return wait_01;
            map_supply_power_text.Color = color_white;
            yield return wait_01;
        }
    }

    void card_leave(int box_num)
    {
        map_supply_pop_power_point_set();
        // The card calls box_all_out_chk back, so the last one to go closes the popup.
        cards[box_num].leave(card_places[box_num].X, box_all_out_chk);
    }

    void box_all_out_chk()
    {
        if (cards.Skip(1).All(static card => card.is_out)) map_supply_pop_close();
    }

    // ---- closing

    /// <summary>It keeps Escape from what lies around also as long as it cannot be seen.</summary>
    void close_click()
    {
        // TakesFocus doubles as the sign that the cards have landed: it is off from opening until
        // the end of the flight.
        if (close_btn.TakesFocus) map_supply_pop_close();
    }

    public void map_supply_pop_close()
    {
        sounds.score_up_play();
        // Closing by other code may come in mid-flight; without this the routine could go on to
        // switch on buttons in a closed popup.
        cards_routine.Stop();
        map_supply_pop_obj.Active = false;
        map_script map = game.map_manager_map_script;
        // The map is asked first, so an offer opened over it leads back there even when the battle
        // behind it is cleared.
        if (map.canvas_map.Active)
        {
            game_state = states.map;
            ui.canvas_control_ui.Active = false;
            map.map_rotation_particle_chk();
            if (supplies.supply_get_string[1..(squad_slots + 1)].All(static supply => supply != "")) game.achieve_manager_achieve_script.day_achieve_ok();
        }
        else if (ui_script.battle_clear_bool)
        {
            game_state = states.battle;
            ui.canvas_control_ui.Active = true;
            ui.clear_btn_show();
        }
    }
}
