using JetBrains.Annotations;

namespace Thornvale.Game.Services;

/// <summary>
/// Keeps the label on the same object localized: writes its text once the table is loaded, and again after each language change.
/// A text that other code has written to the label since then is not overwritten.
/// </summary>
public sealed class TextLocalizer : Component
{
    TextLocalizeInfo? info;
    string written = "";
    eLanguage curLanguage = eLanguage.none;

    public enum eAutoSetFontUse
    {
        Off = 0,
        On = 1,
    }

    /// <summary>When on, a single Latin word or number gets the decorative font.</summary>
    [PublicAPI]
    public eAutoSetFontUse autoSetUse { get; set; }

    /// <summary>True once a text has been applied.</summary>
    public bool Done { get; private set; }

    public void Show(TextLocalizeInfo text)
    {
        (info, written) = (text, text.txt.Text);
        UpdateText();
        if (!SpecDataManager.Initialized && IsRunning) StartRoutine(WaitForTexts(), nameof(WaitForTexts));
    }

    public void UpdateText()
    {
        if (info is { } text && text.txt.Text == written)
        {
            text.LocalizeInfo();
            written = text.txt.Text;
            if (autoSetUse == eAutoSetFontUse.On) text.txt.Weight = LanguageManager.GetSpecialFont(written).Weight;
        }
        curLanguage = SpecDataManager.Initialized ? LanguageManager.language : eLanguage.none;
        Done = true;
    }

    protected override void Enabled()
    {
        LanguageManager.AddTextLocalizer(this);
        if (!SpecDataManager.Initialized) StartRoutine(WaitForTexts(), nameof(WaitForTexts));
        else if (curLanguage != LanguageManager.language) UpdateText();
    }

    protected override void Disabled() => LanguageManager.RemoveTextLocalizer(this);

    IEnumerator<Pause> WaitForTexts()
    {
        while (!SpecDataManager.Initialized) yield return Pause.Frame;
        UpdateText();
    }
}
