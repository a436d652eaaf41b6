/*
 * Scripts the tutorials for training, skills and pets, and gives growth tutorials their shared
 * base. Its helpers fetch the growth page and select a tab, and the scripts pass them on as step
 * actions. The pet script also varies its steps with the player's equipped pets.
 */
using Thornvale.Game.Ui.Training;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Tutorial;

/// <summary>A tutorial that leads into the growth page.</summary>
public abstract class GrowthTutorial : TutorialBase
{
    /// <summary>
    /// Looks the page up at each access, so a lambda in a step gets the page as it is when the
    /// action runs.
    /// </summary>
    protected static TabContentGrowth Growth => Page<TabContentGrowth>();

    protected static void PreselectTraining() => Growth.SelectTab((int)eGrowthViewType.TRAIN);

    protected static void PreselectOrbs() => Growth.SelectTab((int)eGrowthViewType.FOX_ORB);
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

public sealed class Tutorial_SKILL_LEVELUP : GrowthTutorial
{
    public override eTutorialType tutorialType => eTutorialType.SKILL_LEVELUP;
    public override int ClosingLine => 4;

    /// <summary>
    /// The last step selects the rapier tab, whichever weapon's tab was open before, so that marker
    /// 2 appears with that tab chosen.
    /// </summary>
    public override IReadOnlyList<TutorialStep> Steps =>
    [
        Say(1, KEN, MIDDLE),
        Ask(2, PAN, MIDDLE, marker: 0).Doing(PreselectTraining),
        Click(1).After(.5f),
        Ask(3, PAN, DOWN, marker: 2).Doing(static () => Growth.SkillView.SelectTab((int)eWeaponType.RAPIER)).After(.5f),
    ];
}

public sealed class Tutorial_PET : GrowthTutorial
{
    public override eTutorialType tutorialType => eTutorialType.PET;
    public override int ClosingLine => 6;

    /// <summary>
    /// IsWornOrWithoutSlot is evaluated while the list is built, before any of its steps runs. A 0
    /// among the equipped ids is a free slot: 7 and 9 give true as no slot is free, and 7 and 0
    /// give true for pet 7 but false for pet 9. A missing item counts as id 0 and so gives true as
    /// well.
    /// </summary>
    public override IReadOnlyList<TutorialStep> Steps =>
    [
        Say(1, KEN, MIDDLE),
        Say(2, PAN, MIDDLE),
        Say(3, PAN, MIDDLE),
        Ask(4, PAN, MIDDLE, marker: 0).Doing(PreselectTraining),
        Click(1).After(.5f),
        Click(2).Doing(() => HoldAtTop(Growth.PetInventoryView.ScrollRect)).After(.5f),
        .. Unless(IsWornOrWithoutSlot, Click(3).After(.5f)),
        Say(5, PAN, MIDDLE),
    ];

    /// <summary>The button would take a worn pet off, and with full slots it would ask for an exchange.</summary>
    static bool IsWornOrWithoutSlot =>
        PDManager.Data.Pet.ListEquippedId is var worn && (!worn.Contains(0) || worn.Contains(CellItemView.TaughtBy(eTutorialType.PET).Item?.Id ?? 0));
}
