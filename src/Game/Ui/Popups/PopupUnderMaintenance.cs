/*
 * Fills the texts of the base class with the maintenance messages and raises NetworkNotFineCount
 * on each Show. This class does not lower the count again, as its own button exits the game.
 */
using Thornvale.Game.Net;

namespace Thornvale.Game.Ui.Popups;

/// <summary>Reports server maintenance and pauses the game until the player exits.</summary>
[Popup(ePopupType.UNDER_MAINTENANCE, Order = PopupOrder.Version)]
public sealed class PopupUnderMaintenance : VersionPopup
{
    public override void Show()
    {
        base.Show();
        SetTexts(LanguageManager.GetPopupUnderMaintenanceTitle(), LanguageManager.GetPopupUnderMaintenanceDesc(),
            LanguageManager.GetPopupUnderMaintenanceButton());
        NetworkManager.NetworkNotFineCount++;
    }

    public void OnClickExitGame() => Utils.ExitGame();
}
