namespace Game;

/// <summary>The rocket barrage, explosions and burning ground.</summary>
public sealed partial class effect_skill_script
{
    const float roket_speed = 1500;
    const float under_feet = 1500;
    public const float bomb_reach = 150, dynamite_reach = 170, roket_reach = 170, great_reach = 260, drone_reach = 130, barrage_reach = 230;
    const int fire_patches = 20;

    // Where the barrage falls: ten rockets sweep the screen from left to right, three come down around the leader.
    static readonly (int x, int from, int to)[] barrage =
    [
        (-1200, -100, 100), (-1000, 400, 500), (-800, -400, -500), (-600, -100, 100), (-400, 400, 500),
        (-200, -400, -500), (0, -100, 100), (200, 400, 500), (400, -400, -500), (600, -100, 100),
        (-500, -300, 300), (-200, -200, 200), (100, -300, 300),
    ];
    const int rokets_on_screen = 10;

    // ---- set by the scene

    public SceneObject roket_all_set = null!;
    public readonly SceneObject[] roket_all_obj = new SceneObject[barrage.Length], roket_all_col = new SceneObject[barrage.Length];
    public effect_pool ground_bomb = null!, ground_ice = null!, bind_bomb = null!, roket_big_hit = null!, scorch = null!;
    public readonly projectile_pool<bullet_throw_script> robot_redbull_ground_fire_obj = new(fire_patches, own_name: true);

    public void skill_roket_all_start()
    {
        roket_all_set.Active = true;
        Vector3 camera = game.camera_obj.Position;
        for (int i = 0; i < barrage.Length; i++)
        {
            (int x, int from, int to) = barrage[i];
            float middle = i < rokets_on_screen ? camera.X : game.man_1_obj.X;
            StartRoutine(roket_start(i, new(middle + x, camera.Y + Rng.Range(from, to), camera.Z)));
        }
    }

    IEnumerator<Wait> roket_start(int number, Vector3 target)
    {
        yield return Wait.Seconds(0.1 * (number + 1));

        SceneObject roket = roket_all_obj[number], col = roket_all_col[number];
        sounds.roket_shot_play();
        col.Active = false;
        roket.Position = new(target.X - 700, target.Y + 1000, -1000);
        roket.Active = roket.Children[0].Active = true;
        while (roket.Y >= target.Y && game_state is not (states.map or states.battle_out))
        {
            float way = roket_speed * Time.Delta;
            roket.Position = new(roket.X + way, roket.Y - way, roket.Y);
            yield return Wait.NextFrame;
        }

        if (game_state == states.battle)
        {
            roket.Children[0].Active = false;                // nothing is left of it but the blast
            ground_bomb_ParticleSystem_start(roket.Position, barrage_reach);
            sounds.roket_bomb_play();
            yield return wait_01;
            col.Active = true;
            yield return wait_01;
        }
        col.Active = roket.Active = false;
    }

    /// <param name="reach">Of the blast, which its picture fills.</param>
    /// <param name="height">Above the ground, where it leaves a scorch mark.</param>
    public void ground_bomb_ParticleSystem_start(Vector3 position, float reach = bomb_reach, float height = 0)
    {
        ground_bomb.play_free(position, reach / bomb_reach);
        scorch.play_next(new(position.X, position.Y - height, under_feet), reach / bomb_reach);
        control.picture.shake(7, position);
    }

    public void ground_ice_ParticleSystem_start(Vector3 position) => ground_ice.play_free(position);
    public void bind_bomb_ParticleSystem_start(Vector3 position) => bind_bomb.play_free(position);
    public void roket_big_hit_ParticleSystem_start(Vector3 position, float height)
    {
        roket_big_hit.play(0, position);
        scorch.play_next(new(position.X, position.Y - height, under_feet), great_reach / bomb_reach);
        control.picture.shake(13, position);
    }

    public void robot_redbull_ground_fire_start(Vector3 position) => robot_redbull_ground_fire_obj.next()?.robot_redbull_ground_fire_start(position);
}
