/*
 * Rules for the skills of players, monsters and guardians, which Check applies to the tables while
 * collecting each breach in Faults. Most of them make sure that an id leads to an existing row,
 * and the others that a skill can work once it is used. Strikes and ChainEnds answer the two
 * questions that need more than one row. Check goes on after a fault, so one run reports them all.
 */
using Thornvale.GameData.Tables;

namespace Thornvale.GameData.Tests.Rules;

/// <summary>Fighters and what they can do.</summary>
static class SkillRules
{
    const int DarkMage = 3071;                                             // his blows in the prologue are theatre

    /// <summary>
    /// The abilities that count as a blow for Strikes.
    /// </summary>
    static readonly eSkillAbility[] damage = [eSkillAbility.atk_power_up, eSkillAbility.atk_power_rate_up];

    public static void Check(SpecTables data, Faults faults)
    {
        foreach (var skill in data.SpecSkill.All)
        {
            faults.Unless(!string.IsNullOrEmpty(skill.prefab_key), skill, skill.prefab_key, "an object to play");
            faults.Refer(data.SpecProjectile, skill, skill.projectile_id, optional: true);
            faults.Refer(data.SpecSkill, skill, skill.chain_skill_id, optional: true);
            faults.Unless(ChainEnds(data, skill), skill, skill.chain_skill_id, "a ring of skills never ends");
            // Only a skill that covers a distance needs a speed. Without one it would never
            // arrive.
            faults.Unless(skill.rush_distance == 0 || skill.rush_speed > 0, skill, skill.rush_speed, "a rush needs speed");
        }
        foreach (var ability in data.SpecSkillAbilityLink.All)
        {
            faults.Refer(data.SpecSkill, ability, ability.skill_id);
            faults.Unless(ability.apply_count >= 1, ability, ability.apply_count, "applies once or more");
            // A cure applied several times needs a time to spread over: three applications with a
            // retention time of 0 are a fault, while a single one may work at once.
            faults.Unless(ability.type != eSkillAbility.heal || ability.apply_count < 2 || ability.retention_time > 0, ability, ability.retention_time, "a slow cure lasts");
        }

        foreach (var link in data.SpecSkillLink.All)
            foreach (int skill in new[] { link.normal_skill_id_01, link.normal_skill_id_02, link.rush_skill_id, link.active_skill_id_01, link.active_skill_id_02, link.active_skill_id_03 })
                faults.Refer(data.SpecSkill, link, skill);

        foreach (var monster in data.SpecMonster.All)
        {
            faults.Refer(data.SpecStat, monster, monster.stat_id);
            var link = data.SpecMonsterSkillLink.Row(static link => link.monster_id, monster.id);
            faults.Unless(link is not null, monster, monster.id, "a row of skills");
            // A missing row has been reported just above and has nothing more to check. A skill id
            // of 0 means that the monster has no normal blow.
            if (link is null || link.normal_skill_id == 0 || monster.id == DarkMage) continue;
            faults.Refer(data.SpecSkill, link, link.normal_skill_id);
            faults.Unless(Strikes(data, link.normal_skill_id), link, link.normal_skill_id, "a blow without an ability hurts nobody");
        }

        foreach (var guardian in data.SpecGuardianSkill.All)
        {
            faults.Refer(data.SpecSkill, guardian, guardian.skill_id);
            // A guardian's skill needs at least one row of levels, or it could not be raised.
            faults.Unless(data.SpecSkillLevel.Rows(static level => level.skill_id, guardian.skill_id).Count > 0, guardian, guardian.skill_id, "levels to grow by");
        }
        faults.Covers([1, 2, 3], data.SpecGuardianSkill.All.Select(row => row.attribute), "SpecGuardianSkill", "guardian");
        // Slots 1 to 7 must each have a level row with a real unlock condition. Rows of type NONE
        // do not count.
        faults.Covers(Enumerable.Range(1, 7), data.SpecGuardianBlessSlotLevel.All.Where(slot => slot.unlock_type != eGuardianSkillUnlockType.NONE).Select(slot => slot.slot_idx), "SpecGuardianBlessSlotLevel", "slot");
        // Each grade that can be drawn needs blessings of both kinds, with only_first_slot 0 and
        // 1, or a draw could find nothing to give.
        faults.Covers(from chance in data.SpecGuardianBlessProb.All from first in new[] { 0, 1 } select (chance.grade, first),
            data.SpecGuardianBless.All.Select(bless => (bless.grade, bless.only_first_slot)), "SpecGuardianBless", "grade and first slot");
        foreach (var level in data.SpecSkillLevel.All)
        {
            faults.Refer(data.SpecSkill, level, level.skill_id);
            faults.Refer(data.SpecItem, level, level.level_up_item_id_1, optional: true);
        }
    }

    /// <summary>
    /// True if at least one ability of the skill does damage at once. One with a retention time
    /// does not count, and a skill without abilities gives false.
    /// </summary>
    static bool Strikes(SpecTables data, int skill) =>
        data.SpecSkillAbilityLink.Rows(static ability => ability.skill_id, skill).Any(ability => damage.Contains(ability.type) && ability.retention_time == 0);

    /// <summary>
    /// Follows the chain for ten steps. An id of 0 ends it, and so does a skill that names itself.
    /// A ring of two, A to B to A, meets neither and runs out of steps, as does a chain of more
    /// than ten different skills.
    /// </summary>
    static bool ChainEnds(SpecTables data, SpecSkill skill)
    {
        for (int steps = 0; steps < 10; steps++)
        {
            if (skill.chain_skill_id == 0 || skill.chain_skill_id == skill.id) return true;
            // An id without a row ends the chain too, since Check already reports it as a broken
            // reference.
            if (data.SpecSkill.Get(skill.chain_skill_id) is not { } next) return true;
            skill = next;
        }
        return false;
    }
}
