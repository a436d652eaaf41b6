using JetBrains.Annotations;

namespace Thornvale.Game.Net;

/// <content>Quests, summons and growth.</content>
public sealed partial class NetworkManager
{
    /// <summary>Also returns true after a refusal, which usually means that the reward was already paid.</summary>
    public static GameTask<bool> RequestGuideMissionReward(int step) => Claim((grpc, done) => grpc.GetGuideMissionReward(done, step));

    /// <inheritdoc cref="RequestGuideMissionReward"/>
    /// <param name="arrQuestID">Quest id * 100 + 1, or + 2 for the reward behind an advertisement.</param>
    /// <param name="addRate">The fox grade's bonus, in ten-thousandths.</param>
    public static GameTask<bool> RequestDailyQuestClear(int[] arrQuestID, int addRate) =>
        Claim((grpc, done) => grpc.DailyQuestClear(done, arrQuestID, addRate));

    /// <inheritdoc cref="RequestDailyQuestClear"/>
    public static GameTask<bool> RequestDailyProgressClear(int[] arrQuestID) =>
        Claim((grpc, done) => grpc.DailyProgressClear(done, arrQuestID));

    /// <inheritdoc cref="RequestDailyQuestClear"/>
    /// <param name="point">The quest's progress. The server pays once for each time that the target was reached.</param>
    public static GameTask<bool> RequestRepeatQuestClear(int[] arrQuestID, int point) =>
        Claim((grpc, done) => grpc.RepeatQuestClear(done, arrQuestID, point));

    /// <inheritdoc cref="RequestRepeatQuestClear"/>
    public static GameTask<bool> RequestRepeatQuestAllClear(int[] arrQuestID, int[] point) =>
        Claim((grpc, done) => grpc.RepeatQuestAllClear(done, arrQuestID, point));

    /// <param name="id">The id of the summon cost row.</param>
    /// <returns>Success, and the ids of the drawn items.</returns>
    public static async GameTask<(bool, List<int>?)> RequestSummon(int id) =>
        await Request<SummonResponse>((grpc, done) => grpc.Summon(done, id)) is { } reply ? (true, [.. reply.Items]) : default;

    /// <inheritdoc cref="RequestSummon"/>
    public static async GameTask<(bool, List<int>?)> RequestSummonDream(int id) =>
        await Request<SummonResponse>((grpc, done) => grpc.SummonDream(done, id)) is { } reply ? (true, [.. reply.Items]) : default;

    [PublicAPI]
    public static async GameTask<(bool, List<SummonBoxItem>?)> RequestSummonBox(int id) =>
        await Request<SummonBoxResponse>((grpc, done) => grpc.SummonBox(done, id)) is { } reply ? (true, [.. reply.Items]) : default;

    public static async GameTask<(bool, List<SummonBoxItem>?)> RequestSummonBoxCount(int id, int count) =>
        await Request<SummonBoxResponse>((grpc, done) => grpc.SummonBoxCount(done, id, count)) is { } reply ? (true, [.. reply.Items]) : default;

    /// <param name="id">The id of the season row.</param>
    public static async GameTask<(bool, List<SummonBoxItem>?)> RequestSummonBoxBySeasonPass(int id) =>
        await Request<SummonBoxResponse>((grpc, done) => grpc.SummonBoxBySeasonPass(done, id)) is { } reply ? (true, [.. reply.Items]) : default;

    public static GameTask<bool> RequestSkillReset() => Do<SkillResetResponse>(static (grpc, done) => grpc.SkillReset(done));

    /// <param name="count">Broken blocks that hold gems.</param>
    public static GameTask<bool> RequestMeditationReward(int count) => Do<MeditationRewardResponse>((grpc, done) => grpc.MeditationReward(done, count));

    /// <param name="sec">The training's remaining seconds.</param>
    public static GameTask<bool> RequestMeditationTrainReduce(int sec) => Do<TrainReduceResponse>((grpc, done) => grpc.MeditationTrainReduce(done, sec));

    public static GameTask<bool> RequestResetStatus(eResetStatus resetStatus) =>
        Do<ResetStatusResponse>((grpc, done) => grpc.GetResetStatus(resetStatus, done));

    /// <summary>The caller removes the cards only if this returns true.</summary>
    public static GameTask<bool> RequestCardDecompose(List<ComposeItems> items) => Do<CardDecomposeResponse>((grpc, done) => grpc.CardDecompose(done, items));

    public static GameTask<bool> RequestFoxGradeReward(int id) => Do<AchieveFoxGradeResponse>((grpc, done) => grpc.GetFoxGradeReward(done, id));
}
