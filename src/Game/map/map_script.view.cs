namespace Game;

/// <summary>Which part of the board the picture shows: what has been seen, beside the buttons and not below them.</summary>
public sealed partial class map_script
{
    const float side_room = 124, top_room = 132, bottom_room = 30;           // of buttons and plates
    const float smallest_zoom = 0.7f;

    /// <summary>Of the board: left, bottom, right and top edge of all cells seen.</summary>
    Vector4 seen_edges()
    {
        Vector3 at = place_of(car);
        var edges = new Vector4(at.X, at.Y, at.X, at.Y);
        foreach (map_cell cell in map_cell.all)
        {
            if (!map_token.is_seen(board?[cell] ?? "")) continue;

            Vector3 place = place_of(cell);
            edges = new(MathF.Min(edges.X, place.X), MathF.Min(edges.Y, place.Y), MathF.Max(edges.Z, place.X), MathF.Max(edges.W, place.Y));
        }
        return edges + new Vector4(-1, -1, 1, 1) * (cell_size / 2);
    }

    /// <summary>As near as can be with all that has been seen between the buttons at the sides.</summary>
    void zoom_first()
    {
        Vector4 seen = seen_edges();
        map_scroll.Stop();
        map_scroll.Zoom = Math.Clamp((View.Size.X - 2 * side_room) / map_scale / (seen.Z - seen.X), smallest_zoom, 1);
    }

    /// <summary>The scroll position that shows a cell a little right of and below the middle, as long as no half of the picture lies empty.</summary>
    Vector2 view_of(map_cell cell)
    {
        float zoom = map_scroll.Zoom, unit = map_scale * zoom;
        Vector3 place = place_of(cell);
        Vector4 seen = seen_edges();
        Vector2 half = View.Size / (2 * unit), all = map_scroll.Content.Size * zoom;
        var middle = new Vector2(
            within(place.X - cell_size, seen.X + half.X - side_room / unit, seen.Z - half.X + side_room / unit),
            within(place.Y + cell_size / 2, seen.Y + half.Y - bottom_room / unit, seen.W - half.Y + top_room / unit));
        return (middle * zoom + (all - map_scroll.Size) / 2) / (all - map_scroll.Size);

        static float within(float at, float least, float most) => least > most ? (least + most) / 2 : Math.Clamp(at, least, most);
    }
}
