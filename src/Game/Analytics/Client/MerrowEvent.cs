/*
 * Gates, fills and sends the analytics reports. AppEventInitialize must run first, because reports
 * are dropped until it sets Initialized. Fixed kinds go through Post, which borrows a pooled
 * record, lets the caller fill it and hands it to NetDispatcher, while custom events go to
 * BufferDispatcher together with a map of texts. The state, restored from a setting and replaced
 * by the reply that SpecDispatcher fetches, decides which kinds pass.
 */
using System.Globalization;
using JetBrains.Annotations;

namespace Thornvale.Game.Analytics;

/// <summary>The class of a report. State 2 of the client lets only <see cref="EndOperation"/> through.</summary>
public enum EnumEventState { EndOperation = 0, Operation = 1 }

public enum EnumAdType { rewarded = 0, interstitial = 1 }

/// <summary>The analytics client. It posts fixed kinds of report one by one, and custom events in batches.</summary>
public static class MerrowEvent
{
    /// <summary>
    /// States that HasState knows. With another number, such as 0, it refuses both kinds.
    /// </summary>
    const int Enabled = 1, EndOperationOnly = 2;

    static readonly Setting<int> storedState = new("AnalyticsAppEnabled-1234", Enabled), startCount = new("AnalyticsAppStart-1234", 0);
    static readonly Setting<bool> isDeviceSent = new("AnalyticsDeviceSpecInfo-1234", false);

    /// <summary>
    /// Takes precedence over the login's id in UID; null means no override.
    /// </summary>
    static long? uidOverride;

    static MerrowEvent() => StaticState.ResetBy(ReloadDomain);

    public static string ScreenView { get; internal set; } = "";
    /// <summary>
    /// Values merged into custom events by MerrowEventJson, which writes them before the event's
    /// own, so an own value of the same name wins. Names differing only in case share one entry
    /// here.
    /// </summary>
    public static OrderedDictionary<string, string> DictCustomFixedValue { get; } = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Scratch map, refilled for each custom event.</summary>
    public static OrderedDictionary<string, string> DictCustomValue { get; } = new(StringComparer.OrdinalIgnoreCase);

    public static bool Initialized { get; private set; }
    public static int AppStartCount { get; private set; }
    public static int EventState { get; private set; } = Enabled;
    public static string? Token => MerrowAuth.Token;
    public static long UID => uidOverride ?? MerrowAuth.UID;

    /// <summary>Runs before the first scene. Without an endpoint address the client stays off, so nothing is sent or buffered.</summary>
    public static void AppEventInitialize()
    {
        string address = AnalyticsSettings.Current.BaseUrl;
        // A repeated call ends here, so it neither raises the start count nor subscribes to OnUID
        // twice.
        if (Initialized || address.Length == 0) return;
        if (!WebRequest.IsAllowed(address))
        {
            Log.Warn("Analytics are off: their address must use https, or lie on this machine.");
            return;
        }

        EventState = storedState.Value;
        AppStartCount = ++startCount.Value;
        NetDispatcher.Initialize();
        // Runs up to its first await inside this call, while Initialized is still false. That is
        // why it tests HasState and not Passes.
        _ = Guard.Run("Reporting the device", ReportDeviceSpecInfo);
        Session.Initialize();
        SpecDispatcher.Initialize();
        UIDManager.Initialize();
        Initialized = true;
        // Post drops reports while Initialized is false, so the handler is attached after the flag
        // is set.
        MerrowAuth.OnUID += ReportUserInfo;
    }

    /// <summary>
    /// In state 2, EndOperation passes and Operation does not; in state 1 both pass.
    /// </summary>
    public static bool HasState(EnumEventState kind) =>
        EventState == Enabled || EventState == EndOperationOnly && kind == EnumEventState.EndOperation;

    /// <summary>
    /// Takes effect at once and is stored, so the next run starts with it before the new settings
    /// arrive.
    /// </summary>
    public static void SetState(int state) => storedState.Value = EventState = state;

    /// <summary>Overrides the user id of the login for the rest of the run.</summary>
    public static void SetUID(long uid) => uidOverride = uid;

    public static void SetCustomFixedValue(string? paramName, object? value) => DictParamHelper.Set(paramName, value, DictCustomFixedValue);

    [PublicAPI]
    public static void RemoveCustomFixedValue(string paramName) => DictCustomFixedValue.Remove(paramName);

    [PublicAPI]
    public static void RemoveAllCustomFixedValue() => DictCustomFixedValue.Clear();

    public static void ReportCustom(string eventName, IReadOnlyDictionary<string, object?>? customParams = null)
    {
        // Tested before the scratch map is touched, so a refused event costs no conversion.
        if (!Passes(EnumEventState.Operation)) return;
        DictParamHelper.Assign(customParams, DictCustomValue);
        // The record returns to its pool when this method ends, and the next event refills
        // DictCustomValue. Neither may be relied on after the call.
        using var request = ClassPoolScope<ReqCustom>.Spawn();
        request.Value.event_name = eventName;
        BufferDispatcher.Add(request.Value, DictCustomValue);
    }

    public static void FlushBuffer() => BufferDispatcher.FlushBuffer();

    /// <summary>
    /// Counts as EndOperation, so it still goes out in state 2. Reading the play time also adds the
    /// time since the last reading to the stored total.
    /// </summary>
    public static void ReportProgress(int step, bool isFirstPlay) => Post<ReqProgress>(EnumEventState.EndOperation, request =>
    {
        var values = request.event_params;
        (values.step, values.init) = (step, isFirstPlay);
        (values.is_wifi, values.total_play_time_sec) = (Application.IsOnLocalNetwork, ProgressStepTimeManager.GetTime());
    });

    public static void ReportAdImpression(EnumAdType adType) =>
        Post<ReqAdImpression>(EnumEventState.EndOperation, request => request.event_params.ad_type = EnumHelper.ToEnumString(adType));

    [PublicAPI]
    public static void ReportInAppPurchase(string order_id, string product_id, string currency_code, double currency_price, string receipt) =>
        Post<ReqInappPurchase>(EnumEventState.EndOperation, request =>
        {
            var values = request.event_params;
            (values.order_id, values.product_id, values.receipt) = (order_id, product_id, receipt);
            (values.currency_code, values.currency_price) = (currency_code, StringHelper.ObjectToString(currency_price));
        });

    public static void ReportPlayCount(string? type)
    {
        if (!string.IsNullOrEmpty(type)) Post<ReqPlayCount>(EnumEventState.EndOperation, request => request.event_params.type = type);
    }

    /// <summary>
    /// Counts as Operation, so state 2 holds it back. The uid parameter is the login's own id, even
    /// when SetUID has changed custom_user_id.
    /// </summary>
    public static void ReportLoadingProgress(int step, float cumulativeSuccessResponseTime, int cumulativeSuccessCount, int cumulativeFailCount) =>
        Post<ReqLoadingProgress>(EnumEventState.Operation, request =>
        {
            var values = request.event_params;
            (values.step, values.success_count, values.fail_count) = (step, cumulativeSuccessCount, cumulativeFailCount);
            // Four decimals with a point in any culture: 1.5 becomes "1.5000".
            values.success_response_time = cumulativeSuccessResponseTime.ToString("F4", CultureInfo.InvariantCulture);
            (values.is_wifi, values.uid, values.app_start_count) = (Application.IsOnLocalNetwork, MerrowAuth.UID, AppStartCount);
            (values.uid_first_login, values.device_first_login) = (UIDManager.IsUIDFirstLogin, UIDManager.IsDeviceFirstLogin);
            values.uid_version_first_login = UIDManager.IsUIDVersionFirstLogin;
            values.device_version_first_login = UIDManager.IsDeviceVersionFirstLogin;
        });

    /// <summary>
    /// An id of 0 is not reported. The id received here replaces the one that OnSpawn put into the
    /// record.
    /// </summary>
    static void ReportUserInfo(long uid)
    {
        if (uid == 0) return;
        Post<ReqUserInfo>(EnumEventState.Operation, request =>
            (request.custom_user_id, request.event_params.store_country) = (uid, StoreInfo.GetStoreCountryCode()));
    }

    /// <summary>
    /// Sent until one post succeeds: the flag is set only by the success callback, so a failed
    /// attempt is repeated in the next run. The record is built after the wait because its field
    /// initialisers read the screen size, and it comes from no pool, so OnSpawn is called by hand.
    /// </summary>
    static async GameTask ReportDeviceSpecInfo()
    {
        if (!HasState(EnumEventState.EndOperation) || isDeviceSent.Value) return;
        await Wait.Frames(1); // the window may still be opening
        var request = new DeviceSpecInfo();
        request.OnSpawn();
        NetDispatcher.Post(request, success: static _ => isDeviceSent.Value = true);
    }

    /// <summary>
    /// The fill callback runs at once, and NetDispatcher converts the record before returning, so
    /// the scope may then give it back. A pooled record keeps its earlier parameters, so the
    /// callback must assign each one that can change.
    /// </summary>
    static void Post<T>(EnumEventState kind, Action<T> fill) where T : ReqBase, new()
    {
        if (!Passes(kind)) return;
        using var request = ClassPoolScope<T>.Spawn();
        fill(request.Value);
        NetDispatcher.Post(request.Value);
    }

    static bool Passes(EnumEventState kind) => Initialized && HasState(kind);

    /// <summary>
    /// Puts the static state back to its starting values. The stored settings are left alone.
    /// </summary>
    static void ReloadDomain()
    {
        (ScreenView, Initialized, AppStartCount, EventState, uidOverride) = ("", false, 0, Enabled, null);
        DictCustomFixedValue.Clear();
        DictCustomValue.Clear();
    }
}
