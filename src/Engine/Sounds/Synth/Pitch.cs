using Thornvale.Engine.Storage;

namespace Thornvale.Engine.Sounds.Synth;

/// <summary>Notes by name: "a4" is 440 Hz, "f#5", "bb3"; "90hz" for anything that is no note.</summary>
static class Pitch
{
    const string Steps = "c d ef g a b"; // each place is a semitone

    public static float Read(ReadOnlySpan<char> name, SheetRow row)
    {
        if (name.EndsWith("hz")) return row.Number(name[..^2], "a frequency");
        int step = name.IsEmpty ? -1 : Steps.IndexOf(name[0]);
        if (step < 0 || name[0] == ' ') throw row.Fault($"'{name}' is no note; write it like a4, f#5, bb3 or 90hz");
        var rest = name[1..];
        if (rest.StartsWith("#")) step++;
        else if (rest.StartsWith("b")) step--;
        if (rest.Length > 1) rest = rest[1..];
        float octave = row.Number(rest, "the octave of a note");
        return 440 * MathF.Pow(2, octave - 4 + (step - 9) / 12f);
    }

    public static float Shift(float semitones) => MathF.Pow(2, semitones / 12);
}
