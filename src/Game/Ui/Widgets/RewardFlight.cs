using Thornvale.Game.Battle.Core;

namespace Thornvale.Game.Ui.Widgets;

public static class RewardFlight
{
    const int IconsOfMoney = 5;

    /// <summary>Sends a claimed reward's icons flying from its cell to the counter.</summary>
    public static void SendOff(this CellItemView cell, RewardData reward)
    {
        int icons = reward.Spec.main_type == eItemMainType.CURRENCY ? IconsOfMoney : 1;
        Utils.CreateDroppedItemForUI(reward.Spec, cell.Object.WorldPosition, icons);
        cell.PlayRewardFx();
    }
}
