using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Thornvale.Game.Analytics;

/// <summary>Fetches the client's settings once a run, also while the client is disabled, so that the endpoint can enable it again.</summary>
public static class SpecDispatcher
{
    public static void Initialize() =>
        _ = NetDispatcher.RequestPost(AnalyticsSettings.Current.SpecUrl, JsonConvert.SerializeObject(new { token = MerrowEvent.Token }), SetSetting, 1);

    public static void SetSetting(string json)
    {
        BufferDispatcher.SetSetting(json);
        Read(json, static reply => MerrowEvent.SetState((int?)reply["enabled"] ?? 1));
    }

    /// <summary>Stops with a warning when the reply is no object or one of its members has the wrong type.</summary>
    internal static void Read(string json, Action<JObject> apply)
    {
        try
        {
            apply(JObject.Parse(json));
        }
        catch (Exception error) when (error is JsonException or FormatException or ArgumentException or OverflowException)
        {
            Log.Warn($"The analytics settings can't be read: {error.Message}");
        }
    }
}
