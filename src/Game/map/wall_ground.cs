namespace Game;

/// <summary>The ground of a wall that nobody can break. Grown by a body, it is where that body's feet cannot stand.</summary>
public readonly record struct wall_ground(float left, float right, float bottom, float top)
{
    const float gap = 12;                                    // kept free, so that nobody rubs along the sides that stop a walk
    const float turn = 10, there = 8;                        // corners are passed in a small bow

    public static wall_ground of(SceneObject wall)
    {
        Collider feet = wall.Get<Collider>()!;
        Vector2 low = new Vector2(wall.X, wall.Y) + feet.Offset - feet.Size / 2, high = low + feet.Size;
        return new(low.X, high.X, low.Y, high.Y);
    }

    public wall_ground for_body(Collider body, float scale)
    {
        Vector2 half = body.Size * (scale / 2) + new Vector2(gap), middle = body.Offset * scale;
        return new(left - half.X - middle.X, right + half.X - middle.X, bottom - half.Y - middle.Y, top + half.Y - middle.Y);
    }

    public bool holds(float x, float y) => x > left && x < right && y > bottom && y < top;

    /// <summary>Whether the straight way leads through it.</summary>
    public bool bars(Vector2 from, Vector2 to)
    {
        float enter = 0, leave = 1;
        return cut(from.X, to.X - from.X, left, right) && cut(from.Y, to.Y - from.Y, bottom, top) && enter < leave;

        bool cut(float start, float way, float low, float high)
        {
            if (way == 0) return start > low && start < high;

            float first = (low - start) / way, last = (high - start) / way;
            enter = MathF.Max(enter, MathF.Min(first, last));
            leave = MathF.Min(leave, MathF.Max(first, last));
            return true;
        }
    }

    /// <summary>The corner to make for on the shortest way round.</summary>
    /// <param name="bow">How much wider than need be the corner is taken.</param>
    public Vector2 way_round(Vector2 from, Vector2 to, float bow)
    {
        if (holds(to.X, to.Y)) to = edge(to);
        if (holds(from.X, from.Y)) return edge(from);

        Vector2 best = to;
        float shortest = float.MaxValue;
        for (int i = 0; i < 4; i++)
        {
            Vector2 at = corner(i, bow);
            if (!is_street(at.Y) || Vector2.DistanceSquared(from, at) < there * there || bars(from, at)) continue;

            float way = Vector2.Distance(from, at) + (bars(at, to) ? MathF.Min(past(at, i + 1, to, bow), past(at, i + 3, to, bow)) : Vector2.Distance(at, to));
            if (way < shortest) (best, shortest) = (at, way);
        }
        return best;
    }

    /// <summary>Length of the way on over a neighbouring corner.</summary>
    float past(Vector2 from, int number, Vector2 to, float bow)
    {
        Vector2 at = corner(number % 4, bow);
        return is_street(at.Y) && !bars(at, to) ? Vector2.Distance(from, at) + Vector2.Distance(at, to) : float.MaxValue;
    }

    /// <summary>The four of them in turn.</summary>
    Vector2 corner(int number, float bow) =>
        new(number is 0 or 3 ? left - turn : right + turn, number < 2 ? bottom - turn - bow : top + turn + bow);

    /// <summary>The nearest place beside it.</summary>
    Vector2 edge(Vector2 place)
    {
        float down = is_street(bottom) ? place.Y - bottom : float.MaxValue, up = is_street(top) ? top - place.Y : float.MaxValue;
        float aside = MathF.Min(place.X - left, right - place.X);
        if (aside <= MathF.Min(down, up)) return place with { X = place.X - left < right - place.X ? left : right };
        return place with { Y = down < up ? bottom : top };
    }

    static bool is_street(float y) => y >= bg_manager.bg_limit_down && y <= bg_manager.bg_limit_up;
}
