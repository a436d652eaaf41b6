using Thornvale.Engine.Drawing;
using Thornvale.Engine.Timing;

namespace Thornvale.Engine.Figures;

/// <summary>
/// A figure in the world. It stands at its object's origin, looks right and is billboarded. A negative x scale makes it look left.
/// </summary>
public sealed class Figure : Visual
{
    /// <summary>In world units.</summary>
    const float RimWidth = .045f;

    const int RimCopies = 6;

    Vector3 lastPosition;

    public Puppet Puppet { get; } = new(FigureData.Nobody);

    /// <summary>Multiplied with the figure's colours.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>A colour laid over the figure; its alpha is the strength.</summary>
    public Color Flash { get; set; } = Color.Clear;

    public float Grey { get; set; }

    /// <inheritdoc cref="Paint.Glow"/>
    public float Glow { get; set; }

    /// <summary>An outline around the whole figure, for figures without a shadow of their own.</summary>
    public Color? Rim { get; set; }

    /// <summary>World units per unit of the drawing; null uses the figure's own.</summary>
    public float? UnitSize { get; set; }

    /// <summary>Nearer figures are drawn over farther ones.</summary>
    public bool SortsByDepth { get; set; } = true;

    /// <summary>It is sorted as if it stood this much farther back.</summary>
    public float DepthBias { get; set; }

    /// <summary>Resets the animation when disabled. Otherwise it resumes where it was.</summary>
    public bool StopsWhenDisabled { get; set; } = true;

    public string? Playing => Puppet.Playing;

    public float Speed
    {
        get => Puppet.Speed;
        set => Puppet.Speed = value;
    }

    public float Progress => Puppet.Progress;

    public Callbacks Started
    {
        get => Puppet.Started;
        set => Puppet.Started = value;
    }

    public Callbacks Completed
    {
        get => Puppet.Completed;
        set => Puppet.Completed = value;
    }

    public Callbacks<string> Fired
    {
        get => Puppet.Fired;
        set => Puppet.Fired = value;
    }

    float Unit => UnitSize ?? Puppet.Data.Unit;

    /// <summary>Loads the pictures and motions of a figure file. Listeners are kept.</summary>
    public Figure Show(string figure)
    {
        Puppet.Become(Object.Loop.Figures.Get(figure));
        return this;
    }

    public void Play(string motion, bool loop = false, float speed = 1) => Puppet.Play(motion, loop, speed);

    /// <summary>The position of a bone or anchor in the object's space, as seen by a level camera.</summary>
    public Vector3 PointOf(string name) => new(Puppet.PointOf(name) * Unit, 0);

    /// <inheritdoc cref="Puppet.Steer"/>
    /// <param name="at">In the object's space.</param>
    public void Steer(string bone, Vector2? at) => Puppet.Steer(bone, at / Unit);

    /// <summary>The world position at which a bone or anchor appears to this camera.</summary>
    public Vector3 WorldPointOf(string name, Camera camera) => Vector3.Transform(PointOf(name), Facing.Turn(Object.World, camera));

    protected override void Enabled()
    {
        base.Enabled();
        lastPosition = Object.WorldPosition;
        Object.Loop.Figures.Add(this);
    }

    protected override void Disabled()
    {
        base.Disabled();
        Object.Loop.Figures.Remove(this);
        if (StopsWhenDisabled) Puppet.Stop();
    }

    internal void Sort()
    {
        if (SortsByDepth) Order = Facing.OrderOf(Object.WorldPosition.Z + DepthBias);
    }

    protected internal override void Draw(DrawList list, Camera camera)
    {
        var world = Object.World;
        var way = (world.Translation - lastPosition) / Unit;
        lastPosition = world.Translation;
        if (way != default) Puppet.Drift(new Vector2(world.M11 < 0 ? -way.X : way.X, -way.Y));

        var place = Matrix4x4.CreateScale(Unit) * Facing.Turn(world, camera);
        var paint = new Paint(Tint) { Flash = Flash, FlashStrength = Flash.A, Grey = Grey, Glow = Glow };
        if (Rim is { } rim && Tint.A >= 1) DrawRim(list, place, new Paint(Color.White) { Flash = rim, FlashStrength = 1 });
        Puppet.Draw(list, place, paint);
    }

    void DrawRim(DrawList list, in Matrix4x4 place, in Paint paint)
    {
        for (int i = 0; i < RimCopies; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / RimCopies);
            Puppet.Draw(list, Matrix4x4.CreateTranslation(new Vector3(cos, sin, 0) * (RimWidth / Unit)) * place, paint);
        }
    }
}
