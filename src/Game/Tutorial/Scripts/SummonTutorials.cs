/*
 * Supplies two step lists that lead into the summon page. Both reserve the equipment view before
 * marker 0 is lifted, so the choice is in place when the player clicks it. The costume script also
 * lets the player watch the summon popups undisturbed before it goes on.
 */
using Thornvale.Game.Ui.Summon;

namespace Thornvale.Game.Tutorial;

/// <summary>A tutorial that leads into the summon page.</summary>
public abstract class SummonTutorial : TutorialBase
{
    protected static void PreselectEquipment() => Page<TabContentSummon>().ReserveSelectTab(TabContentSummon.eSummonViewType.EQUIPMENT);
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

public sealed class Tutorial_SUMMON_COSTUME : SummonTutorial
{
    public override eTutorialType tutorialType => eTutorialType.SUMMON_COSTUME;
    public override int ClosingLine => 4;

    public override IReadOnlyList<TutorialStep> Steps =>
    [
        Ask(1, PAN, MIDDLE, marker: 0).Doing(PreselectEquipment),
        Click(1).After(.5f),
        Ask(2, PAN, UP, marker: 2).After(.5f),
        Click(3) with { Lead = WaitForReveal },
        Click(4).After(.5f),
        Click(5).After(.5f),
        Say(3, PAN, UP, marker: 6).After(.5f),
    ];

    /// <summary>
    /// Runs as a Lead, so no step is shown and the stuck timer cannot expire however long the
    /// player watches. TakeEffect blocks the panel again afterwards.
    /// </summary>
    static async GameTask WaitForReveal(CancellationToken token)
    {
        // With no popup to wait for, this frees the screen and waits only for the network.
        await WaitWhileOpen(static () => false, token);
        // Gives the next popup time to appear, since the check after it passes at once if none is
        // open. With no popups at all, the fixed waits add up to 2.5 seconds.
        await Wait.RealSeconds(1, token);
        await WaitWhileOpen(static () => IsOnScreen(ePopupType.SUMMON_COSTUME_PRODUCTION), token);
        await Wait.RealSeconds(1, token);
        await WaitWhileOpen(static () => IsOnScreen(ePopupType.SUMMON_COSTUME_PRODUCTION_SSS), token);
        await Wait.RealSeconds(.5, token);
        await WaitWhileOpen(static () => IsOnScreen(ePopupType.SUMMON_COSTUME_RESULT), token);
    }
}
