using Thornvale.Game.Analytics;
using Thornvale.Game.Net;
using Thornvale.Game.Systems.Items;

namespace Thornvale.Game.Systems.Meditation;

/// <summary>Grants what blocks and long chains earn on the mini-game board, and takes the tools that are used there.</summary>
public sealed class BoardRewards
{
    const string At = "meditation";

    /// <summary>For analytics, by item id: what blocks have granted since the last report, and the holding after the first grant.</summary>
    readonly Dictionary<int, long> granted = [], held = [];

    /// <summary>Popped gem blocks that the server has not paid yet.</summary>
    int unpaidGemBlocks;

    public static bool PayTool(eCurrencyType tool) => ItemSystem.UseItem((int)tool, 1, At, At);

    /// <summary>Gives a tool for a long chain.</summary>
    /// <returns>The tool; null if the chain was too short.</returns>
    public static eCurrencyType? GrantTool(int chainLength)
    {
        eCurrencyType? tool = chainLength >= SpecCall.Option(eOption.MEDITATION_BOMB_MIN) ? eCurrencyType.MEDITATION_BOMB
            : chainLength >= SpecCall.Option(eOption.MEDITATION_BRUSH_MIN) ? eCurrencyType.MEDITATION_BRUSH : null;
        if (tool is { } earned) ItemSystem.AddItem((int)earned, 1, At, At);
        return tool;
    }

    /// <summary>Grants what a popped block holds. Its gems wait for <see cref="ClaimGems"/>.</summary>
    /// <returns>The stones that every block holds, and the prize that only some do.</returns>
    public (RewardData Stones, RewardData? Prize) Grant(SpecMeditationObject block)
    {
        var stones = new RewardData((int)eCurrencyType.MEDITATION_TRAIN_STONE, MeditationSystem.GetMeditationPointPerObject());
        var prize = block.reward_item_1_id != 0 && block.reward_1_count >= 0 ? new RewardData(block.reward_item_1_id, block.reward_1_count) : null;
        Grant(stones);
        if (Utils.CheckHardCurrency(block.reward_item_1_id)) unpaidGemBlocks++;
        else if (prize is not null) Grant(prize);
        return (stones, prize);
    }

    /// <summary>Has the server pay for the popped gem blocks. If it refuses, they are claimed again the next time.</summary>
    public async GameTask ClaimGems()
    {
        int blocks = unpaidGemBlocks;
        if (blocks == 0 || !await NetworkManager.RequestMeditationReward(blocks)) return;

        unpaidGemBlocks = 0;
        int each = SpecCall.GetMeditationObjectAll().First(static row => row.reward_item_1_id == (int)eCurrencyType.GEM).reward_1_count;
        LogManager.HARD_CURRENCY_EARNED(eCurrencyType.GEM, (long)blocks * each, At, At);
        _ = PDManager.SaveImmediately(eUserData.Meditation);
    }

    public void Report(int chainLength)
    {
        LogManager.MEDITATION_MINIGAME(granted, held, chainLength);
        granted.Clear();
        held.Clear();
    }

    void Grant(RewardData reward)
    {
        int item = reward.Spec.id;
        ItemSystem.AddItem(item, reward.Amount, At, At);
        held.TryAdd(item, ItemSystem.GetAmount(item));
        granted[item] = granted.GetValueOrDefault(item) + reward.Amount;
    }
}
