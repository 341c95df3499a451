/*
 * Builds the artifact screen: a grid of 23 places on the left and, on the right, one spot shared
 * by a summary text and the view of a single artifact. lay_out makes the window, calls
 * artifact_icon for each place and ends with view_layout. The icons, their marks and the view are
 * created hidden, and the fields and lists filled here let other methods show them.
 */
namespace Game;

public sealed partial class artifact_script
{
    const string silhouette = "~rim";
    static readonly Color unknown = Color.Hex("#565a94");

    public override void lay_out(Canvas canvas)
    {
        (canvas_artifact, Image window) = screen(canvas, "main_artifact", () => ui.canvas_close("artifact"), room: "tent");
        // Six columns give four rows for 23 kinds, the last with five. The shift of -226 leaves
        // room for the panels at x 372.
        foreach ((int i, float x, float y) in Layout.Grid(kinds, 6, 122, 122)) artifact_icon(window, i + 1, x - 226, y - 26);

        Image summary = window.Panel("summary", 372, -26, 420, 528, "ui/panel/slot");
        artifact_view_bg_blue = summary.Object;
        artifact_all_text = summary.Label("all", "", 0, 0, 370, 480, 25, Align.Left, wraps: true);
        artifact_all_text.VerticalAlign = VerticalAlign.Top;
        view_layout(window);
    }

    /// <summary>A shelf with a place for each; those that are still to be found are only a shade.</summary>
    void artifact_icon(Image window, int number, float x, float y)
    {
        Image place = window.Image($"place_{number}", "ui/panel/slot", x, y, 114, 114);
        place.Image("shade", $"icons/artifact/{number}{silhouette}", 0, 4, 78, 78, color: unknown).KeepsShape = true;

        Button icon = place.Button($"artifact_{number}", "ui/panel/glass", null, 0, 0, 114, 114);
        icon.Bind(artifact_click, number);
        icon.Image("icon", $"icons/artifact/{number}", 0, 6, 80, 80).KeepsShape = true;
        artifact_obj_list[number] = hidden(icon);
        artifact_count_list[number] = icon.Label("artifact_count", "", 30, -38, 50, 30, 22, Align.Right, color: cream);
        // Lies in the same corner as the count, so showing it calls for hiding or emptying the
        // count.
        artifact_max_list[number] = hidden(icon.Label("artifact_max", "MAX", 24, -38, 60, 30, 20, Align.Right, color: color_orange));
        // A child of the icon, so it stays unseen until the icon itself is active, even after
        // artifact_insert turns it on.
        artifact_new_list[number] = hidden(icon.Image("artifact_new_icon", "icons/symbol/new", -38, 40, 40, 40));
    }

    void view_layout(Image window)
    {
        // Has the same place and size as the summary, so opening it takes over the summary's spot.
        Image view = window.Panel("view", 372, -26, 420, 528, "ui/panel/slot");
        artifact_view_pop = hidden(view);
        artifact_view_pop_ParticleSystem = view.Group("light", 0, 130).Object.Add(new Particles("upgrade_yellow"));
        artifact_view_pop_artifact_icon_Image = view.Image("icon", "icons/artifact/1", 0, 130, 170, 170);
        artifact_view_pop_artifact_icon_Image.KeepsShape = true;
        artifact_view_pop_name = view.Label("name", "", 0, 12, 380, 44, 32, color: cream);
        artifact_view_pop_info = view.Label("info", "", 0, -62, 380, 100, 24, wraps: true);
        artifact_view_pop_count = view.Label("count", "", 76, 66, 90, 50, 38, color: cream);
        artifact_view_pop_max_count = view.Label("max_count", "", 0, -140, 200, 40, 30);
        artifact_view_max = hidden(view.Label("max", "MAX", 140, 210, 100, 50, 34, color: color_orange));
        view.Button("close_view", "ui/button_blue/normal", artifact_view_pop_close, 0, -208, 200, 72, "close_string", 26, keys: Key.Escape);
    }
}
