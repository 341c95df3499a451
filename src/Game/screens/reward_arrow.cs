namespace Game;

/// <summary>
/// Points at what comes next when it is out of the picture: a heap that can be searched, a closed gate, the reward of a won battle,
/// and then the way out.
/// </summary>
public sealed class reward_arrow : SceneScript
{
    const float edge = 78, below_way_on = -82, sway = 8, sways_a_second = 1.2f;

    static readonly Vector2 way_on = new(0.72f, 0.45f);      // it hides what lies to the right of there and higher
    static readonly Picture sign = Pictures.Find("stages/set/exit");

    readonly record struct goal(SceneObject place, Picture? look);

    readonly SceneObject[] mark = new SceneObject[2];        // left, right
    readonly Image[] box = new Image[2];
    SceneObject? pointed;

    public void lay_out(Canvas canvas)
    {
        for (int side = 0; side < mark.Length; side++)
        {
            int way = side == 0 ? -1 : 1;
            Image back = canvas.Image(side == 0 ? "reward_left" : "reward_right", "ui/panel/glass", -way * edge, below_way_on, 96, 84, side == 0 ? Anchor.Left : Anchor.Right);
            box[side] = back.Image("box", "icons/map/box", -8 * way, 0, 64, 64);
            box[side].KeepsShape = true;
            back.Object.Add<Button>().Bind(walk_click);
            back.Image("arrow", side == 0 ? "icons/symbol/left" : "icons/symbol/right", 42 * way, 0, 44, 44);
            mark[side] = hidden(back);
        }
    }

    void walk_click()
    {
        if (pointed != null) control.walk_to(pointed);
    }

    public override void Frame()
    {
        Vector2 place = new(0.5f);
        pointed = null;
        if (game_state == states.battle && next() is { } goal)
        {
            pointed = goal.place;
            place = control.battle_camera.ToViewport(goal.place.WorldPosition);
            foreach (Image look in box) look.Picture = goal.look;
        }
        bool is_covered = game.map_manager_map_script.clear_move_btn_set_obj.Active && place.X > way_on.X && place.Y > way_on.Y;
        mark[0].Active = place.X < 0;
        mark[1].Active = place.X > 1 || is_covered;
        float size = 1 + sway / 100 * MathF.Sin(2 * MathF.PI * sways_a_second * Time.Now);
        foreach (SceneObject shown in mark) shown.Scale = new(size, size, 1);
    }

    static goal? next() => heap() ?? gate() ?? (ui_script.battle_clear_bool ? waiting() ?? treasure() : null) ?? way_out();

    /// <summary>Nothing else waits in its street.</summary>
    static goal? heap()
    {
        bg_manager stage = game.bg_obj_bg_manager;
        SceneObject icon = stage.search_icon;
        return icon.ActiveInHierarchy ? new goal(stage.search_dummy_obj, icon.Get<Sprite>()!.Picture) : null;
    }

    static goal? gate()
    {
        SceneObject area = game.bg_obj_bg_manager.puzzle_lock_area;
        return area.ActiveInHierarchy ? new goal(area, Pictures.Find("icons/symbol/lock")) : null;
    }

    /// <summary>Behind an opened gate and beyond a searched heap it stands far off.</summary>
    static goal? way_out()
    {
        bg_manager stage = game.bg_obj_bg_manager;
        SceneObject? open = stage.puzzle_lock_obj_set.Active && ui_script.battle_clear_bool ? stage.puzzle_lock_obj_set
            : stage.bg_search_stage_set_obj.Active && game.artifact_manager_script.is_search_over ? stage.bg_search_stage_set_obj : null;
        return open == null || ui.clear_home_btn.ActiveInHierarchy ? null : new goal(open.Find("exit")!, sign);
    }

    /// <summary>The box of the battle, or else the nearest one of the choices that can still be taken.</summary>
    static goal? waiting()
    {
        if (ui.box_obj is { Object.Active: true, BoxCollider2D.Enabled: true } box) return new goal(box.Object, box.SpriteRenderer.Picture);

        box_select_manager choices = game.box_select_manager_script;
        if (!choices.box_obj.Active) return null;

        choice_stand? nearest = null;
        foreach (choice_stand? stand in choices.stands)
            if (stand is { Object.Active: true, BoxCollider2D.Enabled: true } && (nearest == null || way_to(stand) < way_to(nearest))) nearest = stand;
        return nearest == null ? null : new goal(nearest.Object, nearest.box_SpriteRenderer.Picture);

        static float way_to(choice_stand stand) => MathF.Abs(stand.Object.WorldPosition.X - game.camera_obj.X);
    }

    /// <summary>The best gear and artifacts: what still lies there when the squad drives on is lost.</summary>
    static goal? treasure() =>
        items.item_item_script_list.Find(static item => item.is_treasure) is { } found ? new goal(found.Object, found.this_SpriteRenderer.Picture) : null;
}
