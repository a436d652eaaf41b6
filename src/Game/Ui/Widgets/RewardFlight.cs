using Thornvale.Game.Battle.Core;

namespace Thornvale.Game.Ui.Widgets;

public static class RewardFlight
{
    const int IconsOfMoney = 5;

    /// <summary>Plays the flight of a claimed reward's icons from its cell to the HUD.</summary>
    public static void SendOff(this CellItemView cell, RewardData reward)
    {
        Start(reward.Spec, cell.Object.WorldPosition);
        cell.PlayRewardFx();
    }

    public static void Start(SpecItem reward, Vector3 from) =>
        Utils.CreateDroppedItemForUI(reward, from, reward.main_type == eItemMainType.CURRENCY ? IconsOfMoney : 1);
}
