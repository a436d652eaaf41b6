using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.Platform;

/// <summary>Takes an account code, or makes a new one and shows it once.</summary>
public sealed class SignInSheet : SystemSheet
{
    readonly TaskCompletionSource<string> result = new();

    SceneObject goEnter = null!, goCreated = null!;
    InputField inputCode = null!;
    Label txtCode = null!, txtWarning = null!, txtCopied = null!;

    /// <summary>Yields the user id, or is cancelled when the sheet is closed.</summary>
    public static Task<string> Open()
    {
        var sheet = Present<SignInSheet>(PopupOrder.SystemSheet);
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

    public void OnClickKept() => Submit(txtCode.Text);

    public void OnClickSignIn() => Submit(inputCode.Text);

    public void OnTyping() => txtWarning.Object.SetActive(false);

    public override void OnClickClose()
    {
        Dismiss();
        result.TrySetCanceled();
    }

    void Submit(string code)
    {
        if (AccountCode.ToUserId(code) is not { } userId)
        {
            txtWarning.Object.SetActive(true);
            return;
        }
        Dismiss();
        result.TrySetResult(userId);
    }
}
