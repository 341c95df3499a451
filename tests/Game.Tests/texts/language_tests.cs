/*
 * Compares the words on screen before and after a change of language. Each screen is opened from a
 * fresh start in Korean and again in English, then the language is switched while the English one
 * is still open; no purely English label may remain. A second test swaps the static glyph source
 * for one that can write only ASCII, to see the fallback to English.
 */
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
        // Labels still standing that belong to the English screen. Those that read the same on the
        // Korean screen are taken out, since they need no translation.
        string[] left = shown().Intersect(english).Except(korean).ToArray();
        Assert.True(left.Length == 0, "give these by Caption or Say, not by Text:\n" + string.Join("\n", left));
        // Guards against a switch that did nothing at all.
        Assert.NotEqual(english, shown());
    }

    [Fact]
    public void without_a_font_for_the_players_language_the_game_speaks_english_but_remembers_it()
    {
        IGlyphSource before = Glyphs.Source;
        Glyphs.Source = new latin_only(before);
        try
        {
            Assert.Contains("Please create a team name.", text_after("KOREA"));
        }
        finally
        {
            Glyphs.Source = before;
        }
        // Has to come before the next text_after, which writes the setting itself and would hide a
        // lost one.
        Assert.Equal("KOREA", Settings.GetString("LANGUAGE_STRING"));
        Assert.DoesNotContain("Please create a team name.", text_after("KOREA"));

        string text_after(string language)
        {
            Settings.Set("LANGUAGE_STRING", language);
            start();
            return words.of("player_name_insert_string");
        }
    }

    sealed class latin_only(IGlyphSource inner) : IGlyphSource
    {
        public float Ascent => inner.Ascent;
        public float Descent => inner.Descent;
        public Glyph Find(int codePoint, float pixels) => inner.Find(codePoint, pixels);
        /// <summary>
        /// The only answer that differs from the inner source: Korean text holds characters beyond
        /// ASCII and is refused, plain English passes.
        /// </summary>
        public bool CanWrite(string text, string language) => text.All(char.IsAscii);
    }

    string[] open(string screen, string language)
    {
        // Settings are written before start so that the new game begins with them. The artifact
        // and the drone give those screens something to show.
        Settings.Set("LANGUAGE_STRING", language);
        Settings.Set("ARTIFACT_STRING", "artifact_1_2");
        Settings.Set("DRONE_EQUIP_STRING", "1S_normal_1_x_x");
        start();
        game.man_string[1] = "man_pistol";
        game.ui_manager_ui_script.canvas_open(screen);
        run(1);
        // Two letters in a row are required, so bare numbers and single letters don't count as
        // text.
        return shown();
    }

    /// <summary>Whatever a player can read now, if it has letters.</summary>
    static string[] shown() => Scenes.Root.all<Label>().Where(label => label.Object.ActiveInHierarchy && Regex.IsMatch(label.Text, "[A-Za-z가-힣]{2}"))
        .Select(label => label.Text).ToArray();
}
