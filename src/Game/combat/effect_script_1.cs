using System.Numerics;
using Engine;

namespace Game;

/// <summary>The small flashes where shots end.</summary>
public sealed class effect_script_1 : SceneScript
{
    public static effect_script_1 effect_script_1_singlton = null!;

    public override void Created() => effect_script_1_singlton = this;

    public void bullet_flash_effect_start(Vector3 position, SceneObject? hit_obj = null) { }
    public void monster_bullet_effect_start_green(Vector3 position) { }
}
