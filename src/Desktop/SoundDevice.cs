using System.Runtime.InteropServices;
using Art.Sound;
using Engine;
using Microsoft.Xna.Framework.Audio;

namespace Desktop;

/// <summary>
/// Plays the game's sounds. They are made in the background: all effects at the start, then the music piece by piece,
/// so that it is there when it is asked for. Without a sound device the game goes on in silence.
/// </summary>
public sealed class SoundDevice : ISoundDevice, IDisposable
{
    // In the order in which a player comes to need it.
    static readonly string[] soon = ["select", "home_music", "select_1", "select_2", "map_1", "map_2", "battle_1", "battle_2", "car_battle", "boss_battle"];

    sealed class Voice(SoundEffectInstance sound) : IVoice
    {
        public bool IsOver => sound.State == SoundState.Stopped;

        public void Start(float volume, float semitones, bool loop)
        {
            sound.IsLooped = loop;
            sound.Volume = volume;
            sound.Pitch = semitones / 12;
            sound.Play();
        }

        public void SetVolume(float volume) => sound.Volume = volume;
        public void Dispose() => sound.Dispose();
    }

    readonly SoundLibrary library;
    readonly Mixer mixer;
    readonly Dictionary<string, Task<SoundEffect?>> sounds = [];
    readonly Dictionary<AudioSource, string> waitingLoops = [];
    readonly Queue<string> ahead = new(soon);
    Task lastAhead = Task.CompletedTask;
    ParallelOptions coresAhead = new();

    public SoundDevice(SoundLibrary library)
    {
        this.library = library;
        mixer = new(library);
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
        foreach (string effect in library.Effects) sounds[effect] = Task.FromResult(Make(effect));
        return true;
    }

    Task<SoundEffect?> Sound(string clip)
    {
        if (!sounds.TryGetValue(clip, out Task<SoundEffect?>? sound)) sounds[clip] = sound = Task.Run(() => Make(clip));
        return sound;
    }

    SoundEffect? Make(string clip, ParallelOptions? cores = null)
    {
        try
        {
            byte[] bytes = MemoryMarshal.AsBytes(library.Samples(clip, cores).AsSpan()).ToArray();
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

        if (Sound(clip) is { IsCompletedSuccessfully: true, Result: { } effect }) Play(source, clip, effect, volume, loop: false);
    }

    public void PlayLoop(AudioSource source, string clip)
    {
        waitingLoops.Remove(source);
        mixer.Stop(source, onlyLoop: true);
        if (clip != "") waitingLoops[source] = clip;
    }

    /// <summary>Begins loops whose sound has become ready, and has the next music made; to be called once a frame.</summary>
    public void Advance(float seconds)
    {
        mixer.Advance(seconds);
        if (IsSilent) return;

        foreach ((AudioSource source, string clip) in waitingLoops)
        {
            Task<SoundEffect?> sound = Sound(clip);
            if (!sound.IsCompleted)
            {
                if (sound == lastAhead) coresAhead.MaxDegreeOfParallelism = Environment.ProcessorCount;
                continue;
            }

            waitingLoops.Remove(source);
            if (sound.Result is { } effect) Play(source, clip, effect, 1, loop: true);
        }
        // What somebody waits for comes first.
        if (waitingLoops.Count == 0 && lastAhead.IsCompleted && ahead.TryDequeue(out string? next)) MakeAhead(next);
    }

    /// <summary>On a thread of its own, which leaves the other cores and, where the system knows priorities, its own core to the game; on all cores once somebody waits.</summary>
    void MakeAhead(string clip)
    {
        if (sounds.ContainsKey(clip)) return;

        ParallelOptions cores = coresAhead = new() { MaxDegreeOfParallelism = 1 };
        lastAhead = sounds[clip] = Task.Factory.StartNew(() =>
        {
            Thread.CurrentThread.Priority = ThreadPriority.Lowest;
            return Make(clip, cores);
        }, CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default);
    }

    void Play(AudioSource source, string clip, SoundEffect effect, float volume, bool loop) =>
        mixer.Play(source, clip, volume, loop, () => new Voice(effect.CreateInstance()));

    public void Stop(AudioSource source)
    {
        waitingLoops.Remove(source);
        mixer.Stop(source);
    }

    public void SetVolume(AudioSource source, float volume) => mixer.Follow(source);

    public void Dispose() => mixer.Dispose();
}
