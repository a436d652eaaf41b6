using Thornvale.Game.Battle.Core;
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Widgets;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>The result of a raid battle. Closing it returns to the stage and reopens the raid's screens.</summary>
[Popup(ePopupType.GUILD_RAID_REWARD)]
public sealed class PopupGuildRaidReward : PopupBase
{
    static readonly Color RecordColor = Color.Parse("#F9F871");

    CellRepeater rtRewardRoot = null!;
    CellItemView cellTemplate = null!;
    SceneObject goFrontBlock = null!, goCurrentRecord = null!, goNewRecord = null!;
    Label txtHighestBossLevel = null!, txtCurrBossLevel = null!;

    public override void Show()
    {
        base.Show();
        SetFrontBlockActive(true);
        SetReward([]);
        (txtCurrBossLevel.Text, txtHighestBossLevel.Text) = ("-", "");
        goCurrentRecord.SetActive(false);
        goNewRecord.SetActive(false);
    }

    /// <summary>Leaves the battle however the popup is closed, including by a kick.</summary>
    public override void Hide()
    {
        if (IsOpen && InGameManager.BattleMode == eBattleMode.GUILDRAID) ReturnToStage();
        base.Hide();
    }

    /// <summary>Blocks late clicks that were meant for the battle.</summary>
    public void SetFrontBlockActive(bool active) => goFrontBlock.SetActive(active);

    public void SetReward(IReadOnlyList<RewardData> list) =>
        rtRewardRoot.Show(list, cellTemplate, static (cell, reward) => cell.InitCell(eItemCellViewType.REWARD, reward));

    public void SetLevelInfo(int prevLevel, int currLevel)
    {
        bool isRecord = prevLevel < currLevel;
        txtCurrBossLevel.Write(currLevel);
        txtHighestBossLevel.Text = $"{"GuildRaidDungeon_Reward_HighestRecord".Localize()} {Math.Max(prevLevel, currLevel)}";
        txtHighestBossLevel.Color = isRecord ? RecordColor : Color.White;
        goNewRecord.SetActive(isRecord);
        goCurrentRecord.SetActive(!isRecord);
        SoundManager.PlaySFX(isRecord ? SFX.sfx_reward_epic : SFX.sfx_reward);
    }

    protected override void ShowComplete()
    {
        base.ShowComplete();
        SetFrontBlockActive(false);
    }

    static void ReturnToStage()
    {
        InGameManager.ChangeBattleMode(eBattleMode.STAGE);
        if (!GuildSystem.HasGuild) return;
        foreach (var type in (ReadOnlySpan<ePopupType>)[ePopupType.SKY_ISLAND, ePopupType.GUILD_MAIN, ePopupType.GUILD_RAID])
            InGameManager.AddReservedPopupQueue(type);
    }
}
