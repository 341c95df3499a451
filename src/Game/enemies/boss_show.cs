namespace Game;

/// <summary>
/// Makes an event of a boss: he is announced when he comes into sight, has a life bar of his own, and falls with weight.
/// All of it is for eye and ear; he fights as if nobody looked.
/// </summary>
public sealed partial class boss_show : screen_script
{
    const float turn_seconds = 0.3f;                         // the picture turns to him as long as he only shows at its edge
    const float name_seconds = 1.9f, slide_rate = 9, bar_rate = 3, trail_rate = 1.2f;
    const float rush = 900;                                  // units a second
    const float well_inside = 0.28f, just_inside = 0.22f;    // shares of the picture's width between him and its edge
    const float patience = 4;                                // seconds in sight until just inside is enough
    const float high_street = 150;                           // whoever fights above it leaves the lower part of the picture free
    const int stomps = 3, blasts = 5;
    const float blast_gap = 0.27f;

    public static boss_show boss_show_singleton = null!;

    // set by the scene
    public SceneObject bar_place = null!, name_place = null!;
    public Label name_text = null!, bar_name_text = null!;
    public Image bar = null!, bar_trail = null!, dusk = null!;
    public Element banner = null!, name_strip = null!, name_slash = null!;
    public effect_pool explosion = null!, last_explosion = null!, loot = null!, dust = null!;

    static readonly Vector2 below_fight = new(-75, -268), above_fight = new(0, 182);        // left of the skills, and under the plates

    bool is_announced, has_fallen, lies, squad_is_low;
    float last_x, in_sight;

    /// <summary>He has had the last blow, and all look at him until the last blast.</summary>
    public bool is_falling => is_announced && boss.monster_die_bool && !lies;

    /// <summary>He is in sight, and his name is about to be called or still stands there.</summary>
    public bool is_coming => is_announced ? name_place.Active : in_sight > 0;

    /// <summary>His name comes where the squad is not; the picture keeps that part free.</summary>
    public bool is_named_above => is_coming && squad_is_low;

    static monster_script boss => game.game_manager_monster_manager.boss_monster_script;

    public override void Created() => boss_show_singleton = this;

    public override void Frame()
    {
        if (Time.Delta == 0 || Time.Scale == 0) return;      // he is announced once, however often the player pauses

        if (!boss.Object.Active && !is_falling || game_state != states.battle)
        {
            if (is_announced || bar_place.Active || in_sight > 0) end();
            return;
        }
        if (!is_announced)
        {
            if (boss.monster_hp_now > 0) come_into_sight();
            return;
        }

        float left = Math.Clamp((float)boss.monster_hp_now / boss.monster_hp_max, 0, 1);
        bar.Fill = Ease.Step(bar.Fill, left, bar_rate * Time.Delta);
        bar_trail.Fill = MathF.Max(bar.Fill, Ease.Step(bar_trail.Fill, left, trail_rate * Time.Delta));
        if (!boss.monster_die_bool || has_fallen) return;

        has_fallen = true;
        StartRoutine(fall_corou(boss.Object.Position, boss.height));
    }

    void end()
    {
        StopRoutines();
        is_announced = has_fallen = lies = false;
        bar_place.Active = name_place.Active = false;
        in_sight = 0;
    }

    // ---- he comes

    /// <summary>
    /// His name is not called before all of him is well in the picture, and not while he rushes through it.
    /// Some keep their distance, so that the picture cannot bring them nearer to its middle.
    /// </summary>
    void come_into_sight()
    {
        Vector3 place = boss.Object.Position;
        Vector2 feet = control.battle_camera.ToViewport(place), head = control.battle_camera.ToViewport(place + new Vector3(0, boss.height, 0));
        bool rushes = MathF.Abs(place.X - last_x) > rush * Time.Delta;
        last_x = place.X;
        if (feet.X is <= 0 or >= 1) return;

        in_sight += Time.Delta;
        squad_is_low = leader.Object.Y < high_street;
        float inside = MathF.Min(feet.X, 1 - feet.X);
        bool is_seen = inside > float.Lerp(well_inside, just_inside, MathF.Min(in_sight / patience, 1)) && feet.Y > 0 && head.Y < 1;
        if (is_seen && !rushes) announce();
        else control.picture.look_at(boss.Object, turn_seconds);
    }

    void announce()
    {
        is_announced = true;
        has_fallen = lies = false;
        name_text.Caption = bar_name_text.Caption = boss.monster_SkeletonAnimation.SkinName + "_name";
        StartRoutine(entrance_corou());
        StartRoutine(stomp_corou());
    }

    IEnumerator<Wait> entrance_corou()
    {
        sounds.boss_roar_play();
        control.picture.look_at(boss.Object, name_seconds);
        banner.Place = squad_is_low ? above_fight : below_fight;
        name_place.Active = true;
        for (float time = 0; time < name_seconds; time += Time.Delta)
        {
            // In with a swing, a slow drift, and out to the left.
            float way = time < name_seconds - 0.25f ? 700 * MathF.Exp(-slide_rate * time) - 14 * time : -3000 * MathF.Pow(time - name_seconds + 0.25f, 2) * 8 - 24;
            name_strip.PlaceX = way;
            name_slash.PlaceX = -1.6f * way;
            float shown = Math.Clamp(MathF.Min(time, name_seconds - time) * 6, 0, 1);
            name_strip.Opacity = name_slash.Opacity = shown;
            dusk.Color = dusk.Color.WithAlpha(0.55f * shown);
            yield return Wait.NextFrame;
        }
        name_place.Active = false;

        bar.Fill = bar_trail.Fill = 0;                       // fills up before his eyes
        bar_place.Active = true;
    }

    IEnumerator<Wait> stomp_corou()
    {
        for (int stomp = 0; stomp < stomps; stomp++)
        {
            control.picture.shake(12 - 2 * stomp);
            dust.play_next(boss.Object.Position);
            yield return wait_03;
        }
    }

    // ---- he falls

    IEnumerator<Wait> fall_corou(Vector3 place, float height)
    {
        sounds.boss_fall_play();
        control.picture.look_at(boss.Object, blasts * blast_gap);
        control.picture.shake(26);
        for (int blast = 0; blast < blasts; blast++)
        {
            if (boss.Object.Active) place = boss.Object.Position;   // the body slides on after the last blow
            // Left, right, middle: no place of the picture flashes more than three times a second.
            float side = 0.4f * (2 * blast % 3 - 1) + Rng.LooksRange(-0.05f, 0.05f);
            Vector3 at = place + new Vector3(side * height, Rng.LooksRange(0.1f, 0.8f) * height, 0);
            explosion.play_next(at with { Z = place.Y - 5 });
            loot.play_next(at with { Z = place.Y - 6 });
            if (blast % 2 == 0) sounds.roket_bomb_play();
            control.picture.shake(9 + 2 * blast);
            yield return Wait.Seconds(blast_gap);
        }
        last_explosion.play_next(new(place.X, place.Y + height * 0.3f, place.Y - 7));
        for (int fountain = -1; fountain <= 1; fountain++) loot.play_next(new(place.X + 90 * fountain, place.Y + 40, place.Y - 8));
        sounds.roket_bomb_play();
        control.picture.shake(26);
        lies = true;
    }
}
