/*
 * Runs the screen that lists the achievements: opening it sets the state, the texts and the count
 * won, and closing it clears the marks of new ones. Titles and conditions are set as functions
 * that look up the wording by number through shared strings. From the first frame a routine runs
 * without end and lights the arrows of this list and of the daily one while new marks lie out of
 * view.
 */
namespace Game;

/// <summary>The list of the achievements, and the arrows that point to new ones out of sight.</summary>
public sealed partial class achieve_script
{
    // ---- set by the layout; lists go by number, place 0 stays empty

    public SceneObject canvas_achieve = null!;
    public ScrollView achieve_list = null!, day_achieve_list = null!;
    public Label achieve_count_text = null!;
    public SceneObject new_ui_icon = null!, new_ui_icon_map = null!;     // on the buttons that open the screen, at home and on the map
    public SceneObject achieve_down_chk_obj = null!, achieve_up_chk_obj = null!, achieve_day_down_chk_obj = null!, achieve_day_up_chk_obj = null!;

    public readonly SceneObject[] chk_obj_list = new SceneObject[achieve_rewards.count + 1], new_obj_List = new SceneObject[achieve_rewards.count + 1];
    public readonly Label[] name_text_List = new Label[achieve_rewards.count + 1], info_text_List = new Label[achieve_rewards.count + 1];

    public override void FirstFrame()
    {
        day_achieve_first_set();
        StartRoutine(achieve_new_particle_chk_corou());
    }

    public void achieve_open()
    {
        game_state = states.achieve;
        achieve_text_set();
        canvas_achieve.Active = true;
        achieve_count_text.Text = $"{won_count} / {achieve_rewards.count}";
    }

    public void achieve_close()
    {
        if (game.map_manager_map_script.canvas_map.Active) game_state = states.map;
        canvas_achieve.Active = new_ui_icon.Active = new_ui_icon_map.Active = false;
        // Place 0 is null, so the walk has to begin at 1.
        foreach (SceneObject mark in new_obj_List[1..]) mark.Active = false;
    }

    public void achieve_text_set()
    {
        for (int number = 1; number <= achieve_rewards.count; number++)
        {
            // A for loop has a single variable, so functions that captured number itself would all
            // see count + 1 after the loop; each pass needs its own copy.
            int shown = number;
            name_text_List[number].Say(() => title_of(shown));
            info_text_List[number].Say(() => condition_of(shown));
        }
        day_achieve_text_set();
    }

    static string title_of(int number)
    {
        // The call fills shared strings that the next call overwrites, so the result is read at
        // once.
        texts.achieve_text_set(number);
        return texts.achieve_string_1;
    }

    static string condition_of(int number)
    {
        texts.achieve_text_set(number);
        return texts.achieve_string_2;
    }

    void done_marks_set()
    {
        for (int number = 1; number <= achieve_rewards.count; number++)
        {
            chk_obj_list[number].Active = won(number);
            name_text_List[number].Color = won(number) ? color_sky : color_white;
        }
    }

    // ---- new ones out of sight

    IEnumerator<Wait> achieve_new_particle_chk_corou()
    {
        while (true)
        {
            if (canvas_achieve.Active) hints_set(achieve_list, new_obj_List, achieve_down_chk_obj, achieve_up_chk_obj);
            if (day_achieve_canvas_obj.Active) hints_set(day_achieve_list, day_achieve_new_obj_List, achieve_day_down_chk_obj, achieve_day_up_chk_obj);
            // Stands outside both conditions: with both screens closed the loop must still pause,
            // or it would never give control back.
            yield return wait_03;
        }
    }

    static void hints_set(ScrollView list, SceneObject[] marks, SceneObject down, SceneObject up)
    {
        // Bounds holds offsets from the middle: with middle 10, Bounds.Y -4 and Bounds.W 4 the
        // edges are 6 and 14, so an active mark at 15 lights the up arrow.
        float middle = list.Object.WorldPosition.Y, bottom = middle + list.Bounds.Y, top = middle + list.Bounds.W;
        down.Active = marks[1..].Any(mark => mark.Active && mark.WorldPosition.Y < bottom);
        up.Active = marks[1..].Any(mark => mark.Active && mark.WorldPosition.Y > top);
    }
}
