namespace Game;

/// <summary>How the squad comes onto the stage: on foot from the left, or out of the car.</summary>
public sealed partial class player_control_script
{
    const float run_step = 8, down_step = 5;                 // units a frame
    const float recruit_wait = 0.05f, recruit_line = -50, recruit_behind = 50, recruit_time = 0.3f;
    const float frame_time = 0.016f;

    /// <param name="delay">Seconds after the car's door has opened; the leader does not wait.</param>
    /// <param name="side">Where the member looks as it steps out.</param>
    /// <param name="start">Place on foot, seen from the leader.</param>
    /// <param name="walk_line">On foot it stops beyond this x.</param>
    /// <param name="left_step">Leaving the car it also goes this far to the left a frame.</param>
    /// <param name="car_line">Leaving the car it stops below this y.</param>
    readonly record struct entry(float delay, int side, Vector2 start, float walk_line, float left_step, float car_line);

    static readonly entry[] entries =
    [
        default,
        new(0, 1, new(0, 0), 2700, 0, -50),
        new(0.12f, -1, new(-70, 50), 2650, 5, -70),
        new(0.15f, 1, new(-140, -50), 2600, 5, -70),
        new(0.2f, -1, new(-180, 70), 2550, 12, -30),
        new(0.25f, -1, new(-210, -70), 2500, 8, -70),
        new(0.3f, -1, new(-210, -70), 2500, 8, -70),
    ];

    /// <summary>Called once at the start of every battle, with the state still "walk_start" or "car_start".</summary>
    public void player_first_start()
    {
        game.m_bonus_manager_m_bonus_script.player_chk_m_bonus_set();
        game.supply_manager_supply_script.synergy_obj_all_hide();
        game.supply_manager_supply_script.item_special_chk();            // the members' set-up asks for them
        dash_reset();
        col_chk_monster_hunter_find_monster_script.find_monster_reset();
        StartRoutine(player_first_start_corou(on_foot: game_state == states.walk_start));

        man_auto_back_int = game.man_1_string.Split('*')[0] switch
        {
            "man_axe" or "man_baseball" => 100,
            "man_flame" or "animal_laser" => 200,
            _ => map_script.map_select_string == "monster_big_lava" ? 600 : 400,
        };
    }

    IEnumerator<Wait> player_first_start_corou(bool on_foot)
    {
        speed = supply_script.player_speed * start_share;
        start_member(1);
        squad_close_up();
        for (int slot = 2; slot <= squad_slots; slot++)
            if (game.man_string[slot] != "" && (game.man_hunter_script[slot].hp_now > 0 || ui_script.friend_first_hp_full_bool)) start_member(slot);
        if (game.man_6_string != "") start_member(6);
        game.save_revive_int();                              // the close-up moves these too
        game.save_player();

        yield return wait_01;
        yield return wait_05;
        game.supply_manager_supply_script.supply_item_first_start();

        yield return wait_05;
        if (ui.is_leaving) yield break;                      // the faces would lie on the map's way back

        ui.top_hp_first_set();
        skill_manager.skill_ing_continue_bool = on_foot;
        game.skill_manager_skill_manager.skill_set();
        if (!is_map_battle) ui.top_lv_set_obj.Active = false;
        skins.car_door_close();

        void start_member(int slot) => StartRoutine(man_go_corou(slot, on_foot ? 0 : entries[slot].delay));
    }

    /// <summary>Moves the members up into empty slots, with everything that belongs to them.</summary>
    void squad_close_up()
    {
        for (int slot = 2; slot < squad_slots; slot++)
        {
            if (game.man_string[slot] != "") continue;

            int next = slot + 1;
            while (next <= squad_slots && game.man_string[next] == "") next++;
            if (next > squad_slots) return;

            hunter_script to = game.man_hunter_script[slot], from = game.man_hunter_script[next];
            (game.man_string[slot], game.man_string[next]) = (game.man_string[next], "");
            (to.man_lv, from.man_lv) = (from.man_lv, to.man_lv);
            (to.hp_now, from.hp_now) = (from.hp_now, to.hp_now);
            (game.man_revive_chk_int[slot], game.man_revive_chk_int[next]) = (game.man_revive_chk_int[next], game.man_revive_chk_int[slot]);
        }
    }

    /// <summary>Brings the hunter of a slot (1 to 6) onto the stage; 0.05 s marks a recruit who joins in mid-battle.</summary>
    public IEnumerator<Wait> man_go_corou(int man_num, float wait_time)
    {
        // The leader's first step falls into this frame: the battle begins as soon as he is seen to stand.
        if (man_num != 1) yield return Wait.Seconds(wait_time);

        entry way = entries[man_num];
        hunter_script man = game.man_hunter_script[man_num];
        SceneObject man_obj = man.Object;
        man_obj.Active = true;
        man.look(way.side);
        man_obj.Position = new(car_obj.X + 30, car_obj.Y - 10, car_obj.Y - 10);
        member_set(man, man_num);
        man.run_ani();

        if (game_state == states.walk_start)
        {
            man.look(1);
            if (man_num != 1) man_obj.Position = leader.Object.Position + new Vector3(way.start, 0);
            while (man_obj.X <= way.walk_line)
            {
                step(run_step, 0);
                yield return wait_0016;
            }
        }
        else if (wait_time == recruit_wait && man_num != 1)
        {
            for (float time = 0; man_obj.Y >= recruit_line && man_obj.X >= leader.Object.X - recruit_behind && time <= recruit_time; time += frame_time)
            {
                step(-way.left_step, -down_step);
                yield return wait_0016;
            }
        }
        else
        {
            // Who gets out later also walks longer.
            for (float time = 0; man_obj.Y >= way.car_line && (man_num == 1 || time <= wait_time); time += frame_time)
            {
                step(-way.left_step, -down_step);
                yield return wait_0016;
            }
        }
        man.idle_ani();

        void step(float x, float y) => man_obj.Position = new(man_obj.X + x, man_obj.Y + y, man_obj.Y);
    }

    void member_set(hunter_script man, int man_num)
    {
        bool is_guest = man_num == 6, is_fresh = is_guest || ui_script.friend_first_hp_full_bool;
        if (is_guest) man.man_lv = leader.man_lv;
        if (is_fresh) man.hp_now = Math.Max(1, man.hp_now);              // the dead have no synergies
        man.hunter_set();
        if (is_guest) man.my_synergy_bool = leader.my_synergy_bool;
        if (!is_fresh) return;

        man.hp_now = man.hp_max;
        man.hp_set();
    }
}
