/*
 * Reads where an element sits from its attributes and applies that to a Rect. Spell and Override
 * work on raw attributes beforehand: one expands short forms, the other lets a place of use
 * replace the placement of a piece. The constructor then parses each axis into a Side, and Apply
 * turns the sides into anchors and offsets. Apply looks at the arranger and content of the Rect,
 * so the components must already be on the object.
 */
using System.Globalization;
using Thornvale.Engine.Objects;

namespace Thornvale.Engine.Screens.Xml;

/// <summary>
/// The placement of an element. Each axis has distances to the parent's edges, a length, or both; a missing length comes from the content.
/// </summary>
sealed record Placement
{
    /// <summary>
    /// A distance in units, or a share of the parent: "25%" becomes distance 0 and share .25.
    /// </summary>
    readonly record struct Edge(float Distance, float? Share);

    /// <summary>
    /// Near is left or bottom, Far is right or top. Shift moves an element that has neither edge
    /// away from the parent's centre.
    /// </summary>
    readonly record struct Side(Edge? Near, Edge? Far, float? Length, float Shift);

    /// <summary>
    /// The order within a row is near, far, length, shift; ReadSide and Override rely on it.
    /// </summary>
    static readonly string[][] Names = [["left", "right", "width", "x"], ["bottom", "top", "height", "y"]];

    readonly Side horizontal, vertical;
    readonly Vector2? pivot;
    readonly Vector3 scale = Vector3.One;
    readonly float turn;

    public Placement(Node node, Action<string> complain)
    {
        (horizontal, vertical) = (ReadSide(Names[0]), ReadSide(Names[1]));
        if (node["pivot"] is { } text) pivot = Vector(text, "pivot", complain);
        if (node["scale"] is { } size) scale = new Vector3(Vector(size, "scale", complain), 1);
        turn = Read(node, "turn", complain) ?? 0;

        Side ReadSide(string[] names) =>
            new(ReadEdge(node, names[0], complain), ReadEdge(node, names[1], complain), Read(node, names[2], complain), Read(node, names[3], complain) ?? 0);
    }

    /// <summary>Null if it comes from the content or the parent.</summary>
    public float? Width => horizontal.Length;

    public static bool IsPlacement(string attribute) =>
        attribute is "left" or "right" or "width" or "x" or "bottom" or "top" or "height" or "y" or "pivot" or "scale" or "turn";

    /// <summary>Expands the short forms: size="w h", at="left top", fill="distance" or fill="left top right bottom".</summary>
    public static void Spell(Attributes attributes)
    {
        // Take removes the short form, and Suggest leaves a long form that is already there
        // untouched. A single number serves both axes, because the first and the last part are
        // then the same.
        if (attributes.Take("size") is { } size)
        {
            string[] parts = Split(size);
            attributes.Suggest("width", parts[0]);
            attributes.Suggest("height", parts[^1]);
        }
        if (attributes.Take("at") is { } at)
        {
            string[] parts = Split(at);
            attributes.Suggest("left", parts[0]);
            attributes.Suggest("top", parts[^1]);
        }
        // "10" gives 10 on all sides, and "10 20" gives 10 left and right, 20 at top and bottom.
        // Edges already set, also by "at" above, stay.
        if (attributes.Take("fill") is { } fill)
        {
            string[] parts = Split(fill);
            attributes.Suggest("left", parts[0]);
            attributes.Suggest("top", parts.Length > 1 ? parts[1] : parts[0]);
            attributes.Suggest("right", parts.Length > 2 ? parts[2] : parts[0]);
            attributes.Suggest("bottom", parts[^1]);
        }
    }

    /// <summary>Removes the attributes that an overriding placement contradicts.</summary>
    public static void Override(Attributes own, Attributes by)
    {
        foreach (string[] names in Names)
        {
            string near = names[0], far = names[1], length = names[2], shift = names[3];
            // Moving an axis discards its old edges and shift but keeps its length, unless both
            // edges are new.
            bool isMoved = by.Has(near) || by.Has(far) || by.Has(shift);
            // Must be read before the edges are taken away. A new width over left="0" right="0"
            // would otherwise have no effect, because two edges outrank a length; over a lone left
            // edge it changes only the width.
            bool wasStretched = own.Has(near) && own.Has(far);
            if (by.Has(near) && by.Has(far)) own.Take(length);
            if (!isMoved && !(by.Has(length) && wasStretched)) continue;
            own.Take(near);
            own.Take(far);
            own.Take(shift);
        }
    }

    public void Apply(Rect rect, bool isArranged)
    {
        var fit = Fit.None;
        Vector2 from = new(.5f), to = new(.5f), low = Vector2.Zero, high = Vector2.Zero, hold = new(.5f);
        var length = Vector2.Zero;
        // True if nothing in the element could determine its size. Such an element fills its
        // parent along an axis without a length, unless a layout arranges it.
        bool hasFill = rect.Arranger is null && rect.Content is null;
        for (int axis = 0; axis < 2; axis++)
        {
            var side = axis == 0 ? horizontal : vertical;
            bool isStretched = side is { Near: not null, Far: not null } || side.Length is null && hasFill && !isArranged;
            if (isStretched)
            {
                // A missing edge counts as distance 0, so left="10" alone reaches from 10 to the
                // parent's right edge.
                Edge near = side.Near ?? default, far = side.Far ?? default;
                from[axis] = near.Share ?? 0;
                to[axis] = 1 - (far.Share ?? 0);
                low[axis] = near.Distance;
                // Offsets count to the right and upwards from the anchors, so left="10" right="20"
                // becomes 10 and -20. Length and shift play no part here.
                high[axis] = -far.Distance;
                continue;
            }

            length[axis] = side.Length ?? 0;
            if (side.Length is null && !hasFill)
            {
                // A picture brings a known size; other content is measured later through the fit
                // flag, with length 0 until then.
                if (rect.Content is Image { Picture: { } picture }) length[axis] = picture.Size[axis];
                else fit |= axis == 0 ? Fit.Width : Fit.Height;
            }
            // An element that fits its content grows away from its anchored edge.
            bool isFitted = (fit & (axis == 0 ? Fit.Width : Fit.Height)) != 0;
            if (side.Near is { } start)
            {
                from[axis] = to[axis] = start.Share ?? 0;
                low[axis] = start.Distance;
                if (isFitted) hold[axis] = 0;
            }
            else if (side.Far is { } end)
            {
                from[axis] = to[axis] = 1 - (end.Share ?? 0);
                // With right="10" width="100" both anchors are at 1 and the offsets are -110 and
                // -10.
                low[axis] = -end.Distance - length[axis];
                if (isFitted) hold[axis] = 1;
            }
            else
            {
                // With x="5" width="100" the offsets from the centre are -45 and 55.
                low[axis] = side.Shift - length[axis] / 2;
            }
            high[axis] = low[axis] + length[axis];
        }

        rect.Pivot = pivot ?? hold;
        rect.Stretch(from, to, low, high);
        if (fit != Fit.None) rect.Fit = fit;
        if (scale != Vector3.One) rect.Object.Scale = scale;
        if (turn != 0) rect.Object.Rotation = Turn.FromAngles(0, 0, turn);
    }

    static Edge? ReadEdge(Node node, string name, Action<string> complain)
    {
        if (node[name] is not { } text) return null;
        // A percentage that cannot be parsed falls through to Read, which reports it.
        if (text.EndsWith('%') && float.TryParse(text.AsSpan(0, text.Length - 1), CultureInfo.InvariantCulture, out float percent)) return new Edge(0, percent / 100);
        return Read(node, name, complain) is { } distance ? new Edge(distance, null) : null;
    }

    static float? Read(Node node, string name, Action<string> complain)
    {
        if (node[name] is not { } text) return null;
        if (float.TryParse(text, CultureInfo.InvariantCulture, out float value)) return value;
        complain($"{name}=\"{text}\" must be a number");
        return null;
    }

    /// <summary>
    /// One number serves for both components. Unreadable text is reported and gives 1 for both.
    /// </summary>
    static Vector2 Vector(string text, string name, Action<string> complain)
    {
        string[] parts = Split(text);
        if (float.TryParse(parts[0], CultureInfo.InvariantCulture, out float x) && float.TryParse(parts[^1], CultureInfo.InvariantCulture, out float y)) return new Vector2(x, y);
        complain($"{name}=\"{text}\" must be one or two numbers");
        return Vector2.One;
    }

    static string[] Split(string text)
    {
        string[] parts = text.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        // Callers take the first and the last part without checking, so blank text must still
        // yield one.
        return parts.Length > 0 ? parts : ["0"];
    }
}
