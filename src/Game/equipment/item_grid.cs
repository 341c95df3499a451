namespace Game;

/// <summary>The scrolled slots of a bag. The bag, the storage and the drones have one each.</summary>
public sealed class item_grid
{
    public const int most = 120;
    public const float width = columns * step + 2 * rim;
    const int columns = 6;
    const float step = 88, cell_size = 84, rim = 8;

    readonly ScrollView view;
    readonly Particles placed;

    public readonly item_view[] cells = new item_view[most];

    /// <param name="name">The cells are called after it: "inven_1" and so on.</param>
    /// <param name="click">Gets the number of the tapped cell, from 1 on.</param>
    public item_grid(Element parent, string name, float x, float y, float height, Action<int> click)
    {
        place = parent.Image(name, "ui/panel/slot", x, y, width, height);
        view = place.Scroll("view", 0, 0, width - 6, height - 10, width - 6, height);
        for (int i = 0; i < most; i++)
        {
            cells[i] = new(view.Content, $"{name}_{i + 1}", rim + (i % columns + 0.5f) * step - 3, -rim - (i / columns + 0.5f) * step, cell_size, Anchor.TopLeft);
            cells[i].bind(click, i + 1);
        }
        placed = effect(view.Content, "upgrade");
    }

    public Element place { get; }

    public void height_set(float height)
    {
        place.Size = place.Size with { Y = height };
        view.Size = view.Size with { Y = height - 10 };
        to_top();
    }

    /// <summary>Shows as many cells as there are slots.</summary>
    public void room_set(int slots)
    {
        for (int i = 0; i < most; i++) cells[i].Object.Active = i < slots;
        view.Content.Size = view.Content.Size with { Y = 2 * rim + (slots + columns - 1) / columns * step };
        view.Vertical = true;
        to_top();
    }

    public void to_top() => view.NormalizedPosition = new(0, 1);

    /// <summary>Darkens the cells that cannot be chosen now.</summary>
    public void bar(Func<int, bool> is_barred)
    {
        for (int i = 0; i < most; i++) cells[i].is_barred = cells[i].look.item_class > 0 && is_barred(i);
    }

    /// <summary>Marks one slot and no other; -1 for none.</summary>
    public void choose(int slot)
    {
        for (int i = 0; i < most; i++) cells[i].is_chosen = i == slot;
    }

    /// <summary>Everything can be chosen, and nothing is.</summary>
    public void free()
    {
        foreach (item_view cell in cells) cell.is_barred = cell.is_chosen = false;
    }

    /// <summary>Something has been put into a slot.</summary>
    public void flash(int slot)
    {
        placed.Object.Position = cells[slot].Object.Position;
        placed.Play();
    }
}
