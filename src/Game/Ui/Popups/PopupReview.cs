/*
 * Marks the review as written on the click itself, whether a store page opens or only a toast
 * appears, and then requests a save of the profile.
 */
namespace Thornvale.Game.Ui.Popups;

/// <summary>Asks for a store review.</summary>
[Popup(ePopupType.REVIEW)]
public sealed class PopupReview : PopupBase
{
    public void OnClickReview()
    {
        ReviewSystem.HasReviewWrite = true;
        if (Links.Instance.Store.Length > 0) Utils.GoToStore();
        else PopupManager.ShowToast("PopupReview_NoStore".Localize());
        PDManager.RequestSave(eUserData.Profile);
    }
}
