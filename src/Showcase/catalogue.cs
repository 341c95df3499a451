namespace Showcase;

/// <summary>
/// A paged catalogue of everything in the content folder. A chapter writes its page anew whenever something is chosen:
/// it asks for its choices, each a row of buttons and a key of the options, and then deals its cards.
/// </summary>
sealed class catalogue : SceneScript
{
    const float margin = 28, tab_height = 56, choice_height = 46, footer_height = 52, gap = 10, caption_height = 26, note_height = 20;
    const float chip_height = 38, key_width = 120, chip_widest = 150;

    static readonly Color night = Color.Hex("#1b1533"), cream = Color.Hex("#fff2c0"), quiet = Color.Hex("#b9b1e0");

    static readonly (string name, string shows, Action<catalogue> write)[] chapters =
    [
        ("cast", "the 24 hunters: look=a|b|c animation=run page=1", cast_pages.hunters),
        ("monsters", "mutants, bosses and people to rescue: who=bosses animation=attack page=1", cast_pages.monsters),
        ("effects", "all effects, playing, and the pictures they are made of: show=playing|pictures from=near|far page=1", world_pages.effects),
        ("icons", "all icons: set=faces|weapons|gear|boxes|supplies|badges|map|signs|puzzles page=1", world_pages.icons),
        ("kit", "the interface kit, to be tried out", kit_page.write),
        ("zones", "backgrounds, obstacles and sets of the zones: zone=1|2|3|4|5|map|sets page=1", world_pages.zones_page),
        ("sounds", "every sound and every track, to be played: kind=weapons|hits|monsters|skills|screens|car|music page=1", sound_pages.write),
    ];

    public static IEnumerable<gallery_view> views => chapters.Select((chapter, number) => new gallery_view(chapter.name, chapter.shows, options =>
        gallery.scene("catalogue", root => new SceneObject("catalogue", root).Add(new catalogue { options = options, chapter = number }))));

    /// <summary>A voice for what cards play.</summary>
    public AudioSource sound = null!;

    gallery_options options = null!;
    readonly Dictionary<string, string> chosen = [];
    Canvas canvas = null!;
    Element? page;
    int chapter, page_number, page_count;
    float top;                               // upper edge of what is still free

    public override void Created()
    {
        sound = Object.Add<AudioSource>();
        new SceneObject("camera", Object).Add<Camera>().Background = night;
        canvas = Object.Canvas("canvas", 0);
        canvas.Image("camp", "stages/camp/scene");
        canvas.Cover("dusk", night.WithAlpha(0.72f));
        page_number = options.number("page", 1) - 1;
        write();
    }

    void write()
    {
        page?.Object.Destroy();
        page = canvas.Group("page", width: canvas.Size.X, height: canvas.Size.Y);
        top = canvas.Size.Y / 2 - 12;
        write_tabs();
        chapters[chapter].write(this);
    }

    void write_tabs()
    {
        float width = (canvas.Size.X - 2 * margin) / chapters.Length;
        foreach ((int i, float x, _) in Layout.Grid(chapters.Length, chapters.Length, width))
        {
            string look = i == chapter ? "ui/panel/tab_on" : "ui/panel/tab";
            Button tab = page!.Button(chapters[i].name, look, null, x, top - tab_height / 2, width - 6, tab_height);
            tab.Bind(open_chapter, i);
            tab.Label("text", chapters[i].name.ToUpperInvariant(), 0, -3, width - 24, tab_height, 24);
        }
        top -= tab_height + gap;
    }

    void open_chapter(int number)
    {
        sound.Stop();
        chosen.Clear();
        (chapter, page_number) = (number, 0);
        write();
    }

    // ---- what a chapter calls

    /// <summary>Adds a row of buttons and gives back what is chosen: at first what the options say, or the first value.</summary>
    public string choice(string key, params IReadOnlyList<string> values)
    {
        string wanted = chosen.GetValueOrDefault(key, options.text(key));
        string now = values.Contains(wanted) ? wanted : values[0];
        chosen[key] = now;

        float left = -canvas.Size.X / 2 + margin, y = top - choice_height / 2;
        page!.Label(key, key.ToUpperInvariant(), left + key_width / 2, y, key_width - 12, chip_height, 20, Align.Left, color: quiet);
        float width = Math.Min(chip_widest, (canvas.Size.X - 2 * margin - key_width) / values.Count);
        for (int i = 0; i < values.Count; i++)
        {
            string value = values[i], look = value == now ? "ui/button_orange/normal" : "ui/button_violet/normal";
            page!.Button(value, look, () => choose(key, value), left + key_width + (i + 0.5f) * width, y, width - 6, chip_height, value.Replace('_', ' '), 19);
        }
        top -= choice_height;
        return now;
    }

    void choose(string key, string value)
    {
        sound.Stop();
        chosen[key] = value;
        if (key != "animation") page_number = 0;             // the same figures go on in another way
        write();
    }

    /// <summary>What the files of a content folder are called, without their endings.</summary>
    public static string[] files(string folder, string pattern) =>
        Directory.GetFiles(Content.At(folder), pattern).Select(static file => Path.GetFileNameWithoutExtension(file)).Order(StringComparer.Ordinal).ToArray();

    /// <summary>Deals as many cards as fit a page. <paramref name="fill"/> gets the free part of a card above its names.</summary>
    public void cards<T>(IReadOnlyCollection<T> things, float width, float height, Func<T, (string name, string note)> names, Action<Element, T> fill)
    {
        float bottom = -canvas.Size.Y / 2 + footer_height;
        int columns = (int)((canvas.Size.X - 2 * margin + gap) / (width + gap)), rows = Math.Max(1, (int)((top - bottom + gap) / (height + gap)));
        page_count = Math.Max(1, (things.Count + columns * rows - 1) / (columns * rows));
        page_number = Math.Clamp(page_number, 0, page_count - 1);

        // Cards of a last, short page stand where those of a full page would.
        var places = Layout.Grid(columns * rows, columns, width + gap, height + gap);
        float middle = (top + bottom) / 2;
        foreach (((_, float x, float y), T thing) in places.Zip(things.Skip(page_number * columns * rows)))
        {
            (string name, string note) = names(thing);
            Image card = page!.Image(name, "ui/panel/slot", x, middle + y, width, height);
            float text_height = caption_height + (note == "" ? 0 : note_height);
            Element window = card.Put<Mask>("window", 0, text_height / 2, width - 8, height - text_height - 8);
            fill(window, thing);
            card.Label("name", name, 0, -height / 2 + text_height - caption_height / 2 + 2, width - 12, caption_height, Math.Min(20, width / 6), color: cream);
            if (note != "") card.Label("note", note, 0, -height / 2 + note_height / 2 + 4, width - 12, note_height, 15, color: quiet);
        }
        write_footer(things.Count);
    }

    void write_footer(int things)
    {
        float y = -canvas.Size.Y / 2 + footer_height / 2;
        page!.Label("count", $"{page_number + 1} / {page_count}", 0, y, 160, 36, 24);
        page!.Label("things", $"{things} in all", canvas.Size.X / 2 - margin - 100, y, 200, 30, 18, Align.Right, color: quiet);
        if (page_count == 1) return;

        page!.Button("back", "icons/symbol/left", () => turn(-1), -120, y, 44, 44).Keys = [Key.Left];
        page!.Button("on", "icons/symbol/right", () => turn(1), 120, y, 44, 44).Keys = [Key.Right];
    }

    void turn(int way)
    {
        page_number = (page_number + way + page_count) % page_count;
        write();
    }
}
