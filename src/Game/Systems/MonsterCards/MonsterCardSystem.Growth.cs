using Thornvale.Game.Analytics;
using Thornvale.Game.Net;
using Thornvale.Game.Systems.FoxGrades;
using Thornvale.Game.Systems.HeroEffects;

namespace Thornvale.Game.Systems.MonsterCards;

/// <content>Equipping, upgrading and decomposing cards.</content>
public static partial class MonsterCardSystem
{
    const string DecompositionSource = "monster_card_decomposition";

    static PlayerMonsterCard Cards => PDManager.Data.MonsterCard;

    public static int CountEquipped(int setGroupId) => Cards.ListEquippedItem.Count(card => card?.SpecMonsterCard.set_group_id == setGroupId);

    /// <summary>The slot of the equipped card of the same type, else the first empty one. Null when the player has to choose.</summary>
    public static int? SlotFor(ItemDataMonsterCard card)
    {
        var slots = Cards.ListEquippedItem.ToList();
        int slot = slots.FindIndex(worn => worn?.SpecItem.sub_type == card.SpecItem.sub_type);
        if (slot < 0) slot = slots.IndexOf(null);
        return slot < 0 ? null : slot;
    }

    /// <summary>Whether the card may be consumed by an upgrade or a decomposition.</summary>
    public static bool IsSpare(ItemDataMonsterCard card) => card is { IsKnown: true, IsProtected: false, IsEquipped: false };

    /// <summary>Lowest rarity first.</summary>
    public static IEnumerable<ItemDataMonsterCard> GetSpareCards() => Cards.Items.Where(IsSpare).OrderBy(static card => card.SpecItem.rarity);

    /// <summary>Adds the fox grade's bonus, truncated toward zero.</summary>
    public static long AddStoneBonus(long stones) =>
        stones + (long)(stones * FoxGradeSystem.GetValue(eFoxGradeEffect.CARD_DECOMPOSE_BONUS) * .0001m);

    /// <summary>Consumes the materials. Each level gained raises one random option.</summary>
    /// <returns>The indices of the raised options, each once.</returns>
    public static List<int> Upgrade(ItemDataMonsterCard card, IReadOnlyList<ItemDataMonsterCard> materials)
    {
        int levels = card.AddExp(materials.Sum(static material => material.GetMaterialExp()));
        foreach (var material in materials) Cards.RemoveItem(material.Cid);
        List<int> raised = [.. Enumerable.Range(0, levels).Select(_ => card.UpgradeRandomOption()).Where(static index => index >= 0).Distinct()];
        if (card.IsEquipped) HeroEffectSystem.UpdateMonsterCard();
        _ = PDManager.SaveImmediately(eUserData.MonsterCard);
        return raised;
    }

    /// <summary>The cards are removed only after the server has paid for them.</summary>
    /// <returns>The card stones; null after a refusal.</returns>
    public static async GameTask<RewardData?> Decompose(IReadOnlyList<ItemDataMonsterCard> cards)
    {
        List<ComposeItems> items = [.. cards.Select(static card => new ComposeItems { Cid = (int)card.Cid, Id = card.Id, Level = card.Level })];
        if (!await NetworkManager.RequestCardDecompose(items)) return null;

        foreach (var card in cards) Cards.RemoveItem(card.Cid);
        long stones = AddStoneBonus(cards.Sum(static card => card.GetCost()));
        LogManager.HARD_CURRENCY_EARNED(eCurrencyType.CARD_STONE, stones, DecompositionSource, DecompositionSource);
        _ = PDManager.SaveImmediatelyAll(SaveType.Normal);
        return new RewardData((int)eCurrencyType.CARD_STONE, stones);
    }
}
