namespace Thornvale.Game.Services;

/// <summary>Lets elements grow and shrink, whatever the game's time does.</summary>
public static class Scaling
{
    public static Tween ScaleTo(this SceneObject element, float scale, float seconds) =>
        Tweens.Vector(element, element.Scale, new Vector3(scale), seconds, static (on, now) => on.Scale = now).RealTime();

    /// <summary>From nothing to its full size.</summary>
    public static Tween PopIn(this SceneObject element, float seconds)
    {
        element.Scale = Vector3.Zero;
        return element.ScaleTo(1, seconds);
    }
}
