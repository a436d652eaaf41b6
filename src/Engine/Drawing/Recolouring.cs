/*
 * Rewrites the colours in the text of an SVG, so that one drawing serves several moods. The static
 * methods handle the "~mood" suffix of a path, and Of uses it to find the entry in moods.json and
 * build an instance. Paint then sets the lit groups aside, gives them their own copies of shared
 * gradients, and sends the other six-digit colours through Repaint, which caches what Move
 * calculates in the colour space of Tone.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Text.Json;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using Thornvale.Engine.Storage;

namespace Thornvale.Engine.Drawing;

/// <summary>
/// A recolouring of drawings, such as a place at another time of day or a stronger tribe of monsters. "places/coast~dusk/sky" is the
/// drawing "places/coast/sky" recoloured by the entry "dusk" of that folder's moods.json. Lamps and lit windows keep their colours.
/// </summary>
public sealed partial class Recolouring
{
    const char Mark = '~';
    const string FileName = "moods.json";

    static readonly string[] Lamps = ["lamp", "lamps", "lantern", "windows", "glow"];

    /// <summary>The groups of a full-screen light overlay.</summary>
    static readonly string[] Sunlight = ["sun", "shafts"];

    readonly float strength, dim, turn, rich, blush, sun, lamps;
    readonly string[] lit;
    readonly Tone[] steps;
    /// <summary>
    /// From old to new colour, shared by all calls of Paint on this instance. Keys are compared
    /// with case, so "#FFAA00" and "#ffaa00" are separate entries.
    /// </summary>
    readonly ConcurrentDictionary<string, string> painted = new();

    /// <summary>The source JSON. Moods with equal settings give equal results.</summary>
    public string Settings { get; }

    /// <param name="settings">An entry of a moods.json; tools/art/preview/mood.py documents its values.</param>
    public Recolouring(JsonElement settings)
    {
        // Everything is copied out of the JSON here, because Of disposes the document as soon as
        // the constructor returns.
        Settings = settings.GetRawText();
        (strength, dim, turn, rich) = (Number("strength", 0), Number("dim", 1), Number("turn", 0), Number("rich", 1));
        (blush, sun, lamps) = (Number("blush", 0), Number("sun", 1), Number("lamps", 1));
        // A "lit" list replaces the default names rather than adding to them.
        lit = settings.TryGetProperty("lit", out var names) ? [.. names.EnumerateArray().Select(static name => name.GetString()!)] : Lamps;
        // Required, as six-digit colours from dark to light. Move blends between two neighbours,
        // so there must be at least two.
        steps = [.. settings.GetProperty("colours").EnumerateArray().Select(static colour => Tone.Of(colour.GetString()!))];
        // Fixed pairs go into the cache in advance, so Repaint finds them and never calculates
        // those colours.
        if (settings.TryGetProperty("pairs", out var pairs))
            foreach (var pair in pairs.EnumerateObject()) painted[pair.Name] = pair.Value.GetString()!;

        float Number(string name, float otherwise) => settings.TryGetProperty(name, out var value) ? value.GetSingle() : otherwise;
    }

    /// <summary>The file name without its mood suffix.</summary>
    public static string FileOf(string name)
    {
        // The mark belongs to a folder, so a slash must follow it: "places/coast~dusk/sky.svg"
        // becomes "places/coast/sky.svg".
        int start = name.IndexOf(Mark);
        return start < 0 ? name : name.Remove(start, name.IndexOf('/', start) - start);
    }

    /// <summary>Applies one name's mood to another: "monsters~2/shrew" and "monsters/shrew" give "monsters~2/shrew".</summary>
    public static string Share(string name, string other)
    {
        int start = name.IndexOf(Mark);
        // The suffix goes to the last folder of the other name, which therefore needs a slash.
        return start < 0 ? other : other.Insert(other.LastIndexOf('/'), name[start..name.IndexOf('/', start)]);
    }

    /// <summary>The mood in a file name, or null.</summary>
    public static Recolouring? Of(ContentFolder content, string name)
    {
        int start = name.IndexOf(Mark);
        if (start < 0) return null;
        // "art/places/coast~dusk/sky.svg" gives the mood "dusk" and the file
        // "art/places/coast/moods.json".
        string mood = name[(start + 1)..name.IndexOf('/', start)], file = $"{name[..start]}/{FileName}";
        using var moods = JsonDocument.Parse(content.ReadText(file));
        return moods.RootElement.TryGetProperty(mood, out var settings) ? new Recolouring(settings) : throw new FormatException($"{file} has no mood '{mood}'");
    }

    /// <summary>The names of all drawings in all their moods.</summary>
    public static IEnumerable<string> ListDrawings(ContentFolder content)
    {
        foreach (string file in (string[])[.. content.List("art", FileName), .. content.List("figures", FileName)])
        {
            string folder = file[..file.LastIndexOf('/')];
            // This is an iterator, so the document stays open while the caller walks through the
            // drawings of this folder.
            using var moods = JsonDocument.Parse(content.ReadText(file));
            foreach (var mood in moods.RootElement.EnumerateObject())
                foreach (string drawing in content.List(folder, ".svg")) yield return drawing.Insert(folder.Length, Mark + mood.Name);
        }
    }

    public string Paint(string drawing)
    {
        var root = XElement.Parse(drawing);
        var kept = root.Descendants().Where(part => IsOneOf(part, lit)).SelectMany(static group => group.DescendantsAndSelf()).ToHashSet();
        // Has to come before the loop: the gradients must be copied while they still have their
        // original colours, and the copies join the kept parts.
        KeepPaints(root, kept);

        // An overlay is recognised by its last top-level element, which must have the id "shafts".
        bool isLight = root.Elements().LastOrDefault() is { } last && (string?)last.Attribute("id") == Sunlight[^1];
        foreach (var part in root.DescendantsAndSelf())
        {
            if (kept.Contains(part))
            {
                // Lamps keep their colours, but their gradient stops get stronger or weaker: .6
                // with a lamps value of 2 would be 1.2 and is capped at 1.
                if (part.Attribute("stop-opacity") is { } opacity)
                    opacity.Value = MathF.Min(1, float.Parse(opacity.Value, CultureInfo.InvariantCulture) * lamps).ToString(CultureInfo.InvariantCulture);
                continue;
            }
            if (isLight && IsOneOf(part, Sunlight)) part.SetAttributeValue("opacity", sun);
            // Only values of exactly seven characters that begin with # count as colours; "#fff",
            // "none" and gradient references stay as they are.
            foreach (var attribute in part.Attributes())
                if (attribute.Value is ['#', _, _, _, _, _, _]) attribute.Value = Repaint(attribute.Value);
        }
        return root.ToString(SaveOptions.DisableFormatting);
    }

    /// <summary>Gradients that lamps share with other shapes are duplicated, so that the lamps keep the original.</summary>
    static void KeepPaints(XElement root, HashSet<XElement> parts)
    {
        var paints = root.Descendants().Where(static part => part.Attribute("id") is not null).ToLookup(static part => part.Attribute("id")!.Value);
        var copied = new HashSet<string>();
        // The list is a snapshot, because the loop adds the copies to the set it was taken from.
        foreach (var attribute in parts.SelectMany(static part => part.Attributes()).ToList())
        {
            var reference = Reference().Match(attribute.Value);
            if (!reference.Success) continue;
            string name = reference.Groups[1].Value;
            // Several lit shapes may use one gradient; the set makes sure that it is copied once.
            if (copied.Add(name) && paints[name].FirstOrDefault() is { } paint)
            {
                var copy = new XElement(paint);
                copy.SetAttributeValue("id", name + "lit");
                paint.AddAfterSelf(copy);
                // Marks the copy as lit, so that Paint does not recolour it. The original is still
                // recoloured for the other shapes, unless it is itself in a lit group.
                parts.UnionWith(copy.DescendantsAndSelf());
            }
            attribute.Value = $"url(#{name}lit)";
        }
    }

    static bool IsOneOf(XElement part, string[] names) => part.Attribute("id") is { } id && names.Contains(id.Value);

    /// <summary>
    /// Threads that meet the same new colour at once may both calculate it, which is harmless
    /// because the result depends only on the colour and the mood.
    /// </summary>
    string Repaint(string colour) => painted.GetOrAdd(colour, static (colour, mood) => mood.Move(Tone.Of(colour)).ToString(), this);

    /// <summary>Shifts a colour towards the mood's colour of the same lightness.</summary>
    Tone Move(Tone own)
    {
        float hue = MathF.Atan2(own.B, own.A) * 180 / MathF.PI;
        // Bends hues between 20 and 115 degrees towards red. The sine is 0 at both ends, so
        // neighbouring hues do not jump apart; a blush of 30 moves the middle, 67.5, to 37.5.
        if (hue is > 20 and < 115) hue -= blush * MathF.Sin(MathF.PI * (hue - 20) / 95);
        var (sine, cosine) = MathF.SinCos((hue + turn) * MathF.PI / 180);
        own = new Tone(own.Light * dim, own.Strength * rich * cosine, own.Strength * rich * sine);

        // Lightness from .2 to 1 is spread over the steps. With four of them, .6 gives 1.5,
        // halfway between the second and the third. The limit of .999 keeps the index after it
        // within the array.
        float place = Math.Clamp((own.Light - .2f) / .8f, 0, .999f) * (steps.Length - 1);
        var aim = Tone.Mix(steps[(int)place], steps[(int)place + 1], place % 1);
        var mixed = Tone.Mix(own, aim, strength);

        // Blending opposite hues would give grey, so the chroma is interpolated separately.
        float wanted = own.Strength + (aim.Strength - own.Strength) * strength;
        // Goes 60% of the way to the wanted chroma, by a factor of at most 2.2. If .1 is wanted
        // and blending left .05, the ratio is 2, the lift 1.6 and the result .08. A pure grey has
        // no ratio, and stays grey whatever the lift.
        float lift = 1 + (MathF.Min(3, mixed.Strength > 0 ? wanted / mixed.Strength : wanted) - 1) * .6f;
        return mixed with { A = mixed.A * lift, B = mixed.B * lift };
    }

    /// <summary>
    /// The whole value must be one reference, and its id may hold only letters, digits and
    /// underscores.
    /// </summary>
    [GeneratedRegex(@"^url\(#(\w+)\)$")]
    private static partial Regex Reference();

    /// <summary>A colour in a perceptual space: lightness, green-red and blue-yellow.</summary>
    readonly record struct Tone(float Light, float A, float B)
    {
        const float Gamma = 2.2f;

        public float Strength => MathF.Sqrt(A * A + B * B);

        /// <summary>
        /// Needs "#rrggbb". Channels are made linear first, so "80" becomes about .22. White has a
        /// lightness of about 1, and greys have A and B near 0.
        /// </summary>
        public static Tone Of(string colour)
        {
            float red = Channel(1), green = Channel(3), blue = Channel(5);
            float l = MathF.Cbrt(.4122f * red + .5363f * green + .0514f * blue);
            float m = MathF.Cbrt(.2119f * red + .6807f * green + .1074f * blue);
            float s = MathF.Cbrt(.0883f * red + .2817f * green + .6300f * blue);
            return new Tone(.2105f * l + .7936f * m - .0041f * s, 1.9780f * l - 2.4286f * m + .4506f * s, .0259f * l + .7828f * m - .8087f * s);

            float Channel(int start) => MathF.Pow(byte.Parse(colour.AsSpan(start, 2), NumberStyles.HexNumber, CultureInfo.InvariantCulture) / 255f, Gamma);
        }

        public static Tone Mix(Tone from, Tone to, float share) =>
            new(from.Light + (to.Light - from.Light) * share, from.A + (to.A - from.A) * share, from.B + (to.B - from.B) * share);

        /// <summary>
        /// Reverses Of. Moved colours can lie outside what RGB can show, so each channel is clamped
        /// before the root is taken.
        /// </summary>
        public override string ToString()
        {
            float l = Cube(Light + .3963f * A + .2158f * B), m = Cube(Light - .1056f * A - .0639f * B), s = Cube(Light - .0895f * A - 1.2915f * B);
            return $"#{Channel(4.0767f * l - 3.3077f * m + .2310f * s):x2}{Channel(-1.2684f * l + 2.6098f * m - .3413f * s):x2}{Channel(-.0042f * l - .7034f * m + 1.7076f * s):x2}";

            static float Cube(float value) => value * value * value;
            static byte Channel(float value) => (byte)MathF.Round(MathF.Pow(Math.Clamp(value, 0, 1), 1 / Gamma) * 255);
        }
    }
}
