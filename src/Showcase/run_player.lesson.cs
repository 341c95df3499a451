namespace Showcase;

/// <summary>How a new player takes the tutorial.</summary>
public enum lesson_manner
{
    /// <summary>Does what it asks.</summary>
    willing,

    /// <summary>Tries every other button first, and walks the other way.</summary>
    curious,

    /// <summary>Ends the program after each step and starts it again.</summary>
    restless,
}

/// <summary>The first hour: from the very first start to the camp, with the weapons that a new player gets there.</summary>
public sealed partial class run_player
{
    static tutorial_script lessons => game.tutorial_manager_tutorial_script;

    /// <summary>Steps of the tutorial in the order in which they came.</summary>
    public readonly List<int> steps_seen = [];

    readonly HashSet<string> tried = [];
    const double longest = 30;                               // minutes

    /// <summary>Plays the tutorial as somebody who has never played, until the gift is taken. False: it came to no end.</summary>
    public bool learn(int seed, lesson_manner manner, int until = int.MaxValue)
    {
        Settings.UseMemory();
        run = seed;
        wake(seed);
        is_over = false;
        cleared_at = -1;
        double begin = now, end = begin + 60 * longest;
        while (!is_over && now < end && !ui.tuto_end_equip_pop.Active && lessons.tutorial_step != until)
        {
            long before = Time.Frame;
            int step = lessons.tutorial_step;
            if (step != steps_seen.LastOrDefault()) steps_seen.Add(step);
            if (manner == lesson_manner.restless && step != 0 && tried.Add($"{step}")) wake(seed);
            else if (game.all_black_obj.Active) pass(0.1);
            else if (manner != lesson_manner.curious || !try_something()) lesson_step();
            if (Time.Frame == before) pass(0.1);
            watch();
        }
        hands_off();
        game_minutes += (now - begin) / 60;
        return ui.tuto_end_equip_pop.Active;
    }

    internal void lesson_step()
    {
        if (game_state == states.player_chk || game.option_option_script.canvas_option.Active) press(Key.Escape);       // it covers the lesson
        else if (lessons.waits_for_a_tap)
        {
            Input.Release(Key.D);
            press(Key.Enter);
        }
        else if (Scenes.Current != "main") wake(run);         // the options can lead back to the title
        else if (Focus.Reachable is [{ Object.Name: "close" }]) press(Key.Escape);
        else if (game.tutorial_chk_int == 0 && lessons.tutorial_step <= 15) shoot();
        else if (lessons.tutorial_canvas.Active && !ui.tuto_end_bonus_pop.Active) pass(0.2);
        else if (ui.tuto_end_bonus_pop.Active) press(Key.Enter);
        else step();
    }

    /// <summary>Walks to the right, opens what stands there, and shoots at whoever is near.</summary>
    static void shoot()
    {
        if (hunter_find_monster_script.find_monster_list.Count == 0)
        {
            walk();
            return;
        }
        Input.Release(Key.D);
        Vector3 way = hunter_find_monster_script.target_monster_obj_Vector3 - game.man_1_obj.Position;
        Input.PadAim = Vector2.Normalize(new(way.X, way.Y));
        pass(0.1);
        Input.PadAim = default;
    }

    /// <summary>Something that nobody asked for, once in each step.</summary>
    bool try_something()
    {
        string at = $"{lessons.tutorial_step} {game_state} ";
        if (tried.Add(at + "escape"))
        {
            press(Key.Escape);
            return true;
        }
        if (tried.Add(at + "left"))
        {
            Input.Press(Key.A);
            pass(1);
            Input.Release(Key.A);
            return true;
        }
        return tap(Focus.Reachable.FirstOrDefault(button => tried.Add(at + path(button.Object))));
    }
}
