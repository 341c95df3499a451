/*
 * Spreads attacks over time with routines that wait between their steps. The public ones return an
 * enumerator, and nothing is fired until the caller starts it as a routine. Most walk through a
 * table of offsets or angles and fire through entries such as dynamite_start and bullet_start, so
 * a pool that gives nothing thins the pattern without stopping it. The strike from above and the
 * defence shot use single scene objects instead, which two runs at once would share. The aim
 * circle works apart from these: target_circle_start sets its goal and timer, and Frame moves and
 * hides it.
 */
using static Game.hunter_find_monster_script;
using static Game.supply_script;

namespace Game;

/// <summary>Patterns of many shots over several steps. Each step looks anew where the hunter stands, so the pattern walks with it.</summary>
public sealed partial class bullet_manager
{
    const float skill_muzzle = 50;
    const float target_circle_seconds = 0.2f;
    const float defense_area_speed = 1500, defense_area_seconds = 1;
    const int micro_skill_missiles = 30;

    // Steps of a pattern: offsets from its centre.
    static readonly Vector2[][] bomb_ring = [[new(0, 0)], [new(400, 0), new(-400, 0)], [new(200, 250), new(-200, -250)], [new(200, -250), new(-200, 250)], [new(0, 0)]];
    /// <summary>
    /// Each inner array is one step: its offsets are served together, and the pause comes between
    /// steps.
    /// </summary>
    static readonly Vector2[][] ice_rain = [[new(500, 0), new(-500, 0)], [new(0, 500), new(0, -500)], [new(250, 250), new(-250, -250)], [new(250, -250), new(-250, 250)]];

    // Pairs to both sides: nearest and farthest, how much of the distance goes up or down, and whether a pause follows.
    static readonly (int from, int to, float slope, bool pause)[] bomb_pairs =
    [
        (200, 600, 0, true), (200, 400, 0.6f, true), (200, 400, -0.6f, true), (500, 800, 0, true),
        (500, 800, 0.6f, true), (500, 800, -0.6f, false), (800, 1200, 0, true),
    ];

    /// <summary>
    /// Each angle is fired together with its opposite, so four steps cover eight directions, and
    /// the table goes round twice: 16 shots.
    /// </summary>
    static readonly float[] storm_angles = [0, 90, 45, 135, 0, 90, 45, 135];

    /// <summary>
    /// Seconds since the last call of target_circle_start.
    /// </summary>
    float micro_circle_time;
    Vector3 micro_circle_target_pos;

    // ---- bombs

    public IEnumerator<Wait> dynamite_man_1_skill_start_corou(SceneObject man_obj)
    {
        for (int step = 0; step < bomb_ring.Length; step++)
        {
            // Waiting before every step but the first leaves no idle pause after the last.
            if (step > 0) yield return wait_01;
            // Eight bombs in all: 1, 2, 2, 2 and 1. man_obj gives only the place; the credit goes
            // to man_pistol_num.
            foreach (Vector2 side in bomb_ring[step]) dynamite_skill_start(man_obj.Position, beside(man_obj, side), damage_script.man_pistol_num);
        }
    }

    public IEnumerator<Wait> dynamite_full_start_skill_start_corou(SceneObject man_obj)
    {
        bomb(Vector2.Zero);
        yield return wait_01;
        foreach ((int from, int to, float slope, bool pause) in bomb_pairs)
        {
            // The two sides are drawn separately, so a pair is not a mirror image. With a slope of
            // 0.6, a right of 300 goes up by 180 and a left of -250 goes down by 150.
            int right = Rng.Range(from, to), left = -Rng.Range(from, to);
            bomb(new(right, right * slope));
            bomb(new(left, left * slope));
            // The one pair without a pause falls together with the pair after it.
            if (pause) yield return wait_01;
        }
        bomb(Vector2.Zero);

        void bomb(Vector2 side) => dynamite_start(man_obj.Position, beside(man_obj, side), damage_script.bomb_mine_num);
    }

    /// <summary>Always around the leader and to its credit.</summary>
    public IEnumerator<Wait> ice_bomb_skill_start_corou()
    {
        SceneObject leader = game.man_1_obj;
        // Leaves out the closing bomb at the centre, so seven fall instead of eight.
        for (int step = 0; step < bomb_ring.Length - 1; step++)
        {
            if (step > 0) yield return wait_01;
            foreach (Vector2 side in bomb_ring[step]) ice_bomb_start(leader.Position, beside(leader, side), 1);
        }
    }

    static Vector3 beside(SceneObject centre, Vector2 side) => new(centre.X + side.X, centre.Y + side.Y, 0);

    // ---- rings of shots, to the leader's credit

    public IEnumerator<Wait> assasin_360_skill_corou(SceneObject man_obj)
    {
        for (int step = 0; step < storm_angles.Length; step++)
        {
            if (step > 0) yield return wait_01;
            bullet_start(1, storm_angles[step], man_obj.Position, skill_muzzle, shot_kind.girl_assasin_skill);
            bullet_start(1, storm_angles[step] + 180, man_obj.Position, skill_muzzle, shot_kind.girl_assasin_skill);
        }
    }

    public IEnumerator<Wait> ice_360_skill_corou(SceneObject man_obj)
    {
        // 360 is included, which makes 13 shots, the last in the same direction as the first.
        for (int angle = 0; angle <= 360; angle += 30)
        {
            if (angle > 0) yield return wait_005;
            if (angle is 90 or 180 or 270) sounds.roket_shot_play();
            bullet_start(1, angle, man_obj.Position, skill_muzzle, shot_kind.robot_circle);
        }
    }

    // ---- missiles

    IEnumerator<Wait> robot_fire_mi_start_corou(SceneObject start_obj, Vector3 target)
    {
        fire();
        // Counts from 1 because the first missile has already gone straight to the target: three
        // in all, or five with the item.
        for (int i = 1; i < (robot_redbull_item_a_bool ? 5 : 3); i++)
        {
            yield return wait_01;
            bool is_near = i <= 2;
            float reach = is_near ? 150 : 300, height = is_near ? Rng.Range(140f, 220) : Rng.Range(260f, 350);
            // Odd missiles land above the target and even ones below. The first two stay within
            // 150 to the sides, the next two within 300.
            fire(Rng.Range(-reach, reach), i % 2 == 1 ? height : -height);
        }

        // The start is read at every shot, but the target stays where it was when the routine
        // began.
        void fire(float x = 0, float y = 0) =>
            robot_fire_mi_start(new(start_obj.X, start_obj.Y + 80, -1000), target + new Vector3(x, y, 0), damage_script.robot_redbull);
    }

    IEnumerator<Wait> ice_shard_drop_corou(SceneObject start_obj)
    {
        for (int step = 0; step < ice_rain.Length; step++)
        {
            if (step > 0) yield return wait_01;
            foreach (Vector2 side in ice_rain[step]) bullet_ice_shard_obj.next()?.ice_shard_drop(beside(start_obj, side));
        }
    }

    /// <summary>One straight missile; with the synergy several that seek the first monsters in range.</summary>
    public IEnumerator<Wait> bullet_micro_start(SceneObject start_obj, float y_pos, int player_bullet_num, SceneObject gun_target_obj, float angle, bool synergy_bool)
    {
        if (!synergy_bool)
        {
            bullet_micro.next()?.bullet_shot_start_micro_normal(player_bullet_num, angle, start_obj.Position, y_pos);
            yield break;
        }
        for (int i = 0; i < (robot_micro_item_synergy_bool ? 5 : 3); i++)
        {
            if (i > 0) yield return wait_01;
            // With two monsters, missiles 0, 1 and 2 get indices 0, 1 and 1, so the last monster
            // takes the surplus. With one monster, only missile 0 seeks it and the rest go to the
            // gun's target. An empty list gives -1, and all go to the gun's target.
            int monster = Math.Min(i, find_monster_list.Count - 1);
            bool is_seeking = monster > 0 || monster == i;       // the first monster gets only one
            Vector3 target = is_seeking ? find_monster_list[monster].Position : gun_target_obj.WorldPosition;
            bullet_micro_big.next()?.bullet_homing_start_micro(start_obj.Position, target, y_pos, player_bullet_num);
        }
    }

    public IEnumerator<Wait> bullet_micro_skill_start(SceneObject start_obj, float y_pos, int player_bullet_num, SceneObject gun_target_obj)
    {
        int monster = 0;
        for (int shot = 0; shot < micro_skill_missiles; shot++)
        {
            if (shot > 0) yield return wait_005;
            gun_sounds.shot_sound_play("robot_micro");
            bullet_micro_big_skill.next()?.bullet_homing_start_micro(start_obj.Position, target(), y_pos, player_bullet_num);
            // target() may have set the index back to 0 just before, so the next shot then
            // continues at 1. With three monsters the order is 0, 1, 2, gun target, 1, 2, gun
            // target and so on.
            monster++;
        }

        Vector3 target()
        {
            int count = find_monster_list.Count;
            // Comes before the map check, so a lone monster draws every missile on those maps too.
            if (count == 1) return find_monster_list[0].Position;

            bool is_single = map_script.map_select_string is "monster_gate" or "monster_big_lava";
            // The list can shrink between shots, so the index is compared with the fresh count. An
            // empty list falls through to the gun's target.
            if (!is_single && monster < count) return find_monster_list[monster].Position;

            monster = 0;
            return gun_target_obj.WorldPosition;
        }
    }

    /// <summary>Strikes everything around the hunter down.</summary>
    public IEnumerator<Wait> bullet_micro_skill_all_down_start(SceneObject man_obj)
    {
        micro_skill_all_down_obj.Position = new(man_obj.X, man_obj.Y, 1000);
        micro_skill_all_down_obj.Active = true;
        // The contact object stays off until the first wait is over, so the effect is seen before
        // it strikes.
        micro_skill_all_down_col_obj.Active = false;
        micro_skill_all_down_ParticleSystem.Play();
        sounds.thunder_play();
        yield return wait_03;

        sounds.headshot_play();
        // The tag is set before the object becomes active, so even the first contact carries the
        // hunter's number. man_obj must have a hunter_script, or this line throws.
        micro_skill_all_down_col_obj.Tag = attack_names.bullet_tag(man_obj.Get<hunter_script>()!.player_bullet_num);
        micro_skill_all_down_col_obj.Active = true;
        yield return wait_05;

        micro_skill_all_down_col_obj.Active = false;
    }

    // ---- aim circle

    /// <summary>Called at every step while the squad aims; the circle vanishes soon after the last call.</summary>
    public void target_circle_start(Vector3 target, bool view_bool)
    {
        bool is_shown = view_bool && !player_control_script.driving_bool;
        // A hidden circle jumps to the target when it appears; otherwise it would slide in from
        // its old place. One already shown is left to Frame, which eases it there.
        if (is_shown && !bullet_ratget_circle.Active) bullet_ratget_circle.Position = target with { Z = 1000 };
        bullet_ratget_circle.Active = is_shown;
        micro_circle_time = 0;
        micro_circle_target_pos = target with { Z = 1000 };
    }

    public override void Frame()
    {
        // The turn below is a fixed step for each frame, so without the check on Time.Delta the
        // circle would go on turning while time stands still.
        if (!bullet_ratget_circle.Active || Time.Delta == 0) return;

        micro_circle_time += Time.Delta;
        if (micro_circle_time > target_circle_seconds) bullet_ratget_circle.Active = false;
        bullet_ratget_circle.Position = Ease.Toward(bullet_ratget_circle.Position, micro_circle_target_pos, 20 * Time.Delta);
        bullet_ratget_circle.Rotation -= 1;
    }

    // ---- defence

    public IEnumerator<Wait> defense_area_shot(SceneObject start_obj, float angle)
    {
        // Noted before the object is shown, so that contacts find the right number. A start object
        // without a hunter_script counts as 0.
        damage_script.defense_area_col_hit_num = start_obj.Get<hunter_script>()?.player_bullet_num ?? 0;
        defense_area_shot_obj.Active = true;
        defense_area_shot_obj.Position = start_obj.Position;
        defense_area_shot_obj.Rotation = angle;
        sounds.thunder_play();
        // One second at 1500 a second carries the shot about 1500 units from its start. The
        // direction stays fixed, even if the hunter turns.
        for (float time = 0; time <= defense_area_seconds; time += Time.Delta)
        {
            defense_area_shot_obj.forward(defense_area_speed * Time.Delta);
            yield return Wait.NextFrame;
        }
        defense_area_shot_obj.Active = false;
    }
}
