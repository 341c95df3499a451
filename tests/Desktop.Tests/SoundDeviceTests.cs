/*
 * Plays a listed clip, an unknown name and an empty one through one device, then stops the source
 * and advances once more; nothing is asserted, so the test fails only when a call throws.
 */
using Art.Sound;
using Engine;

namespace Desktop.Tests;

public sealed class SoundDeviceTests
{
    /// <summary>Build machines have no sound device; the others must not notice a difference.</summary>
    [Fact]
    public async Task The_game_goes_on_whatever_the_device_and_the_names_are()
    {
        var library = new SoundLibrary(Content.Folder);
        using var device = new SoundDevice(library);
        // A failure while the device gets ready would surface here.
        await device.Ready;
        var source = new AudioSource { Volume = 0.01f };

        foreach (string clip in new[] { library.Effects.First(), "no such sound", "" })
        {
            device.PlayOnce(source, clip, 1);
            device.PlayLoop(source, clip);
            device.Advance(seconds: 1 / 60f);
            device.SetVolume(source, 0.005f);
        }
        device.Stop(source);
        device.Advance(seconds: 1 / 60f);
    }
}
