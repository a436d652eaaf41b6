/*
 * Turns the text rows of a tune into timed notes, in two phases. TryRead takes the rows one after
 * another and keeps the settings, the parts and the part now being filled, to which instrument
 * rows are added. Notes then lays the parts end to end, and Play repeats the rows within them.
 * Step and bar lengths shape chords and rows as they are read, so they must be set before the
 * parts, while tempo, swing and beat take effect in Notes and hold for the whole tune.
 */
using Thornvale.Engine.Storage;

namespace Thornvale.Engine.Sounds.Synth;

/// <summary>
/// The notes of a tune: sections of chords and one row per instrument, and the order of the sections. A row shorter than its section
/// repeats.
/// </summary>
/// <param name="lines">Named bars that any row may refer to.</param>
sealed class Score(Func<string, ContentRow, Instrument> find, IReadOnlyDictionary<string, string[]> lines)
{
    /// <summary>The pitch of "x", for unpitched drums.</summary>
    const string Beat = "d4";

    readonly Dictionary<string, Part> parts = [];
    Part? part;
    ContentRow? order;
    float tempo = 100, steps = 2, bar = 4, beat = 1, swing;

    int InBar => (int)(bar * steps);
    /// <summary>
    /// At least 1 because Accent divides by it: a beat of .25 quarters at 2 steps a quarter would
    /// round down to 0.
    /// </summary>
    int InBeat => Math.Max(1, (int)(beat * steps));
    float StepSeconds => 60 / tempo / steps;

    /// <summary>Returns false for rows that are common to all sounds.</summary>
    public bool TryRead(ContentRow row)
    {
        switch (row.Words[0])
        {
            case "tempo":
                tempo = row.Number(1, "quarters a minute");
                return true;
            case "step":
                steps = row.Number(1, "the length of a step, 8 for eighths") / 4;
                return true;
            case "bar":
                bar = row.Number(1, "quarters in a bar");
                return true;
            case "beat":
                beat = row.Number(1, "quarters in a beat");
                return true;
            case "swing":
                swing = row.Number(1, "how late every second step comes, from 0 to 1");
                return true;
            case "order":
                order = row;
                return true;
            case "part":
                parts[row.Word(1, "a name for the part")] = part = new Part(ReadChords(row), []);
                return true;
            case "with" when part is not null:
                // Copies the voices that the named parts have so far; rows added to those parts
                // later do not follow.
                foreach (string name in row.Words[1..]) part.Voices.AddRange(PartOf(name, row).Voices);
                return true;
        }
        if (part is null || row.Words.Length < 3 || !ContentRow.TryNumber(row.Words[1], out float level)) return false;
        part.Voices.Add(ReadVoice(row, level));
        return true;
    }

    /// <param name="ends">Seconds at which each part ends.</param>
    public List<Note> Notes(out List<float> ends)
    {
        List<Note> notes = [];
        ends = [];
        // Slight random variation makes the playing sound human.
        var hand = new Dice(17);
        // Names in the order row are looked up here, so that row may stand before its parts. A
        // name given twice plays twice.
        foreach (var played in order?.Words[1..].Select(name => PartOf(name, order)) ?? parts.Values)
        {
            float start = ends.LastOrDefault();
            // The longest row or the chords set the length. Appending the chord count also keeps
            // Max from failing on a part without voices.
            int all = played.Voices.Select(voice => voice.Steps).Append(played.Chords.Count).Max();
            foreach (var voice in played.Voices) Play(voice, played.Chords, all, start, hand, notes);
            ends.Add(start + all * StepSeconds);
        }
        return notes;
    }

    void Play(Voice voice, List<Chord> chords, int all, float start, Dice hand, List<Note> notes)
    {
        // ReadVoice rejects rows without steps, so this loop advances.
        for (int from = 0; from < all; from += voice.Steps)
        {
            foreach (var tone in voice.Tones)
            {
                int step = from + tone.Step;
                // Tones are in order of their steps, so the rest lie beyond the end too. A row of
                // 8 steps in a section of 12 is cut after 4 on its second pass.
                if (step >= all) break;
                // Full swing delays odd steps by a third of a step, .1 of .3 seconds, which splits
                // a pair 2 to 1.
                float late = step % 2 == 1 ? swing * StepSeconds / 3 : 0;
                notes.Add(new Note(
                    start + step * StepSeconds + late + hand.Next(0, .012f), voice.Instrument, Pitch.Of(voice.KeyOf(tone, chords, step)),
                    tone.Steps * StepSeconds * .95f, voice.Level * tone.Level * Accent(step) * hand.Next(.88f, 1f)));
            }
        }
    }

    /// <summary>A player leans on the first beat, and plays lightly between the beats.</summary>
    float Accent(int step) => step % InBar == 0 ? 1.08f : step % InBeat == 0 ? 1 : .84f;

    /// <summary>"part A | D | Em A |": the chords of a bar share it evenly. The list has one for each step.</summary>
    List<Chord> ReadChords(ContentRow row)
    {
        List<Chord> chords = [];
        foreach (string text in string.Join(' ', Spell(row.Words[2..])).Split('|', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            Chord[] inBar = [.. ContentRow.Split(text).Select(symbol => new Chord(symbol, row))];
            // Integer division shares out the steps: three chords in 8 steps get 3, 3 and 2.
            for (int step = 0; step < InBar; step++) chords.Add(inBar[step * inBar.Length / InBar]);
        }
        return chords;
    }

    /// <summary>"flute .6 up 12 | d5 - a4 . |", "harp .4 over d3 | 1 2 3+4 . |".</summary>
    Voice ReadVoice(ContentRow row, float level)
    {
        // 0 stands for a row without "over", which KeyOf checks.
        int floor = row.Words[2] == "over" ? Pitch.KeyOf(row.Word(3, "the lowest note"), row) : 0;
        int up = row.Words[2] == "up" ? (int)row.Number(3, "semitones") : 0;
        var tones = ReadTones(Spell(row.Words[(row.Words[2] is "over" or "up" ? 4 : 2)..]), row, out int length);
        if (length == 0) throw row.Fault("the row has no notes");
        return new Voice(row, find(row.Words[0], row), level, floor, up, tones, length);
    }

    /// <summary>- holds a note on, . is silent, + makes a chord, ! and ? play it louder and softer.</summary>
    List<Tone> ReadTones(IEnumerable<string> words, ContentRow row, out int step)
    {
        List<Tone> tones = [];
        // How many tones at the end of the list a - lengthens: those of the last word, or none
        // after a rest.
        int held = step = 0;
        foreach (string word in words)
        {
            switch (word)
            {
                case "|":
                    // A bar line takes no step, it checks the count so far. The row's last bar is
                    // checked only if a | closes it.
                    if (step % InBar != 0) throw row.Fault($"bar {step / InBar + 1} ends after {step % InBar} steps instead of {InBar}");
                    continue;
                case "-":
                    for (int i = tones.Count - held; i < tones.Count; i++) tones[i] = tones[i] with { Steps = tones[i].Steps + 1 };
                    break;
                case ".":
                    held = 0;
                    break;
                default:
                    float strength = word[^1] == '!' ? 1.35f : word[^1] == '?' ? .6f : 1;
                    string[] names = word.TrimEnd('!', '?').Split('+');
                    foreach (string name in names) tones.Add(new Tone(step, name == "x" ? Beat : name, 1, strength));
                    held = names.Length;
                    break;
            }
            step++;
        }
        return tones;
    }

    /// <summary>
    /// Replaces the name of a line with its words, once: names inside those words stay as they are.
    /// </summary>
    IEnumerable<string> Spell(string[] words) => words.SelectMany(word => lines.GetValueOrDefault(word) ?? [word]);

    Part PartOf(string name, ContentRow row) => parts.GetValueOrDefault(name) ?? throw row.Fault($"there is no part '{name}'");

    sealed record Part(List<Chord> Chords, List<Voice> Voices);

    sealed record Voice(ContentRow Row, Instrument Instrument, float Level, int Floor, int Up, List<Tone> Tones, int Steps)
    {
        public int KeyOf(Tone tone, List<Chord> chords, int step)
        {
            // Up shifts only written pitches; chord tones go by Floor instead.
            if (!Chord.IsTone(tone.Name)) return Pitch.KeyOf(tone.Name, Row) + Up;
            if (chords.Count == 0 || Floor == 0) throw Row.Fault($"'{tone.Name}' needs chords after the part's name, and 'over' with a note");
            // The step counts from the start of the section, so a repeated row follows the chords
            // as they change. With 8 entries, step 9 takes entry 1.
            return chords[step % chords.Count].KeyOf(tone.Name[0], Floor);
        }
    }

    readonly record struct Tone(int Step, string Name, int Steps, float Level);
}
