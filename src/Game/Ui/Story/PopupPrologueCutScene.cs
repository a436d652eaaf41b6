/*
 * Plays the prologue's pages in order. Show resets the step and opens the first page, and each
 * page runs ShowCutScene, which swaps the picture, starts its sound and brings up the skip button
 * after three seconds. Taps lead through SetNextStep, and running out of pages or skipping ends in
 * Finish, which sets IsDone and closes.
 */
using Thornvale.Game.Analytics;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.Story;

/// <summary>The picture pages that open the prologue. The first tap on a page shows the skip button, the next one turns the page.</summary>
[Popup(ePopupType.PROLOGUE_CUTSCENE)]
public sealed class PopupPrologueCutScene : PopupBase
{
    const string PageSound = "sfx_PrologueCutScene_";
    const int TornPage = 2, LastPage = 5;
    const float ReadingTime = 3;

    List<SceneObject> listGoCutScene = null!;
    SceneObject goSkip = null!;

    int _step = -1;

    /// <summary>True once the player has passed the last page or skipped.</summary>
    public bool IsDone { get; set; }

    /// <summary>
    /// Valid only while a page is up: _step is -1 before the first page and equals the page count
    /// after the last.
    /// </summary>
    public SceneObject CurCutScene => listGoCutScene[_step];

    public override void Show()
    {
        base.Show();
        (IsDone, _step) = (false, -1);
        SetNextStep();
    }

    public void OnClickTouchPanel()
    {
        if (IsDone) return;
        // Once the reading time has brought up the button, a single tap turns the page.
        if (!goSkip.IsActiveSelf)
        {
            goSkip.SetActive(true);
            return;
        }
        SetNextStep();
        LogManager.PROLOGUE_SKIP(ScenarioBattleController.PrologueStep, false);
    }

    public void OnClickSkip()
    {
        ScenarioBattleController.IsSkipOn = true;
        // Logs the steps that are jumped over. A skip on page index 2 has PrologueStep 3 and logs
        // 4, 5 and 6.
        for (int step = ScenarioBattleController.PrologueStep + 1; step <= LastPage + 1; step++) LogManager.PROLOGUE_SKIP(step, true);
        Finish();
    }

    public override void OnClickClose()
    {
        // Ends the pending wait, which would otherwise still show the skip button.
        StopRoutine(nameof(ShowCutScene));
        base.OnClickClose();
    }

    void SetNextStep()
    {
        if (++_step < listGoCutScene.Count) StartRoutine(ShowCutScene(), nameof(ShowCutScene));
        else Finish();
    }

    void Finish()
    {
        IsDone = true;
        OnClickClose();
    }

    IEnumerator<Pause> ShowCutScene()
    {
        foreach (var page in listGoCutScene) page.SetActive(page == CurCutScene);
        OnCutSceneAppearStart();
        goSkip.SetActive(false);
        yield return Pause.Seconds(ReadingTime);
        goSkip.SetActive(true);
    }

    void OnCutSceneAppearStart()
    {
        // The first and the last page silence everything; the others stop only the sound of the
        // page before.
        if (_step is 0 or LastPage) SoundManager.StopAll();
        if (_step == 0) SoundManager.PlayBGM(BGM.bgm_prologue);
        else SoundManager.StopSFX(PageSound + (_step - 1));
        SoundManager.PlaySFX(PageSound + _step);
        if (_step == TornPage) Shake.Start(CurCutScene, new Vector3(20, 20, 0), 30, .5f, static (page, by) => page.Rect!.AnchoredPosition = new Vector2(by.X, by.Y));
        ScenarioBattleController.PrologueStep = _step + 1;
    }
}
