using System.Text.RegularExpressions;

namespace Showcase;

/// <summary>Effects, icons and everything that stands in the zones.</summary>
static class world_pages
{
    // What belongs to a page, as patterns of picture names: pieces of larger pictures are left out.
    static readonly Dictionary<string, string> icon_sets = new()
    {
        ["faces"] = @"faces\w*/",
        ["weapons"] = @"weapon_./",
        ["gear"] = @"(armour|pack)_\d+/icon|drone_(?!base)\w+/",
        ["boxes"] = @"(box|crate)_\w+/(closed|open)|reward/|currency/",
        ["supplies"] = @"supply/|artifact/[1-9]",
        ["badges"] = @"achieve/[1-9]|grade/\w+_[1-9]|team/o",
        ["map"] = @"map/(?!purse)|cell/|day\w*/\d",
        ["signs"] = @"symbol/|menu/|type/\w+_[1-9]|type/(armour|pack)",
        ["puzzles"] = @"glyph\w*/|digit\w*/",
    };

    static readonly Dictionary<string, string> zones = new()
    {
        ["1"] = @"bg_1_./tile|city/\d|search_1/dummy",
        ["2"] = @"bg_2_./tile|forest/\d|search_2/dummy",
        ["3"] = @"bg_3_./tile|harbour/\d|search_3/dummy",
        ["4"] = @"bg_4_./tile|snow/\d|search_4/dummy",
        ["5"] = @"bg_5_./tile|lava/\d|search_5/dummy",
        ["map"] = @"grid/\d|wall_./\d|zone/\d",
        ["sets"] = @"arena/tile|camp/scene|gate/(?!barrel|crate|foot|sack|tyre)|nohit/(?!barrel|crate|foot|sack|tyre)|set/(?!foot|sack|tyre)",
    };

    public static void effects(catalogue list)
    {
        if (list.choice("show", "playing", "pictures") == "pictures")
        {
            pictures(list, "effects/", "", 128, 126);
            return;
        }
        float size = list.choice("from", "near", "far") == "near" ? 0.7f : 0.3f;
        list.cards(catalogue.files("effects", "*.fx"), 220, 155, static name => (name, ""), (card, name) =>
            new SceneObject(name, card.Object) { Position = new(0, -30, 0), Scale = new(size, size, 1) }.Add(new Particles(name)).Object.Add<repeat_script>());
    }

    public static void icons(catalogue list) => pictures(list, "icons/", icon_sets[list.choice("set", [.. icon_sets.Keys])], 128, 126);

    public static void zones_page(catalogue list) => pictures(list, "stages/", zones[list.choice("zone", [.. zones.Keys])], 260, 240);

    static void pictures(catalogue list, string folder, string pattern, float width, float height)
    {
        var wanted = new Regex($"^{folder}({pattern})");
        string[] names = Pictures.Source.Names.Where(name => wanted.IsMatch(name)).OrderBy(sortable, StringComparer.Ordinal).ToArray();
        list.cards(names, width, height, name => (part(name), name[folder.Length..name.LastIndexOf('/')]), static (card, name) =>
            card.Image(name, name, 0, 0, card.Size.X - 8, card.Size.Y - 8).KeepsShape = true);
    }

    static string part(string name) => name[(name.LastIndexOf('/') + 1)..];

    /// <summary>Puts 10 behind 9.</summary>
    static string sortable(string name) => Regex.Replace(name, @"\d+", static digits => digits.Value.PadLeft(3, '0'));

    /// <summary>Starts an effect again as soon as it is over.</summary>
    sealed class repeat_script : SceneScript
    {
        const float pause = 0.25f, sway = 70;
        float quiet = pause;

        public override void Frame()
        {
            Particles effect = Object.Get<Particles>()!;
            quiet = effect.IsPlaying ? 0 : quiet + Time.Delta;
            if (quiet >= pause) effect.Play();
            if (effect.EffectName.EndsWith("trail")) Object.X = sway * MathF.Sin(Time.Now * 4);
        }
    }
}
