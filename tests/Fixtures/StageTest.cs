using Thornvale.Game.Battle.Bosses;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Net;
using Thornvale.Game.World;

namespace Thornvale.Game.Tests.Battle;

/// <summary>The main stage with a fixed seed.</summary>
public abstract class StageTest : BattleTest
{
    protected StageTest() => Seed(1);

    protected override string Situation => $" at stage {Player.Stage.CurStage} ({Battle.State}, hero {Hero.fsmModule!.State})";

    protected static StageBattleController Stage => (StageBattleController)Battle;
    protected static List<UnitBase> Alive => UnitSpawner.ListAlivedEnemy;
    protected static Boss? Boss => UnitSpawner.ListSpawnedUnit.OfType<Boss>().FirstOrDefault();
    protected static UnitParameter Health => Hero.StatModule.Parameter;
    protected static bool IsFighting => Battle.State == eBattleState.BATTLE;

    protected static void Seed(int seed) => (Dice.Rules, Dice.Looks) = (new Dice(seed), new Dice(seed + 1));

    protected static void Strike(UnitBase victim, double damage) => Hero.Attack(new DamageData(damage, false, victim.Position), victim);

    protected static void Fell(UnitBase victim) => Strike(victim, victim.StatModule.Parameter.MaxHp);

    /// <summary>Begins a stage that the player has not won yet, without the speed of the clover.</summary>
    /// <param name="attack">A multiple of the stage's requirement, as for health.</param>
    protected void Enter(int stage, double attack = 1, double health = 1000)
    {
        (Player.Stage.CurStage, Player.Stage.BestStage, Player.Stage.HighestClearStage) = (stage, stage, stage - 1);
        StageBattleController.StageClimbType = eStageClimbType.UP;
        InGameManager.EnterBattleMode(eBattleMode.STAGE);
        TimeManager.SetCloverTimeScale(1);
        Sandbox.MatchStage(attack, health);
    }

    /// <summary>Plays until the whole first wave has spawned, with a passive hero.</summary>
    protected void Watch(int stage)
    {
        Enter(stage);
        Hero.fsmModule!.SetLock(true);
        Until(() => IsFighting && !UnitSpawner.IsProgressing);
    }

    protected Boss CallBoss()
    {
        Until(() => IsFighting);
        Stage.ForceGoBossWave();
        Until(() => Boss is not null);
        return Boss!;
    }

    /// <summary>Switches to an empty battle and counts the objects that remain after all fades have ended.</summary>
    protected Remains Leave()
    {
        Enter(1);
        Battle.CancelAllTokensFor();
        Hero.fsmModule!.ChangeState(eUnitState.IDLE);
        Assert.Equal(1, Time.Scale);
        Assert.Empty(UnitSpawner.ListSpawnedUnit);
        Play(7);
        Until(static () => NetworkManager.CurProcessedRequest is null, seconds: 600); // other threads take part in a request
        Step();
        return new Remains(
            Time.Scale, BGManager.BlackOutFrontColor.A, CameraManager.Follower.CheckTargetIsSingleHero(), Hero.fsmModule.StateLocked,
            UnitSpawner.IsProgressing, Player.Stage.CurStage, FXManager.GetDic().Count, Loop.Waits.Count,
            Working(ePoolType.ENEMY) + Working(ePoolType.BOSS), Working(ePoolType.SKILL), Working(ePoolType.BG));

        static int Working(ePoolType pool) => Pools.Of(pool.ToString()).WorkingCount;
    }

    protected sealed record Remains(
        float TimeScale, float Darkness, bool WatchesHero, bool IsHeroLocked, bool IsSpawning, int Stage, int Effects, int Waits, int Units,
        int Skills, int Places);
}
