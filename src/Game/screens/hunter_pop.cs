/*
 * Joins two windows at the same x: one shows a hunter, the other an item that this hunter wears.
 * open always starts with the item window closed, item_open fills it from the hunter on view, and
 * hide closes both. The caller supplies the answers at the foot of the first window, while the
 * second brings its own close button.
 */
namespace Game;

/// <summary>A window with one hunter, and over it one of the items that the hunter wears.</summary>
public sealed class hunter_pop
{
    public readonly Image window;
    public readonly hunter_view view;

    /// <summary>The answers at the foot, in their order.</summary>
    public readonly Button[] buttons;

    readonly SceneObject place, item_place;
    readonly item_card item;

    public hunter_pop(Canvas canvas, string name, float x, params choice[] answers)
    {
        (place, window) = pop(canvas, name, 420, 690);
        window.Place = new(x, 0);
        view = new(window, "hunter", 0, 38);
        view.bind_items(item_open);
        buttons = footer(window, answers);

        (item_place, Image item_window) = pop(canvas, name + "_item", 420, 530, "", new choice("close_string", "blue", item_close, Key.Escape));
        item_window.Place = new(x, 0);
        item = new(item_window, "item", 0, 44);
    }

    public bool is_open => place.Active;
    public bool is_item_open => item_place.Active;

    public void open(string hunter_string)
    {
        place.Active = true;
        item_place.Active = false;
        view.show(hunter_string);
    }

    public void hide() => place.Active = item_place.Active = false;

    /// <param name="slot">"weap", "armo" or "pack".</param>
    public void item_open(string slot)
    {
        string worn = hunter_record.parse(view.hunter_string).item_in(slot);
        // An empty slot, or an item that the card can't show, ends here without sound or window.
        // The card is filled before its window appears, so nothing of the previous item is seen.
        if (worn == "" || !item.show(worn)) return;

        sounds.score_up_play();
        item_place.Active = true;
    }

    public void item_close()
    {
        sounds.score_up_play();
        item_place.Active = false;
    }
}
