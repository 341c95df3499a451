using Engine;

namespace Game;

/// <summary>Axes that circle the axe hunter or fly straight away from it.</summary>
public sealed class axe_rotation : SceneScript
{
    public void axe_rotation_start(SceneObject man_obj, float dir_scale, int man_lv, float angle) { }
    public void axe_fly_start(SceneObject man_obj, string man_num_tag, float angle) { }
}
