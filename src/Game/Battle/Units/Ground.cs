using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Units;

/// <summary>Ways on the battlefield, which lies on x and z.</summary>
public static class Ground
{
    const float Nothing = .00001f;

    /// <summary>Of length 1, or zero for points that are the same.</summary>
    public static Vector3 Direction(Vector3 from, Vector3 to)
    {
        var way = to - from;
        float length = way.Length();
        return length <= Nothing ? Vector3.Zero : way / length;
    }

    public static bool IsZero(Vector3 direction) => direction.LengthSquared() < 1e-10f;

    /// <summary>Turned about the vertical axis: by 90 degrees, ahead (+x) comes to lie toward the viewer (-z).</summary>
    public static Vector3 Turned(Vector3 direction, float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return new Vector3(direction.X * cos + direction.Z * sin, direction.Y, -direction.X * sin + direction.Z * cos);
    }
}
