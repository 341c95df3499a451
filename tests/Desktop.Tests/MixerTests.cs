/*
 * Plays clips through the Mixer with voices that only record what they are told. The mixer calls
 * the factory given by Play when it begins a sound, so heard lists voices in the order they began;
 * Advance moves time on and starts sounds that had to wait.
 */
using Art.Sound;
using Engine;

namespace Desktop.Tests;

public sealed class MixerTests
{
    sealed class Voice : IVoice
    {
        public float FirstVolume { get; private set; }
        public float Volume { get; private set; }
        public float Semitones { get; private set; }
        /// <summary>
        /// Voices never end by themselves, so earlier ones still count as ringing when the next
        /// sound begins.
        /// </summary>
        public bool IsOver => false;
        public void Start(float volume, float semitones, bool loop) => (FirstVolume, Volume, Semitones) = (volume, volume, semitones);
        public void SetVolume(float volume) => Volume = volume;
        public void Dispose() { }
    }

    readonly Mixer mixer = new(new SoundLibrary(Content.Folder));
    readonly AudioSource source = new() { Volume = 0.5f };
    readonly List<Voice> heard = [];

    void Play(string clip, bool loop = false) => mixer.Play(source, clip, 1, loop, () =>
    {
        heard.Add(new());
        return heard[^1];
    });

    [Fact]
    public void One_sound_begins_once_in_three_frames_and_others_beside_it()
    {
        for (int frame = 0; frame < 6; frame++)
        {
            for (int i = 0; i < 3; i++) Play("gold_get");
            if (frame == 1) Play("gem");
            mixer.Advance(1 / 60f);
        }
        // gold_get begins in frames 0 and 3, gem in frame 1.
        Assert.Equal(3, heard.Count);
    }

    [Fact]
    public void Shots_and_blows_at_once_begin_one_after_the_other_but_signals_never_wait()
    {
        foreach (string clip in new[] { "sniper_shot", "hit_3", "shotgun_shot", "bullet_fly_1", "gold_get" }) Play(clip);
        Assert.Equal(3, heard.Count);
        mixer.Advance(1 / 60f);
        // One frame is not enough for the two sounds that wait; they begin with the second.
        Assert.Equal(3, heard.Count);
        mixer.Advance(1 / 60f);
        Assert.Equal(5, heard.Count);

        Play("sniper_shot");
        // The shot is still waiting here, and stopping its source must drop it, however much time
        // follows.
        mixer.Stop(source);
        mixer.Advance(1);
        Assert.Equal(5, heard.Count);
    }

    [Fact]
    public void What_still_rings_is_hushed_by_the_next_shot_unless_it_is_a_blast()
    {
        Play("sniper_shot");
        mixer.Advance(0.1f);
        Play("roket_bomb");
        mixer.Advance(0.1f);
        // Copies the volumes as they are now, after the blast has hushed the first shot to about
        // half. The pistol must then lower neither the blast nor the first shot again.
        float[] before = [.. heard.Select(voice => voice.Volume)];
        Play("pistol_shot");
        Play("gold_get");

        Assert.InRange(before[0], 0.2f, 0.3f);
        Assert.Equal(before, heard.Take(2).Select(voice => voice.Volume));
        Assert.InRange(before[1], 0.4f, 0.6f);
    }

    [Fact]
    public void Every_shot_differs_a_little_and_tuned_signals_never_do()
    {
        foreach (string clip in new[] { "machinegun_shot", "gold_get" })
        {
            heard.Clear();
            for (int i = 0; i < 6; i++)
            {
                Play(clip);
                mixer.Advance(0.1f);
            }
            bool varies = clip != "gold_get";
            Assert.Equal(varies ? 6 : 1, heard.Select(voice => (voice.FirstVolume, voice.Semitones)).Distinct().Count());
            // With the source at 0.5, a shot may vary from 0.84 to 1.19 times that volume.
            Assert.All(heard, voice => Assert.InRange(voice.FirstVolume, varies ? 0.42f : 0.5f, varies ? 0.595f : 0.5f));
            Assert.All(heard, voice => Assert.InRange(voice.Semitones, varies ? -0.5f : 0, varies ? 0.5f : 0));
        }
    }

    [Fact]
    public void Music_steps_back_for_a_blast_and_comes_back_but_not_for_a_shot()
    {
        Play("battle_1", loop: true);
        Play("sniper_shot");
        Assert.Equal(0.5f, heard[0].Volume);

        Play("roket_bomb");
        mixer.Advance(0.1f);
        // The blast lowers the music within a tenth of a second; one second more brings it back.
        Assert.InRange(heard[0].Volume, 0.2f, 0.35f);
        mixer.Advance(1);
        Assert.Equal(0.5f, heard[0].Volume);
    }
}
