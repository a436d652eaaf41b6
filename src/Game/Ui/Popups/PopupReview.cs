namespace Thornvale.Game.Ui.Popups;

/// <summary>Asks for a store review.</summary>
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
