namespace Thornvale.Game.Ui.Summon;

/// <summary>The chance of each grade of costume.</summary>
public sealed class SummonCostumeProbabilityTableView : SummonOddsPanel
{
    List<OddsBar> listProb = null!;

    public void Show(eSummonType type = eSummonType.COSTUME_NORMAL)
    {
        Open();
        ShowGrades(listProb, type, "0.##");
    }
}
