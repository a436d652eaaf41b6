using Thornvale.Game.Battle.Modes;

namespace Thornvale.Game.Ui.Battle;

/// <summary>Whether the guardian comes by itself when it can.</summary>
public sealed class ButtonAutoGuardian() : AutoButton(Key, eContentUnlockKey.GUARDIAN_AUTO, eMissionType.AUTO_GUARDIAN)
{
    const string Key = "AutoGuardian";

    static ButtonAutoGuardian() => StaticState.ResetBy(static () => OnAutoUpdated.Clear());

    /// <summary>The player has switched it.</summary>
    public static Callbacks OnAutoUpdated { get; } = new();

    public static bool IsActive => ScenarioBattleController.IsPrologueSetting || Preferences.GetInt(Key) == 1;

    protected override bool IsOn => IsActive;

    public override void OnClickButton()
    {
        base.OnClickButton();
        OnAutoUpdated.Raise();
    }
}
