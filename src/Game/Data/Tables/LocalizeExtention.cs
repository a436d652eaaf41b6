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

    /// <summary>Gives a label the text of a key, also after the language has changed. No key empties it.</summary>
    public static void TextLocalize(this Label? txt, string? key, params object?[] args)
    {
        if (txt == null) return;
        if (!string.IsNullOrEmpty(key)) LanguageManager.AddTextLocalizeInfo(new TextLocalizeInfo(txt, key, args));
        else
        {
            LanguageManager.RemoveTextLocalizeInfo(txt);
            txt.Text = "";
        }
    }
}
