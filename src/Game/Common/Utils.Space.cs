namespace Thornvale.Game.Common;

public static partial class Utils
{
    const float DegreesPerRadian = 57.29578f;

    /// <summary>The yaw from one point to another on the ground, in degrees: 0 along +x, -90 along +z.</summary>
    public static float GetAngleFromTwoPos(Vector3 from, Vector3 to) => -MathF.Atan2(to.Z - from.Z, to.X - from.X) * DegreesPerRadian;

    /// <summary>The direction on the screen in degrees from 0 to 360: 0 points up.</summary>
    public static float GetAngleFromTwoPositionXY(Vector3 from, Vector3 to)
    {
        float angle = MathF.Atan2(to.Y - from.Y, to.X - from.X) * DegreesPerRadian - 90;
        return angle < 0 ? angle + 360 : angle;
    }

    /// <summary>Between two vectors of length 1, in degrees.</summary>
    public static float GetTwoVectorAngle(Vector3 from, Vector3 to)
    {
        float dot = Vector3.Dot(from, to);
        if (dot > 1) dot = .9999f;
        else if (dot < -1) dot = -.9999f;
        return MathF.Acos(dot) * DegreesPerRadian;
    }

    /// <param name="delta">In radians, counter-clockwise.</param>
    public static Vector2 Rotate2D(Vector2 v, float delta)
    {
        var (sin, cos) = MathF.SinCos(delta);
        return new Vector2(v.X * cos - v.Y * sin, v.X * sin + v.Y * cos);
    }

    /// <summary>Where the line through the first two points meets that through the others; zero for parallel lines.</summary>
    public static Vector2 GetIntersectionPoint(Vector2 p1, Vector2 p2, Vector2 p3, Vector2 p4)
    {
        float spread = (p1.X - p2.X) * (p3.Y - p4.Y) - (p1.Y - p2.Y) * (p3.X - p4.X);
        if (spread == 0) return Vector2.Zero;
        float first = p1.X * p2.Y - p1.Y * p2.X, second = p3.X * p4.Y - p3.Y * p4.X;
        return (first * (p3 - p4) - (p1 - p2) * second) / spread;
    }

    /// <summary>A random point on a sphere with a radius between the two, projected onto the ground.</summary>
    public static Vector3 RandomSphereInPoint(float inRadius, float outRadius)
    {
        // The height of a uniform point on a sphere is itself uniform.
        float height = Dice.Rules.Next(-1f, 1f), turn = Dice.Rules.Next(0f, MathF.Tau);
        float reach = MathF.Sqrt(1 - height * height) * Dice.Rules.Next(inRadius, outRadius);
        return new Vector3(MathF.Cos(turn) * reach, 0, MathF.Sin(turn) * reach);
    }

    /// <param name="direction">Its length is the length of the ray.</param>
    public static bool IsRayBlocked(Vector3 center, Vector3 direction, Layers layerMask) => Raycast.Nearest(center, direction, layerMask, out _);

    /// <summary>Picks uniformly, with the rules' random source.</summary>
    public static T RandomPick<T>(IReadOnlyList<T> list) => Dice.Rules.Pick(list);
}
