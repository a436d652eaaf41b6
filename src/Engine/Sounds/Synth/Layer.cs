using Thornvale.Engine.Storage;

namespace Thornvale.Engine.Sounds.Synth;

enum Source { Sine, Tri, Saw, Square, Noise, String }

enum FilterKind { None, Low, High, Band }

/// <summary>
/// One oscillator of an instrument. Its row gives the source, a pitch factor (or a fixed pitch such as 90hz), the level, and then named
/// parameters.
/// </summary>
sealed record Layer
{
    public Source Source { get; private init; }
    public float Ratio { get; private init; } = 1;

    /// <summary>A fixed frequency that replaces the note's pitch.</summary>
    public float? Fixed { get; private init; }

    public float Level { get; private init; } = 1;

    /// <summary>The attack time in seconds.</summary>
    public float Hit { get; private init; } = .002f;

    /// <summary>The decay time in seconds, to silence or to <see cref="Hold"/>.</summary>
    public float Fade { get; private init; }

    /// <summary>The sustain level. If null, the note rings out whatever its length.</summary>
    public float? Hold { get; private init; }

    /// <summary>The release time in seconds.</summary>
    public float End { get; private init; } = .06f;

    public float Delay { get; private init; }

    /// <summary>Starts this many semitones off and reaches its pitch in this time.</summary>
    public (float Semitones, float Seconds) Slide { get; private init; }

    /// <summary>The pitch bend over the note, in semitones.</summary>
    public float Bend { get; private init; }

    public (float Rate, float Depth) Wobble { get; private init; }
    public (float Rate, float Depth) Tremble { get; private init; }
    public FilterKind Filter { get; private init; }

    /// <summary>Hertz.</summary>
    public float Cutoff { get; private init; }

    public float Resonance { get; private init; }

    /// <summary>The filter starts at this cutoff and reaches its own in this time.</summary>
    public (float Cutoff, float Seconds) From { get; private init; }

    /// <summary>Frequency modulation by a second sine: ratio, depth and decay time in seconds.</summary>
    public (float Ratio, float Strength, float Fade) Ring { get; private init; }

    /// <summary>A sequence of vowel formants, and the factor that makes the voice smaller.</summary>
    public (string Vowels, float Size) Says { get; private init; } = ("", 1);

    public float Drive { get; private init; }
    public float Pan { get; private init; }

    /// <summary>The damping of a string, from 0 to 1.</summary>
    public float Soft { get; private init; } = .5f;

    public static bool IsSource(string word) => Enum.TryParse<Source>(word, ignoreCase: true, out _) && !char.IsDigit(word[0]);

    public static Layer Read(ContentRow row)
    {
        var layer = new Layer { Source = Enum.Parse<Source>(row.Words[0], ignoreCase: true) };
        int at = 1;
        if (layer.Source != Source.Noise && IsValue(at))
        {
            string pitch = row.Words[at++];
            layer = pitch.EndsWith("hz", StringComparison.Ordinal) ? layer with { Fixed = Pitch.Read(pitch, row) } : layer with { Ratio = row.Number(pitch, "a ratio of pitches") };
        }
        if (IsValue(at)) layer = layer with { Level = row.Number(at++, "a strength") };

        while (at < row.Words.Length)
        {
            string word = row.Words[at++];
            layer = word switch
            {
                "hit" => layer with { Hit = Next() },
                "fade" => layer with { Fade = Next() },
                "hold" => layer with { Hold = Next() },
                "end" => layer with { End = Next() },
                "delay" => layer with { Delay = Next() },
                "slide" => layer with { Slide = (Next(), Next()) },
                "bend" => layer with { Bend = Next() },
                "wobble" => layer with { Wobble = (Next(), Next()) },
                "tremble" => layer with { Tremble = (Next(), Next()) },
                "low" => layer with { Filter = FilterKind.Low, Cutoff = Next(), Resonance = Maybe(0) },
                "high" => layer with { Filter = FilterKind.High, Cutoff = Next(), Resonance = Maybe(0) },
                "band" => layer with { Filter = FilterKind.Band, Cutoff = Next(), Resonance = Maybe(.5f) },
                "from" => layer with { From = (Next(), Next()) },
                "ring" => layer with { Ring = (Next(), Next(), Maybe(0)) },
                "says" => layer with { Says = (row.Word(at++, "vowels like 'ao'"), Maybe(1)) },
                "drive" => layer with { Drive = Next() },
                "pan" => layer with { Pan = Next() },
                "soft" => layer with { Soft = Next() },
                _ => throw row.Fault($"'{word}' isn't understood; there are hit fade hold end delay slide bend wobble tremble low high band from ring says drive pan soft"),
            };

            float Next() => row.Number(at++, $"a number after '{word}'");
            float Maybe(float otherwise) => IsValue(at) ? row.Number(at++, "a number") : otherwise;
        }
        return layer;

        bool IsValue(int index) => index < row.Words.Length && (char.IsDigit(row.Words[index][0]) || row.Words[index][0] is '.' or '-');
    }
}
