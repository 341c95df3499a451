namespace Showcase;

/// <summary>Everybody who moves, in any of their animations and as large as a battle shows them.</summary>
static class cast_pages
{
    const float card_width = 218, card_height = 240;
    const float feet = 16;                   // above the lower edge of a card's window

    static readonly Dictionary<string, string[]> groups = new()
    {
        ["mutants"] = ["monster_1", "monster_2"],
        ["bosses"] = ["boss_1", "boss_2", "boss_3"],
        ["giants"] = ["monster_2", "bigworm", "gate"],
        ["rescued"] = ["npc"],
        ["car"] = ["car"],
    };

    public static void hunters(catalogue list)
    {
        string look = list.choice("look", "a", "b", "c");
        string animation = list.choice("animation", "idle", "run", "walk_front", "walk_back", "shoot", "reload", "skill", "dash", "damage", "groggy");
        list.cards(hunter_kind.all, card_width, card_height, static kind => (words.hunter(hunter_kind.face_of(kind.name)), kind.name), (card, kind) =>
        {
            Skeleton body = figure(card, $"friend_{kind.skeleton}", $"friend_{hunter_kind.face_of(kind.name):00}_{look}");
            bool shoots = animation == "shoot";
            body.Set(0, shoots ? "idle" : animation, true);
            if (shoots) body.Set(1, "aim", true);
            if (shoots) body.Set(2, "shoot", true);
            icon(card, $"icons/type/man_{kind.man_type}", -1);
            icon(card, $"icons/type/weap_{kind.weap_type}", 1);
        });
    }

    static void icon(Element card, string picture, int side) =>
        card.Image("type", picture, side * (card.Size.X / 2 - 20), card.Size.Y / 2 - 20, 30, 30).KeepsShape = true;

    public static void monsters(catalogue list)
    {
        string who = list.choice("who", [.. groups.Keys]);
        (string data, string skin)[] figures = groups[who].SelectMany(data => Skeletons.Skins(data).Select(skin => (data, skin)))
            .Where(each => each.data != "monster_2" || each.skin == "big_larva" == (who == "giants")).OrderBy(static each => each.skin, StringComparer.Ordinal).ToArray();
        string animation = list.choice("animation", animations(who, figures).ToArray());
        bool are_large = who is "bosses" or "giants" or "car";
        list.cards(figures, are_large ? 440 : card_width, are_large ? 490 : card_height, each => (each.skin, each.data), (card, each) =>
            figure(card, each.data, each.skin).Set(0, animation, true));
    }

    /// <summary>Those that the rules ask for: a rig also has movements that only some skins play under these names.</summary>
    static IEnumerable<string> animations(string who, (string data, string skin)[] figures)
    {
        string[] asked = ["idle", "walk", "run", "help", "good", "up", "down", "attack", "attack_01", "attack_02", "attack_03", "damage", "groggy", "car_start", "car_move", "car_stop"];
        HashSet<string> known = [.. figures.SelectMany(each => Skeletons.Animations(each.data, each.skin))];
        return asked.Where(name => known.Contains(name) && (who != "rescued" || name is "help" or "run" or "good"));
    }

    static Skeleton figure(Element card, string data, string skin)
    {
        float ground = -card.Size.Y / 2 + feet;
        card.Image("shadow", "shadow", 0, ground, 130, 34, color: Color.Black.WithAlpha(0.7f));
        return new SceneObject(skin, card.Object) { Position = new(0, ground, 0), Scale = new(Skeleton.NaturalScale) }.Add(new Skeleton { DataName = data, SkinName = skin });
    }
}
