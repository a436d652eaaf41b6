namespace Thornvale.Game.Battle.Skills;

/// <summary>Puts the effects of skills into the field.</summary>
public static class SkillFx
{
    /// <summary>Seconds until an effect goes back to its pool, for all that don't say otherwise.</summary>
    public const float Rest = 5;

    /// <param name="removeTime">-1 for one that goes back by itself.</param>
    public static SceneObject Show(ePoolFXType type, Vector3 at, float removeTime = Rest, eFXLayerLevel layerLevel = eFXLayerLevel.SHALLOW)
    {
        var fx = FXManager.PoolSpawnFx(type, removeTime, layerLevel);
        fx.WorldPosition = at;
        return fx;
    }

    /// <param name="askew">Degrees more.</param>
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

    /// <summary>Moves and tilts what it shows, so that no two thrusts of a flurry look alike.</summary>
    public static SceneObject Stray(this SceneObject fx, Vector3 least, Vector3 most, float tilt)
    {
        var look = fx.Children[0];
        look.Position = new Vector3(Dice.Looks.Next(least.X, most.X), Dice.Looks.Next(least.Y, most.Y), Dice.Looks.Next(least.Z, most.Z));
        look.Angles = new Vector3(0, 0, Dice.Looks.Next(-tilt, tilt));
        return look;
    }

    /// <summary>What loops ends with the harm that it stands for, and doesn't vanish at a stroke when its pool calls.</summary>
    public static async GameTask StopAfter(this SceneObject fx, float seconds)
    {
        if (await new Lifetime(fx).Pass(seconds)) fx.Get<Effect>()?.StopEmitting();
    }

    /// <summary>Goes along with another effect. It doesn't become its child: the two go back to the pool at different times.</summary>
    public static async GameTask Follow(this SceneObject fx, SceneObject carrier)
    {
        Lifetime own = new(fx), carried = new(carrier);
        while (await own.EndOfFrame() && !carried.IsOver) fx.WorldPosition = carrier.WorldPosition;
    }
}
