/*
 * Supplies the step lists that guide a player through awakening, blessing and levelling up
 * guardians. TutorialBase reads Steps once in Init and then plays the entries in order, so a
 * condition inside a list is decided at the start. SelectFirstGuardian is attached to steps that
 * follow a click; it runs before the step's pause, so the tab has changed when the marker is
 * looked up.
 */
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Ui.Guardians;
using Thornvale.Game.World;

namespace Thornvale.Game.Tutorial;

/// <summary>A tutorial that leads through the sky island into the guardian popup.</summary>
public abstract class GuardianTutorial : TutorialBase
{
    protected static PlayerGuardian Guardians => PDManager.Data.Guardian;

    protected static void SelectFirstGuardian() => PopupManager.GetPopup<PopupGuardianGrowth>()!.SelectTab(0);
}

public sealed class Tutorial_GUARDIAN_AWAKE_EQUIP : GuardianTutorial
{
    public override eTutorialType tutorialType => eTutorialType.GUARDIAN_AWAKE_EQUIP;
    public override int ClosingLine => 9;

    public override IReadOnlyList<TutorialStep> Steps =>
    [
        Say(1, KEN, MIDDLE),
        Ask(2, PAN, MIDDLE, marker: 0),
        Ask(3, KEN, UP, marker: 1).After(1.2f),
        Say(4, PAN, MIDDLE).Doing(SelectFirstGuardian).After(.5f),
        .. Unless(Phoenix.Unlocked,
            Ask(5, PAN, MIDDLE, marker: 2),
            Say(6, KEN, MIDDLE).After(GuardianInfoView.GUARDIAN_AWAKE_DELAY / 1000f + 1)),
        .. Unless(Guardians.EquippedId == Phoenix.Id, Ask(7, PAN, MIDDLE, marker: 3)),
        Click(4),
        Click(5).After(.5f),
        Ask(8, PAN, UP, marker: 6).Doing(FillGauge).After(.5f),
    ];

    static GuardianData Phoenix => Guardians.Guardians[0];

    /// <summary>
    /// Adds the option's whole amount whatever the gauge holds already. It needs a hero with a
    /// guardian module, and runs half a second before marker 6 is lifted.
    /// </summary>
    static void FillGauge() => InGameManager.Hero!.Module<HeroGuardianModule>()!.AddGuardianGauge(SpecCall.Option(eOption.MAX_GUARDIAN_GUAGE_POINT));
}

public sealed class Tutorial_GUARDIAN_BLESS : GuardianTutorial
{
    public override eTutorialType tutorialType => eTutorialType.GUARDIAN_BLESS;
    public override int ClosingLine => 4;

    public override IReadOnlyList<TutorialStep> Steps =>
    [
        Ask(1, PAN, MIDDLE, marker: 0),
        Click(1).After(1.2f),
        Click(2).Doing(SelectFirstGuardian).After(.5f),
        Say(2, PAN, UP, marker: 3).After(.5f),
        Ask(3, PAN, UP, marker: 4),
    ];
}

public sealed class Tutorial_GUARDIAN_LEVELUP : GuardianTutorial
{
    public override eTutorialType tutorialType => eTutorialType.GUARDIAN_LEVELUP;
    public override int ClosingLine => 8;

    public override IReadOnlyList<TutorialStep> Steps =>
    [
        Say(1, KEN, MIDDLE),
        Say(2, PAN, MIDDLE),
        Say(3, KEN, MIDDLE),
        Say(4, PAN, MIDDLE),
        Click(0),
        Click(1).After(1.2f),
        Say(5, PAN, UP).Doing(SelectFirstGuardian).After(.5f),
        Say(6, PAN, UP),
        Click(2),
        Say(7, PAN, UP),
    ];
}
