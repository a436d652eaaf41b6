using Thornvale.Game.Battle.Core;

namespace Thornvale.Game.Battle.Units;

/// <summary>Reverses a gold-dungeon enemy's direction when it touches a wall.</summary>
public sealed class EnemyGoldWallTrigger : Component
{
    public EnemyGoldFSMModule module { get; set; } = null!;

    protected override void TriggerEntered(Collider other)
    {
        if (other.Layer.Meets(BattleLayers.Wall)) module.ReflectDirection();
    }
}
