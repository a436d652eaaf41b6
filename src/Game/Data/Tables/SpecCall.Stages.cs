using JetBrains.Annotations;
using Thornvale.GameData.Tables;

namespace Thornvale.Game.Data.Tables;

/// <summary>Stages with their waves, drops and rewards, and what the dungeons add.</summary>
public static partial class SpecCall
{
    /// <summary>The number of stages in one step of the progress bar.</summary>
    public const int StagesOfStep = 5;

    public const int StagesOfChapter = 10;

    public static SpecStage? GetStageById(int id) => Spec.SpecStage.Get(id);

    public static SpecStage? GetStage(eStageType stageType, int stageOrder) =>
        Spec.SpecStage.Row(static stage => (stage.stage_type, stage.stage_order), (stageType, stageOrder));

    public static IReadOnlyList<SpecStage> GetStageByType(eStageType stageType) =>
        Spec.SpecStage.Rows(static stage => stage.stage_type, stageType);

    /// <summary>The stages that share a step of the progress bar.</summary>
    public static IReadOnlyList<SpecStage> GetStageStepBundle(eStageType type, int stageOrder)
    {
        int first = (stageOrder - 1) / StagesOfStep * StagesOfStep + 1;
        return [.. GetStageByType(type).Where(stage => stage.stage_order >= first && stage.stage_order < first + StagesOfStep)];
    }

    public static SpecStage GetMaxStage(eStageType type) => GetStageByType(type).OrderByDescending(stage => stage.stage_order).First();

    [PublicAPI]
    public static double GetStageStatMultiplier(SpecStage specStage, eStat statType) => specStage.StatMultiplier(statType);

    public static IReadOnlyList<SpecSpawn> GetSpawnByGroupId(int groupId) => Spec.SpecSpawn.Rows(static spawn => spawn.group_id, groupId);

    public static IReadOnlyList<SpecSpawn> GetSpawn(int groupId, int waveStep) =>
        Spec.SpecSpawn.Rows(static spawn => (spawn.group_id, spawn.wave_step), (groupId, waveStep));

    public static SpecMonster? GetMonster(int id) => Spec.SpecMonster.Get(id);

    public static IReadOnlyList<SpecStageReward> GetStageReward(int groupId) =>
        Spec.SpecStageReward.Rows(static reward => reward.group_id, groupId);

    public static IReadOnlyList<SpecDrop> GetDrop(int groupId) => Spec.SpecDrop.Rows(static drop => drop.group_id, groupId);

    [PublicAPI]
    public static SpecStageDailyReward? GetStageDailyRewardById(int id) => Spec.SpecStageDailyReward.Get(id);

    public static IReadOnlyList<SpecStageDailyReward> GetStageDailyRewardAll() => Spec.SpecStageDailyReward.All;

    /// <summary>The offline reward per minute for the player's best stage. Falls back to the theme's first row.</summary>
    public static SpecOfflineReward GetCurrOfflineReward(eGameTheme theme) =>
        Spec.SpecOfflineReward.Row(static reward => (reward.theme, reward.level), (theme, PDManager.Data.Stage.BestStage))
        ?? Spec.SpecOfflineReward.Rows(static reward => reward.theme, theme)[0];

    public static SpecDungeonCondition? GetDungeonCondition(eDungeonType dungeonType) =>
        Spec.SpecDungeonCondition.Row(static dungeon => dungeon.dungeon_type, dungeonType);

    /// <param name="element">1 to 3 in the attribute dungeon, which has a row for each; ignored elsewhere.</param>
    public static SpecDungeonCondition? GetDungeonCondition(eDungeonType dungeonType, int element) => dungeonType == eDungeonType.ATTRIBUTE
        ? Spec.SpecDungeonCondition.Rows(static dungeon => dungeon.dungeon_type, dungeonType).ElementAtOrDefault(element - 1)
        : GetDungeonCondition(dungeonType);

    public static SpecDungeonCondition? GetDungeonCondition(eCurrencyType ticket) =>
        Spec.SpecDungeonCondition.Row(static dungeon => dungeon.ticket_item_id, (int)ticket);

    /// <summary>Null for dungeons without a single ticket type; query those by <see cref="eDungeonType"/>.</summary>
    public static SpecDungeonCondition? GetDungeonCondition(eStageType stageType) => stageType switch
    {
        eStageType.DUNGEON_GOLD => GetDungeonCondition(eDungeonType.GOLD),
        eStageType.DUNGEON_GEM => GetDungeonCondition(eDungeonType.GEM),
        eStageType.DUNGEON_SKILL => GetDungeonCondition(eDungeonType.SKILL),
        eStageType.DUNGEON_MONSTER_CARD => GetDungeonCondition(eDungeonType.MONSTER_CARD),
        eStageType.DUNGEON_TRIAL_TOWER => GetDungeonCondition(eDungeonType.TRIAL_TOWER),
        eStageType.DUNGEON_NECKLACE => GetDungeonCondition(eDungeonType.NECKLACE),
        eStageType.DUNGEON_MARTIALARTS => GetDungeonCondition(eDungeonType.MARTIALARTS),
        _ => null,
    };

    public static IReadOnlyList<SpecDungeonCondition> GetDungeonConditionAll() => Spec.SpecDungeonCondition.All;

    /// <summary>Null if the stage has no conditions.</summary>
    public static SpecStageEnterCondition? GetStageEnterCondition(int stageId) =>
        Spec.SpecStageEnterCondition.Row(static condition => condition.stage_id, stageId);

    public static SpecDungeonAttribute GetDungeonAttribute(double totalDamage) => ReachedTier(Spec.SpecDungeonAttribute, totalDamage);

    /// <summary>A new list of the tiers reached and the next one. At the top tier it ends with a marker row of damage -1.</summary>
    public static List<SpecDungeonAttribute> GetDungeonAttributeNextLowerList(double totalDamage) =>
        TiersWithNext(Spec.SpecDungeonAttribute, totalDamage, static last => new SpecDungeonAttribute { reward_count = last.reward_count });

    public static IReadOnlyList<SpecDungeonAttribute> GetAttributeDungeonAll() => Spec.SpecDungeonAttribute.All;

    public static IReadOnlyList<SpecDungeonBuff> GetDungeonBuff(eDungeonType dungeonType) =>
        Spec.SpecDungeonBuff.Rows(static card => card.dungeon_type, dungeonType);

    public static IReadOnlyList<SpecNecklaceReward> GetNecklaceReward(int level) =>
        Spec.SpecNecklaceReward.Rows(static reward => reward.level, level);

    /// <summary>Draws a sub-rarity by weight; 1 if all weights are 0.</summary>
    [PublicAPI]
    public static int PickNecklaceSubRarity()
    {
        var steps = Spec.SpecNecklaceSubRarity.All;
        int draw = Dice.Rules.Next((int)steps.Sum(step => step.prob));
        return ByWeight(steps, static step => step.prob, draw)?.sub_rarity ?? 1;
    }
}
