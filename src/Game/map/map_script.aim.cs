namespace Game;

/// <summary>What the run leads to: the boss's lair glows through the fog, and a compass points there.</summary>
public sealed partial class map_script
{
    // set by the scene
    SceneObject lair = null!, lair_skull = null!;
    Element compass = null!;
    SceneObject needle = null!;

    map_cell? lair_cell;                                     // none on a map without a boss, and when he has fallen

    void aim_set()
    {
        int found = Enumerable.Range(0, map_cell.count).FirstOrDefault(cell => map_token.kind(board!.cells[cell]) == "boss", -1);
        lair_cell = found < 0 ? null : map_cell.at(found);
        lair.Active = found >= 0;
        if (found < 0) return;

        lair.Position = place_of(map_cell.at(found));
        lair_skull.Active = !map_token.is_seen(board!.cells[found]);
        lair.Get<Image>()!.Color = lair_skull.Active ? color_alpha_1 : color_alpha_03;       // his own sign stands there now
    }

    void aim_move()
    {
        if (lair_cell is not { } cell)
        {
            compass.Object.Active = false;
            return;
        }

        lair.Scale = new(1 + 0.06f * MathF.Sin(Time.Now * 2.4f));
        Vector3 there = icon_at(cell).Object.WorldPosition, way = there - car_map_obj.WorldPosition;
        float room = there.Y > 0 ? top_room : bottom_room;
        compass.Object.Active = MathF.Abs(there.X) > View.Size.X / 2 - side_room || MathF.Abs(there.Y) > View.Height / 2 - room;
        needle.Rotation = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
    }
}
