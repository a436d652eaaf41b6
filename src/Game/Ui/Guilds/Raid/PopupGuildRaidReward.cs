using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Raid;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>The result of a guild raid.</summary>
[Popup(ePopupType.GUILD_RAID_REWARD)]
public sealed class PopupGuildRaidReward : RaidResultPopup
{
    CellRepeater rtRewardRoot = null!;
    CellItemView cellTemplate = null!;

    public override void Show()
    {
        base.Show();
        txtCurrBossLevel.Text = "-";
        goCurrentRecord.SetActive(false);
    }

    /// <summary>Also leads out of the battle when a member is removed from the guild, which closes all its popups.</summary>
    public override void Hide() => CloseBy(base.Hide);

    public override void SetReward(IReadOnlyList<RewardData> list) =>
        rtRewardRoot.Show(list, cellTemplate, static (cell, reward) => cell.InitCell(eItemCellViewType.REWARD, reward));

    public override void SetLevelInfo(long previous, long current)
    {
        base.SetLevelInfo(previous, current);
        SoundManager.PlaySFX(previous < current ? SFX.sfx_reward_epic : SFX.sfx_reward);
    }
}
