using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Net;

/// <summary>The popups for network and server errors.</summary>
static class NetworkPopups
{
    static bool isAskingToRetry;

    /// <summary>The detail line for a status that the server has answered with.</summary>
    public static string DetailOf(int status) => $"CODE : E{status}";

    /// <summary>The popup presses its button when the countdown ends.</summary>
    public static void OfferRetry(string detail, Action retry, int left = 0, int total = 0)
    {
        if (AskToRetry(detail, retry) is not { } popup) return;
        popup.SetRetryTimer(NetworkManager.AUTO_RETRY_INTERVAL_SEC, left, total);
    }

    public static void OfferRetry(NetworkRequestInfo request)
    {
        if (request.CanRetry()) OfferRetry(request.RetryDetail!, request.Retry, request.CurAutoRetryCount, request.TotalAutoRetryCount);
        else if (AskToRetry(request.RetryDetail!, request.Retry) is { } popup && request.IsRetryableRequest)
            popup.SetRetryFail(request.TotalAutoRetryCount);
    }

    /// <summary>Closes the retry popup once there is nothing left to retry.</summary>
    public static void Withdraw()
    {
        if (isAskingToRetry && PopupNetworkError.IsOpening) PopupManager.Hide(ePopupType.NETWORK_ERROR);
    }

    /// <summary>Replaces any open error popup, because the queue has stopped and would not report the error again.</summary>
    public static void OfferExit(string detail)
    {
        if (PopupNetworkError.IsOpening) PopupManager.Hide(ePopupType.NETWORK_ERROR);
        if (Open(detail) is not { } popup) return;
        popup.SetButtonTextExit();
        popup.SetButtonCallback(Utils.ExitGame);
    }

    /// <summary>The button only closes it.</summary>
    public static void Tell(string detail) => Open(detail)?.SetButtonTextConfirm();

    /// <summary>Pauses the game and shows a popup whose only button exits it.</summary>
    /// <param name="escapeAction">What the back key does. By default it does nothing.</param>
    public static void ShowFatalError(string title, string text, eCommonPopupKenType look, string button, Action? escapeAction = null)
    {
        PopupManager.Show(ePopupType.COMMON);
        PopupManager.GetPopup<PopupCommon>()?.SetData(true, title, text, look,
            (true, button, Utils.ExitGame), (false, "", null), escapeAction);
    }

    static PopupNetworkError? AskToRetry(string detail, Action retry)
    {
        if (Open(detail) is not { } popup) return null;
        isAskingToRetry = true;
        popup.SetButtonTextRetry();
        popup.SetButtonCallback(retry);
        return popup;
    }

    /// <returns>Null if an error popup is already open.</returns>
    static PopupNetworkError? Open(string detail)
    {
        if (PopupNetworkError.IsOpening) return null;
        isAskingToRetry = false;
        PopupManager.Show(ePopupType.NETWORK_ERROR);
        var popup = PopupManager.GetPopup<PopupNetworkError>();
        popup?.SetDetailedDesc(detail);
        if (detail == DetailOf((int)UniversalResponseCode.Fail)) popup?.SetServerFailure();
        return popup;
    }
}
