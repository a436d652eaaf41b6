/*
 * Checks how experience becomes levels, how levels and skills become points, and how loading
 * brings stored points back in line with them. Player levels pay for traits, skill levels pay for
 * masteries, and the rank, FoxGrade, adds its own share to the player's experience. Some tests
 * play through the records directly; others put contradictory JSON on the server after
 * TestPlayer.New and look at what TestPlayer.Load makes of it.
 */
using Thornvale.Game.Systems.FoxGrades;
using Thornvale.Game.Systems.HeroEffects;
using static Thornvale.Game.Tests.Data.Player.SmallProgressData;

namespace Thornvale.Game.Tests.Data.Player.Records;

/// <summary>The levels of player and rank, and the trees and skills that grow with them.</summary>
public class LevelTests : GameTest
{
    /// <summary>
    /// Level 2 starts at 100 in all, so 250 leaves 150. Level 4 starts at 600 and is the top: 5000
    /// stays there with 5000 - 600 = 4400 left over.
    /// </summary>
    [Theory]
    [InlineData(99, 1, 99)]
    [InlineData(250, 2, 150)]
    [InlineData(600, 4, 0)]
    [InlineData(5000, 4, 4400)]
    public void Experience_brings_levels_and_each_level_a_point(long exp, int level, long left)
    {
        var player = TestPlayer.New();
        int changes = 0;
        player.Level.OnLevelChanged.Add(() => changes++);

        player.Level.AddExp(exp);

        Assert.Equal((level, left, exp), (player.Level.Level, player.Level.Exp, player.Level.AccExp));
        // Three levels gained at once bring three points but only one call of OnLevelChanged.
        Assert.Equal((level - 1, level > 1 ? 1 : 0), (player.Trait.Point, changes));
        // Working the level out again from the stored state must change nothing.
        player.Level.InitLevel();
        Assert.Equal((level, left), (player.Level.Level, player.Level.Exp));
    }

    [Fact]
    public void The_rank_s_share_of_experience_is_counted_in_single_precision()
    {
        var player = TestPlayer.New();
        player.FoxGrade.AddExp(100);
        // The rank's tenth of 3 is 0.3, which is cut to nothing.
        player.Level.AddExp(3);
        Assert.Equal(3, player.Level.AccExp);

        // Single precision has no 99,999,999 and takes 100,000,000 instead, so the tenth is
        // 10,000,000. Exact arithmetic, cut to a whole number, would give 9,999,999 and fail here.
        player.Level.AddExp(99_999_999);

        Assert.Equal(3 + 99_999_999 + 10_000_000, player.Level.AccExp);
        // The sum would overflow, so it has to stop at the largest long instead of turning
        // negative.
        player.Level.ForceAddExp(long.MaxValue);
        Assert.Equal(long.MaxValue, player.Level.AccExp);
    }

    /// <summary>
    /// AccExp decides and the stored level is ignored: without AccExp level 3 falls back to 1.
    /// Points are level - 1 less what the learned traits cost. At level 4 that is 3, and trait 12
    /// takes 2, leaving 1. Unknown trait 99 is dropped at no cost. The single point of level 2 does
    /// not cover trait 13, so it is dropped and the point is free again.
    /// </summary>
    [Theory]
    [InlineData("""{"Level":3}""", """{"Point":3}""", 1, 0, "")]
    [InlineData("""{"Level":9,"AccExp":600}""", """{"Point":3}""", 4, 3, "")]
    [InlineData("""{"Level":4,"AccExp":600}""", """{"Point":1}""", 4, 3, "")]
    [InlineData("""{"Level":4,"AccExp":600}""", """{"TaritIds":[12]}""", 4, 1, "12")]
    [InlineData("""{"Level":4,"AccExp":600}""", """{"TaritIds":[12,99]}""", 4, 1, "12")]
    [InlineData("""{"Level":2,"AccExp":100}""", """{"TaritIds":[13]}""", 2, 1, "")]
    public void Points_and_learned_traits_always_make_up_the_level(string level, string traits, int expectedLevel, int point, string learned)
    {
        TestPlayer.New();
        TestPlayer.Server.Put(eUserData.Level, level);
        TestPlayer.Server.Put(eUserData.Trait, traits);
        var player = TestPlayer.Load();

        Assert.Equal((expectedLevel, point, learned), (player.Level.Level, player.Trait.Point, string.Join(' ', player.Trait.TaritIds)));
    }

    [Fact]
    public void A_trait_is_learned_level_by_level()
    {
        var player = TestPlayer.New();
        player.Level.AddExp(600);
        // Level 4 gives three points and each of these steps takes one, so none is left for Trait
        // + 2.
        foreach (int id in new[] { OtherTrait, Trait, Trait + 1 })
        {
            var node = SpecCall.GetTraitTree(id)!;
            Assert.True(player.Trait.UsePoint(node) && player.Trait.AddTrait(node));
            Assert.False(player.Trait.AddTrait(node));
        }
        Assert.False(player.Trait.UsePoint(SpecCall.GetTraitTree(Trait + 2)!));
        // A higher step takes the place of the one below it, so Trait itself is no longer listed.
        Assert.Equal([Trait + 1, OtherTrait], player.Trait.TaritIds);

        player.Trait.ResetTrait();
        Assert.Equal((3, 0), (player.Trait.Point, player.Trait.TaritIds.Count));
    }

    [Fact]
    public void Skills_bring_points_for_masteries_and_a_reset_gives_everything_back()
    {
        var player = TestPlayer.New();
        PDManager.InitSystems();
        var skill = player.Skill.GetSkillsByWeaponType((int)eWeaponType.RAPIER)[0];
        // UseMaterials pays before AddLevel raises the skill, so the order matters. Two levels
        // take 20 of the 25 scrolls and bring one mastery point each.
        player.Currency.Add(eCurrencyType.SKILL_SCROLL_ALL, 25);
        while (skill.UseMaterials() && skill.AddLevel()) player.Mastery.CheckAndAddMasteryPoint(skill.WeaponType);
        Assert.Equal((3, 2, 5), (skill.Level, player.Mastery.GetPoint(1), player.Currency.GetAmount(eCurrencyType.SKILL_SCROLL_ALL)));

        var node = SpecCall.GetMasteryTree(Mastery)!;
        Assert.True(player.Mastery.UsePoint(node) && player.Mastery.AddMastery(node));
        // Neither call may succeed twice for the same mastery; the second one runs because the
        // first answers false.
        Assert.False(player.Mastery.UsePoint(node) || player.Mastery.AddMastery(node));
        Assert.Equal(50, HeroEffectSystem.Value(eHeroEffect.RAPIER_POWER_RATE));

        // The soft reset frees the points and ends the effect but leaves the skill at level 3.
        // ResetSkill below also takes the level, its points and gives back all 25 scrolls.
        player.Mastery.SoftResetMastery(1);
        Assert.Equal((2, 0, 0), (player.Mastery.GetPoint(1), player.Mastery.MasteredIds.Count, HeroEffectSystem.Value(eHeroEffect.RAPIER_POWER_RATE)));
        player.Skill.ResetSkill();
        Assert.Equal((1, 0, 25), (skill.Level, player.Mastery.GetPoint(1), player.Currency.GetAmount(eCurrencyType.SKILL_SCROLL_ALL)));
    }

    /// <summary>
    /// The stored skill at level 3 is worth 2 points. Mastery 111 with 0 points left adds up to
    /// that and is kept; with 3 left it is too much, so it is unlearned and the points are set to
    /// 2. Unknown mastery 999 is dropped.
    /// </summary>
    [Theory]
    [InlineData("[]", 0, 2, "")]
    [InlineData("[111]", 3, 2, "")]
    [InlineData("[111]", 0, 0, "111")]
    [InlineData("[999]", 0, 2, "")]
    public void Masteries_are_balanced_with_the_skills(string learned, int point, int expectedPoint, string expectedLearned)
    {
        TestPlayer.New();
        TestPlayer.Server.Put(eUserData.Skill, """{"Skills":[{"WeaponType":1,"Id":1111,"Level":3}]}""");
        // With two dollar signs only double braces insert a value, so the single ones stay JSON.
        // The one stored point entry grows to six on loading.
        TestPlayer.Server.Put(eUserData.Mastery, $$"""{"MasteredIds":{{learned}},"MasterPoint":[{{point}}]}""");
        var mastery = TestPlayer.Load().Mastery;

        Assert.Equal((expectedPoint, expectedLearned, 6), (mastery.GetPoint(1), string.Join(' ', mastery.MasteredIds), mastery.MasterPoint.Count));
    }

    [Fact]
    public void The_rank_rises_with_its_experience_and_its_adverts_count_today()
    {
        var player = TestPlayer.New();
        int adverts = player.Profile.AdCountSummonEquipment, grades = 0, gains = 0;
        player.FoxGrade.OnLevelUp.Add(() => grades++);
        player.FoxGrade.OnExpChanged.Add(() => gains++);

        // The third and highest level starts at 400, which leaves 50. Two levels are passed, so
        // OnLevelUp comes twice but OnExpChanged once, and each level adds an advert for today.
        player.FoxGrade.AddExp(450);

        Assert.Equal((3, 50, true), (player.FoxGrade.Level, player.FoxGrade.VolatileExp, player.FoxGrade.IsMaxLevel));
        Assert.Equal((2, 1, adverts + 2), (grades, gains, player.Profile.AdCountSummonEquipment));
        Assert.Equal((2500, 0), (FoxGradeSystem.GetValue(eFoxGradeEffect.PLAYER_EXP), FoxGradeSystem.GetValue(eFoxGradeEffect.PRESET_SLOT)));
        // Checking the data again must not hand out the two adverts a second time.
        player.FoxGrade.CheckData();
        Assert.Equal((3, 50, adverts + 2), (player.FoxGrade.Level, player.FoxGrade.VolatileExp, player.Profile.AdCountSummonEquipment));
    }
}
