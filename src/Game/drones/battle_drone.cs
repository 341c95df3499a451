namespace Game;

/// <summary>A drone in battle: it hovers around a hunter and fires while that hunter does. What runs on it ends when it is hidden.</summary>
public sealed partial class battle_drone : SceneScript
{
    const float first_speed = 200, catch_up_speed = 600;
    const float far = 400;                                   // from its hunter: time to hurry
    const float in_front = 200;                              // of its hunter, in depth

    public hunter_script hunter { get; private set; } = null!;

    /// <summary>Whose stats count for its shots.</summary>
    public int drone_bullet_num { get; private set; }

    public string drone_bullet_string { get; private set; } = "";

    Func<Wait> shot_wait = null!;

    bool is_over => game_state is states.home or states.map or states.zone_team_lv || hunter.hp_now <= 0;

    /// <param name="shot_wait">Asked before each wait: what the squad gains in battle speeds it up.</param>
    public void start(hunter_script hunter, int drone_bullet_num, string drone_bullet_string, Func<Wait> shot_wait)
    {
        (this.hunter, this.drone_bullet_num, this.drone_bullet_string, this.shot_wait) = (hunter, drone_bullet_num, drone_bullet_string, shot_wait);
        Object.Position = hunter.Object.Position;
        Object.Active = true;
        look_start();
        StartRoutine(drone_move_start());
        StartRoutine(drone_shot_chk());
    }

    /// <summary>Flies from one random point near the hunter to the next.</summary>
    IEnumerator<Wait> drone_move_start()
    {
        SceneObject man = hunter.Object;
        for (float speed = first_speed; ; speed = next_speed(man))
        {
            // Behind a squad that walks, on both sides of one that stands.
            int side = player_control_script.control_dir switch { > 0 => Rng.Range(-120, -50), < 0 => Rng.Range(51, 121), _ => Rng.Range(-80, 80) };
            var hover = new Vector3(2 * side, Rng.Range(150, 250), -in_front);
            float stay = Rng.Range(0.8f, 1.5f);
            for (float time = 0; time < stay; time += Time.Delta)
            {
                if (is_over)
                {
                    Object.Active = false;
                    yield break;
                }
                Object.Position = Ease.Step(Object.Position, new Vector3(man.X, man.Y, man.Y) + hover, speed * Time.Delta);
                yield return Wait.NextFrame;
            }
        }
    }

    float next_speed(SceneObject man)
    {
        int speed = Rng.Range(100, 300);
        Vector3 way = man.Position - Object.Position;
        return new Vector2(way.X, way.Y).Length() > far ? catch_up_speed : speed;
    }

    IEnumerator<Wait> drone_shot_chk()
    {
        bool is_of_synergy = drone_bullet_string == shot_kind.drone_man_pistol;
        if (!is_of_synergy) yield return shot_wait();
        while (true)
        {
            if (hunter.attack_bool && game_state == states.battle)
            {
                game.drone_set_drone_active_script.drone_shot(this);
                yield return shot_wait();
            }
            else drone_gun_obj.Rotation = 0;
            yield return Wait.NextFrame;
        }
    }
}
