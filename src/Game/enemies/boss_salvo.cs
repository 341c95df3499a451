namespace Game;

/// <summary>
/// Seven shots at seven marks. The boss runs both routines: first the marks are laid around the leader, then the shots
/// fall where the marks were.
/// </summary>
/// <param name="shells">Objects that only this salvo uses.</param>
/// <param name="offsets">Where the second to the seventh mark lie, seen from the first.</param>
/// <param name="breaks_off">No further marks while the boss lies on the ground.</param>
public sealed class boss_salvo(ArraySegment<boss_skill_obj_script> shells, Func<Vector2[]> offsets, Action<boss_skill_obj_script, Vector3, Vector3> start,
    int mark_size, float depth, bool is_loud, bool breaks_off, Wait rest)
{
    readonly Vector3[] targets = new Vector3[7];

    /// <summary>Shots are on their way; the boss takes another salvo meanwhile.</summary>
    public bool ing_bool;

    /// <summary>The second salvo of the kind, which is free again as soon as the first has ended.</summary>
    public boss_salvo? follower;

    public IEnumerator<Wait> telegraph(Vector3 man_pos, monster_script chk_monster_script)
    {
        Vector2[] places = offsets();
        for (int i = 0; i < targets.Length; i++)
        {
            if (i > 0) yield return wait_01;
            if (i > 0 && breaks_off && chk_monster_script.groggy_bool) continue;

            Vector2 offset = i == 0 ? Vector2.Zero : places[i - 1];
            targets[i] = new(man_pos.X + offset.X, man_pos.Y + offset.Y, depth);
            boss_skills.ground_red_circle_start(targets[i], mark_size, chk_monster_script);
        }
    }

    public IEnumerator<Wait> shoot(Vector3 start_pos)
    {
        ing_bool = true;
        for (int i = 0; i < targets.Length; i++)
        {
            if (i > 0) yield return wait_01;
            if (is_loud && i % 2 == 0) sounds.roket_shot_play();
            start(shells[i], start_pos, targets[i]);
        }
        yield return rest;
        ing_bool = false;
        if (follower != null) follower.ing_bool = false;
    }
}
