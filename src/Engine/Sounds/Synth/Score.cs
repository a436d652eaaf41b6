using Thornvale.Engine.Storage;

namespace Thornvale.Engine.Sounds.Synth;

/// <summary>
/// The notes of a tune: parts made of rows, one for each instrument, and the order in which the parts are played. A row that is shorter
/// than its part starts again.
/// </summary>
sealed class Score(Func<string, SheetRow, Instrument> find)
{
    readonly Dictionary<string, List<Voice>> parts = [];
    List<Voice>? part;
    string[] order = [];
    float tempo = 100, steps = 2, bar = 4, swing;

    /// <summary>False for rows that every sound may have.</summary>
    public bool TryRead(SheetRow row)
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
            case "swing":
                swing = row.Number(1, "how late every second step comes, from 0 to 1");
                return true;
            case "order":
                order = row.Words[1..];
                return true;
            case "part":
                parts[row.Word(1, "a name for the part")] = part = [];
                return true;
        }
        if (part is null || row.Words.Length < 3 || !SheetRow.TryNumber(row.Words[1], out float level)) return false;
        part.Add(ReadVoice(row, level));
        return true;
    }

    public List<Note> Notes(out float length)
    {
        var notes = new List<Note>();
        float stepSeconds = 60 / tempo / steps, start = 0;
        // Nobody plays like a clock.
        var hand = new Dice(17);
        foreach (string name in order.Length > 0 ? order : [.. parts.Keys])
        {
            if (!parts.TryGetValue(name, out var voices)) throw new FormatException($"the order names a part '{name}' that isn't there");
            int all = voices.Max(voice => voice.Steps);
            foreach (var voice in voices)
            {
                for (int from = 0; from < all; from += voice.Steps)
                {
                    foreach (var tone in voice.Tones)
                    {
                        if (from + tone.Step >= all) break;
                        int step = from + tone.Step;
                        float late = step % 2 == 1 ? swing * stepSeconds / 3 : 0;
                        notes.Add(new Note(
                            start + step * stepSeconds + late + hand.Next(0, .006f), voice.Instrument, tone.Pitch, tone.Steps * stepSeconds * .95f,
                            voice.Level * tone.Level * hand.Next(.9f, 1f)));
                    }
                }
            }
            start += all * stepSeconds;
        }
        length = start;
        return notes;
    }

    /// <summary>"flute .6 | d5 - a4 . | f#4+a4 ...": a note, - holds it on, . is silent, + makes a chord, ! and ? play it louder and softer.</summary>
    Voice ReadVoice(SheetRow row, float level)
    {
        var tones = new List<Tone>();
        int step = 0, held = 0;
        float inBar = bar * steps;
        foreach (string word in row.Words.Skip(2))
        {
            switch (word)
            {
                case "|":
                    if (step % inBar != 0) throw row.Fault($"a bar ends after {step % inBar} steps instead of {inBar}");
                    continue;
                case "-":
                    for (int i = tones.Count - held; i < tones.Count; i++) tones[i] = tones[i] with { Steps = tones[i].Steps + 1 };
                    break;
                case ".":
                    held = 0;
                    break;
                default:
                    float strength = word[^1] == '!' ? 1.35f : word[^1] == '?' ? .6f : 1;
                    held = 0;
                    foreach (string pitch in word.TrimEnd('!', '?').Split('+'))
                    {
                        tones.Add(new Tone(step, Pitch.Read(pitch, row), 1, strength));
                        held++;
                    }
                    break;
            }
            step++;
        }
        if (step == 0) throw row.Fault("the row has no notes");
        return new Voice(find(row.Words[0], row), level, tones, step);
    }

    sealed record Voice(Instrument Instrument, float Level, List<Tone> Tones, int Steps);

    readonly record struct Tone(int Step, float Pitch, int Steps, float Level);
}
