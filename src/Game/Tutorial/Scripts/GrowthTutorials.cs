using Thornvale.Game.Ui.Training;

namespace Thornvale.Game.Tutorial;

/// <summary>A tutorial that leads into the growth page.</summary>
public abstract class GrowthTutorial : TutorialBase
{
    protected static TabContentGrowth Growth => Page<TabContentGrowth>();

    protected static void PreselectTraining() => Growth.SelectTab((int)eGrowthViewType.TRAIN);
}

public sealed class Tutorial_TRAIN : GrowthTutorial
{
    public override eTutorialType tutorialType => eTutorialType.TRAIN;
    public override int ClosingLine => 4;

    public override IReadOnlyList<TutorialStep> Steps =>
    [
        Say(1, PAN, MIDDLE),
        Ask(2, PAN, MIDDLE, marker: 0).Doing(PreselectTraining),
        Ask(3, PAN, UP, marker: 1).Doing(() => HoldAtTop(Growth.TrainView.ScrollRect)).After(.5f),
    ];
}
