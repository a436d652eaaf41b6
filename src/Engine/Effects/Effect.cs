using Thornvale.Engine.Drawing;
using Thornvale.Engine.Figures;

namespace Thornvale.Engine.Effects;

/// <summary>
/// Plays an effect file: light, smoke, slashes and trails. It restarts whenever it is enabled. An effect is a tree of objects with one such
/// component each; settings of a parent apply to its children.
/// </summary>
public sealed class Effect : Visual
{
    /// <summary>The sorting layer on the ground, below all units.</summary>
    public const int GroundLayer = -1;

    const float LongestStep = 1f / 30, MaxMissed = .5f;

    readonly List<Effect> family = [];
    Part[] parts = [];
    Effect? above;
    Chance chance;
    float longestLife;
    float age;
    double played;
    double stopped = double.MaxValue;
    float nearness = EffectNode.DefaultNearness;
    bool isOnGround;
    bool isOver; // nothing is left, and nothing will come before it restarts

    /// <summary>The emission time of one cycle in seconds.</summary>
    public float Length { get; set; } = .1f;

    public bool Loops { get; set; }

    /// <summary>Overrides the lifetime of everything emitted; 0 uses the file's values.</summary>
    public float Life { get; set; }

    /// <summary>Multiplies all sizes and distances around each object's own place.</summary>
    public float Size { get; set; } = 1;

    public Color Tint { get; set; } = Color.White;

    public float Alpha
    {
        get => Tint.A;
        set => Tint = Tint.WithAlpha(value);
    }

    /// <summary>The playback speed; 1 is normal.</summary>
    public float Pace { get; set; } = 1;

    public bool UsesRealTime { get; set; }

    public bool SortsByDepth { get; set; } = true;

    /// <summary>Overrides the angles of its arcs, in degrees counter-clockwise from forward.</summary>
    public Vector2? Sector
    {
        get => field;
        set
        {
            field = value;
            foreach (var part in parts)
                if (part is Arc arc) arc.Sector = value;
            for (int i = 0; i < Object.Children.Count; i++)
                if (Object.Children[i].Get<Effect>() is { } below) below.Sector = value;
        }
    }

    /// <summary>True while it emits or has live particles.</summary>
    public bool IsPlaying
    {
        get
        {
            double end = Loops ? stopped : Math.Min(stopped, played + Length / Pace);
            return IsRunning && Now < end + MathF.Max(Life, longestLife) / Pace;
        }
    }

    double Now => UsesRealTime ? Object.Loop.Time.RealTotal : Object.Loop.Time.Total;

    /// <summary>Restarts the effect and removes live particles.</summary>
    public void Play()
    {
        foreach (var each in Family()) each.Restart();
    }

    /// <summary>Stops emitting and lets live particles finish.</summary>
    public void StopEmitting()
    {
        foreach (var each in Family()) each.stopped = Math.Min(each.stopped, each.Now);
    }

    /// <summary>Stops and removes all particles at once.</summary>
    public void Stop()
    {
        foreach (var each in Family())
        {
            each.stopped = double.MinValue;
            each.Clear();
        }
    }

    /// <param name="node">The node that this component draws; null for the root.</param>
    internal void SetUp(EffectData data, EffectNode? node)
    {
        var shown = node is null ? data.Nodes.SelectMany(static each => each.Parts) : node.Parts;
        longestLife = shown.Select(static part => part.Life.To + part.Delay).DefaultIfEmpty().Max();
        (Length, Loops) = (data.Seconds, data.Loops);
        if (node is null) return;

        parts = [.. node.Parts.Select(static part => part.Start()).OfType<Part>()];
        (isOnGround, nearness) = (node.IsOnGround, node.Nearness);
        Layer = Rendering.EffectLayer;
        if (isOnGround) SortingLayer = GroundLayer;
    }

    protected override void Enabled()
    {
        base.Enabled();
        above = Object.Parent?.GetInParents<Effect>();
        Object.Loop.Effects.Add(this);
        Restart();
    }

    protected override void Disabled()
    {
        base.Disabled();
        Object.Loop.Effects.Remove(this);
        Clear();
    }

    internal void Sort()
    {
        if (SortsByDepth) Order = Facing.OrderOf(Object.WorldPosition.Z - nearness);
    }

    protected internal override void Draw(DrawList list, Camera camera)
    {
        if (parts.Length == 0 || isOver) return;
        float size = 1, pace = 1;
        var tint = Color.White;
        for (var each = this; each is not null; each = each.above)
        {
            size *= each.Size;
            pace *= each.Pace;
            tint *= each.Tint;
        }
        var space = isOnGround ? OnGround(Object.World, size) : Facing.Along(Object.World, camera, size);
        Advance(space, pace);
        var paint = new Paint(tint);
        foreach (var part in parts) part.Draw(list, space, paint);
    }

    void Restart()
    {
        Clear();
        age = 0;
        isOver = false;
        played = Now - 1.0 / Loop.FramesPerSecond; // the first picture already shows something
        stopped = double.MaxValue;
        chance = new Chance((uint)Dice.Looks.Next(int.MaxValue));
    }

    void Clear()
    {
        foreach (var part in parts) part.Clear();
    }

    /// <summary>Advances to the current time. An effect that is not drawn is not simulated.</summary>
    void Advance(in EffectSpace space, float pace)
    {
        float missed = (float)(Now - played) * pace - age;
        if (missed > MaxMissed)
        {
            age += missed - MaxMissed;
            missed = MaxMissed;
        }
        while (missed > 1e-5f)
        {
            float step = MathF.Min(missed, LongestStep);
            missed -= step;
            bool isEmitting = Now - missed / pace <= stopped && (Loops || age <= Length);
            var clock = new EffectClock(age, age + step, Length, isEmitting, Loops) { Life = Life };
            age += step;
            isOver = !isEmitting;
            foreach (var part in parts)
            {
                part.Step(clock, space, ref chance);
                isOver &= !part.IsAlive;
            }
        }
    }

    static EffectSpace OnGround(in Matrix4x4 world, float size) => new(
        world.Translation, new Vector3(world.M11, world.M12, world.M13) * size, new Vector3(world.M31, world.M32, world.M33) * size, -Vector3.UnitY);

    List<Effect> Family()
    {
        family.Clear();
        Object.GetAllBelow(family, includeInactive: true);
        return family;
    }
}
