namespace Game;

/// <summary>Finds room for the name of a pickup that has landed: as near to it as can be, and on nothing else that can be read or taken.</summary>
static class loot_names
{
    const float below = 42, above = 44, line = 24;
    const float picture = 26;                                // half of what lies there
    const int lines = 4;

    static readonly float[] columns = [0, 0.5f, -0.5f];      // in widths of the name

    public static void show(SceneObject name, SceneObject pickup)
    {
        Label text = items.item_Text_list[items.item_Text_obj_list.IndexOf(name)];
        text.Object.Position = default;
        Vector2 room = text.TextSize / 2;
        Vector2 place = new(pickup.X, pickup.Y - below);
        for (int i = 0; i < lines * 2 * columns.Length; i++)
        {
            int row = i / columns.Length;
            float y = row % 2 == 0 ? -below - row / 2 * line : above + row / 2 * line;
            Vector2 next = new(pickup.X + columns[i % columns.Length] * text.TextSize.X, pickup.Y + y);
            if (!is_free(next, room, name)) continue;

            place = next;
            break;
        }
        name.Position = new(place, pickup.Z);
        name.Active = true;
    }

    static bool is_free(Vector2 place, Vector2 room, SceneObject name)
    {
        for (int i = 0; i < items.item_obj_list.Count; i++)
        {
            SceneObject other = items.item_Text_obj_list[i], thing = items.item_obj_list[i];
            if (other != name && other.Active && touches(other, items.item_Text_list[i].TextSize / 2) || thing.Active && touches(thing, new(picture))) return false;
        }
        return true;

        bool touches(SceneObject other, Vector2 its_room) =>
            MathF.Abs(other.X - place.X) < room.X + its_room.X && MathF.Abs(other.Y - place.Y) < MathF.Min(room.Y, line / 2) + MathF.Min(its_room.Y, picture);
    }
}
