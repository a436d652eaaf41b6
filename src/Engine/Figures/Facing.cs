using Thornvale.Engine.Drawing;
using Thornvale.Engine.Effects;

namespace Thornvale.Engine.Figures;

/// <summary>Billboarding for figures and effects that stand on the ground.</summary>
public static class Facing
{
    /// <summary>Turns an object's x-y plane to a camera, about the object's origin.</summary>
    public static Matrix4x4 Turn(Matrix4x4 world, Camera camera)
    {
        var foot = world.Translation;
        var turn = camera.Object.World;
        world.Translation = turn.Translation = Vector3.Zero;
        world *= turn;
        world.Translation = foot;
        return world;
    }

    /// <summary>
    /// The camera-facing plane in which an effect points along its object's x axis. It is mirrored instead of turned upside down, and
    /// foreshortened as it points into the screen.
    /// </summary>
    internal static EffectSpace Along(in Matrix4x4 world, Camera camera, float size)
    {
        var eye = camera.Object.World;
        Vector3 right = new(eye.M11, eye.M12, eye.M13), up = new(eye.M21, eye.M22, eye.M23), look = new(eye.M31, eye.M32, eye.M33);
        var axis = new Vector3(world.M11, world.M12, world.M13);
        var ahead = new Vector2(Vector3.Dot(axis, right), Vector3.Dot(axis, up));
        var across = ahead.LengthSquared() < 1e-8f ? Vector2.UnitY : Vector2.Normalize(new Vector2(-ahead.Y, ahead.X));
        if (across.Y < 0) across = -across;
        float height = new Vector3(world.M21, world.M22, world.M23).Length() * size;
        return new EffectSpace(world.Translation, (right * ahead.X + up * ahead.Y) * size, (right * across.X + up * across.Y) * height, look)
        {
            Rise = up * height,
            Side = right * (ahead.X < 0 ? -height : height),
        };
    }

    /// <summary>The drawing order for a depth.</summary>
    public static int OrderOf(float z) => -(int)(z * 1000);
}
