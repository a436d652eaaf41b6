using Thornvale.Engine.Drawing;
using Thornvale.Engine.Figures;
using Thornvale.Engine.Objects;

namespace Thornvale.Engine.Effects;

/// <summary>An effect as its file describes it.</summary>
/// <param name="Seconds">How long it emits.</param>
sealed record EffectData(string Name, float Seconds, bool Loops, EffectNode[] Nodes, EffectLeader[] Leaders);

/// <summary>Parts that move together; each becomes an object below the effect's own, or below another node.</summary>
sealed record EffectNode(string Name, string? Parent, Vector3 Position, bool IsOnGround, PartData[] Parts)
{
    /// <summary>Effects stand a little before what they hit.</summary>
    public const float UsualNearness = .3f;

    /// <summary>How much nearer to the eye than its place it is sorted.</summary>
    public float Nearness { get; init; } = UsualNearness;
}

/// <summary>A component of the game on the effect or on one of its nodes. Its fields take the nodes of the same name.</summary>
sealed record EffectLeader(string? Node, string Class, (string Name, string Value)[] Settings);

/// <summary>One kind of thing that an effect shows. Lengths are world units; in the effect's space x points forward and y up.</summary>
abstract record PartData
{
    public required string Picture { get; init; }
    public Vector2 At { get; init; }
    public float Delay { get; init; }
    public Range Life { get; init; } = new(.5f, .5f);
    public Range Size { get; init; } = new(1, 1);
    public Ramp Grow { get; init; } = Ramp.One;
    public ColorRamp Colors { get; init; } = ColorRamp.White;

    /// <summary>1 is light, which only adds to what is behind it; 0 is paper.</summary>
    public float Glow { get; init; }

    /// <summary>Like all that is cut from paper it may have an outline and a light heart: they read on sand and snow, where light doesn't.</summary>
    public Color? Edge { get; init; }

    /// <inheritdoc cref="Edge"/>
    public Color? Heart { get; init; }

    /// <summary>Null for what code leads, such as lines between points.</summary>
    public abstract Part? Start();
}

readonly record struct Range(float From, float To)
{
    public float Pick(ref Chance chance) => From + (To - From) * chance.Next();
}

/// <summary>Chance for looks, quick and without a lock: one for each effect.</summary>
struct Chance(uint seed)
{
    uint state = seed | 1;

    /// <summary>From 0 to 1.</summary>
    public float Next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (state >> 8) / (float)(1 << 24);
    }
}

/// <summary>A line whose points code sets; size is its width.</summary>
sealed record LineData : PartData
{
    public float Jitter { get; init; }

    public override Part? Start() => null;

    public void SetUp(LineStrip line)
    {
        (line.PictureName, line.Width, line.Jitter, line.Glow) = (Picture, Size.To, Jitter, Glow);
        (line.Taper, line.Colors) = (Grow, Colors);
    }
}

/// <summary>A single picture that code stretches and colours, lying on the ground or standing; size is its height.</summary>
sealed record SheetData : PartData
{
    public bool IsFlat { get; init; }

    public override Part? Start() => null;

    public void SetUp(SceneObject node)
    {
        var sprite = node.Add<Sprite>();
        sprite.Picture = Loop.Current.Scenery.Pictures.Get(Picture);
        sprite.UnitSize = Size.To / sprite.Picture.Size.Y;
        sprite.Paint = new Paint(Colors.At(0)) { Glow = Glow };
        if (!IsFlat) return;
        node.Angles = new Vector3(90, 0, 0);
        sprite.SortingLayer = Effect.GroundLayer;
    }
}

/// <summary>A puppet, for what is more than light and smoke; size multiplies its own. It begins with the motion, if one is named.</summary>
sealed record PuppetData : PartData
{
    public string? Motion { get; init; }

    public override Part? Start() => null;

    public void SetUp(SceneObject node)
    {
        var figure = node.Add<Figure>().Show(Picture);
        figure.UnitSize = figure.Puppet.Data.Unit * Size.To;
        if (Motion is not null) node.Add<TriggerController>().Entry = Motion;
    }
}
