using Engine;

namespace Game;

public static partial class main_scene
{
    /// <summary>The start panel: every battle of the gallery can be entered from here.</summary>
    static void home_layout(SceneObject root, game_manager game)
    {
        Canvas home = root.Canvas("home", home_order);
        game.ui_manager_ui_script.canvas_home_ui = home.Object;
        home.Image("sky", "title/street/sky");
        home.Image("city", "title/street/far");
        home.Image("roof", "title/street/near");
        home.Cover("dusk", night.WithAlpha(0.45f));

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
            row.Button("go", "ui/button_green/normal", () => enter(battle), 350, 0, 180, 66, "FIGHT", 28);
        }
    }

    /// <summary>Practice with a squad of its own: the player's save is closed first, so that nothing of it gets there.</summary>
    static void enter(gallery_view battle)
    {
        Settings.UseMemory();
        battle.show(new(new Dictionary<string, string>()));
    }
}
