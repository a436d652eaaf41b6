using Thornvale.Game.Battle.Core;

namespace Thornvale.Game.Ui.Widgets;

public static class RewardFlight
{
    const int IconsOfMoney = 5;

    /// <summary>Plays the flight of a claimed reward's icons from its cell to the HUD.</summary>
    public static void SendOff(this CellItemView cell, RewardData reward)
    {
        int icons = reward.Spec.main_type == eItemMainType.CURRENCY ? IconsOfMoney : 1;
        Utils.CreateDroppedItemForUI(reward.Spec, cell.Object.WorldPosition, icons);
        cell.PlayRewardFx();
    }
}
