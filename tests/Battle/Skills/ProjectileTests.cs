/*
 * Fires projectiles from the hero at dummies and records when and where each one lays its area.
 * Shoot builds a skill from a handmade row, fills strikes through OnAreaLaid and returns the
 * projectile's object; the test then plays on and reads strikes. The runner makes a new instance
 * for each test case, so the list starts empty.
 */
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Tests.Battle.Skills;

/// <summary>Projectile flight, tested by giving the hero's bolt each projectile row in turn.</summary>
public sealed class ProjectileTests : SkillTest
{
    /// <summary>
    /// These are ids of projectile rows; Shoot passes one as projectile_id while the skill's id
    /// stays the same.
    /// </summary>
    const int Straight = 1, Guided = 4, Level = 11, Lobbed = 12, Piercing = 27;
    const int Bolt = 5001;

    readonly List<(double Time, Vector3 Point)> strikes = [];

    /// <summary>It is aimed at the second of three in a row, 2, 5 and 7 units away. The skill's range is 9.</summary>
    /// <param name="places">The hit positions along the row.</param>
    /// <param name="seconds">The time until its last hit.</param>
    [Theory]
    [InlineData(Straight, 9, new[] { 2f }, .05)]
    [InlineData(Guided, 9, new[] { 2f }, .08)]
    [InlineData(Lobbed, 9, new[] { 6f }, .76)]
    [InlineData(Piercing, 9, new[] { 2f, 5, 7, 10 }, 1.26)]
    [InlineData(Piercing, 1, new[] { 2f, 5, 10 }, 1.26)]
    public void A_shot_strikes_whom_it_touches_or_where_it_lands(int manner, int maxTouched, float[] places, double seconds)
    {
        Shoot(manner, PlaceDummies((2, 0), (5, 0), (7, 0))[1], maxTouched: maxTouched);
        Play(2);
        // Places are rounded to whole units, so small differences in where a touch is noticed do
        // not matter, but the number and order of hits do.
        Assert.Equal(places, strikes.Select(static strike => MathF.Round(strike.Point.X)));
        Assert.Equal(seconds, strikes[^1].Time, tolerance: .05);
    }

    [Theory, InlineData(Guided, 4), InlineData(Straight, 0)]
    public void Only_a_guided_shot_follows_who_steps_aside(int manner, float z)
    {
        var dummy = PlaceDummies((8, 0))[0];
        Shoot(manner, dummy);
        // The dummy moves after the shot has left along +x. A straight shot stays at z = 0, and a
        // guided one must end near z = 4.
        dummy.Object.WorldPosition = new Vector3(8, 0, 4);
        Play(3);
        Assert.Equal(z, strikes[0].Point.Z, .5f);
    }

    [Fact]
    public void A_shot_stands_still_in_a_hit_stop()
    {
        var shot = Shoot(Level, PlaceDummies((8, 0))[0]);
        _ = BattleFeelEffect.SetHitStop(300);
        var place = shot.WorldPosition;
        // A quarter of a second lies within the hit stop of 300 milliseconds, so the shot must not
        // have moved at all. The longer play after it shows that the flight goes on.
        Play(.25f);
        Assert.Equal(place, shot.WorldPosition);
        Play(1);
        Assert.Single(strikes);
    }

    [Fact]
    public void A_shot_straight_down_strikes_there_and_ends()
    {
        var shot = Shoot(Level, PlaceDummies((8, 0))[0], direction: -Vector3.UnitY);
        Play(3);
        // The shot starts one unit above the origin, so going straight down it must strike the
        // origin once and then be switched off.
        Assert.Equal((Vector3.Zero, false), (strikes.Single().Point, shot.IsActive));
    }

    [Fact]
    public void A_turn_holds_for_one_shot_only()
    {
        var dummy = PlaceDummies((8, 0))[0];
        var first = Shoot(Level, dummy, turn: 90);
        Play(4);
        // Getting the same object back shows that it was reused, which is what makes this test
        // meaningful: an angle left over from the first shot would send the second to z = -10
        // again.
        Assert.Same(first, Shoot(Level, dummy));
        Play(2);
        Assert.Equal([-10, 0], strikes.Select(static strike => (int)MathF.Round(strike.Point.Z)));
    }

    /// <summary>
    /// Strike times count from this call, in scaled time set to normal speed. The range of 900
    /// stands for 9 units. Each call makes its own skill, so the listeners of two shots do not mix.
    /// </summary>
    SceneObject Shoot(int manner, UnitBase target, Vector3? direction = null, float? turn = null, int maxTouched = 1)
    {
        Time.Scale = 1;
        double start = Time.Total;
        var row = new SpecSkill { id = Bolt, range = 900, projectile_id = manner, aoe_target_count = maxTouched };
        var skill = new SceneObject("Skill", Hero.Object).Add<SkillProjectile>();
        skill.Init(Hero, eSkillSlotType.NORMAL_ATTACK, row, null);
        skill.OnAreaLaid.Add(area => strikes.Add((Time.Total - start, area.Point)));

        // A reused object may already carry the component, so it is added only when missing. The
        // angle has to be set before Shoot, and without a turn it is left untouched.
        var shot = SkillFx.Show(ePoolFXType.FX_CrossBow_Projectile_NormalAttack, Vector3.UnitY, -1).GetOrAdd<ProjectileBase>();
        if (turn is { } degrees) shot.SetFixedAngle(degrees);
        shot.Shoot(Hero, target, skill, direction ?? Vector3.UnitX);
        return shot.Object;
    }
}
