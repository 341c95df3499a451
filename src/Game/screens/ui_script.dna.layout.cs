/*
 * Builds the roulette window and fills the fields with which the spin works: the cells, the frame
 * of light, the win particles and the start button. It has to run before the window is opened,
 * because dna_change_open uses these objects at once.
 */
namespace Game;

public sealed partial class ui_script
{
    void dna_layout()
    {
        const float cell_width = 168, cell_height = 136, step_x = 176, step_y = 146;
        Canvas canvas = layer("dna_roll", layers.screen);
        (dna_change_pop, Image window) = screen(canvas, "main_dna_roll", dna_close_click, 776, 546);

        // Clockwise round the middle, so that the light runs in a ring.
        Vector2[] ring = [new(-1.5f, 1), new(-0.5f, 1), new(0.5f, 1), new(1.5f, 1), new(1.5f, 0), new(1.5f, -1), new(0.5f, -1), new(-0.5f, -1), new(-1.5f, -1), new(-1.5f, 0)];
        // The ring needs a place for each prize. Cell 0 at (-1.5, 1) lands at x = -264, y = 130:
        // one and a half steps left, one step up, less the 16 by which all cells are lowered.
        for (int i = 0; i < dna_cells.Length; i++)
        {
            Image cell = window.Image($"dna_cell_{i + 1}", "ui/panel/slot", ring[i].X * step_x, ring[i].Y * step_y - 16, cell_width, cell_height);
            dna_cells[i] = cell;
            // The double prize has no picture of its own and shows both tickets.
            prizes(cell, dna_prizes[i].what == "ticket_both" ? ["ticket_item", "ticket_drone"] : [dna_prizes[i].what], 20, 70);
            cell.Caption($"dna_roll_text_{i + 1}", 0, -42, cell_width - 16, 44, 19);
        }
        dna_change_select_frame = window.Image("dna_frame", "ui/select/0", 0, 0, cell_width + 12, cell_height + 12);
        dna_win_ParticleSystem = new SceneObject("dna_win", window.Object).Add(new Particles("upgrade"));

        window.Caption("dna_roll_info_text", 0, 16, 2 * step_x - 20, 56, 20, wraps: true, color: quiet);
        Button start = window.Button("dna_start", "ui/button_green/normal", dna_change_start_click, 0, -50, 220, 76, keys: Key.Enter);
        start.Image("icon", "icons/currency/dna", -52, 3, 50, 54).KeepsShape = true;
        start.Label("price", dna_price.ToString(), 24, 3, 110, 56, 36);
        dna_start_btn = start.Object;
    }

    void dna_close_click() => canvas_close("dna_roll");
}
