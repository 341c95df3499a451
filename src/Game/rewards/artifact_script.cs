namespace Game;

/// <summary>The artifacts: 23 kinds, each copy of which adds some percent for good.</summary>
public sealed partial class artifact_script : screen_script
{
    const int kinds = artifact_kind.last_number;

    /// <summary>Percent that the artifacts add; "magicitem" to the chance of better boxes and drops. No kind raises the critical rate.</summary>
    public static int artifact_hp_plus_int, artifact_atk_plus_int, artifact_def_plus_int, artifact_crirate_plus_int, artifact_criatk_plus_int,
        artifact_man_atk_plus_int, artifact_girl_atk_plus_int, artifact_robot_atk_plus_int, artifact_atk_plus_boss_int, artifact_magicitem_plus_int;

    /// <summary>These are only shown.</summary>
    public static int artifact_fire_atk_plus_int, artifact_ice_atk_plus_int, artifact_elect_atk_plus_int;

    /// <summary>Owned copies by number; read after <see cref="artifact_chk"/>.</summary>
    public readonly int[] artifact_get_count = new int[kinds + 1];

    public override void FirstFrame() => artifact_state_plus_chk();

    /// <summary>Adds up what the owned ones bring.</summary>
    public void artifact_state_plus_chk()
    {
        artifact_chk();
        artifact_hp_plus_int = percent("string_hp_increase");
        artifact_atk_plus_int = percent("string_atk_increase");
        artifact_def_plus_int = percent("string_def_increase");
        artifact_criatk_plus_int = percent("string_cri_atk_increase");
        artifact_man_atk_plus_int = percent("string_man_atk_increase");
        artifact_girl_atk_plus_int = percent("string_girl_atk_increase");
        artifact_robot_atk_plus_int = percent("string_robot_atk_increase");
        artifact_fire_atk_plus_int = percent("string_fire_atk");
        artifact_ice_atk_plus_int = percent("string_ice_atk");
        artifact_elect_atk_plus_int = percent("string_elec_atk");
        artifact_atk_plus_boss_int = percent("string_boss_damage_increase");
        artifact_magicitem_plus_int = percent("string_magic_item");

        int percent(string bonus) => Enumerable.Range(1, kinds).Where(number => artifact_kind.of(number).bonus == bonus)
            .Sum(number => artifact_kind.of(number).percent * artifact_get_count[number]);
    }

    // ---- owned ones: "artifact_", number, "_", count, joined by commas

    /// <summary>Counts them. What is no artifact is passed over.</summary>
    public void artifact_chk()
    {
        Array.Clear(artifact_get_count);
        foreach (string entry in game.artifact_string.Split(',', StringSplitOptions.RemoveEmptyEntries))
            if (entry.Split('_') is ["artifact", var number, var count] && number_of(number) is int n and > 0 && int.TryParse(count, out int copies))
                artifact_get_count[n] = copies;
        if (game_state == states.artifact) artifact_icon_set();
    }

    static int number_of(string text) => int.TryParse(text, out int number) && number is >= 1 and <= kinds ? number : 0;

    /// <summary>One more copy; its entry goes to the end.</summary>
    public void artifact_insert(string artifact_name)
    {
        int number = number_of(artifact_name["artifact_".Length..]);
        if (number == 0) return;

        artifact_chk();
        IEnumerable<string> others = game.artifact_string.Split(',', StringSplitOptions.RemoveEmptyEntries)
            .Where(entry => !entry.StartsWith(artifact_name + "_", StringComparison.Ordinal));
        game.artifact_string = string.Join(',', others.Append($"{artifact_name}_{artifact_get_count[number] + 1}"));
        game.artifact_save();
        game.flush();

        artifact_new_list[number].Active = home_artifact_new_icon.Active = map_artifact_new_icon.Active = true;
        artifact_state_plus_chk();
        ui.lock_ui_chk();
    }
}
