/*
 * Shows the page bundle of one tutorial type and steps through its pages. Show clears the state;
 * SetType then picks the bundle and opens its first page, and until it has run the page count is
 * 0. Moving forward or back ends in ShowPage, which shows the page at _curPage and refreshes the
 * buttons.
 */
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Tutorial;

/// <summary>Explains a feature on a few illustrated pages.</summary>
[Popup(ePopupType.TUTORIAL_GUIDE)]
public sealed class PopupTutorialGuide : PopupBase
{
    List<TutorialGuideBundle> listBundle = null!;
    SceneObject goBtnPrev = null!, goBtnNext = null!, goBtnDone = null!;
    TutorialGuideBundle? _curBundle = null;
    int _curPage = -1;

    int PageCount => _curBundle?.listGoPage.Count ?? 0;

    public override void Show()
    {
        base.Show();
        (_curBundle, _curPage) = (null, -1);
    }

    public void SetType(eTutorialType type)
    {
        foreach (var bundle in listBundle) bundle.goRoot.SetActive(bundle.type == type);
        (_curBundle, _curPage) = (listBundle.First(bundle => bundle.type == type), -1);
        // The index stands at -1, so the increment in ShowNext opens page 0.
        ShowNext();
    }

    /// <returns>False if there is no further page.</returns>
    public bool ShowNext()
    {
        // With 3 pages, the index goes from 2 to 3 here and no page is shown; OnClickNext takes
        // the false as its signal to close.
        if (++_curPage >= PageCount) return false;
        ShowPage();
        return true;
    }

    /// <returns>Always true.</returns>
    public bool ShowPrev()
    {
        _curPage = Math.Max(_curPage - 1, 0);
        ShowPage();
        return true;
    }

    public void SetButton()
    {
        // Page 2 of 3 gives 2 + 1 >= 3, so done replaces next; a single page shows done alone.
        bool isLast = _curPage + 1 >= PageCount;
        goBtnNext.SetActive(!isLast);
        goBtnDone.SetActive(isLast);
        goBtnPrev.SetActive(_curPage > 0);
    }

    public void OnClickNext()
    {
        if (!ShowNext()) OnClickClose();
    }

    public void OnClickPrev() => ShowPrev();

    public void OnClickSkip() => OnClickClose();

    void ShowPage()
    {
        _curBundle?.listGoPage.ShowOnly(_curPage);
        SetButton();
    }

    public sealed class TutorialGuideBundle
    {
        public eTutorialType type;
        public SceneObject goRoot = null!;
        public List<SceneObject> listGoPage = null!;
    }
}
