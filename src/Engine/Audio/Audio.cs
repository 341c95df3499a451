namespace Engine;

/// <summary>What the host's sound device does. Without a device nothing is played and nothing fails.</summary>
public interface ISoundDevice
{
    /// <summary>Plays a sound once; the source may be changed in volume or stopped meanwhile.</summary>
    void PlayOnce(AudioSource source, string clip, float volume);

    void PlayLoop(AudioSource source, string clip);
    void Stop(AudioSource source);
    void SetVolume(AudioSource source, float volume);
}

public static class Audio
{
    public static ISoundDevice Device { get; set; } = new Silence();

    sealed class Silence : ISoundDevice
    {
        public void PlayOnce(AudioSource source, string clip, float volume) { }
        public void PlayLoop(AudioSource source, string clip) { }
        public void Stop(AudioSource source) { }
        public void SetVolume(AudioSource source, float volume) { }
    }
}

/// <summary>A voice of the game with a volume of its own: any number of one-shot sounds and one looped clip.</summary>
public sealed class AudioSource : Component
{
    float volume = 1;

    /// <summary>Applies at once, also to what already plays.</summary>
    public float Volume
    {
        get => volume;
        set
        {
            if (volume == value) return;
            volume = value;
            Audio.Device.SetVolume(this, value);
        }
    }

    /// <summary>Name of the looped clip; a change while it plays is heard at the next <see cref="Play"/>.</summary>
    public string Clip { get; set; } = "";
    public bool IsPlaying { get; private set; }

    public void Play()
    {
        IsPlaying = true;
        Audio.Device.PlayLoop(this, Clip);
    }

    /// <summary>Stops the loop and all one-shot sounds of this source.</summary>
    public void Stop()
    {
        IsPlaying = false;
        Audio.Device.Stop(this);
    }

    public void PlayOnce(string clip, float volume = 1) => Audio.Device.PlayOnce(this, clip, volume);

    protected override void Hidden()
    {
        if (IsPlaying) Stop();
    }
}
