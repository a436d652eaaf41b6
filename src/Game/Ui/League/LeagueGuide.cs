/*
 * Pages through the explanation of the league. Show starts at the first page, and the next and
 * previous buttons go through ShowPage, which keeps _tutorialPage inside the list and sets the
 * buttons to fit.
 */
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.League;

/// <summary>The pages that explain the league. They open with its popup until the player has closed them once.</summary>
public sealed class LeagueGuide : SubPanel
{
    List<SceneObject> listGoTutorialPage = null!;
    SceneObject goTutorialBtnNext = null!, goTutorialBtnPrev = null!, goTutorialBtnDone = null!;

    int _tutorialPage;

    public void Show()
    {
        Open();
        Closed.Add(MarkRead);
        ShowPage(0);
    }

    public void OnClickNextTutorialPage() => ShowPage(_tutorialPage + 1);

    public void OnClickPrevTutorialPage() => ShowPage(_tutorialPage - 1);

    public void OnClickTutorialClose()
    {
        Hide();
        SoundManager.PlaySFX(SFX.sfx_popup_close);
    }

    public override void OnClickClose() => OnClickTutorialClose();

    /// <summary>
    /// Clears the flag that PopupMartialArtsDungeon reads to decide whether to open its tutorial
    /// unasked.
    /// </summary>
    static void MarkRead() => PDManager.Data.ContentUnlock.FirstAccessToMartialArtsKey = false;

    void ShowPage(int page)
    {
        int last = listGoTutorialPage.Count - 1;
        // Clamping absorbs a step past either end: with four pages, 4 becomes 3 and -1 becomes 0.
        // The list needs at least one page, since Math.Clamp throws when the upper bound is below
        // the lower.
        _tutorialPage = Math.Clamp(page, 0, last);
        listGoTutorialPage.ShowOnly(_tutorialPage);
        goTutorialBtnPrev.SetActive(_tutorialPage > 0);
        goTutorialBtnNext.SetActive(_tutorialPage < last);
        goTutorialBtnDone.SetActive(_tutorialPage == last);
    }
}
