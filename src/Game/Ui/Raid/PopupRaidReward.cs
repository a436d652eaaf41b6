/*
 * Fills the raid result popup with the portrait of the current boss and a shelf for the rewards.
 */
using Thornvale.Game.Battle.Bosses;
using Thornvale.Game.Systems.Raid;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Rewards;

namespace Thornvale.Game.Ui.Raid;

/// <summary>The result of a boss raid.</summary>
[Popup(ePopupType.BOSS_RAID_REWARD)]
public sealed class PopupRaidReward : RaidResultPopup
{
    RewardShelf shelf = null!;
    Image imgDragon = null!;

    public override void Show()
    {
        base.Show();
        // The base resets neither this text nor goCurrentRecord, which an earlier record would
        // have left hidden.
        txtCurrBossLevel.Text = "";
        goCurrentRecord.SetActive(true);
        imgDragon.Picture = Loop.Current.Rendering.Pictures.Get(BossRaidBoss.PortraitOf(BossRaidSystem.CurrBossSpec));
    }

    public override void SetReward(IReadOnlyList<RewardData> listReward) => shelf.Lay(listReward);
}
