using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>An enemy's state machine without the walking.</summary>
public sealed class BossGuildRaidFSMModule : EnemyFSMModule
{
    public override void ChangeState(eUnitState state)
    {
        bool wasMoving = State == eUnitState.MOVE;
        base.ChangeState(state);
        if (!wasMoving && State == eUnitState.MOVE) unit.Anim?.PlayIdle();
    }

    /// <summary>This boss never leaves its place.</summary>
    protected override void Approach(UnitBase target, float speed) { }
}
