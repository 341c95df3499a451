namespace Game;

/// <summary>The game's two scenes, for every host: window, gallery and tests.</summary>
public static class game_scenes
{
    public static void define()
    {
        Focus.Looks = [.. Enumerable.Range(0, 12).Select(static look => $"ui/select/{look}")];
        foreach (string look in Focus.Looks) Pictures.Expect(Pictures.Find(look));
        Captions.Source = words.find;
        Scenes.Define("title", static root => new SceneObject(nameof(title_script), root).Add<title_script>().lay_out(root.Canvas("title", 0)));
        Scenes.Define("main", main_scene.build);

        // The save is loaded when everybody is ready for it; those behind it read what was loaded.
        Scenes.FirstFrameOrder(first: [typeof(text_script)], last: [typeof(game_manager), typeof(achieve_script), typeof(artifact_script), typeof(team_lvup_script)]);
    }
}
