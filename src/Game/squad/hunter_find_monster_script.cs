namespace Game;

/// <summary>The circle around the leader that finds the monsters in range; the whole squad aims at the nearest.</summary>
public sealed class hunter_find_monster_script : SceneScript
{
    const int refreshes_between_rebuilds = 20;
    const float outside_margin = 20;                         // monsters this far beyond the stage's limits still count
    const int last_kills = 10;                               // so few left: wherever they are, they count

    /// <summary>In the order in which they came into range. Empty: no target.</summary>
    public static readonly List<SceneObject> find_monster_list = new(256);
    public static SceneObject? target_monster_obj;

    /// <summary>Where to aim: at the target, or the leader's own place without one.</summary>
    public static Vector3 target_monster_obj_Vector3;

    public Collider my_CircleCollider2D = null!;             // set by the scene
    int reset_count;

    static Vector3 leader_place => game.man_1_obj.Position;

    public override void Created()
    {
        find_monster_list.Clear();
        target_monster_obj = null;
    }

    public override void FirstFrame() => StartRoutine(find_monster());

    /// <summary>Forgets the last battle. Whoever already stands in the circle is found again.</summary>
    public void find_monster_reset()
    {
        find_monster_list.Clear();
        target_monster_obj_Vector3 = leader_place;
        look_anew();
    }

    /// <summary>Within the next step every monster in the circle leaves it and enters again, so nobody ever sees a list without them.</summary>
    void look_anew()
    {
        my_CircleCollider2D.Enabled = false;
        my_CircleCollider2D.Enabled = true;
    }

    public override void ContactEnter(Collider other)
    {
        SceneObject monster = other.Object;
        if (monster.Tag != attack_names.monster_tag || find_monster_list.Contains(monster)) return;

        bool is_on_stage = monster.X > bg_manager.bg_limit_left - outside_margin && monster.X < bg_manager.bg_limit_right + outside_margin;
        if (is_on_stage || monster_manager.monster_clear_int - monster_manager.monster_kill_int <= last_kills) find_monster_list.Add(monster);
        if (find_monster_list.Count == 1) target_monster_obj_Vector3 = find_monster_list[0].Position;
    }

    public override void ContactExit(Collider other)
    {
        if (!find_monster_list.Remove(other.Object) || find_monster_list.Count > 1) return;

        target_monster_obj_Vector3 = find_monster_list.Count == 1 ? find_monster_list[0].Position : leader_place;
    }

    IEnumerator<Wait> find_monster()
    {
        while (true)
        {
            if (game_state == states.battle)
            {
                if (++reset_count > refreshes_between_rebuilds)
                {
                    // Those who have walked onto the stage or off it are judged again.
                    reset_count = 0;
                    look_anew();
                    yield return Wait.NextFrame;
                    target_monster_find();                   // the step may fall into this frame or into the next
                    yield return Wait.NextFrame;
                }
                target_monster_find();
            }
            yield return wait_01;
        }
    }

    void target_monster_find()
    {
        if (find_monster_list.Count == 0)
        {
            target_monster_obj_Vector3 = leader_place;
            return;
        }

        Vector3 middle = Object.Position;
        float nearest = float.MaxValue;
        foreach (SceneObject monster in find_monster_list)
        {
            float distance = Vector3.DistanceSquared(monster.Position, middle);
            if (distance >= nearest) continue;

            nearest = distance;
            target_monster_obj = monster;
        }
        target_monster_obj_Vector3 = target_monster_obj!.Position;
    }
}
