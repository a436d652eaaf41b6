/*
 * Uses every skill over and over to show that it cleans up after itself and, once warmed up,
 * allocates nothing. The first test interrupts each use through BreakOff, waits for IsFree and
 * arms the skill again, comparing Leftovers with a quiet start now and then. The second replays
 * one identical round and looks for a round without allocations. Both fight the dummies that
 * Gather places.
 */
using Thornvale.Engine.Figures;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Tests.Battle.Skills;

public sealed class SkillEnduranceTests : SkillTest
{
    const int Uses = 1000;

    /// <summary>Long frames, as on a slow machine: they are the harder test, and the shorter one.</summary>
    const float Frame = .1f;

    /// <summary>Outlasts the longest cool-down and the longest life of any effect.</summary>
    const float RunOut = 31;

    /// <summary>
    /// A fixed seed of its own, so a failing run breaks off at the same moments when repeated.
    /// </summary>
    readonly Dice dice = new(7);

    // The power-save screen would delay the hero's costume remark, whose pending wait would then count as a leak.
    public SkillEnduranceTests() => PowerSaveSystem.useAutoPowerSave = false;

    [Theory, MemberData(nameof(Skills))]
    public void Broken_off_at_any_moment_a_skill_frees_the_hero_and_leaves_nothing_behind(string key, float seconds)
    {
        SkillSandbox.GrantMasteries();
        var skill = SkillSandbox.Arm(key);
        Gather();
        // The baseline is taken with the skill armed and the dummies in place, so effects that
        // belong to this state don't count as leaks.
        var quiet = Leftovers();
        for (int use = 1; use <= Uses; use++)
        {
            SkillSandbox.Use(skill);
            // Most faults occur while the skill is still playing.
            Play(dice.Next(0f, use % 20 == 0 ? seconds : .8f), Frame);
            BreakOff(key);
            Until(() => IsFree(skill), frame: Frame);
            // BreakOff may have armed another skill, and a new battle may have replaced this one,
            // so the skill is fetched afresh for each use.
            skill = SkillSandbox.Arm(key);
            if (use % (Uses / 4) == 0) Assert.Equal(quiet, Leftovers());
        }
    }

    [Theory, MemberData(nameof(Skills))]
    public void A_skill_that_has_been_seen_before_costs_no_memory(string key, float seconds)
    {
        SkillSandbox.GrantMasteries();
        var skill = SkillSandbox.Arm(key);
        var dummies = Gather();
        for (int round = 0; round < 3; round++) Round();

        // A save, a growing pool or the runtime may allocate in one round. An allocation by the skill shows in every round.
        Assert.Contains(0, Enumerable.Range(0, 10).Select(_ => Round()));

        // Resets dice, effects and positions before the first byte count, so that the rounds play
        // alike and the preparation isn't charged to the skill.
        long Round()
        {
            (Dice.Rules, Dice.Looks) = (new Dice(1), new Dice(2));
            FXManager.Flush(eFXLayerLevel.DEEP);
            Hero.Object.WorldPosition = Vector3.Zero;
            for (int i = 0; i < dummies.Count; i++) dummies[i].Object.WorldPosition = new Vector3(2 + i, 0, i % 3 - 1);
            long before = GC.GetAllocatedBytesForCurrentThread();
            SkillSandbox.Use(skill);
            Play(seconds + 2, 1f / 30);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }

    static List<UnitBase> Gather() => PlaceDummies((2, 0), (3, 1), (3, -1), (4, 0), (-3, 2));

    static bool IsFree(SkillBase skill) =>
        Hero is { fsmModule.State: eUnitState.IDLE, IsForceMoving: false, ghost.Object.IsActive: false } && !BattleFeelEffect.HitStop
        && Hero.Anim!.Get<Figure>()!.Playing == nameof(eAnimKey.Idle) && !ChainOf(skill).Any(static link => link.Pending || link.FlipLock || link.TargetLock);

    void BreakOff(string key)
    {
        // The first matching case wins: draws of 0 to 2 kill the hero, 3 to 5 change the stage, 6
        // to 49 stun him, 50 to 89 swap the skill. From 90 on the skill plays out undisturbed.
        switch (dice.Next(100))
        {
            case < 3:
                Hero.ForceKill();
                BeginAnew();
                SkillSandbox.GrantMasteries();
                break;
            case < 6:
                ((StageBattleController)Battle).ForceGoNextStage();
                BeginAnew();
                break;
            case < 50:
                Hero.Module<UnitBuffModule>()!.RegisterBuff(new SkillAbilityData(Hero, eSkillAbility.cc_stun, retentionTime: 200), false);
                break;
            case < 90:
                // Picks a skill of another family than the one under test, so that arming it is a
                // real change.
                SkillSandbox.Arm(key.StartsWith("Shan", StringComparison.Ordinal) ? "RapierActive11" : "ShanActive11");
                break;
        }
        // A skill may have carried the hero away from the dummies. They are then set down at most
        // 4 by 2 away, a distance of about 4.5, which is within the 5 asked for here.
        if (UnitSpawner.ListAlivedEnemy.Any(static dummy => Vector3.Distance(dummy.Position, Hero.Position) < 5)) return;
        Hero.Object.WorldPosition = InGameManager.BattleRootPos;
        foreach (var dummy in UnitSpawner.ListAlivedEnemy)
            dummy.Object.WorldPosition = Hero.Position + new Vector3(dice.Next(-4f, 4f), 0, dice.Next(-2f, 2f));
    }

    void BeginAnew()
    {
        Until(static () => Battle.State == eBattleState.BATTLE, frame: Frame);
        SkillSandbox.Open();
        Gather();
    }

    (string Effects, int Waits) Leftovers()
    {
        Play(RunOut, Frame);
        // The names are joined into one string because tuples compare strings by content, but
        // arrays by reference.
        return (string.Join(' ', FXManager.GetDic().Values.Select(static run => run.Fx.Name)), Loop.Waits.Count);
    }
}
