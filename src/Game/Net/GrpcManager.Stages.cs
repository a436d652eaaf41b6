/*
 * Reports cleared stages, dungeons and towers to the game service and claims event rewards, each
 * through Call with a request built per attempt. Nothing here touches local progress; callers
 * apply the reply they get in onComplete. A fought dungeon counts as one sweep: ClearDungeon turns
 * a count of 0 into 1 and sends 3 as 3.
 */
using Google.Protobuf;

namespace Thornvale.Game.Net;

/// <content>Stages, dungeons and events.</content>
public sealed partial class GrpcManager
{
    public GameTask<bool> ClearStage(Action<IMessage?>? onComplete, int stage) =>
        Call(onComplete, _gameSerivce.ClearStageAsync, () => new ClearStageRequest { Id = stage });

    public GameTask<bool> GetDailyStageReward(Action<IMessage?>? onComplete, int id) =>
        Call(onComplete, _gameSerivce.ClearStageDailyAsync, () => new ClearStageDailyRequest { Id = id });

    /// <summary>
    /// The stage type is sent as its enum string, so a change to that string changes what the
    /// server receives.
    /// </summary>
    public GameTask<bool> ClearStageCheck(Action<IMessage?>? onComplete, eStageType type) =>
        Call(onComplete, _gameSerivce.ClearStageCheckAsync, () => new ClearStageCheckRequest { StageType = type.ToEnumString() });

    /// <param name="sweepCount">0 for a dungeon that was fought instead of swept.</param>
    public GameTask<bool> ClearDungeon(Action<IMessage?>? onComplete, int id, int sweepCount) =>
        Call(onComplete, _gameSerivce.ClearDungeonAsync, () => new ClearDungeonRequest { Id = id, SweepCount = Math.Max(1, sweepCount) });

    public GameTask<bool> ClearTower(Action<IMessage?>? onComplete, int id) =>
        Call(onComplete, _gameSerivce.ClearTowerAsync, () => new ClearTowerRequest { Id = id });

    /// <summary>
    /// Unlike ClearDungeon, this sends the count as given, so a fought dungeon needs a count of 1
    /// from the caller.
    /// </summary>
    public GameTask<bool> ClearDungeonNecklace(Action<IMessage?>? onComplete, int level, int count) =>
        Call(onComplete, _gameSerivce.ClearDungeonNecklaceAsync, () => new ClearDungeonNecklaceRequest { Level = level, SweepCount = count });

    public GameTask<bool> SummerMiniGameReward(Action<IMessage?>? onComplete, int id) =>
        Call(onComplete, _gameSerivce.EVTSummerMinigameAsync, () => new EVTSummerMinigameRequest { Id = id });

    public GameTask<bool> SummerExchangeReward(Action<IMessage?>? onComplete, int id) =>
        Call(onComplete, _gameSerivce.EVTSummerExchangeAsync, () => new EVTSummerExchangeRequest { Id = id });

    /// <summary>
    /// Has no fields of its own; the common parameters tell the server which account is meant.
    /// </summary>
    public GameTask<bool> SummerEventClose(Action<IMessage?>? onComplete) =>
        Call(onComplete, _gameSerivce.EVTSummerCloseAsync, () => new EVTSummerCloseRequest());
}
