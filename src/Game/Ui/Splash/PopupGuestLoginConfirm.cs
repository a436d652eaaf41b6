/*
 * Asks one question and passes the answer to OnResultEvent; confirm, cancel and close all end in
 * Answer. Call HideCancel after Show, which turns the cancel button on again.
 */
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.Splash;

/// <summary>Asks the player to confirm a guest login.</summary>
[Popup(ePopupType.GUEST_LOGIN_CONFIRM)]
public sealed class PopupGuestLoginConfirm : PopupBase
{
    Label textMessage = null!;
    SceneObject goCancelButton = null!;

    /// <summary>Called once after the closing animation; true if the player confirmed.</summary>
    public Action<bool>? OnResultEvent { get; set; }

    public override void Show()
    {
        base.Show();
        goCancelButton.SetActive(true);
    }

    public void SetMessage(string text) => textMessage.Text = text;

    public void HideCancel() => goCancelButton.SetActive(false);

    public void OnClickConfirm() => Answer(true);

    public void OnClickCancel() => Answer(false);

    public override void OnClickClose() => OnClickCancel();

    void Answer(bool isConfirmed)
    {
        // Ignores taps once the popup is no longer open.
        if (!IsOpen) return;
        SoundManager.PlayClick();
        // The override here would lead back into Answer, hence the base call.
        base.OnClickClose();
        Tweens.Call(duration, () => OnResultEvent?.Invoke(isConfirmed));
    }
}
