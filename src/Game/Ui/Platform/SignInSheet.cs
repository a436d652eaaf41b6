using Thornvale.Game.Net;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.Platform;

/// <summary>Takes an account code, or makes a new one and shows it once.</summary>
public sealed class SignInSheet : SystemSheet
{
    readonly TaskCompletionSource<string> result = new();

    SceneObject goEnter = null!, goCreated = null!;
    InputField inputCode = null!;
    Label txtDesc = null!, txtCode = null!, txtWarning = null!, txtCopied = null!;

    /// <summary>Yields the user id, or is cancelled when the sheet is closed.</summary>
    public static Task<string> Open()
    {
        var sheet = Present<SignInSheet>(PopupOrder.SystemSheet);
        sheet.txtDesc.TextLocalize(ServerAddress.IsLocal ? "SignIn_Desc_Local" : "SignIn_Desc");
        sheet.inputCode.Focus();
        return sheet.result.Task;
    }

    public void OnClickCreate()
    {
        txtCode.Text = AccountCode.Create();
        goEnter.SetActive(false);
        goCreated.SetActive(true);
    }

    public void OnClickCopy()
    {
        Loop.Current.Keys.Clipboard.Text = txtCode.Text;
        txtCopied.Object.SetActive(true);
    }

    public void OnClickKept() => Finish(AccountCode.ToUserId(txtCode.Text)!);

    public void OnClickSignIn()
    {
        if (AccountCode.ToUserId(inputCode.Text) is { } userId) _ = SignIn(userId);
        else Warn("SignIn_Invalid");
    }

    public void OnTyping() => txtWarning.Object.SetActive(false);

    public override void OnClickClose()
    {
        Dismiss();
        result.TrySetCanceled();
    }

    /// <summary>A login would open an empty game for a code that the server doesn't know, so it is refused here.</summary>
    async GameTask SignIn(string userId)
    {
        var open = Lifetime;
        bool? isKnown = await GameSocialManager.HasAccount(userId);
        if (open.IsOver || isKnown is null) return;
        if (isKnown == true) Finish(userId);
        else Warn("SignIn_Unknown");
    }

    void Warn(string key)
    {
        txtWarning.TextLocalize(key);
        txtWarning.Object.SetActive(true);
    }

    void Finish(string userId)
    {
        Dismiss();
        result.TrySetResult(userId);
    }
}
