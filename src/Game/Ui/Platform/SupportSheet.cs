/*
 * Lists the answers for the given question numbers and offers a report instead. Each number is
 * turned into two text keys by SupportAnswer.
 */
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.Platform;

/// <summary>Questions and answers, and the way to a report.</summary>
public sealed class SupportSheet : SystemSheet
{
    CellRepeater rows = null!;
    SupportAnswer cellTemplate = null!;
    Action openReport = null!;

    public static void Open(IReadOnlyList<int> questions, Action openReport)
    {
        var sheet = Present<SupportSheet>(PopupOrder.AdPanel);
        sheet.openReport = openReport;
        sheet.rows.Show(questions, sheet.cellTemplate, static (cell, number) => cell.Show(number));
    }

    public void OnClickReport()
    {
        // This sheet goes first, so the report doesn't open on top of it.
        Dismiss();
        openReport();
    }
}

public sealed class SupportAnswer : Component
{
    Label txtQuestion = null!, txtAnswer = null!;

    public void Show(int number)
    {
        // The number completes the key: question 3 reads Support_Question_3 and Support_Answer_3.
        txtQuestion.TextLocalize($"Support_Question_{number}");
        txtAnswer.TextLocalize($"Support_Answer_{number}");
    }
}
