/*
 * Answers the simulation's questions about enemies, rewards and bonuses from the tables. The
 * constructor walks the normal stages once, in order, because the strength of each builds on the
 * one before, and keeps a Fight for each. The other methods look up their rows when called. Stage
 * numbers count from 1, and one beyond the last is treated as the last.
 */
using Thornvale.GameData.Tables;

namespace Thornvale.Balance.Play;

/// <summary>Stages, prices and bonuses from the tables, in the form that the simulation needs.</summary>
public sealed class World
{
    /// <summary>Effects that count in a fight against a boss.</summary>
    static readonly eHeroEffect[] bossEffects =
        [eHeroEffect.ATK_POWER_RATE_UP, eHeroEffect.CRITICAL_DAMAGE_RATE_UP, eHeroEffect.BOSS_DAMAGE_UP, eHeroEffect.SKILL_POWER_RATE_UP];

    const int KillsPayTwice = 2;

    /// <param name="Harm">One enemy's damage per second.</param>
    public readonly record struct Fight(int Waves, int Kills, double WaveHp, double Harm, double BossHp, double BossHarm);

    /// <summary>
    /// The empty first entry shifts the list by one, so that a stage's number is its index; Stages
    /// subtracts it again.
    /// </summary>
    readonly List<Fight> fights = [default];

    public World(SpecTables data)
    {
        Data = data;
        double hp = 1, attack = 1;
        foreach (var stage in data.SpecStage.All.Where(stage => stage.stage_type == eStageType.NORMAL).OrderBy(stage => stage.stage_order))
        {
            // The percentages compound: two stages of 10 each give 1.1 and then 1.21. Hence the
            // sorting by stage_order, and a changed multiplier affects all later stages too.
            hp *= 1 + stage.hp_multiplier * .01;
            attack *= 1 + stage.atk_multiplier * .01;
            fights.Add(FightAt(stage, hp, attack));
        }
    }

    public SpecTables Data { get; }

    public int Stages => fights.Count - 1;

    /// <summary>
    /// Past the last stage the last fight repeats. Stage 0 gives the empty entry, and a negative
    /// number throws.
    /// </summary>
    public Fight this[int stage] => fights[Math.Min(stage, Stages)];

    Fight FightAt(SpecStage stage, double hp, double attack)
    {
        // A lookup returns an empty group for an absent key, so a stage without a boss gets boss
        // figures of 0. Without ordinary enemies, Max throws.
        var cast = Data.SpecSpawn.Rows(static spawn => spawn.group_id, stage.spawn_group_id).ToLookup(spawn => spawn.IsBoss);
        // The highest step is taken as the number of waves, which assumes that steps count from 1
        // without gaps.
        int waves = cast[false].Max(spawn => spawn.wave_step);
        // Health is averaged over the waves: 300 in three waves makes 100 each. Harm is that of
        // the strongest single enemy, while the boss side adds up its spawn rows.
        return new Fight(waves, cast[false].Sum(spawn => spawn.monster_count), hp * cast[false].Sum(Hp) / waves,
            attack * cast[false].Max(Harm), hp * cast[true].Sum(Hp), attack * cast[true].Sum(Harm));
    }

    double Hp(SpecSpawn spawn) => spawn.monster_count * Stat(spawn).max_hp;

    double Harm(SpecSpawn spawn)
    {
        // Only the normal skill counts. Its cooldown is in milliseconds, so an attack of 50 every
        // 2000 makes 25 damage per second.
        int blow = Data.SpecMonsterSkillLink.Row(static link => link.monster_id, spawn.monster_id)!.normal_skill_id;
        return Stat(spawn).atk_power / (Data.SpecSkill.Get(blow)!.cooltime / 1000.0);
    }

    SpecStat Stat(SpecSpawn spawn) => Data.SpecStat.Get(spawn.monster_idToData!.stat_id)!;

    /// <summary>
    /// The clamped number serves as the row's id, so normal stages must have the ids 1 to Stages.
    /// </summary>
    public SpecStage Main(int stage) => Data.SpecStage.Get(Math.Clamp(stage, 1, Stages))!;

    /// <summary>The average reward of a kill.</summary>
    public double Drop(int stage, eCurrencyType item) =>
        KillsPayTwice * Data.SpecDrop.Rows(static drop => drop.group_id, Main(stage).drop_group_id).Where(drop => drop.item_id == (int)item)
            .Sum(drop => drop.item_count * (drop.probability / 1e4));

    public double Experience(int stage) => KillsPayTwice * Main(stage).exp;

    /// <summary>
    /// Clamped like Main, so the first and last rows also serve numbers outside the range.
    /// </summary>
    public SpecOfflineReward Away(int stage) =>
        Data.SpecOfflineReward.Row(static row => (row.theme, row.level), (eGameTheme.NORMAL, Math.Clamp(stage, 1, Stages)))!;

    /// <summary>The first reward of a dungeon's level.</summary>
    public double Run(eStageType dungeon, int level) =>
        Data.SpecStage.Row(static stage => (stage.stage_type, stage.stage_order), (dungeon, level)) is { } stage
            ? Data.SpecStageReward.Row(static reward => reward.group_id, stage.reward_group_id)!.item_count
            : 0;

    /// <summary>
    /// Rows are found by the name of the enum member, so renaming a member without its row makes
    /// the lookup fail.
    /// </summary>
    public int Option(eOption option) => Data.SpecContentsOption.Get(option.ToString())!.value;

    /// <summary>Gems or points that the quests of a category pay in all.</summary>
    public double Quests(eQuestCategory category, int item) =>
        Data.SpecQuest.Rows(static quest => quest.category, category).Where(quest => quest.normal_reward_id == item)
            .Sum(quest => quest.normal_reward_count);

    /// <summary>
    /// The factor on damage to a boss from a share of all the bonuses given; bonuses of one effect add, effects multiply.
    /// </summary>
    public static double Factor(IEnumerable<(eHeroEffect Effect, double Value)> bonuses, double share = 1) =>
        bonuses.Where(bonus => bossEffects.Contains(bonus.Effect) || IsOfWeapon(bonus.Effect)).GroupBy(bonus => bonus.Effect)
            .Aggregate(1.0, (factor, effect) => factor * (1 + share * effect.Sum(bonus => bonus.Value) / 1e4));

    /// <summary>
    /// Admits effects to Factor that bossEffects does not list: a range of the enum, which depends
    /// on the order of its members, and skill effects recognised by name. SKILL_ at the start and
    /// _BOSS_DAMAGE_UP at the end qualify, for instance. Factor then takes values in
    /// ten-thousandths: 1000 and 500 of one effect and 2000 of another make 1.15 * 1.2 = 1.38.
    /// </summary>
    static bool IsOfWeapon(eHeroEffect effect) =>
        effect is >= eHeroEffect.RAPIER_POWER_RATE and <= eHeroEffect.SHAN_POWER_RATE
            || effect.ToString() is var name && name.StartsWith("SKILL_", StringComparison.Ordinal)
            && (name.EndsWith("_2_CRITICAL_DAMAGE_RATE_UP", StringComparison.Ordinal) || name.EndsWith("_BOSS_DAMAGE_UP",
                StringComparison.Ordinal) || name.EndsWith("_ATK_POWER_RATE_UP", StringComparison.Ordinal));
}
