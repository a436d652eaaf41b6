using Thornvale.Engine.Drawing;

namespace Thornvale.Engine.Figures;

/// <summary>A figure as its file describes it, shared by all who look like that.</summary>
public sealed class FigureData
{
    internal const int All = 0, Body = 1;

    /// <summary>Looks like nothing, and yet plays everything.</summary>
    public static readonly FigureData Nobody = Blank("nobody");

    readonly Dictionary<string, int> joints;
    readonly Dictionary<string, Motion> motions;
    readonly Dictionary<string, Motion> standIns = [];

    internal FigureData(string name, Joint[] joints, Dictionary<string, Motion> motions)
    {
        Name = name;
        Joints = joints;
        this.joints = joints.Select((joint, i) => (joint.Name, i)).ToDictionary();
        this.motions = motions;
    }

    public string Name { get; }

    /// <summary>World units for one unit of the drawing.</summary>
    public float Unit { get; internal init; } = Scenery.UnitSize;

    /// <summary>Left, bottom, right and top of the drawing around the feet, y up, in its own units.</summary>
    public Vector4 Frame { get; internal init; }

    /// <summary>Where its eyes are at rest, seen from the feet, y up; the middle of a figure without any.</summary>
    public Vector2 Eyes => BlinkChoice >= 0
        ? Joints[Choices[BlinkChoice].Joints[0]].Pivot * new Vector2(1, -1)
        : new Vector2(Frame.X + Frame.Z, Frame.Y + Frame.W) / 2;

    public IEnumerable<Motion> Motions => motions.Values;
    public IEnumerable<string> Skins => Wardrobe.Keys;

    /// <summary>Parents before their children.</summary>
    internal Joint[] Joints { get; }

    /// <summary>Joints with a picture from back to front.</summary>
    internal int[] Painted { get; init; } = [];

    internal Choice[] Choices { get; init; } = [];
    internal Foot[] Feet { get; init; } = [];
    internal Lag[] Lags { get; init; } = [];
    internal Breath[] Breaths { get; init; } = [];
    internal int BlinkChoice { get; init; } = -1;
    internal int BlinkVariant { get; init; }
    internal Change[] Rest { get; init; } = [];
    internal Dictionary<string, Aim> Aims { get; init; } = [];
    internal Dictionary<string, Spot> Spots { get; init; } = [];
    internal Dictionary<string, Skin> Wardrobe { get; init; } = [];

    /// <summary>The skins that it wears while nobody chooses others.</summary>
    internal string[] Usual { get; init; } = [];

    internal static FigureData Blank(string name) => new(name, [new Joint("all", -1, default, default, null)], []);

    public bool Has(string motion) => motions.ContainsKey(motion);

    /// <summary>
    /// The motion of that name; without one the nearest kin ("Attack_2" may be served by "Attack"), without that a plain one
    /// that raises the events which rules wait for.
    /// </summary>
    public Motion Find(string name)
    {
        if (motions.TryGetValue(name, out var found) || standIns.TryGetValue(name, out found)) return found;
        return standIns[name] = FindKin(name) ?? DefaultMotion.For(name);
    }

    internal int IndexOf(string joint) => joints.GetValueOrDefault(joint, -1);

    Motion? FindKin(string name)
    {
        string stem = name;
        while (stem.LastIndexOf('_') is > 0 and var end)
        {
            stem = stem[..end];
            if (motions.TryGetValue(stem, out var kin) || motions.TryGetValue(stem + "_1", out kin)) return kin;
        }
        return motions.GetValueOrDefault(name + "_1");
    }

    public override string ToString() => Name;
}

/// <summary>A piece that turns about its pivot, or an unseen handle of several.</summary>
/// <param name="Offset">From the parent's pivot to its own, y down.</param>
/// <param name="Picture">Null for a handle.</param>
sealed record Joint(string Name, int Parent, Vector2 Pivot, Vector2 Offset, string? Picture)
{
    /// <summary>Clockwise degrees by which a picture put in this place is turned to lie as the drawn one did.</summary>
    public float PictureTurn { get; init; }

    public bool IsHidden { get; init; }

    /// <summary>Stays on the ground under the figure, like a shadow.</summary>
    public bool IsFixed { get; init; }
}

/// <summary>Eyes or mouths: pieces of which one is seen.</summary>
/// <param name="Name">What the pieces' names begin with.</param>
sealed record Choice(string Name, string[] Words, int[] Joints, int Default);

/// <summary>
/// Keeps the end of a limb where it stands while the body moves. Its own joint moves the place; the alpha of that joint says how
/// firmly it stands, 0 leaves the limb to its own turns.
/// </summary>
/// <param name="Lower">The shin, or -1 for a limb of one piece.</param>
/// <param name="Sole">Where it stands in the drawing.</param>
sealed record Foot(int Handle, int Upper, int Lower, Vector2 Sole);

/// <summary>A loose piece that comes late: ears, tails, cloaks.</summary>
/// <param name="Toward">Where it points from its pivot at rest, in degrees clockwise from the right.</param>
/// <param name="Rate">Swings a second.</param>
/// <param name="Share">How much of a movement it stays behind.</param>
sealed record Lag(int Joint, float Toward, float Rate, float Share);

/// <summary>Changes that come and go in their own time under every motion.</summary>
sealed record Breath(float Seconds, Change[] Changes);

/// <summary>A point at which code may let the figure aim: these joints share the turn.</summary>
/// <param name="Rest">Where it is while nobody aims, y up.</param>
sealed record Aim((int Joint, float Share)[] Joints, Vector2 Rest);

/// <summary>A named place on a joint, from its pivot, y down.</summary>
readonly record struct Spot(int Joint, Vector2 Offset);

sealed record Skin(string Name, SkinPiece[] Pieces);

/// <param name="Wash">A colour mixed over the piece; its alpha is the share.</param>
sealed record SkinPiece(int Joint, string? Picture, float PictureTurn, Color Tint, Color Wash, bool? Shows, Change[] Changes);
