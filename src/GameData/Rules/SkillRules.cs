/*
 * Tests that skills can be played, strike, and come to an end, and that weapons, monsters and
 * guardians point to skills that exist. Check walks the tables one after another and reports to
 * Faults. For each skill it asks ChainEnds whether following chain_skill_id stops and Strikes
 * whether an ability does damage. Chains then compares the data with the fixed sequences of skill
 * classes in the chains field, where a class is matched by prefab_key.
 */
using Thornvale.GameData.Tables;

namespace Thornvale.GameData.Rules;

/// <summary>Checks skills, their abilities and the units that use them.</summary>
static class SkillRules
{
    /// <summary>Cast only in the prologue, where it deals no damage.</summary>
    const int DarkMageSpell = 9241;

    const int FirstGuardian = 101;

    /// <summary>
    /// The ability types that count as damage in Strikes. A new damaging type must be added here,
    /// or skills that rely on it are reported as harmless.
    /// </summary>
    static readonly eSkillAbility[] damage = [eSkillAbility.atk_power_up, eSkillAbility.atk_power_rate_up];

    /// <summary>Skill classes that require the next one as their chained skill.</summary>
    static readonly string[][] chains =
    [
        ["RapierActive11", "RapierActive12"], ["RapierActive21", "RapierActive22"],
        ["RapierActive31", "RapierActive32", "RapierActive33Additional"],
        ["RapierSpecial11", "RapierSpecial12"], ["RapierSpecial21", "RapierSpecial22", "RapierSpecial23"],
        ["SpearActive11", "SpearActive12"], ["ShanActive11", "ShanActive12", "ShanActive13"],
        ["ShanActive31", "ShanActive32Additional"], ["ShanSpecial11", "ShanSpecial12"],
    ];

    public static void Check(SpecTables data, Faults faults)
    {
        foreach (var skill in data.SpecSkill.All)
        {
            faults.Unless(!string.IsNullOrEmpty(skill.prefab_key), skill, skill.prefab_key, "an object to play");
            // A skill may have no description, but a text that is there must be the name of an
            // eSkillDesc member.
            faults.Unless(string.IsNullOrEmpty(skill.desc) || Enum.IsDefined(typeof(eSkillDesc), skill.desc), skill, skill.desc,
                $"a value of {nameof(eSkillDesc)}");
            faults.Refer(data.SpecProjectile, skill, skill.projectile_id, optional: true);
            faults.Refer(data.SpecSkill, skill, skill.chain_skill_id, optional: true);
            faults.Unless(ChainEnds(data, skill), skill, skill.chain_skill_id, "a ring of skills never ends");
            // A rush_distance of 0 means no rush, and rush_speed is then ignored.
            faults.Unless(skill.rush_distance == 0 || skill.rush_speed > 0, skill, skill.rush_speed, "a rush needs speed");
            // Dash and the prologue's spell are the two exceptions that need no damaging ability.
            bool isHarmless = skill.prefab_key == "Dash" || skill.id == DarkMageSpell;
            faults.Unless(isHarmless || Strikes(data, skill.id), skill, skill.id, "a skill without an ability hurts nobody");
        }
        Chains(data, faults);
        foreach (var ability in data.SpecSkillAbilityLink.All)
        {
            faults.Refer(data.SpecSkill, ability, ability.skill_id);
            faults.Unless(ability.apply_count >= 1, ability, ability.apply_count, "applies once or more");
            // A heal applied once may be instant. From two applications on it needs a
            // retention_time above 0: three applications with time 0 are reported.
            faults.Unless(ability.type != eSkillAbility.heal || ability.apply_count < 2 || ability.retention_time > 0, ability,
                ability.retention_time, "a slow cure lasts");
            // At least one of the two arguments of a knockback must be 0.
            faults.Unless(ability.type != eSkillAbility.cc_knockback || ability.argument_a == 0 || ability.argument_b == 0,
                ability, ability.argument_a, "with both arguments nobody is pushed");
        }

        // All six ids are required, in contrast to the skills of monsters below, which are
        // optional.
        foreach (var link in data.SpecSkillLink.All)
            foreach (int skill in new[] { link.normal_skill_id_01, link.normal_skill_id_02, link.rush_skill_id, link.active_skill_id_01,
                link.active_skill_id_02, link.active_skill_id_03 })
                faults.Refer(data.SpecSkill, link, skill);

        foreach (var monster in data.SpecMonster.All)
        {
            faults.Refer(data.SpecStat, monster, monster.stat_id);
            var link = data.SpecMonsterSkillLink.Row(static link => link.monster_id, monster.id);
            faults.Unless(link is not null, monster, monster.id, "a row of skills");
            // The missing row is already reported, and the tests below read its fields.
            if (link is null) continue;
            faults.Refer(data.SpecSkill, link, link.normal_skill_id, optional: true);
            faults.Refer(data.SpecSkill, link, link.active_skill_id_01, optional: true);
            faults.Refer(data.SpecSkill, link, link.active_skill_id_02, optional: true);
            faults.Refer(data.SpecSkill, link, link.active_skill_id_03, optional: true);
        }

        foreach (var guardian in data.SpecGuardianSkill.All)
        {
            faults.Refer(data.SpecSkill, guardian, guardian.skill_id);
            faults.Unless(data.SpecSkillLevel.Rows(static level => level.skill_id, guardian.skill_id).Count > 0, guardian,
                guardian.skill_id, "levels to grow by");
        }
        faults.Covers([FirstGuardian], data.SpecGuardianSkill.All.Select(row => row.id), "SpecGuardianSkill", "the prologue's guardian");
        faults.Covers([1, 2, 3], data.SpecGuardianSkill.All.Select(row => row.attribute), "SpecGuardianSkill", "guardian");
        // Slots whose unlock_type is NONE are left out first, so each of the slots 1 to 7 needs a
        // row with a real way to unlock it.
        faults.Covers(Enumerable.Range(1, 7),
            data.SpecGuardianBlessSlotLevel.All.Where(slot => slot.unlock_type != eGuardianSkillUnlockType.NONE)
            .Select(slot => slot.slot_idx), "SpecGuardianBlessSlotLevel", "slot");
        // Pairs each grade that has a probability with both values of only_first_slot. Grade 3
        // wants (3, 0) and (3, 1), so that a drawn grade has a blessing for the first slot and for
        // the others.
        faults.Covers(from chance in data.SpecGuardianBlessProb.All from first in new[] { 0, 1 } select (chance.grade, first),
            data.SpecGuardianBless.All.Select(bless => (bless.grade, bless.only_first_slot)), "SpecGuardianBless", "grade and first slot");
        foreach (var level in data.SpecSkillLevel.All)
        {
            faults.Refer(data.SpecSkill, level, level.skill_id);
            faults.Refer(data.SpecItem, level, level.level_up_item_id_1, optional: true);
        }
    }

    static void Chains(SpecTables data, Faults faults)
    {
        // A class that no skill uses would make the loop below pass without testing anything, so
        // the names are looked for first.
        faults.Covers(chains.SelectMany(chain => chain), data.SpecSkill.All.Select(skill => skill.prefab_key), "SpecSkill", "prefab_key");
        // Zip with the list shifted by one gives the neighbours: A, B, C becomes (A, B) and (B,
        // C). The last class of a chain is tested as a follower only, and where it leads is left
        // open.
        foreach (var (first, next) in chains.SelectMany(chain => chain.Zip(chain.Skip(1))))
            foreach (var skill in data.SpecSkill.Rows(static skill => skill.prefab_key, first))
            {
                // An id of 0 means no follower. Null then fails the comparison with next, so a
                // chain that stops too early is reported.
                var follower = skill.chain_skill_id == 0 ? null : data.SpecSkill.Get(skill.chain_skill_id);
                faults.Unless(follower?.prefab_key == next, skill, skill.chain_skill_id, $"leads to {next}");
                if (follower is null) continue;
                // The follower belongs to the same attack, so it must have the literal text None
                // as sfx and no ap_charge. The report shows sfx even if the charge is what fails.
                faults.Unless(follower is { sfx: "None", ap_charge: 0 }, follower, follower.sfx,
                    "neither shouts nor fills the gauge again");
            }
    }

    /// <summary>
    /// A damaging ability with a retention_time other than 0 does not count as a strike, so a skill
    /// that has nothing else is reported.
    /// </summary>
    static bool Strikes(SpecTables data, int skill) =>
        data.SpecSkillAbilityLink.Rows(static ability => ability.skill_id, skill)
            .Any(ability => damage.Contains(ability.type) && ability.retention_time == 0);

    /// <summary>
    /// Follows the chain for a limited number of steps instead of remembering visited skills. A
    /// ring such as A, B, A uses up all ten steps and gives false. A straight chain passes with up
    /// to nine links; with ten it is reported too.
    /// </summary>
    static bool ChainEnds(SpecTables data, SpecSkill skill)
    {
        for (int steps = 0; steps < 10; steps++)
        {
            // A skill chained to itself counts as an end, not as a ring.
            if (skill.chain_skill_id == 0 || skill.chain_skill_id == skill.id) return true;
            // A link to a missing skill also ends the chain here, because Refer in Check reports
            // it.
            if (data.SpecSkill.Get(skill.chain_skill_id) is not { } next) return true;
            skill = next;
        }
        return false;
    }
}
