/*
 * Keeps what an SVG gradient element says and makes a Skia shader from it for each shape that is
 * painted. The constructor reads the stops, the transformation and the units once. ToShader reads
 * the coordinates each time, so a malformed one is noticed only when a shape uses the gradient.
 */
using System.Xml.Linq;
using SkiaSharp;

namespace Thornvale.Engine.Raylib.Art;

/// <summary>A linear or radial SVG gradient.</summary>
sealed class Gradient
{
    readonly XElement element;
    readonly SKColor[] colours;
    /// <summary>
    /// Runs parallel to colours: the same index is the same stop.
    /// </summary>
    readonly float[] places;
    readonly SKMatrix transform;
    readonly bool isInBox;
    readonly SKShaderTileMode beyond;

    public Gradient(XElement element)
    {
        this.element = element;
        var stops = element.Elements().Where(child => child.Name.LocalName == "stop").ToList();
        if (stops.Count == 0) throw Values.Fault(element, "a gradient needs <stop>s");
        colours = [.. stops.Select(ColourOf)];
        places = [.. stops.Select(stop => Values.Number(stop.Attribute("offset")))];
        transform = Values.Transform(element.Attribute("gradientTransform"));
        // Bounding-box units are SVG's default, so only the explicit other value turns them off.
        isInBox = (string?)element.Attribute("gradientUnits") != "userSpaceOnUse";
        beyond = (string?)element.Attribute("spreadMethod") switch
        {
            "reflect" => SKShaderTileMode.Mirror,
            "repeat" => SKShaderTileMode.Repeat,
            _ => SKShaderTileMode.Clamp,
        };
    }

    /// <param name="box">The bounds of the painted shape, for gradients in bounding-box units.</param>
    public SKShader ToShader(SKRect box)
    {
        // Stretches the unit square over the box, after the gradient's own transformation. With a
        // box 40 wide and 20 high at (10, 5), the point (.5, .5) lands on (30, 15).
        var place = isInBox ? new SKMatrix(box.Width, 0, box.Left, 0, box.Height, box.Top, 0, 0, 1).PreConcat(transform) : transform;
        if (element.Name.LocalName == "linearGradient")
            return SKShader.CreateLinearGradient(new SKPoint(At("x1", 0), At("y1", 0)), new SKPoint(At("x2", 1), At("y2", 0)), colours, places, beyond, place);

        var middle = new SKPoint(At("cx", .5f), At("cy", .5f));
        // A missing focus falls on the centre, which selects the plain radial shader below.
        var focus = new SKPoint(At("fx", middle.X), At("fy", middle.Y));
        float radius = At("r", .5f);
        return focus == middle
            ? SKShader.CreateRadialGradient(middle, radius, colours, places, beyond, place)
            : SKShader.CreateTwoPointConicalGradient(focus, 0, middle, radius, colours, places, beyond, place);
    }

    float At(string name, float otherwise) => Values.Number(element.Attribute(name), otherwise);

    static SKColor ColourOf(XElement stop)
    {
        var colour = Values.Colour(stop, (string?)stop.Attribute("stop-color") ?? "#000000");
        // Multiplies the stop's opacity into the alpha that the colour already has, and rounds: an
        // opaque colour at .5 gets 128.
        return colour.WithAlpha((byte)(Math.Clamp(Values.Number(stop.Attribute("stop-opacity"), 1), 0, 1) * colour.Alpha + .5f));
    }
}
