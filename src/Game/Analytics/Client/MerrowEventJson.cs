using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Thornvale.Game.Analytics;

/// <summary>Turns records into the endpoint's JSON.</summary>
public static class MerrowEventJson
{
    const string ParamsMember = "event_params";

    /// <summary>Without custom values this is a single record, in which a missing text is written as "".</summary>
    public static string ConvertJson(ReqBase paramsJson, IReadOnlyDictionary<string, string>? customParams = null)
    {
        if (customParams is not null) return ConvertJObject(paramsJson, customParams).ToString(Formatting.None);

        var json = JObject.FromObject(paramsJson);
        foreach (var member in json.Descendants().OfType<JValue>().Where(static member => member.Value is null)) member.Value = "";
        return json.ToString(Formatting.None);
    }

    /// <summary>A custom event: the fixed values first, then the custom ones. A missing text stays null.</summary>
    public static JObject ConvertJObject(ReqBase paramsJson, IReadOnlyDictionary<string, string> customParams)
    {
        var json = JObject.FromObject(paramsJson);
        var values = json[ParamsMember] ??= new JObject();
        foreach (var (name, value) in MerrowEvent.DictCustomFixedValue.Concat(customParams)) values[name] = value;
        return json;
    }
}
