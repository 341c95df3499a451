using System.Globalization;

namespace Showcase;

/// <summary>Something of the game that can be shown by itself, in a chosen state.</summary>
/// <param name="show">Starts a scene and brings it into the state that the options ask for.</param>
public sealed record gallery_view(string name, string shows, Action<gallery_options> show);

/// <summary>
/// Everything that tools/Gallery can show: one line each. Tests and the pictures of the README use the same list.
/// </summary>
public static class gallery
{
    public static readonly IReadOnlyList<gallery_view> views =
    [
        new("street", "hunters and mutants on a ruined street: hunters=4 monsters=7", street_view.show),
        new("battle", "a whole battle: cell=monster zone=1 cleared=0 hard=0 squad=man_pistol,girl_uzi lv=1 gear=1 (zone whose gear they wear, 0 none) time=0 auto=0 drone=rocket grade=5 key=D mouse=300,40 (held down) seed=1", battle_view.show),
        new("attack", "a hunter's weapon or skill: kind=man_pistol level=5 synergy=0 special=synergy|atk skill=0 targets=6 controls=0 fires=turret|mine|roll|ground|missiles|shards|defence", attack_view.show),
        new("drops", "what falls to the ground and flies to the leader: what=gold,item_s,artifact_7 times=1 x=420 zone=1", drops_view.show),
        new("crowd", "the largest battle that there can be", crowd_view.show),
        new("drones", "the drones and their workshop: state=|view|sale|all|level|star|class equipped=(a record) drones=40 seed=3", drone_views.show),
        .. moment_views.all,
        .. screen_views.all,
        .. server_views.all,
        .. squad_views.all,
        .. mode_views.all,
        .. reward_views.all,
        .. catalogue.views,
    ];

    public static gallery_view? find(string name) => views.FirstOrDefault(view => view.name == name);

    /// <summary>Shows a view to somebody whose machine speaks the language that is asked for.</summary>
    public static void show(gallery_view view, gallery_options options)
    {
        string language = options.text("language");
        if (language != "") Device.Services = new foreign_device(language);
        view.show(options);
    }

    sealed class foreign_device(string language) : DeviceServices
    {
        public override string SystemLanguage { get; } = language switch
        {
            "KOREA" => "Korean",
            "JAPAN" => "Japanese",
            "TAIWAN" => "ChineseTraditional",
            _ => "English",
        };
    }

    /// <summary>Starts a scene that only the gallery has.</summary>
    public static void scene(string name, Action<SceneObject> build)
    {
        Scenes.Define(name, build);
        Scenes.Start(name);
    }
}

/// <summary>The "key=value" words behind a view's name.</summary>
public sealed class gallery_options(IReadOnlyDictionary<string, string> values)
{
    readonly HashSet<string> asked = [];

    public string text(string key, string standard = "")
    {
        asked.Add(key);
        return values.GetValueOrDefault(key, standard);
    }

    public int number(string key, int standard) => (int)real(key, standard);

    public float real(string key, float standard)
    {
        string value = text(key);
        if (value == "") return standard;
        return float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out float result) && float.IsFinite(result)
            ? result : throw new FormatException($"{key} should be a number, not \"{value}\"");
    }

    /// <summary>Words that nothing has asked for: most likely misspelt.</summary>
    public IEnumerable<string> unused => values.Keys.Where(key => !asked.Contains(key));
}
