using Thornvale.Engine.Drawing;

namespace Thornvale.Engine.Figures;

/// <summary>The parsed contents of a figure file, shared by all its instances.</summary>
public sealed class FigureData
{
    internal const int All = 0, Body = 1;

    /// <summary>An invisible figure that still plays every motion.</summary>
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
    public float Unit { get; internal init; } = Rendering.UnitSize;

    /// <summary>The drawing around the feet, in its own units.</summary>
    public Area Frame { get; internal init; }

    /// <summary>The rest position of the eyes from the feet, y up; the centre if the figure has no eyes.</summary>
    public Vector2 Eyes => BlinkChoice >= 0
        ? Joints[Choices[BlinkChoice].Joints[0]].Pivot * new Vector2(1, -1)
        : Frame.Center;

    public IEnumerable<Motion> Motions => motions.Values;
    public IEnumerable<string> Skins => Wardrobe.Keys;

    public bool HasSkin(string name) => Wardrobe.ContainsKey(name);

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

    /// <summary>The default skins.</summary>
    internal string[] DefaultSkins { get; init; } = [];

    internal static FigureData Blank(string name) => new(name, [new Joint("all", -1, default, default, null)], []);

    public bool Has(string motion) => motions.ContainsKey(motion);

    /// <summary>
    /// Returns the named motion, else the closest match ("Attack" for "Attack_2"), else a default motion that raises the events the rules
    /// wait for.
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

/// <summary>A piece that rotates about its pivot, or an invisible handle for several pieces.</summary>
/// <param name="Offset">From the parent's pivot to its own, y down.</param>
/// <param name="Picture">Null for a handle.</param>
sealed record Joint(string Name, int Parent, Vector2 Pivot, Vector2 Offset, string? Picture)
{
    /// <summary>The clockwise rotation in degrees that aligns a replacement picture with the original.</summary>
    public float PictureTurn { get; init; }

    public bool IsHidden { get; init; }

    /// <summary>Stays on the ground under the figure, like a shadow.</summary>
    public bool IsFixed { get; init; }
}

/// <summary>Alternative pieces of which one is visible, such as eyes or mouths.</summary>
/// <param name="Name">The common prefix of their names.</param>
sealed record Choice(string Name, string[] Words, int[] Joints, int Default);

/// <summary>
/// Inverse kinematics that keeps the end of a limb in place while the body moves. The handle joint moves the target; its alpha is the
/// weight, and 0 leaves the limb to its own rotations.
/// </summary>
/// <param name="Lower">The shin, or -1 for a limb of one piece.</param>
/// <param name="Sole">The target's position in the drawing.</param>
sealed record Foot(int Handle, int Upper, int Lower, Vector2 Sole);

/// <summary>Secondary motion for ears, tails and cloaks.</summary>
/// <param name="Toward">The rest direction from the pivot, in degrees clockwise from the right.</param>
/// <param name="Rate">Oscillations per second.</param>
/// <param name="Share">The share of a movement by which it lags.</param>
sealed record Lag(int Joint, float Toward, float Rate, float Share);

/// <summary>A cyclic change that is added to every motion.</summary>
sealed record Breath(float Seconds, Change[] Changes);

/// <summary>A target that code can aim the figure at. The joints share the rotation.</summary>
/// <param name="Rest">The target's default position, y up.</param>
sealed record Aim((int Joint, float Share)[] Joints, Vector2 Rest);

/// <summary>A named anchor on a joint, relative to its pivot, y down.</summary>
readonly record struct Spot(int Joint, Vector2 Offset);

sealed record Skin(string Name, SkinPiece[] Pieces);

/// <param name="Wash">A colour blended over the piece; its alpha is the strength.</param>
sealed record SkinPiece(int Joint, string? Picture, float PictureTurn, Color Tint, Color Wash, bool? Shows, Change[] Changes);
