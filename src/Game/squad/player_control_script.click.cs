namespace Game;

/// <summary>Where nobody fights, a click on a chest, a choice or the way out takes the leader there, and one more takes what he stands at.</summary>
public sealed partial class player_control_script
{
    const float arrived = 20, longest_walk = 8;
    const float thing_half = 150, thing_height = 250, thing_below = 40;
    const float behind_it = 30;                              // or he would hide what he opens

    const float same_row = 0.4f, longest_row = 1;            // seconds from one click to the next, and from the last shot

    Vector2? walk_goal;
    float walk_left;

    float clicked_at, shot_at;

    void clicks_read()
    {
        bool at_peace = ui_script.battle_clear_bool || !bg_manager.monster_show_bool;
        if (!at_peace || !game.control_ui.Active || (walk_left -= Time.Delta) < 0) walk_goal = null;
        if (!Input.PointerPressed || Input.PointerTaken || driving_bool) return;

        walk_goal = null;
        Vector2 at = mouse_place;
        bool shoots_on = Time.Now - clicked_at <= same_row && Time.Now - shot_at <= longest_row;
        clicked_at = Time.Now;
        if (!at_peace || things().FirstOrDefault(thing => is_at(thing, at)) is not { } clicked)
        {
            shot_at = Time.Now;
            return;
        }

        // Whoever still shoots click by click walks at once, but takes nothing that has only just come under his mouse.
        if (shoots_on) walk_to(clicked);
        else if (clicked == ui.box_open_select_obj) ui.box_open();
        else if (clicked.Name == "exit" && ui.clear_home_btn.ActiveInHierarchy) ui.canvas_battle_clear_click();
        else walk_to(clicked);
    }

    public void walk_to(SceneObject thing) => (walk_goal, walk_left) = (new(thing.WorldPosition.X, thing.WorldPosition.Y + behind_it), longest_walk);

    /// <summary>All that the leader can walk up to, as long as it can still be used.</summary>
    static IEnumerable<SceneObject> things()
    {
        bg_manager stage = game.bg_obj_bg_manager;
        SceneObject[] sets = [game.box_select_manager_script.box_obj, stage.bg_box_stage_set_obj, stage.bg_gold_box_stage_set_obj, stage.puzzle_lock_obj_set, stage.bg_search_stage_set_obj];
        return sets.Where(static set => set.ActiveInHierarchy).SelectMany(static set => set.Children).Append(ui.box_obj.Object).Append(stage.search_dummy_obj)
            .Where(static thing => thing.ActiveInHierarchy && (thing.Tag == "item_box" || thing.Name is "exit" or "search_dummy") && thing.Get<Collider>() is { Enabled: true });
    }

    static bool is_at(SceneObject thing, Vector2 at)
    {
        float up = at.Y - thing.WorldPosition.Y, panel = thing.Get<choice_stand>()?.panel.Object.Y ?? 0;
        return MathF.Abs(at.X - thing.WorldPosition.X) < thing_half && up > -thing_below && up < thing_height + panel;
    }

    Vector2 way_by_click()
    {
        if (walk_goal is not { } goal) return Vector2.Zero;

        Vector2 way = goal - new Vector2(leader.Object.X, leader.Object.Y);
        if (way.Length() > arrived) return Vector2.Normalize(way);

        walk_goal = null;
        return Vector2.Zero;
    }
}
