using JetBrains.Annotations;
using Thornvale.Game.Net;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Raid;

namespace Thornvale.Game.Systems.Raid;

/// <summary>Holds the boss raid season: its boss and closing window, and the player's difficulty and rank.</summary>
public static class BossRaidSystem
{
    /// <summary>The pause after a request that brought no running season.</summary>
    static readonly TimeSpan RetryPause = TimeSpan.FromMinutes(1);

    static DateTime _closeEndDate, nextRequest;
    static bool isRefreshing;

    /// <summary>Unlike <see cref="SeasonId"/> it outlasts a failed request, so that a season change after one is still noticed.</summary>
    static int lastKnownSeason;

    static BossRaidSystem()
    {
        Reset();
        StaticState.ResetBy(Reset);
    }

    /// <summary>Not raised for the first season that becomes known.</summary>
    public static Callbacks OnSeasonChanged { get; } = new();

    public static Callbacks OnRankRefreshed { get; } = new();

    [PublicAPI]
    public static bool NeedSeasonRewardCheck { get; set; }

    /// <summary>Close holds from <see cref="EndDate"/> until the next season's information has arrived.</summary>
    public static eBossRaidSeasonStatus Status { get; private set; }

    /// <summary>0 while no season is known.</summary>
    public static int SeasonId { get; private set; }

    /// <summary>Null until the server has named the boss.</summary>
    public static SpecBossRaidBoss? CurrBossSpec { get; set; }

    public static SpecBossRaidDifficulty? CurrDifficultySpec { get; private set; }

    public static int Difficulty => CurrDifficultySpec?.id ?? 0;

    /// <summary>The weapon families that the current boss does not ban.</summary>
    public static List<eWeaponType> ListUsableWeapon { get; private set; } = [];

    /// <summary>The player's rank and score as the server last sent them.</summary>
    [PublicAPI]
    public static MyRankInfo? MyRank { get; private set; }

    /// <summary>The player's best score of this day, for which raids are swept.</summary>
    public static int DayBest { get; private set; }

    /// <summary>The player's best score of the season, which the ranking shows.</summary>
    public static int SeasonBest { get; private set; }

    public static IReadOnlyList<RankListInfo> RankList { get; private set; } = [];

    /// <summary>When the season closes for play; in the past while there is none.</summary>
    public static DateTime EndDate { get; private set; }

    static PlayerData Player => PDManager.NormalThemeData;

    public static void Init()
    {
        NeedSeasonRewardCheck = true;
        OnSeasonChanged.Add(ResetNeedCheck);
        Player.Stage.OnStageChanged.Add(RefreshDifficulty);
        TimeManager.OnNextDay.Add(ScoreReset);
        _ = RefreshRaidInfo();
    }

    /// <summary>Does nothing while an earlier call still waits for its reply.</summary>
    public static async GameTask RefreshRaidInfo()
    {
        if (isRefreshing) return;
        isRefreshing = true;
        BossRaidInfo? info;
        try { (_, info) = await NetworkManager.RequestBossRaidInfo(); }
        finally { isRefreshing = false; }

        int before = lastKnownSeason;
        if (info is not null) Apply(info);
        else
        {
            SeasonId = 0;
            RefreshEndDate(0);
        }

        var now = TimeManager.Now;
        nextRequest = _closeEndDate > now ? now : now + RetryPause;
        Status = EndDate > now ? eBossRaidSeasonStatus.Progress : eBossRaidSeasonStatus.Close;
        RefreshUsableWeapon();
        RefreshDifficulty();
        TimeManager.OnTick.Add(CheckAndRefreshBossRaidSeasonStatus);

        if (info is not null && before != 0 && before != SeasonId) OnSeasonChanged.Raise();
        PopupManager.GetOpened<PopupBossRaid>()?.UpdateData();
    }

    /// <returns>Null if the request failed.</returns>
    public static async GameTask<BossRaidRankInfo?> GetRankInfo(eBossRaidRankSearchType type)
    {
        var (_, info) = await NetworkManager.RequestBossRaidRankList(type);
        if (info is null) return null;

        RankList = [.. info.RankLists];
        if (type == eBossRaidRankSearchType.CUR_SEASON)
        {
            MyRank = info.MyRank;
            SeasonBest = info.MyRank?.Score ?? 0;
        }
        OnRankRefreshed.Raise();
        return info;
    }

    /// <summary>Pays for one battle with a ticket.</summary>
    public static bool PayEntry() => ItemSystem.UseItem((int)eCurrencyType.DUNGEON_TICKET_BOSS_RAID, 1, "dungeon", "dungeon_boss_raid");

    /// <summary>Asks at each opening of the raid. The server credits the raid coins.</summary>
    /// <returns>Null if no reward was due or the server refused.</returns>
    public static async GameTask<(int Rank, int Coins)?> ClaimSeasonReward()
    {
        NeedSeasonRewardCheck = false;
        var (_, today, isDue) = await NetworkManager.BossRaidRankRewardCheckRequest();
        // After a restart this reply brings the day's score back.
        if (today is { Score: > 0 }) UpdateMyRankInfo(today);
        if (!isDue) return null;
        return await NetworkManager.BossRaidRankRewardRequest() is (true, var rank, var coins) ? (rank?.Rank ?? 0, coins) : null;
    }

    /// <param name="myRankInfo">The rank in the season, and the score of a battle of this day.</param>
    public static void UpdateMyRankInfo(MyRankInfo myRankInfo)
    {
        MyRank = myRankInfo;
        DayBest = Math.Max(DayBest, myRankInfo.Score);
        SeasonBest = Math.Max(SeasonBest, myRankInfo.Score);
        OnRankRefreshed.Raise();
    }

    public static void ResetNeedCheck() => NeedSeasonRewardCheck = true;

    public static void RefreshEndDate(int remainSec)
    {
        _closeEndDate = TimeManager.Now.AddSeconds(remainSec);
        EndDate = SpecCall.Option(eOption.BOSS_RAID_CLOSE_USE) == 1
            ? _closeEndDate.AddSeconds(-SpecCall.Option(eOption.BOSS_RAID_CLOSE_FRONT))
            : _closeEndDate;
    }

    public static void RefreshDifficulty()
    {
        var rows = SpecCall.GetSpecBossRaidDifficultyAll();
        int best = Player.Stage.BestStage;
        CurrDifficultySpec = rows.TakeWhile(row => row.stage_order < best).LastOrDefault() ?? rows.FirstOrDefault();
    }

    /// <summary>Without a boss all six families are usable.</summary>
    public static void RefreshUsableWeapon() => ListUsableWeapon =
    [
        .. from family in Enumerable.Range((int)eWeaponType.RAPIER, (int)eWeaponType.SHAN)
           where CurrBossSpec?.HasPenalty((eStagePenalty)family) != true
           select (eWeaponType)family,
    ];

    /// <summary>Asks the server once when the season closes and once when it ends, and after that at most once a minute.</summary>
    public static void CheckAndRefreshBossRaidSeasonStatus()
    {
        var now = TimeManager.Now;
        if (Status == eBossRaidSeasonStatus.Progress && EndDate < now)
        {
            Status = eBossRaidSeasonStatus.Close;
            _ = RefreshRaidInfo();
        }
        else if (Status == eBossRaidSeasonStatus.Close && _closeEndDate < now && nextRequest <= now) _ = RefreshRaidInfo();
    }

    /// <summary>A sweep needs a score of the same day.</summary>
    public static void ScoreReset()
    {
        DayBest = 0;
        PopupManager.GetOpened<PopupBossRaid>()?.OnClickClose();
    }

    static void Apply(BossRaidInfo info)
    {
        SeasonId = lastKnownSeason = info.RaidId;
        RankList = [.. info.RankLists];
        if (info.RemainSec > 0) RefreshEndDate(info.RemainSec);
        CurrBossSpec = info.RaidBossId == 0 ? null : SpecCall.GetSpecRaidBoss(info.RaidBossId);

        int uid = GrpcManager.GetUserUid();
        SeasonBest = RankList.FirstOrDefault(row => row.Uid == uid)?.Score ?? 0;
        Player.BossRaidShop.CheckSeason(SeasonId);
    }

    static void Reset()
    {
        OnSeasonChanged.Clear();
        OnRankRefreshed.Clear();
        (Status, SeasonId, CurrBossSpec, CurrDifficultySpec, RankList) = (eBossRaidSeasonStatus.None, 0, null, null, []);
        (MyRank, DayBest, SeasonBest) = (null, 0, 0);
        EndDate = _closeEndDate = nextRequest = DateTime.MinValue;
        NeedSeasonRewardCheck = isRefreshing = false;
        lastKnownSeason = 0;
        RefreshUsableWeapon();
    }
}
