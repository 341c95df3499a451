namespace Game;

/// <summary>Finds room for a number near the blow, where it covers neither another number nor a hunter.</summary>
static class numbers_room
{
    const float hunter_width = 45, hunter_height = 75;       // halves

    // Tried one after the other; the last one is taken as it is.
    static readonly Vector2[] aside =
    [
        new(0, 0), new(64, 12), new(-64, 12), new(0, 42), new(76, 56), new(-76, 56), new(0, 86), new(130, 24), new(-130, 24),
        new(70, 104), new(-70, 104), new(0, 132), new(150, 80), new(-150, 80), new(60, 160), new(-60, 160),
    ];

    public static Vector2 find(damage_num_script number, Vector2 wanted, Vector2 room)
    {
        foreach (Vector2 step in aside)
            if (is_free(number, wanted + step, room)) return wanted + step;
        return wanted + aside[^1];
    }

    static bool is_free(damage_num_script number, Vector2 place, Vector2 room)
    {
        foreach (damage_num_script other in numbers.damage_num_script_list)
            if (other != number && other.Object.Active && touches(place, room, new(other.Object.X, other.Object.Y), other.room)) return false;

        for (int slot = 1; slot <= squad_slots; slot++)
        {
            SceneObject man = game.man_obj[slot];
            if (man.Active && touches(place, room, new(man.X, man.Y + hunter_height), new(hunter_width, hunter_height))) return false;
        }
        return true;
    }

    static bool touches(Vector2 a, Vector2 room_a, Vector2 b, Vector2 room_b) =>
        MathF.Abs(a.X - b.X) < room_a.X + room_b.X && MathF.Abs(a.Y - b.Y) < room_a.Y + room_b.Y;
}
