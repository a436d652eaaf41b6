/*
 * Scripts the fox orb tutorials, the first visit and the two evolutions. The first preselects the
 * training tab and goes on by a click on marker 1, while the evolution scripts select the orb tab
 * directly. All reach the growth page through the helpers of GrowthTutorial, called from actions
 * or waits rather than while the list is built.
 */
namespace Thornvale.Game.Tutorial;

public sealed class Tutorial_FOX_ORB : GrowthTutorial
{
    public override eTutorialType tutorialType => eTutorialType.FOX_ORB;
    public override int ClosingLine => 7;

    public override IReadOnlyList<TutorialStep> Steps =>
    [
        Say(1, KEN, MIDDLE),
        Ask(2, PAN, MIDDLE, marker: 0).Doing(PreselectTraining),
        Click(1).After(.5f),
        Say(3, KEN, DOWN),
        Say(4, PAN, DOWN, marker: 2),
        Click(3),
        Ask(5, PAN, DOWN, marker: 4),
        Say(6, PAN, DOWN, marker: 5),
    ];
}

public sealed class Tutorial_FOX_ORB_EVOLVE_1 : GrowthTutorial
{
    public override eTutorialType tutorialType => eTutorialType.FOX_ORB_EVOLVE_1;

    public override IReadOnlyList<TutorialStep> Steps =>
    [
        Say(1, KEN, MIDDLE),
        Ask(2, PAN, MIDDLE, marker: 0).Doing(static () =>
        {
            // Selects the orb tab and then closes its info, so the step does not depend on what
            // the player left open.
            PreselectOrbs();
            Growth.FoxOrbView.OnClickCloseInfo();
        }),
        Ask(3, PAN, UP, marker: 1).After(1.5f),
    ];
}

public sealed class Tutorial_FOX_ORB_EVOLVE_2 : GrowthTutorial
{
    public override eTutorialType tutorialType => eTutorialType.FOX_ORB_EVOLVE_2;
    public override int ClosingLine => 6;

    public override IReadOnlyList<TutorialStep> Steps =>
    [
        Say(1, KEN, DOWN) with { Lead = WaitForRewards },
        Say(2, PAN, DOWN),
        Say(3, KEN, DOWN, marker: 0).Doing(PreselectOrbs),
        Say(4, PAN, DOWN, marker: 0),
        Say(5, PAN, DOWN),
    ];

    static async GameTask WaitForRewards(CancellationToken token)
    {
        UI.SetTutorialPanelBlock(false);
        // Leaves the reward views time to become active; checked at once, the condition below
        // could already be false.
        await Wait.Seconds(1, token);
        var orbs = Growth.FoxOrbView;
        // Either view alone keeps the wait going, so it ends only when a check finds both
        // inactive.
        await WaitWhileOpen(() => orbs.OrbRewardView.Object.IsActive || orbs.EvolveRewardView.Object.IsActive, token);
    }
}
