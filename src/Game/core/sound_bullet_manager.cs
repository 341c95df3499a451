/*
 * Chooses the clip for a shot by the weapon's name, and plays reloads and passing bullets. Callers
 * reach it through the static instance, which Created sets, so none may call before that. Some
 * clips must first pass the guard, which refuses a sound still closed and runs its waiting as a
 * routine on this script; the others go straight to the audio source. Two weapons are handed on to
 * the general sounds instead.
 */
namespace Game;

/// <summary>Shots, reloads and passing bullets, on a source of their own so that gunfire has its own volume.</summary>
public sealed class sound_bullet_manager : SceneScript
{
    static readonly string[] cocks = ["pistol", "shotgun", "machinegun", "submachinegun"];

    public static sound_bullet_manager sound_bullet_singleton = null!;

    public AudioSource sound_manager_AudioSource = null!;    // set by the scene
    readonly sound_guard guard;

    public sound_bullet_manager() => guard = new(this);

    public override void Created() => sound_bullet_singleton = this;

    public void shot_sound_play(string weapon_name)
    {
        // A name without a case plays nothing.
        switch (weapon_name)
        {
            case "man_machinegun" or "girl_uzi": play("machinegun_shot"); break;
            // The guard waits twice over before the clip opens again. Both weapons share one clip
            // and so one closing: a shot of one can silence the other.
            case "robot_submachinegun" or "girl_police": play_guarded("submachinegun_shot", wait_0033, times: 2); break;
            case "robot_micro" or "robot_circle": micro_play(); break;
            case "girl_archer": play("arrow_shot"); break;
            case "girl_assasin": sounds.spin_sound_play(); break;
            case "man_pistol" or "girl_heal" or "man_firegun" or "girl_icegun" or "robot_redbull": play_guarded("pistol_shot", wait_015); break;
            case "girl_shotgun" or "girl_icegun_big": play("shotgun_shot"); break;
            case "man_flame": play_guarded("fire", wait_015); break;
            case "girl_sniper": play("sniper_shot"); break;
            case "animal_laser" or "man_doctor": play_guarded("laser_shot", wait_03); break;
            case "man_axe": play("axe_shot"); break;
            case "girl_plasma": sounds.roket_shot_play(); break;
        }
    }

    public void cock_sound_play(string reload)
    {
        // A reload outside the list stays silent, so no clip is asked for that has no cock sound;
        // "pistol" asks for "pistol_cock".
        if (cocks.Contains(reload)) play(reload + "_cock");
    }

    public void click_sound_play() => cock_sound_play(cocks[Rng.LooksRange(0, cocks.Length)]);
    public void revol_sound_play() => play("revol_shot");

    /// <summary>One shot in three is heard flying past.</summary>
    public void bullet_fly_start()
    {
        if (game_state != states.battle) return;

        // The draws run from 0 to 14 and only 1 to 5 have a clip, hence 5 in 15.
        int flight = Rng.LooksRange(0, 15);
        if (flight is >= 1 and <= 5) play($"bullet_fly_{flight}");
    }

    void micro_play()
    {
        // Closed under the shared name, not the clip drawn, so the three variants also hold each
        // other back.
        if (guard.start("micro_shot", wait_015)) play($"micro_shot_{Rng.LooksRange(1, 4)}");
    }

    void play(string clip) => sound_manager_AudioSource.PlayOnce(clip);

    void play_guarded(string clip, Wait closed, int times = 1)
    {
        if (guard.start(clip, closed, times)) play(clip);
    }
}
