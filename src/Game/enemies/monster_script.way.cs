namespace Game;

/// <summary>How monsters get round the great walls of a street: they see them in time and walk past the nearer end.</summary>
public sealed partial class monster_script
{
    const float wall_seen = 600, bow_widest = 40;

    /// <summary>The corner of a wall that it makes for while one stands between it and the leader.</summary>
    Vector2 corner;
    bool goes_round;

    static List<wall_ground> walls => game.bg_obj_bg_manager.walls;

    /// <summary>Where it is heading, and looks.</summary>
    float ahead_x => goes_round ? corner.X : man_1_obj.X;

    wall_ground barred_ground(wall_ground wall) => wall.for_body(my_BoxCollider2D, Object.Scale.X);

    void way_choose(Vector3 leader)
    {
        goes_round = false;
        if (walls.Count == 0 || !is_ordinary || jump_bool) return;

        Vector2 now = new(Object.X, Object.Y), goal = new(leader.X, leader.Y);
        float nearest = wall_seen;
        foreach (wall_ground wall in walls)
        {
            wall_ground ground = barred_ground(wall);
            float gap = MathF.Max(ground.left - now.X, now.X - ground.right);
            if (gap >= nearest || !ground.bars(now, goal)) continue;

            nearest = gap;
            corner = ground.way_round(now, goal, bow_widest * MathF.Abs(crowd_side.Y));
            goes_round = true;
        }
        if (!goes_round) return;

        move_x = move_y = 1;
        if (move_bool && MathF.Abs(corner.X - now.X) > touch_range) look_at(corner.X);
    }

    /// <summary>One step of any kind. Nothing drives a monster into a wall: it slides along.</summary>
    void step_to(float x, float y) => step_to(x, y, depth: Object.Y);

    void step_to(float x, float y, float depth)
    {
        Vector3 now = Object.Position;
        foreach (wall_ground wall in walls)
        {
            wall_ground ground = barred_ground(wall);
            if (!ground.holds(x, y) || ground.holds(now.X, now.Y)) continue;

            if (ground.holds(now.X, y)) y = now.Y;
            if (ground.holds(x, y)) x = now.X;
        }
        Object.Position = new(x, y, depth);
    }
}
