using Thornvale.Game.Analytics;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Net;
using Thornvale.Game.Systems.Raid;
using Thornvale.Game.Ui.Raid;

namespace Thornvale.Game.Battle.Modes;

/// <summary>Reports a raid to the server, which computes the score and pays the coins. The ticket was spent at the entry.</summary>
public sealed class BossRaidBattleData(BossRaidBattleController raid)
    : DungeonBattleData(eDungeonType.BOSSRAID, eStageType.DUNGEON_BOSS_RAID, eTimeCheckType.ONLY_CLOVERBUFF)
{
    const string None = "NONE";

    protected override ePopupType? ReturnPopup => BossRaidSystem.Status == eBossRaidSeasonStatus.Progress ? ePopupType.BOSS_RAID : null;

    public override int GetMaxWave() => int.MaxValue;

    public override async GameTask ClearStage(Action? onComplete)
    {
        timer?.Stop();
        var popup = PopupManager.Show<PopupRaidReward>()!;
        popup.AddCloseAction(() => OnRewardsClosed([]));
        int previous = BossRaidSystem.SeasonBest;
        var (_, rank) = await NetworkManager.RequestBossRaidBattleEnd(raid.GetHpRatioInt(), raid.GetTimeRatioInt());

        RewardData? coins = null;
        if (rank is null) PopupManager.ShowToast("BossRaid_Error".Localize());
        else
        {
            BossRaidSystem.UpdateMyRankInfo(rank);
            coins = new RewardData((int)eCurrencyType.RAID_COIN, SpecCall.GetBossRaidReward(rank.Score));
            popup.SetReward([coins]);
        }
        popup.SetLevelInfo(previous, rank?.Score ?? previous);

        LogManager.DUNGEON_END(eBattleMode.BOSSRAID.ToEnumString(), SpecStage!.stage_order, "Clear", coins?.Spec.name_key ?? None, "Clear", "No",
            coins?.Amount.ToString() ?? None);

        // With the ticket, or a restart would give it back for a battle that the server has paid.
        _ = PDManager.SaveImmediately(eUserData.Dungeon, eUserData.Currency, eUserData.Profile);
        if (isValid) onComplete?.Invoke();
    }
}
