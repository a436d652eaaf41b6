/*
 * Shows one page of a tutorial at a time inside a closable panel. Show opens the panel and turns
 * to the first page; the page buttons and Show all go through TurnTo, which keeps the index and
 * the buttons in step.
 */
namespace Thornvale.Game.Ui.Widgets;

/// <summary>An explanation of several pages within a popup.</summary>
public sealed class TutorialPageView : SubPanel
{
    List<SceneObject> listGoTutorialPage = [];
    SceneObject goTutorialBtnNext = null!, goTutorialBtnPrev = null!, goTutorialBtnDone = null!;
    int _tutorialPage;

    public TutorialPageView() => CloseSeconds = .3f;

    /// <summary>Raised when the view has closed, also if its popup goes while it closes.</summary>
    public Callbacks OnClose { get; set; } = new();

    public void Show()
    {
        Open();
        TurnTo(0);
    }

    public void SetNextTutorialPage() => TurnTo(_tutorialPage + 1);

    public void SetPrevTutorialPage() => TurnTo(_tutorialPage - 1);

    public void OnClickTutorialClose() => OnClickClose();

    public override void OnClickClose()
    {
        Hide();
        SoundManager.PlaySFX(SFX.sfx_popup_close);
    }

    protected override void Disabled()
    {
        base.Disabled();
        // IsClosing is still true here after a normal close, so this covers both that and a popup
        // vanishing mid-animation. A panel that disappears while open raises nothing.
        if (IsClosing) OnClose.Raise();
    }

    void TurnTo(int page)
    {
        // With 3 pages, last is 2, so a request for page 3 stays on 2 and shows Done instead of
        // Next. An empty list gives -1, and the page stays 0 with only Done active.
        int last = listGoTutorialPage.Count - 1;
        _tutorialPage = Math.Max(0, Math.Min(page, last));
        listGoTutorialPage.ShowOnly(_tutorialPage);
        goTutorialBtnPrev.SetActive(_tutorialPage > 0);
        goTutorialBtnNext.SetActive(_tutorialPage < last);
        goTutorialBtnDone.SetActive(_tutorialPage >= last);
    }
}
