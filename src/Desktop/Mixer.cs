using Art.Sound;
using Engine;

namespace Desktop;

/// <summary>One sound on its way to the loudspeakers.</summary>
public interface IVoice : IDisposable
{
    bool IsOver { get; }

    /// <param name="semitones">Above the pitch that the sound was made with.</param>
    void Start(float volume, float semitones, bool loop);
    void SetVolume(float volume);
}

/// <summary>Decides which of the sounds that the game asks for are heard, how loud and how high.</summary>
public sealed class Mixer(SoundLibrary library) : IDisposable
{
    const int mostVoices = 40, mostOfOneClip = 6;
    const double sameAgain = 0.049;                          // seconds; a frame that ends at 50 ms counts as later
    const double ownMoment = 0.03;                           // seconds; the ear knows a shot by its first crack
    const float tailShare = 0.5f;                            // of a sound that has had its moment, once the next one cracks
    const float stepBack = 0.55f, stepBackSeconds = 0.6f;    // of the music, for a heavy blow
    const float otherPitch = 0.5f, otherLoudness = 1.5f;     // semitones and dB to each side: no two shots are the same

    readonly record struct Channel(AudioSource Source, string Clip, float Volume, bool IsLoop, IVoice Voice, double Begun, bool IsTail = false);
    readonly record struct Request(AudioSource Source, string Clip, float Volume, Func<IVoice> Open, double Asked);

    readonly List<Channel> channels = [];
    readonly List<Request> waiting = [];
    readonly Dictionary<string, double> begun = [];
    double now, lastCrack = -1;
    float blow;                                              // 1 at a heavy blow, then falls to 0

    /// <summary>Begins a sound. Shots, blows and voices that come at once would cover each other: they begin one after the other.</summary>
    /// <param name="open">Gets a voice, if one is wanted.</param>
    public void Play(AudioSource source, string clip, float volume, bool loop, Func<IVoice> open)
    {
        if (!library.Cracks(clip))
        {
            Begin(source, clip, volume, loop, open);
        }
        else if (!waiting.Exists(request => request.Clip == clip))
        {
            waiting.Add(new(source, clip, volume, open, now));
            BeginNext();
        }
    }

    // Nobody notices that a sound comes two frames late; later than that it would no longer belong to its shot.
    void BeginNext()
    {
        while (waiting.Count > 0 && now - Math.Min(lastCrack, waiting[0].Asked) >= ownMoment)
        {
            Request next = waiting[0];
            waiting.RemoveAt(0);
            if (Begin(next.Source, next.Clip, next.Volume, loop: false, next.Open)) lastCrack = now;
        }
    }

    bool Begin(AudioSource source, string clip, float volume, bool loop, Func<IVoice> open)
    {
        int alike = 0;
        for (int i = channels.Count - 1; i >= 0; i--)
        {
            if (channels[i].Voice.IsOver) RemoveAt(i);
            else if (channels[i].Clip == clip) alike++;
        }
        // In a crowd one more of the same sound only adds noise, and two at once are one that is too loud.
        if (!loop && (alike >= mostOfOneClip || channels.Count >= mostVoices || now - begun.GetValueOrDefault(clip, -1) < sameAgain)) return false;

        float semitones = 0;
        if (library.Varies(clip))
        {
            semitones = Rng.LooksRange(-otherPitch, otherPitch);
            volume *= MathF.Pow(10, Rng.LooksRange(-otherLoudness, otherLoudness) / 20);
        }
        Channel channel = new(source, clip, volume, loop, open(), now);
        if (library.Cracks(clip)) HushTails();
        channel.Voice.Start(VolumeOf(channel), semitones, loop);
        channels.Add(channel);
        begun[clip] = now;
        if (library.IsHeavy(clip)) blow = 1;
        return true;
    }

    void HushTails()
    {
        for (int i = 0; i < channels.Count; i++)
        {
            Channel channel = channels[i];
            if (channel.IsTail || now - channel.Begun < ownMoment || !library.Cracks(channel.Clip) || library.IsHeavy(channel.Clip)) continue;

            channels[i] = channel = channel with { Volume = channel.Volume * tailShare, IsTail = true };
            channel.Voice.SetVolume(VolumeOf(channel));
        }
    }

    /// <summary>Begins what had to wait, and lets the music come back after a blow; to be called once a frame.</summary>
    public void Advance(float seconds)
    {
        now += seconds;
        BeginNext();
        if (blow == 0) return;

        blow = MathF.Max(0, blow - seconds / stepBackSeconds);
        foreach (Channel channel in channels)
            if (channel.IsLoop) channel.Voice.SetVolume(VolumeOf(channel));
    }

    /// <summary>Passes the source's volume on to what already plays.</summary>
    public void Follow(AudioSource source)
    {
        foreach (Channel channel in channels)
            if (channel.Source == source) channel.Voice.SetVolume(VolumeOf(channel));
    }

    float VolumeOf(Channel channel) =>
        Math.Clamp(channel.Volume * channel.Source.Volume * (channel.IsLoop ? 1 - stepBack * blow : 1), 0, 1);

    public void Stop(AudioSource source, bool onlyLoop = false)
    {
        if (!onlyLoop) waiting.RemoveAll(request => request.Source == source);
        for (int i = channels.Count - 1; i >= 0; i--)
            if (channels[i].Source == source && (channels[i].IsLoop || !onlyLoop)) RemoveAt(i);
    }

    void RemoveAt(int index)
    {
        channels[index].Voice.Dispose();
        channels.RemoveAt(index);
    }

    public void Dispose()
    {
        waiting.Clear();
        while (channels.Count > 0) RemoveAt(channels.Count - 1);
    }
}
