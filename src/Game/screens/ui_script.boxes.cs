/*
 * Brings boxes onto the field, opens them and lets their contents fall. A box drops in through
 * box_drop_in and hops in box_show_corou; box_open then looks at the name of the box under the
 * leader and either starts box_open_corou, opens the popup for a better box, or hands over to
 * another part of the game. Paying in the popup renames the box and opens it by the same routine.
 * The name of the object thus decides contents, picture and what follows, and an enabled collider
 * marks a box that may be opened.
 */
namespace Game;

/// <summary>The boxes that end a battle or stand in a stage: how they drop in, open, and pour out what they hold.</summary>
public sealed partial class ui_script
{
    /// <summary>
    /// One box serves for each drop: a new one takes over its name, picture and place.
    /// </summary>
    public stage_box box_obj = null!;                        // set by the layout
    /// <summary>
    /// box_open works on this and takes no argument, so whoever opens a box by code has to set it
    /// first.
    /// </summary>
    public SceneObject? box_open_select_obj;                 // what the leader stands on

    Routine box_item_show()
    {
        // The name settles what falls out later, while the closed picture goes by clear_box_int.
        // For a number not listed the stage lends its name, and the number still has to be an
        // index of sprite_img.
        string name = clear_box_int switch
        {
            1 => is_hard ? "item_b" : "item_c",
            2 => "item_b",
            3 => "item_a",
            4 => "item_s",
            item_ss => "item_ss",
            power_up => "power_up",
            _ => stage,
        };
        return box_drop_in(name, name == "power_up" ? pictures.box_power_SpriteRenderer : pictures.box_sprite.sprite_img[clear_box_int]);
    }

    Routine box_drop_in(string name, Picture closed)
    {
        box_obj.show(name, closed);
        // y and z are the same, a rule that the hop keeps in each step.
        box_obj.Object.Position = new(game.camera_obj.X, -50, -50);
        sounds.dash_sound_play();
        // The routine is handed back so that a caller can wait for the landing or, like
        // team_lv_wave_clear, go on at once.
        return StartRoutine(box_show_corou(box_obj.Object));
    }

    /// <summary>A wave of a team-level battle is won: any box may come.</summary>
    public IEnumerator<Wait> team_lv_wave_clear()
    {
        // Also what box_show_corou asks for before it opens a box in auto-play, so it has to be
        // set before the drop.
        battle_clear_bool = true;
        player_control_script.shot_btn_enter_bool = player_control_script.control_enter_bool = false;
        monster_arrow_right_bool = monster_arrow_left_bool = false;
        if (achieve_script.magnet_bool) control.item_get_col_clear_expand();

        (string name, int closed) = Rng.Range(0, 10) switch
        {
            1 or 2 => ("dna_box", 13),
            3 or 4 => ("iron_box", iron_box),
            5 or 6 => ("gold_box", gold_box),
            7 or 8 => ("hp_box", 14),
            _ => Rng.Range(0, 10) switch { 0 => ("item_a", 3), <= 3 => ("item_b", 2), _ => ("item_c", 1) },
        };
        // closed has to be the same index that open_picture gives for the name, 13 for dna_box for
        // example, or the box would change its kind as it opens.
        box_drop_in(name, pictures.box_sprite.sprite_img[closed]);
        yield return wait_1;

        // Asked after the wait, as the fight may have ended in the meantime.
        if (is_fighting) game_state = states.battle;
    }

    /// <summary>It hops up and lands; in auto-play it then opens by itself.</summary>
    public IEnumerator<Wait> box_show_corou(SceneObject select_box)
    {
        Collider collider = select_box.Get<Collider>()!;
        // The steps add up to 47. The same ones in reverse bring it down, so a box at -50 rises to
        // -3 and lands on -50 again.
        int[] hop = [16, 12, 8, 5, 3, 2, 1];
        // box_open turns away a box whose collider is off, so none can be opened in the air.
        collider.Enabled = false;
        foreach (int step in hop)
        {
            rise(step);
            yield return wait_0016;
        }
        yield return wait_01;
        foreach (int step in hop.Reverse())
        {
            rise(-step);
            yield return wait_0016;
        }
        collider.Enabled = true;
        if (!battle_clear_bool || !map_script.auto_on_off_bool || game_state != states.battle) yield break;

        yield return wait_05;
        // Asked a second time, since the player may have left the battle during the wait.
        if (game_state != states.battle) yield break;

        box_open_select_obj = select_box;
        box_open();

        void rise(int step) => select_box.Position = new(select_box.X, select_box.Y + step, select_box.Y + step);
    }

    public void box_obj_all_hide()
    {
        box_obj.Object.Active = false;
        game.box_select_manager_script.box_obj_hide();
        // Entry 0 is left out; the hiding begins with 1.
        foreach (box_hit_script crate in game.bg_obj_bg_manager.box_obj_box_hit_script[1..]) crate.Object.Active = false;
    }

    // ---- the button that opens what the leader stands on

    public void battle_btn_show()
    {
        // The counterpart of select_btn_show: shot and select button take turns, so each method
        // sets both.
        battle_shot_btn.Active = clear_home_key.Active = true;
        battle_select_btn_set.Active = false;
    }

    public void select_btn_show()
    {
        // The shot button goes away below, and a press held at this moment must not count on as a
        // shot.
        player_control_script.shot_btn_enter_bool = false;
        battle_shot_btn.Active = clear_home_key.Active = false;              // the key opens
        battle_select_btn_set.Active = true;

        // Under the thumb of those who drag the sticks; else in the middle, where the way on waits, and clear of what is offered.
        bool has_thumb = control.variableJoystick_shot.IsOnScreen;
        Element place = battle_select_btn_set.Get<Element>()!;
        place.Anchor = has_thumb ? Anchor.BottomRight : Anchor.Bottom;
        // A heap can be searched from afar, and some boxes cost too much: where the way on is shown, both have to be seen.
        bool is_aside = stage == "search" || clear_home_btn.Active;
        // Three cases: with a stick on the screen (-190, 178) from the lower right corner; without
        // one (-268, 94) from the bottom when something else needs the middle, and (0, 92) when
        // nothing does.
        place.Place = has_thumb ? new(-190, 178) : is_aside ? new(-268, 94) : new(0, 92);
    }

    public void box_open()
    {
        // No box, or one whose collider is off because it hops or has been opened: the press does
        // nothing. A second press on the same box ends here.
        if (box_open_select_obj is not { } box || box.Get<Collider>() is { Enabled: false }) return;

        switch (box.Name)
        {
            case "exit":
                canvas_battle_clear_click();
                battle_btn_show();
                break;
            case "re_supp":
                game.box_select_manager_script.box_re_click();
                break;
            // Matches eleven fixed letters and one more, so "select_box_3" gives 3, while
            // "select_box_12" is too long and would go to the default.
            case ['s', 'e', 'l', 'e', 'c', 't', '_', 'b', 'o', 'x', '_', var digit]:
                choice_box_open(box.Name, digit - '0');
                break;
            case "search_dummy":
                clear_btn_put_off();
                game.artifact_manager_script.search_click();
                break;
            case "item_s_gem" or "item_s_ad" or "item_s_gold":
                // "item_s_gem" becomes "item_gem", and below "item_pp_gold" becomes "pp_gold":
                // kind, underscore, price, the form box_open_pop_click takes apart.
                box_open_pop_open(box.Name.Replace("item_s", "item"));
                break;
            case "item_pp_gem" or "item_pp_ad" or "item_pp_gold":
                box_open_pop_open(box.Name.Replace("item_pp", "pp"));
                break;
            default:
                StartRoutine(box_open_corou(box));
                // Called without waiting for the contents, so the leader can shoot again while
                // they pour out.
                battle_btn_show();
                break;
        }
    }

    static void choice_box_open(string name, int number)
    {
        box_select_manager boxes = game.box_select_manager_script;
        choice_box box = boxes.boxes[number];
        ui.clear_btn_make_room();
        // A free box asks for an ad first; any other is dropped at once by its name.
        if (box.is_free) game.ad_manager_ad_script.supply_ad_pop_open(number, "battle", box.what_string);
        else boxes.select_drop(name);
    }

    public IEnumerator<Wait> box_open_corou(SceneObject box, bool bought = false)
    {
        clear_btn_put_off();
        string name = box.Name;
        // True for boxes with gear, which means any name but these five; a new kind of box counts
        // as gear until it is added here.
        bool item_box_chk_bool = name is not ("gold_box" or "iron_box" or "power_up" or "dna_box" or "hp_box");
        yield return items.pour(box_contents_corou(box, item_box_chk_bool, bought));
        // The pouring takes time, and if the player is on the way out or in by then, nothing more
        // may be shown.
        if (is_leaving || entry.Running) yield break;

        bool is_money_stage = stage is "gold_box" or "iron_box";
        // Whether the way on may be shown. A gold_box in the stage gold_box says yes, a dna_box
        // anywhere no, and gear says yes if monster_show_bool is set and the stage is not an item
        // stage. Those stages get the button further down, after the choice boxes, so it is not
        // started twice.
        bool was_all = item_box_chk_bool
            ? bg_manager.monster_show_bool && stage is not ("item_box" or "item_box_2")
            : is_money_stage && name is not ("power_up" or "hp_box");
        if (was_all) StartRoutine(clear_btn_show_delay());
        if (name == "power_up" && is_map_battle && !is_money_stage && bg_manager.monster_show_bool) game.box_select_manager_script.box_show("lvup");
        if (game_state != states.battle || stage is not ("item_box" or "item_box_2")) yield break;

        choice_boxes_show();
        StartRoutine(clear_btn_show_delay());
    }

    IEnumerator<Wait> box_contents_corou(SceneObject box, bool item_box_chk_bool, bool bought)
    {
        // Off before the first wait, so that box_open refuses the box from here on.
        box.Get<Collider>()!.Enabled = false;
        sounds.item_equip_play();
        // The steps add up to 0, so the box shakes and ends where it stood.
        foreach (int step in (int[])[2, -4, 4, -4, 4, -4, 4, -2])
        {
            box.X += step;
            yield return wait_0033;
        }

        sounds.box_open_play();
        box.Find("box_sprite")!.Get<Sprite>()!.Picture = open_picture(box.Name);
        drop(box.Name);
        if (item_box_chk_bool)
        {
            // Each round may come to nothing, as extra_drop gives "" at times, so the count is of
            // tries and not of things.
            for (int chk_int = Rng.Range(2, 5); chk_int > 0; chk_int--)
            {
                string extra = extra_drop(box.Name);
                if (extra != "") drop(extra);
                yield return wait_01;
            }
            // With 0 there is no artifact at all, and the check in front keeps an empty range from
            // being drawn.
            int one_in = battle_mode.now.artifact_one_in;
            if (one_in > 0 && Rng.Range(0, one_in) == 0) game.artifact_manager_script.artifact_drop();
        }
        // These four pour a stream after their first drop: "gold_box" becomes "gold", and
        // "power_up" stays as it is. An hp_box leaves it at the one drop.
        if (box.Name is "gold_box" or "iron_box" or "dna_box" or "power_up")
            yield return items.pour(box_drop_many_corou(box.WorldPosition, box.Name.Replace("_box", ""), bought));

        void drop(string what) => items.item_drop(what, box.WorldPosition.X, box.WorldPosition.Y, box.WorldPosition.Z, bought);
    }

    /// <summary>A stream of pickups, the richer the later the zone.</summary>
    static IEnumerator<Wait> box_drop_many_corou(Vector3 drop_pos, string what, bool bought)
    {
        const int most = 15, most_power = 4, bonus = 2;
        // The cap applies to the draw and not to the bonus: in a late zone a draw of 18 becomes
        // 15, and a map_gold_plus_int of 3 still adds 6, which makes 21. power_up takes the last
        // line, with a cap of 4 and no bonus.
        int drop_many_max = what switch
        {
            "gold" => Math.Min(most, Rng.Range(6, zone_now_int + 10)) + bonus * achieve_script.map_gold_plus_int,
            "iron" => Math.Min(most, Rng.Range(3, zone_now_int + 5)) + bonus * achieve_script.map_iron_plus_int,
            "dna" => Math.Min(most, Rng.Range(3, zone_now_int + 5)) + bonus * achieve_script.map_dna_plus_int,
            _ => Math.Min(most_power, Rng.Range(1, zone_now_int + 2)),
        };
        if (what != "power_up") drop_many_max = battle_mode.now.box_pickups(drop_many_max);
        yield return wait_01;

        int chk_int = 0;
        // Counted after the drop, so one pickup falls even if the mode has brought the number down
        // to 0.
        do
        {
            items.item_drop(what, drop_pos.X, drop_pos.Y, drop_pos.Z, bought);
            yield return wait_005;
        }
        while (++chk_int < drop_many_max);
    }

    static Picture open_picture(string box)
    {
        // Names without a line of their own, item_c among them, get picture 1.
        return box == "power_up" ? pictures.box_power_open_SpriteRenderer : pictures.box_open_sprite.sprite_img[box switch
        {
            "item_b" => 2,
            "item_a" => 3,
            "item_s" => 4,
            "item_ss" => item_ss,
            "gold_box" => gold_box,
            "iron_box" => iron_box,
            "dna_box" => 13,
            "hp_box" => 14,
            _ => 1,
        }];
    }

    /// <summary>What else falls out of a box with gear; mostly money, sometimes a second item.</summary>
    static string extra_drop(string box)
    {
        // The cases under 0 are tried from the top: outside a map battle it is item_c, for item_s
        // a roll between item_s and item_a, and else the same kind again. Draws of 1 and from 13
        // up reach the default, which gives something lesser, or nothing for an item_c.
        switch (Rng.Range(0, 20))
        {
            case 0 when !is_map_battle: return "item_c";
            case 0 when box == "item_s": return Rng.Range(0, 100) < supply_script.magic_item_chance ? "item_s" : "item_a";
            case 0: return box;
            case 2 or 3 or 4 or 11: return "gold";
            case 5 or 6 or 7 or 12: return "iron";
            case 8 or 9 or 10: return "dna";
            default:
                return box switch
                {
                    "item_b" => "item_c",
                    "item_a" => Rng.Range(0, 2) == 0 ? "item_b" : "item_c",
                    "item_s" or "item_ss" => Rng.Range(0, 3) switch { 0 => "item_a", 1 => "item_b", _ => "item_c" },
                    _ => "",
                };
        }
    }

    // ---- better boxes for a price

    const int box_gem_price = 300, box_gold_price = 3000;

    public SceneObject box_open_pop_price_gem = null!, box_open_pop_price_gold = null!, box_open_pop_price_ad = null!;      // set by the scene
    string box_open_what = "";
    SceneObject? box_open_pop_box;                           // a dash may carry the leader off it while the popup asks

    /// <param name="what">The better box, "item" or "pp", and its price: "gem", "gold" or "ad" for a free one.</param>
    public void box_open_pop_open(string what)
    {
        box_open_what = what;
        // Kept apart from box_open_select_obj, which may change or become null before the player
        // has decided.
        box_open_pop_box = box_open_select_obj;
        box_open_pop.Active = true;
        canvas_control_ui.Active = false;
        sounds.score_up_play();
        box_open_pop_price_gem.Active = what.EndsWith("gem", StringComparison.Ordinal);
        box_open_pop_price_gold.Active = what.EndsWith("gold", StringComparison.Ordinal);
        box_open_pop_price_ad.Active = what.EndsWith("ad", StringComparison.Ordinal);
        // The free offer puts the frame on its own button; for the two that cost something
        // lead_back decides.
        if (box_open_pop_price_ad.Active) Focus.LeadTo(box_open_pop.Find("shop_box_1_btn_text")!.Get<Button>()!);
        else lead_back(box_open_pop);
        control_stop();
    }

    public void box_open_pop_close()
    {
        sounds.score_up_play();
        box_open_pop.Active = false;
        canvas_control_ui.Active = true;
    }

    public void box_open_pop_pay() => box_open_pop_click(box_open_what);

    /// <summary>
    /// Takes "item_gem" apart into item_s and "gem", and "pp_gold" into power_up and "gold".
    /// </summary>
    public void box_open_pop_click(string what)
    {
        string better = what.StartsWith("pp", StringComparison.Ordinal) ? "power_up" : "item_s";
        switch (what[(what.IndexOf('_') + 1)..])
        {
            // The case with the condition has to come before the plain one. It turns away totals
            // below the price, so exactly 300 is enough, and it leaves the popup open.
            case "gem" when game.gem_total < box_gem_price:
                game.gem_no();
                break;
            case "gem":
                better_box_open(better);
                game.gem_spend(box_gem_price);
                game.db_manager_db_script.db_gem_use(better == "power_up" ? "clear_pp_box_300" : "clear_item_box_300");
                break;
            case "gold" when game.gold_total < box_gold_price:
                game.gold_no();
                break;
            case "gold":
                better_box_open(better);
                game.gold_plus(-box_gold_price);
                break;
            // Nothing opens yet: ad_what_string remembers which box was meant, and box_open_ad_ok
            // reads it.
            default:
                ad_script.ad_what_string = better == "power_up" ? "box_open_pp_ad" : "box_open_s_ad";
                game.ad_manager_ad_script.ad_show();
                break;
        }
    }

    public void box_open_ad_ok()
    {
        string better = ad_script.ad_what_string == "box_open_pp_ad" ? "power_up" : "item_s";
        // Read first and then emptied, so the same ad does not stand for a second box.
        ad_script.ad_what_string = "";
        better_box_open(better);
    }

    void better_box_open(string better)
    {
        box_open_pop_close();
        if (box_open_pop_box is not { } box) return;

        // The new name has to be there before the routine starts, as that reads it for the
        // contents, the opened picture and what is shown afterwards.
        box.Name = better;
        StartRoutine(box_open_corou(box, bought: true));
    }
}
