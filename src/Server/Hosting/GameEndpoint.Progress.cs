/*
 * Answers the game service's calls for stages, dungeons, the tower, skill and tree resets,
 * meditation, cards and the summer event. The work goes to stages, growth, necklaces or summer,
 * with the uid taken from the call context. Most replies hold only the balances after the work,
 * obtained through After or AfterBuying. The eUserData category given to AfterBuying names the
 * part of the client's save that the trade depends on, so it has to match what the work changes.
 */
using Grpc.Core;
using Thornvale.Server.Economy;
using static Thornvale.Server.Hosting.Endpoint;

namespace Thornvale.Server.Hosting;

sealed partial class GameEndpoint
{
    public override Task<ClearStageResponse> ClearStage(ClearStageRequest request, ServerCallContext context) =>
        Answer(new ClearStageResponse { HardCurrency = After(context, uid => stages.Clear(uid, request.Id)) });

    public override Task<ClearStageDailyResponse> ClearStageDaily(ClearStageDailyRequest request, ServerCallContext context) =>
        Answer(new ClearStageDailyResponse { HardCurrency = After(context, uid => stages.ClaimDaily(uid, request.Id)) });

    /// <summary>
    /// Held under Currency, unlike the clears of stages and tower floors, which run through After
    /// alone. Id and SweepCount are both passed on to ClearDungeon.
    /// </summary>
    public override Task<ClearDungeonResponse> ClearDungeon(ClearDungeonRequest request, ServerCallContext context) =>
        Answer(new ClearDungeonResponse
        {
            HardCurrency = AfterBuying(context, eUserData.Currency, uid => stages.ClearDungeon(uid, request.Id, request.SweepCount)),
        });

    public override Task<ClearTowerResponse> ClearTower(ClearTowerRequest request, ServerCallContext context) =>
        Answer(new ClearTowerResponse { HardCurrency = After(context, uid => stages.ClearFloor(uid, request.Id)) });

    /// <summary>
    /// Compares the text with the enum member's exact name, so a different letter case does not
    /// match. Only the trial tower has its floor looked up; every other stage type is answered with
    /// level 0.
    /// </summary>
    [Reading]
    public override Task<ClearStageCheckResponse> ClearStageCheck(ClearStageCheckRequest request, ServerCallContext context) =>
        Answer(new ClearStageCheckResponse
        {
            Level = request.StageType == nameof(eStageType.DUNGEON_TRIAL_TOWER) ? stages.HighestFloor(context.Uid()) : 0,
        });

    /// <summary>
    /// Draw gets only the level and the sweep count, not the uid. The drawn rewards go straight
    /// into the reply, and the balances are read after the draw because initializer members run in
    /// order.
    /// </summary>
    public override Task<ClearDungeonNecklaceResponse> ClearDungeonNecklace(ClearDungeonNecklaceRequest request, ServerCallContext context) =>
        Answer(new ClearDungeonNecklaceResponse
        {
            Rewards = { necklaces.Draw(request.Level, request.SweepCount) },
            HardCurrency = wallet.Of(context.Uid())
        });

    public override Task<SkillResetResponse> SkillReset(SkillResetRequest request, ServerCallContext context) =>
        Answer(new SkillResetResponse { HardCurrency = AfterBuying(context, eUserData.Skill, growth.ResetSkills) });

    public override Task<ResetStatusResponse> ResetStatus(ResetStatusRequest request, ServerCallContext context)
    {
        // Resolved once and used twice, as the category of the hold and as the tree to reset. The
        // two must stay equal, otherwise the hold would cover a different part of the save than
        // the one being reset.
        var tree = Growth.TreeOf(request.Flag);
        return Answer(new ResetStatusResponse { HardCurrency = AfterBuying(context, tree, uid => growth.ResetTree(uid, tree)) });
    }

    /// <summary>
    /// Uses the same Meditation category as MeditationReward, so both trades are held against the
    /// same part of the client's save.
    /// </summary>
    public override Task<TrainReduceResponse> TrainReduce(TrainReduceRequest request, ServerCallContext context) =>
        Answer(new TrainReduceResponse { HardCurrency = AfterBuying(context, eUserData.Meditation, uid => growth.FinishMeditation(uid, request.Sec)) });

    public override Task<MeditationRewardResponse> MeditationReward(MeditationRewardRequest request, ServerCallContext context) =>
        Answer(new MeditationRewardResponse
        {
            HardCurrency = AfterBuying(context, eUserData.Meditation, uid => growth.PayMeditationBlocks(uid, request.Count)),
        });

    /// <summary>
    /// Composed lists the Cid of each card sent, in request order. It is filled before BreakCards
    /// runs, but if BreakCards throws, the reply is lost with it and no card is reported as broken.
    /// </summary>
    public override Task<CardDecomposeResponse> CardDecompose(CardDecomposeRequest request, ServerCallContext context) =>
        Answer(new CardDecomposeResponse
        {
            Composed = { request.Items.Select(card => card.Cid) },
            HardCurrency = After(context, uid => growth.BreakCards(uid, request.Items, request.AddRate))
        });

    public override Task<AchieveFoxGradeResponse> AchieveFoxGrade(AchieveFoxGradeRequest request, ServerCallContext context) =>
        Answer(new AchieveFoxGradeResponse { HardCurrency = After(context, uid => growth.ClaimFoxGrade(uid, request.Id)) });

    /// <summary>Always refused: the client enhances equipment with client-side materials.</summary>
    public override Task<EnhanceItemResponse> EnhanceItem(EnhanceItemRequest request, ServerCallContext context) =>
        throw new Refusal(GameErrorCodes.NotEnoughEnhanceMaterial);

    /// <summary>
    /// Breaking ice and exchanging are held under Event, while EVTSummerClose uses After without a
    /// hold.
    /// </summary>
    public override Task<EVTSummerMinigameResponse> EVTSummerMinigame(EVTSummerMinigameRequest request, ServerCallContext context) =>
        Answer(new EVTSummerMinigameResponse { HardCurrency = AfterBuying(context, eUserData.Event, uid => summer.BreakIce(uid, request.Id)) });

    public override Task<EVTSummerExchangeResponse> EVTSummerExchange(EVTSummerExchangeRequest request, ServerCallContext context) =>
        Answer(new EVTSummerExchangeResponse { HardCurrency = AfterBuying(context, eUserData.Event, uid => summer.Exchange(uid, request.Id)) });

    public override Task<EVTSummerCloseResponse> EVTSummerClose(EVTSummerCloseRequest request, ServerCallContext context) =>
        Answer(new EVTSummerCloseResponse { HardCurrency = After(context, summer.Close) });
}
