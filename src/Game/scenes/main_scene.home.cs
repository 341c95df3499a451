using Engine;

namespace Game;

public static partial class main_scene
{
    /// <summary>The start panel: every battle of the gallery can be entered from here.</summary>
    static void home_layout(SceneObject root, game_manager game)
    {
        Canvas home = root.Canvas("home", home_order);
        game.ui_manager_ui_script.canvas_home_ui = home.Object;
        home.Cover("back", Color.Hex("#2a2547"));
        home.Image("light", "ui/basic/disc", 0, -60, 1500, 900, color: Color.Hex("#6a5fc0").WithAlpha(0.25f));

        gallery_view[] battles = gallery.views.Except(screen_views.all).ToArray();
        const float row_height = 92;
        Image window = home.Panel("window", 0, -40, 1000, 540);
        title_strip(window, "BATTLES");
        ScrollView list = window.Scroll("battles", 0, -12, 940, 450, 940, Math.Max(450, battles.Length * row_height));
        for (int i = 0; i < battles.Length; i++)
        {
            gallery_view battle = battles[i];
            Image row = list.Content.Image(battle.name, "ui/panel/slot", 0, -(i + 0.5f) * row_height, 920, row_height - 10, Anchor.Top);
            row.Label("name", battle.name.ToUpperInvariant(), -300, 0, 260, 50, 28, Align.Left);
            row.Label("shows", battle.shows.Split(':')[0], 0, 0, 380, 64, 20, Align.Left, color: quiet, wraps: true);
            row.Button("go", "ui/button_green/normal", () => battle.show(new(new Dictionary<string, string>())), 350, 0, 180, 66, "FIGHT", 28);
        }
    }
}
