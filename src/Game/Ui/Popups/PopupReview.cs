namespace Thornvale.Game.Ui.Popups;

/// <summary>Asks for a few words in the store.</summary>
[Popup(ePopupType.REVIEW)]
public sealed class PopupReview : PopupBase
{
    public void OnClickReview()
    {
        ReviewSystem.HasReviewWrite = true;
        Utils.GoToStore();
        PDManager.RequestSave(eUserData.Profile);
    }
}
