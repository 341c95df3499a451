using Engine;

namespace Game;

/// <summary>Sizes every battle and keeps its monsters.</summary>
public sealed class monster_manager : SceneScript
{
    public static int monster_power, boss_power, monster_clear_int, monster_kill_int;

    public readonly List<SceneObject> monster_obj_list = [];
    public readonly List<monster_script> monster_script_list = [];
    public monster_script boss_monster_script = null!, boss_monster_script_2 = null!;
    public monster_script elite_monster_script_1 = null!, elite_monster_script_2 = null!, elite_monster_script_3 = null!,
        elite_monster_script_4 = null!, elite_monster_script_5 = null!;
    public monster_script monster_bigworm_script_1 = null!, monster_bigworm_script_2 = null!, monster_bigworm_script_3 = null!,
        monster_bigworm_script_4 = null!, monster_bigworm_script_5 = null!;
    public monster_script monster_gate_script = null!, monster_big_lava_script = null!;

    public void monster_all_hide() { }
    public void monster_first_set() { }
    public void monster_worm_spawn_search_stage(System.Numerics.Vector3 place) { }
}
