using Thornvale.Game.Net;

namespace Thornvale.Game.Ui.Popups;

/// <summary>The servers are closed. The game stands still until it is left.</summary>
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
