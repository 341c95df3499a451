using Engine;

namespace Game;

/// <summary>Owns the warning marks on the ground and all that the bosses throw.</summary>
public sealed class boss_skill_manager : SceneScript
{
    public static boss_skill_manager boss_skill_manager_singlton = null!;

    public override void Created() => boss_skill_manager_singlton = this;

    public void boss_obj_all_hide() { }
}
