/*
 * Animates all three axes of an element's scale together, starting from the scale it has at the
 * call, which is why PopIn zeroes it before ScaleTo.
 */
namespace Thornvale.Game.Services;

/// <summary>Scale tweens in real time.</summary>
public static class Scaling
{
    public static Tween ScaleTo(this SceneObject element, float scale, float seconds) =>
        Tweens.Vector(element, element.Scale, new Vector3(scale), seconds, static (on, now) => on.Scale = now).RealTime();

    /// <summary>Scales from 0 to 1.</summary>
    public static Tween PopIn(this SceneObject element, float seconds)
    {
        element.Scale = Vector3.Zero;
        return element.ScaleTo(1, seconds);
    }
}
