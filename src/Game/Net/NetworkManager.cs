using Thornvale.Game.Analytics;
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Net;

/// <summary>
/// The request queue, with one operation per server call. Requests run one at a time in arrival order and are retried until
/// they are answered, so callers need no network error handling.
/// </summary>
public sealed partial class NetworkManager : GameObjectSingleton<NetworkManager>
{
    /// <summary>Automatic retries per request.</summary>
    public const int AUTO_RETRY_COUNT = 10;

    /// <summary>Seconds.</summary>
    public const int AUTO_RETRY_INTERVAL_SEC = 30;

    /// <summary>Seconds that a call may take.</summary>
    public const double NETWORK_DEFAULT_DEADLINE = 10;

    /// <summary>Seconds between retries while the application is paused, when it may be about to quit.</summary>
    const double QuietInterval = .5;

    static long stamp, stampedAt;

    readonly List<NetworkRequestInfo> requests = [];
    readonly CancellationTokenSource life = new();
    double nextQuietAttempt;

    static NetworkManager() => StaticState.ResetBy(Reset);

    /// <summary>The server time in Unix seconds: the last reply's time stamp plus its age. 0 before the first reply.</summary>
    public static long LastResponseTimeStamp => stamp == 0 ? 0 : stamp + (long)Loop.Current.Clock.GetElapsedTime(stampedAt).TotalSeconds;

    /// <summary>The number of open popups that stop the game clock.</summary>
    public static int NetworkNotFineCount { get; set; }

    /// <summary>The last result of <see cref="CheckNetwork"/>. A failed check leaves it unchanged while the error popup is open.</summary>
    public static bool IsInternetFine { get; private set; }

    /// <summary>The request that runs or is about to.</summary>
    public static NetworkRequestInfo? CurProcessedRequest => Instance is { requests: [var head, ..] } ? head : null;

    protected override bool Valid => base.Valid && Loop.IsRunning;

    /// <summary>A request that blocks input is queued.</summary>
    public static bool IsBlocking => Instance is { } queue && queue.requests.Exists(static request => request.IsLoadingBlock);

    /// <summary>Waits until the request heads the queue. <see cref="DoAndRemoveRequest"/> must follow, or the queue stalls.</summary>
    public GameTask AddAndWaitRequest(NetworkRequestInfo request) =>
        Enqueue(request.Kind == RequestKind.Earning ? IndexOfFirstWaitingSave() : requests.Count, request);

    /// <summary>As <see cref="AddAndWaitRequest"/>, but it runs next, after any waiting earnings.</summary>
    public GameTask AddImmediatelyAndWaitRequest(NetworkRequestInfo request) =>
        Enqueue(Math.Max(Math.Min(1, requests.Count), requests.FindLastIndex(static other => other.Kind == RequestKind.Earning) + 1), request);

    /// <summary>Runs the head of the queue until it is answered.</summary>
    public async GameTask DoAndRemoveRequest(NetworkRequestInfo request)
    {
        try
        {
            request.HasBegun = true;
            request.OnBegin?.Invoke();
            ShowLoading();
            await Wait.Until(static () => CheckNetwork(true), life.Token);
            NetworkPopups.Withdraw();
            request.isProgressing = true;
            request.DoAction();
            await Wait.Until(() => request.IsComplete, life.Token);
        }
        finally
        {
            request.isProgressing = false;
            requests.Remove(request);
            NetworkPopups.Withdraw();
            HideLoading();
        }
    }

    public static void ShowLoading()
    {
        CheckLoadingPopupBlock();
        PopupManager.ShowLoading(PopupLoading.LOADING_DIMMED_DURATION);
    }

    public static void HideLoading()
    {
        CheckLoadingPopupBlock();
        PopupManager.HideLoading();
    }

    public static void CheckLoadingPopupBlock() =>
        PopupManager.SetLoadingBlock(GuildSystem.IsLoading || IsBlocking);

    /// <summary>Whether the machine is online.</summary>
    /// <param name="openPopup">Shows the error popup if it is offline.</param>
    public static bool CheckNetwork(bool openPopup)
    {
        if (!IRVManager.IsNetworkErrorOrOffline) return IsInternetFine = true;
        if (PopupNetworkError.IsOpening) return false;

        if (openPopup)
        {
            NetworkPopups.OfferRetry("CODE : NO_INTERNET", static () => CheckNetwork(true));
            LogManager.INTERNET_REACH_FAIL();
        }
        return IsInternetFine = false;
    }

    /// <summary>Overwrites the local balances with the server's.</summary>
    public void UpdateHardCurrency(HardCurrency? hardCurrency)
    {
        if (hardCurrency is null || !PDManager.IsInitialized) return;
        var own = PDManager.Data.Currency;
        own.UpdateGemAmount(hardCurrency.Jewel);
        own.UpdateCostumeTicketAmount(hardCurrency.TicketCostume);
        own.UpdateFreeCoinAmount(hardCurrency.FreeCoin);
        own.UpdateCardStoneAmount(hardCurrency.CardStone);
        own.UpdateMartialCoinAmount(hardCurrency.MartialArtsCoin);
        own.UpdateEventCurrency1Amount(hardCurrency.EventCurrencyA);
        own.UpdateEventCurrency2Amount(hardCurrency.EventCurrencyB);
        own.UpdateGuildCoinAmount(hardCurrency.GuildCoin);
        own.UpdateRaidCoinAmount(hardCurrency.RaidCoin);
        ProductUnlockSystem.CheckKey(eProductUnlockKey.POUCH_MONEY_1, false);
        ProductUnlockSystem.CheckKey(eProductUnlockKey.POUCH_MONEY_2, false);
        ProductUnlockSystem.CheckKey(eProductUnlockKey.POUCH_MONEY_3, false);
    }

    protected override void Created()
    {
        base.Created();
        Loop.Current.App.StayAwakeWhile(() => requests.Count > 0);
    }

    protected override void Update()
    {
        if (requests is [{ isProgressing: true, IsComplete: false, IsRunning: false } unanswered, ..]) RetryOrEnd(unanswered);

        bool isFine = !PopupNetworkError.IsOpening && NetworkNotFineCount <= 0
            && !requests.Exists(static request => request is { isProgressing: true, IsRetried: true });
        if (isFine != TimeManager.IsNetworkFine) TimeManager.SetNetworkState(isFine);
    }

    /// <summary>
    /// The guild's calls and the store share the loading popup with the queue, and each closes it when done. Without this a second tap
    /// could claim a reward again while the first claim is under way.
    /// </summary>
    protected override void LateUpdate()
    {
        if ((IsBlocking || GuildSystem.IsLoading) && !PopupManager.IsOpened(ePopupType.LOADING)) ShowLoading();
    }

    protected override void Destroyed()
    {
        life.Cancel();
        base.Destroyed();
    }

    int IndexOfFirstWaitingSave() =>
        requests.FindIndex(static request => request is { Kind: RequestKind.Save, HasBegun: false }) is >= 0 and var index ? index : requests.Count;

    async GameTask Enqueue(int place, NetworkRequestInfo request)
    {
        requests.Insert(place, request);
        CheckLoadingPopupBlock();
        await Wait.Until(() => requests[0] == request, life.Token);
    }

    /// <summary>Handles an attempt that ended without a reply.</summary>
    void RetryOrEnd(NetworkRequestInfo request)
    {
        var app = Loop.Current.App;
        if (request.RetryDetail is null)
        {
            // No retry is offered. A stopped request stays queued until the game quits; any other would block the queue forever.
            if (!request.IsStopped || app.IsQuitting) request.Abandon();
        }
        else if (app.IsPaused)
        {
            if (Time.RealTotal < nextQuietAttempt) return;
            nextQuietAttempt = Time.RealTotal + QuietInterval;
            request.DoAction();
        }
        else if (!request.IsRetried) request.Retry();
        else NetworkPopups.OfferRetry(request);
    }

    static void Reset()
    {
        stamp = stampedAt = 0;
        NetworkNotFineCount = PostCount = 0;
        IsInternetFine = false;
    }
}
