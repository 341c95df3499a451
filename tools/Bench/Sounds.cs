/*
 * Stages six battles, records their sounds and reports how loud music, weapons and effects are and
 * how many sounds go under. For each battle Record simulates up to a minute into a Recorder, Judge
 * mixes the takes into tracks, prints a line and adds to the counts in clips, and Save writes the
 * full mix if there is a folder. The table of clips follows after the last battle. Judge has to
 * run before the next Record, as it compares takes with the sources of the current music and
 * weapon managers.
 */
using System.Numerics;
using Art.Sound;
using Engine;
using Game;
using Showcase;

namespace Bench;

/// <summary>Plays battles, mixes what was heard of them, and tells whether shots and music are in balance.</summary>
static class Sounds
{
    const int seed = 7, longest = 60;                        // seconds

    static readonly string[] battles =
    [
        "battle auto=1 zone=1 cleared=16 lv=3",
        "battle auto=1 zone=2 cleared=20 lv=3 squad=man_roket,girl_shotgun,robot_micro,girl_sniper,man_flame",
        "battle auto=1 zone=3 cleared=24 lv=3 squad=girl_police,man_firegun,girl_icegun,girl_archer,robot_bigdog",
        "battle auto=1 zone=4 cleared=28 lv=3 squad=robot_redbull,man_bomb,girl_assasin,man_doctor,man_axe",
        "battle auto=1 zone=2 cleared=40 lv=6 cell=boss",
        "crowd",
    ];

    /// <summary>
    /// InMusic and InAll count the times a sound was not heard, against the music alone and against
    /// everything. Neither exceeds Times, by which they are divided for the table.
    /// </summary>
    record struct Count(int Times, int InMusic, int InAll);

    /// <param name="folder">Where the battles go as WAV files, to be listened to; null: nowhere.</param>
    public static int Run(string? folder)
    {
        SoundLibrary library = new(Content.Folder);
        library.PrepareEffects();
        var clips = new SortedDictionary<string, Count>();
        Console.WriteLine("   loudness in LUFS                  all     samples   sounds  drowned   drowned");
        Console.WriteLine("  music  weapons  effects    all    peak  that clip  begun  by music    by all  battle");
        for (int i = 0; i < battles.Length; i++)
        {
            Recorder recorder = Record(battles[i], library);
            Judge(battles[i], recorder, library, clips);
            if (folder != null) Save(Path.Combine(folder, $"battle_{i + 1}.wav"), recorder);
        }

        Console.WriteLine();
        foreach ((string clip, Count count) in clips)
            Console.WriteLine($"{clip,-22} {count.Times,5} {(double)count.InMusic / count.Times,9:0 %} {(double)count.InAll / count.Times,9:0 %}");
        return Log.ErrorCount == 0 ? 0 : 1;
    }

    static Recorder Record(string battle, SoundLibrary library)
    {
        string[] words = battle.Split(' ');
        // The reset and the fresh seeds let each battle draw the same random numbers, whatever was
        // played before it.
        Simulation.Reset();
        (Rng.Rules, Rng.Looks) = (new(seed), new(seed));
        // The first word names the entry of the gallery, the others are its settings: "zone=2"
        // becomes the key zone with the value 2. A key given twice would throw.
        gallery.find(words[0])!.show(new(words.Skip(1).Select(word => word.Split('=')).ToDictionary(pair => pair[0], pair => pair[1])));

        Recorder recorder = new(library);
        Audio.Device = recorder;
        music_manager music = music_manager.music_singleton;
        // Music that began during show did so before the recorder was the device, and would be
        // missing from the takes; so it is started again at sample 0.
        if (music.music_manager_AudioSource.IsPlaying) recorder.PlayLoop(music.music_manager_AudioSource, music.music_manager_AudioSource.Clip);
        for (int i = 0; i < longest * 60 && !ui_script.battle_clear_bool; i++)
        {
            Simulation.Frame();
            // Time moves on after the frame, so that its sounds begin at the sample where the
            // frame began.
            recorder.Advance(1 / 60f);
        }
        return recorder;
    }

    static void Judge(string battle, Recorder recorder, SoundLibrary library, SortedDictionary<string, Count> clips)
    {
        AudioSource music = music_manager.music_singleton.music_manager_AudioSource;
        AudioSource weapons = sound_bullet_manager.sound_bullet_singleton.sound_manager_AudioSource;
        var all = Mix(recorder, static _ => true);
        var tune = Mix(recorder, take => take.Source == music);
        var shots = Mix(recorder, take => take.Source == weapons);
        var effects = Mix(recorder, take => take.Source != music && take.Source != weapons);
        // The share of samples beyond full scale, which Save has to cut off: 441 of 44,100 are 1
        // %.
        double clipping = all.Left.Count(value => MathF.Abs(value) > 1) / (double)all.Left.Length;

        Complex[][] allSpectra = Ear.Spectra(all.Left), tuneSpectra = Ear.Spectra(tune.Left);
        // Music is not judged itself. The tune does not contain the judged take, hence withTake:
        // false, while the full mix does. The parallel part leaves clips alone; it is filled below
        // on one thread.
        var heard = recorder.Takes.Where(take => take.Source != music).AsParallel()
            .Select(take => (take.Clip, Kind: KindOf(take), InMusic: !Ear.Hears(take, tuneSpectra, withTake: false), InAll: !Ear.Hears(take, allSpectra, withTake: true))).ToArray();
        // Each sound counts twice, under its clip and under its kind, so the table holds the sums
        // as well. A new name starts from a Count of zeros.
        foreach (var (clip, kind, inMusic, inAll) in heard)
            foreach (string name in (string[])[clip, kind])
            {
                Count count = clips.GetValueOrDefault(name);
                clips[name] = new(count.Times + 1, count.InMusic + (inMusic ? 1 : 0), count.InAll + (inAll ? 1 : 0));
            }
        Console.WriteLine($"{Loudness(tune),7:0.0} {Loudness(shots),8:0.0} {Loudness(effects),8:0.0} {Loudness(all),6:0.0} {all.Left.Max(MathF.Abs),7:0.00} {clipping,10:0.00 %} {heard.Length,6}"
            + $" {heard.Average(sound => sound.InMusic ? 1.0 : 0),9:0 %} {heard.Average(sound => sound.InAll ? 1.0 : 0),9:0 %}  {battle}");

        string KindOf(Recorder.Take take) =>
            !library.Cracks(take.Clip) ? "all others" : take.Source == weapons ? "all shots" : "all blows and voices";

        static double Loudness((float[] Left, float[] Right) sound) => Ear.Loudness(sound.Left, sound.Right);
    }

    static (float[] Left, float[] Right) Mix(Recorder recorder, Func<Recorder.Take, bool> which)
    {
        // Overlapping takes simply add up, so values may go beyond 1; the clamping waits until
        // Save.
        float[] left = new float[recorder.Length], right = new float[recorder.Length];
        foreach (Recorder.Take take in recorder.Takes.Where(which))
        {
            take.AddTo(left, 0, ear: 0);
            take.AddTo(right, 0, ear: 1);
        }
        return (left, right);
    }

    static void Save(string file, Recorder recorder)
    {
        const int channels = 2, bytes = 2;
        (float[] left, float[] right) = Mix(recorder, static _ => true);
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        using var output = new BinaryWriter(File.Create(file));
        int size = left.Length * channels * bytes;
        output.Write("RIFF"u8);
        // The size of all that follows this field: 36 more bytes of header and the samples.
        output.Write(36 + size);
        output.Write("WAVEfmt "u8);
        // Length of the format block, which is the six fields below: 2 + 2 + 4 + 4 + 2 + 2 bytes.
        output.Write(16);
        output.Write((short)1);                              // plain samples
        output.Write((short)channels);
        output.Write(SoundLibrary.Rate);
        output.Write(SoundLibrary.Rate * channels * bytes);
        output.Write((short)(channels * bytes));
        output.Write((short)(bytes * 8));
        output.Write("data"u8);
        output.Write(size);
        for (int i = 0; i < left.Length; i++)
        {
            // Clamped before scaling, as 1.2 * 32,767 = 39,320 would not fit into a short.
            output.Write((short)(Math.Clamp(left[i], -1, 1) * short.MaxValue));
            output.Write((short)(Math.Clamp(right[i], -1, 1) * short.MaxValue));
        }
    }
}
