/*
 * Finds rows for passes, scheduled events and seasonal content in the tables behind Spec. The
 * methods keep no state and differ mainly in the key they use: some take the row's own id, others
 * match a column such as an event id, a season number or a type. These numbers are all plain ints,
 * so the compiler doesn't notice when one is passed for another. Lookups of a single row give null
 * when nothing matches.
 */
using JetBrains.Annotations;
using Thornvale.GameData.Tables;

namespace Thornvale.Game.Data.Tables;

/// <summary>Passes, the calendar of events, dream seasons and the summer event.</summary>
public static partial class SpecCall
{
    /// <summary>
    /// The level alone doesn't identify a step: type, group and level together form the key.
    /// </summary>
    public static SpecPass? GetSpecPass(ePassType type, int group, int level) =>
        Spec.SpecPass.Row(static step => (step.pass_type, step.group_id, step.level), (type, group, level));

    /// <summary>A new list.</summary>
    public static List<SpecPass> GetSpecPassAllByType(ePassType passType) =>
        [.. Spec.SpecPass.Rows(static step => step.pass_type, passType)];

    public static IReadOnlyList<SpecEventSchedule> GetEventScheduleAll() => Spec.SpecEventSchedule.All;

    /// <summary>
    /// Matches the event_id column, not the id of the schedule row.
    /// </summary>
    public static SpecEventSchedule? GetEventSchedule(int eventId) =>
        Spec.SpecEventSchedule.Row(static schedule => schedule.event_id, eventId);

    [PublicAPI]
    public static IReadOnlyList<SpecSeasonPass> GetSpecSeasonPasses() => Spec.SpecSeasonPass.All;

    public static SpecSeasonPass? GetSpecSeasonPass(int id) => Spec.SpecSeasonPass.Get(id);

    /// <summary>
    /// Takes the season's number, whereas GetSpecSeasonPass takes the row id.
    /// </summary>
    public static SpecSeasonPass? GetSpecSeasonPassByNumber(int seasonNumber) =>
        Spec.SpecSeasonPass.Row(static season => season.season_number, seasonNumber);

    /// <summary>
    /// The level serves as the row id here.
    /// </summary>
    public static SpecSeasonPassLevel? GetSeasonPassLevel(int level) => Spec.SpecSeasonPassLevel.Get(level);

    /// <summary>
    /// The event id is itself the row id in this table, unlike in SpecSummerEventInfo, where it is
    /// a separate column.
    /// </summary>
    public static SpecDreamInfo? GetDreamInfo(int eventId) => Spec.SpecDreamInfo.Get(eventId);

    public static SpecDreamInfo? GetDreamInfoBySeason(int season) => Spec.SpecDreamInfo.Row(static dream => dream.season_number, season);

    public static IReadOnlyList<SpecDreamTree> GetDreamTreeByType(eDreamTreeType type) =>
        Spec.SpecDreamTree.Rows(static level => level.type, type);

    /// <summary>Null beyond the tree's last level.</summary>
    public static SpecDreamTree? GetDreamTreeByLevel(eDreamTreeType type, int level) =>
        Spec.SpecDreamTree.Row(static row => (row.type, row.level), (type, level));

    public static SpecDreamPassLevel? GetDreamPassLevel(int level) => Spec.SpecDreamPassLevel.Get(level);

    public static SpecSummerEventInfo? GetSummerEventInfo(int eventId) =>
        Spec.SpecSummerEventInfo.Row(static info => info.event_id, eventId);

    public static IReadOnlyList<SpecSummerMiniGameReward> GetSummerMiniGameRewardByEventId(int eventId) =>
        Spec.SpecSummerMiniGameReward.Rows(static reward => reward.event_id, eventId);

    /// <summary>
    /// Takes the id of one reward; the event's id belongs in GetSummerMiniGameRewardByEventId.
    /// </summary>
    public static SpecSummerMiniGameReward? GetSummerMiniGameReward(int id) => Spec.SpecSummerMiniGameReward.Get(id);

    public static SpecSummerPassLevel? GetSummerPassLevel(int level) => Spec.SpecSummerPassLevel.Get(level);

    public static SpecSummerExchange? GetSummerExchange(int id) => Spec.SpecSummerExchange.Get(id);

    public static IReadOnlyList<SpecSummerExchange> GetSummerExchangeByGroupId(int groupId) =>
        Spec.SpecSummerExchange.Rows(static offer => offer.group_id, groupId);
}
