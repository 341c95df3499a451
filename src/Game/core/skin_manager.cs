namespace Game;

/// <summary>The catalog of the 24 hunter kinds and of what their gear is worth. Answers stand in fields that are read right after a call.</summary>
public sealed partial class skin_manager : SceneScript
{
    const int slots = 6;

    public static skin_manager skin_manager_singlton = null!;

    // Combat stats by squad slot (1 to 6): man_power[2] is the second member's. Written when a slot is set up.
    public static readonly int[] man_power = new int[slots + 1], man_boss_power = new int[slots + 1], man_cri_power = new int[slots + 1],
        man_weap_type = new int[slots + 1];
    public static readonly float[] man_cri_rate = new float[slots + 1], man_push_power = new float[slots + 1], man_headshot_float = new float[slots + 1];

    public Skeleton car_SkeletonAnimation = null!;           // set by the scene

    // ---- answers of skin_and_power_set; the type numbers are those of hunter_kind

    public string select_player_name = "", select_SkeletonDataAsset = "", select_skin_name = "";
    public int select_man_type_num, select_weap_type_num;
    public int select_weap_power, select_def, select_cri_rate, select_cri_power, select_headshot_int, select_hp_max, select_avoid_rate;
    public float select_push_power, select_bullet_start_y_pos, select_shot_wait_time;
    public Vector3 select_shot_fire_vector_3;

    // ---- answers of small_face_set

    public int select_face_num;
    public static int small_face_man_type_int, small_face_weap_type_int;

    public override void Created() => skin_manager_singlton = this;

    /// <summary>Answers with looks, base stats and level perks of a hunter string. An unknown kind changes little.</summary>
    public void skin_and_power_set(string hunter_string)
    {
        string[] parts = hunter_string.Replace(",", "").Split('*');
        string weapon = parts.Length > 1 && parts[1].Contains("_weap/") ? parts[1] : "";
        select_player_name = parts[0];

        int face = hunter_kind.face_of(select_player_name);
        if (face != 0) kind_set(hunter_kind.all[face - 1], face, weapon);
        small_face_set(select_player_name);
    }

    void kind_set(hunter_kind kind, int face, string weapon)
    {
        char look = weapon.Contains(kind.weapon_word + "_b") ? 'b' : weapon.Contains(kind.weapon_word + "_c") ? 'c' : 'a';
        select_SkeletonDataAsset = $"friend_{kind.skeleton}";
        select_skin_name = $"friend_{face:00}_{look}";
        projectile_look_set(kind.name, look - 'a' + 1);

        select_man_type_num = kind.man_type;
        select_weap_type_num = kind.weap_type;
        select_weap_power = kind.power;
        select_def = kind.def;
        select_cri_rate = kind.cri_rate;
        select_cri_power = kind.cri_power;
        select_push_power = kind.push_power;
        select_headshot_int = kind.headshot;
        select_hp_max = kind.hp_max;
        select_shot_fire_vector_3 = kind.muzzle ?? select_shot_fire_vector_3;
        select_bullet_start_y_pos = kind.muzzle_height;
        select_shot_wait_time = kind.shot_wait;
        select_avoid_rate = kind.avoid_rate;

        (int attack, int speed) = level_perks.of(kind.perks, inven_script.chk_man_lv);
        inven_script.lv_plus_atk += attack;
        inven_script.lv_plus_atkspeed += speed;
    }

    /// <summary>What these three throw looks like what they carry.</summary>
    static void projectile_look_set(string kind, int look)
    {
        switch (kind)
        {
            case "man_axe": bullet_manager.axe_SpriteRenderer_num = look; break;
            case "man_bomb": bullets.bomb_sprite_set(look); break;
            case "girl_assasin": bullets.dagger_sprite_set(look); break;
        }
    }

    /// <summary>Answers with face and types of a kind, also as "hunter_" + kind. Any other name changes nothing.</summary>
    public void small_face_set(string name)
    {
        name = name.Replace("hunter_", "").Replace(",", "");
        // The two heroes of old saves wear the first two faces.
        int hero = name switch { "man_hero" => 1, "girl_hero" => 2, _ => 0 };
        int face = hero == 0 ? hunter_kind.face_of(name) : hero;
        if (face == 0) return;

        select_face_num = face;
        small_face_man_type_int = hero == 0 ? hunter_kind.all[face - 1].man_type : 1;
        small_face_weap_type_int = hero == 0 ? hunter_kind.all[face - 1].weap_type : 1;
    }

    public void car_door_open() => car_SkeletonAnimation.SetAttachment("door", "door_open");
    public void car_door_close() => car_SkeletonAnimation.SetAttachment("door", "door_close");
}
