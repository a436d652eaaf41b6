/*
 * Supplies four short tutorials as step lists that TutorialBase plays in order. An Ask or Click
 * step ends with a click on its marked control, a Say step also with a tap, and the tutorial ends
 * after the last entry.
 */
using Thornvale.Game.Ui.Albums;

namespace Thornvale.Game.Tutorial;

public sealed class Tutorial_QUEST : TutorialBase
{
    public override eTutorialType tutorialType => eTutorialType.QUEST;

    /// <summary>
    /// ClosingLine stays 0 here, so the click on marker 0 ends the tutorial without a speech
    /// bubble.
    /// </summary>
    public override IReadOnlyList<TutorialStep> Steps =>
    [
        Ask(1, KEN, DOWN, marker: 0),
    ];
}

public sealed class Tutorial_CLOVER_BUFF : TutorialBase
{
    public override eTutorialType tutorialType => eTutorialType.CLOVER_BUFF;
    public override int ClosingLine => 3;

    public override IReadOnlyList<TutorialStep> Steps =>
    [
        Ask(1, PAN, MIDDLE, marker: 0),
        Ask(2, PAN, DOWN, marker: 1).After(1.2f),
    ];
}

public sealed class Tutorial_GUIDE_EXPERIENCE : TutorialBase
{
    public override eTutorialType tutorialType => eTutorialType.GUIDE_EXPERIENCE;
    public override int ClosingLine => 3;

    public override IReadOnlyList<TutorialStep> Steps =>
    [
        Say(1, PAN, MIDDLE).After(1),
        Ask(2, PAN, MIDDLE, marker: 1),
    ];
}

public sealed class Tutorial_ALBUM_LEVELUP : TutorialBase
{
    public override eTutorialType tutorialType => eTutorialType.ALBUM_LEVELUP;
    public override int ClosingLine => 3;

    /// <summary>
    /// The click on marker 0 must have opened the album by the third step, which switches its
    /// category first and looks for marker 1 only 1.5 seconds later.
    /// </summary>
    public override IReadOnlyList<TutorialStep> Steps =>
    [
        Say(1, KEN, MIDDLE),
        Click(0),
        Click(1).Doing(static () => PopupManager.GetPopup<PopupAlbum>()!.SelectTab(eAlbumCategory.EQUIPMENT)).After(1.5f),
        Say(2, KEN, MIDDLE),
    ];
}
