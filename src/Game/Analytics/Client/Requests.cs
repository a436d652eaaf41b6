/*
 * Defines the records that are serialised to JSON for the endpoint. ReqBase holds the common
 * fields, and ReqBase<TParams> adds an event_params object whose type each kind declares as a
 * nested class. Field initialisers run once, when a record is built, while OnSpawn runs each time
 * one is taken from its pool. The remaining parameters are filled in by MerrowEvent just before
 * posting.
 */
using Newtonsoft.Json;

namespace Thornvale.Game.Analytics;

/// <summary>A record for the analytics endpoint. Field names and their order are the wire format.</summary>
public abstract class ReqBase(string? eventName) : IPool
{
    public string? event_name = eventName;
    public string? token = MerrowEvent.Token;
    public string? device_id = Application.DeviceId;
    public long custom_user_id;
    public string? bundle_id = Application.Identifier;
    public string? app_version = Application.Version;
    public string? platform = "android";

    /// <summary>
    /// Refreshed at each spawn because the user can change while the record lies in its pool.
    /// </summary>
    public virtual void OnSpawn() => custom_user_id = MerrowEvent.UID;
}

public abstract class ReqBase<TParams>(string eventName) : ReqBase(eventName) where TParams : new()
{
    /// <summary>
    /// Json.NET treats members without an order as -1, so 1 puts the parameters after the common
    /// fields. The object lives as long as its record and keeps its values between uses.
    /// </summary>
    [JsonProperty(Order = 1)] public readonly TParams event_params = new();
}

/// <summary>
/// Has no name and no parameters of its own: ReportCustom sets event_name each time, and
/// ConvertJObject creates the event_params object.
/// </summary>
public sealed class ReqCustom() : ReqBase(null);

public sealed class ReqUserInfo() : ReqBase<ReqUserInfo.ParamUserInfo>("user_info")
{
    public sealed class ParamUserInfo
    {
        public string? store_country;
        public int network_code = CarrierInfo.GetNetworkOperator();
    }
}

public sealed class ReqProgress() : ReqBase<ReqProgress.ParamProgress>("progress")
{
    public sealed class ParamProgress
    {
        public int step;
        public bool init;
        public string? device_model = Application.DeviceModel;
        public int network_code = CarrierInfo.GetNetworkOperator();
        public bool is_wifi;
        public int total_play_time_sec;
    }
}

public sealed class ReqAdImpression() : ReqBase<ReqAdImpression.ParamAdImpression>("ad_impression")
{
    public sealed class ParamAdImpression
    {
        public string? ad_type;
    }
}

public sealed class ReqInappPurchase() : ReqBase<ReqInappPurchase.ParamInappPurchase>("inapp_purchase")
{
    public sealed class ParamInappPurchase
    {
        /// <summary>
        /// The price is text too, formatted by ReportInAppPurchase without regard to culture: 4.99
        /// becomes "4.99".
        /// </summary>
        public string? order_id, product_id, currency_code, currency_price, receipt;
    }
}

public sealed class ReqPlayCount() : ReqBase<ReqPlayCount.ParamPlayCount>("play_count")
{
    public sealed class ParamPlayCount
    {
        public string? type;
    }
}

/// <summary>
/// The device model and network code are read when the record is built; ReportLoadingProgress
/// assigns all the other parameters on each use, so nothing is left over from an earlier report.
/// </summary>
public sealed class ReqLoadingProgress() : ReqBase<ReqLoadingProgress.ParamLoadingProgress>("loading_progress")
{
    public sealed class ParamLoadingProgress
    {
        public string? device_model = Application.DeviceModel;
        public int network_code = CarrierInfo.GetNetworkOperator();
        public int step;
        public string? success_response_time;
        public int success_count, fail_count;
        public bool is_wifi;
        public long uid;
        public bool uid_first_login, device_first_login, uid_version_first_login, device_version_first_login;
        public int app_start_count;
    }
}

public sealed class ReqSession() : ReqBase<ReqSession.ParamSession>("session")
{
    public override void OnSpawn()
    {
        base.OnSpawn();
        // The screen is taken at spawn, so each heartbeat names the one shown at that moment.
        event_params.at = MerrowEvent.ScreenView;
    }

    public sealed class ParamSession
    {
        public string? at;
    }
}

/// <summary>
/// All values are read while the object is being built, so it must be created only once the window
/// and its size are available.
/// </summary>
public sealed class DeviceSpecInfo() : ReqBase<DeviceSpecInfo.DevicesInfo>("device_spec_info")
{
    /// <summary>Values that the runtime does not report are empty or "0".</summary>
    public sealed class DevicesInfo
    {
        public string device_model = Application.DeviceModel;
        public string os_version = System.Runtime.InteropServices.RuntimeInformation.OSDescription;
        public string display_width = $"{Loop.Current.App.ScreenSize.Width}";
        public string display_height = $"{Loop.Current.App.ScreenSize.Height}";
        public string dpi = StringHelper.ObjectToString(Loop.Current.Touches.DotsPerInch);
        /// <summary>
        /// The architecture, such as Arm64, and not a model name.
        /// </summary>
        public string cpu_name = $"{System.Runtime.InteropServices.RuntimeInformation.OSArchitecture}";
        public string cpu_core = $"{Environment.ProcessorCount}";
        public string cpu_clock = "0";
        /// <summary>
        /// Bytes shifted to mebibytes: 4294967296 becomes "4096". It is the memory available to the
        /// garbage collector.
        /// </summary>
        public string system_memory = $"{GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20}";
        public string gpu_memory = "0", gpu_name = "", gpu_version = "", gpu_max_texture_size = "0";
        public string language = LanguageHelper.LanguageTo2LetterISOCode();
    }
}
