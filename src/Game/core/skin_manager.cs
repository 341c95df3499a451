using Engine;

namespace Game;

/// <summary>The catalog of the 24 hunter kinds and of what their gear is worth. Answers stand in fields that are read right after a call.</summary>
public sealed partial class skin_manager : SceneScript
{
    /// <summary>Squad slots 1 to 6; place 0 stays empty.</summary>
    const int slots = 6;

    public static skin_manager skin_manager_singlton = null!;

    // Combat stats by squad slot (1 to 6): man_power[2] is the second member's. Written when a slot is set up.
    public static readonly int[] man_power = new int[slots + 1], man_boss_power = new int[slots + 1], man_cri_power = new int[slots + 1],
        man_weap_type = new int[slots + 1];
    public static readonly float[] man_cri_rate = new float[slots + 1], man_push_power = new float[slots + 1], man_headshot_float = new float[slots + 1];

    // answers of small_face_set
    public static int small_face_man_type_int, small_face_weap_type_int;

    public Skeleton car_SkeletonAnimation = null!;           // set by the scene

    // answers of skin_and_power_set
    public string select_player_name = "", select_SkeletonDataAsset = "", select_skin_name = "";
    public int select_man_type_num, select_weap_type_num, select_weap_power, select_def, select_cri_rate, select_cri_power,
        select_headshot_int, select_hp_max, select_avoid_rate, select_face_num;
    public float select_push_power, select_bullet_start_y_pos, select_shot_wait_time;
    public System.Numerics.Vector3 select_shot_fire_vector_3;

    public override void Created() => skin_manager_singlton = this;

    public void skin_and_power_set(string hunter_string) { }
    public void small_face_set(string name) { }
    public void car_door_open() => car_SkeletonAnimation.SetAttachment("door", "door_open");
    public void car_door_close() => car_SkeletonAnimation.SetAttachment("door", "door_close");
}
