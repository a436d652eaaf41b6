namespace Thornvale.Game.Ui.Battle;

/// <summary>What lies over the battle: stick, skill buttons, bars, cut-ins. There is nothing yet, and nobody holds the stick.</summary>
public sealed partial class InGameUI : GameObjectSingleton<InGameUI>
{
    public static CutSceneController? CutScene => null;

    /// <summary>Shared by whatever boss is there.</summary>
    public static BossProgressBar? BossBar => null;

    /// <summary>Of length 1, and only while units fight.</summary>
    /// <returns>False while nobody holds it.</returns>
    public static bool GetJoystickMove(out Vector2 direction)
    {
        direction = Vector2.Zero;
        return false;
    }

    /// <summary>After a change of weapon, costume or guardian.</summary>
    public static void UpdateSkillButtonSet() { }

    public static void SetControlPadActive(bool isActive) { }

    public static void ShowHideSkillDimmed(bool isShown) { }

    /// <summary>Rebuilds it for the mode that has just been entered.</summary>
    public static void SetInGameMode() { }
}
