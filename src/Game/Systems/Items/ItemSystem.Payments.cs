/*
 * Takes items from the player. An id is resolved to its specification, the record of that kind
 * tries the removal, and then the save, the analytics report and the badge update follow. The
 * lookup, inventory and save helpers are shared with the rest of the class.
 */
using Thornvale.Game.Analytics;
using Thornvale.Game.RedDots;

namespace Thornvale.Game.Systems.Items;

/// <content>Spending items.</content>
public static partial class ItemSystem
{
    /// <inheritdoc cref="UseItem(SpecItem, long, string, string)"/>
    public static bool UseItem(int id, long amount, string at, string atDetail) => Find(id) is { } spec && UseItem(spec, amount, at, atDetail);

    /// <summary>Returns false and takes nothing if the player has too few.</summary>
    /// <param name="amount">Levels, for a relic.</param>
    public static bool UseItem(SpecItem spec, long amount, string at, string atDetail)
    {
        // The record decides whether there is enough; its answer is the result. Kinds without a
        // branch can't be spent and give false.
        bool isUsed = spec.main_type switch
        {
            eItemMainType.WEAPON or eItemMainType.ARMOR or eItemMainType.PET or eItemMainType.COSTUME => InventoryOf(spec)!.RemoveItem(spec.id, amount),
            eItemMainType.RELIC => PDManager.Data.Relic.RemoveItem(spec.id, amount),
            eItemMainType.CURRENCY => PDManager.Data.Currency.Use((eCurrencyType)spec.id, amount),
            _ => false,
        };
        // Gold is skipped here as in granting, where it queues no save either.
        if (spec.main_type != eItemMainType.MONSTER_CARD && spec.id != (int)eCurrencyType.GOLD) Save(spec);
        ReportSpent(spec, amount, at, atDetail);
        if (isUsed) RedDotManager.CheckAndAddRedDotRequestByItemUpdate(spec);
        return isUsed;
    }

    /// <summary>Refused payments are reported too.</summary>
    static void ReportSpent(SpecItem spec, long amount, string at, string atDetail)
    {
        // Dispatch experience isn't a currency by type, but its id is cast and reported as one.
        if (spec.main_type != eItemMainType.CURRENCY && !IsDispatchExp(spec)) return;
        var type = (eCurrencyType)spec.id;
        switch (type)
        {
            case eCurrencyType.GEM or eCurrencyType.COSTUME_SUMMON_TICKET: LogManager.HARD_CURRENCY_SPENT(type, amount, at, atDetail); break;
            // Elixir payments are deliberately not logged. Smelt stones, though counted per day
            // when earned, reach the default and are logged.
            case eCurrencyType.ELIXIR_PHOENIX or eCurrencyType.ELIXIR_ICE_DRAGON or eCurrencyType.ELIXIR_KIRIN: break;
            default: LogManager.SOFT_CURRENCY_SPENT(type, amount, at, atDetail); break;
        }
    }
}
