using System.Numerics;
using Engine;

namespace Game;

/// <summary>The circle around the leader that finds the monsters in range; the whole squad aims at the nearest.</summary>
public sealed class hunter_find_monster_script : SceneScript
{
    /// <summary>In the order in which they came into range. Empty: no target.</summary>
    public static readonly List<SceneObject> find_monster_list = new(256);
    public static SceneObject? target_monster_obj;
    public static Vector3 target_monster_obj_Vector3;

    public void find_monster_reset() { }
}
