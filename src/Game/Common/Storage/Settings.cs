using Newtonsoft.Json;

namespace Thornvale.Game.Common;

/// <summary>What a deployment decides: addresses, tokens, switches. Each lies in content/settings under its name.</summary>
public static class Settings
{
    /// <summary>None when there is no such file.</summary>
    public static T? Load<T>(string name) where T : class
    {
        var content = Loop.Current.Content;
        string file = $"settings/{name}.json";
        return content.Has(file) ? JsonConvert.DeserializeObject<T>(content.ReadText(file)) : null;
    }
}
