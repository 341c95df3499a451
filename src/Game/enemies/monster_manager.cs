using System.Numerics;
using Engine;

namespace Game;

/// <summary>Keeps every enemy of the scene, sizes each battle and brings its monsters in.</summary>
public sealed partial class monster_manager : SceneScript
{
    /// <summary>What a touch of an ordinary monster and of a boss costs a hunter.</summary>
    public static int monster_power, boss_power;

    /// <summary>Kills so far and kills that win the battle; monsters sent in so far.</summary>
    public static int monster_kill_int, monster_clear_int, monster_spawn_int;

    public readonly List<SceneObject> monster_obj_list = [];
    public readonly List<monster_script> monster_script_list = [];

    // Set by the scene; elite 1 stands at place 1, place 0 stays empty.
    public readonly monster_script[] elite_monster_script = new monster_script[6], monster_bigworm_script = new monster_script[6];
    public monster_script boss_monster_script = null!, boss_monster_script_2 = null!, monster_gate_script = null!, monster_big_lava_script = null!;

    public SceneObject monster_boss_obj => boss_monster_script.Object;
    public monster_script elite_monster_script_1 => elite_monster_script[1];
    public monster_script elite_monster_script_2 => elite_monster_script[2];
    public monster_script elite_monster_script_3 => elite_monster_script[3];
    public monster_script elite_monster_script_4 => elite_monster_script[4];
    public monster_script elite_monster_script_5 => elite_monster_script[5];
    public monster_script monster_bigworm_script_1 => monster_bigworm_script[1];
    public monster_script monster_bigworm_script_2 => monster_bigworm_script[2];
    public monster_script monster_bigworm_script_3 => monster_bigworm_script[3];
    public monster_script monster_bigworm_script_4 => monster_bigworm_script[4];
    public monster_script monster_bigworm_script_5 => monster_bigworm_script[5];

    /// <summary>Sizes the battle of the entered cell, or the next wave, and starts it.</summary>
    public void monster_first_set() { }

    /// <summary>Hides every monster 0.1 s later; set a battle up no sooner than after that.</summary>
    public void monster_all_hide() { }

    public void monster_worm_spawn_search_stage(Vector3 start_pos) { }
}
