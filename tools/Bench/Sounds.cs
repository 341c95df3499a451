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

    public static int Run()
    {
        SoundLibrary library = new(Content.Folder);
        library.PrepareEffects();
        var heard = new SortedDictionary<string, (int Times, int Drowned)>();
        Console.WriteLine($"{"music",6} {"weapons",8} {"effects",8} {"all",6} LUFS {"peak",6} {"over",7} {"sounds",7} {"drowned",8}  battle");
        foreach (string battle in battles) Judge(battle, Record(battle, library), heard);

        Console.WriteLine();
        foreach ((string clip, (int times, int drowned)) in heard) Console.WriteLine($"{clip,-22} {times,5} {(double)drowned / times,5:0 %} drowned");
        return Log.ErrorCount == 0 ? 0 : 1;
    }

    static Recorder Record(string battle, SoundLibrary library)
    {
        string[] words = battle.Split(' ');
        Simulation.Reset();
        (Rng.Rules, Rng.Looks) = (new(seed), new(seed));
        gallery.find(words[0])!.show(new(words.Skip(1).Select(word => word.Split('=')).ToDictionary(pair => pair[0], pair => pair[1])));

        Recorder recorder = new(library);
        Audio.Device = recorder;
        music_manager music = music_manager.music_singleton;
        if (music.music_manager_AudioSource.IsPlaying) recorder.PlayLoop(music.music_manager_AudioSource, music.music_manager_AudioSource.Clip);
        for (int i = 0; i < longest * 60 && !ui_script.battle_clear_bool; i++)
        {
            Simulation.Frame();
            recorder.Advance(1 / 60f);
        }
        return recorder;
    }

    static void Judge(string battle, Recorder recorder, SortedDictionary<string, (int Times, int Drowned)> heard)
    {
        music_manager music = music_manager.music_singleton;
        sound_bullet_manager weapons = sound_bullet_manager.sound_bullet_singleton;
        var all = Mix(recorder, static _ => true);
        float peak = all.Left.Max(MathF.Abs);
        double over = all.Left.Count(value => MathF.Abs(value) > 1) / (double)all.Left.Length;

        Complex[][] spectra = Ear.Spectra(all.Left);
        var takes = recorder.Takes.Where(take => take.Source != music.music_manager_AudioSource).ToArray();
        bool[] drowned = takes.AsParallel().AsOrdered().Select(take => !Ear.Hears(take, spectra)).ToArray();
        for (int i = 0; i < takes.Length; i++)
        {
            (int times, int lost) = heard.GetValueOrDefault(takes[i].Clip);
            heard[takes[i].Clip] = (times + 1, lost + (drowned[i] ? 1 : 0));
        }
        Console.WriteLine($"{Loudness(music.music_manager_AudioSource),6:0.0} {Loudness(weapons.sound_manager_AudioSource),8:0.0} {Loudness(sound_manager.sound_singleton.sound_manager_AudioSource),8:0.0}"
            + $" {Ear.Loudness(all.Left, all.Right),6:0.0}      {peak,6:0.00} {over,7:0.00 %} {takes.Length,7} {(double)drowned.Count(lost => lost) / takes.Length,8:0 %}  {battle}");

        double Loudness(AudioSource source)
        {
            (float[] left, float[] right) = Mix(recorder, take => take.Source == source);
            return Ear.Loudness(left, right);
        }
    }

    static (float[] Left, float[] Right) Mix(Recorder recorder, Func<Recorder.Take, bool> which)
    {
        float[] left = new float[recorder.Length], right = new float[recorder.Length];
        foreach (Recorder.Take take in recorder.Takes.Where(which))
        {
            take.AddTo(left, 0, ear: 0);
            take.AddTo(right, 0, ear: 1);
        }
        return (left, right);
    }
}
