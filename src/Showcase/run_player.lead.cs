using static Game.hunter_find_monster_script;

namespace Showcase;

/// <summary>How hands lead a squad through a fight: around the crowd, out of red marks and bullets, and never out of range.</summary>
public sealed partial class run_player
{
    const float stride = 160;                                // how far ahead the player thinks
    const float comfort = 330, range = 650;                  // nobody nearer, somebody not farther
    const float panic = 2.5f;                                // a place as bad as this is left with a dash

    // What is bad about a place, and from how near on. A monster counts 1.
    const float bullet_danger = 2, bullet_near = 200, bullet_height = 100;
    const float mark_danger = 6, mark_near = 220;
    const float edge_danger = 2, edge_near = 200;

    static readonly Vector2[] ways =
        [default, .. Enumerable.Range(0, 8).Select(static eighth => new Vector2(MathF.Cos(eighth * MathF.PI / 4), MathF.Sin(eighth * MathF.PI / 4)))];

    static void lead()
    {
        Input.Press(Key.F);
        if (find_monster_list.Count == 0) Input.PadMove = new(ui_script.monster_arrow_left_bool ? -1 : 1, 0);
        else
        {
            Vector2 here = flat(game.man_1_obj);
            Input.PadMove = around_wall(ways.MinBy(way => danger(here + stride * way)));
            if (Input.PadMove != default && danger(here) > panic && !player_control_script.dash_cool_ing_bool) press(Key.Space);
            use_skills();
        }
        pass(0.1);
    }

    /// <summary>Whoever only pressed against an obstacle would stand there for good.</summary>
    static Vector2 around_wall(Vector2 way)
    {
        hunter_script leader = game.man_1_hunter_script;
        return way.X * leader.wall_lock_x > 0 && leader.wall_lock_y != 0 ? new(0, -leader.wall_lock_y) : way;
    }

    internal static void hands_off()
    {
        Input.PadMove = default;
        Input.Release(Key.F);
        Input.Release(Key.D);
    }

    static void use_skills()
    {
        skill_button[] skills = game.skill_manager_skill_manager.skill;
        for (int slot = 1; slot < skills.Length; slot++)
            if (skills[slot].obj.Active && !skills[slot].ing_bool && !skills[slot].dead_mark.Active) press(Key.D0 + slot);
    }

    static Vector2 flat(SceneObject thing) => new(thing.X, thing.Y);

    static float danger(Vector2 place)
    {
        float danger = 0, nearest = float.MaxValue;
        foreach (SceneObject monster in find_monster_list)
        {
            float distance = Vector2.Distance(place, flat(monster));
            nearest = MathF.Min(nearest, distance);
            danger += nearness(distance, comfort);
        }
        danger += MathF.Max(0, nearest / range - 1);
        foreach (ground_red_script mark in boss_skill_manager.boss_skill_manager_singlton.ground_red_circle_script)
            if (mark.Object.Active && Vector2.Distance(place, flat(mark.Object)) < mark_near) danger += mark_danger;
        foreach (monster_bullet_fly_script bullet in monster_bullet_script.monster_bullet_script_singlton.monster_bullet_fly_script_list)
            if (bullet.Object.Active) danger += bullet_danger * nearness(Vector2.Distance(place, flat(bullet.Object) - new Vector2(0, bullet_height)), bullet_near);
        return danger + edge_danger * (edge(place.X, bg_manager.bg_limit_left, bg_manager.bg_limit_right) + edge(place.Y, bg_manager.bg_limit_down, bg_manager.bg_limit_up));

        // 1 at the thing itself, 0 where it does not matter any more, and more than 1 beyond an edge.
        static float nearness(float distance, float near) => MathF.Max(0, 1 - distance / near);
        static float edge(float at, float low, float high) => nearness(MathF.Min(at - low, high - at), edge_near);
    }
}
