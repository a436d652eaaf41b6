/*
 * Binds the shared toggle to the auto-battle setting, and tells listeners of a click once the base
 * class has stored and redrawn it.
 */
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Battle;

/// <summary>Toggles automatic skill use and weapon switching.</summary>
public sealed class ButtonAutoBattle() : AutoButton(PlayerSettings.AutoBattle, eContentUnlockKey.SKILL_AUTO, eMissionType.AUTO_ON)
{
    const string ForcedText = "MonsterCardDungeon_Toast_ForceAuto";

    static ButtonAutoBattle() => StaticState.ResetBy(static () => OnAutoUpdated.Clear());

    /// <summary>Raised after the player toggles it.</summary>
    public static Callbacks OnAutoUpdated { get; } = new();

    public static bool IsActive => InGameManager.IsAuto;

    protected override bool IsOn => IsActive;

    public override void OnClickButton()
    {
        // The toast doesn't end the click: the base class still stores the opposite of IsOn.
        if (InGameManager.Battle is { ForcesAuto: true }) PopupManager.ShowToast(ForcedText.Localize());
        base.OnClickButton();
        OnAutoUpdated.Raise();
    }
}
