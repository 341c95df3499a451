namespace Game;

/// <summary>The reward of a cleared stage: gems fly from its row to the counter above, which counts up as they arrive.</summary>
/// <param name="screen">When it closes, the shower ends; the gems are the player's all the same.</param>
/// <param name="first_wait">Until the first gem arrives.</param>
public sealed class gem_shower(SceneScript script, SceneObject screen, Element holder, SceneObject template, float first_wait)
{
    public const int reward = 300;
    const int pool = 50, flown = 10;
    const float above_row = 125;

    public static gem_shower lay_out(SceneScript script, Canvas canvas, SceneObject screen, float first_wait)
    {
        // On the layer of the screen, whose rows they leave.
        Element holder = canvas.Group("drop_set", 80);
        Image gem = holder.Image("drop_gem", "icons/currency/gem", 0, 0, 26, 26);
        gem.Object.Add<map_car_drop>();
        return new(script, screen, holder, gem.Object, first_wait);
    }

    readonly List<map_car_drop> drops = [];
    int next;
    int before, each;                                        // the total before the reward, and the step of the counter

    /// <summary>Gems are on their way.</summary>
    public bool drop_gem_ing_bool { get; private set; }

    public void build()
    {
        for (int i = 0; i < pool; i++) drops.Add(template.Clone(holder.Object).Get<map_car_drop>()!);
        hide();
        template.Active = false;
    }

    public void hide()
    {
        foreach (map_car_drop drop in drops) drop.hide_obj();
    }

    /// <summary>Pays the reward. A second one within a shower is paid without a show of its own.</summary>
    /// <param name="report">Told to the server when all have arrived.</param>
    public void start(SceneObject row, Func<string> report)
    {
        holder.Object.WorldPosition = holder.Object.WorldPosition with { Y = row.WorldPosition.Y + above_row };
        sounds.gem_play();
        script.StartRoutine(drop_gem_corou(reward));
        script.StartRoutine(db_send_dealy(report));
    }

    IEnumerator<Wait> drop_gem_corou(int plus_num)
    {
        before = game.gem_total;
        each = plus_num / flown;
        game.gem_plus(plus_num);
        game.gem_text.Text = before.ToString();
        if (drop_gem_ing_bool)
        {
            drop_gem_ing_bool = false;
            yield break;
        }

        drop_gem_ing_bool = true;
        script.StartRoutine(gem_top_text_count_corou(flown));
        int drop_fly_count = 0;
        do
        {
            yield return wait_01;
            Vector3 counter = game.gem_total_obj.WorldPosition;
            drops[next].item_drop(counter.X, counter.Y, counter.Z, "gem", "day_achieve");
            next = (next + 1) % pool;
        }
        while (++drop_fly_count < flown && screen.Active);
        drop_gem_ing_bool = false;
    }

    IEnumerator<Wait> gem_top_text_count_corou(int drop_count)
    {
        yield return Wait.Seconds(first_wait);
        for (int i = 1; i < drop_count && screen.Active; i++)
        {
            game.gem_text.Text = (before + each * i).ToString();
            yield return wait_01;
        }
        game.gem_text.Text = game.gem_total.ToString();
    }

    IEnumerator<Wait> db_send_dealy(Func<string> report)
    {
        yield return wait_05;
        while (drop_gem_ing_bool) yield return wait_01;
        game.db_manager_db_script.db_gem_use(report());
    }
}
