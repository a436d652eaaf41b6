using Thornvale.Game.Analytics;
using Thornvale.Game.Net;

namespace Thornvale.Game.Systems.Progression;

/// <summary>The daily reward for the player's range of stages. The server credits it.</summary>
public static class DailyStageReward
{
    const string Source = "daily_stage_reward";

    /// <returns>False if the server refused. Nothing has changed then.</returns>
    public static async GameTask<bool> Claim(SpecStageDailyReward row)
    {
        if (!await NetworkManager.RequestDailyStageReward(row.id)) return false;

        LogManager.HARD_CURRENCY_EARNED((eCurrencyType)row.item_id, row.item_count, Source, Source);
        LogManager.DAILY_STAGE_REWARD(row.id);
        PDManager.Data.Stage.ClaimDailyStageReward();
        return true;
    }
}
