/*
 * Holds the drawing attributes that pass from a group to its content, and the parsers for
 * attribute values that the artwork and its gradients share. With starts from the parent's style
 * and returns one in which the element's own attributes replace the inherited values. The record
 * is immutable, so siblings can start from the same parent without affecting each other. Values
 * turns text into numbers, colours and matrices, and throws a FormatException for what it can't
 * read.
 */
using System.Globalization;
using System.Xml.Linq;
using SkiaSharp;

namespace Thornvale.Engine.Raylib.Art;

/// <summary>The fill and stroke of a shape. Unset values are inherited from the enclosing groups.</summary>
sealed record Style
{
    public static readonly Style Default = new();

    /// <summary>
    /// Fill and Stroke stay text, because they may name a gradient. Artwork resolves them when it
    /// paints, so a wrong colour shows up only then.
    /// </summary>
    public string Fill { get; private init; } = "#000000";
    public string Stroke { get; private init; } = "none";
    public float StrokeWidth { get; private init; } = 1;
    public SKStrokeCap Cap { get; private init; } = SKStrokeCap.Butt;
    public SKStrokeJoin Join { get; private init; } = SKStrokeJoin.Miter;
    /// <summary>
    /// Limits how far a pointed corner sticks out, in multiples of half the stroke's width. Reach
    /// uses it: width 2 and limit 4 give 1 * 4 = 4. The root of 2 takes over for a limit below it,
    /// because a square end reaches that far diagonally.
    /// </summary>
    public float Miter { get; private init; } = 4;
    /// <summary>
    /// Empty means a solid line.
    /// </summary>
    public float[] Dashes { get; private init; } = [];
    public float FillOpacity { get; private init; } = 1;
    public float StrokeOpacity { get; private init; } = 1;
    /// <summary>
    /// Set by fill-rule and clip-rule alike; if an element has both, the later attribute wins.
    /// </summary>
    public bool IsEvenOdd { get; private init; }

    /// <summary>How far the stroke can lie outside the path: farthest at a pointed corner or a square end.</summary>
    public float Reach => Stroke == "none" ? 0 : StrokeWidth / 2 * MathF.Max(Miter, MathF.Sqrt(2));

    public Style With(XElement element)
    {
        var style = this;
        // Attributes that aren't listed leave the style unchanged. Among them are opacity,
        // transform and clip-path, which apply to the element as a whole and are read by its node
        // instead of being inherited.
        foreach (var attribute in element.Attributes())
        {
            string value = attribute.Value;
            style = attribute.Name.LocalName switch
            {
                "fill" => style with { Fill = value },
                "stroke" => style with { Stroke = value },
                "stroke-width" => style with { StrokeWidth = Values.Number(attribute) },
                "stroke-miterlimit" => style with { Miter = Values.Number(attribute) },
                "stroke-dasharray" => style with { Dashes = value == "none" ? [] : Values.Numbers(attribute) },
                "fill-opacity" => style with { FillOpacity = Values.Number(attribute) },
                "stroke-opacity" => style with { StrokeOpacity = Values.Number(attribute) },
                "fill-rule" or "clip-rule" => style with { IsEvenOdd = value == "evenodd" },
                "stroke-linecap" => style with { Cap = value switch { "round" => SKStrokeCap.Round, "square" => SKStrokeCap.Square, _ => SKStrokeCap.Butt } },
                "stroke-linejoin" => style with { Join = value switch { "round" => SKStrokeJoin.Round, "bevel" => SKStrokeJoin.Bevel, _ => SKStrokeJoin.Miter } },
                _ => style,
            };
        }
        return style;
    }
}

/// <summary>Parses attribute values. Errors name the line.</summary>
static class Values
{
    static readonly char[] Gaps = [' ', ',', '\t', '\r', '\n'];

    /// <summary>
    /// Returns the exception instead of throwing it, so that callers can write throw inside an
    /// expression.
    /// </summary>
    public static FormatException Fault(XObject where, string what) =>
        new($"line {((System.Xml.IXmlLineInfo)where).LineNumber}: {what}");

    /// <summary>
    /// A missing attribute gives the fallback, but a malformed one throws. A percentage becomes a
    /// share of 1, so 50% is .5; a unit such as 12px is refused.
    /// </summary>
    public static float Number(XAttribute? attribute, float otherwise = 0)
    {
        if (attribute is null) return otherwise;
        bool isShare = attribute.Value.EndsWith('%');
        return float.TryParse(attribute.Value.AsSpan().TrimEnd('%'), CultureInfo.InvariantCulture, out float number) ? isShare ? number / 100 : number
            : throw Fault(attribute, $"{attribute} should be a number");
    }

    /// <summary>
    /// Runs of blanks and commas count as one gap, so "1, 2" and "1 2" give the same two numbers.
    /// </summary>
    public static float[] Numbers(XAttribute attribute) =>
    [
        .. attribute.Value.Split(Gaps, StringSplitOptions.RemoveEmptyEntries).Select(part =>
            float.TryParse(part, CultureInfo.InvariantCulture, out float number) ? number : throw Fault(attribute, $"{attribute} should hold numbers")),
    ];

    /// <summary>
    /// Takes hexadecimal colours and just two names; a name like red throws.
    /// </summary>
    public static SKColor Colour(XObject where, string text) =>
        SKColor.TryParse(text, out var colour) ? colour
        : text switch
        {
            "white" => SKColors.White,
            "black" => SKColors.Black,
            _ => throw Fault(where, $"'{text}' is no colour; write it like #FFB731"),
        };

    public static SKMatrix Transform(XAttribute? attribute)
    {
        var matrix = SKMatrix.Identity;
        if (attribute is null) return matrix;
        // Splitting at the closing bracket leaves pieces such as "translate(10" and " scale(2".
        foreach (string step in attribute.Value.Split(')', StringSplitOptions.RemoveEmptyEntries))
        {
            string[] parts = step.Trim(Gaps).Split('(');
            if (parts.Length != 2) throw Fault(attribute, $"{attribute} isn't understood");
            // The wrapping attribute only lets Numbers parse the text between the brackets.
            float[] n = Numbers(new XAttribute("transform", parts[1]));
            // Each step is applied to a point before those on its left: "translate(10) scale(2)"
            // takes x = 3 to 6 and then to 16. Name and number of values must both match a case.
            // SVG lists a matrix by columns and SKMatrix takes rows, hence the order a, c, e, b,
            // d, f. Skews need the tangent of the angle, so skewX(45) moves a point sideways by
            // its y.
            matrix = matrix.PreConcat((parts[0].Trim(), n) switch
            {
                ("translate", [var x]) => SKMatrix.CreateTranslation(x, 0),
                ("translate", [var x, var y]) => SKMatrix.CreateTranslation(x, y),
                ("scale", [var both]) => SKMatrix.CreateScale(both, both),
                ("scale", [var x, var y]) => SKMatrix.CreateScale(x, y),
                ("rotate", [var angle]) => SKMatrix.CreateRotationDegrees(angle),
                ("rotate", [var angle, var x, var y]) => SKMatrix.CreateRotationDegrees(angle, x, y),
                ("skewX", [var angle]) => SKMatrix.CreateSkew(MathF.Tan(angle * MathF.PI / 180), 0),
                ("skewY", [var angle]) => SKMatrix.CreateSkew(0, MathF.Tan(angle * MathF.PI / 180)),
                ("matrix", [var a, var b, var c, var d, var e, var f]) => new SKMatrix(a, c, e, b, d, f, 0, 0, 1),
                _ => throw Fault(attribute, $"{attribute} isn't understood"),
            });
        }
        return matrix;
    }
}
