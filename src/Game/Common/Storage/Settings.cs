using Newtonsoft.Json;

namespace Thornvale.Game.Common;

/// <summary>Loads deployment settings (addresses, tokens, switches) from content/settings.</summary>
public static class Settings
{
    /// <summary>Returns null if there is no such file.</summary>
    public static T? Load<T>(string name) where T : class
    {
        var content = Loop.Current.Content;
        string file = $"settings/{name}.json";
        return content.Has(file) ? JsonConvert.DeserializeObject<T>(content.ReadText(file)) : null;
    }
}
