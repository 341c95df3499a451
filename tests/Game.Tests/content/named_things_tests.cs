/*
 * Compares the names that the game uses with the content that is there. The scene tests build a
 * scene, let it run for half a second and then look through its tree, while other tests search the
 * source text of the game or ask the skeletons for their skins and animations. Most gather their
 * findings in missing and fail once at the end with the full list. The picture source and the log
 * sink are static, so they are remembered before each test and put back by Dispose.
 */
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Art;
using Art.Sound;
using Engine;
using Game;

/// <summary>Whatever the game names is there: pictures, effects, figures with their animations, sounds and music.</summary>
public sealed class named_things_tests : IDisposable
{
    /// <summary>
    /// Loaded at first use and shared by all tests of the class, since the book is only read.
    /// </summary>
    static readonly Lazy<PictureBook> book = new(() => PictureBook.Load(Content.Folder));

    /// <summary>
    /// xUnit makes a new instance for each test, so these two fields hold what was set just before
    /// it, and missing starts empty.
    /// </summary>
    readonly IPictureSource pictures_before = Pictures.Source;
    readonly Action<string> log_before = Log.Sink;
    readonly List<string> missing = [];

    public void Dispose() => (Pictures.Source, Log.Sink) = (pictures_before, log_before);

    [Theory]
    [InlineData("title")]
    [InlineData("main")]
    public void a_scene_finds_everything_that_it_is_built_of(string scene)
    {
        // Set before the scene is built, so that lookups made while building are recorded too.
        Pictures.Source = new watched(book.Value, missing);
        // Error lines count as findings as well, so a script that fails is reported beside the
        // pictures that are missing.
        Log.Sink = line => { if (line.StartsWith("ERROR")) missing.Add(line); };
        Settings.UseMemory();
        Simulation.Reset();
        game_scenes.define();
        Scenes.Start(scene);
        Simulation.Run(0.5);
        // Effects and skins don't pass through the picture source, so the finished tree is
        // searched for them.
        look_at(Scenes.Root);
        // The same name may be asked for many times; each is reported once.
        Assert.True(missing.Count == 0, string.Join("\n", missing.Distinct()));
    }

    void look_at(SceneObject place)
    {
        foreach (Component component in place.Components)
        {
            // An empty name means that nothing is to be shown, and is no finding. The same goes
            // for figures below.
            if (component is Particles { EffectName: not "" } effect && !File.Exists(Content.At("effects", effect.EffectName + ".fx")))
                missing.Add($"{place.Parent}/{place}: effect {effect.EffectName}");
            if (component is Skeleton { DataName: not "", SkinName: not "" } figure && !Skeletons.Skins(figure.DataName).Contains(figure.SkinName))
                missing.Add($"{place.Parent}/{place}: skin {figure.SkinName} of {figure.DataName}");
        }
        foreach (SceneObject child in place.Children) look_at(child);
    }

    /// <summary>A forgotten line of a layout is a null in the middle of the game.</summary>
    [Theory]
    [InlineData("title")]
    [InlineData("main")]
    public void every_field_that_the_scene_should_fill_is_filled(string scene)
    {
        Settings.UseMemory();
        Simulation.Reset();
        game_scenes.define();
        Scenes.Start(scene);
        // Gives the scripts half a second to fill their fields at their start before they are
        // judged.
        Simulation.Run(0.5);
        string[] empty = Scenes.Root.all<SceneScript>()
            .SelectMany(script => empty_fields(script).Select(field => $"{script.GetType().Name}.{field.Name}")).Distinct().ToArray();
        Assert.True(empty.Length == 0, string.Join("\n", empty));
    }

    /// <summary>Those that may start empty are declared nullable.</summary>
    static IEnumerable<FieldInfo> empty_fields(SceneScript script)
    {
        var nullability = new NullabilityInfoContext();
        // Looks at public instance fields, inherited ones included, that hold a SceneObject or a
        // kind of Component. Other types may be null without being reported.
        return script.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance).Where(field =>
            field.GetValue(script) == null
            && (field.FieldType == typeof(SceneObject) || typeof(Component).IsAssignableFrom(field.FieldType))
            && nullability.Create(field).WriteState != NullabilityState.Nullable);
    }

    /// <summary>Whatever a label shows by its key says something; a number or sign stands for itself.</summary>
    [Theory]
    [InlineData("title")]
    [InlineData("main")]
    public void every_caption_has_a_text(string scene)
    {
        Settings.UseMemory();
        Simulation.Reset();
        game_scenes.define();
        Scenes.Start(scene);
        // Only a caption with an underscore is taken for a key. One like "12" or "+" has none and
        // is passed over.
        string[] silent = Scenes.Root.all<Label>().Select(label => label.Caption)
            .Where(key => key.Contains('_') && Captions.Source(key) == null).Distinct().ToArray();
        Assert.True(silent.Length == 0, string.Join("\n", silent));
    }

    /// <summary>Also what is looked up only in the middle of a battle. A part in braces may stand for anything.</summary>
    [Fact]
    public void every_picture_and_sound_in_the_code_exists()
    {
        var sounds = new SoundLibrary(Content.Folder);
        string[] clips = [.. sounds.Effects, .. sounds.Tracks];
        string[] names = book.Value.Names.ToArray();
        // Build output under obj is left out, as it isn't written by hand.
        foreach (string file in Directory.GetFiles(source_folder(), "*.cs", SearchOption.AllDirectories).Where(static file => !file.Contains("/obj/")))
        {
            string code = File.ReadAllText(file);
            // Finds quoted texts that begin with one of the content folders. A text that ends in a
            // slash is skipped, since it is only the beginning of a name that the code puts
            // together.
            check(file, code, "\"((?:ui|icons|effects|stages|characters|monsters|title)/[^\"]*[^\"/])\"", names);
            // Catches only a clip written directly as the first argument, with or without a $; a
            // name passed in a variable is not seen.
            check(file, code, "\\b(?:play|play_guarded|PlayOnce)\\(\\$?\"([^\"]+)\"", clips);
        }
        Assert.True(missing.Count == 0, string.Join("\n", missing));
    }

    void check(string file, string code, string where, string[] names)
    {
        foreach (Match match in Regex.Matches(code, where))
        {
            string name = match.Groups[1].Value;
            // Turns the name into a pattern for the whole text in which each part in braces
            // matches one or more characters. "ui/a_{n}" is escaped to "ui/a_\{n}", then to
            // "ui/a_\{n\}" because Regex.Escape leaves the closing brace alone, and ends as
            // "^ui/a_.+$".
            var pattern = new Regex($"^{Regex.Replace(Regex.Escape(name).Replace("}", "\\}"), @"\\\{.*?\\\}", ".+")}$");
            // One fitting name is enough, so a pattern doesn't prove that every value of its
            // braces has a picture.
            if (!names.Any(pattern.IsMatch)) missing.Add($"{Path.GetFileName(file)}: {name}");
        }
    }

    /// <summary>
    /// The compiler fills in the path of this source file when no argument is given. Three steps up
    /// from its folder lie above tests, and src/Game is found from there, so the sources must still
    /// be where they were compiled.
    /// </summary>
    static string source_folder([CallerFilePath] string file = "") => Path.GetFullPath(Path.Combine(Path.GetDirectoryName(file)!, "../../../src/Game"));

    [Theory]
    [InlineData("monster_1", "zombie_01-18 zombie_w_01-04 worm_01", "idle walk run attack damage groggy")]
    [InlineData("monster_2", "zombie_2_19-20 zombie_2_w_05 big_larva", "idle walk run attack damage groggy")]
    [InlineData("boss_1", "boss_01-03", "idle walk run attack attack_02 attack_03 damage groggy")]
    [InlineData("boss_2", "boss_04", "idle walk run attack attack_02 attack_03 damage groggy")]
    [InlineData("boss_3", "boss_05", "idle walk run attack attack_02 attack_03 damage groggy")]
    [InlineData("bigworm", "bigworm", "idle up down attack_01 attack_02 damage groggy")]
    [InlineData("gate", "mold", "idle attack_01 damage groggy")]
    [InlineData("npc", "npc_01-05", "help run good")]
    public void everybody_whom_the_squad_meets_can_do_what_the_rules_ask_for(string data, string skins, string animations)
    {
        // The skeletons are asked with the real pictures in place; Dispose puts the earlier source
        // back.
        Pictures.Source = book.Value;
        foreach (string skin in skins.Split(' ').SelectMany(each_of))
        {
            if (!Skeletons.Skins(data).Contains(skin)) missing.Add(skin);
            // Lists the required animations that the skin lacks; additional ones don't matter.
            missing.AddRange(animations.Split(' ').Except(Skeletons.Animations(data, skin)).Select(animation => $"{skin}: {animation}"));
            // A figure of fewer than three pictures counts as one whose pictures are missing.
            if (Skeletons.PictureNames(data, skin).Count < 3) missing.Add($"{skin}: pictures");
        }
        Assert.True(missing.Count == 0, string.Join("\n", missing));
    }

    /// <summary>"boss_01-03" are boss_01, boss_02 and boss_03.</summary>
    static IEnumerable<string> each_of(string range)
    {
        if (!range.Contains('-')) return [range];
        // Relies on two digits on either side of the hyphen. In "zombie_2_19-20" the last five
        // characters give 19 and 20, and what stands before them, "zombie_2_", is the prefix.
        int first = int.Parse(range[^5..^3]), last = int.Parse(range[^2..]);
        // Range wants a count, not an end: 20 - 19 + 1 = 2 names. The format 00 keeps the leading
        // zero of 01.
        return Enumerable.Range(first, last - first + 1).Select(number => $"{range[..^5]}{number:00}");
    }

    sealed class watched(IPictureSource inner, List<string> missing) : IPictureSource
    {
        public IEnumerable<string> Names => inner.Names;

        /// <summary>
        /// Passes the lookup on and notes the name if the picture is missing. The caller still gets
        /// that picture, so the scene goes on and one run finds all gaps.
        /// </summary>
        public Picture Find(string name)
        {
            Picture picture = inner.Find(name);
            if (picture.Missing) missing.Add($"picture {name}");
            return picture;
        }

        public void Request(Picture picture) => inner.Request(picture);
    }
}
