using Thornvale.Engine.Objects;
using Thornvale.Engine.Space;

namespace Thornvale.Engine.Drawing;

/// <summary>
/// Something that cameras see. Cameras draw by <see cref="SortingLayer"/>, then <see cref="Order"/>, then in the order of the scene;
/// an inactive one costs nothing.
/// </summary>
public abstract class Visual : Component
{
    /// <summary>Which cameras see it.</summary>
    public Layers Layer { get; set; } = Scenery.WorldLayer;

    public int SortingLayer { get; set; }
    public int Order { get; set; }

    protected override void Enabled() => Object.Loop.Scenery.Add(this);
    protected override void Disabled() => Object.Loop.Scenery.Remove(this);

    protected internal abstract void Draw(DrawList list, Camera camera);
}

/// <summary>A picture standing in the world, one unit of the drawing as long as <see cref="UnitSize"/> says.</summary>
public sealed class Sprite : Visual
{
    public Picture? Picture { get; set; }
    public Paint Paint { get; set; } = Paint.Plain;

    /// <summary>World units per unit of the drawing.</summary>
    public float UnitSize { get; set; } = Scenery.UnitSize;

    protected internal override void Draw(DrawList list, Camera camera)
    {
        if (Picture is not null) list.Draw(Picture, Matrix4x4.CreateScale(UnitSize) * Object.World, Paint);
    }
}
