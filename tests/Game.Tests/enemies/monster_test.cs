using System.Numerics;
using Game;

/// <summary>A squad that meets real monsters. Nobody dies by accident: the hunters are tough and hold their fire.</summary>
public abstract class monster_test : battle_test
{
    protected monster_manager monsters => game.game_manager_monster_manager;

    protected IEnumerable<monster_script> on_field => monsters.monster_script_list.Where(monster => monster.Object.Active);

    protected void enter_cell(string cell, int zone = 1, int cleared = 0, bool hard = false, int battle_time = 0)
    {
        enter("man_pistol");
        leader.hp_max = leader.hp_now = 1_000_000;
        cell_set(cell, zone, cleared, hard, battle_time);
        monsters.monster_first_set();
    }

    protected static void cell_set(string cell, int zone, int cleared, bool hard = false, int battle_time = 0)
    {
        (bg_manager.bg_limit_left, bg_manager.bg_limit_right, bg_manager.bg_limit_down, bg_manager.bg_limit_up) = (2000, 7000, -600, 480);
        map_script.map_select_string = cell;
        game_manager.zone_now_int = zone;
        game_manager.clear_map_int = cleared;
        ui_script.hard_mode_int = hard ? 2 : 1;
        ui_script.battle_time_int = battle_time;
    }

    /// <summary>One monster of a kind near the leader; it is drawn again until it is of that kind.</summary>
    protected monster_script monster(string kind, float distance = 600)
    {
        monster_script monster = monsters.monster_script_list[150];
        for (int tries = 0; tries < 2000; tries++)
        {
            monster.monster_hp_first_set(leader.Object.Position + new Vector3(distance, 0, 0));
            if (monster.monster_SkeletonAnimation.SkinName == kind) return monster;
        }
        throw new InvalidOperationException($"No {kind} comes in this zone");
    }

    /// <summary>A squad member who always hits plainly.</summary>
    protected static void attacker(int power, float critical = 0, int critical_power = 200, int weapon = 1)
    {
        skin_manager.man_power[1] = skin_manager.man_boss_power[1] = power;
        skin_manager.man_cri_rate[1] = critical;
        skin_manager.man_cri_power[1] = critical_power;
        skin_manager.man_headshot_float[1] = -1;
        skin_manager.man_push_power[1] = 2;
        skin_manager.man_weap_type[1] = weapon;
    }
}
