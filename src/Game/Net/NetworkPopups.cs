using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Net;

/// <summary>What the player reads of trouble with the servers, and the way out that he has.</summary>
static class NetworkPopups
{
    static bool isAskingToRetry;

    /// <summary>The detail line for a status that the server has answered with.</summary>
    public static string DetailOf(int status) => $"CODE : E{status}";

    /// <summary>Presses the button by itself after a while.</summary>
    public static void OfferRetry(string detail, Action retry, int left = 0, int total = 0)
    {
        if (AskToRetry(detail, retry) is not { } popup) return;
        popup.SetRetryTimer(NetworkManager.AUTO_RETRY_INTERVAL_SEC, left, total);
    }

    public static void OfferRetry(NetworkRequestInfo request)
    {
        if (request.CanRetry()) OfferRetry(request.Trouble!, request.Retry, request.CurAutoRetryCount, request.TotalAutoRetryCount);
        else if (AskToRetry(request.Trouble!, request.Retry) is { } popup && request.IsRetryableRequest) popup.SetRetryFail(request.TotalAutoRetryCount);
    }

    /// <summary>Closes the question whether to try again when there is nothing left to try.</summary>
    public static void Withdraw()
    {
        if (isAskingToRetry && PopupNetworkError.IsOpening) PopupManager.Hide(ePopupType.NETWORK_ERROR);
    }

    /// <summary>Takes the place of any other question: the queue has stopped, and nobody would ask again.</summary>
    public static void OfferExit(string detail)
    {
        if (PopupNetworkError.IsOpening) PopupManager.Hide(ePopupType.NETWORK_ERROR);
        if (Open(detail) is not { } popup) return;
        popup.SetButtonTextExit();
        popup.SetButtonCallback(Utils.ExitGame);
    }

    /// <summary>The button only closes it.</summary>
    public static void Tell(string detail) => Open(detail)?.SetButtonTextConfirm();

    /// <summary>Stops the game; its only button ends it.</summary>
    public static void ShowLastWord(string title, string text, eCommonPopupKenType look, string button)
    {
        PopupManager.Show(ePopupType.COMMON);
        PopupManager.GetPopup<PopupCommon>()?.SetData(true, title, text, look,
            (true, button, Utils.ExitGame), (false, "", null), null);
    }

    static PopupNetworkError? AskToRetry(string detail, Action retry)
    {
        if (Open(detail) is not { } popup) return null;
        isAskingToRetry = true;
        popup.SetButtonTextRetry();
        popup.SetButtonCallback(retry);
        return popup;
    }

    /// <returns>None while one is open: its player has not answered yet.</returns>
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
