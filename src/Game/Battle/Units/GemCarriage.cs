/*
 * Holds the escorted carriage together with its stats and its state machine. GemCarriage switches
 * the states and reports its death to the battle, the stat module reads the health from the stage,
 * and the state machine rolls the carriage after the hero. SetStageIn starts the roll, and it goes
 * on update by update until the state changes.
 */
namespace Thornvale.Game.Battle.Units;

/// <summary>The carriage full of gems that the hero sees through the wood. If it breaks, all is lost.</summary>
public sealed class GemCarriage : UnitBase
{
    /// <summary>Where the camera looks.</summary>
    public SceneObject TrCamAnchor { get; set; } = null!;

    public float CamAnchorPosDiff => MathF.Abs(Position.X - TrCamAnchor.WorldPosition.X);

    public override void Init()
    {
        base.Init();
        fsmModule?.ChangeState(eUnitState.IDLE);
    }

    /// <inheritdoc cref="Hero.SetStageIn"/>
    public void SetStageIn(float xPos)
    {
        Object.WorldPosition = new Vector3(xPos, 0, 0);
        fsmModule!.InitState();
        fsmModule.ChangeState(eUnitState.STAGE_MOVE);
    }

    public override bool Damage(DamageData data, bool isForce)
    {
        bool isKilledNow = base.Damage(data, isForce);
        SoundManager.PlaySFX(SFX.sfx_enemy_hit);
        // The base call has already settled Death, so a carriage that has just died does not
        // shake.
        if (!Death && InGameManager.Battle is { State: eBattleState.BATTLE }) _ = Anim?.ShakeBody();
        return isKilledNow;
    }

    public override void KillUnit(DamageData? data)
    {
        base.KillUnit(data);
        // The failure is started without being awaited, and nothing happens if there is no battle.
        _ = InGameManager.Battle?.Fail();
    }
}

/// <summary>Its health stands in the stage's row.</summary>
public sealed class GemCarriageStatModule : UnitStatModule
{
    public override void SetBaseValue()
    {
        // The battle's stage data must be set before this runs, because a missing battle, stage or
        // row gives a health of 0.
        SetBaseValue(eStat.max_hp, InGameManager.Battle?.StageData?.SpecStage?.sub_arg ?? 0);
        SetBaseValue(eStat.atk_speed, 10000);
    }
}

/// <summary>It rolls when the hero walks on, faster the farther it is behind.</summary>
public sealed class GemCarriageFSMModule : UnitFSMModule
{
    const string Rolling = "Gem_Carriage";

    public override void Init(UnitBase unit)
    {
        base.Init(unit);
        unit.SetCollider(true);
    }

    public override float GetDefaultMoveSpeed() => (SpecCall.Option(eOption.HERO_DEFAULT_MOVE_SPEED) + 1) * .0001f;

    protected override void UpdateIdleState()
    {
        if (StateLocked) return;
        unit.Anim?.SetFlip(false);
        unit.SetCurPlayingSkill(null);
        // The rolling sound is stopped here, on an idle update that is not locked.
        SoundManager.StopSFX(Rolling);
    }

    protected override void UpdateStageMoveState()
    {
        unit.Anim?.SetFlip(false);
        // Level with the hero the pace is 2.5, and 10 units behind him it is 4. More than about
        // 13.3 units ahead the floor of .5 applies, so the carriage keeps rolling forward and
        // never turns back.
        float pace = MathF.Max(.5f, (InGameManager.Hero!.Position.X - unit.Position.X) * .15f + 2.5f);
        unit.Object.CustomMove(Vector3.UnitX * (GetDefaultMoveSpeed() * pace));
        SoundManager.PlaySFX(Rolling);
    }
}
