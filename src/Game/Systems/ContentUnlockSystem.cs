namespace Thornvale.Game.Systems;

/// <summary>Which parts of the game are open to the player. Nothing is locked yet.</summary>
public static partial class ContentUnlockSystem
{
    public static void Init() { }

    public static bool CheckUnlocked(eContentUnlockKey key) => true;

    /// <summary>Opens what the player's progress has earned. To be called after every kind of progress.</summary>
    public static void CheckCondition(bool isShowToast) { }
}
