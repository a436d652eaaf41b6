/*
 * Grants a mastery, uses the weapon skill it belongs to on fresh dummies, and measures the stun,
 * slow, push, reach or cool-down that results. The grant is made once, outside the loop over uses,
 * so a bonus that piled up with each use would show in the second pass. SkillSandbox.Open comes
 * before the new dummies in each of those passes.
 */
namespace Thornvale.Game.Tests.Battle.Skills;

/// <summary>What masteries do besides damage. Each is added once, however often the skill is used.</summary>
public sealed class SkillBonusTests : SkillTest
{
    [Theory]
    [InlineData("RapierActive31", eHeroEffect.SKILL_RAPIER_3_ATK_RATE_UP_STUN_1SEC, eSkillAbility.cc_stun, 1)]
    [InlineData("HammerActive31", eHeroEffect.SKILL_HAMMER_3_STUN_ADD_SEC, eSkillAbility.cc_stun, 1.5 + .7)]
    [InlineData("GatlingActive31", eHeroEffect.SKILL_GATLING_3_ATK_RATE_UP_SPEED_DOWN, eSkillAbility.cc_move_speed_down, 3)]
    [InlineData("SpearActive31", eHeroEffect.SKILL_SPEAR_3_ATK_RATE_UP_SPEED_DOWN, eSkillAbility.cc_move_speed_down, 3)]
    public void A_mastery_stuns_or_slows(string key, eHeroEffect mastery, eSkillAbility type, double seconds)
    {
        SkillSandbox.Grant(mastery, 700);
        for (int use = 0; use < 2; use++)
        {
            SkillSandbox.Open();
            var dummy = PlaceDummies((2, 0))[0];
            Play(key, .8f);
            // A missing buff counts as 0 seconds. In the hammer's row the mastery of 700 adds .7
            // to the skill's own 1.5, giving 2.2; adding it a second time would give 2.9.
            Assert.Equal(seconds, dummy.StatModule.FindBuff(type)?.SkillAbility.RetentionTime ?? 0, 3);
            Play(3);
        }
    }

    [Theory]
    [InlineData("ShanActive31", 0, 1)]
    [InlineData("ShanActive31", 1000, 5)]
    [InlineData("CrossBowActive31", 0, 0)]
    [InlineData("CrossBowActive31", 1000, 1.5f + 6 * .5f)]
    public void A_mastery_pushes_farther(string key, int mastery, float way)
    {
        // Both masteries get the row's value, so a row needs only its weapon key. A value of 0
        // measures the push without the mastery.
        SkillSandbox.Grant(eHeroEffect.SKILL_SHAN_3_ATK_RATE_UP_KNOCK_BACK, mastery);
        SkillSandbox.Grant(eHeroEffect.SKILL_CROSSBOW_3_ATK_RATE_UP_KNOCKBACK, mastery);
        for (int use = 0; use < 2; use++)
        {
            SkillSandbox.Open();
            // The dummy starts at x = 2, so 2 is taken off its final place. A way of 5 allows 4 to
            // 6.5, while a way of 0 allows no movement.
            var dummy = PlaceDummies((2, 0))[0];
            Play(key, 3);
            // A knockback decelerates, and a new one replaces it.
            Assert.InRange(dummy.Position.X - 2, way * .8f, way * 1.3f);
        }
    }

    [Theory]
    [InlineData("RapierActive11", eHeroEffect.SKILL_RAPIER_1_RANGE_UP, 6.4f, 0)]
    [InlineData("HammerActive12", eHeroEffect.SKILL_HAMMER_1_RANGE_UP, 8, 0)]
    [InlineData("GatlingActive11", eHeroEffect.SKILL_GATLING_1_RANGE_UP, 6.2f, 5)]
    [InlineData("CrossBowActive21", eHeroEffect.SKILL_CROSSBOW_2_RANGE_UP, 11.2f, 0, 7.2f)]
    [InlineData("ShanActive11", eHeroEffect.SKILL_SHAN_1_RANGE_UP, 6.2f, 0)]
    public void A_mastery_reaches_who_stood_safe(string key, eHeroEffect mastery, float x, float z, float targetX = 2)
    {
        // The first dummy is there to be aimed at; the second, whose health is watched, stands
        // just outside the normal reach. The same skill must miss it before the grant and hit it
        // afterwards, so only the mastery can explain the difference.
        var health = PlaceDummies((targetX, 0), (x, z))[1].StatModule.Parameter;
        Play(key, 3);
        Assert.Equal(health.MaxHp, health.Hp);

        SkillSandbox.Grant(mastery, 5000);
        Play(key, 3);
        Assert.True(health.Hp < health.MaxHp);
    }

    /// <summary>
    /// The chances are the two extremes, 0 and 10000 for certain, so the result does not hang on
    /// luck.
    /// </summary>
    [Theory, InlineData(0, false), InlineData(10000, true)]
    public void The_piercing_shot_may_be_ready_again_at_once(int chance, bool isReady)
    {
        SkillSandbox.Grant(eHeroEffect.SKILL_CROSSBOW_3_COOLTIME_RESET, chance);
        PlaceDummies((2, 0));
        // A tenth of a second is too short for the cool-down to run out by itself, so Done can be
        // true only through the reset.
        Assert.Equal(isReady, Play("CrossBowActive31", .1f).Parameter!.CoolTime.Done);
    }
}
