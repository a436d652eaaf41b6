using Thornvale.Game.Battle.Core;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills;

/// <summary>
/// The weight of a heavy blow: for a moment all bodies stand still, while time goes on. Whatever else moves in a fight asks
/// <see cref="HitStop"/> each frame.
/// </summary>
public static class BattleFeelEffect
{
    static int stops;

    static BattleFeelEffect() => StaticState.ResetBy(static () => HitStop = false);

    public static bool HitStop { get; private set; }

    /// <summary>At the start of a battle.</summary>
    public static void Init()
    {
        stops++;
        HitStop = false;
    }

    /// <param name="delay">In milliseconds of real time; it takes the place of a stop that runs.</param>
    /// <param name="listSaBody">Other figures that hold still.</param>
    public static async GameTask SetHitStop(int delay, IReadOnlyList<Figure>? listSaBody = null)
    {
        int mine = ++stops;
        HitStop = true;
        SetSpeeds(0, listSaBody);
        await Wait.RealSeconds(delay * .001);
        if (mine != stops) return;
        SetSpeeds(1, listSaBody);
        HitStop = false;
    }

    /// <summary>All that tells of a heavy blow at once.</summary>
    /// <param name="hitStop">In milliseconds.</param>
    public static void Impact(eCameraVibrate shake, bool isFlashing = false, int hitStop = 0)
    {
        CameraManager.VibrateCamera(shake);
        if (isFlashing) CameraManager.FlashEffect();
        if (hitStop > 0) _ = SetHitStop(hitStop);
    }

    public static void SetUnitTimescale(float scale)
    {
        foreach (var enemy in UnitSpawner.ListAlivedEnemy) enemy.Anim?.SetTimeScale(scale);
        InGameManager.Hero?.Anim?.SetTimeScale(scale);
    }

    static void SetSpeeds(float scale, IReadOnlyList<Figure>? bodies)
    {
        SetUnitTimescale(scale);
        if (bodies is null) return;
        for (int i = 0; i < bodies.Count; i++) bodies[i].Speed = scale;
    }
}
