namespace Game;

/// <summary>The squad's car in driving stages: what it drives into costs it hit points, and the finish ends the stage.</summary>
public sealed class car_script : SceneScript
{
    const float first_danger_x = 3200;
    const int wall_cost = 5, monster_cost = 1;
    const int careful_hp = 150;                              // enough left for the daily task

    /// <summary>The car shakes after a hit: it drives at half speed, and further obstacles cost nothing.</summary>
    public static bool car_col_bool;

    public override void Created() => car_col_bool = false;

    public override void ContactEnter(Collider other)
    {
        SceneObject o = other.Object;
        if (o.Name == "car_clear_col") finish(o);
        else if (!ui_script.battle_clear_bool && Object.X > first_danger_x && player_control_script.driving_bool) damage(o);
    }

    void damage(SceneObject o)
    {
        if (o.Tag == attack_names.monster_tag && ui.car_hp_now > 0) ui.car_hp_set(-monster_cost);
        if (o.Tag != attack_names.wall_tag || car_col_bool) return;

        if (game_state == states.battle) ui.car_hp_set(-wall_cost);
        StartRoutine(shake_corou());
    }

    static void finish(SceneObject clear_col)
    {
        if (ui.car_hp_now >= careful_hp)
        {
            achieve_script achievements = game.achieve_manager_achieve_script;
            achievements.day_achieve_driving_100pro_bool = true;
            achievements.day_achieve_ok();
        }
        clear_col.Active = false;
        ui.battle_clear();
    }

    IEnumerator<Wait> shake_corou()
    {
        car_col_bool = true;
        foreach (int step in (int[])[-8, 16, -16, 8])
        {
            yield return wait_0033;
            Object.X += step;
        }
        yield return wait_0033;
        car_col_bool = false;
    }
}
