/*
 * Fills the grade bars and the card slots from the box of summon level 1, both as whole
 * percentages.
 */
namespace Thornvale.Game.Ui.Summon;

/// <summary>The chance of each grade and of each kind of card.</summary>
public sealed class SummonMonsterCardProbabilityTableView : SummonOddsPanel
{
    const string Whole = "0";

    List<OddsBar> listProb = null!;
    List<SummonMonsterCardProbabilityTableSlot> listSlot = null!;
    ProbabilityTable? kinds;

    public void Show()
    {
        Open();
        UpdateView();
    }

    public void UpdateView()
    {
        ShowGrades(listProb, eSummonType.MONSTER_CARD, Whole);
        // Built on first use and then kept, so later updates only look up the sums by sub type.
        kinds ??= new ProbabilityTable(SpecCall.GetBox(FirstBoxOf(eSummonType.MONSTER_CARD)), static card => card.sub_type);
        foreach (var slot in listSlot) slot.SetData($"{kinds.PercentOf(slot.SubType).ToString(Whole)}%");
    }
}
