using Thornvale.Game.Battle.Core;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills;

/// <summary>
/// Hit stop: briefly freezes the units' animations without changing the time scale. Everything else that moves in a battle checks <see
/// cref="HitStop"/> each frame.
/// </summary>
public static class BattleFeelEffect
{
    /// <summary>How far a shaken body turns about an axis, in degrees.</summary>
    public const float Sway = 6;

    static readonly Restartable stops = new();

    static BattleFeelEffect() => StaticState.ResetBy(static () => HitStop = false);

    public static bool HitStop { get; private set; }

    /// <summary>Cancels a running hit stop. Called at the start of a battle.</summary>
    public static void Init()
    {
        stops.End();
        HitStop = false;
    }

    /// <param name="delay">In milliseconds of real time. It replaces a running hit stop.</param>
    /// <param name="listSaBody">Additional figures to freeze.</param>
    public static async GameTask SetHitStop(int delay, IReadOnlyList<Figure>? listSaBody = null)
    {
        HitStop = true;
        SetSpeeds(0, listSaBody);
        if (!await stops.Begin().RealSeconds(delay * .001)) return;
        SetSpeeds(1, listSaBody);
        HitStop = false;
    }

    /// <summary>Combines camera shake, screen flash and hit stop.</summary>
    /// <param name="hitStop">In milliseconds.</param>
    public static void Impact(eCameraVibrate shake, bool isFlashing = false, int hitStop = 0)
    {
        CameraManager.VibrateCamera(shake);
        if (isFlashing) CameraManager.FlashEffect();
        if (hitStop > 0) _ = SetHitStop(hitStop);
    }

    /// <summary>The impact of a heavy body that has just come down.</summary>
    /// <param name="id">Of the tweens that shake it.</param>
    public static void Land(SceneObject body, TweenId id)
    {
        Impact(eCameraVibrate.STRONG, isFlashing: true);
        ShakeBody(body, id, new Vector3(Sway));
    }

    /// <param name="sway">In degrees.</param>
    public static void ShakeBody(SceneObject body, TweenId id, Vector3 sway)
    {
        const float seconds = .4f, way = .6f;
        const int throws = 30, turns = 10;
        Shake.Start(body, new Vector3(way, way, 0), throws, seconds, static (own, by) => own.Position = by).Id(id);
        Shake.Start(body, sway, turns, seconds, static (own, by) => own.Angles = by).Id(id);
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
