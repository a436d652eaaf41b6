using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Battle;

/// <summary>Toggles automatic use of the guardian skill.</summary>
public sealed class ButtonAutoGuardian() : AutoButton(Key, eContentUnlockKey.GUARDIAN_AUTO, eMissionType.AUTO_GUARDIAN)
{
    const string Key = "AutoGuardian";

    static ButtonAutoGuardian() => StaticState.ResetBy(static () => OnAutoUpdated.Clear());

    /// <summary>Raised after the player toggles it.</summary>
    public static Callbacks OnAutoUpdated { get; } = new();

    public static bool IsActive => Preferences.GetInt(Key) == 1 || InGameManager.Battle is { ForcesAutoGuardian: true };

    protected override bool IsOn => IsActive;

    public override void OnClickButton()
    {
        base.OnClickButton();
        OnAutoUpdated.Raise();
    }
}
