/*
 * Keeps the fighters visible behind the interface by fading whatever part of it lies over them.
 * Each battle frame the leader and the active bosses are turned into rectangles on the canvas, and
 * then three layers of the interface are walked and each visible part is compared with those
 * rectangles. The rectangles must be gathered before the walks, which only read them. Outside a
 * battle the list stays empty, so the same walk eases the parts back to full opacity.
 */
namespace Game;

/// <summary>Whatever of the interface covers the leader or a boss turns clear until they have moved on.</summary>
public sealed class see_through : SceneScript
{
    const float clear = 0.3f, rate = 9;
    const float leader_width = 110, leader_height = 165;

    readonly List<Vector4> fighters = [];                    // on the canvas: left, bottom, right, top

    public override void Frame()
    {
        fighters.Clear();
        if (game_state == states.battle)
        {
            // While driving, the car's position is taken, but with the leader's width and height.
            SceneObject man = player_control_script.driving_bool ? control.car_obj : leader.Object;
            add(man.Position, leader_width, leader_height);
            foreach (monster_script boss in (ReadOnlySpan<monster_script>)[game.game_manager_monster_manager.boss_monster_script, game.game_manager_monster_manager.boss_monster_script_2])
                if (boss.Object.Active) add(boss.Object.Position, boss.height * 0.8f, boss.height);
        }
        fade_parts(ui.canvas_battle_ui);
        fade_parts(ui.canvas_control_ui);
        fade_parts(boss_show.boss_show_singleton.bar_place.Parent!);
    }

    void add(Vector3 feet, float width, float height)
    {
        // The position is the middle of the lower edge: a leader 110 wide reaches 55 to either
        // side and 165 up.
        Vector2 low = on_canvas(feet - new Vector3(width / 2, 0, 0)), high = on_canvas(feet + new Vector3(width / 2, height, 0));
        fighters.Add(new(low.X, low.Y, high.X, high.Y));

        // Taking off 0.5 puts zero in the middle of the canvas: viewport 0.75 on a width of 1000
        // gives 250.
        static Vector2 on_canvas(Vector3 place) => (control.battle_camera.ToViewport(place) - new Vector2(0.5f)) * View.Size;
    }

    void fade_parts(SceneObject layer)
    {
        if (!layer.ActiveInHierarchy) return;

        IReadOnlyList<SceneObject> parts = layer.Children;
        for (int i = 0; i < parts.Count; i++)
        {
            // A pale "Open" would look as if it were not to be had.
            if (!parts[i].Active || parts[i] == ui.battle_select_btn_set || parts[i].Get<Element>() is not { } part) continue;

            // Only holders are entered; a part with a size of its own fades as a whole, and its
            // children are not looked at.
            if (part is Canvas || part.Size == Vector2.Zero) fade_parts(parts[i]);         // a place that only holds others
            else part.Opacity = Ease.Toward(part.Opacity, covers_somebody(part) ? clear : 1, rate * Time.RealDelta);
        }
    }

    bool covers_somebody(Element part)
    {
        Vector4 edges = part.Bounds;
        // The bounds are local to the part, so its world matrix brings both corners into the space
        // of the fighters' rectangles. Edges that merely touch do not count as covering.
        Vector2 low = Vector2.Transform(new(edges.X, edges.Y), part.Object.World), high = Vector2.Transform(new(edges.Z, edges.W), part.Object.World);
        foreach (Vector4 fighter in fighters)
            if (fighter.X < high.X && fighter.Z > low.X && fighter.Y < high.Y && fighter.W > low.Y) return true;
        return false;
    }
}
