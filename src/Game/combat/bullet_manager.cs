/*
 * Owns the projectiles and hands them out, so that firing needs no new objects during play.
 * FirstFrame starts duplicate_obj, which fills the pools row by row, hides the copies and
 * templates, and ends with bullet_all_hide, the same clearing that serves before a battle. After
 * that, bullet_start finds the pool for a kind of shot, takes its next projectile and passes the
 * shot on to it. Projectiles kept outside the pools are single objects or small arrays, which have
 * to be set before the clearing runs.
 */
namespace Game;

/// <summary>Hands out everything that the squad, the drones and the car fire. All of it is made at scene start and used in turn.</summary>
public sealed partial class bullet_manager : SceneScript
{
    const float ball_spread = 15;

    /// <summary>The circling axes of the axe synergy are out.</summary>
    public static bool synergy_man_axe_ing_bool;

    /// <summary>Look of the axes: 1, 2 or 3, set with the axe hunter's skin.</summary>
    public static int axe_SpriteRenderer_num = 1;

    // ---- straight shots

    public readonly projectile_pool<bullet_script> bullet_orange = new(20), bullet_blue = new(20), bullet_green = new(10), bullet_car = new(20),
        bullet_turret = new(20), ball_obj = new(20), robot_ball_obj = new(20), bullet_shotgun = new(20), bullet_shotgun_2 = new(20),
        bullet_sniper = new(5), bullet_arrow_obj = new(20), bullet_dagger_obj = new(20), bullet_fire_gun = new(10), bullet_icegun_obj = new(10),
        bullet_shock_obj = new(20), bullet_shock_obj_big = new(20), plasma_obj = new(10), plasma_obj_big = new(10), plasma_obj_split = new(30),
        fire_walk_obj = new(20);

    public readonly projectile_pool<bullet_script> bullet_red_big = new(20, own_name: true), bullet_blue_big = new(20, own_name: true),
        bullet_machinegun_big = new(30, own_name: true), bullet_sniper_cri = new(5, own_name: true), bullet_arrow_big_obj = new(20, own_name: true),
        bullet_dagger_obj_big = new(20, own_name: true), bullet_fire_gun_big = new(5, own_name: true), bullet_icegun_big_obj = new(10, own_name: true),
        bullet_fire_drone_big = new(10, own_name: true), bullet_ice_drone_big = new(10, own_name: true), bomb_mine_obj = new(10, own_name: true);

    // ---- the rest

    public readonly projectile_pool<axe_rotation> axe_GameObject = new(20);
    /// <summary>
    /// These pools share one script; what a projectile becomes depends on the start method called
    /// on it, not on its pool.
    /// </summary>
    public readonly projectile_pool<bullet_homing_script> bullet_micro = new(20), bullet_micro_big = new(20), bullet_micro_big_skill = new(20),
        bullet_heal = new(10), shock_bomb_obj = new(10);
    public readonly projectile_pool<bullet_throw_script> bomb_obj = new(20), dynamite_obj = new(10), ice_bomb_obj = new(10), robot_fire_mi = new(15),
        turret_obj = new(5), bullet_ice_shard_obj = new(30, own_name: true), fire_roll_obj = new(10, own_name: true);

    // ---- used one at a time

    public readonly bullet_script[] bullet_roket_obj = new bullet_script[2], bullet_roket_obj_big_add = new bullet_script[6];
    /// <summary>
    /// These single objects are handed out without a look at whether they are still in use, so a
    /// new start reaches the same object even in mid-flight.
    /// </summary>
    public bullet_script bullet_roket_obj_drone = null!, bullet_roket_obj_drone_101 = null!, bullet_roket_big = null!;
    /// <summary>
    /// Both arrays begin with empty slots. bullet_all_hide calls every shock in turn, so those
    /// slots must be filled before duplicate_obj reaches its end.
    /// </summary>
    public readonly bullet_throw_script[] bullet_doctor_shock = new bullet_throw_script[5], base_wave = new bullet_throw_script[6];
    public bullet_throw_script bullet_baseball_script_1 = null!, bullet_baseball_script_big_1 = null!, bullet_throw_script_bind_bomb_1 = null!;
    public axe_rotation axe_all_axe_rotation = null!;
    public SceneObject bullet_ratget_circle = null!, defense_area_shot_obj = null!;
    public SceneObject micro_skill_all_down_obj = null!, micro_skill_all_down_col_obj = null!;
    public Particles micro_skill_all_down_ParticleSystem = null!;
    public shot_lines lines = null!;

    /// <summary>One row a moment, so that no frame makes them all.</summary>
    IReadOnlyList<projectile_pool[]> building_order =>
    [
        [axe_GameObject, ball_obj],
        [bullet_orange],
        [bullet_micro],
        [bullet_micro_big, bullet_micro_big_skill],
        [bullet_car, plasma_obj, plasma_obj_big],
        [plasma_obj_split, robot_fire_mi],
        [bullet_red_big],
        [bullet_heal, bullet_machinegun_big],
        [bullet_blue],
        [bullet_green, bullet_ice_shard_obj],
        [bullet_shotgun, bullet_shotgun_2],
        [bomb_obj],
        [dynamite_obj],
        [ice_bomb_obj],
        [bullet_sniper, bullet_sniper_cri],
        [bullet_fire_gun, bullet_fire_gun_big],
        [robot_ball_obj],
        [bullet_shock_obj, bullet_shock_obj_big],
        [fire_walk_obj],
        [turret_obj, bullet_turret],
        [shock_bomb_obj, bomb_mine_obj],
        [bullet_icegun_obj, bullet_icegun_big_obj],
        [bullet_arrow_obj],
        [bullet_arrow_big_obj],
        [bullet_dagger_obj, bullet_dagger_obj_big],
        [bullet_blue_big],
        [fire_roll_obj, bullet_fire_drone_big, bullet_ice_drone_big],
    ];

    /// <summary>
    /// A static field outlives the scene, so a true left by the last scene would still stand in
    /// this one.
    /// </summary>
    public override void Created() => synergy_man_axe_ing_bool = false;

    /// <summary>
    /// Hiding the circle first keeps Frame idle until target_circle_start shows it.
    /// </summary>
    public override void FirstFrame()
    {
        bullet_ratget_circle.Active = false;
        StartRoutine(duplicate_obj());
    }

    /// <summary>New copies stay shown, far below the stage, until their scripts have had their first frame: only then they feel contacts.</summary>
    IEnumerator<Wait> duplicate_obj()
    {
        yield return wait_05;
        // Only pools listed in building_order are filled here, so a new pool has to be entered
        // there as well. Its 27 rows mean 27 pauses, and the pools at the end of the list are
        // ready last.
        foreach (projectile_pool[] row in building_order)
        {
            foreach (projectile_pool pool in row) pool.fill(Object);
            yield return wait_0033;

            // A second pass over the same row, after the pause: hiding the copies in the first
            // pass would take away the shown frame they need. The template goes last, once its
            // copies are made.
            foreach (projectile_pool pool in row)
            {
                pool.all_hide();
                pool.template.Active = false;
            }
        }
        bullet_all_hide();
    }

    /// <summary>Clears what lasts before a battle; whatever flies ends by itself.</summary>
    public void bullet_all_hide()
    {
        bullet_ratget_circle.Active = synergy_man_axe_ing_bool = false;

        foreach (projectile_pool<bullet_script> pool in (ReadOnlySpan<projectile_pool<bullet_script>>)
            [bullet_orange, bullet_blue, bullet_green, bullet_sniper, bullet_fire_gun, robot_ball_obj, bullet_shock_obj, bomb_mine_obj, fire_walk_obj, bullet_turret]) pool.restart();
        foreach (projectile_pool<bullet_throw_script> pool in (ReadOnlySpan<projectile_pool<bullet_throw_script>>)[bomb_obj, ice_bomb_obj, turret_obj]) pool.restart();
        bullet_heal.restart();
        axe_GameObject.restart();

        // Mines, turrets and burning ground stay in place and would reach into the next battle, so
        // their pools are hidden on top of the restart above. bullet_fire_gun_big is only hidden,
        // not restarted.
        foreach (projectile_pool pool in (ReadOnlySpan<projectile_pool>)[fire_walk_obj, turret_obj, bullet_fire_gun_big, bomb_mine_obj]) pool.all_hide();
        // The rockets belong to no pool, so they are hidden one by one. The spread operators put
        // the two arrays and the three single rockets into one list.
        foreach (bullet_script roket in (ReadOnlySpan<bullet_script>)
            [.. bullet_roket_obj, bullet_roket_obj_drone, bullet_roket_obj_drone_101, bullet_roket_big, .. bullet_roket_obj_big_add]) roket.bullet_hide();
        foreach (bullet_throw_script shock in bullet_doctor_shock) shock.bullet_hide();
        // next_of begins with the first shock again.
        bullet_doctor_shock_count = 0;
    }

    public void dagger_sprite_set(int sprite_num) =>
        picture_set(bullet_dagger_obj.list, pictures.battle_dagger_sprite_script, sprite_num);

    /// <summary>
    /// These are the copies that dynamite_start throws, so its dynamite changes its look too.
    /// </summary>
    public void bomb_sprite_set(int sprite_num) =>
        picture_set(bomb_obj.list, pictures.battle_bomb_sprite_script, sprite_num);

    /// <summary>
    /// Each projectile needs a child named "picture" with a Sprite, and sprite_num must be a valid
    /// index into sprite_img; otherwise this throws. Only copies already in the list are changed.
    /// The parameter hides the pictures class inside this method.
    /// </summary>
    static void picture_set<T>(List<T> projectiles, sprite_script pictures, int sprite_num) where T : SceneScript
    {
        foreach (T projectile in projectiles) projectile.Object.Find("picture")!.Get<Sprite>()!.Picture = pictures.sprite_img[sprite_num];
    }

    // ---- straight shots

    /// <param name="player_bullet_num">Whose stats count: squad slot 1 to 6, 0 the car, 100 the drone, 101 the special drone.</param>
    /// <param name="y_pos">Height of the muzzle above the start.</param>
    /// <param name="bullet_chk">Kind of the shot: the hunter's weapon name or one of <see cref="shot_kind"/>.</param>
    public void bullet_start(int player_bullet_num, float angle, Vector3 start, float y_pos, string bullet_chk)
    {
        // The sound comes before the pool is asked, so it plays even when no projectile is to be
        // had.
        gun_sounds.bullet_fly_start();
        // Balls scatter by up to 15 degrees to either side: an aim of 90 ends between 75 and 105.
        if (bullet_chk == shot_kind.ball_count) angle = Rng.Range(angle - ball_spread, angle + ball_spread);
        // The kind alone selects the pool, while player_bullet_num is just passed along. When
        // next() returns null, the shot is dropped without notice.
        shot_kind.of(bullet_chk).pool(this).next()?.bullet_shot_start(player_bullet_num, angle, start, y_pos, bullet_chk);
    }
}
