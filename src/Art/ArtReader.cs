/*
 * Turns the lines of an art file into an ArtSheet. Read walks the lines and hands each to
 * ReadLine, whose first word chooses what happens: some lines write to the sheet or the current
 * part, others only change the placing state (at, repeats, spins, mirrors, clip, cut, blur). That
 * state holds until it is changed or StartPart resets it, so the order of lines matters. ReadShape
 * and ReadCopy combine it through Places and add marks to the part's layers.
 */
using SkiaSharp;

namespace Art;

/// <summary>
/// Reads one art file line by line. A damaged line becomes a problem with its place; the rest still counts.
/// </summary>
sealed class ArtReader
{
    /// <summary>
    /// How many numbers a setting takes; 0 means a single word kept as it stands.
    /// </summary>
    static readonly Dictionary<string, int> settingNumbers = new()
    {
        ["outline"] = 1, ["edge"] = 1, ["relief"] = 1, ["scale"] = 1, ["size"] = 4, ["slice"] = 4, ["page"] = 0, ["ink"] = 0,
    };

    readonly ArtSheet sheet;
    ArtPart? part;
    int line;

    // How the following shapes are placed; a new part starts afresh.
    SKMatrix at = SKMatrix.Identity;
    SKMatrix[] repeats = [SKMatrix.Identity], spins = [SKMatrix.Identity], mirrors = [SKMatrix.Identity];
    /// <summary>
    /// Both are stored already moved by the "at" in force when they were read, so a later "at"
    /// leaves them where they are.
    /// </summary>
    SKPath? clip, cut;
    float blur;

    ArtReader(ArtSheet sheet) => this.sheet = sheet;

    public static ArtSheet Read(string name, string file, IEnumerable<string> lines, Action<string> report)
    {
        var reader = new ArtReader(new(name));
        foreach (string text in lines)
        {
            // Counted before reading, so that problems and marks carry line numbers starting at 1.
            // Only an ArtException is caught per line; any other exception ends the whole reading.
            reader.line++;
            try
            {
                reader.ReadLine(text);
            }
            catch (ArtException problem)
            {
                report($"{file}:{reader.line}: {problem.Message}");
            }
        }
        return reader.sheet;
    }

    void ReadLine(string text)
    {
        var words = new Words(text);
        if (words.AtEnd) return;
        string first = words.Word("");
        // A "#" counts as a comment only when it stands alone, because a shape line may begin with
        // a colour such as "#ff0000".
        if (first == "#" || first.StartsWith("//")) return;

        switch (first)
        {
            case "use": sheet.Uses.Add((line, words.Word("the file to use"))); break;
            case "=": sheet.Palette[words.Word("the colour's name")] = words.Word("the colour"); break;
            case "hide": sheet.Hidden.Add(words.Word("the part to hide")); break;
            case "part": StartPart(words.Word("the part's name")); break;
            case "more":
                StartPart(words.Word("the part's name"));
                sheet.Continued.Add(part!.Name);
                break;
            case "layer": Part.Layers.Add([]); break;
            case "at": ReadPlace(words); break;
            case "mirror": mirrors = words.AtEnd ? [SKMatrix.Identity, SKMatrix.CreateScale(-1, 1)] : [SKMatrix.Identity]; break;
            case "spin": spins = Series(words, step => SKMatrix.CreateRotationDegrees(step)); break;
            case "repeat": ReadRepeat(words); break;
            case "clip": clip = words.AtEnd ? null : ReadArea(words); break;
            case "cut": cut = words.AtEnd ? null : ReadArea(words); break;
            case "blur": blur = words.Number("the blur", 0); break;
            case "copy": ReadCopy(words); break;
            case "set": ReadSetting(words); break;
            default: ReadShape(first, words); break;
        }
    }

    ArtPart Part => part ?? throw new ArtException("this line belongs below a \"part\"");

    void StartPart(string name)
    {
        // A name used again replaces the earlier part of this sheet. The new part already has one
        // empty layer, so shapes can follow without a "layer" line.
        sheet.Parts[name] = part = new(sheet, name);
        at = SKMatrix.Identity;
        repeats = spins = mirrors = [SKMatrix.Identity];
        clip = cut = null;
        blur = 0;
    }

    void ReadSetting(Words words)
    {
        string name = words.Word("the setting");
        if (!settingNumbers.TryGetValue(name, out int count)) throw new ArtException($"unknown setting \"{name}\"");
        // Numbers are parsed and written again in invariant form with single spaces, which
        // ArtSheet.Numbers relies on when it splits them. Above the first part the value goes to
        // the sheet, where it serves parts without their own.
        string value = count == 0 ? words.Word($"the value of {name}")
            : string.Join(' ', Enumerable.Range(0, count).Select(_ => FormattableString.Invariant($"{words.Number(name)}")));
        (part?.Settings ?? sheet.Settings)[name] = value;
    }

    void ReadPlace(Words words)
    {
        // Reset first, so a damaged "at" line leaves no placing instead of the previous one.
        at = SKMatrix.Identity;
        if (!words.AtEnd) at = ReadMatrix(words);
    }

    static SKMatrix ReadMatrix(Words words)
    {
        float x = words.Number("x"), y = words.Number("y");
        SKPoint scale = words.Pair("scale", 1);
        float turn = words.Number("angle", 0);
        // PreConcat makes the last matrix act first: scale, then turn, then move. With scale 2,
        // angle 90 and place (10, 5), the point (1, 0) goes to (2, 0), (0, 2) and finally (10, 7).
        return SKMatrix.CreateTranslation(x, y).PreConcat(SKMatrix.CreateRotationDegrees(turn)).PreConcat(SKMatrix.CreateScale(scale.X, scale.Y));
    }

    SKMatrix[] Series(Words words, Func<float, SKMatrix> make)
    {
        if (words.AtEnd) return [SKMatrix.Identity];
        int count = Count(words);
        // Without an angle the copies share a full turn: a count of 6 gives 0, 60 and so on up to
        // 300 degrees.
        float step = words.Number("angle", 360f / count);
        return Enumerable.Range(0, count).Select(i => make(i * step)).ToArray();
    }

    void ReadRepeat(Words words)
    {
        repeats = [SKMatrix.Identity];
        if (words.AtEnd) return;
        int count = Count(words);
        float x = words.Number("x step"), y = words.Number("y step", 0);
        repeats = Enumerable.Range(0, count).Select(i => SKMatrix.CreateTranslation(i * x, i * y)).ToArray();
    }

    /// <summary>
    /// The range is checked before the fraction is cut off, so 2.7 gives 2 while 0.5 is refused.
    /// </summary>
    static int Count(Words words) =>
        words.Number("count") is var count and >= 1 and <= 500 ? (int)count : throw new ArtException("the count should be 1 to 500");

    SKPath ReadArea(Words words)
    {
        (SKPath path, float stroke) = Geometry.Read(words);
        if (stroke > 0) path = Geometry.Stroked(path, stroke);
        return Geometry.Moved(path, at);
    }

    IEnumerable<SKMatrix> Places()
    {
        // Every combination is given: 3 repeats, 4 spins and a mirror make 24 places. Mirroring
        // acts first and "at" last, so the repeat steps are turned and scaled along with "at".
        foreach (SKMatrix repeat in repeats)
            foreach (SKMatrix spin in spins)
                foreach (SKMatrix mirror in mirrors)
                    yield return at.PreConcat(repeat).PreConcat(spin).PreConcat(mirror);
    }

    void ReadCopy(Words words)
    {
        string name = words.Word("the part to copy");
        SKMatrix own = words.AtEnd ? SKMatrix.Identity : ReadMatrix(words);
        Part.Layers.Add(Places().Select(Mark (place) => new CopyMark(line, name, place.PreConcat(own), clip)).ToList());
        // Opens a fresh layer, so that shapes after the copy don't join the layer that holds it.
        Part.Layers.Add([]);
    }

    // colour[>colour][!|!alpha] [stroke WIDTH] shape numbers
    void ReadShape(string look, Words words)
    {
        ArtPart target = Part;
        string[] halves = look.Split('!');
        string[] colors = halves[0].Split('>');
        // "red>blue!128" runs from red to blue at an opacity of 128/255; a bare "red!" stays
        // opaque but still becomes Flat below.
        Tint top = Tint.Read(colors[0]), bottom = colors.Length > 1 ? Tint.Read(colors[1]) : top;
        float alpha = halves.Length < 2 || halves[1] == "" ? 1
            : byte.TryParse(halves[1], out byte value) ? value / 255f : throw new ArtException($"\"{halves[1]}\" is no opacity from 0 to 255");

        string rest = words.Rest();
        words = new(rest);
        float pen = 0;
        if (rest.StartsWith("stroke "))
        {
            words.Word("");
            pen = words.Number("the stroke's width");
        }
        bool glow = rest.StartsWith("glow ");
        (SKPath shape, float stroke) = Geometry.Read(words);
        // A "stroke" prefix above 0 overrides the width a line brings itself.
        if (pen > 0) stroke = pen;
        Surface surface = glow ? Surface.Glow : halves.Length > 1 || stroke > 0 ? Surface.Flat : Surface.Solid;

        foreach (SKMatrix place in Places())
        {
            SKPath path = Geometry.Moved(shape, place);
            // The root of the determinant is the mean scale: a place scaled by 2 and 8 has
            // determinant 16, so a stroke of 3 becomes 12.
            float width = stroke * MathF.Sqrt(MathF.Abs(place.ScaleX * place.ScaleY - place.SkewX * place.SkewY));
            SKRect bounds = path.ComputeTightBounds();
            if (clip != null || cut != null)
            {
                // Path operations work on filled areas, so a stroke is turned into its area first;
                // the width then drops to 0 or it would be stroked twice.
                if (width > 0) path = Geometry.Stroked(path, width);
                width = 0;
                if (clip != null) path = path.Op(clip, SKPathOp.Intersect) ?? path;
                if (cut != null) path = path.Op(cut, SKPathOp.Difference) ?? path;
                // A glow keeps the bounds of its whole ellipse, even where part of it is cut away.
                if (!glow) bounds = path.ComputeTightBounds();
            }
            target.Layers[^1].Add(new ShapeMark(line, path, bounds, surface, top, bottom, alpha, width, blur));
        }
    }
}
