using Thornvale.GameData.Tables;

namespace Thornvale.Game.Data.Tables;

public static class LocalizeExtention
{
    /// <summary>The text of a key as it is shown; the key itself if it has none, which is logged as an error.</summary>
    public static string Localize(this string key)
    {
        string text = SpecCall.GetLocalizeText(key);
        if (text.Length > 0) return text.Replace("\\n", "\n");

        SpecDataManager.Instance?.ReportMissingText(key);
        return key;
    }

    /// <inheritdoc cref="Localize(string)"/>
    /// <param name="args">The values for {0}, {1} and so on.</param>
    public static string Localize(this string key, params object?[] args) => string.Format(key.Localize(), args);

    /// <summary>A place in a ranking, such as "2nd".</summary>
    /// <param name="size">If set, the font size of whatever stands beside the number.</param>
    public static string RankText(this int rank, int size = 0)
    {
        string number = $"{rank}";
        if (rank == 0) return number;
        string text = $"Common_Rank_{rank.ToOrdinalNumbers()[^2..]}".Localize(number);
        int start = text.IndexOf(number, StringComparison.Ordinal);
        return size == 0 ? text : Sized(text[..start]) + number + Sized(text[(start + number.Length)..]);

        string Sized(string part) => part.Length == 0 ? "" : $"<size={size}>{part}</size>";
    }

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
