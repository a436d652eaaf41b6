using Thornvale.Game.Battle.Core;

namespace Thornvale.Game.Battle.Units;

/// <summary>Turns a strolling sloth round at the wall.</summary>
public sealed class EnemyGoldWallTrigger : Component
{
    public EnemyGoldFSMModule module { get; set; } = null!;

    protected override void TriggerEntered(Body other)
    {
        if (other.Layer.Meets(BattleLayers.Wall)) module.ReflectDirection();
    }
}
