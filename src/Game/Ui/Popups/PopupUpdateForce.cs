using Thornvale.Game.Net;

namespace Thornvale.Game.Ui.Popups;

/// <summary>This version is too old to go on. The game stands still until it is left.</summary>
[Popup(ePopupType.UPDATE_FORCE, Order = PopupOrder.Version)]
public sealed class PopupUpdateForce : VersionPopup
{
    public override void Show()
    {
        base.Show();
        SetTexts(LanguageManager.GetPopupForceUpdateTitle(), LanguageManager.GetPopupForceUpdateDesc(),
            HasStore ? LanguageManager.GetPopupForceUpdateButton() : LanguageManager.GetPopupNetworkErrorButtonExit());
        NetworkManager.NetworkNotFineCount++;
    }
}
