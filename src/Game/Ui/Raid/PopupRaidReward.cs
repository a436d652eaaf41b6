using Thornvale.Game.Battle.Bosses;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Systems.Raid;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Rewards;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Raid;

/// <summary>The result of a raid. It opens empty and is filled when the server has answered; closing it leaves the raid.</summary>
[Popup(ePopupType.BOSS_RAID_REWARD)]
public sealed class PopupRaidReward : PopupBase
{
    static readonly Color RecordColor = Utils.GetColor("F9F871");

    RewardShelf shelf = null!;
    SceneObject goFrontBlock = null!, goCurrentRecord = null!, goNewRecord = null!;
    Label txtHighestBossLevel = null!, txtCurrBossLevel = null!;
    Image imgDragon = null!;

    public override void Show()
    {
        base.Show();
        SetFrontBlockActive(true);
        SetReward([]);
        imgDragon.Picture = Loop.Current.Rendering.Pictures.Get(BossRaidBoss.PortraitOf(BossRaidSystem.CurrBossSpec));
        txtCurrBossLevel.Text = txtHighestBossLevel.Text = "";
        goNewRecord.SetActive(false);
        goCurrentRecord.SetActive(true);
    }

    public void SetFrontBlockActive(bool active) => goFrontBlock.SetActive(active);

    public void SetReward(IReadOnlyList<RewardData> listReward) => shelf.Lay(listReward);

    public void SetLevelInfo(long previous, long current)
    {
        bool isRecord = previous < current;
        txtCurrBossLevel.Text = current.ToString();
        txtHighestBossLevel.Text = $"{"GuildRaidDungeon_Reward_HighestRecord".Localize()} {Math.Max(previous, current)}";
        txtHighestBossLevel.Color = isRecord ? RecordColor : Color.White;
        goNewRecord.SetActive(isRecord);
        goCurrentRecord.SetActive(!isRecord);
    }

    /// <summary>The back key leaves the raid too.</summary>
    public override void OnClickClose()
    {
        if (!IsOpen) return;
        InGameManager.ChangeBattleMode(eBattleMode.STAGE);
        if (BossRaidSystem.Status == eBossRaidSeasonStatus.Progress) InGameManager.AddReservedPopupQueue(ePopupType.BOSS_RAID);
        base.OnClickClose();
    }

    protected override void ShowComplete()
    {
        base.ShowComplete();
        SetFrontBlockActive(false);
    }
}
