namespace Game;

/// <summary>The order of a full squad behind its leader, changed in the cell popup by picking the members one after the other.</summary>
public sealed partial class map_script
{
    const int first_follower = 2;

    // set by the scene; by slot, 2 to 5
    public SceneObject team_pos_set_btn_obj = null!, team_pos_set_pop_obj = null!, team_pos_set_pop_ok_btn = null!;
    public readonly SceneObject[] pos_change_chk_man = new SceneObject[squad_slots + 1];
    public readonly Image[] pos_change_man_face_image = new Image[squad_slots + 1];

    /// <summary>Slots in their new order; only whoever has been picked stands in it.</summary>
    readonly int[] new_order = new int[squad_slots + 1];

    static IEnumerable<int> followers => Enumerable.Range(first_follower, squad_slots - 1);

    void team_pos_change_first_Set()
    {
        team_pos_set_pop_obj.Active = false;
        team_pos_set_btn_obj.Active = game.man_5_string != "";
    }

    public void team_pos_set_click()
    {
        team_pos_set_pop_obj.Active = true;
        team_pos_set_pop_ok_btn.Active = false;
        Array.Clear(new_order);
        foreach (int slot in followers)
        {
            figure_hide(slot);
            pos_change_chk_man[slot].Active = false;
            skins.small_face_set(game.man_string[slot].Split('*')[0]);
            pos_change_man_face_image[slot].Picture = pictures.small_face_sprite_script.sprite_img[skins.select_face_num];
        }
        Focus.LeadTo(pos_change_man_face_image[first_follower].Object.Parent!.Get<Button>()!);
    }

    /// <summary>Picks a member for the first free place, or takes it back.</summary>
    public void team_pos_change_icon_click(int man)
    {
        sounds.score_up_play();
        bool was_picked = pos_change_chk_man[man].Active;
        int place = Array.IndexOf(new_order, was_picked ? man : 0, first_follower);
        new_order[place] = was_picked ? 0 : man;
        if (was_picked) figure_hide(place);
        else skeleton_set(game.man_string[man], place);

        pos_change_chk_man[man].Active = !was_picked;
        team_pos_set_pop_ok_btn.Active = !new_order.AsSpan(first_follower).Contains(0);
    }

    public void team_pos_set_pop_ok_click()
    {
        var members = followers.Select(place => new_order[place])
            .Select(static slot => (text: game.man_string[slot], game.man_hunter_script[slot].hp_now, game.man_hunter_script[slot].man_lv,
                game.man_hunter_script[slot].my_synergy_bool, revive: game.man_revive_chk_int[slot])).ToArray();
        foreach (int place in followers)
        {
            var member = members[place - first_follower];
            hunter_script hunter = game.man_hunter_script[place];
            game.man_string[place] = member.text;
            game.man_revive_chk_int[place] = member.revive;
            (hunter.hp_now, hunter.man_lv, hunter.my_synergy_bool) = (member.hp_now, member.man_lv, member.my_synergy_bool);
            hunter.hunter_state_set(place);                  // offers and healing on the map ask who stands here
        }
        game.save_revive_int();
        team_pos_change_close();
        sounds.item_equip_play();
    }

    public void team_pos_change_close()
    {
        sounds.score_up_play();
        team_pos_set_pop_obj.Active = team_pos_set_pop_ok_btn.Active = false;
        map_select_skeleton_set();
    }
}
