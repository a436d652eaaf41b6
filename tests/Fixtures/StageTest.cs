using System.Runtime.CompilerServices;
using Thornvale.Game.App;
using Thornvale.Game.Battle.Bosses;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Tests.Battle;

/// <summary>The main stage with a fixed seed, played without drawing on a clock that follows the frames.</summary>
public abstract class StageTest : BattleTest
{
    const float FrameTime = 1f / Loop.FramesPerSecond;

    readonly TestClock clock;

    protected StageTest()
    {
        Loop.Clock = clock = new TestClock(Loop.Clock.GetUtcNow());
        Seed(1);
    }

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
        Await(() => IsFighting && !UnitSpawner.IsProgressing);
    }

    protected Boss CallBoss()
    {
        Await(() => IsFighting);
        Stage.ForceGoBossWave();
        Await(() => Boss is not null);
        return Boss!;
    }

    protected void Step()
    {
        clock.Pass(FrameTime);
        Servers.Timestamp = (int)clock.Now.ToUnixTimeSeconds();
        Loop.Step(draw: false);
    }

    protected void Play(double seconds)
    {
        for (long frames = (long)Math.Round(seconds / FrameTime); frames > 0; frames--) Step();
    }

    /// <returns>The elapsed seconds.</returns>
    protected double Await(Func<bool> isSo, double seconds = 30, [CallerArgumentExpression(nameof(isSo))] string wish = "")
    {
        double start = Time.RealTotal;
        for (; !isSo(); Step())
        {
            if (Time.RealTotal > start + seconds)
                Assert.Fail($"Not within {seconds} s at stage {Player.Stage.CurStage} ({Battle.State}, hero {Hero.fsmModule!.State}): {wish}");
        }
        return Time.RealTotal - start;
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
