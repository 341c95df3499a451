/*
 * Keeps pools of scene objects for the bosses' warnings, missiles and blasts, and hands them out
 * on request. An object is free while it is inactive, so starting one takes it and hiding it gives
 * it back. Shells that belong to a salvo go another way: Created cuts their arrays into fixed
 * halves, and boss_salvo starts them by index without asking whether they are free. When a blow
 * lands, the blast methods also look up the warning mark beside it and strike it.
 * boss_obj_all_hide empties the field and frees the salvos.
 */
namespace Game;

/// <summary>
/// Owns the warning marks on the ground and all that the bosses throw. Each request takes the first free object of its
/// kind; when all are in use the request is dropped.
/// </summary>
public sealed class boss_skill_manager : SceneScript
{
    /// <summary>Sizes of the round marks, which the blows in them fit.</summary>
    internal const int great_mark = 300, shell_mark = 200, dive_mark = 150;

    const float beside_mark = 80, dust_width = 200;
    const float line_height = 70, ball_height = 320, shot_height = 70;

    public static boss_skill_manager boss_skill_manager_singlton = null!;

    // ---- set by the scene

    public ground_red_script[] ground_red_line_script = [], ground_red_circle_script = [];
    /// <summary>
    /// Runs parallel to ground_red_line_script: the same index must belong to the same line,
    /// because ground_red_line_start looks the end up that way.
    /// </summary>
    public SceneObject[] ground_red_line_end_pos = [];       // at the far end of each line
    public effect_pool boss_2_shot_ParticleSystem = null!, mark_dust = null!;
    public SceneObject[] rock_particle_obj = [];
    public SceneObject moonster_big_col_obj = null!;         // what a rising bigworm hits

    public boss_skill_obj_script[] boss_stone_bullet_obj = [], boss_2_shot_obj = [], boss_5_shot_obj = [], boss_5_ball_obj = [],
        boss_4_shot_obj = [], boss_3_fly_obj = [], boss_3_shot_obj = [], boss_bullet_bomb_obj = [];

    // ---- two salvos for each boss that shoots into the sky

    public boss_salvo[] boss_2_salvo = [], boss_3_salvo = [], boss_5_salvo = [];

    /// <summary>
    /// Six offsets, since boss_salvo puts its first mark on the leader himself and reads entries 0
    /// to 5 for the other six. A shorter array would fail there; the same holds for cross and
    /// scattered.
    /// </summary>
    static readonly Vector2[] star = [new(0, 300), new(0, -300), new(-300, 200), new(-300, -200), new(300, 200), new(300, -200)];
    static readonly Vector2[] cross = [new(600, 0), new(-600, 0), new(300, 300), new(300, -300), new(-300, 300), new(-300, -300)];

    /// <summary>
    /// Each place is drawn from a range of its own, above, below and at the four outer corners, so
    /// the marks spread around the leader however the numbers fall.
    /// </summary>
    static Vector2[] scattered() =>
    [
        new(Rng.Range(-200f, 200f), Rng.Range(300f, 500f)), new(Rng.Range(-200f, 200f), Rng.Range(-300f, -500f)),
        new(Rng.Range(-600f, -800f), Rng.Range(100f, 300f)), new(Rng.Range(600f, 800f), Rng.Range(100f, 300f)),
        new(Rng.Range(-600f, -800f), Rng.Range(-100f, -300f)), new(Rng.Range(600f, 800f), Rng.Range(-100f, -300f)),
    ];

    public override void Created()
    {
        // The shell arrays must be filled before this runs, because the salvos take their segments
        // here once.
        boss_skill_manager_singlton = this;
        boss_2_salvo = salvos(boss_2_shot_obj, shells => new(shells, () => cross, static (shot, from, to) => shot.boss_2_shot_start(from, to),
            dive_mark, depth: -2000, is_loud: false, breaks_off: true, wait_05));
        // scattered is handed over as a method, so each telegraph rolls new places, while the
        // other two kinds return the same fixed array again.
        boss_3_salvo = salvos(boss_3_fly_obj, shells => new(shells, scattered, static (shell, from, to) => shell.boss_3_fly_shot_start(from, to),
            shell_mark, depth: 0, is_loud: true, breaks_off: false, wait_1));
        boss_5_salvo = salvos(boss_5_shot_obj, shells => new(shells, () => star, static (shell, from, to) => shell.boss_5_fly_shot_start(from, to),
            shell_mark, depth: 0, is_loud: true, breaks_off: false, wait_1));
        // The end of the first salvo frees the second as well, but not the other way round. The
        // boss_2 pair has no such link, so each of its salvos frees only itself.
        boss_3_salvo[0].follower = boss_3_salvo[1];
        boss_5_salvo[0].follower = boss_5_salvo[1];
    }

    /// <summary>
    /// Shells 0 to 6 go to the first salvo and 7 to 13 to the second, so they never share one. With
    /// fewer than fourteen shells ArraySegment throws.
    /// </summary>
    static boss_salvo[] salvos(boss_skill_obj_script[] shells, Func<ArraySegment<boss_skill_obj_script>, boss_salvo> make) =>
        [make(new(shells, 0, 7)), make(new(shells, 7, 7))];

    /// <summary>A boss that died while it shot leaves its salvo busy; a new battle begins with all of them free.</summary>
    public void salvos_reset()
    {
        foreach (boss_salvo salvo in (boss_salvo[])[.. boss_2_salvo, .. boss_3_salvo, .. boss_5_salvo]) salvo.ing_bool = false;
    }

    // ---- warnings

    public void ground_red_circle_start(Vector3 pos, float scale_x, monster_script chk_monster_script) =>
        first_free(ground_red_circle_script)?.ground_red_circle_start(this, pos, scale_x, chk_monster_script);

    /// <summary>Also tells the attacker where the line ends.</summary>
    public void ground_red_line_start(Vector3 pos, float scale_x, float scale_y, monster_script chk_monster_script, float angle)
    {
        // With no free line the attacker is not told anything either: red_line_end_pos keeps its
        // former value.
        if (first_free(ground_red_line_script) is not { } mark) return;

        mark.ground_red_line_start(this, pos with { Y = pos.Y + line_height }, scale_x, scale_y, chk_monster_script, angle);
        chk_monster_script.red_line_end_pos = ground_red_line_end_pos[Array.IndexOf(ground_red_line_script, mark)].WorldPosition;
    }

    /// <summary>A blow lands: its mark turns to dust as wide as it was.</summary>
    public void mark_strike(Vector3 pos)
    {
        // Finds the closest mark less than beside_mark away, as distance shrinks with each better
        // one: with marks 50 and 30 units off, the second wins, and one at exactly 80 is not
        // taken. Height counts through Y; Z is only depth and is left out.
        ground_red_script? nearest = null;
        float distance = beside_mark;
        foreach (ground_red_script mark in ground_red_circle_script)
        {
            // A struck mark may still be active, and skipping it lets a second blow nearby find a
            // mark of its own.
            if (!mark.Object.Active || mark.is_struck) continue;

            float way = Vector2.Distance(new(mark.Object.X, mark.Object.Y), new(pos.X, pos.Y));
            if (way < distance) (nearest, distance) = (mark, way);
        }
        if (nearest == null) return;

        // The dust grows with the ring: size 300 gives a scale of 1.5, size 150 gives 0.75.
        mark_dust.play_free(nearest.Object.Position with { Z = nearest.Object.Y + 50 }, nearest.ring!.size / dust_width);
        nearest.strike();
    }

    // ---- things that fly

    public void boss_5_ball(Vector3 pos, float angle) => first_free(boss_5_ball_obj)?.boss_5_ball_start(pos with { Y = pos.Y + ball_height }, angle);
    public void boss_3_shot(Vector3 pos, float angle) => first_free(boss_3_shot_obj)?.boss_3_shot_start(pos with { Y = pos.Y + shot_height }, angle);
    public void boss_bullet_bomb(Vector3 pos) => first_free(boss_bullet_bomb_obj)?.boss_bullet_bomb_start(pos);
    public void boss_stone_start(Vector3 start_pos, Vector3 target_pos) => first_free(boss_stone_bullet_obj)?.boss_stone_start(start_pos, target_pos);

    public void boss_4_shot_start(Vector3 pos, float angle, monster_script chk_monster_script) =>
        first_free(boss_4_shot_obj)?.boss_4_shot_start(pos, angle, chk_monster_script);

    /// <summary>
    /// Does not reserve what it returns. The caller has to activate the object at once, or the next
    /// request gets the same one; null means that all are in use.
    /// </summary>
    static T? first_free<T>(T[] pool) where T : SceneScript
    {
        foreach (T item in pool)
            if (!item.Object.Active) return item;
        return null;
    }

    // ---- blasts

    public void boss_2_shot_particle_play(Vector3 pos)
    {
        boss_2_shot_ParticleSystem.play_free(pos);
        mark_strike(pos);
    }

    public void rock_hit_start(Vector3 pos)
    {
        sounds.stone_explosion_sound_play();
        control.picture.shake(11, pos);
        mark_strike(pos);
        // If all rocks are showing, only this picture is left out; sound, shake and the struck
        // mark have already happened.
        if (Array.Find(rock_particle_obj, static rock => !rock.Active) is { } free) StartRoutine(show_for(free, pos, wait_1));
    }

    public void monster_big_col_start(Vector3 pos) => StartRoutine(show_for(moonster_big_col_obj, pos, wait_01));

    static IEnumerator<Wait> show_for(SceneObject what, Vector3 pos, Wait time)
    {
        // Moved before it is shown, so it does not appear, or hit anything, at its previous place.
        what.Position = pos;
        what.Active = true;
        yield return time;
        what.Active = false;
    }

    public void boss_obj_all_hide()
    {
        foreach (ground_red_script mark in (ground_red_script[])[.. ground_red_line_script, .. ground_red_circle_script]) mark.Object.Active = false;
        foreach (SceneObject rock in rock_particle_obj) rock.Active = false;
        moonster_big_col_obj.Active = false;
        foreach (boss_skill_obj_script[] pool in (boss_skill_obj_script[][])
            [boss_stone_bullet_obj, boss_2_shot_obj, boss_3_shot_obj, boss_3_fly_obj, boss_4_shot_obj, boss_bullet_bomb_obj, boss_5_shot_obj, boss_5_ball_obj])
            foreach (boss_skill_obj_script skill in pool) skill.hide_obj();
        // Hiding the shells does not touch the salvos' own busy flags, so they are cleared
        // separately.
        salvos_reset();
    }
}
