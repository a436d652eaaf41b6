/*
 * Lists the normal stages and moves the battle to the one that is chosen. Show builds the data
 * once, then binds the chapter bar and scrolls list and bar to the current stage. From there the
 * two drive each other: a filled row pulls the bar to its chapter, and Update reads the bar's
 * nearest chapter to move the banner and the list. Two flags, each held up by a timed routine,
 * keep one side from answering a movement that the other side has started.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Stages;

/// <summary>
/// Moves the battle to a stage that was reached before. The stage list runs from the last stage down to the first; it, the chapter bar and
/// the banner follow each other.
/// </summary>
[Popup(ePopupType.STAGE_SELECT)]
public sealed class PopupStageSelect : PopupBase
{
    const float BannerWidth = 720, BannerSeconds = .3f, OpeningDelay = .2f, ScrollSeconds = .4f, BottomSnapSeconds = .4f, TopSnapSeconds = .62f;

    public sealed record StageSpecBundle(SpecStage specStage, IReadOnlyList<SpecDrop> specDrops);

    readonly List<CellStageSelectLevel> listBottomCell = [];

    CellList scroller = null!;
    CellStageSelect cellTemplate = null!;
    SnapStrip chapterStrip = null!;
    SceneObject trChapterRoot = null!;
    Rect rtBanner = null!;
    Image imgLandscape = null!;
    Label txtChapter = null!;

    /// <summary>One for each region; that of the chapter in focus is shown.</summary>
    List<Label> listTxtNowStage = null!;

    List<StageSpecBundle> _data = [];
    int _bindedChapter;
    bool _isInitialized, _ignoreBottomSnap, _ignoreTopSnap;

    static PlayerStage Progress => PDManager.Data.Stage;

    /// <summary>
    /// The list is reversed, so with 100 stages stage 100 has index 0 and stage 1 has index 99.
    /// This needs stage orders that run from 1 without gaps.
    /// </summary>
    int CurrentIndex => _data.Count - Progress.CurStage;

    public override void Show()
    {
        base.Show();
        // Clears what an unfinished snap may have left, since a flag that stays up would keep list
        // and bar apart.
        _ignoreBottomSnap = _ignoreTopSnap = false;
        if (!_isInitialized) InitData();
        _isInitialized = true;

        int playerChapter = ChapterOf(Progress.BestStage);
        foreach (var (index, cell) in listBottomCell.Index()) cell.InitCell(index + 1, playerChapter, OnCellClick);
        foreach (var (index, label) in listTxtNowStage.Index()) label.TextLocalize($"MapName_BG_{index + 1}");
        scroller.JumpTo(CurrentIndex, viewShare: .5f, cellShare: .5f);
        _ = scroller.ScrollToCeneter(CurrentIndex, OpeningDelay, ScrollSeconds);
        ForceSnapBottomScroll(ChapterOf(Progress.CurStage));
    }

    protected override void Update()
    {
        // NearestChapter gives null while the bar has no buttons.
        if (IsOpen && NearestChapter() is { } chapter) UpdateSnap(chapter);
    }

    public void InitData()
    {
        var stages = SpecCall.GetStageByType(eStageType.NORMAL);
        _data = [.. stages.Reverse().Select(static stage => new StageSpecBundle(stage, SpecCall.GetDrop(stage.drop_group_id)))];
        // The highest chapter number serves as the button count, so chapters must be numbered from
        // 1 without gaps.
        Utils.SetCellListSize(listBottomCell, stages.Max(static stage => stage.chapter_order), trChapterRoot, ePoolUIType.CellStageSelectLevel);
        scroller.Show(_data, cellTemplate, FillRow);
    }

    public void OnClickChangeStage(int stage)
    {
        // Locked stages are refused here too, whatever the row shows.
        if (stage > Progress.BestStage) return;

        if (stage != Progress.BestStage) Progress.IsStageSelectState = true;
        StageBattleController.StageClimbType = eStageClimbType.LOOP;
        // Written before ChangeBattleMode, so that the mode change already finds the new stage.
        Progress.CurStage = stage;
        InGameManager.ChangeBattleMode(eBattleMode.STAGE);
        OnClickClose();
    }

    public void OnClickCurrent()
    {
        _ = scroller.ScrollToCeneter(CurrentIndex, 0, ScrollSeconds);
        ForceSnapBottomScroll(ChapterOf(Progress.CurStage));
    }

    public void OnCellClick(int chapter) => chapterStrip.GoTo(chapter - 1);

    public void UpdateSnap(int chapter)
    {
        // Update calls this each frame, and only a change of chapter may restart the tween and the
        // snap.
        if (chapter == _bindedChapter) return;

        _bindedChapter = chapter;
        UpdateBanner();
        SetBottomCellSelected(chapter);
    }

    public void UpdateBanner()
    {
        Tweens.KillOf(rtBanner);
        // The offset wraps with the skies: chapter 1 lies at 0, chapter 5 at -2880 and chapter 6
        // at 0 again.
        Tweens.Number(rtBanner, rtBanner.AnchoredPosition.X, (_bindedChapter - 1) % StageLandscape.Skies * -BannerWidth, BannerSeconds,
            static (banner, x) => banner.AnchoredPosition = banner.AnchoredPosition with { X = x }).RealTime();

        // Counting from the end undoes the reversal. If a chapter had 10 stages, chapter 2 would
        // read ^20, which is stage 20, its last one.
        var stage = _data[^(_bindedChapter * SpecCall.StagesOfChapter)].specStage;
        imgLandscape.Picture = StageLandscape.PictureOf(stage);
        txtChapter.TextLocalize("PopupStageSelect_Chapter", _bindedChapter);
        foreach (var (index, label) in listTxtNowStage.Index()) label.Object.SetActive(index + 1 == stage.Region);
    }

    public void SetBottomCellSelected(int chapter)
    {
        foreach (var cell in listBottomCell) cell.SetSelected(cell.BindedChapter == chapter);
        // While SnapBottom moves the bar, the chapters it passes must not drag the list along.
        if (!_ignoreBottomSnap) ForceSnapTopScroll(chapter);
    }

    public void ForceSnapBottomScroll(int chapter) => StartRoutine(SnapBottom(chapter), nameof(SnapBottom));

    public void ForceSnapTopScroll(int chapter) => StartRoutine(SnapTop(chapter), nameof(SnapTop));

    static int ChapterOf(int stage) => SpecCall.GetStage(eStageType.NORMAL, stage)!.chapter_order;

    void FillRow(CellStageSelect row, StageSpecBundle stage)
    {
        row.InitCell(stage, OnClickChangeStage);
        // A row of another chapter pulls the bar along, unless SnapTop is the one scrolling the
        // list.
        if (!_ignoreTopSnap && stage.specStage.chapter_order != _bindedChapter) ForceSnapBottomScroll(stage.specStage.chapter_order);
    }

    int? NearestChapter()
    {
        float middle = chapterStrip.Object.Rect!.InWorld.Center.X, least = float.MaxValue;
        int? nearest = null;
        foreach (var cell in listBottomCell)
        {
            float distance = MathF.Abs(cell.Object.Rect!.InWorld.Center.X - middle);
            // The buttons stand in a row, so the distance only grows from here on.
            if (distance >= least) break;
            (nearest, least) = (cell.BindedChapter, distance);
        }
        return nearest;
    }

    IEnumerator<Pause> SnapBottom(int chapter)
    {
        _ignoreBottomSnap = true;
        chapterStrip.GoTo(chapter - 1);
        yield return Pause.RealSeconds(BottomSnapSeconds);
        _ignoreBottomSnap = false;
    }

    IEnumerator<Pause> SnapTop(int chapter)
    {
        _ignoreTopSnap = true;
        _ = scroller.ScrollToCeneter(_data.Count - SpecCall.StagesOfChapter * (chapter - 1), 0, ScrollSeconds);
        // Waits .22 seconds longer than the scroll takes, so rows filled at its very end do not
        // push the bar away again.
        yield return Pause.RealSeconds(TopSnapSeconds);
        _ignoreTopSnap = false;
    }
}
