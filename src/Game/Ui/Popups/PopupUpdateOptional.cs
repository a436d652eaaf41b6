/*
 * Adds a second button text to the three texts of the base class, and shows the store object only
 * if there is a store link. Pending asks PopupManager instead of keeping a flag, so it needs no
 * reset when the popup closes.
 */
namespace Thornvale.Game.Ui.Popups;

/// <summary>Offers an optional update.</summary>
[Popup(ePopupType.UPDATE_OPTIONAL, Order = PopupOrder.Version)]
public sealed class PopupUpdateOptional : VersionPopup
{
    Label txtButton2 = null!;
    SceneObject goStore = null!;

    /// <summary>The player has not answered yet.</summary>
    public static bool Pending => PopupManager.IsOpened(ePopupType.UPDATE_OPTIONAL);

    public override void Show()
    {
        base.Show();
        SetTexts(LanguageManager.GetPopupOptionalUpdateTitle(), LanguageManager.GetPopupOptionalUpdateDesc(),
            LanguageManager.GetPopupOptionalUpdateButton());
        txtButton2.Text = LanguageManager.GetPopupOptionalUpdateButton2();
        goStore.SetActive(HasStore);
    }
}
