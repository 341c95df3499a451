using Engine;

namespace Game;

/// <summary>The options: sound, music, language, frame rate, sign-in and the team name.</summary>
public sealed class option_script : SceneScript
{
    // 0 on, below 0 off
    public static int sound_volume_int, music_volume_int;

    // the signed-in player; "x" while nobody is signed in
    public static string google_id = "x", google_id_code = "x";

    /// <summary>Shows the cloud-load button in place of the cloud-save button.</summary>
    public static bool load_btn_force_bool;

    public SceneObject canvas_option = null!;                // set by the scene

    public void canvas_option_open() { }
    public void canvas_option_close() { }
    public void load_title() => Scenes.Load("title");
}
