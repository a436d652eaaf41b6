using Thornvale.Engine.Storage;

namespace Thornvale.Engine.Sounds.Synth;

/// <summary>Parses note names: "a4" is 440 Hz, "f#5", "bb3"; "90hz" gives a frequency directly.</summary>
static class Pitch
{
    const string Steps = "c d ef g a b"; // each place is a semitone
    const int A4 = 57;

    public static float Read(ReadOnlySpan<char> name, ContentRow row) =>
        name.EndsWith("hz") ? row.Number(name[..^2], "a frequency") : Of(KeyOf(name, row));

    /// <summary>Semitones above c0.</summary>
    public static int KeyOf(ReadOnlySpan<char> name, ContentRow row)
    {
        int step = name.IsEmpty ? -1 : Steps.IndexOf(name[0]);
        if (step < 0 || name[0] == ' ') throw row.Fault($"'{name}' is no note; write it like a4, f#5, bb3 or 90hz");
        var rest = name[1..];
        if (rest.StartsWith("#")) step++;
        else if (rest.StartsWith("b")) step--;
        if (rest.Length > 1) rest = rest[1..];
        return 12 * (int)row.Number(rest, "the octave of a note") + step;
    }

    public static float Of(int key) => 440 * Shift(key - A4);

    public static float Shift(float semitones) => MathF.Pow(2, semitones / 12);

    /// <summary>Moves a change of speed to the nearest step of a scale.</summary>
    /// <param name="scale">Semitones within an octave, starting with 0.</param>
    public static float Snap(float speed, float[] scale)
    {
        float semitones = 12 * MathF.Log2(speed), octave = 12 * MathF.Floor(semitones / 12), nearest = octave + 12;
        foreach (float step in scale)
            if (MathF.Abs(octave + step - semitones) < MathF.Abs(nearest - semitones)) nearest = octave + step;
        return Shift(nearest);
    }
}
