/*
 * Wraps the base unit's life cycle for the escorted carriage: Init leaves it idle, SetStageIn
 * places it and starts the stage walk, and Damage and KillUnit add feedback and the battle's
 * failure to the base handling. The rolling itself is left to the state machine, which these
 * methods only switch between states.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Units;

/// <summary>The unit that the hero escorts in the gem dungeon. Its death fails the battle.</summary>
public sealed class GemCarriage : UnitBase
{
    /// <summary>The camera's follow target.</summary>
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
        // Death is read after the base call, so a blow that leaves the carriage dead is heard but
        // shakes nothing.
        if (!Death && InGameManager.Battle is { State: eBattleState.BATTLE }) _ = Anim?.ShakeBody();
        return isKilledNow;
    }

    public override void KillUnit(DamageData? data)
    {
        base.KillUnit(data);
        _ = InGameManager.Battle?.Fail();
    }
}
