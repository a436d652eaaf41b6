namespace Thornvale.Game.Battle.Units;

/// <summary>Vector operations for the battlefield, which is the x-z plane.</summary>
public static class Ground
{
    const float Nothing = .00001f;

    /// <summary>A unit vector, or zero if the points coincide.</summary>
    public static Vector3 Direction(Vector3 from, Vector3 to)
    {
        var way = to - from;
        float length = way.Length();
        return length <= Nothing ? Vector3.Zero : way / length;
    }

    public static bool IsZero(Vector3 direction) => direction.LengthSquared() < 1e-10f;

    /// <summary>Rotates about the vertical axis; 90 degrees turns +x into -z.</summary>
    public static Vector3 Turned(Vector3 direction, float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return new Vector3(direction.X * cos + direction.Z * sin, direction.Y, -direction.X * sin + direction.Z * cos);
    }
}
