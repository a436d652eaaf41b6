/*
 * Runs two frame loops on the camera object that work against each other. Rest, started on
 * enabling, eases the local position back to the follower's depth, while Vibrate adds fading
 * random offsets to the world position. The shake never undoes its own offsets and relies on Rest
 * for that.
 */
namespace Thornvale.Game.World;

/// <summary>Holds the camera at its distance, and shakes it.</summary>
public sealed class CamVibrator : Component
{
    const float Pull = 10, Slant = .4f;

    readonly Restartable shakes = new();

    /// <summary>A new shake replaces the running one.</summary>
    /// <param name="factor">The initial amplitude.</param>
    public void VibrateCameraRepeat(float duration, float factor)
    {
        if (Object.IsActive) _ = Vibrate(duration, factor);
    }

    /// <summary>A random offset biased towards the given sides.</summary>
    public static Vector3 RandomSphereInPoint(float radius, bool isRight, bool isUp) => new(Throw(radius, isRight), Throw(radius, isUp), 0);

    protected override void Enabled() => _ = Rest();

    async GameTask Vibrate(float duration, float factor)
    {
        var run = shakes.Begin(this);
        bool isRight = Dice.Looks.Next(2) == 0, isUp = Dice.Looks.Next(2) == 0;
        float left = duration;
        // The sides flip every frame, so the offsets swing back and forth. The radius falls with
        // the time left: factor 1 with half the duration remaining gives .5.
        do
        {
            (isRight, isUp) = (!isRight, !isUp);
            left -= Time.RealDelta;
            Object.WorldPosition += RandomSphereInPoint(factor * MathF.Max(left, 0) / duration, isRight, isUp);
        }
        while (left >= 0 && await run.EndOfFrame());
    }

    async GameTask Rest()
    {
        var life = Lifetime;
        do
        {
            float depth = Object.GetInParents<CameraFollower>()?.CurZDepth ?? 0;
            // A depth of 0 means no follower or none computed yet; continue still awaits the next
            // frame.
            if (depth == 0) continue;
            // A frame of .02 s closes a fifth of the gap; the clamp stops long frames from
            // overshooting.
            Object.Position = Vector3.Lerp(Object.Position, new Vector3(0, 0, -depth), Math.Clamp(Time.Delta * Pull, 0, 1));
            Object.Rotation = Quaternion.Identity;
        }
        while (await life.EndOfFrame());
    }

    /// <summary>
    /// For radius 1 the range is -.4 to 1 ahead, or -1 to .4 otherwise.
    /// </summary>
    static float Throw(float radius, bool isAhead) => isAhead ? Dice.Looks.Next(-Slant * radius, radius) : Dice.Looks.Next(-radius, Slant * radius);
}
