namespace Thornvale.Game.Ui.Popups;

/// <summary>Base class of the version check's popups. They use built-in texts, because the game data may not be downloaded yet.</summary>
public abstract class VersionPopup : PopupBase
{
    protected Label txtTitle = null!, txtDesc = null!, txtButton = null!;

    protected static bool HasStore => Links.Instance.Store.Length > 0;

    /// <summary>Opens the store page, if there is one, and exits the game.</summary>
    public void OnClickGoToStore()
    {
        if (HasStore) Utils.GoToStore();
        Utils.ExitGame();
    }

    protected void SetTexts(string title, string desc, string button) => (txtTitle.Text, txtDesc.Text, txtButton.Text) = (title, desc, button);
}
