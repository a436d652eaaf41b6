/*
 * Sends the typed credentials to LogInManager, closing on success and showing a warning on
 * refusal. Show empties the ID and the warning, and typing clears the warning of the last attempt.
 */
using Thornvale.Game.App;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.Splash;

/// <summary>The login for inspection accounts. The server checks the credentials.</summary>
[Popup(ePopupType.ADMIN_LOGIN)]
public sealed class PopupAdminLogin : PopupBase
{
    InputField inputFieldId = null!, inputFieldPw = null!;
    Label txtWarning = null!;

    public override void Show()
    {
        base.Show();
        inputFieldId.Text = txtWarning.Text = "";
        inputFieldId.Focus();
    }

    public void OnTyping() => txtWarning.Text = "";

    public void CheckIdAndPw() => _ = AdminLogin();

    protected override void Disabled()
    {
        // Done on disabling, so the password is gone however the popup was closed.
        inputFieldPw.Text = "";
        base.Disabled();
    }

    async GameTask AdminLogin()
    {
        SoundManager.PlayClick();
        PopupManager.ShowHardLoading();
        try
        {
            if (await LogInManager.LoginAdmin(inputFieldId.Text, inputFieldPw.Text)) OnClickClose();
            else txtWarning.Text = "PopupAdminLogin_Warning_Invalid_Auth".Localize();
        }
        finally
        {
            // Lifts the loading cover even if the login throws.
            PopupManager.HideHardLoading();
        }
    }
}
