/*
 * Holds a colour as four floats and converts it to and from hex text. Parse wraps TryParse and
 * turns its failure into an exception; ToString goes the other way through Byte, so a round trip
 * keeps only 8 bits per part. Mixing and multiplying treat alpha like the other parts and clamp
 * nothing.
 */
using System.Globalization;

namespace Thornvale.Engine.Drawing;

/// <summary>Red, green, blue and straight (not premultiplied) alpha, from 0 to 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    /// <summary>
    /// White at zero alpha, so mixing it with White changes only the alpha.
    /// </summary>
    public static readonly Color Clear = new(1, 1, 1, 0);

    public Color WithAlpha(float alpha) => this with { A = alpha };

    /// <summary>Reads "#RGB", "#RGBA", "#RRGGBB" and "#RRGGBBAA", with or without the '#'.</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        color = White;
        if (text.StartsWith("#")) text = text[1..];
        // Without alpha digits the fourth part stays 1, opaque.
        Span<float> parts = [1, 1, 1, 1];
        int digits = text.Length <= 4 ? 1 : 2;
        if (text.Length is not (3 or 4 or 6 or 8)) return false;
        for (int i = 0; i < text.Length / digits; i++)
        {
            if (!int.TryParse(text.Slice(i * digits, digits), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out int value)) return false;
            // Dividing by the largest value makes F and FF both 1, and 8 equal to 88 (.533).
            parts[i] = value / (digits == 1 ? 15f : 255f);
        }
        color = new Color(parts[0], parts[1], parts[2], parts[3]);
        return true;
    }

    public static Color Parse(string text) =>
        TryParse(text, out var color) ? color : throw new FormatException($"'{text}' is no colour; write it like #FFB731.");

    public static Color Mix(Color a, Color b, float share) =>
        new(a.R + (b.R - a.R) * share, a.G + (b.G - a.G) * share, a.B + (b.B - a.B) * share, a.A + (b.A - a.A) * share);

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public override string ToString() => $"#{Byte(R):X2}{Byte(G):X2}{Byte(B):X2}{(A < 1 ? Byte(A).ToString("X2", CultureInfo.InvariantCulture) : "")}";

    /// <summary>
    /// The cast truncates, so adding .5 rounds: .5 gives 127.5 + .5 = 128.
    /// </summary>
    public static byte Byte(float part) => (byte)(Math.Clamp(part, 0, 1) * 255 + .5f);
}
