/*
 * Plays one skill at a time against dummies placed around the hero and checks what it leaves
 * behind: positions, lost health, hit counts, poses, mission progress or pooled effects that are
 * still shown. A typical test places its dummies, plays a skill by its key for a span of game
 * time, may disturb it midway, plays on and then compares. Tests that count hits call Count before
 * they play, because it only hears the hits that come after it has subscribed. Loss and Shown read
 * the state at the moment of the check.
 */
using Thornvale.Engine.Figures;
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Tests.Battle.Skills;

/// <summary>The effects of individual skills other than damage.</summary>
public sealed class SkillMannerTests : SkillTest
{
    [Fact]
    public void The_long_dash_drags_whom_it_hits_to_its_end()
    {
        // The third dummy stands four units off the line of the dash and is the counter-example:
        // it must be left behind while the first two end within two units of the hero.
        var dummies = PlaceDummies((2, 0), (5, 1), (5, 4));
        Play("RapierActive31", 1);

        Assert.Equal(10, Hero.Position.X, 1f);
        Assert.Equal([true, true, false], dummies.Select(static dummy => Vector3.Distance(dummy.Position, Hero.Position) < 2));
    }

    [Fact]
    public void A_stunned_hero_neither_dashes_on_nor_changes_his_pose()
    {
        PlaceDummies((2, 0));
        Play("RapierActive21", .5f);
        // The comparison below is exact, so the slightest movement after the stun fails. The stun
        // has to outlast the two seconds played next, since the pose is read at their end.
        float x = Hero.Position.X;
        Hero.Module<UnitBuffModule>()!.RegisterBuff(new SkillAbilityData(Hero, eSkillAbility.cc_stun, retentionTime: 5000), false);
        Play(2);

        Assert.Equal((x, nameof(eAnimKey.Stun)), (Hero.Position.X, Hero.Anim!.Get<Figure>()!.Playing));
    }

    [Theory, InlineData("HammerActive31", false), InlineData("ShanActive21", true)]
    public void The_great_hammers_fall_where_their_target_stood_and_a_mark_follows_it(string key, bool isHit)
    {
        var dummy = PlaceDummies((3, 0))[0];
        Play(key, .4f);
        // The target leaves between the choice of the place and the blow. A hammer that strikes
        // the old place misses it, while the mark that follows it still does damage.
        dummy.Object.WorldPosition = new Vector3(-4, 0, 0);
        Play(1);

        Assert.Equal(isHit, Loss(dummy) > 0);
    }

    [Fact]
    public void The_great_hammers_of_a_skill_that_was_broken_off_strike_nobody()
    {
        var dummy = PlaceDummies((2, 0))[0];
        // The hammers of this skill land .76 s after the start, so clearing at .5 s comes before
        // the blow. The two seconds after that carry the test well past it.
        Play("HammerActive31", .5f).Clear();
        Play(2);

        Assert.Equal(0, Loss(dummy));
    }

    [Fact]
    public void The_gate_strikes_the_healthiest_twice_and_takes_the_next_when_he_falls()
    {
        var dummies = PlaceDummies((2, 0), (5, 0), (-12, 0));
        // The losses rank the dummies by health: the second is untouched, the third has lost 1e6
        // and the first 2e6. The gate should therefore choose the second, then the third.
        foreach (var (dummy, loss) in dummies.Zip([2e6, 0, 1e6])) dummy.StatModule.Parameter.Damage(loss);
        var hits = Count("SpearSpecial21", dummies);

        Play("SpearSpecial21", .3f);
        Assert.Equal([1, 2, 0], hits);

        // No health survives this damage, so the gate has to move on. The counts of the first two
        // must stay as they were while the third collects 30.
        dummies[1].StatModule.Parameter.Damage(double.MaxValue);
        Play(9);
        Assert.Equal([1, 2, 30], hits);
        Assert.Equal(0, Shown(ePoolFXType.FX_Spear_Special_2_Gate) + Shown(ePoolFXType.FX_Spear_Special_2_Line));
    }

    [Fact]
    public void A_second_gate_takes_the_place_of_the_first_and_stands_its_full_time()
    {
        PlaceDummies((2, 0), (5, 0));
        Time.Scale = 1;
        Play("SpearSpecial21", 7.5f);
        Play("SpearSpecial21", 8);

        // By now 15.5 s have passed since the first cast and 8 s since the second. Gates that add
        // up would show two, and one that kept the first one's clock would be gone.
        Assert.Equal((1, 2), (Shown(ePoolFXType.FX_Spear_Special_2_Gate), Shown(ePoolFXType.FX_Spear_Special_2_Line)));
    }

    [Fact]
    public void Roaming_hammers_hit_once_in_a_sweep_and_leave_after_eleven_seconds()
    {
        var hits = Count("HammerSpecial11", PlaceDummies((.1f, 0)));
        Time.Scale = 1;
        Play("HammerSpecial11", 10.8f);
        Assert.Equal(2, Shown(ePoolFXType.FX_Hammer_Special_1_HammerObject));
        // The upper bound is two hammers with 20 hits each.
        Assert.InRange(hits[0], 10, 2 * 20);

        // Brings the total to 11.2 s, just past the end of the hammers.
        Play(.4f);
        Assert.Equal(0, Shown(ePoolFXType.FX_Hammer_Special_1_HammerObject));
    }

    [Fact]
    public void Forty_stars_find_a_lone_enemy()
    {
        var hits = Count("CrossBowSpecial11", PlaceDummies((6, 2)));
        Play("CrossBowSpecial11", 8);

        // A projectile that reaches the target's feet without a collision also hits there.
        Assert.InRange(hits[0], 40, 50);
    }

    [Fact]
    public void A_tornado_hunts_an_enemy_that_it_was_not_raised_near()
    {
        var hits = Count("RapierSpecial21", PlaceDummies((7.5f, 0)));
        Play("RapierSpecial21", 11);

        // At most one hit for each of the 34 areas that the first link lays; Count does not listen
        // to the later links.
        Assert.InRange(hits[0], 10, 34);
    }

    [Fact]
    public void The_whirlpool_draws_enemies_to_the_edge_of_its_middle()
    {
        var dummies = PlaceDummies((2, 0), (-7, 0));
        Play("ShanSpecial21", 6);

        // The near dummy already stands inside the middle and must not be moved at all, hence the
        // exact value. The far one is drawn in from -7 and stops at the edge.
        Assert.Equal(2, dummies[0].Position.X);
        Assert.InRange(dummies[1].Position.X, -3, -2);
    }

    [Fact]
    public void Orbits_that_are_cleared_never_burst()
    {
        PlaceDummies((2, 0));
        // The burst is due five seconds after the start. Clearing at two and playing to six shows
        // that it was called off and not just late.
        Play("ShanSpecial11", 2).Clear();
        Play(4);

        Assert.Equal(0, Shown(ePoolFXType.FX_Shan_Special_1_Orbit) + Shown(ePoolFXType.FX_Shan_Special_1_Boom_1));
    }

    [Theory]
    [InlineData("RapierActive11", eMissionType.USE_RAPIER_SKILL_1, 1)]
    [InlineData("RapierActive21", eMissionType.USE_RAPIER_SKILL_1, 0)]
    [InlineData("SpearActive31", eMissionType.USE_SPEAR_SKILL, 1)]
    [InlineData("SpearSpecial11", eMissionType.USE_SPEAR_SKILL, 1)]
    [InlineData("SpearSpecial21", eMissionType.USE_SPEAR_SKILL, 0)]
    [InlineData("ShanActive11", eMissionType.USE_SHAN_SKILL, 1)]
    public void A_whole_chain_counts_once_for_its_mission(string key, eMissionType type, int count)
    {
        var mission = Player.GuideMission;
        // The mission takes the level of the first row of the wanted type as its id, and
        // UpdateSpecData has to follow so that it works with that row.
        mission.Id = SpecCall.GetGuideMissionAll(eGameTheme.NORMAL).First(row => row.type == type).level;
        mission.UpdateSpecData();
        PlaceDummies((2, 0));
        Play(key, 3);

        Assert.Equal(count, mission.Count);
    }

    [Theory, MemberData(nameof(Skills))]
    public void Left_to_himself_the_hero_comes_to_use_each_skill_and_each_has_a_sound(string key, float seconds)
    {
        var skill = SkillSandbox.Arm(key);
        // Listening to the last link that is not locked means that the whole chain has to run
        // before the test is content.
        var last = ChainOf(skill).Last(static link => !link.Parameter!.ChainLocked);
        bool hasStruck = false;
        last.OnAreaLaid.Add(_ => hasStruck = true);
        // The targets do not approach, and the hero moves only into normal attack range.
        PlaceDummies((10.5f, .5f), (11, -1), (12, 0));
        Hero.Get<SkillSandbox>()!.Destroy();
        Step();
        // From here the hero acts for himself: the sandbox is gone, a frame has passed, and the
        // unlocked auto skills and auto battle make the choice.
        Hero.fsmModule!.SetLock(false);
        Hero.switchingLock = true;
        Player.ContentUnlock.AddUnlocked(nameof(eContentUnlockKey.SKILL_AUTO));
        PlayerSettings.AutoBattle.Value = true;

        Until(() => hasStruck, 30 + seconds);
        // Enum.Parse throws on a name that SFX does not have, so a misspelt sound fails as well as
        // a missing one.
        Assert.NotEqual(SFX.None, Enum.Parse<SFX>(skill.Spec.sfx!));
    }

    public static IEnumerable<object[]> Specials => Skills.Select(static row => (string)row[0]).Where(static key => key.Contains("Special"))
        .Select(static key => new object[] { key });

    [Theory, MemberData(nameof(Specials))]
    public void Only_two_special_skills_hold_the_hero(string key)
    {
        PlaceDummies((2, 0));
        Play(key, .1f);
        Assert.Equal(key is "CrossBowSpecial21" or "ShanSpecial11", Hero.fsmModule!.State == eUnitState.SKILL);
        // Even the two that hold him let go within 1.1 s, although the areas of ShanSpecial11 go
        // on until the fifth second.
        Play(1);
        Assert.Equal(eUnitState.IDLE, Hero.fsmModule.State);
    }

    [Theory]
    [InlineData("RapierNormalAttack"), InlineData("HammerNormalAttack"), InlineData("GatlingNormalAttack")]
    [InlineData("SpearNormalAttack"), InlineData("CrossBowNormalAttack1"), InlineData("ShanNormalAttack")]
    public void A_normal_attack_reaches_a_target_straight_in_depth(string key)
    {
        float range = SkillSandbox.Arm(key).Parameter!.Range;
        foreach (int side in (int[])[1, -1])
        {
            // Half a unit inside the range and almost without sideways offset, once behind the
            // hero's line and once before it.
            var dummy = PlaceDummies((.1f, side * (range - .5f)))[0];
            Play(key, 3);
            Assert.True(Loss(dummy) > 0, $"side {side}");
            // Otherwise the dummy of the first side could draw the attack meant for the second.
            Battle.ClearEnemy();
        }
    }

    static double Loss(UnitBase dummy) => dummy.StatModule.Parameter.MaxHp - dummy.StatModule.Parameter.Hp;

    static int Shown(ePoolFXType type) => FXManager.GetDic().Values.Count(run => run.Fx.Name == type.ToString());

    /// <summary>
    /// Arms the skill and returns an array that goes on filling while the skill is played, one
    /// number per dummy in the order of the list. A hit on a unit outside the list would give index
    /// -1 and throw.
    /// </summary>
    static int[] Count(string key, List<UnitBase> dummies)
    {
        int[] hits = new int[dummies.Count];
        SkillSandbox.Arm(key).OnAttacked.Add(dummy => hits[dummies.IndexOf(dummy)]++);
        return hits;
    }
}
