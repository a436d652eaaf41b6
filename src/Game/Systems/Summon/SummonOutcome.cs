using Thornvale.Game.Systems.Items;

namespace Thornvale.Game.Systems.Summon;

/// <summary>Grants the items of one summon and collects them for the result popup.</summary>
sealed class SummonOutcome(eSummonType type, string at)
{
    public List<RewardData> Rewards { get; } = [];

    /// <summary>The items that this summon unlocked, in draw order.</summary>
    public List<int> FirstTimeIds { get; } = [];

    public void Grant(int id)
    {
        bool wasKnown = IsKnown(id);
        ItemSystem.AddItem(id, 1, at, type.ToEnumString(), Rewards);
        if (!wasKnown && IsKnown(id)) FirstTimeIds.Add(id);
    }

    static bool IsKnown(int id) => ItemSystem.GetData(id) is { Unlocked: true };
}
