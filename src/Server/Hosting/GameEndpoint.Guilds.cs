/*
 * Answers the game service's guild calls: founding price, attendance, guild shop, raid battles and
 * raid rankings. The guild coin, shop and level reward calls run through After or AfterBuying and
 * return the balances that result. Ending a battle and claiming a season reward also return a
 * rank, so they call their class first and then read the wallet themselves. The ranking queries
 * build their replies from guildRanking and guildRaid without touching balances.
 */
using Grpc.Core;
using static Thornvale.Server.Hosting.Endpoint;

namespace Thornvale.Server.Hosting;

sealed partial class GameEndpoint
{
    /// <summary>Tells the founder the balances after the price, which <see cref="GuildEndpoint.CreateGuild"/> has charged.</summary>
    public override Task<GuildCreatedResponse> GuildCreated(GuildCreatedRequest request, ServerCallContext context) =>
        Answer(new GuildCreatedResponse { HardCurrency = After(context, guildCoins.PayFounding) });

    public override Task<GuildAttendanceResponse> GuildAttendance(GuildAttendanceRequest request, ServerCallContext context) =>
        Answer(new GuildAttendanceResponse { HardCurrency = After(context, guildCoins.Attend) });

    [Reading]
    public override Task<GuildAttendanceListResponse> GuildAttendanceList(GuildAttendanceListRequest request, ServerCallContext context) =>
        Answer(new GuildAttendanceListResponse { Uids = { guildCoins.AttendingToday(context.Uid()) } });

    /// <summary>
    /// The one guild purchase that is held, under the Guild category; attendance and raid level
    /// rewards use After directly.
    /// </summary>
    public override Task<GuildShopResponse> GuildShop(GuildShopRequest request, ServerCallContext context) =>
        Answer(new GuildShopResponse { HardCurrency = AfterBuying(context, eUserData.Guild, uid => guildCoins.Buy(uid, request.Id)) });

    [Reading]
    public override Task<GuildRaidInfoResponse> GuildRaidInfo(GuildRaidInfoRequest request, ServerCallContext context) =>
        Answer(new GuildRaidInfoResponse { RaidInfo = guildRaid.Info(context.Uid()) });

    /// <summary>
    /// The initializer runs from top to bottom, so EndBattle finishes before the wallet is read.
    /// Swapping the two lines would return the balances from before the battle ended.
    /// </summary>
    public override Task<GuildRaidBattleEndResponse> GuildRaidBattleEnd(GuildRaidBattleEndRequest request, ServerCallContext context) =>
        Answer(new GuildRaidBattleEndResponse
        {
            MyRank = guildRaid.EndBattle(context.Uid(), request.BossLevel),
            HardCurrency = wallet.Of(context.Uid())
        });

    public override Task<GuildRaidRewardResponse> GuildRaidReward(GuildRaidRewardRequest request, ServerCallContext context) =>
        Answer(new GuildRaidRewardResponse { HardCurrency = After(context, uid => guildRaid.ClaimLevels(uid, request.Levels)) });

    /// <summary>
    /// Only a Type equal to LastSeason selects the last season. Every other value, including an
    /// unknown one, gives the current ranking.
    /// </summary>
    [Reading]
    public override Task<GuildRaidRankListResponse> GuildRaidRank(GuildRaidRankListRequest request, ServerCallContext context) =>
        Answer(new GuildRaidRankListResponse { RankInfo = guildRanking.Of(context.Uid(), request.Type == LastSeason) });

    [Reading]
    public override Task<GuilRaidRankByGuildIdResponse> GuildRaidRankByGuildId(GuilRaidRankByGuildIdRequest request, ServerCallContext context)
    {
        // Copied to a list because the rows are used twice, once for the reply and once for the
        // sum. Members with scores 30 and 12 give a RaidPoint of 42, and an empty list gives 0.
        var members = guildRaid.PointsOfMembers(request.GuildId).ToList();
        return Answer(new GuilRaidRankByGuildIdResponse { RankInfos = { members }, RaidPoint = members.Sum(member => member.Score) });
    }

    [Reading]
    public override Task<GuildRankSearchResponse> GuildRankSearch(GuildRankSearchRequest request, ServerCallContext context)
    {
        // A positive id wins and the name is then ignored. Otherwise the name is looked up, and a
        // name without a match gives 0.
        int wanted = request.GuildId > 0 ? request.GuildId : guilds.Find(request.GuildName)?.GuildId ?? 0;
        var ranking = guildRanking.Of(context.Uid(), isLast: false);
        var found = ranking.RankLists.Where(row => row.GuildId == wanted);
        // Keeps only the wanted guild's rows, while RaidId and MyRank are carried over unfiltered.
        // MyRank therefore still belongs to the caller's ranking, not to the guild searched for.
        var answer = new GuildRankInfo { RaidId = ranking.RaidId, RankLists = { found }, MyRank = ranking.MyRank };
        return Answer(new GuildRankSearchResponse { RankInfo = answer });
    }

    /// <summary>
    /// Only Rewardable carries information here, since MyRank is sent empty. The rank itself comes
    /// with GuildRaidRankReward.
    /// </summary>
    [Reading]
    public override Task<GuildRaidRankRewardCheckResponse> GuildRaidRankRewardCheck(GuildRaidRankRewardCheckRequest request,
        ServerCallContext context) =>
        Answer(new GuildRaidRankRewardCheckResponse { MyRank = new MyRankInfo(), Rewardable = guildRanking.HasSeasonReward(context.Uid()) });

    public override Task<GuildRaidRankRewardResponse> GuildRaidRankReward(GuildRaidRankRewardRequest request, ServerCallContext context)
    {
        // Kept in a variable because After takes work without a result and would lose the rank.
        // The claim must come before the wallet is read, or the reply would miss what it paid.
        var rank = guildRanking.ClaimSeason(context.Uid());
        return Answer(new GuildRaidRankRewardResponse { MyRank = rank, HardCurrency = wallet.Of(context.Uid()) });
    }
}
