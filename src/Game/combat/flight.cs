namespace Game;

/// <summary>Ways in which attacks move.</summary>
static class flight
{
    /// <summary>Along the object's own heading; its depth stays.</summary>
    public static void forward(this SceneObject obj, float distance)
    {
        (float sin, float cos) = MathF.SinCos(obj.Rotation * (MathF.PI / 180));
        obj.Position += new Vector3(cos * distance, sin * distance, 0);
    }

    /// <summary>Direction from one place to another in degrees.</summary>
    public static float angle(Vector3 from, Vector3 to) => MathF.Atan2(to.Y - from.Y, to.X - from.X) * (180 / MathF.PI);

    /// <summary>Shows an object anew: what still ran on it ends, and whatever its colliders touch counts as a new contact.</summary>
    public static void show_anew(this SceneObject obj, Vector3 position)
    {
        obj.Active = false;
        obj.Position = position;
        obj.Active = true;
    }

    /// <summary>Monsters are known by the object that is touched; nothing for other things that wear their tag.</summary>
    public static monster_script? monster_of(Collider touched) =>
        touched.Object.Tag == attack_names.monster_tag ? touched.Object.Get<monster_script>() : null;

    /// <summary>Shots stop at walls and crates, but not at the squad's own car.</summary>
    public static bool is_wall(Collider touched) =>
        touched.Object.Tag is attack_names.wall_tag or attack_names.hit_box_tag && touched.Object.Name != attack_names.car_spine;
}

/// <summary>A throw: half a second from hand to target, 150 units high in the middle.</summary>
struct throw_arc(Vector3 start, Vector3 target)
{
    const float lift = 600, hand_height = 30, throws_per_second = 2;

    float y_accel = lift, ani_time;

    /// <summary>Moves the object on; false when it has landed.</summary>
    public bool move(SceneObject obj)
    {
        if (ani_time > 1) return false;

        Vector2 from = new(start.X, start.Y + hand_height), to = new(target.X, target.Y + hand_height + y_accel);
        obj.Position = new(Vector2.Lerp(from, to, ani_time), obj.Y);
        y_accel -= lift * throws_per_second * Time.Delta;
        ani_time += throws_per_second * Time.Delta;
        return true;
    }
}
