using System.Numerics;
using Engine;

namespace Game;

/// <summary>
/// Pops numbers and captions over monsters and hunters. Also knows which squad slot gets the credit for attacks
/// that carry no owner of their own.
/// </summary>
public sealed class damage_script : SceneScript
{
    public static damage_script damage_script_singleton = null!;

    public static int man_pistol_num, man_axe_num, man_flame_num, animal_laser_num, man_roket_num, man_baseball_num,
        dynamite_bomb_num, ice_bomb_num, shock_beam_num, shock_circle_num, bomb_mine_num, ice_circle_num, doctor_bullet_num,
        fire_gun_bullet_num, defense_area_col_hit_num, ice_gun_big_shard_num, robot_micro_num, girl_uzi_num, girl_plasma_num,
        robot_bigdog_num, robot_redbull;
    public static float man_baseball_bat_size_float;

    public hunter_script? man_axe_hunter_script;

    public override void Created() => damage_script_singleton = this;

    /// <param name="size_y">How far above the position the number appears.</param>
    /// <param name="damage_color_string">Kind of caption: "yellow", "orange", "headshot", "red", "heal", "avoid", "power" ...</param>
    public void damage_start(int damage, Vector3 position, float size_y, string damage_color_string) { }

    public void damage_all_hide() { }
}
