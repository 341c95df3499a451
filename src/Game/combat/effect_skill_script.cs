using static Game.hunter_find_monster_script;

namespace Game;

/// <summary>The great effects of the skills, the explosions, and the small signs on each squad member.</summary>
public sealed partial class effect_skill_script : SceneScript
{
    const float plasma_seconds = 2.5f;
    const float laser_ball_seconds = 4;
    const int shock_bombs = 5;
    static readonly Vector3 chest = new(0, 75, -10);

    public static effect_skill_script effect_skill_script_singlton = null!;

    // ---- set by the scene

    /// <summary>An area that is struck a moment after the sign for it appears.</summary>
    public SceneObject groggy_circle_obj = null!, groggy_circle_col_obj = null!, redbull_skill_obj = null!, redbull_skill_col_obj = null!;
    public SceneObject plasma_skill_obj = null!, flame_skill_obj = null!, flame_fire_col_obj = null!, flame_push_col_obj = null!;
    public Particles flame_skill_ParticleSystem = null!;
    public SceneObject around_ball_man_1 = null!, laser_skill_set_obj = null!;
    public readonly bullet_throw_script[] elect_doctor_skill = new bullet_throw_script[6], laser_skill = new bullet_throw_script[16];
    public effect_pool man_damage = null!, man_dash = null!, heal_skill = null!;

    Vector3 null_target_pos;
    readonly Vector3[] shock_mine_target_pos = new Vector3[shock_bombs];
    bool around_ball_active_bool;

    public override void Created() => effect_skill_script_singlton = this;
    public override void FirstFrame() => skill_all_hide();

    public void skill_all_hide()
    {
        plasma_skill_obj.Active = flame_skill_obj.Active = laser_skill_set_obj.Active = groggy_circle_obj.Active = false;
        around_ball_man_1.Active = around_ball_active_bool = false;
        roket_all_set.Active = false;
        foreach (SceneObject col in roket_all_col) col.Active = false;
        foreach (bullet_throw_script strike in elect_doctor_skill) strike.bullet_hide();
        foreach (bullet_throw_script ball in laser_skill) ball.bullet_hide();
    }

    // ---- circles and blasts

    public void groggy_skill(SceneObject man_obj) => circle_start(man_obj, groggy_circle_obj, groggy_circle_col_obj);
    public void redbull_skill(SceneObject man_obj) => circle_start(man_obj, redbull_skill_obj, redbull_skill_col_obj);

    void circle_start(SceneObject man_obj, SceneObject circle, SceneObject col)
    {
        col.Active = false;
        circle.show_anew(man_obj.Position);
        StartRoutine(circle_corou(circle, col));
    }

    static IEnumerator<Wait> circle_corou(SceneObject circle, SceneObject col)
    {
        sounds.roket_shot_play();
        yield return wait_02;
        sounds.thunder_play();
        col.Active = true;
        yield return wait_05;
        col.Active = false;
        yield return wait_05;
        circle.Active = false;
    }

    /// <summary>Always bursts around the leader.</summary>
    public void flame_skill_start()
    {
        flame_fire_col_obj.Active = flame_push_col_obj.Active = false;
        flame_skill_obj.Position = game.man_1_obj.Position;
        flame_skill_obj.Active = true;
        StartRoutine(flame_skill_start_corou());
    }

    IEnumerator<Wait> flame_skill_start_corou()
    {
        flame_skill_ParticleSystem.Play();
        yield return wait_03;
        sounds.thunder_play();
        flame_fire_col_obj.Active = flame_push_col_obj.Active = true;
        yield return wait_01;
        flame_fire_col_obj.Active = flame_push_col_obj.Active = false;
        yield return wait_1;
        flame_skill_obj.Active = false;
    }

    /// <summary>A beam that sweeps with the hunter's aim.</summary>
    public IEnumerator<Wait> plasma_skill_start(SceneObject start_man_obj, hunter_script start_hunter_script)
    {
        plasma_skill_obj.Active = true;
        sounds.roket_bomb_play();
        for (float time = 0; time <= plasma_seconds && game_state is not (states.battle_out or states.map); time += Time.Delta)
        {
            plasma_skill_obj.Rotation = start_hunter_script.shot_angle_drone;
            plasma_skill_obj.Position = new(start_man_obj.X, start_man_obj.Y + 50, -100);
            yield return Wait.NextFrame;
        }
        plasma_skill_obj.Active = false;
    }

    // ---- lightning, laser balls

    public IEnumerator<Wait> elect_doctor_skill_start(SceneObject man_obj)
    {
        // The first pair strikes in the middle of the street, wherever the hunter stands.
        pair(0, new(500, -man_obj.Y));
        yield return wait_02;
        sounds.thunder_play();
        pair(2, new(200, 200));
        yield return wait_02;
        pair(4, new(-200, 200));

        void pair(int first, Vector2 side)
        {
            strike(first, side);
            strike(first + 1, first == 0 ? side with { X = -side.X } : -side);
        }
        void strike(int number, Vector2 side) => elect_doctor_skill[number].elect_doctor_skill_start(new(man_obj.X + side.X, man_obj.Y + side.Y, 0));
    }

    static readonly int[] laser_angles = [0, 180, 90, 270, 45, 225, 135, 315];

    public IEnumerator<Wait> animal_laser_skill_start(SceneObject man_obj)
    {
        laser_skill_set_obj.Active = true;
        for (int ball = 0; ball < laser_skill.Length && laser_skill_set_obj.Active; ball++)
        {
            if (ball is 4 or 8 or 12) sounds.roket_shot_play();
            laser_skill_set_obj.Position = man_obj.Position;
            laser_skill[ball].laser_skill_ball_start(laser_angles[ball % laser_angles.Length] + Rng.Range(-30f, 30));
            yield return wait_01;
        }
        // Ends with the battle: the next one may want the balls before these seconds are over.
        for (float time = 0; time <= laser_ball_seconds && laser_skill_set_obj.Active; time += Time.Delta) yield return Wait.NextFrame;
        laser_skill_set_obj.Active = false;
    }

    // ---- shock bombs

    public IEnumerator<Wait> shock_mine_skill_start(SceneObject start_man_obj)
    {
        shock_mine_target_chk();
        for (int shot = 0; shot < shock_bombs; shot++)
        {
            if (shot > 0) yield return wait_02;
            shock_mine_start(start_man_obj, shot);
        }
    }

    public void shock_mine_bigdog_synergy_start(SceneObject start_man_obj)
    {
        shock_mine_target_chk();
        shock_mine_start(start_man_obj, 0);
    }

    /// <summary>The target and the monsters after it in the list; the last one again when there are fewer.</summary>
    void shock_mine_target_chk()
    {
        shock_mine_target_pos[0] = find_monster_list.Count > 0 ? target_monster_obj_Vector3 : null_target_pos;
        for (int i = 1; i < shock_bombs; i++)
            shock_mine_target_pos[i] = find_monster_list.Count > i ? find_monster_list[i].Position : shock_mine_target_pos[i - 1];
    }

    void shock_mine_start(SceneObject start_man_obj, int target)
    {
        int aside = Rng.Range(200, -200);
        null_target_pos = new(start_man_obj.X + aside, start_man_obj.Y + aside, Object.Z);
        bullets.shock_bomb_start(start_man_obj.Position, null_target_pos, shock_mine_target_pos[target]);
    }

    // ---- balls that circle the leader

    public void around_ball_start()
    {
        if (around_ball_active_bool) return;

        around_ball_active_bool = around_ball_man_1.Active = true;
        StartRoutine(around_ball_start_corou());
    }

    IEnumerator<Wait> around_ball_start_corou()
    {
        while (around_ball_active_bool)
        {
            around_ball_man_1.Rotation -= 5;
            foreach (SceneObject ball in around_ball_man_1.Children) ball.Rotation += 20;
            yield return wait_0016;
        }
        around_ball_man_1.Active = false;
    }

    // ---- the whole squad

    public void rage_all_start(float rage_time) => squad(hunter => hunter.rage_start(rage_time));
    public void moveup_start_all(float speed_time) => squad(hunter => hunter.moveup_start(speed_time));
    public void speed_atk_all_start(float speed_atk_time) => squad(hunter => hunter.speed_atk_start(speed_atk_time));

    static void squad(Action<hunter_script> buff)
    {
        foreach (int slot in game.filled_slots()) buff(game.man_hunter_script[slot]);
    }

    public void damage_particle_start(int man_num)
    {
        if (man_num is >= 1 and <= all_slots) man_damage.play(man_num - 1, game.man_obj[man_num].Position + chest);
    }

    public void dash_particle_start(int man_num)
    {
        if (man_num is >= 1 and <= all_slots) man_dash.play(man_num - 1, game.man_obj[man_num].Position);
    }

    public void heal_skill_act(Vector3 position) => heal_skill.play(0, position + new Vector3(0, 50, 0));
}
