namespace Thornvale.Game.Ui.Widgets;

/// <summary>An explanation of several pages within a popup.</summary>
public sealed class TutorialPageView : Component
{
    const float CloseSeconds = .3f;

    List<SceneObject> listGoTutorialPage = [];
    SceneObject goTutorial = null!, goTutorialBtnNext = null!, goTutorialBtnPrev = null!, goTutorialBtnDone = null!;
    Animator tutorialAnimator = null!;
    int _tutorialPage;

    public Callbacks OnClose { get; set; } = new();

    public void Show()
    {
        StopRoutine(nameof(Close));
        goTutorial.SetActive(false);
        goTutorial.SetActive(true);
        TurnTo(0);
    }

    public void SetNextTutorialPage() => TurnTo(_tutorialPage + 1);

    public void SetPrevTutorialPage() => TurnTo(_tutorialPage - 1);

    public void OnClickTutorialClose() => StartRoutine(Close(), nameof(Close));

    void TurnTo(int page)
    {
        int last = listGoTutorialPage.Count - 1;
        _tutorialPage = Math.Max(0, Math.Min(page, last));
        listGoTutorialPage.ShowOnly(_tutorialPage);
        goTutorialBtnPrev.SetActive(_tutorialPage > 0);
        goTutorialBtnNext.SetActive(_tutorialPage < last);
        goTutorialBtnDone.SetActive(_tutorialPage >= last);
    }

    IEnumerator<Pause> Close()
    {
        SoundManager.PlaySFX(SFX.sfx_popup_close);
        tutorialAnimator.Fire("Close");
        yield return Pause.RealSeconds(CloseSeconds);
        goTutorial.SetActive(false);
        OnClose.Raise();
    }
}
