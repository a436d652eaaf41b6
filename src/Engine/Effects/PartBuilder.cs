/*
 * Turns a parsed PartRow into the PartData for its kind. Build picks the kind and its defaults,
 * Spray and Arc fill in what their shapes need, and Common adds the settings that all parts share.
 * Values come from the row's keys through One, Span, Pair and Values, which fall back to a default
 * or expect the key to be there. Scale, shift and delay are worked in here, so the finished data
 * holds final values.
 */
using Thornvale.Engine.Drawing;
using Thornvale.Engine.Storage;

namespace Thornvale.Engine.Effects;

/// <summary>Builds one part of an effect from its row.</summary>
/// <param name="shift">An offset added to the file's position.</param>
/// <param name="after">A delay in seconds added to the file's timing.</param>
sealed class PartBuilder(PartRow part, float scale, Vector2 shift, float after, Func<ContentRow, string, Color> readColor)
{
    const string PictureFolder = "effects/";

    /// <summary>
    /// PartRow splits rows by this set, so a key that Build reads must be listed here; otherwise it
    /// is taken for a value of the key before it.
    /// </summary>
    public static readonly HashSet<string> Keys =
    [
        "at", "delay", "life", "size", "grow", "colour", "glow", "disc", "ring", "box", "speed", "toward", "drag", "fall", "turn", "spin",
        "stretch", "wide", "slim", "stays", "ground", "angles", "band", "sweep", "flat", "tilt", "jitter", "upright", "yields", "until",
        "edge", "heart",
    ];

    public PartData Build()
    {
        switch (part.Kind)
        {
            case "one":
                return Spray(1, 0, PictureAt(0));
            case "burst":
                // The head holds the number first and the picture second. The cast cuts off
                // fractions: 2.7 emits 2.
                return Spray((int)Count(), 0, PictureAt(1));
            case "stream":
                return Spray(0, Count(), PictureAt(1));
            case "slash":
                return Arc(new Range(-60, 60), sweep: .45f);
            case "hoop":
                return Arc(new Range(0, 360), sweep: 0);
            case "trail":
                return Common(new TrailData { Picture = PictureAt(0) });
            case "line":
                return Common(new LineData { Picture = PictureAt(0), Jitter = One("jitter", 0) * scale });
            case "sheet":
                return Common(new SheetData { Picture = PictureAt(0), IsFlat = part.Has("flat") });
            case "figure":
                return Common(new PuppetData { Picture = PictureAt(0), Motion = part.Head.ElementAtOrDefault(1) });
            default:
                throw part.Row.Fault($"'{part.Kind}' is no part of an effect");
        }
    }

    PartData Spray(int burst, float rate, string picture)
    {
        // If a row names several shapes, disc wins over ring and ring over box.
        var (shape, spread) = part.Has("disc") ? (SprayShape.Disc, Pair("disc"))
            : part.Has("ring") ? (SprayShape.Ring, Pair("ring"))
            : part.Has("box") ? (SprayShape.Box, Pair("box"))
            : (SprayShape.Point, Vector2.Zero);
        // Lengths and speeds grow with the scale, but stretch is per unit of speed and is divided
        // by it. At scale 2, speed 3 with stretch .2 becomes 6 with .1, and both lengthen by .6.
        // "toward" stays null when absent, because null has its own meaning.
        return Common(new SprayData
        {
            Picture = picture,
            Burst = burst,
            Rate = rate,
            Shape = shape,
            Spread = spread * scale,
            Speed = Span("speed", default, scale),
            Toward = part.Has("toward") ? Span("toward", default) : null,
            Drag = One("drag", 0),
            Fall = One("fall", 0) * scale,
            Turn = Span("turn", default),
            Spin = Span("spin", default),
            Stretch = part.Has("stretch") ? One("stretch", 0) / scale : null,
            Wide = One("wide", 1),
            IsSlim = part.Has("slim"),
            Stays = part.Has("stays"),
            IsUpright = part.Has("upright"),
            Yields = part.Has("yields"),
            Until = One("until", float.MaxValue) + after,
        });
    }

    PartData Arc(Range angles, float sweep) => Common(new ArcData
    {
        Picture = PictureAt(0),
        Angles = Span("angles", angles),
        Band = Values("band", new Ramp([.3f])),
        Sweep = One("sweep", sweep),
        Flat = One("flat", 1),
        Tilt = Span("tilt", default),
    });

    /// <summary>
    /// The "with" copies the record that it is given, so the settings of the specific kind are
    /// kept.
    /// </summary>
    T Common<T>(T made) where T : PartData => made with
    {
        // Only the row's own place is scaled, as the shift is already in final units: "at 1,0"
        // with scale 2 and shift 4,0 gives 6,0.
        At = shift + (part.Has("at") ? Pair("at") * scale : default),
        Delay = One("delay", 0) + after,
        Life = Span("life", new Range(.4f, .4f)),
        Size = Span("size", new Range(1, 1), scale),
        Grow = Values("grow", Ramp.One),
        Colors = part.Find("colour") is { } colours
            ? new ColorRamp([.. colours.Values.Select(word => readColor(colours.Row, word))]) : ColorRamp.White,
        Glow = One("glow", 0),
        Edge = Layer("edge", "dark"),
        Heart = Layer("heart", "light"),
    };

    /// <summary>
    /// No key means no layer. The key alone uses the usual tone, so "edge" is the same as "edge
    /// dark".
    /// </summary>
    Color? Layer(string key, string usual) => part.Find(key) is { } words ? readColor(words.Row, words.Values.FirstOrDefault(usual)) : null;

    /// <summary>"spark" names a picture of the effects folder, "interface/icons/coin" any drawing.</summary>
    string PictureAt(int index)
    {
        string name = index < part.Head.Count ? part.Head[index] : throw part.Row.Fault("the picture's name is missing");
        return name.Contains('/', StringComparison.Ordinal) ? name : PictureFolder + name;
    }

    float Count() => part.Head.Count > 0 ? part.Row.Number(part.Head[0], "how many") : throw part.Row.Fault("how many is missing");

    /// <summary>
    /// The key must be present, so callers check or supply a default first. The result has at least
    /// one number, which lets them read the first and last without a check.
    /// </summary>
    float[] Numbers(string key)
    {
        var (row, values) = part.Find(key)!.Value;
        if (values.Count == 0) throw row.Fault($"'{key}' needs a number");
        return [.. values.Select(word => row.Number(word, key))];
    }

    float One(string key, float usual) => part.Has(key) ? Numbers(key)[0] : usual;

    /// <summary>
    /// One number gives a fixed value, "speed 3" being 3 to 3; of more than two, the first and last
    /// count. The default is scaled too.
    /// </summary>
    Range Span(string key, Range usual, float by = 1)
    {
        if (!part.Has(key)) return new Range(usual.From * by, usual.To * by);
        float[] numbers = Numbers(key);
        return new Range(numbers[0] * by, numbers[^1] * by);
    }

    /// <summary>
    /// One number serves for both axes: "disc 2" spreads 2 by 2.
    /// </summary>
    Vector2 Pair(string key)
    {
        float[] numbers = Numbers(key);
        return new Vector2(numbers[0], numbers[^1]);
    }

    /// <summary>
    /// All the numbers become evenly spread stops, and none is scaled.
    /// </summary>
    Ramp Values(string key, Ramp usual) => part.Has(key) ? new Ramp(Numbers(key)) : usual;
}
