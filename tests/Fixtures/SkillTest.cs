/*
 * Base for tests that use a hero's skill in the sandbox arena, on top of the scene that BattleTest
 * builds. A test places dummies, then calls Play with a skill's key, which arms and uses the skill
 * and runs the loop for the given time. Skills supplies keys and durations to theories, and
 * ChainOf leads from a first skill to those chained after it.
 */
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Tests.Battle.Skills;

/// <summary>The hero at the origin of the test arena.</summary>
public abstract class SkillTest : BattleTest
{
    /// <summary>
    /// Base constructors run first, so the player and the battle scene exist before the arena
    /// opens.
    /// </summary>
    protected SkillTest() => SkillSandbox.Open();

    /// <summary>
    /// Read anew at each use, so it tells the hero's state at that moment; it needs a living
    /// fsmModule.
    /// </summary>
    protected override string Situation => $" (hero {Hero.fsmModule!.State} with {Hero.CurPlayingSkill})";

    /// <summary>Every skill that starts a chain, and a duration in seconds that covers its last hit.</summary>
    public static TheoryData<string, float> Skills => new()
    {
        { "RapierNormalAttack", 1 }, { "RapierNormalAttack2", 1 }, { "RapierActive11", 2 }, { "RapierActive21", 2 }, { "RapierActive31", 2 },
        { "RapierSpecial11", 2 }, { "RapierSpecial21", 11 },
        { "HammerNormalAttack", 1 }, { "HammerActive12", 1 }, { "HammerActive21", 1 }, { "HammerActive31", 2 },
        { "HammerSpecial11", 12 }, { "HammerSpecial21", 2 },
        { "GatlingNormalAttack", 1 }, { "GatlingNormalAttack2", 1 }, { "GatlingActive11", 1 }, { "GatlingActive21", 5 }, { "GatlingActive31", 2 },
        { "GatlingSpecial11", 4 }, { "GatlingSpecial21", 8 },
        { "SpearNormalAttack", 3 }, { "SpearNormalAttack3", 2 }, { "SpearActive11", 2 }, { "SpearActive21", 2 }, { "SpearActive31", 2 },
        { "SpearSpecial11", 4 }, { "SpearSpecial21", 9 },
        { "CrossBowNormalAttack1", 1 }, { "CrossBowActive12", 2 }, { "CrossBowActive21", 1 }, { "CrossBowActive31", 2 },
        { "CrossBowSpecial11", 5 }, { "CrossBowSpecial21", 11 },
        { "ShanNormalAttack", 1 }, { "ShanNormalAttack2", 1 }, { "ShanActive11", 2 }, { "ShanActive21", 2 }, { "ShanActive31", 1 },
        { "ShanSpecial11", 6 }, { "ShanSpecial21", 6 },
    };

    /// <summary>
    /// Yields the given skill first and follows ChainedSkill up to null. Null gives an empty
    /// sequence, and a chain that led back into itself would never end.
    /// </summary>
    protected static IEnumerable<SkillBase> ChainOf(SkillBase first)
    {
        for (var link = first; link is not null; link = link.ChainedSkill) yield return link;
    }

    /// <summary>
    /// Dummies stand at height 0, in the order of the arguments.
    /// </summary>
    protected static List<UnitBase> PlaceDummies(params (float X, float Z)[] places) =>
        SkillSandbox.PlaceDummies([.. places.Select(static place => new Vector3(place.X, 0, place.Z))]);

    protected SkillBase Play(string key, float seconds)
    {
        // Arm turns the key into the skill object that Use needs, and the caller gets the same
        // object back to inspect after the time has run.
        var skill = SkillSandbox.Arm(key);
        SkillSandbox.Use(skill);
        Play(seconds);
        return skill;
    }
}
