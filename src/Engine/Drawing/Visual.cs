using Thornvale.Engine.Objects;
using Thornvale.Engine.Space;

namespace Thornvale.Engine.Drawing;

/// <summary>
/// A component that cameras draw, sorted by <see cref="SortingLayer"/>, then <see cref="Order"/>, then scene order. An inactive one costs
/// nothing. Below a <see cref="Screens.Canvas"/> it is drawn by that canvas instead, in tree order, and clipped and faded like its
/// neighbours.
/// </summary>
public abstract class Visual : Component
{
    /// <summary>Selects the cameras that draw it.</summary>
    public Layers Layer { get; set; } = Rendering.WorldLayer;

    public int SortingLayer { get; set; }
    public int Order { get; set; }

    /// <summary>Part of the place rather than of what happens there: it also appears in the window's margins.</summary>
    protected internal virtual bool IsScenery => false;

    int place; // in scene order, from 1 on; 0 if no camera sees it

    protected override void Enabled() => FindViewers();
    protected override void Disabled() => LeaveCameras();

    /// <summary>Registers with the cameras, unless a canvas draws it.</summary>
    internal void FindViewers()
    {
        bool isOwn = this is Screens.Canvas || this is not Screens.Graphic && Object.Canvas is null;
        if (isOwn == place > 0) return;
        if (isOwn) place = Object.Loop.Rendering.Add(this);
        else LeaveCameras();
    }

    void LeaveCameras()
    {
        if (place > 0) Object.Loop.Rendering.Remove(this);
        place = 0;
    }

    /// <summary>Positive if it is drawn after the other one.</summary>
    internal int CompareTo(Visual other) => (SortingLayer, Order, place).CompareTo((other.SortingLayer, other.Order, other.place));

    protected internal abstract void Draw(DrawList list, Camera camera);
}

/// <summary>A picture in the world, scaled by <see cref="UnitSize"/>.</summary>
public sealed class Sprite : Visual
{
    public Picture? Picture { get; set; }
    public Paint Paint { get; set; } = Paint.Plain;

    /// <summary>World units per unit of the drawing.</summary>
    public float UnitSize { get; set; } = Rendering.UnitSize;

    /// <summary>Billboards the picture towards each camera. Otherwise it follows its object's rotation.</summary>
    public bool FacesCamera { get; set; }

    protected internal override void Draw(DrawList list, Camera camera)
    {
        if (Picture is null) return;
        var world = FacesCamera ? Figures.Facing.Turn(Object.World, camera) : Object.World;
        list.Draw(Picture, Matrix4x4.CreateScale(UnitSize) * world, Paint);
    }
}
