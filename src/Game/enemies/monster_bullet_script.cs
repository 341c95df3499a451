/*
 * Serves enemy shots from a fixed ring of 50 clones, so that firing clones nothing. Created has to
 * fill the list before monster_bullet_start is called; each shot then takes the next slot and
 * leaves the flight to that bullet's own script.
 */
namespace Game;

/// <summary>The bullets of all monsters, used in turn.</summary>
public sealed class monster_bullet_script : SceneScript
{
    const int pool_size = 50;

    public static monster_bullet_script monster_bullet_script_singlton = null!;

    public readonly List<monster_bullet_fly_script> monster_bullet_fly_script_list = new(pool_size);
    int monster_bullet_fly_script_count;

    public override void Created()
    {
        monster_bullet_script_singlton = this;
        SceneObject monster_bullet_obj_1 = Object.Find("monster_bullet_1")!;
        for (int i = 0; i < pool_size; i++)
            monster_bullet_fly_script_list.Add(monster_bullet_obj_1.Clone(Object).Get<monster_bullet_fly_script>()!);
    }

    /// <param name="angle">From the target to the shooter: the bullet flies the other way.</param>
    /// <param name="sprite_num">Which picture.</param>
    public void monster_bullet_start(Vector3 start, float angle, int sprite_num)
    {
        // The index moves before it is used, so the first shot takes slot 1, and slot 0 comes
        // after 49. A 51st shot takes the first one's bullet again, even in mid-flight.
        monster_bullet_fly_script_count = (monster_bullet_fly_script_count + 1) % pool_size;
        monster_bullet_fly_script_list[monster_bullet_fly_script_count].monster_bullet_fly_start(start, angle, sprite_num);
    }

    public void monster_bullet_all_hide()
    {
        monster_bullet_fly_script_count = 0;
        foreach (monster_bullet_fly_script bullet in monster_bullet_fly_script_list) bullet.bullet_hide_reset();
    }
}
