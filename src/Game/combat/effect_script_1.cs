namespace Game;

/// <summary>The small flashes where shots end.</summary>
public sealed class effect_script_1 : SceneScript
{
    public static effect_script_1 effect_script_1_singlton = null!;

    public effect_pool bullet_flash = null!, monster_bullet_green = null!;       // set by the scene

    public override void Created() => effect_script_1_singlton = this;

    /// <param name="hit_obj">The wall or crate that was struck.</param>
    public void bullet_flash_effect_start(Vector3 position, SceneObject? hit_obj = null) => bullet_flash.play_next(position);

    public void monster_bullet_effect_start_green(Vector3 position) => monster_bullet_green.play_free(position);
}
