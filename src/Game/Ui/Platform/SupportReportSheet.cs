/*
 * Collects a problem report and passes its trimmed text to the save function given to Open. The
 * last saved text is remembered, and both the button's look and the click test against it.
 */
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Platform;

/// <summary>Takes the description of a problem and says where it was saved.</summary>
public sealed class SupportReportSheet : SystemSheet
{
    InputField inputReport = null!;
    Label txtResult = null!;
    Button btnSave = null!;
    Func<string, string> save = null!;
    string savedMessage = "";

    /// <param name="save">Writes the report and returns the name of its file.</param>
    public static void Open(Func<string, string> save)
    {
        var sheet = Present<SupportReportSheet>(PopupOrder.AdPanel);
        sheet.save = save;
        sheet.inputReport.Focus();
        sheet.OnTyping();
    }

    /// <summary>
    /// Spaces at the ends don't count: after saving "crash", typing "crash " is nothing new.
    /// </summary>
    bool HasNewMessage => inputReport.Text.Trim() is { Length: > 0 } message && message != savedMessage;

    public void OnTyping() => btnSave.SetGrey(!HasNewMessage);

    public void OnClickSave()
    {
        if (!HasNewMessage)
        {
            // The hint is for a sheet that has saved nothing yet; later the last result stays in
            // view.
            if (savedMessage.Length == 0) txtResult.TextLocalize("Support_Report_Empty");
            return;
        }
        try
        {
            txtResult.TextLocalize("Support_Report_Saved", save(inputReport.Text.Trim()));
            // Reached only when saving didn't throw, so a failed report still counts as new and
            // can be tried again.
            savedMessage = inputReport.Text.Trim();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"A support report can't be written: {error.Message}");
            txtResult.TextLocalize("Support_Report_Failed");
        }
        OnTyping();
    }
}
