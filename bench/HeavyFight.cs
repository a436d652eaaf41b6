using Thornvale.Game.App;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Data.Tables;
using Thornvale.Game.Services;
using Thornvale.Game.World;
using Thornvale.Practice;
using Thornvale.Robot;

namespace Thornvale.Bench;

/// <summary>24 enemies that never fall, against a hero with his skills, three pets and a guardian that he calls every ten seconds.</summary>
sealed class HeavyFight
{
    public const int Enemies = 24, Pets = 3;

    const int MixedStage = 4, FramesPerCall = 10 * Loop.FramesPerSecond;

    readonly Loop loop;
    int frames;

    public HeavyFight(Loop loop)
    {
        this.loop = loop;
        Sandbox.Start().Stage.CurStage = MixedStage;
        GrowthScreens.Furnish();
        // Nobody touches this fight, and under the power-save screen it would not be drawn.
        PowerSaveSystem.useAutoPowerSave = false;
        BattleScene.Create();
        while (InGameManager.Battle is not { State: eBattleState.BATTLE }) loop.Step(draw: false);
        Sandbox.Surround(Enemies);
        foreach (var enemy in UnitSpawner.ListAlivedEnemy)
        {
            enemy.StatModule.AddModifier(eStat.max_hp_rate, new StatModifier(1e10, eStatMode.FLAT, eStatLayerOrder.CHEAT, -1), nameof(HeavyFight));
            enemy.Heal(enemy.StatModule.Parameter.MaxHp);
        }
        TimeManager.SetCloverTimeScale(1);
    }

    public static int GuardianCalls => PlayerSettings.GuardianCalls.Value;

    /// <summary>Fills its gauge and does what its button does.</summary>
    public static void CallGuardian()
    {
        var hero = InGameManager.Hero!;
        hero.Module<HeroGuardianModule>()!.AddGuardianGauge(SpecCall.Option(eOption.MAX_GUARDIAN_GUAGE_POINT));
        _ = hero.UseGuardianSkill();
    }

    /// <summary>Plays without drawing, unless another step is given.</summary>
    public void Play(double seconds, Action? step = null)
    {
        for (int left = (int)(seconds * Loop.FramesPerSecond); left > 0; left--)
        {
            if (frames++ % FramesPerCall == 0) CallGuardian();
            if (step is null) loop.Step(draw: false);
            else step();
        }
    }

    /// <exception cref="InvalidOperationException">Something was missing from the fight, so its figures would be too good.</exception>
    public void Verify()
    {
        int enemies = UnitSpawner.ListAlivedEnemy.Count, pets = InGameManager.Hero!.Module<HeroPetModule>()!.trPetRoot.Children.Count(static pet => pet.IsActive);
        if (enemies != Enemies || pets != Pets || GuardianCalls < frames / FramesPerCall / 2)
            throw new InvalidOperationException($"The fight had {enemies} enemies, {pets} pets and {GuardianCalls} guardian calls in {frames} frames.");
    }
}
