namespace Game;

/// <summary>Finds room for a number near the blow, where it covers neither another number nor a hunter.</summary>
static class numbers_room
{
    const float hunter_width = 45, hunter_height = 75;       // halves, like all of these
    const float line = 19;

    const int rows = 8;
    static readonly float[] columns = [0, 0.9f, -0.9f, 1.8f, -1.8f];

    /// <summary>Row by row upwards, each from the middle to its sides. In the thickest fire the last try counts.</summary>
    public static Vector2 find(damage_num_script number, Vector2 wanted, Vector2 room)
    {
        Vector2 place = wanted;
        for (int row = 0; row < rows; row++)
            foreach (float column in columns)
            {
                place = wanted + new Vector2(column * room.X, row) * 2 * new Vector2(1, line);
                if (is_free(number, place, room)) return place;
            }
        return place;
    }

    static bool is_free(damage_num_script number, Vector2 place, Vector2 room)
    {
        foreach (damage_num_script other in numbers.damage_num_script_list)
            if (other != number && other.Object.Active && touches(place, room, other.home, other.room)) return false;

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
