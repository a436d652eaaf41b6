namespace Thornvale.Game.Common;

/// <summary>The word lists of some languages, together with the default ones. Reads them when it is created; thread-safe after that.</summary>
public sealed class BadWordSelection
{
    readonly BadWordList words, domains = BadWordList.Domains();
    readonly BadWordList? simpleWords;

    public BadWordSelection(IReadOnlyList<SystemLanguage> languages)
    {
        var sources = BadWordFilter.SourcesOf(languages);
        words = new BadWordList(sources, isSimple: false);
        if (languages.Any(BadWordFilter.IsSimpleCheck)) simpleWords = new BadWordList(sources, isSimple: true);
    }

    /// <summary>Web addresses do not count.</summary>
    public bool IsIn(string text) => words.IsIn(text) || simpleWords?.IsIn(text) == true;

    /// <summary>Also masks web addresses.</summary>
    public string Mask(string text)
    {
        text = words.ReplaceIn(text);
        if (simpleWords is not null) text = simpleWords.ReplaceIn(text);
        return domains.ReplaceIn(text);
    }
}
