namespace Thornvale.Game.Ui.MonsterCards;

/// <summary>How many cards of the grades A, S and SS are picked.</summary>
public sealed class MonsterCardDecompositionCardCount : Component
{
    const int FirstRarity = 3;

    List<Label> listCountByGrade = null!;

    public void SetCount(IReadOnlyList<ItemDataMonsterCard> cards)
    {
        foreach (var (index, label) in listCountByGrade.Index()) label.Write(cards.Count(card => card.SpecItem.rarity == FirstRarity + index));
    }
}
