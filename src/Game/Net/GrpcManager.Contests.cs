/*
 * Sends the requests for rankings, the league, boss raids and the guild. Each method hands Call
 * the callback, a generated client method and a lambda that builds the message, and keeps no state
 * of its own. Values read inside the lambda, such as the boss raid difficulty, are therefore those
 * of the moment it runs, not of the moment the method was called. The callback gets a plain
 * IMessage, so the caller must cast it to the reply type of that request and accept null, which
 * stands for a game error code.
 */
using Google.Protobuf;
using Thornvale.Game.Systems.Raid;

namespace Thornvale.Game.Net;

/// <content>Rankings, the league, raids and the guild.</content>
public sealed partial class GrpcManager
{
    /// <summary>
    /// The type is a plain string, so the compiler cannot catch a misspelt one. It goes out
    /// unchanged, as do offset and limit, with no range check here.
    /// </summary>
    public GameTask<bool> LoadRankList(Action<IMessage?>? onComplete, string type, int offset, int limit) =>
        Call(onComplete, _gameSerivce.RankListAsync, () => new RankListRequest { Type = type, Offset = offset, Limit = limit });

    public GameTask<bool> MartialArtsLeagueInfo(Action<IMessage?>? onComplete) =>
        Call(onComplete, _gameSerivce.LeagueInfoAsync, () => new LeagueInfoRequest());

    public GameTask<bool> MartialArtsLeagueCheckResult(Action<IMessage?>? onComplete) =>
        Call(onComplete, _gameSerivce.LeagueCheckResultAsync, () => new LeagueCheckResultRequest());

    public GameTask<bool> MartialArtsLeagueResult(Action<IMessage?>? onComplete) =>
        Call(onComplete, _gameSerivce.LeagueResultAsync, () => new LeagueResultRequest());

    public GameTask<bool> MartialArtsLeagueJoin(Action<IMessage?>? onComplete) =>
        Call(onComplete, _gameSerivce.LeagueJoinAsync, () => new LeagueJoinRequest());

    /// <summary>
    /// Id holds the dungeon id here but the stage order in MartialArtsLeagueBattleEnd. Both are
    /// ints, so mixing them up still compiles.
    /// </summary>
    public GameTask<bool> MartialArtsLeagueBattleStart(Action<IMessage?>? onComplete, int dungeonId, BattleStartType battleStartType) =>
        Call(onComplete, _gameSerivce.LeagueBattleStartAsync, () => new LeagueBattleStartRequest { Id = dungeonId, Type = battleStartType });

    public GameTask<bool> MartialArtsLeagueBattleEnd(Action<IMessage?>? onComplete, int stageOrder, BattleEndType battleEndType) =>
        Call(onComplete, _gameSerivce.LeagueBattleEndAsync, () => new LeagueBattleEndRequest { Id = stageOrder, Type = battleEndType });

    /// <summary>
    /// The count is the caller's own figure and is sent as it stands.
    /// </summary>
    public GameTask<bool> MartialArtsLeagueShopReset(Action<IMessage?>? onComplete, int resetCount) =>
        Call(onComplete, _gameSerivce.LeagueShopResetAsync, () => new LeagueShopResetRequest { Count = resetCount });

    public GameTask<bool> BossRaidInfo(Action<IMessage?>? onComplete) =>
        Call(onComplete, _gameSerivce.BossRaidInfoAsync, () => new BossRaidInfoRequest());

    /// <param name="hp">Share of the boss's health that was taken, in ten-thousandths.</param>
    /// <param name="time">Share of the time that was left, in ten-thousandths.</param>
    public GameTask<bool> BossRaidBattleEnd(Action<IMessage?>? onComplete, int hp, int time) =>
        Call(onComplete, _gameSerivce.BossRaidBattleEndAsync, () => new BossRaidBattleEndRequest { Difficulty = BossRaidSystem.Difficulty, Strength = hp, Time = time });

    /// <summary>
    /// Unlike BossRaidBattleEnd, this sends no difficulty, only the score as Point and the number
    /// of sweeps.
    /// </summary>
    public GameTask<bool> BossRaidSweep(Action<IMessage?>? onComplete, int score, int count) =>
        Call(onComplete, _gameSerivce.BossRaidBattleEndSweepAsync, () => new BossRaidBattleEndSweepRequest { Point = score, SweepCount = count });

    public GameTask<bool> BossRaidShop(Action<IMessage?>? onComplete, int id) =>
        Call(onComplete, _gameSerivce.BossRaidShopAsync, () => new BossRaidShopRequest { Id = id });

    /// <summary>
    /// The enum travels as its number, so renumbering eBossRaidRankSearchType would change what the
    /// server is asked for.
    /// </summary>
    public GameTask<bool> BossRaidRankInfo(Action<IMessage?>? onComplete, eBossRaidRankSearchType type) =>
        Call(onComplete, _gameSerivce.BossRaidRankAsync, () => new BossRaidRankListRequest { Type = (int)type });

    public GameTask<bool> BossRaidSeasonRewardCheck(Action<IMessage?>? onComplete) =>
        Call(onComplete, _gameSerivce.BossRaidRankRewardCheckAsync, () => new BossRaidRankRewardCheckRequest());

    public GameTask<bool> BossRaidSeasonReward(Action<IMessage?>? onComplete) =>
        Call(onComplete, _gameSerivce.BossRaidRankRewardAsync, () => new BossRaidRankRewardRequest());

    /// <summary>The daily attendance uses the same refusal code, so each call handles that code itself.</summary>
    public GameTask<bool> GuildAttendance(Action<IMessage?>? onComplete) =>
        Call(onComplete, _gameSerivce.GuildAttendanceAsync, () => new GuildAttendanceRequest(), static refusal =>
        {
            // Other refusals pass through without a toast and leave the profile as it was.
            if (refusal != GameErrorCodes.AlreadyAttended) return;
            PopupManager.ShowToast("PopupGuild_AttendanceAlready".Localize());
            // The refusal shows that the attendance was already taken, so the local flag is
            // brought into line with the server. Without a loaded profile there is nothing to
            // mark.
            if (PDManager.NormalThemeData.Guild.Profile is { } profile) profile.AttendanceReceived = true;
        });

    public GameTask<bool> GuildAttendanceList(Action<IMessage?>? onComplete) =>
        Call(onComplete, _gameSerivce.GuildAttendanceListAsync, () => new GuildAttendanceListRequest());

    public GameTask<bool> GuildRaidInfo(Action<IMessage?>? onComplete) =>
        Call(onComplete, _gameSerivce.GuildRaidInfoAsync, () => new GuildRaidInfoRequest());

    /// <summary>
    /// Only the boss level is reported; the request has no damage or time, unlike the end of a boss
    /// raid.
    /// </summary>
    public GameTask<bool> GuildRaidBattleEnd(Action<IMessage?>? onComplete, int raidLevel) =>
        Call(onComplete, _gameSerivce.GuildRaidBattleEndAsync, () => new GuildRaidBattleEndRequest { BossLevel = raidLevel });

    /// <summary>
    /// Sent as a number like the boss raid ranking, but from a separate enum, so the values of the
    /// two need not agree.
    /// </summary>
    public GameTask<bool> GuildRaidRank(Action<IMessage?>? onComplete, eGuildRankSearchType searchType) =>
        Call(onComplete, _gameSerivce.GuildRaidRankAsync, () => new GuildRaidRankListRequest { Type = (int)searchType });

    /// <summary>
    /// The initializer adds each level to the message's own list when the lambda runs, so the
    /// caller should not alter the list before then. Levels 3 and 4 give two entries, and an empty
    /// list gives an empty field.
    /// </summary>
    public GameTask<bool> GuildRaidReward(Action<IMessage?>? onComplete, IReadOnlyList<int> levels) =>
        Call(onComplete, _gameSerivce.GuildRaidRewardAsync, () => new GuildRaidRewardRequest { Levels = { levels } });

    public GameTask<bool> GuildShopPurchase(Action<IMessage?>? onComplete, int id) =>
        Call(onComplete, _gameSerivce.GuildShopAsync, () => new GuildShopRequest { Id = id });

    public GameTask<bool> GuildSeasonReward(Action<IMessage?>? onComplete) =>
        Call(onComplete, _gameSerivce.GuildRaidRankRewardAsync, () => new GuildRaidRankRewardRequest());

    public GameTask<bool> GuildSeasonRewardCheck(Action<IMessage?>? onComplete) =>
        Call(onComplete, _gameSerivce.GuildRaidRankRewardCheckAsync, () => new GuildRaidRankRewardCheckRequest());

    /// <summary>Pays for a guild that the guild service has just created.</summary>
    public GameTask<bool> GuildCreate(Action<IMessage?>? onComplete) =>
        Call(onComplete, _gameSerivce.GuildCreatedAsync, () => new GuildCreatedRequest());

    /// <summary>
    /// Selects one guild by its id, where GuildRaidRank selects by search type.
    /// </summary>
    public GameTask<bool> GuildRaidRankByGuildId(Action<IMessage?>? onComplete, int guildId) =>
        Call(onComplete, _gameSerivce.GuildRaidRankByGuildIdAsync, () => new GuilRaidRankByGuildIdRequest { GuildId = guildId });
}
