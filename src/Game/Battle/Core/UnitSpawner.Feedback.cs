/*
 * Spreads hit feedback through three independent queues. The static Add methods stamp a request
 * with the unit's spawn number and the second cached by the last Update; with no live instance the
 * request is lost. Update refreshes that second, then plays the first request in each queue that
 * TakeNext still accepts.
 */
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Core;

/// <content>The queues of hit feedback. A request expires at the end of the second in which it was made.</content>
public sealed partial class UnitSpawner
{
    readonly Queue<UnitFlashRequest> flashQueue = [];
    readonly Queue<UnitShakeBodyRequest> shakeBodyQueue = [];
    readonly Queue<UnitHitEffectRequest> hitEffectQueue = [];
    long _cachedTimeSec;

    public static void AddFlashQueue(UnitBase unit) => Inst?.flashQueue.Enqueue(new(unit, unit.Object.SpawnNumber, Inst._cachedTimeSec));

    public static void AddShakeBodyQueue(UnitBase unit) => Inst?.shakeBodyQueue.Enqueue(new(unit, unit.Object.SpawnNumber, Inst._cachedTimeSec));

    /// <param name="hitEffect">A name in the pool "FX".</param>
    public static void AddHitEffectQueue(UnitBase unit, string hitEffect) =>
        Inst?.hitEffectQueue.Enqueue(new(unit, unit.Object.SpawnNumber, Inst._cachedTimeSec, hitEffect));

    protected override void Update()
    {
        // Refreshed before the takes, since TakeNext compares each stamp with it: a request
        // stamped 12 is dropped once this reads 13.
        _cachedTimeSec = TimeManager.Seconds;
        if (TakeNext(flashQueue) is { } flash) flash.Unit.Anim?.ShowFlash();
        // A unit without Anim uses up its request with no effect.
        if (TakeNext(shakeBodyQueue) is { Unit.Anim: { } body }) _ = body.ShakeBody();
        if (TakeNext(hitEffectQueue) is { } hit) hit.Unit.ShowDamageEffect(hit.HitEffect);
    }

    /// <summary>Drops expired requests and those whose unit has died or was reused.</summary>
    T? TakeNext<T>(Queue<T> queue) where T : struct, IRequest
    {
        // Rejected requests are skipped within the same call, so they delay no valid one behind
        // them. A differing spawn number means that the pooled object now serves another spawn.
        while (queue.TryDequeue(out var request))
            if (request.TimeSec == _cachedTimeSec && request.Unit is { Death: false, Object.IsActive: true } unit
                && unit.Object.SpawnNumber == request.SpawnNumber) return request;
        return null;
    }

    /// <summary>
    /// Lets one generic TakeNext check every request struct without boxing it.
    /// </summary>
    interface IRequest
    {
        UnitBase Unit { get; }
        int SpawnNumber { get; }
        long TimeSec { get; }
    }

    readonly record struct UnitFlashRequest(UnitBase Unit, int SpawnNumber, long TimeSec) : IRequest;

    readonly record struct UnitShakeBodyRequest(UnitBase Unit, int SpawnNumber, long TimeSec) : IRequest;

    readonly record struct UnitHitEffectRequest(UnitBase Unit, int SpawnNumber, long TimeSec, string HitEffect) : IRequest;
}
