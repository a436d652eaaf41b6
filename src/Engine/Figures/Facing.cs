using Thornvale.Engine.Drawing;

namespace Thornvale.Engine.Figures;

/// <summary>Things of paper stand on the ground and turn their face to whoever looks.</summary>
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

    /// <summary>The drawing order of what stands at this depth.</summary>
    public static int OrderOf(float z) => -(int)(z * 1000);
}
