/*
 * Renders a song to interleaved 16-bit stereo. Play runs the steps in the order they need: Write
 * turns the patterns into distinct notes and timed entries, MakeNotes synthesises the notes, Mix
 * adds them into left, right and send, AddRoom adds the reverberation of send to left and right,
 * and Finish sets the loudness and interleaves. Write runs on one thread; from then on notes and
 * entries are only read, and each parallel slice writes its own range of samples, so no locks are
 * needed.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Art.Sound;

/// <summary>
/// Plays a song: every distinct note is made once, then mixed wherever it stands. What sounds on past the end of
/// a loop goes on at its beginning, so the loop has no seam. All steps run on as many cores as it may use.
/// </summary>
internal sealed class Band
{
    readonly record struct Note(Part Part, int Pitch, int Held);
    readonly record struct Entry(int Note, int Start, float Left, float Right, float Room);

    const int slice = 1 << 15;
    const int repeats = 3;                       // of an echo
    const float partLoudness = 0.1f;
    const float songLoudness = 0.15f;
    const float offBeat = 0.85f;                 // loudness of notes between the beats
    const float chordWidth = 0.5f;               // how far apart the voices of a chord stand, left to right
    const float echoWidth = 0.6f;
    const int tuning = 69;                       // instruments are written at the A of 440 Hz

    readonly Song song;
    readonly ParallelOptions cores;
    readonly int length;
    readonly double bar;
    readonly List<Note> notes = [];
    readonly Dictionary<Note, int> noteNumbers = [];
    readonly List<Entry> entries = [];
    readonly Dictionary<Part, int[]> voicings = [];
    readonly float[] left, right, send;

    Band(Song song, ParallelOptions cores)
    {
        this.song = song;
        this.cores = cores;
        // Samples in a bar of four beats: at tempo 120 a bar lasts 2 seconds.
        bar = 4 * 60.0 / song.Tempo * Synth.Rate;
        int bars = song.Order.Sum(section => section.Bars);
        // A loop gets at least 10 ms, because AddRoom and Finish divide by length.
        length = song.Seconds > 0 ? (int)(song.Seconds * Synth.Rate) : Math.Max((int)(bars * bar), Synth.Rate / 100);
        left = new float[length];
        right = new float[length];
        send = new float[length];
    }

    public static short[] Play(Song song, ParallelOptions cores)
    {
        Band band = new(song, cores);
        band.Write();
        band.Mix(band.MakeNotes());
        band.AddRoom();
        return band.Finish();
    }

    void Write()
    {
        double start = 0;
        foreach (Section section in song.Order)
        {
            // A 3-bar pattern in a 4-bar section starts at bars 0 and 3; steps of the second round
            // past the section's end are dropped.
            foreach (var (part, pattern) in section.Patterns)
                for (int round = 0; round < section.Bars; round += pattern.Bars)
                    foreach (Step step in pattern.Steps)
                        if (round + step.Start < section.Bars) Write(step, part, section, start, round + step.Start);
            start += section.Bars;
        }
    }

    void Write(Step step, Part part, Section section, double sectionStart, double place)
    {
        double sixteenth = place * 16;
        // Swing delays only the odd sixteenths: at 0.5 they come 1/32 of a bar late. The tolerance
        // absorbs rounding in the step's start.
        double late = Math.Abs(sixteenth % 2 - 1) < 0.01 ? song.Swing / 16 : 0;
        int at = (int)((sectionStart + place + late) * bar);
        // A note stops with its section. Whole samples let notes of equal length share one key in
        // noteNumbers.
        int held = (int)(Math.Min(step.Length, section.Bars - place) * bar);
        float gain = step.Accent * (sixteenth % 4 < 0.01 ? 1 : offBeat);
        Chord chord = section.ChordAt(place);

        if (step.IsChord)
        {
            // The part's last voicing is kept even across sections, so that each chord moves
            // little from the one before; the first has none to follow.
            int[] voices = voicings[part] = song.Harmony.Voicing(chord, part.Octave, voicings.GetValueOrDefault(part));
            for (int i = 0; i < voices.Length; i++) Add(part, voices[i], held, at, gain, part.Pan + (i - 1) * chordWidth);
            return;
        }
        int pitch = step.Kind != Step.Note ? tuning
            : part.Follow ? song.Harmony.Pitch(step, part.Octave, chord)
            : song.Harmony.Pitch(step, part.Octave);
        Add(part, pitch, held, at, gain, part.Pan);
    }

    void Add(Part part, int pitch, int held, int start, float gain, float pan)
    {
        Note note = new(part, pitch, held);
        // The reference points into the dictionary, so number must be set before anything else is
        // added there.
        ref int number = ref CollectionsMarshal.GetValueRefOrAddDefault(noteNumbers, note, out bool known);
        if (!known)
        {
            number = notes.Count;
            notes.Add(note);
        }
        gain *= MathF.Pow(10, part.Level / 20);
        for (int i = 0; i <= (part.Echo > 0 ? repeats : 0); i++)
        {
            // The squares of left and right add up to the same power wherever the sound stands;
            // the centre gives each about 0.707.
            float place = (Math.Clamp(pan, -1, 1) + 1) * MathF.PI / 4;
            entries.Add(new(number, start, gain * MathF.Cos(place), gain * MathF.Sin(place), gain * part.Room));
            gain *= part.Echo;
            pan = i == 0 ? echoWidth : -pan;
            start += (int)(part.EchoSteps / 16 * bar);
        }
    }

    // Each part is brought to the same loudness first, so that the levels in a song say what is heard.
    float[][] MakeNotes()
    {
        float[][] sounds = new float[notes.Count][];
        float[] loudness = new float[notes.Count];
        Parallel.For(0, notes.Count, cores, i =>
        {
            Note note = notes[i];
            float pitch = float.Exp2((note.Pitch - tuning) / 12f);
            sounds[i] = Synth.Play(note.Part.Instrument, pitch, (float)note.Held / Synth.Rate, seed: note.Pitch);
            Master.RemoveRumble(sounds[i]);
            loudness[i] = Master.Loudness(sounds[i]);
        });

        Dictionary<Part, float> loudest = [];
        // The floor of 1e-6 avoids a division by zero for silent parts. One factor for all notes
        // of a part keeps the differences between them.
        for (int i = 0; i < notes.Count; i++)
            loudest[notes[i].Part] = Math.Max(loudest.GetValueOrDefault(notes[i].Part, 1e-6f), loudness[i]);
        Parallel.For(0, notes.Count, cores, i => Scale(sounds[i], partLoudness / loudest[notes[i].Part]));
        return sounds;
    }

    void Mix(float[][] sounds) => EachSlice((from, to) =>
    {
        foreach (Entry entry in CollectionsMarshal.AsSpan(entries))
        {
            float[] sound = sounds[entry.Note];
            // A loop hears the rest of its last notes at its start, a song that plays once doesn't.
            for (int start = entry.Start; start + sound.Length > from; start -= length)
            {
                // With length 1000, a sound of 300 samples at 900 fills 900 to 999; then, from
                // start -100, its last 200 samples fill 0 to 199.
                int first = Math.Max(from, start), last = Math.Min(to, start + sound.Length);
                if (first < last)
                {
                    ReadOnlySpan<float> heard = sound.AsSpan(first - start, last - first);
                    AddScaled(left.AsSpan(first), heard, entry.Left);
                    AddScaled(right.AsSpan(first), heard, entry.Right);
                    if (entry.Room > 0) AddScaled(send.AsSpan(first), heard, entry.Room);
                }
                if (song.Seconds > 0) break;
            }
        }
    });

    // Every slice lets its room ring in with what sounded before it.
    void AddRoom()
    {
        // One slice per processor instead of many small ones, since in a loop each slice pays for
        // its lead again.
        EachSlice((from, to) =>
        {
            Room room = new(song.Tail);
            // A new room is silent, so a loop first feeds it one tail of send from before the
            // slice; a song that plays once feeds it everything from sample 0.
            int lead = song.Seconds > 0 ? from : (int)(song.Tail * Synth.Rate);
            // In a loop, i may be negative: -1 reads the last sample, and a lead longer than the
            // loop goes round several times.
            for (int i = from - lead; i < to; i++)
            {
                (float wetLeft, float wetRight) = room.Next(send[(i % length + length) % length]);
                if (i < from) continue;
                left[i] += wetLeft;
                right[i] += wetRight;
            }
        }, slices: Environment.ProcessorCount);
    }

    short[] Finish()
    {
        double energy = 0;
        for (int i = 0; i < length; i++) energy += left[i] * left[i] + right[i] * right[i];
        float gain = songLoudness * MathF.Pow(10, song.Level / 20) / MathF.Max(1e-6f, (float)Math.Sqrt(energy / length / 2));

        short[] samples = new short[length * 2];
        float fade = song.Seconds > 0 ? 0.05f * Synth.Rate : 0;
        EachSlice((from, to) =>
        {
            for (int i = from; i < to; i++)
            {
                // The last 0.05 seconds fall to zero at the final sample. A loop keeps its volume,
                // as its end joins its beginning.
                float volume = fade > 0 ? gain * Math.Min(1, (length - 1 - i) / fade) : gain;
                samples[i * 2] = Master.Sample(left[i] * volume);
                samples[i * 2 + 1] = Master.Sample(right[i] * volume);
            }
        });
        return samples;
    }

    void EachSlice(Action<int, int> work, int slices = 0)
    {
        // Rounded up, so 100 samples in 8 slices make 7 of 13 and a last one of 9.
        int size = slices == 0 ? slice : (length + slices - 1) / slices;
        Parallel.For(0, (length + size - 1) / size, cores, i => work(i * size, Math.Min(length, (i + 1) * size)));
    }

    static void AddScaled(Span<float> target, ReadOnlySpan<float> sound, float gain)
    {
        target = target[..sound.Length];
        // The cast covers whole vectors only: at 8 floats each, 19 floats make 2 vectors and leave
        // 3 for the last loop.
        var wideTarget = MemoryMarshal.Cast<float, Vector<float>>(target);
        var wideSound = MemoryMarshal.Cast<float, Vector<float>>(sound);
        for (int i = 0; i < wideSound.Length; i++) wideTarget[i] += wideSound[i] * gain;
        for (int i = wideSound.Length * Vector<float>.Count; i < sound.Length; i++) target[i] += sound[i] * gain;
    }

    static void Scale(float[] sound, float gain)
    {
        for (int i = 0; i < sound.Length; i++) sound[i] *= gain;
    }
}
