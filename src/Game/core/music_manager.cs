/*
 * Plays the background music through one audio source and keeps in now_music_string the key that
 * was asked for last. music_change turns a key into a clip and fades it in, while
 * select_music_start plays a jingle and then a clip. Both store their key before they start their
 * routine, so a repeated request returns early. The public routines do nothing until their caller
 * starts them, and they leave the key as it is. Created has to run before another script uses
 * music_singleton.
 */
namespace Game;

/// <summary>The background music. Who asks for the music that already plays changes nothing.</summary>
public sealed class music_manager : SceneScript
{
    const double jingle_seconds = 1.46;
    const int fade_steps = 10;

    public static music_manager music_singleton = null!;

    public AudioSource music_manager_AudioSource = null!;    // set by the scene
    public string now_music_string = "";

    /// <summary>The volume that the options ask for: every fade ends there.</summary>
    float full_volume = 0.32f;

    public override void Created() => music_singleton = this;

    /// <summary>
    /// Sets the source and the goal of the fades together, so a fade that is under way ends at the
    /// new volume too.
    /// </summary>
    public void volume_set(float volume) => music_manager_AudioSource.Volume = full_volume = volume;

    public void music_change(string key)
    {
        // Resolved before the comparison: a step from a boss cell to an ordinary one changes the
        // music although both ask for "battle", and two puzzle cells in a row let it play on.
        if (key == "battle") key = battle_key(map_script.map_select_string);
        if (key == now_music_string) return;

        now_music_string = key;
        StartRoutine(music_change_corou(key));
    }

    static string battle_key(string cell) => cell switch
    {
        "boss" => "boss_battle",
        "car_front" or "car_gold" => "car",
        "bonus_box" or "bonus_gold" or "bonus_box_gold" or "gold_box" or "iron_box" => "puzzle",
        _ => cell.Contains("puzzle") ? "puzzle" : "battle",
    };

    IEnumerator<Wait> music_change_corou(string key)
    {
        // Starts silent and rises by a tenth of the full volume: with 0.32 the first step gives
        // 0.032 and the tenth 0.32.
        music_manager_AudioSource.Volume = 0;
        play(clip_of(key));
        for (int step = 1; step <= fade_steps; step++)
        {
            // Asked anew at each step: the music may be switched off meanwhile.
            music_manager_AudioSource.Volume = full_volume * step / fade_steps;
            yield return wait_0033;
        }
    }

    /// <summary>
    /// An unknown key keeps the clip that the source already has, and play then starts it from the
    /// beginning.
    /// </summary>
    string clip_of(string key) => key switch
    {
        "home" => "home_music",
        "map" => $"map_{Rng.LooksRange(1, 3)}",
        "battle" => "battle_1",
        "boss_battle" => "boss_battle",
        "car" => "car_battle",
        "puzzle" => "battle_2",
        "tuto" => "map_1",
        _ => music_manager_AudioSource.Clip,
    };

    public void select_music_start()
    {
        if (now_music_string == "battle_ready") return;

        now_music_string = "battle_ready";
        StartRoutine(select_music_corou());
    }

    IEnumerator<Wait> select_music_corou()
    {
        music_manager_AudioSource.Stop();
        music_manager_AudioSource.PlayOnce("select");
        yield return Wait.Seconds(jingle_seconds);

        // Other music may have been asked for during the jingle; without this check the select
        // clip would replace it.
        if (now_music_string == "battle_ready") play($"select_{Rng.LooksRange(1, 3)}");
    }

    public IEnumerator<Wait> tuto_map_play()
    {
        music_manager_AudioSource.Stop();
        music_manager_AudioSource.PlayOnce("select");
        yield return Wait.Seconds(jingle_seconds);

        play("select_1");
    }

    public IEnumerator<Wait> music_volume_down()
    {
        // Stops while no more than one frame's share is left, so the subtraction can't go below 0.
        while (music_manager_AudioSource.Volume > Time.Delta)
        {
            music_manager_AudioSource.Volume -= Time.Delta;
            yield return Wait.NextFrame;
        }
        music_manager_AudioSource.Stop();
        // Restored after the stop, since tuto_map_play and select_music_corou play without setting
        // a volume.
        music_manager_AudioSource.Volume = full_volume;
    }

    public IEnumerator<Wait> tuto_battle_music_start()
    {
        music_manager_AudioSource.Volume = 0;
        play("battle_1");
        while (music_manager_AudioSource.Volume < full_volume)
        {
            yield return Wait.NextFrame;
            // The cap keeps the last frame from overshooting. With the music off, full_volume is 0
            // and the loop doesn't run at all.
            music_manager_AudioSource.Volume = Math.Min(full_volume, music_manager_AudioSource.Volume + Time.Delta);
        }
    }

    void play(string clip)
    {
        music_manager_AudioSource.Stop();
        music_manager_AudioSource.Clip = clip;
        music_manager_AudioSource.Play();
    }
}
