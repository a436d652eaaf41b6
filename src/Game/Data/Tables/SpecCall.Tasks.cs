/*
 * Answers queries about summons, dispatches, quests, guide missions and content unlocks from the
 * tables behind Spec, so the game data must be loaded first. Most methods hand a table a key
 * selector and a key, and Row or Rows finds the matches. The dispatch lookups work on the whole
 * list instead and depend on its document order: the last row counts as the top level.
 * GetDispatchNextLevel combines the reached level with that top row.
 */
using Thornvale.GameData.Tables;

namespace Thornvale.Game.Data.Tables;

/// <summary>Summons, dispatches, quests, guide missions and content unlocks.</summary>
public static partial class SpecCall
{
    public static SpecSummonInfo? GetSummonInfo(eSummonType type, int level) =>
        Spec.SpecSummonInfo.Row(static summon => (summon.type, summon.level), (type, level));

    public static IReadOnlyList<SpecSummonInfo> GetSummonInfoGroup(eSummonType type) =>
        Spec.SpecSummonInfo.Rows(static summon => summon.type, type);

    /// <summary>
    /// Scans the whole table and builds a new list on each call. Rows keep document order, whatever
    /// the order of listType, and an empty listType gives an empty list.
    /// </summary>
    public static IReadOnlyList<SpecSummonInfo> GetSummonInfoGroup(IReadOnlyCollection<eSummonType> listType) =>
        [.. Spec.SpecSummonInfo.All.Where(summon => listType.Contains(summon.type))];

    /// <summary>One row for each kind of the theme.</summary>
    public static IReadOnlyList<SpecSummonInfo> GetSummonInfoByFirst(eGameTheme theme) =>
        Spec.SpecSummonInfo.Rows(static summon => (summon.theme, summon.level), (theme, 1));

    /// <summary>The banners that run between two dates.</summary>
    public static IReadOnlyList<SpecSummonInfo> GetPickupSummonInfos() => Spec.SpecSummonInfo.Rows(static summon => summon.use_date, 1);

    public static IReadOnlyList<SpecSummonCost> GetSummonCost(eSummonType type) => Spec.SpecSummonCost.Rows(static cost => cost.type, type);

    /// <summary>
    /// All three values must match a row exactly, so a drawCount that the table doesn't list gives
    /// null rather than the nearest cost. isAd is compared with the number in ad_able.
    /// </summary>
    public static SpecSummonCost? GetSummonCost(eSummonType type, int drawCount, int isAd) =>
        Spec.SpecSummonCost.Row(static cost => (cost.type, cost.draw_count, cost.ad_able), (type, drawCount, isAd));

    public static IReadOnlyList<SpecBox> GetBox(int groupId) => Spec.SpecBox.Rows(static content => content.group_id, groupId);

    public static IReadOnlyList<SpecDispatch> GetDispatchAll() => Spec.SpecDispatch.All;

    public static SpecDispatch? GetDispatch(int id) => Spec.SpecDispatch.Get(id);

    /// <summary>
    /// Takes the last row in document order without comparing levels, so the highest level must
    /// stand last. An empty table throws.
    /// </summary>
    public static SpecDispatchLevel GetDispatchLevelMax() => Spec.SpecDispatchLevel.All.Last();

    /// <summary>
    /// Needs rows in ascending acc_exp. With rows starting at 0, 100 and 300, an exp of 250 gives
    /// the second. An exp below every start throws, as Last finds no match.
    /// </summary>
    public static SpecDispatchLevel GetDispatchLevel(long exp) => Spec.SpecDispatchLevel.All.Last(level => level.acc_exp <= exp);

    /// <summary>The level after the one reached; the last level once that is reached.</summary>
    public static SpecDispatchLevel? GetDispatchNextLevel(long exp)
    {
        var top = GetDispatchLevelMax();
        var reached = GetDispatchLevel(exp);
        // Steps by id, not by level, so successive levels need consecutive ids; a gap gives null.
        return reached.level == top.level ? top : Spec.SpecDispatchLevel.Get(reached.id + 1);
    }

    /// <summary>A grade that the table leaves out has the bonus of the last row.</summary>
    public static SpecDispatchExpMultByGrade GetDispatchExpMultByGrade(int grade) =>
        Spec.SpecDispatchExpMultByGrade.Row(static bonus => bonus.grade, grade) ?? Spec.SpecDispatchExpMultByGrade.All.Last();

    /// <summary>A break level that the table leaves out has the bonus of the last row.</summary>
    public static SpecDispatchExpMultByBreak GetDispatchExpMultByBreak(int breakLevel) =>
        Spec.SpecDispatchExpMultByBreak.Row(static bonus => bonus.break_level, breakLevel) ?? Spec.SpecDispatchExpMultByBreak.All.Last();

    /// <summary>Falls back to the last level.</summary>
    public static SpecDispatchTempleLevel GetDispatchTempleLevel(int level) =>
        Spec.SpecDispatchTempleLevel.Row(static temple => temple.level, level) ?? GetDispatchTempleMaxLevel();

    /// <summary>
    /// Also the fallback of GetDispatchTempleLevel, so a level below the first row gets this top
    /// row too.
    /// </summary>
    public static SpecDispatchTempleLevel GetDispatchTempleMaxLevel() => Spec.SpecDispatchTempleLevel.All.Last();

    public static SpecQuest? GetQuest(int id) => Spec.SpecQuest.Get(id);

    public static IReadOnlyList<SpecQuest> GetQuestByCategory(eQuestCategory category) =>
        Spec.SpecQuest.Rows(static quest => quest.category, category);

    public static SpecGuideMission? GetGuideMissionData(eGameTheme theme, int level) =>
        Spec.SpecGuideMission.Row(static mission => (mission.theme, mission.level), (theme, level));

    public static SpecGuideMission? GetGuideMission(int id) => Spec.SpecGuideMission.Get(id);

    public static IReadOnlyList<SpecGuideMission> GetGuideMissionAll(eGameTheme theme) =>
        Spec.SpecGuideMission.Rows(static mission => mission.theme, theme);

    public static SpecContentUnlock? GetContentUnlock(eContentUnlockKey key) =>
        Spec.SpecContentUnlock.Row(static unlock => unlock.key, key);

    public static IReadOnlyList<SpecContentUnlock> GetContentUnlockAll() => Spec.SpecContentUnlock.All;
}
