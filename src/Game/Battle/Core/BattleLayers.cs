namespace Thornvale.Game.Battle.Core;

/// <summary>The collision layers of a battle.</summary>
public static class BattleLayers
{
    /// <summary>Blocks the movement of units.</summary>
    public static readonly Layers Wall = Layers.Named("Wall");

    /// <summary>The bodies of all units, which projectiles test against.</summary>
    public static readonly Layers HitArea = Layers.Named("HitArea");

    public static readonly Layers Hero = Layers.Named("Hero");
    public static readonly Layers Enemy = Layers.Named("Enemy");
    public static readonly Layers AttackArea = Layers.Named("AttackArea");
}
