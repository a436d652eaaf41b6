/*
 * Pairs an item's spec with an amount that can grow later, while the item stays fixed.
 */
namespace Thornvale.Game.Data.Tables;

/// <summary>One entry of a reward list.</summary>
public sealed class RewardData(SpecItem spec, long amount)
{
    /// <summary>
    /// An id without an item throws here, so Spec isn't left null.
    /// </summary>
    public RewardData(int itemId, long amount) : this(SpecCall.GetItemById(itemId) ?? throw new ArgumentException($"There is no item {itemId} to reward."), amount)
    {
    }

    public SpecItem Spec { get; } = spec;
    public long Amount { get; private set; } = amount;

    public void AddAmount(long value) => Amount += value;

    public override string ToString() => $"{Amount} of {Spec}";
}
