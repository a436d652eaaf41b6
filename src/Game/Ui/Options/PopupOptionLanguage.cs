/*
 * Keeps the language tabs, the caption of the current language and CurLanugage in step, and
 * reports a valid choice through OnChanged.
 */
namespace Thornvale.Game.Ui.Options;

/// <summary>The language choice: one tab per language, numbered by <see cref="eLanguage"/>. A language without a font cannot be chosen.</summary>
public sealed class PopupOptionLanguage : Component
{
    Label txtCurLanguage = null!;
    TabGroup tabGroup = null!;

    public Action<ePopupOptionType>? OnChanged { get; set; }
    public eLanguage CurLanugage { get; private set; } = eLanguage.none;

    public void Init()
    {
        CurLanugage = LanguageManager.language;
        // Done before UpdateView, which copies the current language's caption from its tab.
        foreach (var other in Enum.GetValues<eLanguage>().Where(static other => !LanguageManager.HasFont(other)))
            CaptionOf(other).Text = LanguageManager.GetNameWithoutFont(other);
        UpdateView();
    }

    public void OnTabSelectEvent(int idx)
    {
        var chosen = (eLanguage)idx;
        if (chosen == CurLanugage) return;

        if (LanguageManager.HasFont(chosen)) UpdateSysType(chosen);
        else
        {
            PopupManager.ShowToast(LanguageManager.GetMissingFontMessage(chosen));
            // The click has already moved the tab selection, so this puts it back on the language
            // still in use.
            UpdateView();
        }
    }

    public void UpdateSysType(eLanguage lang)
    {
        // Set before OnChanged is raised, because the listener gets only the option type and reads
        // the language from here.
        CurLanugage = lang;
        UpdateView();
        OnChanged?.Invoke(ePopupOptionType.LANGUAGE);
    }

    public void UpdateView()
    {
        txtCurLanguage.Text = CaptionOf(CurLanugage).Text;
        tabGroup.SelectQuietly((int)CurLanugage);
    }

    Label CaptionOf(eLanguage language) => tabGroup.Find((int)language)!.Object.GetBelow<Label>(includeInactive: true)!;
}
