namespace Game;

/// <summary>A hunter and what it wears, such as "man_pistol*2S_weap/man/pistol_a_2_x_0/b12*1S_armo_c_1_x".</summary>
public readonly record struct hunter_record(string kind, string weapon, string armour, string pack)
{
    const int all_three = 3;

    /// <summary>The worn items in the order in which they are stored.</summary>
    public IEnumerable<string> worn => new[] { weapon, armour, pack }.Where(static item => item != "");

    /// <param name="slot">"weap", "armo" or "pack".</param>
    public string item_in(string slot) => slot switch { "weap" => weapon, "armo" => armour, "pack" => pack, _ => "" };

    /// <summary>The hunter with another item in a slot; "" takes off what is there.</summary>
    public hunter_record wearing(string slot, string item) => slot switch
    {
        "weap" => this with { weapon = item },
        "armo" => this with { armour = item },
        "pack" => this with { pack = item },
        _ => this,
    };

    public static hunter_record parse(string hunter_string)
    {
        string[] parts = hunter_string.Split('*');
        var hunter = new hunter_record(parts[0], "", "", "");
        if (parts.Length == all_three + 1) return new(parts[0], parts[1], parts[2], parts[3]);

        // With fewer than three their place tells nothing.
        foreach (string item in parts.Skip(1)) hunter = hunter.wearing(slot_of(item), item);
        return hunter;
    }

    /// <summary>"weap", "armo" or "pack"; "" for what is no item.</summary>
    public static string slot_of(string item) => item.Contains("weap") ? "weap" : item.Contains("armo") ? "armo" : item.Contains("pack") ? "pack" : "";

    /// <summary>The kind alone, which tells hunters apart: nobody has two of a kind.</summary>
    public static string kind_of(string hunter_string) => hunter_string.Split('*')[0];

    public override string ToString() => string.Join('*', worn.Prepend(kind));
}
