/*
 * Checks what a label puts on the screen by reading the letters back out of the draw list. Fake
 * glyphs of fixed width replace the shared Glyphs.Source during a test and carry their code point
 * in U0. A test writes a label, Drawn turns the quads into text with a slash between lines, and
 * the two are compared. At size 20, which Write uses, a Latin letter is 10 wide and a Chinese,
 * Japanese or Korean one 20; the widths in the tests count on that.
 */
using Engine;

namespace Ui;

/// <summary>Every letter is half an em wide, wide ones a whole em, and has pixels at once.</summary>
sealed class SquareGlyphs : IGlyphSource
{
    readonly Dictionary<int, Glyph> glyphs = [];

    public float Ascent => 0.8f;
    public float Descent => 0.2f;

    public Glyph Find(int codePoint, float pixels)
    {
        if (glyphs.TryGetValue(codePoint, out Glyph? known)) return known;

        float advance = codePoint < 0x1100 ? 0.5f : 1;
        // Both pictures carry the code point, so outlines can be read back like letters. A float
        // holds every code point exactly.
        return glyphs[codePoint] = new(Letter(), Letter(), advance);

        // The letter itself stands in its texture coordinate, where a test can read it back.
        Picture Letter() => new($"{codePoint}", 0, 0, advance, 0.7f) { Page = 0, U0 = codePoint };
    }
}

public sealed class LabelTests : UiTest, IDisposable
{
    /// <summary>
    /// Field initialisers run before any constructor body, so this still gets the source that was
    /// in place before the test swapped it.
    /// </summary>
    readonly IGlyphSource before = Glyphs.Source;
    readonly DrawList list = new();

    public LabelTests() => Glyphs.Source = new SquareGlyphs();

    /// <summary>
    /// Naming IDisposable again on this class brings the interface call here and not to UiTest. The
    /// shared glyph source goes back first, then the base resets the engine.
    /// </summary>
    void IDisposable.Dispose()
    {
        Glyphs.Source = before;
        Dispose();
    }

    /// <summary>What is drawn, line by line, as a player reads it.</summary>
    string Drawn()
    {
        Visuals.Draw(list);
        var lines = new SortedDictionary<float, string>();
        // Quads with exactly the same bottom edge form one line, so letters of mixed size must
        // share a baseline. Spaces and empty lines give no quad, which is why the expected strings
        // lack them.
        foreach (Quad quad in list.Quads) lines[quad.BottomLeft.Y] = lines.GetValueOrDefault(quad.BottomLeft.Y) + char.ConvertFromUtf32((int)quad.U0);
        return string.Join('/', lines.Values);
    }

    Label Write(string text, float width = 0, float height = 0, bool wraps = false)
    {
        Label label = canvas.Label("label", text, width: width, height: height, size: 20, wraps: wraps);
        // With outlines each letter would be read back twice.
        label.Outlined = false;
        return label;
    }

    /// <summary>
    /// Unknown tags and colour values stay visible as text. Four or more digits get commas, 128450
    /// becoming 128,450, but not behind a letter or a decimal point, nor in a date.
    /// </summary>
    [Theory]
    [InlineData("a<color='#FF0000'>b<size='40'>c</size></color>d", "abcd")]
    [InlineData("a<size=17>b<color=#FF0000>c</color></size>", "abc")]
    [InlineData("1<2 <b> <color='red'> 3>2", "1<2<b><color='red'>3>2")]
    [InlineData("</color></size>x", "x")]
    [InlineData("one\ntwo\n\nthree", "one/two/three")]
    [InlineData("<", "<")]
    [InlineData("128450/1000<size=17>+9999</size> 999", "128,450/1,000+9,999999")]
    [InlineData("Squad7000 v1.0230 2026-03-01", "Squad7000v1.02302026-03-01")]
    public void Tags_are_obeyed_and_everything_else_is_shown(string text, string shown)
    {
        Label label = Write(text);
        Assert.Equal(shown, Drawn());
        Assert.Equal(text, label.Text);
    }

    [Fact]
    public void Tags_colour_and_size_their_own_letters_and_fade_with_the_label()
    {
        Label label = Write("a<color='#FF0000'>b<size='40'>c</size></color>d");
        label.Color = new(0, 1, 0, 0.5f);
        Visuals.Draw(list);

        // A colour tag replaces the label's red, green and blue but keeps its alpha of 0.5.
        uint green = new Color(0, 1, 0, 0.5f).Premultiplied(), red = new Color(1, 0, 0, 0.5f).Premultiplied();
        Assert.Equal([green, red, red, green], list.Quads.ToArray().Select(quad => quad.Color));
        // Half an em is 10 at size 20 and 20 at size 40.
        Assert.Equal([10f, 10, 20, 10], list.Quads.ToArray().Select(quad => MathF.Round(quad.TopRight.X - quad.TopLeft.X)));

        label.Color = Color.Clear;
        Assert.Equal("", Drawn());
    }

    [Fact]
    public void A_name_from_outside_is_shown_as_it_stands()
    {
        Write("<size='99'>Bo").RichText = false;
        Assert.Equal("<size='99'>Bo", Drawn());
    }

    /// <summary>
    /// In a width of 70 "one two" fits exactly. In 60 three signs fit, yet 章 moves down with its
    /// full stop, which must not begin a line. Lines are also evened out: nine signs need 180 where
    /// 160 are free, and split five to four rather than eight to one.
    /// </summary>
    [Theory]
    [InlineData("one two three", 70, "onetwo/three")]
    [InlineData("日本語の文章。", 60, "日本語/の文/章。")]
    [InlineData("한국어 문장", 80, "한국어/문장")]
    [InlineData("一つの文章です", 90, "一つの/文章です")]
    [InlineData("終了しても, 現在のマップから再開できます.", 250, "終了しても,現在の/マップから再開できます.")]
    [InlineData("グリーン\u200bパック", 100, "グリーン/パック")]
    [InlineData("who : name", 70, "who:/name")]
    [InlineData("攻撃ダメージ増加", 110, "攻撃/ダメージ/増加")]
    [InlineData("爆擊傷害提升 +5%", 130, "爆擊傷害提升/+5%")]
    [InlineData("獵人們都已經準備好", 160, "獵人們都已/經準備好")]
    [InlineData("one two three four", 130, "onetwo/threefour")]
    [InlineData("𠮷𠮷𠮷", 40, "𠮷𠮷/𠮷")]
    public void Lines_break_where_a_reader_expects_it(string text, float width, string shown)
    {
        Write(text, width, wraps: true);
        Assert.Equal(shown, Drawn());
    }

    [Theory]
    [InlineData("a rather long caption", 80, 30, false)]
    [InlineData("a rather long caption of several lines", 120, 50, true)]
    [InlineData("unbreakable", 90, 0, true)]
    public void Too_long_a_text_gets_smaller_letters(string text, float width, float height, bool wraps)
    {
        // The first caption has 21 letters and would be 210 wide at size 20, so it must shrink to
        // fit 80, but not to less than half of that.
        Label label = Write(text, width, height, wraps);
        Assert.InRange(label.TextSize.X, width * 0.5f, width + 0.01f);
        // A height of 0 sets no limit to compare with.
        if (height > 0) Assert.InRange(label.TextSize.Y, 1, height + 0.01f);
    }

    [Fact]
    public void Outlines_lie_under_the_letters_of_the_whole_text()
    {
        Write("ab").Outlined = true;
        // Outlining letter by letter would give "aabb" and let an outline cover its neighbour.
        Assert.Equal("abab", Drawn());
    }

    [Fact]
    public void A_rolling_number_is_new_at_once_and_seen_to_count()
    {
        Label money = Write("100");
        money.Rolls = true;
        money.Text = "900";
        Assert.Equal(("900", "100"), (money.Text, Drawn()));

        Simulation.Run(0.1);
        // Below 1000 there are no commas, which int.Parse would reject.
        Assert.InRange(int.Parse(Drawn()), 101, 899);
        money.Text = "50";
        Simulation.Run(0.5);
        Assert.Equal("50", Drawn());

        money.Text = "90000";                                // while nobody looks
        Simulation.Run(1);
        money.Text = "90001";
        // The count to 90000 was never drawn but is over, so the next one starts from there and
        // not from 50.
        Assert.Equal("90,000", Drawn());

        Simulation.Run(1);
        Drawn();
        money.Text = "90301";                                // coins that are still to fly there
        // Both changes fall between two frames, so the number shown must not jump.
        money.Text = "90001";
        Assert.Equal("90,001", Drawn());
    }

    [Fact]
    public void A_typed_name_is_limited_edited_and_never_read_for_tags()
    {
        InputField field = canvas.Input("name", 0, 0, 300, maxLength: 4);
        string told = "";
        field.Changed = text => told = text;
        Input.Typed = "x";
        Simulation.Frame();
        Assert.Equal("", field.Text);

        Tap(0, 0);
        // The backspace character is dropped without deleting anything. The thumb with its skin
        // tone counts as one letter, so "a" is the fourth and "b" finds no room.
        Input.Typed = "<한\b👍🏽ab";
        Simulation.Frame();
        Assert.Equal("<한👍🏽a", field.Text);

        Strike(Key.Left);
        // The cursor stands before "a", and one stroke removes the whole emoji.
        Strike(Key.Backspace);
        Assert.Equal(("<한a", "<한a"), (told, field.Label!.Text));

        canvas.Image("paper", "white", 0, 200, 50, 50).CatchesPointer = true;
        canvas.Button("other", "white", static () => { }, 0, 300, 50, 50);
        Tap(0, 200);
        Assert.True(field.HasFocus, "A click beside it must not end the writing.");
        Tap(0, 300);
        Assert.False(field.HasFocus);
    }
}
