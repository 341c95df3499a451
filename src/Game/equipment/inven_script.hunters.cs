namespace Game;

/// <summary>The owned hunters beside the bag: a row each, the squad first.</summary>
public sealed partial class inven_script
{
    /// <summary>The hunters in the order of their rows, and the row last chosen.</summary>
    public string[] hunter_string_split = [];
    public int click_man_slot;

    /// <summary>Rows that are shown: all hunters at home, the squad in a run.</summary>
    public int team_count;

    readonly List<string> free_gear = [];                    // of nobody; it waits until the bag has room

    /// <summary>Puts the squad in front, and lays out the rows.</summary>
    public void inven_hunter_set()
    {
        hunter_list list = hunter_list.arrange(hunter_get_string, game.man_string[1..(squad_slots + 1)]);
        hunter_string_split = [.. list.hunters];
        free_gear.Clear();
        free_gear.AddRange(list.free_gear);
        for (int row = 0; row < hunter_string_split.Length; row++) squad_follow(row);
        if (ui.canvas_home_ui.Active) free_gear_take();
        hunter_get_string = hunter_list.stored(hunter_string_split, free_gear);
        game.save_hunters();

        team_count = ui.canvas_home_ui.Active ? hunter_string_split.Length : game.man_string[1..(squad_slots + 1)].Count(static member => member != "");
        rows_show();
    }

    void free_gear_take()
    {
        inven_empty_chk();
        if (free_gear.Count == 0 || !empty_inven_chk_bool) return;

        game.save_together(() =>
        {
            for (; free_gear.Count > 0 && empty_inven_chk_bool; inven_empty_chk())
            {
                item_insert(free_gear[0]);
                free_gear.RemoveAt(0);
            }
            hunter_get_string = hunter_list.stored(hunter_string_split, free_gear);
            game.save_hunters();
            inven_string_remake();
        });
    }

    /// <summary>A member of the squad wears what its row says.</summary>
    void squad_follow(int row)
    {
        string kind = hunter_record.kind_of(hunter_string_split[row]);
        for (int slot = 1; slot <= squad_slots; slot++)
            if (hunter_record.kind_of(game.man_string[slot]) == kind) game.man_string[slot] = hunter_string_split[row];
    }

    /// <summary>The workshop has changed what a hunter wears.</summary>
    public void worn_change(int row, string before, string after)
    {
        hunter_record hunter = hunter_record.parse(hunter_string_split[row]);
        string slot = hunter_record.slot_of(before);
        if (hunter.item_in(slot) == before) hunter_string_split[row] = hunter.wearing(slot, after).ToString();
        click_man_slot = row;
        hunter_get_string_remake();
    }

    /// <summary>Stores the rows, and gives the chosen one to the squad.</summary>
    public void hunter_get_string_remake()
    {
        if (hunter_string_split.Length == 0) return;         // the screen has not been open yet

        if (click_man_slot >= 0 && click_man_slot < hunter_string_split.Length) squad_follow(click_man_slot);
        hunter_get_string = hunter_list.stored(hunter_string_split, free_gear);
        if (is_map_battle) game.save_player();
        else game.save_hunters();                            // the squad of a mode must not take the place of the run's
    }

    // ---- the rows

    const float row_step = hunter_row.height + 6, scroll_seconds = 0.2f;

    void rows_show()
    {
        bool fights = game.map_manager_map_script.canvas_map.Active || ui.top_inven_btn.Active;
        for (int row = 0; row < rows.Length; row++)
        {
            rows[row].Object.Active = row < team_count;
            if (row >= team_count) continue;

            man_slot_set(row);
            rows[row].is_barred = false;
            rows[row].is_in_team = fights;
        }
        rows_place();
    }

    /// <summary>In two columns, or in one beside an open item.</summary>
    void rows_place()
    {
        int columns = item_view_pop.Active ? 1 : 2;
        for (int row = 0; row < rows.Length; row++)
            rows[row].place.Place = new((row % columns + 0.5f) * (hunter_row.width + 10), -(row / columns + 0.5f) * row_step);
        face_scoll.Content.Size = face_scoll.Content.Size with { Y = MathF.Max(face_scoll.Size.Y, (team_count + columns - 1) / columns * row_step) };
        face_scoll.Vertical = true;
        face_scoll.NormalizedPosition = new(0, 1);
    }

    public void man_slot_set(int row)
    {
        if (row < rows.Length) rows[row].show(hunter_string_split[row]);
    }

    void rows_free()
    {
        foreach (hunter_row row in rows) row.is_barred = false;
    }

    /// <summary>Brings a row into sight, also while the game is paused.</summary>
    IEnumerator<Wait> scroll_move(int row)
    {
        float top = face_scoll.NormalizedPosition.Y, room = face_scoll.Content.Size.Y - face_scoll.Size.Y;
        float target = room <= 0 ? 1 : Math.Clamp(1 - (row - 1) * row_step / room, 0, 1);
        for (float time = 0; time < scroll_seconds; time += Time.RealDelta)
        {
            yield return Wait.NextFrame;
            face_scoll.NormalizedPosition = new(0, float.Lerp(top, target, Math.Min(1, time / scroll_seconds)));
        }
        face_scoll.NormalizedPosition = new(0, target);
    }
}
