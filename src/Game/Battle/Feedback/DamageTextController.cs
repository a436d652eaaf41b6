/*
 * Turns hits into floating numbers in two stages. The static CreateDamageText picks a text type
 * and queues a request, or drops the hit if there is no instance. Update later takes requests in
 * order, spawns each text from the pool of its type and hands it to the layout, which shifts or
 * hides it.
 */
using Thornvale.Game.Battle.Bosses;
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Feedback;

/// <summary>
/// Spawns queued damage texts, at most two per frame. A request expires at the end of the second in which it was made.
/// </summary>
public sealed class DamageTextController : GameObjectSingleton<DamageTextController>
{
    const int MaxInAFrame = 2;

    /// <summary>
    /// Indexed by the enum's numeric value, so the values must run from 0 without gaps. PoolOf
    /// fills a slot on first use.
    /// </summary>
    static readonly Pool?[] Known = new Pool?[Enum.GetValues<eDamageTextType>().Length];

    readonly Queue<DamageTextRequest> requestQueue = [];
    readonly DamageTextLayout board = new();

    static DamageTextController() => StaticState.ResetBy(static () => Array.Clear(Known));

    public static void CreateDamageText(in DamageData data, Vector3 startPos)
    {
        if (Inst is not { } here) return;
        // A type set by the caller wins over the derived one. A critical hit of these guardians
        // takes the next enum value, so the order of the enum's members matters.
        var type = data.damageTextType switch
        {
            eDamageTextType.NONE => GetDamageTextType(data),
            eDamageTextType.GUARDIAN_PHEONIX_NORMAL or eDamageTextType.GUARDIAN_ICE_DRAGON_NORMAL
                or eDamageTextType.GUARDIAN_KIRIN_NORMAL when data.isCritical => data.damageTextType + 1,
            var chosen => chosen,
        };
        // Comes last, so a zero hit by a hero or ally overrides even a type the caller chose.
        if (data.damage == 0 && data.owner is { UnitType: eUnitType.HERO or eUnitType.ALLY }) type = eDamageTextType.ENEMY_DAMAGE_ZERO;
        here.requestQueue.Enqueue(new DamageTextRequest(type, data.damage, data.isForceKill, startPos, TimeManager.Seconds, data.owner as Boss));
    }

    /// <summary>The default kind, from the attacker's side and the hit's flags.</summary>
    public static eDamageTextType GetDamageTextType(in DamageData data) => data.owner?.UnitType switch
    {
        eUnitType.HERO or eUnitType.ALLY => data.isDebuff ? eDamageTextType.DEBUFF_NORMAL
            : data.isDoubleCritical ? eDamageTextType.HERO_DOUBLE_CRITICAL
            : data.isCritical ? eDamageTextType.HERO_CRITICAL : eDamageTextType.HERO_NORMAL,
        eUnitType.ENEMY or eUnitType.BOSS =>
            data.isDebuff ? eDamageTextType.DEBUFF_NORMAL : data.isCritical ? eDamageTextType.ENEMY_CRITICAL : eDamageTextType.ENEMY_NORMAL,
        _ => eDamageTextType.HERO_NORMAL,
    };

    internal static Pool PoolOf(eDamageTextType type) => Known[(int)type] ??= MakePool(type);

    protected override void Update()
    {
        long now = TimeManager.Seconds;
        for (int shown = 0; shown < MaxInAFrame && requestQueue.TryDequeue(out var next);)
        {
            // Stale requests don't count toward the limit: with five stale and three fresh ones
            // queued, one frame drops the five, shows two and leaves one.
            if (next.TimeSec < now) continue;
            var pool = PoolOf(next.Type);
            var text = pool.Spawn<DamageText>(pool.Name, Object);
            text.Init(next.Type, next.Damage, next.IsForceKill, next.StartPos);
            // Must come before Place, which treats shouts differently.
            if (next is { IsForceKill: true, Boss: { } boss }) text.ShoutBy(boss);
            board.Place(text);
            shown++;
        }
    }

    static Pool MakePool(eDamageTextType type)
    {
        var pool = Pools.Of($"DamageText_{type}");
        pool.AddTemplate(pool.Name, name => DamageText.Make(name, type));
        return pool;
    }

    readonly record struct DamageTextRequest(eDamageTextType Type, double Damage, bool IsForceKill, Vector3 StartPos, long TimeSec, Boss? Boss);
}
