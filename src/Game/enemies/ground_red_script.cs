namespace Game;

/// <summary>
/// A red mark on the ground that shows where a blow will land. It grows, pulses and shrinks, and vanishes at once when
/// its attacker is stopped.
/// </summary>
public sealed class ground_red_script : SceneScript
{
    const float depth = 2000;                                // under everybody's feet
    const int growth_steps = 20;

    const float alpha_most = 0.85f, alpha_least = 0.51f;

    // set by the scene
    public Sprite my_SpriteRenderer = null!;
    public danger_ring? ring;                                // round marks only
    Routine? run;

    public void ground_red_line_start(SceneScript owner, Vector3 start_pos, float scale_x, float scale_y, monster_script chk_monster_script, float angle)
    {
        Object.Rotation = angle - 180;
        start(owner, start_pos, chk_monster_script, ground_red_line_corou(scale_x, scale_y));
    }

    public void ground_red_circle_start(SceneScript owner, Vector3 start_pos, float scale_x, monster_script chk_monster_script) =>
        start(owner, start_pos, chk_monster_script, ground_red_circle_corou(scale_x));

    // The owner runs the growth, so a mark that was withdrawn early may be taken again while its old run still waits.
    void start(SceneScript owner, Vector3 start_pos, monster_script chk_monster_script, IEnumerator<Wait> growth)
    {
        run?.Stop();
        is_struck = false;
        ring?.begin();
        Object.Position = start_pos with { Z = depth };
        Object.Active = true;
        run = owner.StartRoutine(growth);
        StartRoutine(alpha_corou(chk_monster_script));
    }

    IEnumerator<Wait> ground_red_line_corou(float scale_x, float scale_y) =>
        grow(scale_y, size => Object.Scale = new(scale_x, size, 1), wait_1);

    IEnumerator<Wait> ground_red_circle_corou(float scale_x) =>
        grow(scale_x, size =>
        {
            Object.Scale = new(size, size, 1);
            ring?.grow(size);
        }, Wait.Seconds(1.5));

    IEnumerator<Wait> grow(float full, Action<float> resize, Wait hold)
    {
        float size = 0, plus_scale = full / growth_steps;
        for (resize(0); size < full + 1 && Object.Active; resize(size += plus_scale)) yield return wait_0033;
        if (Object.Active) yield return hold;
        for (; size > 0 && Object.Active; resize(size -= 2 * plus_scale)) yield return wait_0033;
        Object.Active = false;
    }

    IEnumerator<Wait> alpha_corou(monster_script chk_monster_script)
    {
        float begin = Time.Now;
        while (!chk_monster_script.ice_ing_bool && !chk_monster_script.shock_bool && !chk_monster_script.groggy_bool)
        {
            pulse(Time.Now - begin);
            yield return wait_0033;
            pulse(Time.Now - begin);
            yield return wait_0033;
        }
        Object.Active = false;
    }

    void pulse(float seconds)
    {
        float alpha = is_struck ? 0 : soft_pulse.between(alpha_most, alpha_least, seconds);
        my_SpriteRenderer.Color = Color.White.WithAlpha(alpha);
    }

    /// <summary>The blow has landed: nothing more to warn of, though the mark still lives out its time.</summary>
    public void strike()
    {
        is_struck = true;
        my_SpriteRenderer.Color = Color.Clear;
        ring?.end();
    }

    public bool is_struck { get; private set; }
}
