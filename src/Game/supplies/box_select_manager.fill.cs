/*
 * Turns a box that knows only its kind into a priced offer with pictures and texts. box_set is
 * called for one box after another, and each call draws from lists shared by the whole offer,
 * hunters for level-ups and supplies for the rest, so what one box took is gone for the next. A
 * level-up that cannot be given becomes a supply. The texts are looked up into shared labels and
 * copied by tell, so each lookup must come directly before its tell.
 */
namespace Game;

/// <summary>What comes into a box, and how it is told.</summary>
public sealed partial class box_select_manager
{
    const int highest_cost = 9;                              // prices are single digits

    static readonly Color gift_color = Color.Hex("#8dff9c");

    /// <summary>Fills a box of which only the kind is known. The offer pool must be fresh.</summary>
    void box_set(choice_box box)
    {
        // On success the kind is replaced by a "friend_lvup_" name, so the next line passes over
        // the box; on failure it becomes a supply and is filled there.
        if (box.what_string == lvup && !lvup_box_set(box)) box.what_string = supply;
        if (box.what_string == supply) supply_box_set(box);
    }

    /// <summary>False when nobody is left who can rise.</summary>
    bool lvup_box_set(choice_box box)
    {
        if (hunter_script_list.Count == 0) return false;

        hunter_script member = draw(hunter_script_list);
        // The member is out of the list even when turned down, and no second one is tried: a box
        // that draws a fallen hunter becomes a supply though others might still rise.
        if (member.man_lv >= supply_script.hunter_max_level || member.hp_now <= 0) return false;

        int level = member.man_lv + 1;
        box.what_string = "friend_lvup_" + member.weapon_name;
        // The price is the level the member has now: from 3 to 4 costs 3, and from 9 on it stays
        // at 9.
        box.cost = Math.Min(member.man_lv, highest_cost);
        box.holo_picture = pictures.box_holo_yellow_SpriteRenderer;
        box.item_picture = pictures.friend_power_up_sprite_script.sprite_img[member.my_face_num];

        supplies.synergy_bool_chk(member.weapon_name, level);
        // The check is made for the level on offer. Hunters whose synergy is awake already were
        // marked when the offer was drawn, so they are not promised it again.
        box.wakes_synergy = supplies.synergy_chk_bool && !member.my_synergy_bool;
        if (box.wakes_synergy) box.supply_item_man_weap_string = member.weapon_name;

        texts.friend_lvup_name_set(member.my_face_num, level, box.wakes_synergy);
        tell(box, level.ToString(), color_yellow, box.wakes_synergy ? color_yellow : color_white);
        return true;
    }

    void supply_box_set(choice_box box)
    {
        box.what_string = draw(supplies.supply_item_string_list);
        box.box_picture = pictures.supply_box_SpriteRenderer;

        texts.item_name_set(box.what_string);
        // Names without a kind count as number 0, like kinds that carry that number: they have no
        // level and cost 1.
        int number = supply_kind.find(box.what_string)?.number ?? 0;
        if (number == 0)
        {
            box.cost = 1;
            box.holo_picture = pictures.box_holo_green_SpriteRenderer;
            box.item_picture = box.what_string == "supply_0_pp_ad" ? pictures.map_lvup_sprite : pictures.supply_sprite_script.sprite_img[0];
            tell(box, "", gift_color, color_white);
            return;
        }

        supplies.supply_lv_chk(box.what_string);
        // supply_lv_chk leaves its answer in a static field, so it is read at once. A supply at 0
        // is offered as level 1, costs 1 and is marked as new.
        int level = supply_script.supply_lv_chk_int + 1;
        box.cost = Math.Min(level, highest_cost);
        box.holo_picture = pictures.box_holo_blue_SpriteRenderer;
        box.item_picture = pictures.supply_sprite_script.sprite_img[number];
        box.is_new = level == 1;
        tell(box, level.ToString(), color_sky, color_white);
        if (box.is_new) synergy_owner_set(box, number);
    }

    /// <summary>Shows to whom a new supply belongs. Some supplies belong to two kinds of hunters.</summary>
    static void synergy_owner_set(choice_box box, int number)
    {
        hunter_script[] owners = game.filled_slots(squad_slots).Select(static slot => game.man_hunter_script[slot])
            .Where(member => supply_kind.number_of(member.my_face_num) == number).ToArray();
        if (owners.Length == 0) return;

        // The first owner gives the face, the weapon and the answer on synergy; a second adds only
        // a face, and further ones are not shown.
        box.man_icon = face(owners[0]);
        if (owners.Length > 1) box.synergy_icon_more = face(owners[1]);
        box.supply_item_man_weap_string = owners[0].weapon_name;
        box.wakes_synergy = owners[0] is { man_lv: >= supply_script.synergy_level, my_synergy_bool: false, hp_now: > 0 };

        static Picture face(hunter_script owner) => pictures.map_friend_sprite_script.sprite_img[owner.my_face_num];
    }

    /// <summary>Takes over what the texts have just looked up.</summary>
    static void tell(choice_box box, string level, Color name_color, Color info_color) =>
        (box.lv_text, box.name_text, box.name_color, box.info_text, box.info_color) =
            (level, texts.select_text.Text, name_color, texts.select_text_2.Text, info_color);
}
