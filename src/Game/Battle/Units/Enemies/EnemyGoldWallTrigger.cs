using Thornvale.Game.Battle.Core;

namespace Thornvale.Game.Battle.Units;

/// <summary>
/// Calls <see cref="EnemyGoldFSMModule.ReflectDirection"/> when a gold-dungeon enemy touches a wall. It turns no enemy round: the stroll
/// follows a direction of its own, and walls stop it.
/// </summary>
public sealed class EnemyGoldWallTrigger : Component
{
    public EnemyGoldFSMModule module { get; set; } = null!;

    protected override void TriggerEntered(Collider other)
    {
        if (other.Layer.Meets(BattleLayers.Wall)) module.ReflectDirection();
    }
}
