namespace Thornvale.Game.Ui.Summon;

/// <summary>The weights of a box, summed by some quality of its items.</summary>
public sealed class ProbabilityTable
{
    public const int Grades = 6;

    readonly Dictionary<int, long> dicProb;
    readonly long total;

    public ProbabilityTable(IEnumerable<SpecBox> boxes, Func<SpecItem, int> quality)
    {
        dicProb = boxes.AggregateBy(box => quality(SpecCall.GetItemById(box.reward_id)!), 0L, static (sum, box) => sum + box.rate)
            .ToDictionary();
        total = dicProb.Values.Sum();
    }

    /// <summary>The same for all odds, and fine enough to tell the smallest from zero.</summary>
    public string Format => "0.000";

    public static ProbabilityTable ByGrade(int groupId) => new(SpecCall.GetBox(groupId), static item => item.rarity);

    /// <summary>0 for what the box doesn't hold.</summary>
    public decimal PercentOf(int quality) => total == 0 ? 0 : dicProb.GetValueOrDefault(quality) * 100m / total;
}
