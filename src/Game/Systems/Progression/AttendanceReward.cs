using Thornvale.Game.Analytics;
using Thornvale.Game.Net;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Items;

namespace Thornvale.Game.Systems.Progression;

/// <summary>The reward of one attendance day, with free coins that the server credits.</summary>
public static class AttendanceReward
{
    const string Place = "attendance";

    /// <returns>False if the server refused. Nothing has changed then.</returns>
    public static async GameTask<bool> Claim(SpecAttendance day)
    {
        if (!await NetworkManager.RequestAttendanceReward(day.id)) return false;

        ItemSystem.AddServerReward(day.reward_id, day.reward_count, Place, Place);
        LogManager.HARD_CURRENCY_EARNED(eCurrencyType.FREE_COIN, day.free_coin_count, Place, Place);
        PDManager.Data.Profile.AttendanceData.IsReward = true;
        _ = PDManager.SaveImmediately(eUserData.Profile);
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.ATTENDANCE);
        return true;
    }
}
