namespace Thornvale.Game.Ui.MonsterCards;

/// <summary>One line of a card list.</summary>
public sealed class MonsterCardColumnData(IEnumerable<ItemDataMonsterCard> cards)
{
    public const int CardsPerLine = 6;

    public IReadOnlyList<ItemDataMonsterCard> ListData { get; } = [.. cards];

    /// <summary>The cards left over after the full lines always form one more line, which may be empty.</summary>
    public static List<MonsterCardColumnData> LinesOf(IEnumerable<ItemDataMonsterCard> cards)
    {
        List<MonsterCardColumnData> lines = [.. cards.Chunk(CardsPerLine).Select(static line => new MonsterCardColumnData(line))];
        if (lines is [] or [.., { ListData.Count: CardsPerLine }]) lines.Add(new MonsterCardColumnData([]));
        return lines;
    }
}
