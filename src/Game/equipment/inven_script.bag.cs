namespace Game;

/// <summary>The bag: a row of slots, empty or with the record of an item.</summary>
public sealed partial class inven_script
{
    const int first_slots = 42, bought_slots = 30;
    const float hint_seconds = 1, hint_above = 150;

    public static int inven_max_int, inven_item_count;

    /// <summary>There was a free slot when it was last looked for, and the first one.</summary>
    public static bool empty_inven_chk_bool;
    public static int empty_inven_chk_int;

    public readonly List<string> inven_all_string_list = [];
    string beyond = "";                                      // records for which the bag has become too small

    public SceneObject player_text_obj = null!;              // what the leader says; set by the scene
    public Label player_text = null!;
    float chk_time;

    /// <summary>Works out how large the bag is and fills it from the save, or from itself once it is in use.</summary>
    public void inven_max_set()
    {
        inven_max_int = first_slots + (game_manager.shop_inven_get_int == 1 ? bought_slots : 0) + achieve_script.achieve_inven_plus;
        if (inven_max_set_bool) inven_string_remake();

        beyond = slot_list.fill(inven_all_string_list, game.inven_string, inven_max_int);
        grid.room_set(inven_max_int);
        inven_max_set_bool = true;
        inven_item_all_count();
    }

    /// <summary>Takes over what the save says now, whatever the bag held.</summary>
    public void inven_reload()
    {
        inven_max_set_bool = false;
        inven_max_set();
    }

    public void inven_string_remake()
    {
        game.inven_string = slot_list.stored(inven_all_string_list, beyond);
        game.save_inven();
    }

    /// <summary>Puts the item into the first free slot. Without one it is lost: ask <see cref="empty_inven_chk_bool"/> first.</summary>
    public void item_insert(string item_string)
    {
        inven_empty_chk();
        if (!empty_inven_chk_bool) return;

        inven_all_string_list[empty_inven_chk_int] = item_string;
        if (game_state is states.inven or states.storage)
        {
            inven_set_order(empty_inven_chk_int);
            grid.flash(empty_inven_chk_int);
        }
        inven_item_all_count();
    }

    public void inven_item_all_count()
    {
        inven_item_count = inven_all_string_list.Count(static item => item != "");
        empty_inven_chk_bool = inven_item_count < inven_all_string_list.Count;
        inven_count_text.Text = ui.battle_top_inven_count_text.Text = $"{inven_item_count}/{inven_max_int}";
    }

    public void inven_empty_chk()
    {
        int free = inven_all_string_list.IndexOf("");
        empty_inven_chk_bool = free >= 0;
        if (free >= 0) empty_inven_chk_int = free;
    }

    /// <summary>The best gear first, without gaps.</summary>
    public void inven_sort()
    {
        if (refused_by_workshop()) return;

        sounds.score_up_play();
        sounds.item_equip_play();
        inven_all_string_list.Sort(static (one, other) => string.CompareOrdinal(other, one));
        views_hide();
        inven_set();
    }

    // ---- the grid

    /// <summary>Draws every slot. A record that cannot be read is thrown away.</summary>
    public void inven_set()
    {
        for (int slot = 0; slot < inven_all_string_list.Count; slot++) inven_set_order(slot);
        inven_item_all_count();
    }

    public void inven_set_order(int slot)
    {
        string item = inven_all_string_list[slot];
        if (item != "" && !item_record.try_parse(item, out _))
        {
            Log.Info($"!!!!!!!!! 오류 발생 {item}");
            item = inven_all_string_list[slot] = "";
        }
        grid.cells[slot].show(item, tells_new: game_state == states.inven);
    }

    // ---- what the leader says

    /// <param name="what">"inven_no": the bag is full; "point_no": too few power points.</param>
    public void player_text_show(string what)
    {
        sounds.warning_sound_play();
        if (player_text_obj.Active) return;

        texts.player_text_set(what);
        player_text.Text = texts.text_string_1;
        StartRoutine(player_text_obj_pos_corou());
    }

    IEnumerator<Wait> player_text_obj_pos_corou()
    {
        player_text_obj.Active = true;
        for (chk_time = 0; chk_time <= hint_seconds; chk_time += Time.Delta)
        {
            player_text_obj.Position = new(game.man_1_obj.X, game.man_1_obj.Y + hint_above, game.man_1_obj.Z - hint_above);
            yield return Wait.NextFrame;
        }
        player_text_obj.Active = false;
    }
}
