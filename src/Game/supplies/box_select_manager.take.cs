namespace Game;

/// <summary>Taking a box, and what a level-up does.</summary>
public sealed partial class box_select_manager
{
    /// <summary>The leader takes the box at which it stands. What was in it falls to the ground and works when it is picked up.</summary>
    /// <param name="name">"select_box_" and its number.</param>
    public void select_drop(string name)
    {
        int number = Enumerable.Range(1, box_count).FirstOrDefault(number => name.Contains($"box_{number}"));
        if (number == 0) return;

        choice_box box = boxes[number];
        if (!box.is_free && !has_place_for(box))
        {
            game.inven_manager_inven_script.player_text_show("inven_no");
            return;
        }
        if (!box.is_free && game.power_point_now < box.cost)
        {
            game.inven_manager_inven_script.player_text_show("point_no");
            return;
        }

        Vector3 place = stands[number].Object.WorldPosition;
        items.item_drop(box.what_string, place.X, place.Y, place.Z, bought: true);
        stands[number].take();
        if (box.is_free) return;

        if (box.wakes_synergy) ui.friend_left_text_show(box.supply_item_man_weap_string, 2);
        ui.power_point_plus(-box.cost);
    }

    /// <summary>A run holds only so many kinds of supplies. What lies on the street is as good as taken.</summary>
    static bool has_place_for(choice_box box)
    {
        if (supply_kind.find(box.what_string) == null) return true;

        HashSet<string> kinds = [.. supplies.supply_get_string.Where(static taken => taken != "")];
        kinds.UnionWith(items.item_obj_list.Where(static pickup => pickup.Active && supply_kind.find(pickup.Name) != null).Select(static pickup => pickup.Name));
        return kinds.Contains(box.what_string) || kinds.Count < supply_script.supply_max_int;
    }

    /// <summary>A free box has been confirmed.</summary>
    /// <param name="map_or_battle">"map" for a card, "battle" for a box on the street.</param>
    public void box_ad_ok(int box_num, string map_or_battle)
    {
        if (box_num is < 1 or > box_count) return;

        if (map_or_battle == "battle") select_drop($"select_box_{box_num}");
        if (map_or_battle != "map") return;

        sounds.item_equip_play();
        sounds.skill_act_play();
        supplies.supply_insert(boxes[box_num].what_string);
        card_leave(box_num);
    }

    // ---- level-ups

    /// <param name="what">"friend_lvup_" and the hunter's kind.</param>
    public void friend_lvup_start(string what)
    {
        const float caption_height = 120;
        sounds.skill_act_play();
        string kind = what.Replace("friend_lvup_", "");
        int slot = game.filled_slots(squad_slots).FirstOrDefault(slot => game.man_hunter_script[slot].weapon_name == kind);
        if (slot != 0)
        {
            hunter_script hunter = game.man_hunter_script[slot];
            hunter.man_lv++;
            hunter.item_power_ParticleSystem.Play();
            numbers.damage_start(0, hunter.Object.Position, caption_height, "friend_lvup");
            supplies.synergy_bool_chk(kind, hunter.man_lv);
            if (supplies.synergy_chk_bool) hunter.my_synergy_bool = true;
            if (supplies.synergy_chk_bool && kind == "animal_laser") player_control_script.dash_cool_time = supply_script.dash_cool_laser;
        }
        game.save_together(() =>
        {
            game.save_player();
            game.power_point_save();                         // what it costs is stored with it, and not before
        });
    }

    /// <summary>Tells the daily achievements when everybody has a synergy.</summary>
    public void synergy_chk_man_all()
    {
        if (Enumerable.Range(1, squad_slots).All(has_synergy)) game.achieve_manager_achieve_script.day_achieve_all_synergy_bool = true;

        static bool has_synergy(int slot)
        {
            supplies.synergy_bool_chk(game.man_string[slot], game.man_hunter_script[slot].man_lv);
            return supplies.synergy_chk_bool;
        }
    }
}
