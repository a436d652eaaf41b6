namespace Thornvale.Game.Battle.Skills;

/// <summary>Spawns and positions skill effects.</summary>
public static class SkillFx
{
    /// <summary>The default time until an effect returns to its pool, in seconds.</summary>
    public const float Rest = 5;

    /// <param name="removeTime">-1 for no timed removal.</param>
    public static SceneObject Show(ePoolFXType type, Vector3 at, float removeTime = Rest, eFXLayerLevel layerLevel = eFXLayerLevel.SHALLOW)
    {
        var fx = FXManager.PoolSpawnFx(type, removeTime, layerLevel);
        fx.WorldPosition = at;
        return fx;
    }

    /// <param name="askew">An additional rotation in degrees.</param>
    public static SceneObject TurnTo(this SceneObject fx, Vector3 direction, float askew = 0)
    {
        fx.Angles = new Vector3(0, Utils.GetAngleFromTwoPos(Vector3.Zero, direction) + askew, 0);
        return fx;
    }

    public static SceneObject ScaleBy(this SceneObject fx, double factor)
    {
        fx.Scale = new Vector3((float)factor);
        return fx;
    }

    /// <summary>Randomly offsets and tilts the effect's first child, and returns that child.</summary>
    public static SceneObject Stray(this SceneObject fx, Vector3 least, Vector3 most, float tilt)
    {
        var look = fx.Children[0];
        look.Position = new Vector3(Dice.Looks.Next(least.X, most.X), Dice.Looks.Next(least.Y, most.Y), Dice.Looks.Next(least.Z, most.Z));
        look.Angles = new Vector3(0, 0, Dice.Looks.Next(-tilt, tilt));
        return look;
    }

    /// <summary>Stops emitting after so many seconds, so that a looping effect fades out before it is removed.</summary>
    public static async GameTask StopAfter(this SceneObject fx, float seconds)
    {
        if (await fx.Lifetime.Seconds(seconds)) fx.Get<Effect>()?.StopEmitting();
    }

    /// <summary>Follows another object without becoming its child, because the two return to the pool at different times.</summary>
    public static async GameTask Follow(this SceneObject fx, SceneObject carrier)
    {
        Lifetime own = fx.Lifetime, carried = carrier.Lifetime;
        while (await own.EndOfFrame() && !carried.IsOver) fx.WorldPosition = carrier.WorldPosition;
    }
}
