/*
 * Binds the shared toggle to the guardian setting; the icons follow the state that InGameManager
 * reports, not the stored choice itself.
 */
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Battle;

/// <summary>Toggles automatic use of the guardian skill.</summary>
public sealed class ButtonAutoGuardian() : AutoButton(PlayerSettings.AutoGuardian, eContentUnlockKey.GUARDIAN_AUTO, eMissionType.AUTO_GUARDIAN)
{
    static ButtonAutoGuardian() => StaticState.ResetBy(static () => OnAutoUpdated.Clear());

    /// <summary>Raised after the player toggles it.</summary>
    public static Callbacks OnAutoUpdated { get; } = new();

    public static bool IsActive => InGameManager.IsAutoGuardian;

    protected override bool IsOn => IsActive;

    public override void OnClickButton()
    {
        base.OnClickButton();
        // Raised last, so that listeners run after the choice is stored and the button redrawn.
        OnAutoUpdated.Raise();
    }
}
