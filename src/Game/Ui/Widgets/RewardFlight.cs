using Thornvale.Game.Battle.Core;

namespace Thornvale.Game.Ui.Widgets;

public static class RewardFlight
{
    const int IconsOfMoney = 5;

    /// <summary>Lets a reward that was taken fly from its cell to where it is counted.</summary>
    public static void SendOff(this CellItemView cell, RewardData reward)
    {
        int icons = reward.Spec.main_type == eItemMainType.CURRENCY ? IconsOfMoney : 1;
        Utils.CreateDroppedItemForUI(reward.Spec, cell.Object.WorldPosition, icons);
        cell.PlayRewardFx();
    }
}
