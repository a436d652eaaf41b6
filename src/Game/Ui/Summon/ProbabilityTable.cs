namespace Thornvale.Game.Ui.Summon;

/// <summary>The rates of a box group, summed by an item property such as grade or card kind.</summary>
public sealed class ProbabilityTable
{
    public const int Grades = 6;

    /// <summary>One format for all levels, precise enough for the smallest rate.</summary>
    public const string Format = "0.000";

    readonly Dictionary<int, long> dicProb;
    readonly long total;

    public ProbabilityTable(IEnumerable<SpecBox> boxes, Func<SpecItem, int> quality)
    {
        dicProb = boxes.AggregateBy(box => quality(SpecCall.GetItemById(box.reward_id)!), 0L, static (sum, box) => sum + box.rate)
            .ToDictionary();
        total = dicProb.Values.Sum();
    }

    public static ProbabilityTable ByGrade(int groupId) => new(SpecCall.GetBox(groupId), static item => item.rarity);

    /// <summary>Returns 0 for a value that the box group does not contain.</summary>
    public decimal PercentOf(int quality) => total == 0 ? 0 : dicProb.GetValueOrDefault(quality) * 100m / total;
}
