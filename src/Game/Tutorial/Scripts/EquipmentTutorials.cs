/*
 * Scripts the tutorials on setting weapons and levelling up costumes. Most steps are plain data,
 * but two in the multi-weapon script carry a Lead that waits for popups to go. The costume script
 * instead sets up the costume popup from a step's action, between the clicks on markers 1 and 2.
 */
using Thornvale.Game.Ui.Costumes;
using Thornvale.Game.Ui.Lobby;

namespace Thornvale.Game.Tutorial;

public sealed class Tutorial_WEAPON_SETTING : TutorialBase
{
    public override eTutorialType tutorialType => eTutorialType.WEAPON_SETTING;

    public override IReadOnlyList<TutorialStep> Steps =>
    [
        Say(1, PAN, MIDDLE),
        Ask(2, PAN, MIDDLE, marker: 0),
        Say(3, PAN, DOWN, marker: 1).After(.5f),
        Ask(4, PAN, UP, marker: 2),
    ];
}

public sealed class Tutorial_EQUIP_MULTI_WEAPONS : TutorialBase
{
    public override eTutorialType tutorialType => eTutorialType.EQUIP_MULTI_WEAPONS;
    /// <summary>
    /// One past the last spoken line, 10, so the two change together.
    /// </summary>
    public override int ClosingLine => 11;

    /// <summary>
    /// The with expression copies the finished step, including the delay set by After, and changes
    /// only its Lead.
    /// </summary>
    public override IReadOnlyList<TutorialStep> Steps =>
    [
        Ask(1, PAN, MIDDLE, marker: 0) with { Lead = WaitForReward },
        Say(2, PAN, DOWN).After(.5f),
        Say(3, PAN, DOWN, marker: 1),
        Say(4, PAN, DOWN, marker: 2),
        Say(5, PAN, DOWN, marker: 3),
        Say(6, PAN, DOWN),
        Ask(7, PAN, DOWN, marker: 4),
        Say(8, PAN, DOWN).After(.5f) with { Lead = WaitForResult },
        Ask(9, PAN, DOWN, marker: 5),
        Say(10, PAN, DOWN),
    ];

    static async GameTask WaitForReward(CancellationToken token)
    {
        // The condition is never true, so only what WaitWhileOpen checks by itself can hold the
        // script here.
        await WaitWhileOpen(static () => false, token);
        // Gives the reward popup time to appear; without the pause, the next wait could find it
        // not yet on screen and end at once.
        await Wait.Seconds(1, token);
        await WaitWhileOpen(static () => IsOnScreen(ePopupType.REWARD), token);
        // The hero's tab closes the hero's page if the player has opened it meanwhile.
        LobbyUI.BottomTab!.ResetTab();
    }

    static async GameTask WaitForResult(CancellationToken token)
    {
        UI.SetDimmed(false);
        // The same precaution for the result popup: it needs a moment to open before the next wait
        // looks for it.
        await Wait.RealSeconds(.5, token);
        await WaitWhileOpen(static () => IsOnScreen(ePopupType.ATUO_LEVELUP_RESULT), token);
    }
}

public sealed class Tutorial_COSTUME_LEVELUP : TutorialBase
{
    public override eTutorialType tutorialType => eTutorialType.COSTUME_LEVELUP;
    public override int ClosingLine => 8;

    public override IReadOnlyList<TutorialStep> Steps =>
    [
        Say(1, KEN, MIDDLE),
        Say(2, PAN, MIDDLE),
        Say(3, PAN, MIDDLE),
        Click(0),
        Click(1).After(.5f),
        Say(4, PAN, UP).Doing(ShowRapierCostumes).After(.5f),
        Click(2),
        Click(3).After(.5f),
        Say(5, PAN, DOWN),
        Click(4),
        Say(6, PAN, DOWN, marker: 5).After(.5f),
        Say(7, PAN, DOWN),
    ];

    static void ShowRapierCostumes()
    {
        // The popup has to exist by now, as the result is used without a null check.
        var popup = PopupManager.GetPopup<PopupCostume>()!;
        popup.SelectType(0);
        popup.SelectWeaponType(0);
    }
}
