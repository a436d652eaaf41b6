using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Tests.Battle.Companions;

/// <summary>A stage with unkillable enemies and a passive hero, so that only the guardian and pets attack.</summary>
public abstract class CompanionTest : StageTest
{
    protected List<(double Time, SkillArea Area)> Areas { get; } = [];

    protected static HeroGuardianModule Gauge => Hero.Module<HeroGuardianModule>()!;

    protected static int Running(ePoolFXType effect) => FXManager.GetDic().Values.Count(run => run.Fx.Name == effect.ToString());

    protected void WatchToughEnemies()
    {
        Enter(4, attack: 1e-4);
        Until(() => IsFighting && !UnitSpawner.IsProgressing && Hero.HasTarget);
        Hero.fsmModule!.ChangeState(eUnitState.IDLE);
        Hero.fsmModule.SetLock(true);
    }

    /// <summary>A save or a growing pool may allocate in one round; an allocation by the skill shows in every round.</summary>
    protected static bool AllocatesInEveryRound(Action start, Action round) => Enumerable.Range(0, 20).All(_ =>
    {
        start();
        long before = GC.GetAllocatedBytesForCurrentThread();
        round();
        return GC.GetAllocatedBytesForCurrentThread() > before;
    });

    /// <summary>Records the attack areas of a skill and of its chained skills.</summary>
    protected void Record(SkillBase? skill)
    {
        for (; skill is not null; skill = skill.ChainedSkill) skill.OnAreaLaid.Add(area => Areas.Add((Time.Total, area)));
    }
}
