/*
 * Sends the requests for quests, summons, skills, meditation, cards and fox grades. Each method
 * gives Call a generated client method and a lambda that builds the message, so the summon record
 * and the card bonus are read when that lambda runs. Arrays and lists are copied into the message
 * at the same moment and should stay unchanged until then. Game state is left to the callbacks,
 * except that GetFoxGradeReward corrects the local record after one particular refusal.
 */
using Google.Protobuf;
using Thornvale.Game.Systems.FoxGrades;

namespace Thornvale.Game.Net;

/// <content>Quests, summons and growth.</content>
public sealed partial class GrpcManager
{
    /// <summary>The server derives the summon levels from the draw counts in this record.</summary>
    static string SummonRecord => StringCompressionHelper.Compress(SaveFormat.Write(PDManager.Data.Summon));

    /// <summary>
    /// The step is the caller's; it is not compared with the stored progress here.
    /// </summary>
    public GameTask<bool> GetGuideMissionReward(Action<IMessage?>? onComplete, int step) =>
        Call(onComplete, _gameSerivce.UserGuideMissionAsync, () => new UserGuideMissionRequest { Step = step });

    /// <summary>
    /// The bonus rate comes from the caller, whereas CardDecompose looks up its own.
    /// </summary>
    public GameTask<bool> DailyQuestClear(Action<IMessage?>? onComplete, int[] arrQuestID, int addRate) =>
        Call(onComplete, _gameSerivce.QuestDailyAsync, () => new QuestDailyRequest { Ids = { arrQuestID }, AddRate = addRate });

    public GameTask<bool> DailyProgressClear(Action<IMessage?>? onComplete, int[] arrQuestID) =>
        Call(onComplete, _gameSerivce.QuestDailyProgressAsync, () => new QuestDailyProgressRequest { Ids = { arrQuestID } });

    /// <summary>
    /// One point value covers the whole list of ids; RepeatQuestAllClear sends a list of points
    /// instead.
    /// </summary>
    public GameTask<bool> RepeatQuestClear(Action<IMessage?>? onComplete, int[] arrQuestID, int point) =>
        Call(onComplete, _gameSerivce.QuestRepeatAsync, () => new QuestRepeatRequest { Ids = { arrQuestID }, Point = point });

    /// <summary>
    /// Ids and points travel as two separate lists, such as 3, 5 and 10, 20. Only the position
    /// links an id to its points, so both arrays need the same order and length.
    /// </summary>
    public GameTask<bool> RepeatQuestAllClear(Action<IMessage?>? onComplete, int[] arrQuestID, int[] arrPoint) =>
        Call(onComplete, _gameSerivce.QuestRepeatV2Async, () => new QuestRepeatV2Request { Ids = { arrQuestID }, Points = { arrPoint } });

    /// <summary>
    /// SummonRecord is a property, so it is written and compressed anew for each message and holds
    /// the draw counts of that moment.
    /// </summary>
    public GameTask<bool> Summon(Action<IMessage?>? onComplete, int id) =>
        Call(onComplete, _gameSerivce.SummonAsync, () => new SummonRequest { Id = id, SummonData = SummonRecord });

    public GameTask<bool> SummonDream(Action<IMessage?>? onComplete, int id) =>
        Call(onComplete, _gameSerivce.SummonDreamAsync, () => new SummonDreamRequest { Id = id, SummonData = SummonRecord });

    public GameTask<bool> SummonBox(Action<IMessage?>? onComplete, int id) =>
        Call(onComplete, _gameSerivce.SummonBoxAsync, () => new SummonBoxRequest { Id = id, Type = 1 });

    /// <summary>
    /// Uses the same server method as SummonBox; only Type differs, 2 instead of 1.
    /// </summary>
    public GameTask<bool> SummonBoxBySeasonPass(Action<IMessage?>? onComplete, int id) =>
        Call(onComplete, _gameSerivce.SummonBoxAsync, () => new SummonBoxRequest { Id = id, Type = 2 });

    /// <summary>
    /// Type is 1 as in SummonBox, but the count goes to a server method of its own.
    /// </summary>
    public GameTask<bool> SummonBoxCount(Action<IMessage?>? onComplete, int id, int count) =>
        Call(onComplete, _gameSerivce.SummonBoxCountAsync, () => new SummonBoxCountRequest { Id = id, Count = count, Type = 1 });

    public GameTask<bool> SkillReset(Action<IMessage?>? onComplete) =>
        Call(onComplete, _gameSerivce.SkillResetAsync, () => new SkillResetRequest());

    /// <summary>
    /// The callback comes second here, unlike in the neighbouring methods. The enum is sent as its
    /// number, so its values must match the server's.
    /// </summary>
    public GameTask<bool> GetResetStatus(eResetStatus resetStatus, Action<IMessage?>? onComplete) =>
        Call(onComplete, _gameSerivce.ResetStatusAsync, () => new ResetStatusRequest { Flag = (int)resetStatus });

    public GameTask<bool> MeditationReward(Action<IMessage?>? onComplete, int count) =>
        Call(onComplete, _gameSerivce.MeditationRewardAsync, () => new MeditationRewardRequest { Count = count });

    public GameTask<bool> MeditationTrainReduce(Action<IMessage?>? onComplete, int sec) =>
        Call(onComplete, _gameSerivce.TrainReduceAsync, () => new TrainReduceRequest { Sec = sec });

    /// <summary>
    /// The items are copied into the message, and the bonus is the fox grade effect in force when
    /// it is built.
    /// </summary>
    public GameTask<bool> CardDecompose(Action<IMessage?>? onComplete, List<ComposeItems> items) =>
        Call(onComplete, _gameSerivce.CardDecomposeAsync, () => new CardDecomposeRequest
        {
            Items = { items }, AddRate = FoxGradeSystem.GetValue(eFoxGradeEffect.CARD_DECOMPOSE_BONUS),
        });

    public GameTask<bool> GetFoxGradeReward(Action<IMessage?>? onComplete, int id) =>
        Call(onComplete, _gameSerivce.AchieveFoxGradeAsync, () => new AchieveFoxGradeRequest { Id = id }, refusal =>
        {
            // The server has already paid this reward, so the id is added to the local record to
            // match. Other refusals change nothing here.
            if (refusal == GameErrorCodes.AlreadyFoxGradeRewarded) PDManager.Data.FoxGrade.AddFoxGradeRewardId(id);
        });
}
