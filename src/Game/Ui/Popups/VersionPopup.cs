namespace Thornvale.Game.Ui.Popups;

/// <summary>What the check of the version has to say. Its texts lie on the device, since nothing may have been downloaded yet.</summary>
public abstract class VersionPopup : PopupBase
{
    protected Label txtTitle = null!, txtDesc = null!, txtButton = null!;

    protected static bool HasStore => Links.Instance.Store.Length > 0;

    /// <summary>Without a store page all that is left is to leave.</summary>
    public void OnClickGoToStore()
    {
        if (HasStore) Utils.GoToStore();
        Utils.ExitGame();
    }

    protected void SetTexts(string title, string desc, string button) => (txtTitle.Text, txtDesc.Text, txtButton.Text) = (title, desc, button);
}
