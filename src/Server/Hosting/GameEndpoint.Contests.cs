/*
 * Answers the calls about stage rankings, boss raids and the league. Methods marked Reading only
 * look something up and may run again, while the others change state and have their reply kept for
 * repeated requests. Changes that touch the wallet return the balances after the change, either
 * through After and AfterBuying, which receive the change as a callback, or by reading the wallet
 * once the change is done.
 */
using Grpc.Core;
using static Thornvale.Server.Hosting.Endpoint;

namespace Thornvale.Server.Hosting;

sealed partial class GameEndpoint
{
    /// <summary>
    /// The request type that asks for the previous season's raid ranking; every other value passes
    /// false to Ranking.
    /// </summary>
    const int LastSeason = 2;
    const string ByStage = "stage";

    [Reading]
    public override Task<RankListResponse> RankList(RankListRequest request, ServerCallContext context)
    {
        // A limit of 0 is accepted, but negative numbers and other ranking types are refused
        // before any ranking is built.
        if (request.Type != ByStage || request.Offset < 0 || request.Limit < 0) throw new Refusal(GameErrorCodes.InvalidSituation);
        // One ranking supplies both the requested rows and the caller's own place, so the two
        // agree.
        var ranking = rivals.ByStage(context.Uid());
        return Answer(new RankListResponse { RankLists = { ranking.Rows(request.Offset, request.Limit) }, MyRank = ranking.Own });
    }

    [Reading]
    public override Task<BossRaidInfoResponse> BossRaidInfo(BossRaidInfoRequest request, ServerCallContext context) =>
        Answer(new BossRaidInfoResponse { RaidInfo = bossRaid.Info(context.Uid()) });

    [Reading]
    public override Task<BossRaidRankListResponse> BossRaidRank(BossRaidRankListRequest request, ServerCallContext context) =>
        Answer(new BossRaidRankListResponse { RankInfo = bossRaid.Ranking(context.Uid(), request.Type == LastSeason) });

    public override Task<BossRaidBattleEndResponse> BossRaidBattleEnd(BossRaidBattleEndRequest request, ServerCallContext context)
    {
        var reply = new BossRaidBattleEndResponse();
        // The callback does two things: it ends the battle and stores the resulting rank in the
        // reply. That is why the reply is created first and not in one expression with its
        // balances.
        reply.HardCurrency = AfterBuying(context, eUserData.Currency,
            uid => reply.MyRank = bossRaid.EndBattle(uid, request.Difficulty, request.Strength, request.Time));
        return Answer(reply);
    }

    public override Task<BossRaidBattleEndSweepResponse> BossRaidBattleEndSweep(BossRaidBattleEndSweepRequest request, ServerCallContext context)
    {
        var reply = new BossRaidBattleEndSweepResponse();
        // Works like a finished battle, with the rank again written by the callback, but takes
        // points and a sweep count from the request.
        reply.HardCurrency = AfterBuying(context, eUserData.Currency, uid => reply.MyRank = bossRaid.Sweep(uid, request.Point, request.SweepCount));
        return Answer(reply);
    }

    /// <summary>
    /// UnpaidSeason gives 0 when nothing is owed. This only tells the client whether to ask; the
    /// payment itself happens in BossRaidRankReward.
    /// </summary>
    [Reading]
    public override Task<BossRaidRankRewardCheckResponse> BossRaidRankRewardCheck(BossRaidRankRewardCheckRequest request,
        ServerCallContext context) =>
        Answer(new BossRaidRankRewardCheckResponse { MyRank = bossRaid.Today(context.Uid()), Rewardable = bossRaid.UnpaidSeason(context.Uid()) != 0 });

    public override Task<BossRaidRankRewardResponse> BossRaidRankReward(BossRaidRankRewardRequest request, ServerCallContext context)
    {
        // Claims before the wallet is read below, so the balances in the reply are those after the
        // claim.
        var (ranking, coins) = bossRaid.ClaimSeason(context.Uid());
        return Answer(new BossRaidRankRewardResponse
        {
            MyRank = ranking.Own, RankRatio = ranking.Share, RewardRaidCoin = coins,
            HardCurrency = wallet.Of(context.Uid())
        });
    }

    /// <summary>
    /// The category passed to AfterBuying differs between calls: the raid shop here, the martial
    /// arts shop for a league shop reset and currency for battles.
    /// </summary>
    public override Task<BossRaidShopResponse> BossRaidShop(BossRaidShopRequest request, ServerCallContext context) =>
        Answer(new BossRaidShopResponse { HardCurrency = AfterBuying(context, eUserData.BossRaidShop, uid => bossRaid.Buy(uid, request.Id)) });

    [Reading]
    public override Task<LeagueInfoResponse> LeagueInfo(LeagueInfoRequest request, ServerCallContext context) =>
        Answer(new LeagueInfoResponse { LeagueInfo = league.Info(context.Uid()) });

    [Reading]
    public override Task<LeagueCheckResultResponse> LeagueCheckResult(LeagueCheckResultRequest request, ServerCallContext context) =>
        Answer(new LeagueCheckResultResponse { Rewardable = league.HasResult(context.Uid()) });

    public override Task<LeagueResultResponse> LeagueResult(LeagueResultRequest request, ServerCallContext context)
    {
        // Settling has to stay ahead of the wallet read, or the reply would show the balances from
        // before it.
        var result = league.Settle(context.Uid());
        return Answer(new LeagueResultResponse { ResultData = result, HardCurrency = wallet.Of(context.Uid()) });
    }

    /// <summary>
    /// Joined is true in every reply built here, because a failed join leaves by an exception and
    /// its status tells the client.
    /// </summary>
    public override Task<LeagueJoinResponse> LeagueJoin(LeagueJoinRequest request, ServerCallContext context)
    {
        league.Join(context.Uid());
        return Answer(new LeagueJoinResponse { Joined = true });
    }

    /// <summary>
    /// Uses After and not AfterBuying, so no category of user data is named for this change.
    /// </summary>
    public override Task<LeagueBattleStartResponse> LeagueBattleStart(LeagueBattleStartRequest request, ServerCallContext context) =>
        Answer(new LeagueBattleStartResponse { HardCurrency = After(context, uid => league.StartBattle(uid, request.Type)) });

    /// <summary>
    /// Only BattleEndWin counts as a win; any other end type is passed on as false. BattleResult is
    /// sent empty but present.
    /// </summary>
    public override Task<LeagueBattleEndResponse> LeagueBattleEnd(LeagueBattleEndRequest request, ServerCallContext context) =>
        Answer(new LeagueBattleEndResponse
        {
            BattleResult = new BattleResult(),
            HardCurrency = AfterBuying(context, eUserData.Currency, uid => league.EndBattle(uid, request.Id, request.Type == BattleEndType.BattleEndWin))
        });

    public override Task<LeagueShopResetResponse> LeagueShopReset(LeagueShopResetRequest request, ServerCallContext context) =>
        Answer(new LeagueShopResetResponse { HardCurrency = AfterBuying(context, eUserData.MartialArtsShop, uid => league.ResetShop(uid, request.Count)) });
}
