/*
 * Pass progress is never stored per step: it is worked out on demand by comparing a step's
 * required value with one running number for its pass type. StepsOf picks the steps and ProgressOf
 * the number, so the two switches have to agree on the types they cover. The group queries sort
 * the steps by level and split them at that number into reached and still to reach. Only the hunt
 * number is kept here; the others are read from other player records.
 */
using Google.Protobuf.Collections;
using JetBrains.Annotations;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>Stores the steps of the stage, level, hunt and summon passes. Its queries serve all pass types.</summary>
public sealed partial class PlayerPass : IPlayerDataBase
{
    public void CheckData()
    {
        InitAndCheckPassData(StagePass, ePassType.STAGE_CLEAR);
        InitAndCheckPassData(LevelPass, ePassType.LEVEL);
        InitAndCheckPassData(HuntPass, ePassType.HUNT);
        InitAndCheckPassData(SummonPass, ePassType.SUMMON);
    }

    public void InitAndCheckPassData(RepeatedField<PassData> list, ePassType type) => list.CheckPass(type);

    /// <summary>In the order of their levels.</summary>
    public List<PassData> GetPassList(ePassType type, int group) =>
        [.. StepsOf(type).Where(step => step.GroupId == group && step.Spec is not null).OrderBy(static step => step.Level)];

    /// <summary>The last step reached before the first one that isn't.</summary>
    public PassData? GetPrevPass(ePassType type, int group) => GetPassList(type, group).TakeWhile(step => step.StageOrder <= ProgressOf(type)).LastOrDefault();

    /// <summary>The next step to reach.</summary>
    public PassData? GetCurrPass(ePassType type, int group) => GetPassList(type, group).Find(step => step.StageOrder > ProgressOf(type));

    [PublicAPI]
    public PassData? GetPass(SpecPass spec) => StepsOf(spec.pass_type).FirstOrDefault(step => step.GroupId == spec.group_id && step.Level == spec.level);

    /// <summary>
    /// Reaching the value exactly is enough. A step without a table row is never clear.
    /// </summary>
    public bool IsClearPass(PassData passData) => passData.Spec is { } row && ProgressOf(row.pass_type) >= row.value;

    /// <summary>
    /// Compares values, not steps. Once the whole group is reached there is no current step, and
    /// null equals no value, so the result is false.
    /// </summary>
    public bool IsCurrPass(PassData passData) => passData.Spec is { } row && GetCurrPass(row.pass_type, passData.GroupId)?.StageOrder == row.value;

    public void AddHuntPoint(int value)
    {
        HuntCount += value;
        PDManager.RequestSave(eUserData.Pass);
    }

    /// <summary>Resets the hunt pass.</summary>
    public void OnDailyReset()
    {
        // The count and the steps go back together, since reached steps are judged by this count.
        HuntCount = 0;
        foreach (var step in HuntPass) step.Reset();
    }

    /// <summary>The steps of any pass. One whose event is not open has none.</summary>
    public IReadOnlyList<PassData> StepsOf(ePassType type) => type switch
    {
        ePassType.STAGE_CLEAR => StagePass,
        ePassType.LEVEL => LevelPass,
        ePassType.HUNT => HuntPass,
        ePassType.SUMMON => SummonPass,
        ePassType.SEASON => PDManager.Data.SeasonPass.CurSeasonPass,
        ePassType.EVENT_SUMMER => Summer?.Data ?? [],
        ePassType.DREAM => Dream?.Data ?? [],
        _ => new RepeatedField<PassData>(),
    };

    /// <summary>
    /// The stage pass counts cleared stages: with BestStage 11 the progress is 10, so a step with
    /// value 10 is reached and one with 11 is not. A closed event gives -1, which is below any step
    /// value from 0 up.
    /// </summary>
    public long ProgressOf(ePassType type) => type switch
    {
        ePassType.STAGE_CLEAR => PDManager.Data.Stage.BestStage - 1,
        ePassType.LEVEL => PDManager.Data.Level.Level,
        ePassType.HUNT => HuntCount,
        ePassType.SUMMON => PDManager.Data.Summon.GetSummonByJewelTotalCount(),
        ePassType.SEASON => PDManager.Data.SeasonPass.Level,
        ePassType.EVENT_SUMMER => Summer?.Level ?? -1,
        ePassType.DREAM => Dream?.Level ?? -1,
        _ => -1,
    };

    static SeasonEventSummerPass? Summer => PDManager.NormalThemeData.Event.SeasonEventSummer?.Pass;

    static DreamPass? Dream => PDManager.GetDreamData().Info.Pass;
}
