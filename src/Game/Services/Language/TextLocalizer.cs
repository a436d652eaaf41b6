namespace Thornvale.Game.Services;

/// <summary>
/// Gives the label beside it the text of a key, as soon as there are texts and again whenever the language changes. A text that
/// somebody else has written there since is left alone.
/// </summary>
public sealed class TextLocalizer : Component
{
    Label? label;
    string key = "";
    object?[] args = [];
    string written = "";
    eLanguage shown = eLanguage.none;

    /// <summary>The text is there.</summary>
    public bool Done { get; private set; }

    Label Label => label ??= Get<Label>() ?? throw new InvalidOperationException($"{this} needs a label beside it.");

    public void Show(string key, object?[] args)
    {
        (this.key, this.args) = (key, args);
        written = Label.Text;
        UpdateText();
        if (!SpecDataManager.Initialized && IsRunning) StartRoutine(WaitForTexts(), nameof(WaitForTexts));
    }

    public void UpdateText()
    {
        if (key.Length > 0 && Label.Text == written) Label.Text = written = args.Length > 0 && SpecCall.HasLocalizeKey(key) ? key.Localize(args) : key.Localize();
        shown = SpecDataManager.Initialized ? LanguageManager.language : eLanguage.none;
        Done = true;
    }

    protected override void Enabled()
    {
        LanguageManager.AddTextLocalizer(this);
        if (!SpecDataManager.Initialized) StartRoutine(WaitForTexts(), nameof(WaitForTexts));
        else if (shown != LanguageManager.language) UpdateText();
    }

    protected override void Disabled() => LanguageManager.RemoveTextLocalizer(this);

    IEnumerator<Pause> WaitForTexts()
    {
        while (!SpecDataManager.Initialized) yield return Pause.Frame;
        UpdateText();
    }
}
