namespace Thornvale.Game.Net;

/// <content>Stages, dungeons and events.</content>
public sealed partial class NetworkManager
{
    /// <summary>Does not block input. No save overtakes it, because the records already tell of the clear.</summary>
    public static GameTask<bool> RequestClearStage(int stageId) =>
        Do<ClearStageResponse>((grpc, done) => grpc.ClearStage(done, stageId), isBlock: false, kind: RequestKind.Earning);

    public static GameTask<bool> RequestDailyStageReward(int id) => Do<ClearStageDailyResponse>((grpc, done) => grpc.GetDailyStageReward(done, id));

    /// <summary>Corrects the tower progress to the server's value.</summary>
    public static async GameTask<bool> RequestClearStageCheck(eStageType type)
    {
        if (await Request<ClearStageCheckResponse>((grpc, done) => grpc.ClearStageCheck(done, type)) is { } reply)
            PDManager.Data.Dungeon.CheckClearStageAndInit(type, reply.Level);
        return true;
    }

    /// <summary>True only if the server has granted the reward.</summary>
    /// <param name="id">The id of the stage reward row.</param>
    /// <param name="sweepCount">0 for a dungeon that was fought instead of swept.</param>
    public static GameTask<bool> RequestClearDungeon(int id, int sweepCount) =>
        Do<ClearDungeonResponse>((grpc, done) => grpc.ClearDungeon(done, id, sweepCount));

    /// <inheritdoc cref="RequestClearDungeon"/>
    public static GameTask<bool> RequestClearTower(int id) => Do<ClearTowerResponse>((grpc, done) => grpc.ClearTower(done, id));

    /// <returns>The necklaces that the server rolled; empty after a refusal.</returns>
    public static async GameTask<List<RewardNecklace>> RequestClearDungeonNecklace(int level, int count) =>
        await Request<ClearDungeonNecklaceResponse>((grpc, done) => grpc.ClearDungeonNecklace(done, level, count), takes: Takes.Time) is { } reply
            ? [.. reply.Rewards] : [];

    public static GameTask<bool> RequestSummerMiniGameReward(int id) => Do<EVTSummerMinigameResponse>((grpc, done) => grpc.SummerMiniGameReward(done, id));

    public static GameTask<bool> RequestSummerExchangeReward(int id) => Do<EVTSummerExchangeResponse>((grpc, done) => grpc.SummerExchangeReward(done, id));

    public static GameTask<bool> RequestSummerEventClose() => Do<EVTSummerCloseResponse>(static (grpc, done) => grpc.SummerEventClose(done));
}
