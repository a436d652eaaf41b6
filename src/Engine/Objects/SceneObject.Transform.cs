/*
 * Stores position, rotation and scale relative to the parent and derives the world values from
 * them. The world matrix is cached: a change marks it stale for the object and its descendants,
 * and the next read of World rebuilds it from the parent's. World setters convert their value into
 * the parent's space and store that. Turn converts between quaternions and angles in degrees.
 */
namespace Thornvale.Engine.Objects;

/// <summary>Position, rotation and scale, in the parent's space or in the world's.</summary>
public readonly record struct Transform(Vector3 Position, Quaternion Rotation, Vector3 Scale)
{
    public static readonly Transform Identity = new(Vector3.Zero, Quaternion.Identity, Vector3.One);
}

public sealed partial class SceneObject
{
    Vector3 position;
    Quaternion rotation = Quaternion.Identity;
    Vector3 scale = Vector3.One;
    Matrix4x4 world = Matrix4x4.Identity;
    /// <summary>
    /// False means that the matrix is stale. A current matrix implies current ancestors, because
    /// FindWorld reads the parent's World first; InvalidateWorld relies on this.
    /// </summary>
    bool isWorldCurrent;

    /// <summary>In the parent's space.</summary>
    public Vector3 Position
    {
        get => position;
        set
        {
            if (position == value) return;
            position = value;
            InvalidateTransform();
        }
    }

    /// <inheritdoc cref="Position"/>
    public Quaternion Rotation
    {
        get => rotation;
        set
        {
            if (rotation == value) return;
            rotation = value;
            InvalidateTransform();
        }
    }

    /// <inheritdoc cref="Position"/>
    public Vector3 Scale
    {
        get => scale;
        set
        {
            if (scale == value) return;
            scale = value;
            InvalidateTransform();
        }
    }

    /// <summary>Degrees about x, y and z in the parent's space; applied z first, then x, then y.</summary>
    public Vector3 Angles
    {
        get => Turn.ToAngles(rotation);
        set => Rotation = Turn.FromAngles(value);
    }

    public Transform Transform
    {
        get => new(position, rotation, scale);
        set
        {
            // Writing the fields instead of the properties invalidates the subtree once rather
            // than up to three times.
            position = value.Position;
            rotation = value.Rotation;
            scale = value.Scale;
            InvalidateTransform();
        }
    }

    public ref readonly Matrix4x4 World
    {
        get
        {
            if (!isWorldCurrent) FindWorld();
            return ref world;
        }
    }

    /// <summary>From this object's space to its parent's.</summary>
    internal Matrix4x4 Local
    {
        get
        {
            var local = rotation.IsIdentity ? Matrix4x4.Identity : Matrix4x4.CreateFromQuaternion(rotation);
            // Vectors are rows here, so the left factor acts first. With scale (2, 1, 1) and a yaw
            // of 90 degrees, the point (1, 0, 0) becomes (2, 0, 0) and then (0, 0, -2), before the
            // position is added.
            if (scale != Vector3.One) local = Matrix4x4.CreateScale(scale) * local;
            local.Translation = position;
            return local;
        }
    }

    public Vector3 WorldPosition
    {
        get => World.Translation;
        set => Position = Parent is null ? value : Parent.ToLocal(value);
    }

    public Quaternion WorldRotation
    {
        get
        {
            var turn = rotation;
            // The right factor of a quaternion product acts first, so each ancestor's rotation is
            // applied after those below it.
            for (var node = Parent; node is not null; node = node.Parent) turn = node.rotation * turn;
            return turn;
        }
        // Removes the parent's turn: a world yaw of 120 degrees below a parent with 90 is stored
        // as 30.
        set => Rotation = Parent is null ? value : Quaternion.Inverse(Parent.WorldRotation) * value;
    }

    /// <summary>The product of all ancestors' scales. Exact unless an ancestor is both rotated and scaled non-uniformly.</summary>
    public Vector3 WorldScale
    {
        get
        {
            var product = scale;
            for (var node = Parent; node is not null; node = node.Parent) product *= node.scale;
            return product;
        }
    }

    Transform WorldTransform
    {
        get => new(WorldPosition, WorldRotation, WorldScale);
        set
        {
            WorldPosition = value.Position;
            WorldRotation = value.Rotation;
            var above = Parent?.WorldScale ?? Vector3.One;
            // A world scale of 6 below an ancestor product of 2 is stored as 3. Where the product
            // is 0, Divide returns the value unchanged.
            Scale = new Vector3(Divide(value.Scale.X, above.X), Divide(value.Scale.Y, above.Y), Divide(value.Scale.Z, above.Z));
        }
    }

    public Vector3 ToWorld(Vector3 point) => Vector3.Transform(point, World);

    /// <summary>
    /// Returns zero if the world matrix has no inverse, as when the scale on one axis is 0.
    /// </summary>
    public Vector3 ToLocal(Vector3 point) =>
        Matrix4x4.Invert(World, out var inverse) ? Vector3.Transform(point, inverse) : Vector3.Zero;

    void FindWorld()
    {
        // Parent.World rebuilds stale ancestors recursively, up to the nearest current one.
        world = Parent is null ? Local : Local * Parent.World;
        isWorldCurrent = true;
    }

    void InvalidateTransform()
    {
        InvalidateWorld();
        Rect?.ObjectMoved();
    }

    void InvalidateWorld()
    {
        // If this matrix is dirty, all descendants are dirty already.
        if (!isWorldCurrent) return;
        isWorldCurrent = false;
        for (int i = 0; i < children.Count; i++) children[i].InvalidateWorld();
    }

    void InvalidateOrder() => Rect?.ChildrenChanged();

    static float Divide(float value, float by) => by == 0 ? value : value / by;
}

/// <summary>Rotations as angles in degrees: y is yaw, x is tilt, z is roll.</summary>
public static class Turn
{
    const float Degree = MathF.PI / 180;

    public static Quaternion FromAngles(Vector3 degrees) =>
        Quaternion.CreateFromYawPitchRoll(degrees.Y * Degree, degrees.X * Degree, degrees.Z * Degree);

    public static Quaternion FromAngles(float x, float y, float z) => FromAngles(new Vector3(x, y, z));

    public static Vector3 ToAngles(Quaternion q)
    {
        var m = Matrix4x4.CreateFromQuaternion(q);
        // Rounding could push the sine just past 1, where Asin returns NaN.
        float sinX = Math.Clamp(-m.M32, -1, 1);
        float x = MathF.Asin(sinX), y, z;
        // From a tilt of about 89.2 degrees on, yaw and roll turn about nearly the same axis and
        // cannot be told apart. The other branch therefore puts the whole turn into yaw and leaves
        // roll at 0.
        if (MathF.Abs(sinX) < .9999f)
        {
            y = MathF.Atan2(m.M31, m.M33);
            z = MathF.Atan2(m.M12, m.M22);
        }
        else
        {
            y = MathF.Atan2(-m.M13, m.M11);
            z = 0;
        }
        return new Vector3(x, y, z) / Degree;
    }

    /// <summary>The yaw that points an object's +x along a direction on the ground.</summary>
    public static float YawAlong(Vector3 direction) => -MathF.Atan2(direction.Z, direction.X) / Degree;

    /// <summary>
    /// The axis must have length 1. Turning (1, 0, 0) by 90 degrees about (0, 1, 0) gives (0, 0,
    /// -1).
    /// </summary>
    public static Vector3 About(Vector3 axis, Vector3 vector, float degrees) =>
        Vector3.Transform(vector, Quaternion.CreateFromAxisAngle(axis, degrees * Degree));
}
