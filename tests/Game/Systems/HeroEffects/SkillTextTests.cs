/*
 * Checks the text that HeroEffectSystem.GetSKillDesc writes into a label for a skill. Describe
 * builds a small chain of skills and a template made of numbered placeholders alone, so the label
 * comes back as bare numbers joined by bars. One test walks the real game data instead and looks
 * for traces of a description that was not filled in. Tables and texts have to be loaded before a
 * label is filled.
 */
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Tests.Data;
using Thornvale.Game.Tests.Data.Player;

namespace Thornvale.Game.Tests.Systems;

public class SkillTextTests : GameTest
{
    /// <summary>
    /// Id of the last skill in the chain. Its chain_skill_id is 0, which ends the chain.
    /// </summary>
    const int Third = 3;

    /// <summary>A chain of three skills for 150, 75 and 10 percent; the first strikes five times every half second for 20 percent of it.</summary>
    [Theory]
    [InlineData(eSkillDesc.RAPIER_1, "300")]
    [InlineData(eSkillDesc.RAPIER_3, "150|75")]
    [InlineData(eSkillDesc.RAPIER_SPECIAL_1, "8|150|75")]
    [InlineData(eSkillDesc.RAPIER_SPECIAL_2, "150|75|10")]
    [InlineData(eSkillDesc.GATLING_SPECIAL_1, "8|2.5|235")]
    [InlineData(eSkillDesc.GATLING_SPECIAL_2, "0.5|30|33|1.5|0.2|45.5")]
    [InlineData(eSkillDesc.SPEAR_3, "375")]
    [InlineData(eSkillDesc.SPEAR_SPECIAL_2, "8|0.5|235")]
    [InlineData(eSkillDesc.CROSSBOW_1, "235|6")]
    [InlineData(eSkillDesc.CROSSBOW_SPECIAL_2, "0.5|30")]
    [InlineData(eSkillDesc.SHAN_1, "150|85")]
    [InlineData(eSkillDesc.SHAN_SPECIAL_1, "5|.2|30|75")]
    [InlineData(eSkillDesc.GUARDIAN_PHOENIX, "705|0")]
    [InlineData(eSkillDesc.GUARDIAN_KIRIN, "150|85|40|60")]
    [InlineData(eSkillDesc.PET_SKY_3, "235")]
    public void Each_skill_tells_its_own_numbers(eSkillDesc kind, string expected) => Assert.Equal(expected, Describe(kind.ToString(), 1));

    [Fact]
    public void Numbers_grow_with_the_skill_and_nonsense_says_nothing()
    {
        // The 2000 of level 2 is a fifth and multiplies instead of being added: 150 becomes 180.
        // The chained skill's 75 becomes 90 as well, although the level row names only skill 1.
        Assert.Equal("180|90", Describe(nameof(eSkillDesc.RAPIER_3), 2));
        // A text with two placeholders is loaded for this name too, so the empty result comes from
        // the unknown kind and not from a missing text.
        Assert.Equal("", Describe("JUGGLING", 1));
    }

    [Fact]
    public void Every_skill_of_the_game_can_be_described()
    {
        TestPlayer.NewOnRealData();
        TestTexts.LoadReal();
        var label = NewLabel();
        var followers = SpecCall.GetSkillAll().Select(skill => skill.chain_skill_id).ToHashSet(); // not mentioned in any description
        foreach (var skill in SpecCall.GetSkillAll().Where(skill => !followers.Contains(skill.id) && Enum.TryParse(skill.desc, out eSkillDesc kind) && kind != eSkillDesc.NONE))
        {
            HeroEffectSystem.GetSKillDesc(new SkillData(skill.id, (int)eWeaponType.NONE), skill, label);
            // A brace is an unfilled placeholder and Skill_Desc a key shown in place of its text.
            // The word boundary lets 10% pass while a bare 0% fails.
            Assert.DoesNotMatch(@"[{}]|Skill_Desc|\b0%", label.Text);
        }
    }

    static Label NewLabel()
    {
        var thing = new SceneObject("description");
        thing.Add<Rect>();
        return thing.Add<Label>();
    }

    static string Describe(string kind, int level)
    {
        TestData.Load(data =>
        {
            // Target counts fall along the chain, 8, 6 and 4, so the 8 in an expected text points
            // to the first skill.
            for (int id = 1; id <= Third; id++)
                data.SpecSkill.Add(new SpecSkill { id = id, desc = kind, chain_skill_id = id == Third ? 0 : id + 1, target_count = 10 - 2 * id });
            data.SpecSkillLevel.Add(new SpecSkillLevel { id = 1, skill_id = 1, level = 1, add_key = eSkillLevelEffect.NONE });
            data.SpecSkillLevel.Add(new SpecSkillLevel { id = 2, skill_id = 1, level = 2, add_key = eSkillLevelEffect.ATK_POWER_RATE_UP, add_value = 2000 });
            // 3000 is 30 percent a hit. Five hits make the expected 150, and 500 milliseconds for
            // each make the expected 2.5 seconds.
            Add(1, eSkillAbility.atk_power_rate_up, 3000, count: 5, interval: 500);
            Add(1, eSkillAbility.atk_power_rate_up, 9000, lasts: 1000);
            Add(1, eSkillAbility.cc_frozen, 4550, 200, lasts: 1500);
            Add(2, eSkillAbility.atk_power_rate_up, 7500);
            Add(3, eSkillAbility.atk_power_rate_up, 1000);
            Add(3, eSkillAbility.cc_shock, 4000, third: 6000, lasts: 1000);

            void Add(int skill, eSkillAbility type, long first, long second = 0, long third = 0, int count = 1, int interval = 0, int lasts = 0) => data.SpecSkillAbilityLink.Add(new SpecSkillAbilityLink
            {
                id = data.SpecSkillAbilityLink.Count + 1, skill_id = skill, type = type, argument_a = first, argument_b = second, argument_c = third,
                apply_count = count, apply_interval = interval, retention_time = lasts, probability = 3333,
            });
        });
        // The number of placeholders has to equal the count of numbers in the expected string.
        // Three give {0}|{1}|{2}, which the label turns into 8|150|75.
        TestTexts.Load(new SpecLocalize { key = $"Skill_Desc_{kind}", en = string.Join('|', Enumerable.Range(0, Numbers(kind)).Select(number => $"{{{number}}}")) });
        var label = NewLabel();
        var skill = new SkillData(1, (int)eWeaponType.RAPIER);
        skill.SetLevelForce(level);

        HeroEffectSystem.GetSKillDesc(skill, SpecCall.GetSkill(1)!, label);
        return label.Text;
    }

    /// <summary>How many numbers the description names.</summary>
    static int Numbers(string kind) => kind switch
    {
        nameof(eSkillDesc.GATLING_SPECIAL_2) => 6,
        nameof(eSkillDesc.SHAN_SPECIAL_1) or nameof(eSkillDesc.GUARDIAN_KIRIN) => 4,
        nameof(eSkillDesc.RAPIER_SPECIAL_1) or nameof(eSkillDesc.RAPIER_SPECIAL_2) or nameof(eSkillDesc.GATLING_SPECIAL_1) or nameof(eSkillDesc.SPEAR_SPECIAL_2) => 3,
        nameof(eSkillDesc.RAPIER_1) or nameof(eSkillDesc.SPEAR_3) or nameof(eSkillDesc.PET_SKY_3) => 1,
        _ => 2,
    };
}
