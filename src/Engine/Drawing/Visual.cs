using Thornvale.Engine.Objects;
using Thornvale.Engine.Space;

namespace Thornvale.Engine.Drawing;

/// <summary>
/// Something that cameras see. Cameras draw by <see cref="SortingLayer"/>, then <see cref="Order"/>, then in the order of the scene;
/// an inactive one costs nothing. On an object below a <see cref="Screens.Canvas"/> it is drawn by that canvas instead, between
/// its neighbours in the tree, clipped and faded with them.
/// </summary>
public abstract class Visual : Component
{
    /// <summary>Which cameras see it.</summary>
    public Layers Layer { get; set; } = Scenery.WorldLayer;

    public int SortingLayer { get; set; }
    public int Order { get; set; }

    bool isSeenByCameras;

    protected override void Enabled() => FindViewers();

    protected override void Disabled()
    {
        if (isSeenByCameras) Object.Loop.Scenery.Remove(this);
        isSeenByCameras = false;
    }

    /// <summary>Cameras themselves, or the canvas on which it lies now.</summary>
    internal void FindViewers()
    {
        bool isOwn = this is Screens.Canvas || Object.Canvas is null;
        if (isOwn == isSeenByCameras) return;
        isSeenByCameras = isOwn;
        if (isOwn) Object.Loop.Scenery.Add(this);
        else Object.Loop.Scenery.Remove(this);
    }

    protected internal abstract void Draw(DrawList list, Camera camera);
}

/// <summary>A picture in the world, one unit of the drawing as long as <see cref="UnitSize"/> says.</summary>
public sealed class Sprite : Visual
{
    public Picture? Picture { get; set; }
    public Paint Paint { get; set; } = Paint.Plain;

    /// <summary>World units per unit of the drawing.</summary>
    public float UnitSize { get; set; } = Scenery.UnitSize;

    /// <summary>Turns its face to every camera, as paper that stands on the ground; otherwise it lies as its object does.</summary>
    public bool FacesCamera { get; set; }

    protected internal override void Draw(DrawList list, Camera camera)
    {
        if (Picture is null) return;
        var world = FacesCamera ? Figures.Facing.Turn(Object.World, camera) : Object.World;
        list.Draw(Picture, Matrix4x4.CreateScale(UnitSize) * world, Paint);
    }
}
