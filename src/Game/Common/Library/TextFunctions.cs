using System.Text;
using System.Text.RegularExpressions;
using JetBrains.Annotations;

namespace Thornvale.Game.Common;

public static class TechUtility
{
    [PublicAPI]
    public static string CombineUrl(string uri1, string uri2) => AuthConvert.CombineUri(uri1, uri2);

    /// <summary>The text between the first <paramref name="prev"/> and the first <paramref name="next"/>, if they stand in that order.</summary>
    [PublicAPI]
    public static bool TryGetBetweenString(string total, string prev, string next, out string result)
    {
        int opening = total.IndexOf(prev, StringComparison.Ordinal), closing = total.IndexOf(next, StringComparison.Ordinal);
        bool isFound = opening >= 0 && closing > opening && closing >= opening + prev.Length;
        result = isFound ? total[(opening + prev.Length)..closing] : "";
        return isFound;
    }
}

public static class LibUtils
{
    /// <summary>Those of the game's languages, and digits.</summary>
    const string Letters = "a-zA-Z0-9À-ÖØ-öø-ÿЁА-яё가-힇ぁ-ゔァ-ヴー々〆〤一-龥";

    public static int GetStringByte(string text) => Encoding.UTF8.GetByteCount(text);

    /// <summary>Spaces and signs count as special, except those in <paramref name="exceptString"/>.</summary>
    public static bool IsMatchSpecialCharacter(string text, string? exceptString) =>
        Regex.IsMatch(text, $"[^{Letters}{exceptString}]", RegexOptions.Singleline);
}

[PublicAPI]
public static class NumberUtils
{
    public static int GetVersionAsNumber() => Utils.GetVersionAsNumber(Application.Version);
}
