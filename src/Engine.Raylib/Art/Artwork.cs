/*
 * Reads an SVG text into a tree of nodes and paints that tree on a Skia canvas. Read first
 * collects the gradients and clip paths by their id, then builds the nodes with their inherited
 * styles. Draw walks the tree: DrawAll handles siblings and their shared clips, Draw handles one
 * node's transformation, clip and group opacity, and Paint fills and strokes a path. Names of
 * gradients and clip paths are looked up only while drawing, so a reference to a missing one
 * passes Read and throws a FormatException from Draw.
 */
using System.Xml;
using System.Xml.Linq;
using SkiaSharp;

namespace Thornvale.Engine.Raylib.Art;

/// <summary>
/// Parses and draws the SVG subset that the game's art uses: paths, shapes, groups, gradients, clip paths and opacity. Anything else is
/// rejected with its line number, so a drawing never renders differently here than in an editor. General SVG libraries were too slow:
/// seconds for a tree of clipped leaves.
/// </summary>
sealed class Artwork
{
    readonly Dictionary<string, Gradient> gradients = [];
    readonly Dictionary<string, Node> clips = [];
    readonly List<Node> nodes = [];

    Artwork() { }

    /// <summary>Parses an SVG. Throws a <see cref="FormatException"/> that names the line and the problem.</summary>
    public static Artwork Read(string text)
    {
        try
        {
            // The line numbers must be kept here, because Values.Fault reads them from the
            // elements and attributes.
            var root = XElement.Parse(text, LoadOptions.SetLineInfo);
            var drawing = new Artwork();
            // Definitions are gathered from every depth, wherever they stand in the document. If
            // two of the same kind share an id, the later one wins.
            foreach (var definition in root.Descendants()) drawing.Define(definition);
            foreach (var element in root.Elements())
                if (drawing.ReadNode(element, Style.Default.With(root)) is { } node) drawing.nodes.Add(node);
            return drawing;
        }
        catch (XmlException error)
        {
            throw new FormatException(error.Message, error);
        }
    }

    /// <param name="group">A top-level group to draw alone, even if hidden; null draws all visible groups.</param>
    public void Draw(SKCanvas canvas, string? group = null)
    {
        if (group is null)
        {
            DrawAll(canvas, nodes);
            return;
        }
        // Only DrawAll tests IsHidden, so going straight to Draw shows a hidden group. Hidden
        // nodes inside it stay hidden.
        var alone = nodes.Find(node => node.Id == group) ?? throw new FormatException($"it has no top-level group '{group}'");
        Draw(canvas, alone, MaskOf(alone));
    }

    void Define(XElement element)
    {
        if ((string?)element.Attribute("id") is not { } id) return;
        // A clip path starts from the default style instead of its surroundings, so its shapes are
        // opaque black unless they say otherwise. Stencil relies on their alpha.
        if (element.Name.LocalName is "linearGradient" or "radialGradient") gradients[id] = new Gradient(element);
        else if (element.Name.LocalName == "clipPath") clips[id] = ReadGroup(element, Style.Default);
    }

    Node? ReadNode(XElement element, Style above)
    {
        switch (element.Name.LocalName)
        {
            case "defs" or "clipPath" or "linearGradient" or "radialGradient" or "title" or "desc" or "metadata":
                // Null means that nothing is drawn in this place; ReadGroup and Read leave it out.
                // Gradients and clip paths have already been taken up by Define.
                return null;
            case "g":
                return ReadGroup(element, above.With(element));
            default:
                var style = above.With(element);
                // Throws for an element that is neither listed above nor a known shape.
                var path = ReadPath(element);
                path.FillType = style.IsEvenOdd ? SKPathFillType.EvenOdd : SKPathFillType.Winding;
                return new Node(element) { Path = path, Style = style };
        }
    }

    Node ReadGroup(XElement element, Style style) => new(element)
    {
        Children = [.. element.Elements().Select(child => ReadNode(child, style)).OfType<Node>()],
    };

    static SKPath ReadPath(XElement element)
    {
        using var path = new SKPathBuilder();
        switch (element.Name.LocalName)
        {
            case "path":
                return SKPath.ParseSvgPathData((string?)element.Attribute("d") ?? "") ?? throw Values.Fault(element, "the path's data isn't understood");
            case "rect":
                // Each radius falls back on the other: ry="4" alone gives 4 for both, and neither
                // gives square corners.
                float rx = Number("rx", Number("ry")), ry = Number("ry", rx);
                path.AddRoundRect(SKRect.Create(Number("x"), Number("y"), Number("width"), Number("height")), rx, ry);
                break;
            case "circle":
                path.AddCircle(Number("cx"), Number("cy"), Number("r"));
                break;
            case "ellipse":
                path.AddOval(new SKRect(Number("cx") - Number("rx"), Number("cy") - Number("ry"), Number("cx") + Number("rx"), Number("cy") + Number("ry")));
                break;
            case "line":
                path.MoveTo(Number("x1"), Number("y1"));
                path.LineTo(Number("x2"), Number("y2"));
                break;
            // Without points the element falls through to the default case and is rejected.
            case "polygon" or "polyline" when element.Attribute("points") is { } points:
                path.AddPoly([.. Values.Numbers(points).Chunk(2).Select(pair => new SKPoint(pair[0], pair[1]))], close: element.Name.LocalName == "polygon");
                break;
            default:
                throw Values.Fault(element, $"<{element.Name.LocalName}> can't be drawn; use paths, shapes, groups, gradients and clip paths");
        }
        return path.Detach();

        float Number(string name, float otherwise = 0) => Values.Number(element.Attribute(name), otherwise);
    }

    /// <summary>Consecutive children with the same clip path share one stencil, because drawings clip many strokes to one silhouette.</summary>
    void DrawAll(SKCanvas canvas, IReadOnlyList<Node> children)
    {
        // The inner loop moves i on to the end of the run, so this loop has no step of its own.
        for (int i = 0; i < children.Count;)
        {
            var mask = MaskOf(children[i]);
            // A run holds neighbours with the same clip name and no transformation. With A and B
            // clipped to "leaf", C clipped to "leaf" but moved, and D unclipped, the runs are A
            // and B, then C, then D. A clip path lies in the coordinates of the node that uses it,
            // so a moved node can't share one.
            int end = i + 1;
            while (end < children.Count && children[end].Clip == children[i].Clip && children[end].Transform.IsIdentity && children[i].Transform.IsIdentity) end++;
            // A clip path with a single child is left to Draw, which can often clip without a
            // layer.
            bool isStencilled = mask is { Children.Count: > 1 } && children[i].Transform.IsIdentity;
            if (isStencilled) SaveLayer(canvas, Node.BoundsOf(children.Take(new Range(i, end))));
            for (; i < end; i++)
                if (!children[i].IsHidden) Draw(canvas, children[i], isStencilled ? null : mask);
            if (!isStencilled) continue;
            // Must come before Restore, while the run's layer is still the one on top.
            Stencil(canvas, mask!);
            canvas.Restore();
        }
    }

    void Draw(SKCanvas canvas, Node node, Node? mask)
    {
        // Without a clip or transformation the canvas state stays as it is, so saving and
        // restoring it can be skipped.
        if (node.Path is { } alone && mask is null && node.Transform.IsIdentity)
        {
            Paint(canvas, node, alone);
            return;
        }

        int before = canvas.Save();
        // Has to precede the clip and the layers, whose shapes and bounds are given in the node's
        // own coordinates.
        canvas.Concat(node.Transform);
        // One untransformed shape can be clipped by the canvas itself, which spares the two layers
        // that a stencil needs. An empty clip path doesn't match and goes through Stencil, which
        // then erases the whole node.
        if (mask is { Children: [{ Path: { } shape, Transform.IsIdentity: true }] })
        {
            canvas.ClipPath(shape, antialias: true);
            mask = null;
        }
        if (mask is not null) SaveLayer(canvas, node.Bounds);
        if (node.Path is { } path)
        {
            Paint(canvas, node, path);
        }
        else
        {
            // The children are drawn together and faded once, so that one doesn't shine through
            // another where they overlap. A shape's opacity is left to Paint.
            if (node.Opacity < 1) SaveLayer(canvas, node.Bounds, node.Opacity);
            DrawAll(canvas, node.Children);
            if (node.Opacity < 1) canvas.Restore();
        }
        if (mask is not null) Stencil(canvas, mask);
        // Undoes the Save above and, if there is one, the layer for the mask.
        canvas.RestoreToCount(before);
    }

    /// <summary>Erases everything in the layer that lies outside the clip path.</summary>
    void Stencil(SKCanvas canvas, Node mask)
    {
        // DstIn multiplies what is already in the layer below by the alpha of this one when it is
        // restored. The caller must have opened a layer first, or the picture drawn so far would
        // be erased too. This layer gets no bounds, because it has to act on the area outside the
        // mask as well.
        using (var paint = new SKPaint { BlendMode = SKBlendMode.DstIn }) canvas.SaveLayer(paint);
        DrawAll(canvas, mask.Children);
        canvas.Restore();
    }

    /// <summary>
    /// Null means unclipped; a name that no clip path has is an error.
    /// </summary>
    Node? MaskOf(Node node) =>
        node.Clip is null ? null : clips.GetValueOrDefault(node.Clip) ?? throw Values.Fault(node.Element, $"there is no clip path '{node.Clip}'");

    void Paint(SKCanvas canvas, Node node, SKPath path)
    {
        var style = node.Style;
        // Skia draws a stroke of width 0 as a hairline, while in SVG it is invisible, hence the
        // test of the width.
        bool fills = style.Fill != "none", strokes = style.Stroke != "none" && style.StrokeWidth > 0;
        // A translucent shape needs its own layer, or it would be darker where stroke and fill overlap.
        bool isLayered = node.Opacity < 1 && fills && strokes;
        if (isLayered) SaveLayer(canvas, node.Bounds, node.Opacity);
        // The opacity is applied once, either by the layer or by the paint. A shape with only a
        // fill, opacity .5 and fill-opacity .5 is painted at .25, which gives alpha 64.
        float opacity = isLayered ? 1 : node.Opacity;
        if (fills)
        {
            using var paint = PaintOf(node, style.Fill, opacity * style.FillOpacity, path);
            canvas.DrawPath(path, paint);
        }
        if (strokes)
        {
            using var paint = PaintOf(node, style.Stroke, opacity * style.StrokeOpacity, path);
            paint.Style = SKPaintStyle.Stroke;
            paint.StrokeWidth = style.StrokeWidth;
            paint.StrokeCap = style.Cap;
            paint.StrokeJoin = style.Join;
            paint.StrokeMiter = style.Miter;
            // Skia takes only an even number of lengths. An odd list is repeated as SVG demands: 3
            // 1 2 becomes 3 1 2 3 1 2, so dashes and gaps swap in the second half.
            if (style.Dashes.Length > 0) paint.PathEffect = SKPathEffect.CreateDash(style.Dashes.Length % 2 == 0 ? style.Dashes : [.. style.Dashes, .. style.Dashes], 0);
            canvas.DrawPath(path, paint);
        }
        if (isLayered) canvas.Restore();
    }

    SKPaint PaintOf(Node node, string colour, float opacity, SKPath path)
    {
        // The cast cuts off decimals, so adding .5 rounds: .5 becomes 128. The caller disposes the
        // returned paint.
        byte alpha = (byte)(Math.Clamp(opacity, 0, 1) * 255 + .5f);
        if (Reference(colour) is not { } name)
        {
            var plain = Values.Colour(node.Element, colour);
            return new SKPaint { IsAntialias = true, Color = plain.WithAlpha((byte)(plain.Alpha * alpha / 255)) };
        }
        if (!gradients.TryGetValue(name, out var gradient)) throw Values.Fault(node.Element, $"there is no gradient '{name}'");
        // With a shader only the alpha of the paint's colour counts, so black doesn't tint the
        // gradient. TightBounds follows the curve itself, whereas Bounds may include control
        // points and would stretch the gradient.
        return new SKPaint { IsAntialias = true, Color = SKColors.Black.WithAlpha(alpha), Shader = gradient.ToShader(path.TightBounds) };
    }

    /// <summary>PERF: a layer as large as the canvas takes hundreds of times as long as a leaf.</summary>
    static void SaveLayer(SKCanvas canvas, SKRect bounds, float opacity = 1)
    {
        using var paint = new SKPaint { Color = SKColors.Black.WithAlpha((byte)(Math.Clamp(opacity, 0, 1) * 255 + .5f)) };
        canvas.SaveLayer(bounds, paint);
    }

    /// <summary>Extracts the name from "url(#name)".</summary>
    static string? Reference(string? text) => text is not null && text.StartsWith("url(#", StringComparison.Ordinal) ? text[5..^1] : null;

    /// <summary>A group with children, or a shape with a path.</summary>
    sealed class Node(XElement element)
    {
        public XElement Element { get; } = element;
        public string? Id { get; } = (string?)element.Attribute("id");
        public SKMatrix Transform { get; } = Values.Transform(element.Attribute("transform"));
        public float Opacity { get; } = Values.Number(element.Attribute("opacity"), 1);
        /// <summary>
        /// Holds the bare name: "url(#leaf)" gives "leaf". Other text, such as "none", gives null
        /// and leaves the node unclipped.
        /// </summary>
        public string? Clip { get; } = Reference((string?)element.Attribute("clip-path"));
        public bool IsHidden { get; } = (string?)element.Attribute("display") == "none";
        public IReadOnlyList<Node> Children { get; init; } = [];
        /// <summary>
        /// Null marks a group; Draw and Bounds choose their branch by it.
        /// </summary>
        public SKPath? Path { get; init; }
        public Style Style { get; init; } = Style.Default;

        /// <summary>Contains all that it draws, before its own transformation.</summary>
        public SKRect Bounds => Path is null ? BoundsOf(Children) : SKRect.Inflate(Path.Bounds, Style.Reach, Style.Reach);

        /// <summary>
        /// Maps each node through its transformation, so the result is in the parent's coordinates.
        /// Clips are ignored, so it can be larger than what is seen. DefaultIfEmpty gives an empty
        /// rectangle for no nodes, where Aggregate would throw.
        /// </summary>
        public static SKRect BoundsOf(IEnumerable<Node> nodes) =>
            nodes.Select(static node => node.Transform.MapRect(node.Bounds)).DefaultIfEmpty().Aggregate(SKRect.Union);
    }
}
