namespace Thornvale.Game.Data.Tables;

public static class LocalizeExtention
{
    /// <summary>The text of a key as it is shown; the key itself if it has none.</summary>
    public static string Localize(this string key)
    {
        string text = SpecCall.GetLocalizeText(key);
        return text.Length == 0 ? key : text.Replace("\\n", "\n");
    }

    /// <inheritdoc cref="Localize(string)"/>
    /// <param name="args">Take the places {0}, {1}, ...</param>
    public static string Localize(this string key, params object?[] args) => string.Format(key.Localize(), args);
}
