/*
 * Takes a dying monster out of the fight at once, fades its body over many waits, then switches it
 * off and decides what follows. The stage condition is read once and handed to both helpers, so
 * that they agree even if it changes during the fade. The kill is counted before the first wait,
 * so the totals that succession compares already include it.
 */
using static Game.monster_manager;

namespace Game;

/// <summary>The end of a monster: reward, kill count, the fading body, and then the next monster or the end of the battle.</summary>
public sealed partial class monster_script
{
    const int kill_exp = 100, fade_steps = 15;

    // The dead darken after one white flash, so that nobody takes them for the living.
    static readonly Color dead = new(0.42f, 0.36f, 0.5f);

    public bool monster_die_bool;

    public IEnumerator<Wait> monster_die_start_corou()
    {
        // Both hp_take and screen_chk start this routine; the flag lets one run through, so reward
        // and kill count once.
        if (monster_die_bool) yield break;

        monster_die_bool = true;
        hunter_find_monster_script.find_monster_list.Remove(Object);
        ui.exp_plus(kill_exp);

        // move_speed_corou caps the current speed at this value.
        move_speed = 0;
        boss_big_attack_bool = false;
        hit_blood_ParticleSystem_2.Play();
        my_BoxCollider2D.Enabled = false;
        death_flash();
        sounds.kill_sound_play();
        if (!is_worm_stage && !is_lava_stage && map_script.map_select_string != "monster_bigworm") sounds.zombie_sound_play(20);

        bool clear_no_show_bool = is_map_battle && !is_worm_stage && map_script.map_select_string != "car_front"
            && game.bg_obj_bg_manager.bg_search_stage_set_obj.Active;
        if (!clear_no_show_bool) battle_mode.now.drop(this);
        groggy_start(2);
        kill_count(clear_no_show_bool);
        yield return wait_1;

        for (int left = fade_steps; left > 0; left--)
        {
            // Opacity falls from 0.9 at left = 15 to 0.06 at left = 1.
            monster_SkeletonAnimation.Color = dead.WithAlpha(0.9f * left / fade_steps);
            yield return wait_0033;
        }
        Object.Active = false;
        succession(clear_no_show_bool);
    }

    public void drop_many(string what) => items.item_drop_many(what, Object.X, Object.Y, Object.Z);

    void kill_count(bool clear_no_show_bool)
    {
        if (tutorial_script.tutorial_bool && game.tutorial_chk_int != 1) return;

        if (clear_no_show_bool) monster_clear_int = endless;
        else
        {
            // An elite may count for several kills, so the total can jump past the goal;
            // comparisons therefore use >=.
            monster_kill_int += elite_monster_bool ? battle_mode.now.elite_kills : 1;
            ui.monster_kill_chk();
        }
        if (map_script.map_select_string == "monster_bigworm" && monster_kill_int >= monster_clear_int) drop_many("bigworm");
    }

    void succession(bool clear_no_show_bool)
    {
        // The order matters: a reached goal ends the battle before any successor is considered.
        if (tutorial_script.tutorial_bool && game.tutorial_chk_int == 0) tutorial_script.kill_5_chk_int++;
        else if (monster_kill_int >= monster_clear_int) battle_mode.now.all_fallen();
        else if (!boss_monster_bool && monster_spawn_int < monster_clear_int && battle_mode.now.has_successors
            && !is_worm_stage && !is_lava_stage && !clear_no_show_bool) monster_new_spawn();
    }
}
