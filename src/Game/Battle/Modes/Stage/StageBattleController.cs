/*
 * Sets up the main stage mode and fills in the steps that StageLoopController leaves open: the
 * boss's entrance, the arrival in a new region, the tutorial after a defeat and the experience for
 * a kill. Init loads the stage data and settles the climb type before the base set-up runs.
 * BringBoss first gathers an escort from the previous stage, then hides the HUD and waits for the
 * boss's own sequence. The climb type is static, so it outlasts a single controller.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Feedback;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Tutorial;
using Thornvale.Game.Ui.Battle;

namespace Thornvale.Game.Battle.Modes;

/// <summary>The main mode: the endless line of normal stages, whose bosses arrive amid an escort.</summary>
[BattleMode(eBattleMode.STAGE)]
public sealed class StageBattleController : StageLoopController
{
    public static readonly int STAGE_STEP_MAX = 5;

    const float EscortSpread = 4;

    /// <summary>
    /// Registers the return to UP with StaticState, because a static value would otherwise carry
    /// over a reset.
    /// </summary>
    static StageBattleController() => StaticState.ResetBy(static () => StageClimbType = eStageClimbType.UP);

    /// <inheritdoc cref="ClimbType"/>
    public static eStageClimbType StageClimbType { get; set; }

    protected override eStageClimbType ClimbType
    {
        get => StageClimbType;
        set => StageClimbType = value;
    }

    public override bool HasBossBar => true;
    public override bool HasGuardian => true;
    public override bool TiltsForGuardian => true;

    protected override int LastStageOrder => SpecCall.GetMaxStage(eStageType.NORMAL).stage_order;

    public override void Init()
    {
        Load(new BattleStageData());
        // A player who picked a stage repeats it; this is set before base.Init so that the base
        // set-up already finds LOOP.
        if (Progress.IsStageSelectState) StageClimbType = eStageClimbType.LOOP;
        base.Init();

        TutorialManager.CheckTutorial();
        HeroEffectSystem.UpdateEquippedGuardian();
        ProductUnlockSystem.CheckKey(eProductUnlockKey.CARD_STONE_SORRY_1, false);
        ProductUnlockSystem.CheckKey(eProductUnlockKey.CARD_STONE_SORRY_2, false);
    }

    protected override async GameTask BringBoss(CancellationToken token)
    {
        await BringEscort(token);
        SetHudActive(false);
        await Wait.Seconds(.5, token);
        var boss = UnitSpawner.SpawnBoss(BossRows, true);
        await Wait.Seconds(.5, token);
        // Returning ends the entrance, so the wait lasts until the boss's sequence is over;
        // without a boss there is nothing to wait for.
        if (boss is not null) await Wait.Until(() => !boss.BossSequencePending, token);
    }

    protected override void OnBorderCrossed()
    {
        var stage = StageData!.SpecStage!;
        // Compares with the stage one order lower, so the scene plays only where the region
        // changes; a stage with no predecessor plays none.
        if (SpecCall.GetStage(eStageType.NORMAL, stage.stage_order - 1) is { } last && last.Region != stage.Region)
            InGameUI.CutScene?.PlayArrival($"MapName_BG_{stage.Region}".Localize());
    }

    protected override void OnRestartAfterFailure(bool wasBossWave)
    {
        // A player who chose the stage gets no defeat tutorial.
        if (Progress.IsStageSelectState) return;
        _ = TutorialManager.ReserveTutorial(wasBossWave ? eTutorialType.FIRST_BOSS_DEATH : eTutorialType.FIRST_NORMAL_DEATH, false);
    }

    protected override void GiveExperience(Vector3 from)
    {
        int stage = StageData?.SpecStage?.exp ?? 0;
        // The fraction is dropped before doubling: 10 exp at a rate of .25 gives 12.5, then 12,
        // then 24. Without a loaded stage the result is 0, yet the hunt point still counts.
        long exp = 2 * (long)((1 + HeroEffectSystem.ValueRate(eHeroEffect.EXP_GAIN_RATE_UP)) * stage);
        PDManager.Data.Level.AddExp(exp);
        PDManager.Data.Pass.AddHuntPoint(1);
        PowerSaveSystem.OnCounterChanged(ePowerSaveCounterType.EXP, exp);
        // Only a visual for the gain: its count is 1 whatever the amount, which AddExp has already
        // credited.
        DroppedItemController.CreateDroppedItem(eDroppedItemType.INGAME, (int)ePointType.PLAYER_EXP, 1, from, trailType: eDroppedTrailType.GOLD,
            isBounce: false);
    }

    /// <summary>Spawns the previous stage's last wave and gathers it around its unit nearest to the hero. Stage 1 has no escort.</summary>
    static async GameTask BringEscort(CancellationToken token)
    {
        if (SpecCall.GetStage(eStageType.NORMAL, Progress.CurStage - 1) is not { } previous) return;
        var rows = SpecCall.GetSpawn(previous.spawn_group_id, previous.MaxWaveCount);
        var escort = await UnitSpawner.SpawnEnemy(token, rows, eUnitSpawnPosType.RANDOM);
        // Stops a cancelled entrance before it rearranges units that arrived late.
        token.ThrowIfCancellationRequested();
        // Squared distances give the same order as real ones. An empty escort yields null, so the
        // hero's position stands in and the loop below does nothing.
        var gather = (escort.MinBy(static unit => Vector3.DistanceSquared(unit.Position, hero.Position)) ?? hero).Position;
        foreach (var unit in escort)
        {
            unit.Module<UnitUIModule>()?.HPBarOff();
            // Each axis is offset by up to 4 either way, and the nearest unit is moved as well.
            float x = Dice.Rules.Next(-EscortSpread, EscortSpread), z = Dice.Rules.Next(-EscortSpread, EscortSpread);
            unit.Object.WorldPosition = gather + new Vector3(x, 0, z);
        }
    }
}
