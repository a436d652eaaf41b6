/*
 * Tests the parts that skills rest on, mostly without playing a whole skill: who stands in an
 * area, which targets the finder returns, how a crowd's hits are spread over frames, and how
 * cool-downs and hit stops run. Dummies are placed at known points, and the results are compared
 * by index, count or state. Where time matters, the plays end shortly before or after the expected
 * moment, so that a wrong duration shows.
 */
using Thornvale.Engine.Figures;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Tests.Battle.Skills;

/// <summary>Behaviour that all skills share: areas, targets, cool-downs and hit order.</summary>
public sealed class SkillBaseTests : SkillTest
{
    /// <summary>The area lies at the origin and points along +x; bodies are half a unit wide.</summary>
    [Theory]
    [InlineData(eAoeType.ROUND, 300, 360, 0, -3.9f, 0, true)]
    [InlineData(eAoeType.ROUND, 300, 360, 0, -4.1f, 0, false)]
    [InlineData(eAoeType.ROUND, 300, 90, 0, 2, 1.9f, true)]
    [InlineData(eAoeType.ROUND, 300, 90, 0, 2, 2.1f, false)]
    [InlineData(eAoeType.ROUND, 300, 90, 0, -.6f, 0, true)]
    [InlineData(eAoeType.ROUND, 500, 360, 300, 2.4f, 0, false)]
    [InlineData(eAoeType.RECT, 500, 400, 0, 5.4f, 1.9f, true)]
    [InlineData(eAoeType.RECT, 500, 400, 0, 5.6f, 0, false)]
    [InlineData(eAoeType.RECT, 500, 400, 0, 3, 2.1f, false)]
    [InlineData(eAoeType.RECT, 500, 400, 200, 3, .9f, false)]
    [InlineData(eAoeType.RECT, 500, 400, 200, 3, -1.1f, true)]
    [InlineData(eAoeType.SINGLE, 0, 0, 0, .9f, 0, true)]
    [InlineData(eAoeType.SINGLE, 0, 0, 0, 1.1f, 0, false)]
    [InlineData(eAoeType.ALL, 0, 0, 0, -20, 3, true)]
    public void An_area_holds_who_stands_in_it(eAoeType type, int factor1, int factor2, int factor3, float x, float z, bool isInside)
    {
        var dummy = PlaceDummies((x, z))[0];
        dummy.HitDistance = .5f;
        // The factors are in hundredths of a unit. The rectangle of 500 by 400 reaches 5 units
        // ahead plus the body's .5, so 5.4 is in and 5.6 is out; sideways it reaches 2, half its
        // width, so 1.9 is in and 2.1 is out.
        var area = new AoeModel(Hero, 20, type, factor1, factor2, factor3);
        // Dummy and direction are turned together, so the answer must be the same at both angles.
        foreach (float turn in (float[])[0, 130])
        {
            dummy.Object.WorldPosition = Ground.Turned(new Vector3(x, 0, z), turn);
            Assert.Equal(isInside, area.GetUnits(Vector3.Zero, Ground.Turned(Vector3.UnitX, turn), 1, 1).Contains(dummy));
        }
    }

    [Fact]
    public void Targets_are_found_by_nearness_side_and_health()
    {
        var dummies = PlaceDummies((5, 0), (2, 0), (-3, 0));
        dummies[2].StatModule.Parameter.Damage(1e6);
        // This brings the first dummy down to the second one's health. The two then tie, and the
        // search for the most health must put the nearer one first.
        dummies[0].StatModule.Parameter.Damage(dummies[0].StatModule.Parameter.Hp - dummies[1].StatModule.Parameter.Hp);

        // Five are asked for, but only the dummies at 2 and -3 are within 3.5, and nobody is
        // repeated.
        Assert.Equal([1, 2], Places(BattleUnitFinder.FindNearTargetListInRange(Hero, 5, 3.5f, eFindType.NEAR, false)));
        // Here repeats are allowed, so the two ahead take turns until five places are filled; the
        // one behind is left out.
        Assert.Equal([1, 0, 1, 0, 1], Places(BattleUnitFinder.FindNearTargetListInRange(Hero, 5, 9, eFindType.HEMISPHERE_DIRECTION, true)));
        Assert.Equal([1, 0, 2], Places(BattleUnitFinder.FindHealthTargets(Hero, Vector3.Zero, 3, 9, isMax: true)));
        Assert.Equal([2], Places(BattleUnitFinder.FindHealthTargets(Hero, Vector3.Zero, 1, 9, isMax: false)));

        IEnumerable<int> Places(List<UnitBase> found) => found.Select(unit => dummies.IndexOf(unit));
    }

    [Fact]
    public void A_crowd_is_hit_four_at_a_time()
    {
        PlaceDummies([.. Enumerable.Range(0, 9).Select(static i => (1 + i * .2f, 0f))]);
        var skill = SkillSandbox.Arm("HammerActive21");
        int hits = 0;
        skill.OnAttacked.Add(_ => hits++);

        skill.MakeAttackArea(Vector3.Zero);
        // The first four are hit within the call itself, the next four after one frame, and the
        // ninth after another.
        foreach (int expected in (int[])[4, 8, 9])
        {
            Assert.Equal(expected, hits);
            Step();
        }
    }

    [Fact]
    public void A_cool_down_stands_still_while_paused_and_a_stopped_one_never_ends()
    {
        Time.Scale = 1;
        var cool = new CoolTimeModel(2, eTimeCheckType.SCALED, null);
        int ends = 0;
        cool.OnCoolDone.Add(() => ends++);
        cool.SetCoolDown();
        cool.Pause();
        Play(1);
        cool.Resume();
        // One paused second and 1.9 running ones make 2.9 in all, yet the cool-down of 2 must not
        // be done. The next .2 brings the running time to 2.1 and ends it once.
        Play(1.9f);
        Assert.Equal((false, 0), (cool.Done, ends));
        Play(.2f);
        Assert.Equal((true, 1), (cool.Done, ends));

        cool.SetCoolDown();
        // Stopping leaves Done false and calls no listener, so ends keeps the 1 from the earlier
        // run.
        cool.Stop();
        Play(3);
        Assert.Equal((false, 1), (cool.Done, ends));
    }

    [Fact]
    public void A_newer_hit_stop_takes_the_place_of_the_one_that_runs()
    {
        _ = BattleFeelEffect.SetHitStop(300);
        Play(.1f);
        _ = BattleFeelEffect.SetHitStop(50);
        Assert.Equal(0, Hero.Anim!.Get<Figure>()!.Speed);
        // Only .17 seconds have passed since the first stop began, which would have lasted .3.
        // That time runs again shows that the second stop of .05 replaced it.
        Play(.07f);
        Assert.Equal((false, 1f), (BattleFeelEffect.HitStop, Hero.Anim!.Get<Figure>()!.Speed));
    }

    [Theory, InlineData("RapierActive11", 8, 1.5f), InlineData("CrossBowActive12", 1.5f, 2.5f)]
    public void A_dash_ends_at_its_distance_from_the_target(string weapon, float from, float distance)
    {
        SkillSandbox.Arm(weapon);
        var dummy = PlaceDummies((from, 0))[0];
        SkillSandbox.Use(Hero.Module<HeroWeaponModule>()!.CurSelected!.DicSkill[eSkillSlotType.RUSH]);
        Play(1);

        // The rapier's dash closes in from 8 to 1.5, while the crossbow's starts at 1.5 and moves
        // away to 2.5. The distance is measured to the dummy's edge.
        Assert.Equal(distance, BattleUnitFinder.EdgeDistance(Hero.Position, dummy), .9f);
        Assert.Equal(eUnitState.IDLE, Hero.fsmModule!.State);
    }
}
