using System.Numerics;
using Engine;

namespace Game;

/// <summary>The bullets of all monsters, used in turn.</summary>
public sealed class monster_bullet_script : SceneScript
{
    public static monster_bullet_script monster_bullet_script_singlton = null!;

    public override void Created() => monster_bullet_script_singlton = this;

    /// <param name="angle">From the target to the shooter: the bullet flies the other way.</param>
    public void monster_bullet_start(Vector3 start, float angle, int sprite_num) { }
    public void monster_bullet_all_hide() { }
}
