using JetBrains.Annotations;
using Thornvale.Game.Net;
using Thornvale.Game.Ui.Guilds;

namespace Thornvale.Game.Systems.Guilds;

/// <content>The raid and attendance. These go to the game server through the request queue, which reports its own failures.</content>
public static partial class GuildSystem
{
    /// <summary>A refresh has found a new season.</summary>
    public static Callbacks OnEventGuildRaidChanged { get; private set; } = new();

    /// <summary>Raised when <see cref="GuildRaidSeasonOpen"/> turns true.</summary>
    [PublicAPI]
    public static Callbacks OnEventGuildRaidOpened { get; private set; } = new();

    /// <summary>Raised when <see cref="GuildRaidSeasonOpen"/> turns false.</summary>
    [PublicAPI]
    public static Callbacks OnEventGuildRaidClosed { get; private set; } = new();

    /// <summary>Despite its name, true from the end of a season until the next one has been loaded.</summary>
    [PublicAPI]
    public static bool GuildRaidSeasonOpen { get; private set; }

    /// <summary>Null until the first refresh, and replaced by each one.</summary>
    public static WrapGuildRaidInfo? GuildRaidInfo { get; private set; }

    public static int HighestReachGuildRaidLevel => GuildRaidInfo?.GetMyBossLevel() ?? 0;

    public static async GameTask<bool> Attendance() => HasGuild && await NetworkManager.GuildAttendance();

    [PublicAPI]
    public static async GameTask<IList<int>?> GuildAttendanceList() => HasGuild ? (await NetworkManager.GuildAttendanceList()).Item2 : null;

    public static async GameTask RefreshRaidInfo()
    {
        if (!HasGuild || await NetworkManager.GuildRaidInfo() is not (true, { } info)) return;
        bool isNewSeason = GuildRaidInfo is { } before && before.raid_id != info.RaidId;
        GuildRaidInfo = new WrapGuildRaidInfo(info);
        if (!isNewSeason) return;
        OnEventGuildRaidChanged.Raise();
        UpdateBadges();
    }

    public static async GameTask<MyRankInfo?> RaidBattleEnd(int raidLevel) => HasGuild ? (await NetworkManager.GuildRaidBattleEnd(raidLevel)).Item2 : null;

    public static async GameTask<GuildRankInfo?> GuildRaidRank(eGuildRankSearchType searchType) =>
        HasGuild ? (await NetworkManager.GuildRaidRank(searchType)).Item2 : null;

    public static async GameTask<bool> RaidReward(IReadOnlyList<int> levels) => HasGuild && await NetworkManager.GuildRaidReward(levels);

    public static async GameTask CheckAndShowSeasonReward()
    {
        if (!HasGuild || !await NetworkManager.RequestGuildSeasonRewardCheck()) return;
        if (await NetworkManager.RequestGuildSeasonReward() is { MyRank: { } rank }) PopupManager.Show<PopupGuildRankingSeasonReward>()?.SetData(rank);
    }

    /// <summary>Empty if the request fails, so a missing ranking never stops a reload.</summary>
    public static GameTask<List<RankInfo>> GetGuildRaidRankByGuildId(int guildId) => NetworkManager.RequestGuildRaidRankByGuildId(guildId);

    /// <summary>Runs once a second from the first load on.</summary>
    public static void CheckGuildRaidSeasonEnd()
    {
        if (GuildRaidInfo is { } raid) SetGuildRaidSeasonState(raid.IsOver);
    }

    public static void SetGuildRaidSeasonState(bool isOpen)
    {
        if (isOpen == GuildRaidSeasonOpen) return;
        GuildRaidSeasonOpen = isOpen;
        (isOpen ? OnEventGuildRaidOpened : OnEventGuildRaidClosed).Raise();
    }

    public static bool IsRewardedGuildRaidLevel(int id) => GuildRaidInfo?.rewarded_levels.Contains(id) ?? false;

    public static bool IsRewardableGuildRaidLevel(int id) => GuildRaidInfo is { } raid && raid.HasMyBossLevel() && raid.GetMyBossLevel() >= id;

    /// <summary>Whether the reward of a level can be claimed now. The raid's state outlives the membership, but its rewards do not.</summary>
    public static bool IsRewardableGuildRaidReward(int id) => HasGuild && IsRewardableGuildRaidLevel(id) && !IsRewardedGuildRaidLevel(id);

    public static void AddRewardedId(params IReadOnlyList<int> ids)
    {
        GuildRaidInfo?.rewarded_levels.AddRange(ids);
        GuildRaidInfo?.TidyData();
    }
}
