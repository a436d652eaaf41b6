/*
 * Wraps the server's ranking, league, raid and guild calls as awaitable operations that hold no
 * state of their own. Each one passes a lambda to Request, or to Do where only success matters,
 * and the shared queue runs it when its turn comes, so a call may first wait behind others. The
 * server time and balances in a reply are normally applied before the method returns. After a
 * refusal the caller gets false, null, an empty list or a default tuple, so it must check the
 * result before using any data.
 */
using BossRaid = Com.Quillfen.Thornvalecrest.BossRaidInfo;
using GuildRaid = Com.Quillfen.Thornvalecrest.GuildRaidInfo;

namespace Thornvale.Game.Net;

/// <content>Rankings, the league, raids and the guild.</content>
public sealed partial class NetworkManager
{
    /// <param name="type">"stage".</param>
    public static async GameTask<(bool, RankListResponse?)> RequestRankList(string type, int offset, int limit) =>
        await Request<RankListResponse>((grpc, done) => grpc.LoadRankList(done, type, offset, limit)) is { } reply ? (true, reply) : default;

    /// <summary>
    /// The only operation here whose caller decides whether input is blocked. With false the
    /// request still takes its turn in the queue.
    /// </summary>
    public static async GameTask<(bool, LeagueInfo?)> RequestMartialArtsLeagueInfo(bool isLoadingBlock) =>
        await Request<LeagueInfoResponse>(static (grpc, done) => grpc.MartialArtsLeagueInfo(done), isLoadingBlock) is { } reply
            ? (true, reply.LeagueInfo) : default;

    /// <summary>
    /// The first value says that a reply came, the second that a reward is waiting. A refusal gives
    /// (false, false) and an answer without a reward (true, false), so the second value alone
    /// cannot tell them apart.
    /// </summary>
    public static async GameTask<(bool, bool)> RequestMartialArtsLeagueCheckResult() =>
        await Request<LeagueCheckResultResponse>(static (grpc, done) => grpc.MartialArtsLeagueCheckResult(done)) is { } reply
            ? (true, reply.Rewardable) : default;

    public static async GameTask<(bool, LeagueResultData?)> RequestMartialArtsLeagueResult() =>
        await Request<LeagueResultResponse>(static (grpc, done) => grpc.MartialArtsLeagueResult(done)) is { } reply ? (true, reply.ResultData) : default;

    /// <summary>
    /// (true, false) means that the server answered but the player did not join; check both values.
    /// </summary>
    public static async GameTask<(bool, bool)> RequestMartialArtsLeagueJoin() =>
        await Request<LeagueJoinResponse>(static (grpc, done) => grpc.MartialArtsLeagueJoin(done)) is { } reply ? (true, reply.Joined) : default;

    /// <summary>
    /// The reply itself is dropped. True means only that one of the expected type arrived.
    /// </summary>
    public static GameTask<bool> RequestMartialArtsLeagueBattleStart(int dungeonId, BattleStartType battleStartType) =>
        Do<LeagueBattleStartResponse>((grpc, done) => grpc.MartialArtsLeagueBattleStart(done, dungeonId, battleStartType));

    public static async GameTask<(bool, BattleResult?)> RequestMartialArtsLeagueBattleEnd(int dungeonId, BattleEndType battleEndType) =>
        await Request<LeagueBattleEndResponse>((grpc, done) => grpc.MartialArtsLeagueBattleEnd(done, dungeonId, battleEndType)) is { } reply
            ? (true, reply.BattleResult) : default;

    /// <summary>
    /// The lambda keeps resetCount, so a retry sends the same number again.
    /// </summary>
    public static GameTask<bool> RequestMartialArtsShopReset(int resetCount) =>
        Do<LeagueShopResetResponse>((grpc, done) => grpc.MartialArtsLeagueShopReset(done, resetCount));

    public static async GameTask<(bool, BossRaid?)> RequestBossRaidInfo() =>
        await Request<BossRaidInfoResponse>(static (grpc, done) => grpc.BossRaidInfo(done)) is { } reply ? (true, reply.RaidInfo) : default;

    /// <inheritdoc cref="GrpcManager.BossRaidBattleEnd"/>
    public static async GameTask<(bool, MyRankInfo?)> RequestBossRaidBattleEnd(int hp, int time) =>
        await Request<BossRaidBattleEndResponse>((grpc, done) => grpc.BossRaidBattleEnd(done, hp, time)) is { } reply ? (true, reply.MyRank) : default;

    /// <summary>
    /// The explicit name replaces the one that the compiler would take from this method, so
    /// renaming the method does not rename the request.
    /// </summary>
    public static async GameTask<(bool, MyRankInfo?)> RequestBossRaidBattleEndSweep(int score, int count) =>
        await Request<BossRaidBattleEndSweepResponse>((grpc, done) => grpc.BossRaidSweep(done, score, count),
            name: "BossRaidBattleEndSweepRequest") is { } reply ? (true, reply.MyRank) : default;

    public static async GameTask<bool> RequestBossRaidShop(int shopId)
    {
        // On success the balances in the reply have already been applied, so no further refresh is
        // needed.
        if (await Do<BossRaidShopResponse>((grpc, done) => grpc.BossRaidShop(done, shopId))) return true;
        // The price looked affordable, so the local balance may be stale.
        _ = RequestGetHardCurrency();
        // The refresh is queued but not awaited, so the caller may still see the old balance when
        // it gets false.
        return false;
    }

    public static async GameTask<(bool, BossRaidRankInfo?)> RequestBossRaidRankList(eBossRaidRankSearchType type) =>
        await Request<BossRaidRankListResponse>((grpc, done) => grpc.BossRaidRankInfo(done, type)) is { } reply ? (true, reply.RankInfo) : default;

    /// <returns>Success, the player's rank, and whether a reward can be claimed.</returns>
    public static async GameTask<(bool, MyRankInfo?, bool)> BossRaidRankRewardCheckRequest() =>
        await Request<BossRaidRankRewardCheckResponse>(static (grpc, done) => grpc.BossRaidSeasonRewardCheck(done)) is { } reply
            ? (true, reply.MyRank, reply.Rewardable) : default;

    /// <returns>Success, the player's rank, and the raid coins granted.</returns>
    public static async GameTask<(bool, MyRankInfo?, int)> BossRaidRankRewardRequest() =>
        await Request<BossRaidRankRewardResponse>(static (grpc, done) => grpc.BossRaidSeasonReward(done)) is { } reply
            ? (true, reply.MyRank, reply.RewardRaidCoin) : default;

    public static GameTask<bool> GuildAttendance() => Do<GuildAttendanceResponse>(static (grpc, done) => grpc.GuildAttendance(done));

    /// <returns>Success, and the uids of the members who attended today.</returns>
    public static async GameTask<(bool, IList<int>?)> GuildAttendanceList() =>
        await Request<GuildAttendanceListResponse>(static (grpc, done) => grpc.GuildAttendanceList(done)) is { } reply ? (true, reply.Uids) : default;

    /// <summary>
    /// The GuildRaid alias keeps the message type apart from this method, which has the same name.
    /// </summary>
    public static async GameTask<(bool, GuildRaid?)> GuildRaidInfo() =>
        await Request<GuildRaidInfoResponse>(static (grpc, done) => grpc.GuildRaidInfo(done)) is { } reply ? (true, reply.RaidInfo) : default;

    /// <summary>
    /// Takes.Time applies the server time but skips the balances, so local currencies stay
    /// unchanged even if the reply carries new ones.
    /// </summary>
    public static async GameTask<(bool, MyRankInfo?)> GuildRaidBattleEnd(int raidLevel) =>
        await Request<GuildRaidBattleEndResponse>((grpc, done) => grpc.GuildRaidBattleEnd(done, raidLevel), takes: Takes.Time) is { } reply
            ? (true, reply.MyRank) : default;

    public static async GameTask<(bool, GuildRankInfo?)> GuildRaidRank(eGuildRankSearchType searchType) =>
        await Request<GuildRaidRankListResponse>((grpc, done) => grpc.GuildRaidRank(done, searchType)) is { } reply ? (true, reply.RankInfo) : default;

    /// <summary>
    /// The list is read when the request is sent, not when it is queued, and again on a retry. The
    /// caller must leave it unchanged until the task completes.
    /// </summary>
    public static GameTask<bool> GuildRaidReward(IReadOnlyList<int> levels) =>
        Do<GuildRaidRewardResponse>((grpc, done) => grpc.GuildRaidReward(done, levels));

    /// <summary>
    /// Unlike RequestBossRaidShop, a refusal here starts no balance refresh.
    /// </summary>
    public static GameTask<bool> RequestGuildShopPurchase(int id) =>
        Do<GuildShopResponse>((grpc, done) => grpc.GuildShopPurchase(done, id), name: "GuildShopPurchase");

    /// <summary>
    /// Returns the whole reply instead of a tuple; null takes the place of a false success value.
    /// </summary>
    public static GameTask<GuildRaidRankRewardResponse?> RequestGuildSeasonReward() =>
        Request<GuildRaidRankRewardResponse>(static (grpc, done) => grpc.GuildSeasonReward(done));

    /// <summary>Whether a reward can be claimed. Also false after a refusal.</summary>
    public static async GameTask<bool> RequestGuildSeasonRewardCheck() =>
        await Request<GuildRaidRankRewardCheckResponse>(static (grpc, done) => grpc.GuildSeasonRewardCheck(done)) is { Rewardable: true };

    /// <summary>Pays for the guild that the player has just created.</summary>
    /// <param name="guildId">Not sent; the server looks up the player's guild.</param>
    public static GameTask<bool> RequestGuildCreate(int guildId) => Do<GuildCreatedResponse>(static (grpc, done) => grpc.GuildCreate(done));

    /// <returns>Each member's raid points; empty after a refusal.</returns>
    public static async GameTask<List<RankInfo>> RequestGuildRaidRankByGuildId(int guildId) =>
        await Request<GuilRaidRankByGuildIdResponse>((grpc, done) => grpc.GuildRaidRankByGuildId(done, guildId)) is { } reply ? [.. reply.RankInfos] : [];
}
