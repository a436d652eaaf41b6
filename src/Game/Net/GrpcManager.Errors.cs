/*
 * Turns the status of a failed call into a popup, a toast, a log entry or silence.
 * CheckGameException decides between the reply and the failure path, where
 * HandleGameCommonException completes the callback for game error codes only.
 * HandleServerException and HandleGrpcException cover platform and transport statuses. They act on
 * the queue through NetworkManager.CurProcessedRequest: RetryDetail asks for a repeat and
 * IsStopped ends the processing, so these flags must be set while the failed request is still the
 * current one.
 */
using Google.Protobuf;
using Grpc.Core;
using Thornvale.Game.Analytics;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Net;

/// <content>What the player sees when a call fails, by its status.</content>
public sealed partial class GrpcManager
{
    /// <summary>Support staff are editing the account. The protocol has no name for this status.</summary>
    const int IsEditing = 521;

    /// <summary>Unnamed statuses of a failed call that the player only has to confirm.</summary>
    const int FirstNotice = 600, LastNotice = 602;

    /// <summary>Passes the reply, or null for a game error code, to the callback.</summary>
    /// <returns>Whether the call succeeded.</returns>
    bool CheckGameException(Action<IMessage?>? onComplete, IMessage response, CommonResponseData commonResponse)
    {
        // A platform status also returns false, but without running the callback, so callers
        // cannot rely on the callback to learn of every failure.
        if (!CheckException(commonResponse)) return HandleGameCommonException(commonResponse.StatusCode, onComplete);
        onComplete?.Invoke(response);
        return true;
    }

    /// <summary>Handles platform statuses (login, account, service). Game error codes are ignored here.</summary>
    protected override void HandleServerException(CommonResponseData response)
    {
        // Cases that return skip the report at the end, and cases that break reach it. A banned
        // account is thus shown but not logged, while a duplicated login is both.
        int code = response.StatusCode;
        string detail = NetworkPopups.DetailOf(code);
        switch (code)
        {
            case IsEditing:
                ShowFatalError("Popup_User_Is_Editing_Title".Localize(), "Popup_User_Is_Editing_Desc".Localize(), eCommonPopupKenType.NORMAL);
                return;
            case (int)UniversalResponseCode.Banned:
                ShowFatalError(LanguageManager.GetPopupBanTitle(), LanguageManager.GetPopupBanDesc(), eCommonPopupKenType.SAD);
                return;
            case (int)UniversalResponseCode.AuthNoLoginHistory:
                ShowFatalError("Popup_User_Is_Editing_518_Title".Localize(), "Popup_User_Is_Editing_518_Desc".Localize(), eCommonPopupKenType.NORMAL);
                return;
            // Passed over entirely: no popup, no report and no stop of the queue.
            case (int)UniversalResponseCode.InvalidUid:
                return;
            case (int)UniversalResponseCode.AuthDuplicatedLogin:
                ShowFatalError(LanguageManager.GetPopupNetworkErrorTitle(), LanguageManager.GetDuplicatedLogin(), eCommonPopupKenType.SAD,
                    LanguageManager.GetPopupDuplicatedLoginButtonExit(), Utils.ExitGame);
                break;
            case 300 or 301 or 302 or 400 or 404 or 500 or 502 or 503 or 505 or 509 or 512:
                ShowNetworkErrorPopupWithRetry(detail);
                break;
            // Status 601, for example, shows a popup to close and is reported, but the request is
            // neither retried nor stopped.
            case >= FirstNotice and <= LastNotice:
                ShowNetworkErrorPopupWithClose(detail);
                break;
            default:
                // Codes outside UniversalResponseCode are left to HandleGameCommonException. A
                // named status without a case of its own ends in the exit popup.
                if (!Enum.IsDefined((UniversalResponseCode)code)) return;
                ShowNetworkErrorPopupWithExit(detail);
                break;
        }
        Report("server", code.ToString());
    }

    protected override void HandleGrpcException(int statusCode, string message)
    {
        // Status 14 is logged by its name, Unavailable, and shown as "CODE : G14".
        Report("grpc", ((StatusCode)statusCode).ToString());
        ShowNetworkErrorPopupWithRetry($"CODE : G{statusCode}");
    }

    /// <summary>Completes a call that ended with a game error code. Only a few codes show a message.</summary>
    static bool HandleGameCommonException(int statusCode, Action<IMessage?>? onComplete)
    {
        if (!IsGameCommonExceptionCode(statusCode)) return false;

        // Null tells the caller that the request is over without a reply. It runs before any toast
        // appears.
        onComplete?.Invoke(null);
        switch ((GameErrorCodes)statusCode)
        {
            // Expected refusals, which get neither a toast nor a report here.
            case GameErrorCodes.SetUserpostFailed or GameErrorCodes.NotEnoughJewel or GameErrorCodes.SetUserNicknameDuplicated:
                break;
            case GameErrorCodes.InvalidCoupon:
                PopupManager.ShowToast("PopupOption_Coupon_Toast_INVALID_COUPON".Localize());
                break;
            case GameErrorCodes.AlreadyCouponRewarded:
                PopupManager.ShowToast("PopupOption_Coupon_Toast_ALREADY_COUPON_REWARDED".Localize());
                break;
            case GameErrorCodes.InvalidCouponDate:
                PopupManager.ShowToast("PopupOption_Coupon_Toast_COUPON_INVALID_DATE".Localize());
                break;
            default:
                // A number that GameErrorCodes does not define still completes the callback, but
                // is not reported.
                if (Enum.IsDefined((GameErrorCodes)statusCode)) Report("contents", statusCode.ToString());
                break;
        }
        return false;
    }

    /// <summary>
    /// Game codes are found by exclusion, because unknown ones must count too. Since "and" binds
    /// tighter than "or", the pattern rules out 521 and the range 600 to 602; the enum checks then
    /// rule out platform and gRPC statuses such as 14.
    /// </summary>
    static bool IsGameCommonExceptionCode(int statusCode) =>
        statusCode is not (IsEditing or >= FirstNotice and <= LastNotice)
        && !Enum.IsDefined((UniversalResponseCode)statusCode) && !Enum.IsDefined((StatusCode)statusCode);

    /// <summary>
    /// The last argument is the text "True" while the client is online and "False" otherwise.
    /// </summary>
    static void Report(string category, string code) =>
        LogManager.SERVER_EXCEPTION(category, code, (!IRVManager.IsNetworkErrorOrOffline).ToString());

    /// <summary>Marks the running request for a retry. The queue retries once silently and then shows the popup.</summary>
    static void ShowNetworkErrorPopupWithRetry(string detailDesc)
    {
        // Without a current request there is nothing to repeat, so the player is offered the exit
        // instead.
        if (NetworkManager.CurProcessedRequest is { } request) request.RetryDetail = detailDesc;
        else ShowNetworkErrorPopupWithExit(detailDesc);
    }

    static void ShowNetworkErrorPopupWithClose(string detailDesc) => NetworkPopups.Tell(detailDesc);

    static void ShowNetworkErrorPopupWithExit(string detailDesc)
    {
        StopQueue();
        NetworkPopups.OfferExit(detailDesc);
    }

    /// <summary>
    /// Without a button text the label of the ban popup is used. Only the duplicated login passes
    /// its own label and action.
    /// </summary>
    static void ShowFatalError(string title, string text, eCommonPopupKenType look, string? button = null, Action? escapeAction = null)
    {
        StopQueue();
        NetworkPopups.ShowFatalError(title, text, look, button ?? LanguageManager.GetPopupBanButton(), escapeAction);
    }

    /// <summary>
    /// Does nothing when no request is being processed.
    /// </summary>
    static void StopQueue()
    {
        if (NetworkManager.CurProcessedRequest is { } request) request.IsStopped = true;
    }
}
