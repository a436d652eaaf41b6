/*
 * Measures two weapon families against each other in simulated fights, against one enemy and
 * against a crowd, with and without masteries. Each comparison calls DamageOf, which adds up one
 * or more runs of Fight, and both families get the same seeds.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Tests.Battle;

/// <summary>A weapon slot takes one of two families, and neither may always be the better one.</summary>
public sealed class WeaponChoiceTests : StageTest
{
    /// <summary>Until all cool-downs end together.</summary>
    const double Seconds = 72;

    const int Crowd = 8;

    [Theory, InlineData("Rapier", "Hammer"), InlineData("Spear", "Gatling"), InlineData("CrossBow", "Shan")]
    public void Each_slot_has_a_weapon_for_a_single_enemy_and_one_for_a_crowd(string forOne, string forCrowds)
    {
        foreach (bool isMastered in (bool[])[false, true])
        {
            Assert.True(DamageOf(forOne, 1) > DamageOf(forCrowds, 1), $"Against one enemy, mastered: {isMastered}");
            Assert.True(DamageOf(forCrowds, Crowd) > DamageOf(forOne, Crowd), $"In a crowd, mastered: {isMastered}");

            // Where the enemies stand is chance.
            double DamageOf(string family, int enemies) => Enumerable.Range(1, enemies > 1 ? 2 : 1).Sum(seed => Fight(family, enemies, isMastered, seed));
        }
    }

    /// <returns>The damage in multiples of the attack.</returns>
    double Fight(string family, int enemies, bool isMastered, int seed)
    {
        // Seeding comes first, so that everything after it repeats for the same arguments.
        Seed(seed);
        Enter(2);
        for (int slot = 0; slot < PlayerWeapon.Slots; slot++) Player.Weapon.UnEquipItem(slot);
        SkillSandbox.Arm(SkillSandbox.SkillsOf(family).First());
        foreach (var slot in (eContentUnlockKey[])[eContentUnlockKey.SKILL_SLOT_SECOND, eContentUnlockKey.SKILL_SLOT_THIRD])
            Player.ContentUnlock.AddUnlocked(slot.ToEnumString());
        // The stage is entered again once the skill is armed and the slots are unlocked, so the
        // measured fight starts with both.
        Enter(2);
        if (isMastered) SkillSandbox.GrantMasteries();
        // Waits for the stage's own spawning to end, lest more enemies join those placed next.
        Until(() => IsFighting && !UnitSpawner.IsProgressing);
        Sandbox.Surround(enemies);
        Play(Seconds);
        // Damage is the health missing from the enemies in Alive, so they have to outlast the
        // fight to be counted.
        return Alive.Sum(static enemy => enemy.StatModule.Parameter.MaxHp - enemy.StatModule.Parameter.Hp) / Hero.StatModule.GetDamage();
    }
}
