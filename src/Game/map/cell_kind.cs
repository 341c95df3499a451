namespace Game;

/// <summary>What happens when the car is sent into a cell.</summary>
public enum cell_use
{
    wall, cleared,

    /// <summary>Asks first, and then leads to a battle or to a stage of its own.</summary>
    fight,

    /// <summary>Gives its reward as the car drives in.</summary>
    instant,

    /// <summary>Gives an achievement, whose key is the token itself.</summary>
    grant,

    /// <summary>A hunter who joins the player for good.</summary>
    gift,
}

[Flags]
public enum cell_trait
{
    none = 0,

    /// <summary>The token goes on behind the name: with a gate's code, a hunter's kind or an achievement's number.</summary>
    goes_on = 1,

    /// <summary>Worth a mark in the fog.</summary>
    marked = 2,

    /// <summary>The radar finds it.</summary>
    on_radar = 4,

    /// <summary>Ordinary enough to make room for one of the first hunters.</summary>
    gives_way = 8,

    /// <summary>Auto-play does not know what to do there.</summary>
    by_hand = 16,

    /// <summary>What the run leads to: stands out on the map.</summary>
    aim = 32,

    /// <summary>Gear waits there, and is lost on whoever has no room for it.</summary>
    brings_gear = 64,
}

/// <summary>
/// All that the map knows of a kind of cell: a new kind is a row here. One that asks first says "cell_NAME_title" and "cell_NAME_info",
/// and is a street full of monsters with choice boxes at its end, unless <see cref="bg_manager"/> builds it a stage of its own.
/// </summary>
public sealed record cell_kind(string name, cell_use use)
{
    const cell_trait none = cell_trait.none, goes_on = cell_trait.goes_on, marked = cell_trait.marked, on_radar = cell_trait.on_radar,
        gives_way = cell_trait.gives_way, by_hand = cell_trait.by_hand, aim = cell_trait.aim, brings_gear = cell_trait.brings_gear;

    /// <summary>The picture on the map; none for walls and hunters, who do not all look alike.</summary>
    public Func<sprite_manager, Picture>? sign { get; init; }

    /// <summary>Numbers of the popup's picture and ground; none where a face is shown.</summary>
    public (int icon, int ground)? popup { get; init; }

    public Action<map_script>? reward { get; init; }

    /// <summary>How many every map gets, in ordinary and in hard runs.</summary>
    public (int normal, int hard) count { get; init; }

    public cell_trait traits { get; init; }

    public static readonly IReadOnlyList<cell_kind> all =
    [
        // In this order every map is filled with them: so many in ordinary runs, so many in hard ones.
        instant("supply_item", static look => look.map_supply_box_sprite, static _ => game.box_select_manager_script.box_show("supply"), 7, 10, on_radar | gives_way),
        fight("bonus_box_gold", static look => look.map_icon_bonus_gold_sprite, (13, 3), 1, 1, marked | on_radar | by_hand),
        fight("item_box", static look => look.map_box_sprite, (4, 3), 4, 4, gives_way | brings_gear),
        instant("hp_zone", static look => look.map_hp_zone_sprite, static map => map.StartRoutine(map.map_car_hp_start_corou()), 2, 7, gives_way),
        instant("map_iron_box", static look => look.map_iron_box_sprite, static map => map.StartRoutine(map.map_car_iron_start_corou()), 2, 0, gives_way),
        instant("map_gold_box", static look => look.map_gold_box_sprite, static map => map.StartRoutine(map.map_car_coin_start_corou()), 2, 0, gives_way),
        instant("dna_zone", static look => look.map_dna_zone_sprite, static map => map.StartRoutine(map.map_car_dna_start_corou()), 2, 0, gives_way),
        fight("iron_box", static look => look.map_icon_monster_sprite, (10, 2), 1, 0, gives_way),
        fight("gold_box", static look => look.map_icon_monster_sprite, (9, 2), 1, 0, gives_way),
        fight("search", static look => look.map_icon_search, (7, 2), 2, 2, marked | on_radar | by_hand | brings_gear),
        fight("monster_help", static look => look.map_icon_monster_sprite, (1, 1), 7, 7, gives_way),
        fight("monster_worm", static look => look.map_icon_monster_sprite, (1, 1), 1, 1),

        // These come by chance, or have a place of their own.
        fight("monster", static look => look.map_icon_monster_sprite, (1, 1), traits: gives_way),
        fight("monster_bigworm", static look => look.map_icon_monster_sprite, (1, 1)),
        fight("monster_big_lava", static look => look.map_icon_monster_sprite, (1, 1)),
        fight("monster_gate", static look => look.map_icon_monster_sprite, (1, 1)),
        fight("car_front", static look => look.map_icon_car_sprite, (6, 2), traits: by_hand),
        fight("car_gold", static look => look.map_icon_car_sprite, (5, 2), traits: by_hand),
        fight("boss", static look => look.map_icon_boss_sprite, (2, 1), traits: aim | brings_gear),
        fight("puzzle_lock", static look => look.map_puzzle_SpriteRenderer, (11, 2), traits: goes_on | marked | by_hand | aim),
        instant("puzzle_hint", static look => look.map_puzzle_hint_SpriteRenderer, static map => map.StartRoutine(map.map_car_hint_paper_start_corou()), traits: goes_on | marked),
        fight("item_box_2", static look => look.map_box_2_sprite, (3, 3), traits: marked | brings_gear),
        fight("bonus_box", static look => look.map_icon_bonus_box_sprite, (12, 3), traits: marked | on_radar | by_hand | brings_gear),
        fight("power_up", static look => look.map_lvup_sprite, (8, 3)),
        fight("hunter", null, null, traits: goes_on | on_radar),
        new("friend_", cell_use.gift) { traits = goes_on },

        grant("inven_", static look => look.map_icon_inven_sprite, traits: goes_on),
        grant("storage_", static look => look.map_icon_storage_sprite, traits: goes_on),
        grant("gold_plus_1", static look => look.map_icon_gold_plus_sprite),
        grant("iron_plus_1", static look => look.map_icon_iron_plus_sprite),
        grant("dna_plus_1", static look => look.map_icon_dna_plus_sprite),
        grant("map_call_chk", static look => look.map_icon_hunter_call_sprite),
        grant("re_call", static look => look.map_icon_re_call_sprite),
        grant("drone_power_1", static look => look.map_icon_drone_power_sprite),
        grant("item_upgrade_1", static look => look.map_item_upgrade_1_sprite),
        grant("item_upgrade_2", static look => look.map_item_upgrade_2_sprite),
        grant("drone_upgrade_1", static look => look.map_drone_upgrade_1_sprite),
        grant("drone_upgrade_2", static look => look.map_drone_upgrade_2_sprite),

        new("clear", cell_use.cleared) { sign = static look => look.empty_sprite },
        new("no_way", cell_use.wall),
    ];

    static cell_kind fight(string name, Func<sprite_manager, Picture>? sign, (int, int)? popup, int count = 0, int hard = 0, cell_trait traits = none) =>
        new(name, cell_use.fight) { sign = sign, popup = popup, count = (count, hard), traits = traits };

    static cell_kind instant(string name, Func<sprite_manager, Picture> sign, Action<map_script> reward, int count = 0, int hard = 0, cell_trait traits = none) =>
        new(name, cell_use.instant) { sign = sign, reward = reward, count = (count, hard), traits = traits };

    static cell_kind grant(string name, Func<sprite_manager, Picture> sign, cell_trait traits = none) => new(name, cell_use.grant) { sign = sign, traits = traits };

    static readonly Dictionary<string, cell_kind> by_name = all.ToDictionary(static kind => kind.name);

    /// <summary>Null for a token that no kind of cell has.</summary>
    public static cell_kind? find(string token)
    {
        string kind = map_token.kind(token);
        return by_name.GetValueOrDefault(kind) ?? all.FirstOrDefault(family => family.has(goes_on) && kind.StartsWith(family.name, StringComparison.Ordinal));
    }

    /// <summary>What nobody knows is fought over like any other street.</summary>
    public static cell_kind of(string token) => find(token) ?? by_name[map_token.fight];

    public bool has(cell_trait trait) => traits.HasFlag(trait);
}
