namespace Thornvale.Game.RedDots;

/// <summary>The badges that show where something waits for the player. There are none yet.</summary>
public sealed partial class RedDotManager : GameObjectSingleton<RedDotManager>
{
    /// <summary>Builds the tree of badges.</summary>
    public static void InitData() { }

    /// <summary>Asks for the checks of these badges in the next pass.</summary>
    public static void AddRequestRedDotUpdate(eRedDotFlag flags) { }

    /// <summary>Asks for the checks that a change of this item's amount can affect.</summary>
    public static void CheckAndAddRedDotRequestByItemUpdate(SpecItem item) { }

    /// <summary>Asks for the checks that a timer of this kind affects.</summary>
    public static void CheckAndAddRedDotRequestByPeriodicUpdate(ePeriodicKey key) { }

    /// <param name="path">Like "MENU/POSTBOX/POSTBOX".</param>
    /// <param name="value">0 is off.</param>
    public static void SetRedDot(string path, int value) { }
}
