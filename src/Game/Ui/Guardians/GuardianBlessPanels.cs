/*
 * Holds two panels used with blessing: one keeps an action and runs it on confirmation, the other
 * lists each row's probability as a share of the sum of all rows.
 */
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Guardians;

/// <summary>Asks before an unlocked SS or SSS blessing is rolled away.</summary>
public sealed class GuardianBlessConfirmView : SubPanel
{
    Action? _confirmAction;

    public void Init(Action confirmAction)
    {
        _confirmAction = confirmAction;
        Open();
    }

    public void OnClickConfirm()
    {
        Hide();
        _confirmAction?.Invoke();
    }

    public void OnClickCancel() => Hide();
}

/// <summary>The chance of each grade of blessing.</summary>
public sealed class GuardianBlessProbView : SubPanel
{
    List<Label> listTxtProb = null!;

    public void Show()
    {
        Open();
        UpdateView();
    }

    public void UpdateView()
    {
        var rows = SpecCall.GetGuardianProbAll();
        // Summed as double so that the division below keeps its fraction: 5 of 400 gives 1.25%.
        double total = rows.Sum(static row => (double)row.probability);
        // Zip stops at the shorter list, so surplus labels keep their text.
        foreach (var (label, row) in listTxtProb.Zip(rows))
            label.Text = $"{Math.Round(row.probability / total * 100, 2, MidpointRounding.ToEven):#0.00}%";
    }
}
