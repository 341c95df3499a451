/*
 * Turns contacts of a hunter's collider into damage, healing and movement flags on its
 * hunter_script, and for the leader in battle into stage actions. Entering deals damage first,
 * then sets flags, uses stage objects and finally locks movement at walls. Leaving, or being
 * hidden, takes the locks and the monster overlap back. Objects are recognised by name or tag, so
 * renaming one in a scene changes what it does here.
 */
using static Game.attack_names;

namespace Game;

/// <summary>A hunter's body: what touches it hurts, heals or stops the hunter, or lets the leader use the stage.</summary>
public sealed class player_col_script : SceneScript
{
    const float ground_heal = 2;                             // percent

    public hunter_script my_hunter_script = null!;           // set by the scene

    /// <summary>
    /// Looked up by the parent's name at each use, so the collider must hang directly under the
    /// hunter's object.
    /// </summary>
    bool is_leader => Object.Parent!.Name == "man_1";

    public override void ContactEnter(Collider other)
    {
        SceneObject o = other.Object;
        hurt(o);
        if (o.Tag == monster_tag) my_hunter_script.monster_overlap_bool = true;
        else if (o.Name == protect) my_hunter_script.monster_overlap_bool = my_hunter_script.my_shot_enter_bool = false;
        else if (o.Name == heal_ground_col) my_hunter_script.heal_start(ground_heal);

        // Stage objects react only in battle, while damage and walls work in any state.
        if (is_leader && game_state == states.battle) use(o);
        wall_enter(o);
    }

    /// <summary>
    /// The checks are separate, so one object can hurt in more than one way. Whether the hunter
    /// stands is read once, before the first hit can change it.
    /// </summary>
    void hurt(SceneObject o)
    {
        bool is_standing = !my_hunter_script.groggy_bool;
        // An ordinary monster's blow also reaches a groggy hunter; a boss's blow does not, and
        // deals half its power, rounded down: 25 gives 12.
        if (o.Name == hit_col_1) hit(monster_manager.monster_power, monster_of(o));
        else if (o.Name == hit_col_boss && is_standing) hit((int)(monster_manager.boss_power * 0.5f), monster_of(o));

        // During a dash the bullet passes through and stays active; otherwise it is spent on this
        // hunter.
        if (o.Tag == monster_bullet_tag && !my_hunter_script.dash_bool)
        {
            hit(monster_manager.monster_power, o);
            o.Active = false;
        }

        // The name pattern binds tighter than the and, so standing is required for both bodies.
        // Running into one costs full boss power or three times monster power, and asks for the
        // groggy state.
        if (is_standing && o.Name is boss_col or monster_big_col)
        {
            sounds.headshot_play();
            hit(o.Name == boss_col ? monster_manager.boss_power : monster_manager.monster_power * 3, o, groggy_bool: true);
        }

        // What a monster swings hangs on an arm of it.
        static SceneObject monster_of(SceneObject blow) => blow.Parent?.Parent ?? blow;
    }

    /// <summary>
    /// The direction is -1 for a source on the left and 1 for one on the right or at the same X.
    /// Blows pass the monster rather than the swung part, so its body decides the side.
    /// </summary>
    void hit(int damage_power, SceneObject from, bool groggy_bool = false) =>
        my_hunter_script.damage_start(damage_power, from.WorldPosition.X < my_hunter_script.Object.WorldPosition.X ? -1 : 1, groggy_bool);

    /// <summary>The leader alone opens, leaves and clears things by walking into them.</summary>
    void use(SceneObject o)
    {
        map_script map = game.map_manager_map_script;
        if (o.Tag is "item_box" or "item_box_2" || o.Name == "search_dummy")
        {
            ui.clear_btn_make_room();
            ui.select_btn_show();
            // Remembered so that ContactExit can tell whether the box being left is the one on
            // offer.
            ui.box_open_select_obj = o;
        }
        else if (o.Name == "car_pos_update_col")
        {
            clear_map_int++;
            map.car_pos_update();
            map.map_clear_update();
            // Switched off so that staying near or coming back does not count the same stage
            // again.
            o.Active = false;
            ui_script.battle_clear_bool = true;
        }
        else if (o.Name == "clear_col")
        {
            ui.battle_clear();
            o.Active = false;
        }
        else if (o.Name == "wave_clear_col") game.team_lvup_manager_team_lvup_script.wave_next();
        else if (o.Name == "exit")
        {
            if (!is_map_battle)
            {
                // Outside a map battle the exit only opens this canvas; returning here leaves
                // battle_clear_bool as it was.
                ui.canvas_battle_out_open();
                return;
            }
            if (map_script.map_select_string == "search") map.clear_text_obj.Active = false;
            ui.clear_btn_show();
            ui_script.battle_clear_bool = true;
        }
        else if (o.Tag == "hunter_call")
        {
            ui.friend_come(o.Name);
            game.bg_obj_bg_manager.hunter_call_get_start(o.X, o.Y, o.Z);
        }
        else if (o.Name == "puzzle_lock_area") game.puzzle_manager_puzzle_script.puzzle_lock_open();
    }

    void wall_enter(SceneObject o)
    {
        // The sign names the blocked side: 1 is up or right, -1 is down or left, 0 is free.
        if (o.Name == limit_up) my_hunter_script.wall_lock_y = 1;
        else if (o.Name == limit_down) my_hunter_script.wall_lock_y = -1;
        else if (o.Name is limit_right or limit_left)
        {
            my_hunter_script.wall_lock_x = o.Name == limit_right ? 1 : -1;
            // A plain side wall blocks X alone; only an obstacle under this parent also sets the
            // vertical movement below.
            if (o.Parent?.Name != bg_obj_no_hit) return;

            // The way around an obstacle leads over the middle of the street.
            my_hunter_script.move_y = 1;
            // At Y -50 the lock is -1, at 0 or above it is 1, so the outer side is the blocked
            // one.
            my_hunter_script.wall_lock_y = my_hunter_script.Object.Y < 0 ? -1 : 1;
        }
    }

    /// <summary>Who lies on the ground, or blinks, touches nothing, and nothing tells him of walls and monsters that he has left.</summary>
    protected override void Hidden()
    {
        my_hunter_script.wall_lock_x = my_hunter_script.wall_lock_y = 0;
        my_hunter_script.monster_overlap_bool = false;
    }

    public override void ContactExit(Collider other)
    {
        SceneObject o = other.Object;
        if (o.Name is limit_up or limit_down) my_hunter_script.wall_lock_y = 0;
        else if (o.Name is limit_right or limit_left)
        {
            my_hunter_script.wall_lock_x = 0;
            // Takes back the vertical lock that wall_enter added for an obstacle; without this it
            // would outlast the contact.
            if (o.Parent?.Name == bg_obj_no_hit) my_hunter_script.wall_lock_y = 0;
        }

        if (o.Tag == monster_tag) my_hunter_script.monster_overlap_bool = false;
        // A heap that has been found can be searched from anywhere.
        if (!is_leader || o.Tag != "item_box" || o != ui.box_open_select_obj) return;

        // Reached only when the leader leaves the box last chosen; leaving an earlier one keeps
        // the current choice and its buttons.
        ui.battle_btn_show();
        ui.box_open_select_obj = null;
    }
}
