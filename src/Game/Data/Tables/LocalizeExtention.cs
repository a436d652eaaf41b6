using Thornvale.GameData.Tables;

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
    /// <param name="args">The values for {0}, {1} and so on.</param>
    public static string Localize(this string key, params object?[] args) => string.Format(key.Localize(), args);

    /// <summary>What follows the number of a rank: the "nd" of "2nd". Empty for 0.</summary>
    public static string RankSuffix(this int rank) => rank == 0 ? "" : $"Common_RankSuffix_{rank.ToOrdinalNumbers()[^2..]}".Localize();

    /// <summary>A guild description, introduction or chat line as it is shown. What a player wrote is returned unchanged.</summary>
    public static string LocalizeBotPhrase(this string? stored) =>
        BotPhrase.Parse(stored ?? "") is { } phrase && SpecCall.HasLocalizeKey(phrase.Key) ? phrase.Key.Localize(phrase.Argument) : stored ?? "";

    /// <summary>Sets a label to a key's text and keeps it current when the language changes. An empty key clears the label.</summary>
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
