/*
 * Takes the place of a loudspeaker: the mixer decides what plays, and each voice it asks for is
 * kept as a Take. Time is the sample counter now, which moves in Advance alone; takes read it for
 * their begin, their end and their changes of volume. From these notes AddTo can later render a
 * take into any stretch of sound, as often as needed.
 */
using Art.Sound;
using Desktop;
using Engine;

namespace Bench;

/// <summary>Notes everything that the game plays, as the mixer lets it through, and mixes it afterwards.</summary>
sealed class Recorder(SoundLibrary library) : ISoundDevice
{
    /// <summary>What a loudspeaker gets of a voice in the middle.</summary>
    const float monoShare = 0.595f;

    /// <summary>One sound that was played; its volume changes at some samples.</summary>
    public sealed class Take(Recorder recorder, AudioSource source, string clip) : IVoice
    {
        readonly List<(int At, float Volume)> volumes = [];
        readonly short[] samples = recorder.Samples(clip);
        readonly int channels = recorder.library.Channels(clip);
        int end = int.MaxValue;
        float speed = 1;
        bool loop;

        public AudioSource Source => source;
        public string Clip => clip;
        public int Begin { get; } = recorder.now;
        /// <summary>
        /// A loop lasts until it is disposed, another clip until its samples run out at its speed:
        /// 44,100 samples per channel, 12 semitones up, have speed 2 and last 22,050.
        /// </summary>
        public int End => Math.Min(end, loop ? int.MaxValue : Begin + (int)(samples.Length / channels / speed));
        public bool IsOver => recorder.now >= End;

        public void Start(float volume, float semitones, bool loop)
        {
            this.loop = loop;
            speed = float.Exp2(semitones / 12);
            SetVolume(volume);
        }

        public void SetVolume(float volume) => volumes.Add((recorder.now, volume));
        /// <summary>
        /// The smaller value wins, so disposing twice keeps the first end.
        /// </summary>
        public void Dispose() => end = Math.Min(end, recorder.now);

        /// <summary>Adds the take to what one ear hears from some sample on.</summary>
        public void AddTo(Span<float> sound, int from, int ear)
        {
            float share = channels == 1 ? monoShare : 1;
            int to = Math.Min(from + sound.Length, End), change = 0;
            float volume = 0;
            for (int i = Math.Max(from, Begin); i < to; i++)
            {
                // Changes were added in order of time, so change just moves forward. When the
                // stretch begins in the middle of the take, the first round catches up with all
                // earlier changes.
                for (; change < volumes.Count && volumes[change].At <= i; change++) volume = volumes[change].Volume;
                // Wraps one short of the clip's length, so that the next sample, needed for
                // blending, exists. With 5 samples per channel at speed 1.5, step 3 gives 4.5 % 4
                // = 0.5, halfway between samples 0 and 1.
                float place = (i - Begin) * speed % (samples.Length / channels - 1);
                int sample = (int)place * channels + ear % channels;
                float value = samples[sample] + (samples[sample + channels] - samples[sample]) * (place - (int)place);
                sound[i - from] += value * volume * share / short.MaxValue;
            }
        }
    }

    readonly Mixer mixer = new(library);
    readonly SoundLibrary library = library;
    readonly Dictionary<string, short[]> samples = [];
    int now;

    public List<Take> Takes { get; } = [];
    public int Length => now;

    short[] Samples(string clip) => samples.TryGetValue(clip, out short[]? known) ? known : samples[clip] = library.Samples(clip);

    public void Advance(float seconds)
    {
        now += (int)(seconds * SoundLibrary.Rate);
        mixer.Advance(seconds);
    }

    public void PlayOnce(AudioSource source, string clip, float volume)
    {
        // A sound that is silent when it starts does not reach the mixer and leaves no take.
        if (volume * source.Volume > 0) Play(source, clip, volume, loop: false);
    }

    public void PlayLoop(AudioSource source, string clip)
    {
        mixer.Stop(source, onlyLoop: true);
        if (clip != "") Play(source, clip, 1, loop: true);
    }

    /// <summary>
    /// The take comes into being when the mixer calls this function, so a sound for which it does
    /// not leaves nothing in Takes.
    /// </summary>
    void Play(AudioSource source, string clip, float volume, bool loop) => mixer.Play(source, clip, volume, loop, () =>
    {
        Take take = new(this, source, clip);
        Takes.Add(take);
        return take;
    });

    public void Stop(AudioSource source) => mixer.Stop(source);
    public void SetVolume(AudioSource source, float volume) => mixer.Follow(source);
}
