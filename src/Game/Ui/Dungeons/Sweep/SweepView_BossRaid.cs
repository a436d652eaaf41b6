using Thornvale.Game.Net;
using Thornvale.Game.Systems.Raid;

namespace Thornvale.Game.Ui.Dungeons;

/// <summary>Sweeps the boss raid for the raid coins of the player's ranked score.</summary>
public sealed class SweepView_BossRaid : SweepView
{
    static int Score => (int)(BossRaidSystem.MyRank?.Score ?? 0);

    public override List<RewardData> GetRewardData() => [new((int)eCurrencyType.RAID_COIN, SpecCall.GetBossRaidReward(Score) * counter)];

    protected override async GameTask<List<RewardData>?> RequestRewards(int count)
    {
        var rewards = GetRewardData();
        var (isGranted, _) = await NetworkManager.RequestBossRaidBattleEndSweep(Score, count);
        return isGranted ? rewards : null;
    }
}
