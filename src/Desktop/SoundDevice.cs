using System.Runtime.InteropServices;
using Art.Sound;
using Engine;
using Microsoft.Xna.Framework.Audio;

namespace Desktop;

/// <summary>
/// Plays the game's sounds. They are made in the background: an effect that is not ready yet is left out, music
/// begins when it is. Without a sound device the game goes on in silence.
/// </summary>
public sealed class SoundDevice : ISoundDevice, IDisposable
{
    const int mostVoices = 40, mostOfOneClip = 6;
    const float stepBack = 0.55f, stepBackSeconds = 0.6f;    // of the music, for a heavy blow

    sealed class Voice(AudioSource source, string clip, SoundEffectInstance sound)
    {
        public readonly AudioSource Source = source;
        public readonly string Clip = clip;
        public readonly SoundEffectInstance Sound = sound;
        public float Volume;

        /// <param name="share">What a blow leaves of the music.</param>
        public void ApplySource(float share) => Sound.Volume = Math.Clamp(Volume * Source.Volume * (Sound.IsLooped ? share : 1), 0, 1);
    }

    readonly SoundLibrary library;
    readonly Dictionary<string, Task<SoundEffect?>> sounds = [];
    readonly List<Voice> voices = [];
    readonly Dictionary<AudioSource, string> waitingLoops = [];
    float blow;                                              // 1 at a heavy blow, then falls to 0

    public SoundDevice(SoundLibrary library)
    {
        this.library = library;
        Ready = Task.Run(Prepare);
    }

    /// <summary>Ends when sounds can be played; false without a device.</summary>
    public Task<bool> Ready { get; }

    bool Prepare()
    {
        try
        {
            SoundEffect.Initialize();
        }
        catch (NoAudioHardwareException)
        {
            Log.Info("There is no sound device: the game is silent.");
            return false;
        }
        library.PrepareEffects();
        return true;
    }

    Task<SoundEffect?> Sound(string clip)
    {
        if (!sounds.TryGetValue(clip, out Task<SoundEffect?>? sound)) sounds[clip] = sound = Task.Run(() => Make(clip));
        return sound;
    }

    SoundEffect? Make(string clip)
    {
        try
        {
            byte[] bytes = MemoryMarshal.AsBytes(library.Samples(clip).AsSpan()).ToArray();
            return new(bytes, SoundLibrary.Rate, library.Channels(clip) == 1 ? AudioChannels.Mono : AudioChannels.Stereo);
        }
        catch (Exception error) when (error is KeyNotFoundException or NoAudioHardwareException)
        {
            Log.Error(error.Message);
            return null;
        }
    }

    bool IsSilent => !Ready.IsCompletedSuccessfully || !Ready.Result;

    public void PlayOnce(AudioSource source, string clip, float volume)
    {
        if (IsSilent || volume * source.Volume <= 0) return;

        Task<SoundEffect?> sound = Sound(clip);
        // An effect takes a moment only when it is heard for the first time.
        if (library.Channels(clip) == 1) sound.Wait();
        if (sound is { IsCompletedSuccessfully: true, Result: { } effect }) Start(source, clip, effect, volume, loop: false);
    }

    public void PlayLoop(AudioSource source, string clip)
    {
        StopLoop(source);
        if (clip != "") waitingLoops[source] = clip;
    }

    float MusicShare => 1 - stepBack * blow;

    /// <summary>Begins loops whose sound has become ready, and lets the music come back after a blow; to be called once a frame.</summary>
    public void Advance(float seconds)
    {
        if (blow > 0)
        {
            blow = MathF.Max(0, blow - seconds / stepBackSeconds);
            foreach (Voice voice in voices)
                if (voice.Sound.IsLooped) voice.ApplySource(MusicShare);
        }
        if (waitingLoops.Count == 0 || IsSilent) return;

        foreach ((AudioSource source, string clip) in waitingLoops.ToArray())
        {
            Task<SoundEffect?> sound = Sound(clip);
            if (!sound.IsCompleted) continue;

            waitingLoops.Remove(source);
            if (sound.Result is { } effect) Start(source, clip, effect, 1, loop: true);
        }
    }

    void Start(AudioSource source, string clip, SoundEffect effect, float volume, bool loop)
    {
        int alike = 0;
        for (int i = voices.Count - 1; i >= 0; i--)
        {
            if (voices[i].Sound.State == SoundState.Stopped) RemoveAt(i);
            else if (voices[i].Clip == clip) alike++;
        }
        // In a crowd one more of the same sound only adds noise.
        if (!loop && (alike >= mostOfOneClip || voices.Count >= mostVoices)) return;

        var voice = new Voice(source, clip, effect.CreateInstance()) { Volume = volume };
        voice.Sound.IsLooped = loop;
        voice.ApplySource(MusicShare);
        voice.Sound.Play();
        voices.Add(voice);
        if (library.IsHeavy(clip)) blow = 1;
    }

    public void Stop(AudioSource source)
    {
        waitingLoops.Remove(source);
        StopWhere(voice => voice.Source == source);
    }

    void StopLoop(AudioSource source)
    {
        waitingLoops.Remove(source);
        StopWhere(voice => voice.Source == source && voice.Sound.IsLooped);
    }

    void StopWhere(Predicate<Voice> which)
    {
        for (int i = voices.Count - 1; i >= 0; i--)
            if (which(voices[i])) RemoveAt(i);
    }

    void RemoveAt(int index)
    {
        voices[index].Sound.Dispose();
        voices.RemoveAt(index);
    }

    public void SetVolume(AudioSource source, float volume)
    {
        foreach (Voice voice in voices)
            if (voice.Source == source) voice.ApplySource(MusicShare);
    }

    public void Dispose() => StopWhere(static _ => true);
}
