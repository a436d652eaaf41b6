namespace Thornvale.Game.Ui.Popups;

/// <summary>Reports a network or server error, with one button to retry, confirm or exit.</summary>
[Popup(ePopupType.NETWORK_ERROR, Order = PopupOrder.NetworkError)]
public sealed class PopupNetworkError : PopupBase
{
    Label txtTitle = null!, txtDesc = null!, txtDescDetail = null!, txtButton = null!, txtRetry = null!;
    Action? _buttonCallback;

    /// <summary>False as soon as it begins to close: the next attempt may fail before it is gone, and must be able to open it again.</summary>
    public static bool IsOpening => PopupManager.IsOpened(ePopupType.NETWORK_ERROR);

    public override void Show()
    {
        base.Show();
        StopAllRoutines();
        txtTitle.Text = LanguageManager.GetPopupNetworkErrorTitle();
        txtDesc.Text = LanguageManager.GetPopupNetworkErrorDesc();
        txtRetry.Text = txtDescDetail.Text = "";
        SetButtonTextExit();
        _buttonCallback = null;
    }

    public override void Hide()
    {
        StopAllRoutines();
        base.Hide();
    }

    /// <summary>For a server that answers but can't use its storage, where checking the network wouldn't help.</summary>
    public void SetServerFailure() => (txtTitle.Text, txtDesc.Text) = (LanguageManager.GetServerFailureTitle(), LanguageManager.GetServerFailureDesc());

    public void SetDetailedDesc(string str) => txtDescDetail.Text = str;
    public void SetButtonTextRetry() => txtButton.Text = LanguageManager.GetPopupNetworkErrorButtonRetry();
    public void SetButtonTextConfirm() => txtButton.Text = LanguageManager.GetPopupNetworkErrorButtonConfirm();
    public void SetButtonTextExit() => txtButton.Text = LanguageManager.GetPopupNetworkErrorButtonExit();
    public void SetButtonCallback(Action action) => _buttonCallback = action;

    /// <summary>Presses the button automatically after the given number of seconds.</summary>
    public void SetRetryTimer(int timeSec, int curAutoRetryCount, int totalAutoRetryCount) =>
        StartRoutine(CountDown(timeSec, totalAutoRetryCount == 0 ? "" : $"({curAutoRetryCount}/{totalAutoRetryCount})"), nameof(CountDown));

    public void SetRetryFail(int totalAutoRetryCount) => txtRetry.Text = LanguageManager.GetPopupNetworkErrorRetryFail(totalAutoRetryCount);

    public void OnClickCheckNetwork()
    {
        OnClickClose();
        _buttonCallback?.Invoke();
    }

    IEnumerator<Pause> CountDown(int seconds, string countText)
    {
        for (; seconds > 0; seconds--)
        {
            txtRetry.Text = LanguageManager.GetPopupNetworkErrorRetryAfterSecond(seconds, countText);
            yield return Pause.RealSeconds(1);
        }
        txtRetry.Text = "";
        OnClickCheckNetwork();
    }
}
