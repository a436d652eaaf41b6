using Thornvale.Game.Net;

namespace Thornvale.Game.Ui.Popups;

/// <summary>Demands an update and pauses the game until the player exits.</summary>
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
