using Thornvale.Game.Ui.Summon;

namespace Thornvale.Game.Tutorial;

/// <summary>A tutorial that leads into the summon page.</summary>
public abstract class SummonTutorial : TutorialBase
{
    protected static void PreselectEquipment() => Page<TabContentSummon>().ReserveSelectTab(eSummonViewType.EQUIPMENT);
}

public sealed class Tutorial_SUMMON_EQUIPMENT : SummonTutorial
{
    public override eTutorialType tutorialType => eTutorialType.SUMMON_EQUIPMENT;

    public override IReadOnlyList<TutorialStep> Steps =>
    [
        Say(1, PAN, MIDDLE),
        Ask(2, PAN, MIDDLE, marker: 0).Doing(PreselectEquipment),
        Click(1).After(1),
    ];
}
