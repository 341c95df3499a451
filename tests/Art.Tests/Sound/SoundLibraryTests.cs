/*
 * Renders sounds and music with SoundLibrary and measures the samples: length, loudness, clicks,
 * pitch. The tests of the game's own content share one static library; the others write small text
 * files with Write and build a library on their own temporary folder. Loudness, LoudestMoment and
 * Strength turn samples into the numbers that are compared.
 */
using System.Runtime.CompilerServices;
using Art.Sound;

namespace Art.Tests.Sound;

public sealed class SoundLibraryTests : IDisposable
{
    /// <summary>
    /// Found from the place of this source file, three folders up, so the tests need the source
    /// tree at hand.
    /// </summary>
    static readonly SoundLibrary game = new(Path.GetFullPath(Path.Combine(ThisFolder(), "../../../content")));

    readonly string folder = Directory.CreateTempSubdirectory("sounds").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    const string effectNames = """
        score_up warning_sound alarm gem gold_get gold_many item_equip item_get potion box_open skill_act roket_shot
        roket_bomb thunder headshot crishot hit_1 hit_2 hit_3 kill_1 kill_2 kill_3 zombie_1 zombie_2 zombie_3 zombie_4
        zombie_5 shock_sound shock_beam_sound dash woosh arrow_fly boss_run red_ground_sound stone_explosion_sound
        robot_rise_sound robot_sound_1 dron_rise spin_sound dna_roll_sound flame_skill_sound chainsaw_1 chainsaw_2
        car_start car_door car_skid
        bullet_fly_1 bullet_fly_2 bullet_fly_3 bullet_fly_4 bullet_fly_5 pistol_shot pistol_cock shotgun_shot shotgun_cock
        machinegun_shot machinegun_cock submachinegun_shot submachinegun_cock arrow_shot fire micro_shot_1 micro_shot_2
        micro_shot_3 sniper_shot laser_shot axe_shot revol_shot
        cock_sound equip stone_sound
        """;

    [Fact]
    public void every_effect_is_heard_at_a_fair_loudness_without_clicks_or_clipping()
    {
        string[] names = effectNames.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
        Assert.Empty(game.Problems);
        // One-sided: a listed name must exist, while an effect missing from the list above goes
        // unnoticed and unmeasured.
        Assert.Empty(names.Except(game.Effects));
        game.PrepareEffects();

        Assert.All(names, name =>
        {
            short[] samples = game.Samples(name);
            Assert.InRange(samples.Length, 0.05 * SoundLibrary.Rate, 2.5 * SoundLibrary.Rate);
            Assert.InRange(LoudestMoment(samples), 0.05, 0.4);
            // An average far from zero would mean a wave that sits off centre and jumps when it
            // starts or stops.
            Assert.InRange(samples.Average(sample => sample), -30, 30);
            // Widened to int because Math.Abs throws for the lowest short, -32768.
            Assert.True(samples.Max(sample => Math.Abs((int)sample)) < 32000, "clips");
            // A start may be sharp, up to 4000, but the end must have died away almost to zero.
            Assert.True(Math.Abs((int)samples[0]) < 4000 && Math.Abs((int)samples[^1]) < 50, "clicks");
        });
    }

    [Theory]
    [InlineData("select", 1.46, 1.46)]
    [InlineData("select_1", 60, 90)]
    [InlineData("select_2", 60, 90)]
    [InlineData("battle_1", 60, 90)]
    [InlineData("battle_2", 60, 90)]
    [InlineData("home_music", 60, 90)]
    [InlineData("map_1", 60, 90)]
    [InlineData("map_2", 60, 90)]
    [InlineData("boss_battle", 60, 90)]
    [InlineData("car_battle", 60, 90)]
    [InlineData("title_music", 60, 90)]
    public void every_track_plays_throughout_its_length(string name, double shortest, double longest)
    {
        short[] samples = game.Samples(name);

        // Channels are interleaved, so the sample count is divided by their number before the
        // rate.
        double seconds = (double)samples.Length / game.Channels(name) / SoundLibrary.Rate;
        Assert.InRange(seconds, shortest - 0.001, longest + 0.001);
        // Adding 1 gives at most 20 parts with no tiny one left over: 1010 samples make parts of
        // 51, where 50 would leave a 21st of 10. A silent stretch as long as a part fails.
        Assert.All(samples.Chunk(samples.Length / 20 + 1), part => Assert.InRange(Loudness(part), 0.02, 0.35));
    }

    [Fact]
    public void a_loop_goes_on_with_what_still_sounds_at_its_end()
    {
        Write("music/instruments/a.txt", "tone\n  sine len 1.5 hz 440");
        // At tempo 120 a bar of four beats lasts two seconds. The note begins on the last beat and
        // is 1.5 seconds long, so one second of it has to sound on from the start of the loop.
        Write("music/loop.txt", "tempo 120\nkey A minor\npart tone tone octave 4 room .3\nsection a 1\n  tone ... 1\nplay a");

        short[] samples = new SoundLibrary(folder).Samples("loop");

        // The note starts half a second before the end, so the start of the loop is the middle of the note.
        Assert.True(Loudness(samples[..4000]) > 0.3 * Loudness(samples[^4000..]));
        int steepest = 0;
        // Two samples apart is one step within the same stereo channel. The jump from the last
        // left sample to the first may be hardly steeper than the steepest step near the end, or
        // the seam would click.
        for (int i = samples.Length - 4000; i < samples.Length - 2; i++) steepest = Math.Max(steepest, Math.Abs(samples[i + 2] - samples[i]));
        Assert.InRange(Math.Abs(samples[0] - samples[^2]), 0, steepest * 1.1);
    }

    [Theory]
    [InlineData("sine")]
    [InlineData("saw")]
    [InlineData("pluck")]
    public void high_notes_are_in_tune(string source)
    {
        const double expected = 1760;
        Write("music/instruments/a.txt", $"tone\n  {source} len 2 hz 440");
        Write("music/note.txt", "tempo 120\nkey A minor\npart tone tone octave 6\nsection a 1\n  tone 1\nplay a");

        short[] samples = new SoundLibrary(folder).Samples("note");

        // Tries each cent from -60 to 60 around the expected pitch and takes the one that sounds
        // strongest. Six cents at 1760 Hz are about 6 Hz.
        double loudest = Enumerable.Range(-60, 121).MaxBy(cents => Strength(samples, expected * Math.Pow(2, cents / 1200.0)));
        Assert.InRange(loudest, -6, 6);
    }

    [Fact]
    public void a_damaged_line_is_reported_and_everything_else_sounds()
    {
        string bad = Write("sounds/bad.txt", "click\n  sine len .1 hz much\n  noise len .1\n\n  sine lenn 3\n  tuba len 1\n  sine len -1\nthud\n  sine len .1 hz 90");
        string song = Write("music/song.txt", "part drum missing\nsection a 1\n  drum x?x\nplay a b");
        Directory.CreateDirectory(Path.Combine(folder, "music/instruments"));

        SoundLibrary library = new(folder);

        Assert.Equal(
            [
                $"{bad}:2: 'much' is not a number",
                $"{bad}:5: unknown word 'lenn'",
                $"{bad}:6: unknown source 'tuba'",
                $"{bad}:7: 'len' must be from 0.001 to 10",
                $"{song}:1: unknown instrument 'missing'",
                $"{song}:3: unknown part 'drum'",
                $"{song}:4: unknown section 'b'",
            ], library.Problems);
        Assert.All(["click", "thud"], name => Assert.True(LoudestMoment(library.Samples(name)) > 0.05));
        Assert.NotEmpty(library.Samples("song"));
    }

    string Write(string name, string text)
    {
        string file = Path.Combine(folder, name);
        Directory.CreateDirectory(Path.Combine(folder, "sounds"));
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
        return file;
    }

    static double LoudestMoment(short[] samples) => samples.Chunk(SoundLibrary.Rate / 20).Max(Loudness);

    /// <summary>
    /// Root mean square as a share of full scale: a full sine gives about 0.71, silence 0.
    /// </summary>
    static double Loudness(short[] samples) => Math.Sqrt(samples.Average(sample => (double)sample * sample)) / short.MaxValue;

    // How much of one pitch is in the left channel of the first half second.
    static double Strength(short[] stereo, double hz)
    {
        // Summing against both sine and cosine makes the result independent of where in its swing
        // the note begins.
        double sine = 0, cosine = 0;
        for (int i = 0; i < SoundLibrary.Rate / 2; i++)
        {
            (double s, double c) = Math.SinCos(i * hz * Math.Tau / SoundLibrary.Rate);
            sine += s * stereo[i * 2];
            cosine += c * stereo[i * 2];
        }
        return sine * sine + cosine * cosine;
    }

    static string ThisFolder([CallerFilePath] string file = "") => Path.GetDirectoryName(file)!;
}
