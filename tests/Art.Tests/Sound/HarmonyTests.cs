/*
 * Checks the pitches of raised chords, then walks through every song bar by bar for tones that
 * clash with the harmony. Instruments are read before the songs, which look them up by name. Rubs
 * judges one step, with the chord's pitches from Tones.
 */
using Art.Sound;

namespace Art.Tests.Sound;

public sealed class HarmonyTests
{
    const double passing = 0.12;                             // of a bar: a shorter tone may be a step on the way

    static readonly string music = Path.Combine(AppContext.BaseDirectory, "content", "music");

    [Theory]
    [InlineData("5", 57, 60, 63)]                            // as the scale has it: A, C, E flat
    [InlineData("5M", 57, 61, 64)]
    [InlineData("5S", 57, 62, 64)]
    public void A_raised_chord_stands_on_a_perfect_fifth(string chord, params int[] pitches) =>
        Assert.Equal(pitches, Tones(new("D", "phrygian"), Harmony.ParseChords(chord)[0][0]));

    [Fact]
    public void No_song_holds_a_tone_half_a_step_beside_a_raised_chord_or_a_chord_into_the_next()
    {
        List<string> problems = [], faults = [];
        Dictionary<string, Patch> instruments = [];
        foreach (string file in Directory.GetFiles(Path.Combine(music, "instruments"))) Patch.Read(file, problems, instruments);

        foreach (string file in Directory.GetFiles(music, "*.txt"))
        {
            Song song = Song.Read(file, problems, instruments);
            int bar = 1;
            foreach (Section section in song.Order)
            {
                // A pattern repeats until the section is full. One of 2 bars in a section of 5
                // begins at 0, 2 and 4, and its steps from bar 5 on are dropped.
                foreach (var (part, pattern) in section.Patterns)
                    for (int round = 0; round < section.Bars; round += pattern.Bars)
                        foreach (Step step in pattern.Steps)
                            if (round + step.Start < section.Bars && Rubs(song, section, part, step, round + step.Start))
                                faults.Add($"{Path.GetFileName(file)} bar {bar + round + (int)step.Start}: {part.Instrument.Name}");
                bar += section.Bars;
            }
        }
        Assert.Empty(problems);
        Assert.Empty(faults);
    }

    static bool Rubs(Song song, Section section, Part part, Step step, double place)
    {
        Chord chord = section.ChordAt(place);
        // Looking 0.01 before the end lets a chord stop exactly where the next begins.
        if (step.IsChord) return step.Length <= 1 && section.ChordAt(place + step.Length - 0.01) != chord;
        if (step.Kind != Step.Note || part.Follow || step.Length < passing || chord.Quality is not ('M' or 'S')) return false;

        int tone = song.Harmony.Pitch(step, part.Octave);
        int[] distances = [.. Tones(song.Harmony, chord).Select(other => ((tone - other) % 12 + 12) % 12)];
        // A tone of the chord itself is fine. Against 57, 61, 64 the tone 60 has the distances 3,
        // 11 and 8, and the 11 is half a step below 61.
        return !distances.Contains(0) && distances.Any(distance => distance is 1 or 11);
    }

    static int[] Tones(Harmony harmony, Chord chord) =>
        [.. new[] { 0, 2, 4 }.Select(degree => harmony.Pitch(new Step(Step.Note, 0, 0, degree, 0, 0), 4, chord))];
}
