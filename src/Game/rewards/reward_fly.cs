namespace Game;

/// <summary>
/// Icons of one currency that jump out of a reward and fly to its counter, which counts up meanwhile. All is paid
/// before the first icon flies: closing the panel loses nothing.
/// </summary>
public sealed class reward_fly
{
    const int most_icons = 10, steps = 10;

    readonly SceneScript owner;
    readonly map_car_drop[] icons;
    readonly Label counter;
    readonly Func<int> total;
    readonly Action<int> plus;
    readonly string kind;

    int next_icon, total_before, each;
    bool is_running;

    /// <param name="icons">Used in turn.</param>
    /// <param name="total">What the player has of it.</param>
    /// <param name="plus">Its adder.</param>
    public reward_fly(SceneScript owner, string kind, IEnumerable<map_car_drop> icons, Label counter, Func<int> total, Action<int> plus)
    {
        (this.owner, this.kind, this.counter, this.total, this.plus) = (owner, kind, counter, total, plus);
        this.icons = [.. icons];
        hide();
    }

    public void hide()
    {
        foreach (map_car_drop icon in icons) icon.hide_obj();
    }

    /// <param name="drop_count">How many icons fly; at least one does.</param>
    /// <param name="is_shown">False as soon as nobody looks any more.</param>
    public void start(int plus_num, int drop_count, Func<bool> is_shown)
    {
        total_before = total();
        each = plus_num / steps;
        plus(plus_num);
        counter.Text = total_before.ToString();

        // A payment during another one has no icons of its own; the counter, which still runs, ends at the whole sum.
        if (is_running) return;

        is_running = true;
        drop_count = Math.Min(drop_count, most_icons);
        owner.StartRoutine(top_text_count_corou(drop_count, is_shown));
        owner.StartRoutine(drop_corou(drop_count, is_shown));
    }

    IEnumerator<Wait> drop_corou(int drop_count, Func<bool> is_shown)
    {
        for (int flown = 0; flown == 0 || flown < drop_count && is_shown(); flown++)
        {
            Vector3 target = counter.Object.Parent!.WorldPosition;
            icons[next_icon].item_drop(target.X, target.Y, target.Z, kind, "day_achieve");
            next_icon = (next_icon + 1) % icons.Length;
            yield return wait_01;
        }
        is_running = false;
    }

    IEnumerator<Wait> top_text_count_corou(int drop_count, Func<bool> is_shown)
    {
        yield return wait_1;
        yield return wait_01;

        for (int step = 1; step < drop_count && is_shown(); step++)
        {
            counter.Text = (total_before + each * step).ToString();
            yield return wait_01;
        }
        counter.Text = total().ToString();
    }
}
