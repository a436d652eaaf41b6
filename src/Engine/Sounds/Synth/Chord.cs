using Thornvale.Engine.Storage;

namespace Thornvale.Engine.Sounds.Synth;

/// <summary>A chord by its symbol: "D", "F#m", "Asus", "D/F#". Keys count semitones, as <see cref="Pitch.KeyOf"/> does.</summary>
sealed class Chord
{
    static readonly Dictionary<string, int[]> Kinds = new() { [""] = [0, 4, 7], ["m"] = [0, 3, 7], ["sus"] = [0, 5, 7] };

    readonly int root, bass;
    readonly int[] steps;

    public Chord(string symbol, ContentRow row)
    {
        string[] halves = symbol.Split('/');
        int letters = halves[0] is [_, '#' or 'b', ..] ? 2 : 1;
        if (halves[0].Length == 0 || !Kinds.TryGetValue(halves[0][letters..], out var kind))
            throw row.Fault($"'{symbol}' is no chord; write it like D, F#m, Asus or D/F#");
        steps = kind;
        root = KeyOf(halves[0][..letters]);
        bass = halves.Length > 1 ? KeyOf(halves[1]) : root;

        int KeyOf(string letter) => Pitch.KeyOf(letter.ToLowerInvariant() + "0", row);
    }

    /// <summary>
    /// A digit counts chord tones upward from the floor, so a voice moves to the nearest tone when the chord changes. R is the bass, T and
    /// F the next third and fifth above it, O its octave.
    /// </summary>
    public int KeyOf(char tone, int floor)
    {
        int lowest = Above(bass, floor);
        return tone switch
        {
            'R' => lowest,
            'O' => lowest + 12,
            'T' => Above(root + steps[1], lowest),
            'F' => Above(root + steps[2], lowest),
            _ => steps.Select(step => Above(root + step, floor)).Order().ElementAt((tone - '1') % 3) + (tone - '1') / 3 * 12,
        };
    }

    public static bool IsTone(string word) => word is [>= '1' and <= '9' or 'R' or 'T' or 'F' or 'O'];

    static int Above(int key, int floor) => floor + ((key - floor) % 12 + 12) % 12;
}
