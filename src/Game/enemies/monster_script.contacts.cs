/*
 * Turns the start and end of collider contacts into damage, falls, wall locks and crowd pushes.
 * ContactEnter deals with other monsters first and returns; anything else passes the hunter and
 * bullet checks, then attacked_by and wall_enter, which go by object name. ContactExit takes back
 * the state that lasts as long as a touch: attack readiness, laser flags, wall locks and the
 * overlap count. Between the two, crowd_chk repeats the push for neighbours that still overlap.
 * life_reset clears the locks, counts and contact flags for each new life.
 */
using static Game.attack_names;
using static Game.damage_script;

namespace Game;

/// <summary>What touches a monster: attacks that are colliders with a name, walls, hunters and other monsters.</summary>
public sealed partial class monster_script
{
    const float stage_begin = 2000;                          // walls before it belong to the way in
    const float overlap_push = 2.5f;

    public override void ContactEnter(Collider other)
    {
        SceneObject o = other.Object;
        if (o.Tag == monster_tag)
        {
            // Only the latest neighbour is kept, and ContactExit does not clear it, so crowd_chk
            // has to measure the distance again.
            monster_over_lab_obj = o;
            if (overlap_col_chk_bool && gives_room) make_room(o);
            return;
        }

        // Monsters that attack from afar skip this here and in ContactExit, so contact leaves
        // their attack_ready_bool alone.
        if (o.Name == player_col && !attack_long_monster_chk_bool) attack_ready_bool = touches_hunter = true;
        // A slot of zero or less deals no bullet damage. Tag and name are checked separately, so
        // an object with both a bullet tag and a listed name takes effect twice.
        if (bullet_tag_slot(o.Tag) is > 0 and int slot) damage_start("bullet", slot, 1);
        attacked_by(o);
        wall_enter(o);
    }

    void attacked_by(SceneObject o)
    {
        // Names must match exactly; an unlisted one does nothing here. The kind handed on is often
        // not the object's own name: both drone rockets pass as shot_kind.drone_rocket and differ
        // only in their slot.
        switch (o.Name)
        {
            case roket: damage_start("roket", man_roket_num, 1); break;
            case roket_shard: damage_start(roket_shard, man_roket_num, 0.5f); break;
            case rocket_col_drone: damage_start(shot_kind.drone_rocket, drone, 1); break;
            case rocket_col_drone_101: damage_start(shot_kind.drone_rocket, special_drone, 1); break;
            case dynamite: damage_start("bomb", dynamite_bomb_num, 1); break;
            case dynamite_skill: damage_start("bomb", man_pistol_num, 2); break;
            case bomb_mine_col: damage_start("bomb", bomb_mine_num, 1); break;
            case binding_bomb: StartRoutine(bind_start_corou(o.WorldPosition)); break;

            case axe_obj_col: damage_start("bullet", man_axe_num, 1); break;
            case around_obj: damage_start("bullet", 1, 1); break;
            case bat_wave_col: damage_start("bullet", man_baseball_num, 0.5f); break;
            case bat_col:
                sounds.crishot_play();
                damage_start("bullet", man_baseball_num, 1);
                break;

            case ice_bomb: damage_start(ice_bomb, ice_bomb_num, 1); break;
            case bullet_ice_gun_big_shard: damage_start(bullet_ice_gun_big_shard, ice_gun_big_shard_num, 1); break;
            case ice_circle_col:
                damage_start(ice_circle_col, ice_circle_num, 1);
                damage_ani_push(3, 7);
                break;

            case fire_col or fire_ground_walk_clone: burn(o.Name, man_flame_num, 1); break;
            case fire_col_drone: burn(fire_col, drone, 1); break;
            case bullet_fire_gun_big_roll or bullet_fire_gun_big: fire_gun_damage_start(fire_gun_bullet_num, 0.5f, 0.5f); break;
            case flame_skill:
                burn(flame_skill, man_flame_num, 1);
                damage_ani_push(3, 7);
                break;
            case robot_redbull_mi_ground:
                damage_start("bullet", robot_redbull, 1);
                burn("bullet", robot_redbull, 1);
                break;

            case plasma_skill_col: StartRoutine(plasma_skill_overlap_chk_corou()); break;
            // The flag keeps a second contact from starting another routine while the first still
            // counts; ContactExit lowers it when the beam leaves.
            case laser_col when !laser_overlap_bool_1: StartRoutine(laser_overlap_chk_corou_1(laser_col)); break;
            case laser_col_double: StartRoutine(laser_overlap_chk_corou_2(laser_col_double)); break;
            case laser_col_skill:
                damage_start(laser_col_skill, animal_laser_num, 1);
                ice_awake_ParticleSystem.Play();
                break;

            case shock_beam: damage_start(shock_beam, shock_beam_num, 1); break;
            case shock_beam_drone: damage_start("shock_beam_drone", drone, 1); break;
            case shock_beam_drone_101: damage_start("shock_beam_drone", special_drone, 1); break;
            case shock_bomb_col: damage_start(shock_bomb_col, robot_bigdog_num, 1); break;
            case shock_circle_col: damage_start(shock_circle_col, shock_circle_num, 1); break;
            case bullet_doctor_shock_col: damage_start(bullet_doctor_shock_col, doctor_bullet_num, 1); break;

            case defense_area_col_hit: damage_start(defense_area_col_hit, defense_area_col_hit_num, 1); break;
            case protect_col: damage_start("protect_circle", supply_script.protect_circle_man_num, 1); break;
            case push_col: pushed_by(o); break;
            case push_col_car: pushed_by_car(o); break;

            // These two throw even bosses down.
            case down_circle_col:
                damage_start(down_circle_col, girl_uzi_num, 1);
                groggy_start(3);
                break;
            case down_col_rebull_skill:
                damage_start("bullet", robot_redbull, 1);
                burn("bullet", robot_redbull, 1);
                groggy_start(3);
                break;
        }
    }

    /// <summary>
    /// The monster turns toward what pushed it: pushed from 500 while standing at 300, it looks
    /// right. Bosses turn too, but do not fall.
    /// </summary>
    void pushed_by(SceneObject o)
    {
        sounds.hit_3_play();
        look(right: o.WorldPosition.X >= Object.X);
        if (!boss_monster_bool) groggy_start(3);
    }

    void pushed_by_car(SceneObject o)
    {
        if (groggy_bool) return;

        // On a driving stage only the car's remaining hit points decide, so the boss flag does not
        // protect there. Elsewhere bosses and the gate stage are exempt.
        bool may_fall = is_driving_stage ? ui.car_hp_now >= 1
            : !is_gate_stage && !boss_monster_bool;
        if (!may_fall) return;

        hit_blood_ParticleSystem.Play();
        sounds.hit_3_play();
        // On a driving stage the monster is turned left without a look at the parent; elsewhere
        // the car's collider must have one.
        look(right: !is_driving_stage && o.Parent!.X >= Object.X);
        groggy_start(2);
    }

    // ---- walls

    void wall_enter(SceneObject o)
    {
        if (o.Name == bg_obj_no_hit)
        {
            walk_around();
            return;
        }
        // The limits are child colliders, so their parent gives the place. A wall at exactly 2000
        // is still ignored.
        if (o.Name is not (limit_up or limit_down or limit_left or limit_right) || o.Parent is not { } wall || wall.X <= stage_begin) return;

        // The sign tells the blocked side: 1 for up or right, -1 for down or left, 0 for free.
        if (o.Name is limit_up or limit_down) wall_lock_y = o.Name == limit_up ? 1 : -1;
        else
        {
            wall_lock_x = o.Name == limit_right ? 1 : -1;
            // Only an obstacle that the monster is facing needs a way round; a plain wall, or one
            // behind its back, just sets the lock.
            if (wall.Name != bg_obj_no_hit || looks_right != (wall_lock_x > 0)) return;

            // Around the obstacle over the middle of the street.
            escape_bool = true;
            // The lock points away from the middle and the target lies 50 toward it: at Y 120 the
            // lock is 1 and the target 70, at Y -120 they are -1 and -70.
            wall_lock_y = Object.Y < 0 ? -1 : 1;
            move_target_pos_y = Object.Y - 50 * wall_lock_y;
        }
    }

    /// <summary>A monster that came to stand in an obstacle comes from the edge of the screen again.</summary>
    void walk_around()
    {
        // Only the place changes; hit points and kind stay. The monster keeps its side of the
        // leader: at 400, with the leader at 900 and the camera at 1000, it reappears at -1000.
        int y = Rng.Range(-300, 300);
        int side = Object.X < man_1_obj.X ? -1 : 1;
        Object.Position = new(game.camera_obj.X + 2000 * side, y, y);
    }

    // ---- other monsters

    bool gives_room => !boss_monster_bool && !elite_monster_bool;

    /// <summary>Those who still stand in each other when the next pulse comes move on apart.</summary>
    void crowd_chk()
    {
        if (!gives_room || monster_over_lab_obj is not { Active: true } other) return;

        // Two boxes of equal size overlap while their centres are less than one full size apart,
        // so the monster's own box serves for both.
        Vector2 reach = my_BoxCollider2D.Size * Object.Scale.X;
        if (MathF.Abs(other.X - Object.X) < reach.X && MathF.Abs(other.Y - Object.Y) < reach.Y) make_room(other);
    }

    /// <summary>Of two that walk the same way the one behind steps back.</summary>
    void make_room(SceneObject other)
    {
        // Behind means left of the other while looking right, or right of it while looking left.
        // The other's direction is not asked, so two that face each other both qualify. Equal X
        // gives no push.
        float push = Object.X < other.X && looks_right ? -overlap_push : Object.X > other.X && !looks_right ? overlap_push : 0;
        if (push == 0) return;

        monster_over_lab_int++;
        // The comparisons differ so that a pair at equal height still parts: the left one gets
        // (-2.5, 2.5), the right one (2.5, -2.5). With the same comparison both would move the
        // same way in Y.
        bool gives_way_down = push < 0 ? Object.Y < other.Y : Object.Y <= other.Y;
        overlap_force_move(new Vector2(push, gives_way_down ? -overlap_push : overlap_push));
        move_speed_now = move_speed * 0.2f;
    }

    public override void ContactExit(Collider other)
    {
        SceneObject o = other.Object;
        if (o.Tag == monster_tag)
        {
            // Contacts that led to no push also end here, so the count can fall below zero; hence
            // the test for zero or less.
            if (!is_boss_object && --monster_over_lab_int <= 0) overlap_end();
        }
        else if (o.Name == player_col)
        {
            if (!attack_long_monster_chk_bool) attack_ready_bool = touches_hunter = false;
        }
        else if (o.Name == laser_col) laser_overlap_bool_1 = false;
        else if (o.Name == laser_col_double) laser_overlap_bool_2 = false;
        else if (o.Name is limit_up or limit_down) wall_lock_y = 0;
        else if (o.Name is limit_right or limit_left)
        {
            wall_lock_x = 0;
            // wall_enter may have set the vertical lock as well when it sent the monster round
            // this obstacle, so both go together.
            if (o.Parent?.Name == bg_obj_no_hit) wall_lock_y = 0;
        }
    }
}
