namespace Game;

/// <summary>The artifacts: 23 kinds, each copy of which adds some percent for good.</summary>
public sealed partial class artifact_script : screen_script
{
    const int kinds = 23;

    /// <summary>Percent that the artifacts add; "magicitem" to the chance of better boxes and drops. No kind raises the critical rate.</summary>
    public static int artifact_hp_plus_int, artifact_atk_plus_int, artifact_def_plus_int, artifact_crirate_plus_int, artifact_criatk_plus_int,
        artifact_man_atk_plus_int, artifact_girl_atk_plus_int, artifact_robot_atk_plus_int, artifact_atk_plus_boss_int, artifact_magicitem_plus_int;

    /// <summary>These are only shown.</summary>
    public static int artifact_fire_atk_plus_int, artifact_ice_atk_plus_int, artifact_elect_atk_plus_int;

    // By number: percent that a copy adds, and how many copies are to be found.
    static readonly int[] points = [0, 2, 2, 2, 1, 1, 2, 1, 3, 3, 2, 3, 1, 2, 2, 2, 2, 2, 2, 2, 2, 2, 2, 2];
    static readonly int[] artifact_max_count_list = [0, 15, 15, 15, 30, 30, 15, 30, 15, 15, 15, 15, 10, 15, 15, 15, 10, 10, 10, 15, 15, 15, 15, 15];

    /// <summary>Owned copies by number; read after <see cref="artifact_chk"/>.</summary>
    public readonly int[] artifact_get_count = new int[kinds + 1];

    public override void FirstFrame() => artifact_state_plus_chk();

    /// <summary>Adds up what the owned ones bring.</summary>
    public void artifact_state_plus_chk()
    {
        artifact_chk();
        artifact_hp_plus_int = percent(2, 5, 18);
        artifact_atk_plus_int = percent(1, 4, 10, 17);
        artifact_def_plus_int = percent(3, 7, 16);
        artifact_criatk_plus_int = percent(6);
        artifact_man_atk_plus_int = percent(8);
        artifact_girl_atk_plus_int = percent(11);
        artifact_robot_atk_plus_int = percent(9);
        artifact_fire_atk_plus_int = percent(13);
        artifact_ice_atk_plus_int = percent(14);
        artifact_elect_atk_plus_int = percent(15);
        artifact_atk_plus_boss_int = percent(19, 20, 21, 22, 23);
        artifact_magicitem_plus_int = percent(12);

        int percent(params ReadOnlySpan<int> numbers)
        {
            int sum = 0;
            foreach (int number in numbers) sum += points[number] * artifact_get_count[number];
            return sum;
        }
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
