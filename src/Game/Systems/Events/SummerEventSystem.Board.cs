using Thornvale.Game.Net;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Items;

namespace Thornvale.Game.Systems.Events;

/// <content>The ice-break board. The server charges the hammer and grants hard currencies; other rewards are added here.</content>
public static partial class SummerEventSystem
{
    const string GameSource = "event_summer_game";

    /// <summary>
    /// The server looks for the block on the saved board, so that is saved first. The block is saved as broken only together with its
    /// reward: if the game is killed before, the server takes the trade back and the block is whole again.
    /// </summary>
    public static async GameTask<bool> BreakBlock(MiniGameIceBreakCellData block)
    {
        var data = Data!;
        _ = PDManager.SaveImmediately(eUserData.Event);
        if (!await NetworkManager.RequestSummerMiniGameReward(block.RewardId)) return false;

        block.SetReward();
        if (block is { IsBlank: false, SpecReward: { } row })
        {
            ItemSystem.AddServerReward(row.reward_id, row.reward_amount, GameSource, GameSource);
            data.OnGameBlockBreak.Raise();
        }
        _ = PDManager.SaveImmediately(eUserData.Event, eUserData.Currency);
        RedDotManager.AddRequestRedDotUpdate(Badges);
        return true;
    }
}
