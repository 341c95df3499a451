namespace Game;

/// <summary>
/// The moment of a win: large letters over the squad, a cheer, and what the battle has brought, counted up. On stages without a
/// fight it waits until something is opened, and after a boss until he lies.
/// </summary>
public sealed partial class win_show : screen_script
{
    const float seconds = 2.6f, slam = 0.16f, leaves = 0.25f;
    const float count_from = 0.35f, count_seconds = 0.9f;
    const float hop = 34, hops = 3, hop_seconds = 1.5f;

    /// <summary>Gold, iron, dna and the run's kills.</summary>
    const int kinds = 4;

    public static win_show win_show_singleton = null!;

    // set by the scene
    public SceneObject place = null!;
    public Element letters = null!, slash = null!;
    public readonly Element[] won_place = new Element[kinds];
    public readonly Label[] won_text = new Label[kinds];
    public effect_pool confetti = null!;

    readonly int[] before = new int[kinds], won = new int[kinds];
    bool banner_was_up, waits_for_box, waits_for_boss, is_cheered;

    int total(int kind) => kind switch { 0 => game.gold_total, 1 => game.iron_total, 2 => game.dna_total, _ => game.kill_now };

    public override void Created() => win_show_singleton = this;

    public override void Frame()
    {
        if (Time.Scale == 0) return;                         // a pause neither ends the cheer nor begins the count anew

        is_cheered &= ui_script.battle_clear_bool;
        if (!ui_script.battle_clear_bool && game_state != states.battle)
            for (int i = 0; i < kinds; i++) before[i] = total(i);

        bool banner_is_up = game.map_manager_map_script.clear_text_obj.Active;
        if (banner_is_up && !banner_was_up && game_state == states.battle)
        {
            waits_for_box = !bg_manager.monster_show_bool;
            waits_for_boss = !waits_for_box;
        }
        banner_was_up = banner_is_up;

        if (game_state != states.battle)
        {
            waits_for_box = waits_for_boss = false;
            if (place.Active) end();
        }
        else if (waits_for_boss && !boss_show.boss_show_singleton.is_falling)
        {
            waits_for_boss = false;
            celebrate();
        }
        else if (waits_for_box && something_is_open())
        {
            waits_for_box = false;
            celebrate();
        }
    }

    /// <summary>The win is seen or about to be, or a boss still falls.</summary>
    public bool is_on => place.Active || boss_show.boss_show_singleton.is_falling
        || ui_script.battle_clear_bool && !is_cheered && bg_manager.monster_show_bool && game_state == states.battle;

    /// <summary>For whoever comes after the victory: first the player sees what it has brought. A pause holds them too.</summary>
    public static readonly Wait is_seen = Wait.Until(static () => Time.Scale > 0 && !win_show_singleton.place.Active);

    static bool something_is_open()
    {
        bg_manager stage = game.bg_obj_bg_manager;
        if (stage.bg_search_stage_set_obj.Active) return game.artifact_manager_script.is_search_over;

        foreach (SceneObject set in (ReadOnlySpan<SceneObject>)[stage.bg_box_stage_set_obj, stage.bg_gold_box_stage_set_obj, stage.puzzle_lock_obj_set])
        {
            if (!set.Active) continue;

            foreach (SceneObject thing in set.Children)
                if (thing.Active && thing.Get<stage_box>() is { BoxCollider2D.Enabled: false }) return true;
        }
        return false;
    }

    void celebrate()
    {
        is_cheered = true;
        for (int i = 0; i < kinds; i++) won[i] = Math.Max(0, total(i) - before[i]);
        won_lay_out();
        StopRoutines();
        StartRoutine(letters_corou());
        if (player_control_script.driving_bool) return;

        for (int slot = 1; slot <= all_slots; slot++)
            if (game.man_obj[slot].Active && game.man_hunter_script[slot].hp_now > 0) StartRoutine(cheer_corou(game.man_hunter_script[slot].my_skel_obj, 0.07f * slot));
    }

    void end()
    {
        StopRoutines();
        place.Active = false;
        foreach (hunter_script hunter in game.man_hunter_script[1..]) hunter.my_skel_obj.Y = 0;
    }

    IEnumerator<Wait> letters_corou()
    {
        sounds.cheer_play();
        control.picture.shake(7);
        confetti.play_next(leader.Object.Position + new Vector3(0, 130, -20));
        place.Active = true;
        for (float time = 0; time < seconds; time += Time.Delta)
        {
            float fallen = slam_down(letters, slash, time);
            letters.Opacity = slash.Opacity = Math.Clamp(MathF.Min(fallen, (seconds - time) / leaves), 0, 1);

            float counted = Math.Clamp((time - count_from) / count_seconds, 0, 1);
            for (int i = 0; i < kinds; i++)
            {
                won_place[i].Opacity = Math.Clamp(MathF.Min((time - count_from + 0.15f) * 8, (seconds - time) / leaves), 0, 1);
                if (won[i] > 0) won_text[i].Text = "+" + (int)MathF.Ceiling(won[i] * counted);
            }
            yield return Wait.NextFrame;
        }
        place.Active = false;
    }

    /// <summary>Great letters fall down before the player and spring back a little; a slash opens behind them.</summary>
    /// <returns>How far they have fallen, from 0 to 1.</returns>
    public static float slam_down(Element letters, Element slash, float time)
    {
        float fallen = MathF.Min(time / slam, 1), spring = time > slam ? 0.07f * MathF.Exp(-(time - slam) * 9) * MathF.Cos((time - slam) * 26) : 0;
        letters.Object.Scale = new(2.4f - 1.4f * fallen + spring);
        slash.Object.Scale = new(Ease.Toward(0, 1, time / slam / 1.5f), 1, 1);
        return fallen;
    }

    /// <summary>Only the figure jumps; the hunter stands where it stands.</summary>
    static IEnumerator<Wait> cheer_corou(SceneObject figure, float delay)
    {
        yield return Wait.Seconds(delay);
        for (float time = 0; time < hop_seconds; time += Time.Delta)
        {
            figure.Y = hop * (1 - 0.3f * time) * MathF.Abs(MathF.Sin(time / hop_seconds * hops * MathF.PI));
            yield return Wait.NextFrame;
        }
        figure.Y = 0;
    }
}
