using System.Text.RegularExpressions;
using Engine;
using Game;

/// <summary>The options lie above most screens; a new language reaches what is open below them.</summary>
public class language_tests : game_test
{
    [Theory]
    [InlineData("zone_select")]
    [InlineData("select_player")]
    [InlineData("map")]
    [InlineData("achieve")]
    [InlineData("artifact")]
    [InlineData("drone")]
    [InlineData("shop")]
    [InlineData("dna_roll")]
    [InlineData("zone_team_lv")]
    public void a_new_language_reaches_open_screens(string screen)
    {
        string[] korean = open(screen, "KOREA");
        string[] english = open(screen, "ENGLISH");
        game.option_option_script.language_set("KOREA");
        string[] left = shown().Intersect(english).Except(korean).ToArray();
        Assert.True(left.Length == 0, "give these by Caption or Say, not by Text:\n" + string.Join("\n", left));
        Assert.NotEqual(english, shown());
    }

    string[] open(string screen, string language)
    {
        Settings.Set("LANGUAGE_STRING", language);
        Settings.Set("ARTIFACT_STRING", "artifact_1_2");
        Settings.Set("DRONE_EQUIP_STRING", "1S_normal_1_x_x");
        start();
        game.man_string[1] = "man_pistol";
        game.ui_manager_ui_script.canvas_open(screen);
        run(1);
        return shown();
    }

    /// <summary>Whatever a player can read now, if it has letters.</summary>
    static string[] shown() => Scenes.Root.all<Label>().Where(label => label.Object.ActiveInHierarchy && Regex.IsMatch(label.Text, "[A-Za-z가-힣]{2}"))
        .Select(label => label.Text).ToArray();
}
