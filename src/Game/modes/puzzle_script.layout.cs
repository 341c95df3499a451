/*
 * Builds the lock with its three inputs, the paper that shows the code, and the buttons that open
 * the paper. The inputs lie over one another in the same body and start hidden; puzzle_lock_open
 * shows the one that suits the code. Pictures of digits and signs are empty here and are filled by
 * the logic of the class, which finds them in arrays counted from 1. Each button passes its own
 * number to a shared click method.
 */
namespace Game;

public sealed partial class puzzle_script
{
    const float paper_x = 64, paper_y = 40, warning_y = -188;

    /// <summary>
    /// The map's left_paper_obj and the background manager have to exist already, because buttons
    /// are hung onto the one and handed to the other.
    /// </summary>
    public override void lay_out(Canvas canvas)
    {
        lock_lay_out(canvas);
        hint_lay_out(layer("puzzle_hint", layers.window));

        // The paper is at hand on the map, before the gate, and while its lock is being opened.
        map_icon_puzzle_hint = paper_button(game.map_manager_map_script.left_paper_obj.Get<Element>()!, "map_icon_puzzle_hint", 0, 0);
        map_icon_puzzle_hint_ParticleSystem = effect(map_icon_puzzle_hint.Get<Element>()!, "upgrade_yellow", 0, 0);
        // Kept by the background manager and not here; door_open hides it there together with the
        // lock's area.
        game.bg_obj_bg_manager.puzzle_hint_battle_obj = paper_button(layer("puzzle_battle", layers.battle), "puzzle_hint_battle", paper_x, paper_y);
    }

    /// <summary>
    /// Each paper button opens the same pop-up and starts hidden; whoever holds it decides when it
    /// shows.
    /// </summary>
    SceneObject paper_button(Element place, string name, float x, float y) =>
        hidden(place.Button(name, "icons/map/puzzle_hint", map_select_pop_puzzle_hint_open, x, y, 88, 88, anchor: Anchor.Left));

    void lock_lay_out(Canvas canvas)
    {
        Image cover = canvas.Cover("puzzle_lock_set", shade);
        puzzle_lock_set_obj = hidden(cover);
        // A child of the cover, so it disappears with the lock and needs no hiding of its own on
        // closing.
        lock_paper = paper_button(cover, "puzzle_hint_lock", paper_x, paper_y);
        Image body = cover.Panel("puzzle_lock", 0, 0, 760, 560, "ui/lock/body");
        puzzle_lock_obj = body.Object;
        puzzle_lock_close_btn = close_button(body, puzzle_lock_close).Object;
        number_lay_out(body);
        dials_lay_out(body);
        toggles_lay_out(body);
        open_ParticleSystem = effect(body, "upgrade_yellow", 0, 0);
    }

    void number_lay_out(Image body)
    {
        Element panel = body.Group("puzzle_lock_number");
        puzzle_lock_number_obj = hidden(panel);
        // The grid counts from 0 and the arrays from 1, hence i + 1 here and in the other groups.
        foreach ((int i, float x, _) in Layout.Grid(dials, dials, 112))
            puzzle_number_input_Image[i + 1] = panel.Image("place", "ui/lock/window", x, 184, 98, 98).Image("digit", "empty", 0, 0, 80, 80);
        // As on a telephone, with the way back at the left of the 0.
        foreach ((int i, float x, float y) in Layout.Grid(12, 3, 132, 84))
        {
            // Twelve cells in rows of three: 0 to 8 become the digits 1 to 9, cell 9 clears, cell
            // 10 is the 0, and cell 11 stays free.
            int key = i switch { < 9 => i + 1, 9 => clear_key, 10 => 0, _ => -1 };
            if (key < 0) continue;

            Button button = panel.Button($"key_{key}", "ui/lock/key", null, x, y - 62, 124, 80);
            button.Bind(puzzle_number_click, key);
            // Relies on the digit keys following one another: D0 + 7 is D7. The clear key's 100
            // has to be kept out of this sum.
            button.Keys = key == clear_key ? [Key.Backspace, Key.Delete] : [Key.D0 + key];
            if (key == clear_key) button.Image("clear", "icons/symbol/back", 0, 4, 52, 52);
            else button.Label("digit", key.ToString(), 0, 5, 80, 70, 44);
        }
    }

    void dials_lay_out(Image body)
    {
        Element panel = body.Group("puzzle_lock_string");
        puzzle_lock_string_obj = hidden(panel);
        panel.Image("warning", "ui/lock/warning", 0, warning_y);
        foreach ((int i, float x, _) in Layout.Grid(dials, dials, 168))
        {
            puzzle_string_input_Image[i + 1] = panel.Image("place", "ui/lock/window", x, 142, 140, 140).Image("sign", "empty", 0, 0, 112, 112);
            Button dial = panel.Button($"dial_{i + 1}", "ui/lock/dial", null, x, -38, 152, 152);
            dial.Bind(puzzle_string_click, i + 1);
            // The same keys serve the keypad and the toggles, which works because a lock shows one
            // group at a time.
            dial.Keys = [Key.D1 + i];
            puzzle_string_btn[i + 1] = dial.Object;
        }
    }

    void toggles_lay_out(Image body)
    {
        Element panel = body.Group("puzzle_lock_onoff");
        puzzle_lock_onoff_obj = hidden(panel);
        panel.Image("warning", "ui/lock/warning", 0, warning_y);
        foreach ((int i, float x, _) in Layout.Grid(toggles, toggles, 114))
        {
            puzzle_onoff_input_image[i + 1] = panel.Image("place", "ui/lock/window", x, 118, 106, 106).Image("sign", "empty", 0, 0, 84, 84);
            // Begins with the picture for 2, the value that toggles start from.
            Button toggle = panel.Button($"toggle_{i + 1}", "icons/glyph_in/toggle_2", null, x, -36, 106, 84);
            toggle.Bind(puzzle_updown_click, i + 1);
            toggle.Keys = [Key.D1 + i];
            // The picture of the button itself, which toggle_show exchanges when the toggle
            // changes; the sign above it is a separate image.
            puzzle_onoff_btn_Image[i + 1] = toggle.Object.Get<Image>()!;
            puzzle_onoff_btn_Image[i + 1].KeepsShape = true;
        }
    }

    // ---- the paper

    void hint_lay_out(Canvas canvas)
    {
        Image cover = canvas.Cover("puzzle_hint_set", shade);
        puzzle_hint_set_obj = hidden(cover);
        Image paper = cover.Panel("puzzle_hint", 0, 0, 780, 330, "ui/panel/card");
        puzzle_hint_obj = paper.Object;
        close_button(paper, map_select_pop_puzzle_hint_close);
        foreach (Image anywhere in (Image[])[cover, paper])              // one has read it, and taps it away
        {
            Button tap = anywhere.Object.Add<Button>();
            tap.Bind(map_select_pop_puzzle_hint_close);
            // Cover and paper are there for tapping only; the focus is not to land on a whole
            // surface.
            tap.TakesFocus = false;
        }
        puzzle_hint_number = symbols("puzzle_hint_number", puzzle_Image, 160, 140);
        // Six symbols need closer steps to fit the paper's 780: 5 * 116 + 106 = 686, against 3 *
        // 160 + 140 = 620 for four.
        puzzle_hint_ox_updown = symbols("puzzle_hint_ox_updown", puzzle_Image_ox, 116, 106);

        SceneObject symbols(string name, Image[] images, float step, float size)
        {
            Element group = paper.Group(name);
            // Fills the array passed in, whose length less one is the number of symbols, as index
            // 0 stays unused.
            foreach ((int i, float x, _) in Layout.Grid(images.Length - 1, images.Length - 1, step)) images[i + 1] = group.Image("sign", "empty", x, -10, size, size);
            return group.Object;
        }
    }
}
