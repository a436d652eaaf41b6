namespace Thornvale.Game.Battle.Units;

/// <summary>The stats of the hero. There are none yet.</summary>
public sealed partial class HeroStatModule
{
    /// <summary>Keeps a rise of the hero's power in this frame to itself.</summary>
    public static void SkipShowingTotalPowerInThisFrame() { }
}
