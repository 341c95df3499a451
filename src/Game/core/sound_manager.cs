/*
 * Gives each sound cue its own method, called through the static instance that Created sets. Plain
 * cues go straight to the audio source, and the same clip may then overlap itself. Guarded cues
 * are closed for a while after they start, and calls in that time are dropped, not queued. The
 * guard knows a cue by the name of the method that asked, so two methods can share a clip without
 * closing each other.
 */
using System.Runtime.CompilerServices;

namespace Game;

/// <summary>The one-shot sounds of screens and battles: one operation for each cue.</summary>
public sealed class sound_manager : SceneScript
{
    const int zombie_voices = 5;

    public static sound_manager sound_singleton = null!;

    public AudioSource sound_manager_AudioSource = null!;    // set by the scene
    readonly sound_guard guard;

    public sound_manager() => guard = new(this);

    public override void Created() => sound_singleton = this;

    public void warning_sound_play() => play("warning_sound");
    public void alarm_play() => play("alarm");
    public void zone_won_play() => play("zone_won");
    public void gem_play() => play("gem");
    public void gold_get_play() => play("gold_get");
    public void gold_many_play() => play("gold_many");
    public void item_equip_play() => play("item_equip");
    public void item_get_play() => play("item_get");
    public void potion_play() => play("potion");
    public void roket_shot_play() => play("roket_shot");
    public void roket_bomb_play() => play("roket_bomb");
    public void thunder_play() => play("thunder");
    public void headshot_play() => play("headshot");
    public void dash_play() => play("dash");
    public void woosh_play() => play("woosh");
    public void arrow_fly_play() => play("arrow_fly");
    public void boss_run_play() => play("boss_run");
    public void cheer_play() => play("cheer");
    public void boss_roar_play() => play("boss_roar");
    public void boss_fall_play() => play("boss_fall");
    public void red_ground_sound_play() => play("red_ground_sound");
    public void stone_explosion_sound_play() => play("stone_explosion_sound");
    public void robot_rise_play() => play("robot_rise_sound");
    public void robot_play_1() => play("robot_sound_1");
    public void dron_rise_play() => play("dron_rise");
    public void spin_sound_play() => play("spin_sound");
    public void dna_roll_sound_play() => play("dna_roll_sound");
    public void flame_skill_sound_play() => play("flame_skill_sound");
    public void car_start_play() => play("car_start");
    public void car_door_play() => play("car_door");
    public void car_skid_play() => play("car_skid");

    // Many of these may be asked for in one frame.
    public void score_up_play() => play_guarded("score_up", wait_01);
    public void box_open_play() => play_guarded("box_open", wait_03);
    public void skill_act_play() => play_guarded("skill_act", wait_01);
    public void crishot_play() => play_guarded("crishot", wait_005);
    /// <summary>
    /// Plays the same clip as hit_3_play but is closed apart from it, so both can sound in one
    /// frame.
    /// </summary>
    public void blood_hit_play() => play_guarded("hit_3", wait_01);
    public void shock_sound_play() => play_guarded("shock_sound", wait_01);
    public void shock_beam_sound_play() => play_guarded("shock_beam_sound", wait_01);
    /// <summary>
    /// Shares its clip with dash_play, which is not guarded and neither closes this cue nor is held
    /// back by it.
    /// </summary>
    public void dash_sound_play() => play_guarded("dash", wait_0033);
    /// <summary>
    /// The closing time is drawn anew for each call, but counts only when the sound starts.
    /// </summary>
    public void hit_3_play() => play_guarded("hit_3", Wait.Seconds(Rng.LooksRange(0.1f, 0.3f)));
    /// <summary>
    /// The clip is drawn before the guard is asked. As the guard goes by method, a started hit_1
    /// holds back hit_2 and hit_3 too.
    /// </summary>
    public void player_damage_sound_play() => play_guarded($"hit_{Rng.LooksRange(1, 4)}", wait_03);
    public void kill_sound_play() => play_guarded($"kill_{Rng.LooksRange(1, 4)}", wait_1);

    public void chainsaw_play() => play($"chainsaw_{Rng.LooksRange(1, 3)}");

    /// <param name="ran_int">The more, the rarer a groan: only the first five of so many draws are heard.</param>
    public void zombie_sound_play(int ran_int)
    {
        // Asked before the draw, so a draw that turns out silent still closes the cue for the full
        // time.
        if (!guard.start(nameof(zombie_sound_play), wait_1)) return;

        // With ran_int 20 the voice is 1 to 20 and a quarter of the draws are heard; with 5 or
        // less, each one is.
        int voice = Rng.LooksRange(0, ran_int) + 1;
        if (voice <= zombie_voices) play($"zombie_{voice}");
    }

    void play(string clip) => sound_manager_AudioSource.PlayOnce(clip);

    /// <summary>
    /// The compiler fills cue with the calling method's name. Call this directly from the cue's own
    /// method: calls made through a shared helper would all carry the helper's name and close each
    /// other.
    /// </summary>
    void play_guarded(string clip, Wait closed, [CallerMemberName] string cue = "")
    {
        if (guard.start(cue, closed)) play(clip);
    }
}
