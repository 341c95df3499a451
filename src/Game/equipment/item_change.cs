namespace Game;

/// <summary>An item as it is and as it will be, side by side, each with its power.</summary>
public sealed class item_change
{
    const float next_is_larger = 1.14f;

    readonly item_view before, after;
    public readonly Label power_before, power_after;

    /// <param name="size">Of the present item; all else goes by it.</param>
    public item_change(Element parent, string name, float x, float y, float size)
    {
        Element place = parent.Group(name, x, y);
        float side = size * 0.86f, below = -size * 0.82f;
        before = new(place, "now", -side, 0, size);
        place.Image("arrow", "icons/symbol/go", 0, 0, size / 2, size / 2);
        after = new(place, "next", side, 0, size * next_is_larger);
        power_before = place.Label("power_now", "", -side, below, 1.4f * size, size * 0.42f, size * 0.3f, color: quiet);
        power_after = place.Label("power_next", "", side, below, 1.4f * size, size * 0.5f, size * 0.4f, color: healthy);
    }

    public void show(item_look now, string power_now, item_look next, string power_next)
    {
        before.show(now);
        after.show(next);
        power_before.Text = power_now;
        power_after.Text = power_next;
        // A new class begins at its first level, now and then below where the last one ended.
        power_after.Color = int.TryParse(power_now, out int from) && int.TryParse(power_next, out int to) && to < from ? cream : healthy;
    }
}
