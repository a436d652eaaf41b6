using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>Never moves, turns or attacks. The only change that it makes by itself is to leave a stun that has ended.</summary>
public sealed class BossScarecrowFSMModule : EnemyFSMModule
{
    /// <summary>The scarecrow never looks for a target.</summary>
    protected override void UpdateIdleState() { }

    protected override void Update()
    {
        if (InitComplete && State == eUnitState.STUN) UpdateStunState();
    }
}
