/*
 * Fills the player's card inventory up to a given count and then opens a card popup on it, under a
 * name for each sample.
 */
using Thornvale.Game.Ui.MonsterCards;

namespace Thornvale.Robot;

public sealed class CardScreens : FeatureScreens
{
    public override Dictionary<string, Action> Samples => new()
    {
        ["cards"] = static () => OpenInventory(40),
        ["cards_full"] = static () => OpenInventory(PlayerMonsterCard.INVENTORY_LIMIT),
        ["card_upgrade"] = static () =>
        {
            FillInventory(12);
            PopupManager.Show<PopupMonsterCardUpgrade>()!.SetData(PDManager.Data.MonsterCard.Items[0]);
        },
    };

    /// <summary>Adds cards of all sets, types and rarities until the player has so many.</summary>
    public static void FillInventory(int count)
    {
        // Steps through the specs by 7 and wraps around: with 30 specs, holding 3, 4 and 5 cards
        // picks 21, 28 and 5. A spec count divisible by 7 would leave some out.
        var (cards, all) = (PDManager.Data.MonsterCard, SpecCall.GetAllItemByType(eItemMainType.MONSTER_CARD).ToList());
        while (cards.Items.Count < count) cards.AddItem(all[cards.Items.Count * 7 % all.Count].id);
    }

    static void OpenInventory(int count)
    {
        FillInventory(count);
        var cards = PDManager.Data.MonsterCard;
        // The first card of each sub_type goes into the next slot from 0, up to slot 3.
        foreach (var (slot, card) in cards.Items.DistinctBy(static card => card.SpecItem.sub_type).Take(4).Index()) cards.EquipItem(card.Cid, slot);
        PopupManager.Show<PopupMonsterCardInventory>();
    }
}
