/*
 * Builds the storage window with its grid and room count, the view of a single item with its card
 * and take-out button, and a see-through cover with a spinner. lay_out makes them in one pass and
 * fills the fields, which hold null until then, so it has to run before anything else touches
 * them.
 */
namespace Game;

/// <summary>The storage takes the place of the hunters; what is looked at stands between it and the bag.</summary>
public sealed partial class storage_script
{
    public SceneObject canvas_storage_obj = null!, storage_item_view_pop = null!, wait_pop = null!;
    public Label storage_count_text = null!;

    item_grid grid = null!;
    item_card storage_card = null!;

    public override void lay_out(Canvas canvas)
    {
        Image place = canvas.Image("canvas_storage", "empty", 0, -38, inven_script.window_width, 606);
        canvas_storage_obj = hidden(place);
        title_strip(place, "main_storage");

        // The 452 is divided by storage_scale because the next line scales the whole grid by that
        // factor; the two cancel out, and the measure comes to 452 on the window again.
        grid = new(place, "storage", -394, 12, 452 / inven_script.storage_scale, storage_click);
        grid.place.Object.Scale = new(inven_script.storage_scale);
        place.Button("all_in", "ui/button_green/normal", storage_all_insert, -300, -254, 250, 58, "storage_item_all_in_text", 24);
        (_, storage_count_text) = room_count(place, "storage", -530, -254);

        Image panel = place.Panel("storage_item_view_pop", 0, -24, inven_script.view_width, inven_script.view_height);
        storage_item_view_pop = hidden(panel);
        cross(panel, storage_item_view_close);
        storage_card = new(panel, "item", 0, 66);
        panel.Button("out", "ui/button_green/normal", storage_item_out, 0, -190, 280, 72, "storage_item_out_text", 28, keys: Key.Enter);

        Image cover = canvas.Cover("wait_pop", Color.Clear);
        cover.Image("back", "ui/panel/glass", 0, 0, 130, 130);
        spinner(cover, 0, 0).Active = true;
        wait_pop = hidden(cover);
    }
}
