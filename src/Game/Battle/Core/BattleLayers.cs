using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Core;

/// <summary>Who is who in the space of a fight.</summary>
public static class BattleLayers
{
    /// <summary>Nobody walks through it.</summary>
    public static readonly Layers Wall = Layers.Named("Wall");

    /// <summary>What shots look for: the bodies of all units.</summary>
    public static readonly Layers HitArea = Layers.Named("HitArea");

    public static readonly Layers Hero = Layers.Named("Hero");
    public static readonly Layers Enemy = Layers.Named("Enemy");
    public static readonly Layers AttackArea = Layers.Named("AttackArea");
}
