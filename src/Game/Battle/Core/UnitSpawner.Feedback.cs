using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Core;

/// <content>The queues of hit feedback. A request expires at the end of the second in which it was made.</content>
public sealed partial class UnitSpawner
{
    readonly Queue<Sign> flashQueue = [], shakeBodyQueue = [], hitEffectQueue = [];
    long _cachedTimeSec;

    public static void AddFlashQueue(UnitBase unit) => Inst?.flashQueue.Enqueue(Inst.SignOf(unit));

    public static void AddShakeBodyQueue(UnitBase unit) => Inst?.shakeBodyQueue.Enqueue(Inst.SignOf(unit));

    /// <param name="hitEffect">A name in the pool "FX".</param>
    public static void AddHitEffectQueue(UnitBase unit, string hitEffect) =>
        Inst?.hitEffectQueue.Enqueue(Inst.SignOf(unit) with { HitEffect = hitEffect });

    protected override void Update()
    {
        _cachedTimeSec = TimeManager.Seconds;
        if (TakeNext(flashQueue) is { } flash) flash.Unit.Anim?.ShowFlash();
        if (TakeNext(shakeBodyQueue) is { Unit.Anim: { } body }) _ = body.ShakeBody();
        if (TakeNext(hitEffectQueue) is { } hit) hit.Unit.ShowDamageEffect(hit.HitEffect!);
    }

    Sign SignOf(UnitBase unit) => new(unit, unit.Object.SpawnNumber, _cachedTimeSec);

    Sign? TakeNext(Queue<Sign> queue)
    {
        while (queue.TryDequeue(out var sign))
            if (sign.TimeSec == _cachedTimeSec && sign.Unit.Object.IsActive && sign.Unit.Object.SpawnNumber == sign.Life
                && !sign.Unit.Death) return sign;
        return null;
    }

    readonly record struct Sign(UnitBase Unit, int Life, long TimeSec, string? HitEffect = null);
}
