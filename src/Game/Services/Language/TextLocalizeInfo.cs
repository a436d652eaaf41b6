namespace Thornvale.Game.Services;

/// <summary>A label with the key and format arguments of its text, so that it can be localized again.</summary>
public readonly record struct TextLocalizeInfo(Label txt, string key, object?[] args)
{
    /// <summary>Writes the text in the current language. An unknown key is shown as it is.</summary>
    public void LocalizeInfo() => txt.Text = args.Length > 0 && SpecCall.HasLocalizeKey(key) ? key.Localize(args) : key.Localize();
}
