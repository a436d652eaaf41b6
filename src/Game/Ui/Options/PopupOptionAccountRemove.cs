/*
 * Guards account deletion behind typing the user's number, with CheckUID switching the confirm
 * button's look and OnClickConfirm testing the input again.
 */
using Thornvale.Game.App;
using Thornvale.Game.Net;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Options;

/// <summary>Deletes the account once the player has typed its number.</summary>
public sealed class PopupOptionAccountRemove : SubPanel
{
    InputField inputField = null!;
    SceneObject buttonOn = null!, buttonOff = null!;
    Label txtDesc = null!;

    /// <summary>
    /// Empty text, letters and numbers too large for an int fail to parse and count as a mismatch.
    /// Spaces around the right number are accepted.
    /// </summary>
    bool IsChecked => int.TryParse(inputField.Text, out int typed) && typed == GrpcManager.GetUserUid();

    public void Show()
    {
        Open();
        txtDesc.TextLocalize("PopupOption_AccountRemove_Desc", GrpcManager.GetUserUid());
        inputField.SetQuietly("");
        CheckUID();
    }

    public void CheckUID()
    {
        buttonOn.SetActive(IsChecked);
        buttonOff.SetActive(!IsChecked);
    }

    public void OnClickConfirm()
    {
        if (!IsChecked)
        {
            PopupManager.ShowToast("PopupOption_AccountRemove_Mismatch".Localize());
            return;
        }
        Hide();
        _ = LogInManager.DeleteAccount();
    }
}
