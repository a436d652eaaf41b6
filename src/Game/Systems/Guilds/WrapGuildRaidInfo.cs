using JetBrains.Annotations;
using Thornvale.Game.Net;
using Thornvale.Game.RedDots;

namespace Thornvale.Game.Systems.Guilds;

/// <summary>The current raid season of the player's guild.</summary>
public sealed class WrapGuildRaidInfo
{
    readonly Dictionary<int, GuildRankListInfo> dicRankListInfo = [];
    int _sumGuildPoint;

    public WrapGuildRaidInfo(GuildRaidInfo info)
    {
        endDate = TimeManager.Now.AddSeconds(info.RemainSec);
        raid_id = info.RaidId;
        bossSpec = info.RaidBossId == 0 ? null : SpecCall.GetGuildRaidBoss(info.RaidBossId);
        rewarded_levels = [.. info.RewardedLevels];
        rank_lists = [.. info.RankLists];
        TidyData();
    }

    public DateTime endDate { get; }

    /// <summary>The season, counted from 1.</summary>
    public int raid_id { get; }

    public List<int> rewarded_levels { get; }

    /// <summary>All members, best first. The boss level is 0 for those who have not fought.</summary>
    public IReadOnlyList<GuildRankListInfo> rank_lists { get; }

    /// <summary>Null while no raid is open.</summary>
    public SpecGuildRaidBoss? bossSpec { get; }

    public int maxRewardedLevel { get; private set; }

    public bool IsOver => endDate < TimeManager.Now;

    public GuildRankListInfo? MyEntry => dicRankListInfo.GetValueOrDefault(GrpcManager.GetUserUid());

    public void TidyData()
    {
        dicRankListInfo.Clear();
        foreach (var entry in rank_lists) dicRankListInfo.TryAdd(entry.Uid, entry);
        _sumGuildPoint = rank_lists.Sum(static entry => entry.Score);
        maxRewardedLevel = rewarded_levels.DefaultIfEmpty().Max();
    }

    public bool HasMyBossLevel() => MyEntry is not null;

    public int GetMyBossLevel() => MyEntry?.BossLevel ?? 0;

    [PublicAPI]
    public int GetGuildPointSum() => _sumGuildPoint;

    [PublicAPI]
    public int GetGuildPoint(int uid) => dicRankListInfo.GetValueOrDefault(uid)?.Score ?? 0;

    /// <summary>Takes the score of a new record and starts a refresh.</summary>
    public void InitMyRankInfo(MyRankInfo rankInfo)
    {
        MyEntry?.Score = rankInfo.Score;
        _ = Refresh();

        // The record may have opened level rewards, which only the refresh reveals.
        static async GameTask Refresh()
        {
            await GuildSystem.RefreshRaidInfo();
            RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.GUILD);
        }
    }
}
