using Thornvale.Engine.Drawing;
using Thornvale.Engine.Figures;
using Thornvale.Engine.Objects;

namespace Thornvale.Engine.Effects;

/// <summary>The parsed contents of an effect file.</summary>
/// <param name="Seconds">The emission time.</param>
sealed record EffectData(string Name, float Seconds, bool Loops, EffectNode[] Nodes, EffectLeader[] Leaders);

/// <summary>Parts that move together. Each node becomes a child object of the effect or of another node.</summary>
sealed record EffectNode(string Name, string? Parent, Vector3 Position, bool IsOnGround, PartData[] Parts)
{
    /// <summary>Effects are sorted slightly in front of what they hit.</summary>
    public const float DefaultNearness = .3f;

    /// <summary>The sorting bias towards the camera.</summary>
    public float Nearness { get; init; } = DefaultNearness;
}

/// <summary>A game component attached to the effect or one of its nodes. Its fields are bound to the nodes of the same name.</summary>
sealed record EffectLeader(string? Node, string Class, (string Name, string Value)[] Settings);

/// <summary>One visual element of an effect. Lengths are world units; in the effect's space x points forward and y up.</summary>
abstract record PartData
{
    public required string Picture { get; init; }
    public Vector2 At { get; init; }
    public float Delay { get; init; }
    public Range Life { get; init; } = new(.5f, .5f);
    public Range Size { get; init; } = new(1, 1);
    public Ramp Grow { get; init; } = Ramp.One;
    public ColorRamp Colors { get; init; } = ColorRamp.White;

    /// <summary>From 0 (alpha blending) to 1 (additive blending).</summary>
    public float Glow { get; init; }

    /// <summary>An optional outline, which like the light core stays visible on sand and snow, where additive light does not.</summary>
    public Color? Edge { get; init; }

    /// <inheritdoc cref="Edge"/>
    public Color? Heart { get; init; }

    /// <summary>Returns null for parts that code drives, such as lines between points.</summary>
    public abstract Part? Start();
}

readonly record struct Range(float From, float To)
{
    public float Pick(ref Chance chance) => From + (To - From) * chance.Next();
}

/// <summary>A fast, lock-free random source for cosmetics. Each effect has its own.</summary>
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
        sprite.Picture = Loop.Current.Rendering.Pictures.Get(Picture);
        sprite.UnitSize = Size.To / sprite.Picture.Size.Y;
        sprite.Paint = new Paint(Colors.At(0)) { Glow = Glow };
        if (!IsFlat) return;
        node.Angles = new Vector3(90, 0, 0);
        sprite.SortingLayer = Effect.GroundLayer;
    }
}

/// <summary>An animated figure within an effect. Size multiplies its own; it starts with the named motion, if any.</summary>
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
