using Thornvale.Game.Analytics;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.Items;

namespace Thornvale.Game.Systems.Passes;

/// <summary>The reward of a pass that lets the player pick a costume.</summary>
public static class ChosenCostume
{
    const string Source = "costume_select";

    /// <param name="markTaken">Marks the reward as taken, so that both are saved together.</param>
    /// <returns>What to show.</returns>
    public static List<RewardData> Grant(SpecItem costume, Action? markTaken)
    {
        LogManager.COSTUME_SELECT_EARNED(new RewardData(costume, 1), Source, Source);
        // The reveal must not be covered by the power notice.
        HeroStatModule.SkipShowingTotalPowerInThisFrame();
        List<RewardData> rewards = [];
        ItemSystem.AddItem(costume, 1, Source, Source, rewards);
        markTaken?.Invoke();
        _ = PDManager.SaveImmediatelyAll(SaveType.Normal);
        return rewards;
    }
}
