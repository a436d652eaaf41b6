using Thornvale.Engine.Objects;
using Thornvale.Engine.Space;

namespace Thornvale.Engine.Drawing;

/// <summary>Looks along its object's +z. Perspective if it has a field of view, otherwise orthographic.</summary>
public sealed class Camera : Component
{
    /// <summary>Cameras with a lower depth are drawn first.</summary>
    public float Depth { get; set; }

    /// <summary>Switches drawing on or off, independently of the object's state.</summary>
    public bool IsOn { get; set; } = true;

    public Layers Sees { get; set; } = Rendering.WorldLayer | Rendering.EffectLayer;

    /// <summary>
    /// A camera with a host has no pass of its own: while it is on, the host also draws its layers, sorted with the host's own and
    /// under the host's filters.
    /// </summary>
    public Camera? Host { get; set; }

    /// <summary>The vertical angle in degrees; 0 for an orthographic view in view units.</summary>
    public float FieldOfView { get; set; }

    /// <summary>Shifts a perspective image right and up by this many view units without moving the camera.</summary>
    public Vector2 Shift { get; set; }

    public float Near { get; set; } = .3f;
    public float Far { get; set; } = 400;
    public Filters Filters { get; } = new();

    /// <summary>The draw list of the current frame.</summary>
    public DrawList List { get; } = new();

    /// <summary>The camera belongs to one canvas and draws no others.</summary>
    internal bool IsReserved { get; set; }

    public Matrix4x4 ViewProjection
    {
        get
        {
            Matrix4x4.Invert(Object.World, out var view);
            return view * Projection;
        }
    }

    Matrix4x4 Projection
    {
        get
        {
            var size = Rendering.ViewSize;
            if (FieldOfView <= 0) return Matrix4x4.CreateOrthographicOffCenterLeftHanded(0, size.X, 0, size.Y, -1000, 1000);
            var projection = Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(FieldOfView * MathF.PI / 180, size.X / size.Y, Near, Far);
            (projection.M31, projection.M32) = (2 * Shift.X / size.X, 2 * Shift.Y / size.Y);
            return projection;
        }
    }

    /// <summary>From 0,0 at the lower left to 1,1 at the upper right of the view; z is the distance, negative behind the camera.</summary>
    public Vector3 ToViewport(Vector3 world)
    {
        var clip = Vector4.Transform(world, ViewProjection);
        float w = FieldOfView <= 0 ? 1 : clip.W;
        float share = w == 0 ? 1e-6f : w;
        return new Vector3(clip.X / share / 2 + .5f, clip.Y / share / 2 + .5f, w);
    }

    /// <summary>In view units from the lower left corner.</summary>
    public Vector2 ToView(Vector3 world)
    {
        var point = ToViewport(world);
        return new Vector2(point.X, point.Y) * Rendering.ViewSize;
    }

    /// <summary>The world point at a view position and a distance from the camera.</summary>
    public Vector3 FromView(Vector2 view, float distance)
    {
        var share = (view - Shift) / Rendering.ViewSize * 2 - Vector2.One;
        if (FieldOfView <= 0) return Object.ToWorld(new Vector3(view, distance));
        float half = MathF.Tan(FieldOfView * MathF.PI / 360);
        return Object.ToWorld(new Vector3(share.X * half * Rendering.ViewSize.X / Rendering.ViewSize.Y, share.Y * half, 1) * distance);
    }

    /// <summary>The point on the ground (y = 0) under a view position.</summary>
    public Vector3 GroundAt(Vector2 view)
    {
        var from = Object.WorldPosition;
        var along = FromView(view, 1) - from;
        return along.Y >= -1e-6f ? from : from - along * (from.Y / along.Y);
    }

    protected override void Enabled() => Object.Loop.Rendering.Add(this);
    protected override void Disabled() => Object.Loop.Rendering.Remove(this);
}

/// <summary>The post-processing filters of a camera. Each has a strength from 0 (off) to 1.</summary>
public sealed class Filters
{
    public float WhiteFlash { get; set; }
    public float BrokenGlass { get; set; }
    public float NoiseBlur { get; set; }

    /// <summary>A dark frame that closes in as a circle; 1 is fully closed.</summary>
    public float Circle { get; set; }

    public bool IsAnyOn => WhiteFlash > 0 || BrokenGlass > 0 || NoiseBlur > 0 || Circle > 0;
}
