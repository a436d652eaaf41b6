namespace Thornvale.Game.RedDots;

public sealed partial class RedDotManager
{
    /// <summary>In the order of a pass. A check whose content is closed leaves its badges alone.</summary>
    static readonly (eRedDotFlag Flag, Action Check)[] checks = [];
}
