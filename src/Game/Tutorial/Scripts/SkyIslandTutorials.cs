/*
 * Supplies the step lists for the meditation minigame, meditation training and dispatch. Training
 * is a plain list, while the other two also act on their popups. The minigame script plants three
 * blocks, then dims the rest of the board and waits for the explosion callback, and Clear must
 * undo this. The dispatch script moves and zooms the map before it highlights a place on it.
 */
using Thornvale.Game.Ui.Dispatch;
using Thornvale.Game.Ui.Meditation;

namespace Thornvale.Game.Tutorial;

public sealed class Tutorial_MEDITATION_MINIGAME : TutorialBase
{
    const int Petal = 1001, MoonDrop = 4001;

    /// <summary>
    /// Set when the last step begins and null otherwise, which tells Update and Clear whether the
    /// board is being dimmed.
    /// </summary>
    TutorialPointer? chainPointer;

    static Tutorial_MEDITATION_MINIGAME() => StaticState.ResetBy(static () => IsProgressing = false);

    /// <summary>The board indices that a chain must hold while the tutorial plays.</summary>
    public static IReadOnlyList<int> RequiredCells { get; } = [2, 9, 16];

    /// <summary>
    /// Raised by Init and lowered by Clear, which completion and abort both reach through
    /// ResetTutorial.
    /// </summary>
    public static bool IsProgressing { get; set; }

    public override eTutorialType tutorialType => eTutorialType.MEDITATION_MINIGAME;

    /// <summary>
    /// The last step advances when the explosion callback fires, so CanEnd replaces the usual check
    /// for a clickable highlight. If HasPoint stays false for 2 seconds, the tutorial is aborted.
    /// </summary>
    public override IReadOnlyList<TutorialStep> Steps =>
    [
        Say(1, PAN, MIDDLE),
        Say(2, KEN, MIDDLE),
        Click(0),
        Click(1).Doing(PrepareBoard).After(1.2f),
        Say(3, PAN, DOWN, marker: 2).After(1.2f),
        Say(4, KEN, DOWN, marker: 2),
        Say(5, PAN, DOWN, marker: 2),
        Ask(6, PAN, DOWN, marker: 3).Doing(WaitForBoom) with { CanEnd = static () => MeditationMiniGameView.HasPoint },
    ];

    static MeditationMiniGameView Board => PopupManager.GetPopup<PopupMeditationMinigame>()!.GameView;

    public override void Init()
    {
        base.Init();
        IsProgressing = true;
    }

    public override void Clear()
    {
        base.Clear();
        IsProgressing = false;
        // The callback is static and advances whichever tutorial is current, so one left behind
        // would let a later explosion skip a step elsewhere.
        MeditationMiniGameView.OnNormalBoom = null;
        // Before the last step nothing is dimmed, and the popup that Board needs may not be open.
        if (chainPointer is null) return;

        chainPointer.DeActivate();
        chainPointer = null;
        DimOtherCells(false);
    }

    protected override void Update()
    {
        base.Update();

        // The board dims by its own rules during a drag, and clears all dimming after one that failed.
        if (chainPointer is not null && Shown is not null && !Board.IsBusy) DimOtherCells(true);
    }

    static void DimOtherCells(bool isDimmed)
    {
        // With true, cell 9 stays lit and cell 10 is dimmed; with false, every cell is lit again.
        foreach (var cell in Board.Cells) cell.SetDimmed(isDimmed && !RequiredCells.Contains(cell.Idx));
    }

    static void PrepareBoard()
    {
        var meditation = PDManager.Data.Meditation;
        // Pairs by position: cell 2 gets 1001, cell 9 gets 4001 and cell 16 gets 1001. An existing
        // block is changed in place, so that no index receives a second one.
        foreach (var (index, id) in RequiredCells.Zip([Petal, MoonDrop, Petal]))
        {
            if (meditation.MiniGameBlocks.FirstOrDefault(block => block.Idx == index) is { } block) block.SetIdForce(id);
            else meditation.AddMiniGameBlock(new MediationMiniGameBlockData(index, id));
        }
    }

    void WaitForBoom()
    {
        MeditationMiniGameView.OnNormalBoom = static () => _ = TutorialManager.PlayNextStep();
        var chain = Board.Cells.Where(static cell => RequiredCells.Contains(cell.Idx))
            .Aggregate(Area.None, static (all, cell) => all.Union(cell.Object.Rect!.InWorld));
        // This pointer belongs to no TutorialElement, so putting the elements back does not remove
        // it; Clear has to.
        chainPointer = UI.PointAt(chain, chain);
    }
}

public sealed class Tutorial_MEDITATION_TRAINING : TutorialBase
{
    public override eTutorialType tutorialType => eTutorialType.MEDITATION_TRAINING;

    public override IReadOnlyList<TutorialStep> Steps =>
    [
        Say(1, PAN, MIDDLE),
        Click(0),
        Click(1).After(1.2f),
        Ask(2, PAN, MIDDLE, marker: 2).After(1.2f),
        Say(3, PAN, MIDDLE),
    ];
}

public sealed class Tutorial_DISPATCH : TutorialBase
{
    public override eTutorialType tutorialType => eTutorialType.DISPATCH;
    public override int ClosingLine => 15;

    /// <summary>
    /// The step for marker 2 has both a Lead and a pause. The pause starts when FocusMap returns,
    /// and its 1.6 seconds outlast the longer tween of 1.4, so the marker's position is read after
    /// the map has come to rest.
    /// </summary>
    public override IReadOnlyList<TutorialStep> Steps =>
    [
        Say(1, PAN, MIDDLE),
        Say(2, KEN, MIDDLE),
        Say(3, PAN, MIDDLE),
        Click(0),
        Click(1).After(1.2f),
        Say(4, KEN, MIDDLE).After(1.5f),
        Say(5, PAN, MIDDLE),
        Click(2).After(1.6f) with { Lead = FocusMap },
        Say(6, KEN, MIDDLE, marker: 3).After(1),
        Say(7, KEN, MIDDLE, marker: 3),
        Click(4),
        Click(5).After(1),
        Click(6),
        Say(8, PAN, MIDDLE, marker: 7).After(1),
        Say(9, PAN, MIDDLE, marker: 7),
        Say(10, PAN, MIDDLE, marker: 8),
        Say(11, PAN, MIDDLE, marker: 9),
        Click(10).Doing(static () => Popup.InfoView.HideView()),
        Click(11).After(1.5f),
        Say(12, PAN, DOWN, marker: 12).After(1.5f),
        Say(13, PAN, DOWN, marker: 13),
        Say(14, KEN, DOWN),
    ];

    static PopupDispatch Popup => PopupManager.GetPopup<PopupDispatch>()!;

    /// <summary>
    /// Starts both tweens without awaiting them. They run in real time because the earlier steps
    /// have set the time scale to 0.
    /// </summary>
    async GameTask FocusMap(CancellationToken token)
    {
        await Wait.RealSeconds(.2, token);
        var (map, id) = (Popup.ZoomPanel, new TweenId("AutoFocus_", Id));
        Tweens.Vector(map, map.PanelPos, new Vector2(169, 902), 1, static (map, at) => map.SetMove(at)).Ease(Ease.OutBack).RealTime().Replaces(id);
        Tweens.Number(map, map.ZoomScale, 1.5f, 1.4f, static (map, zoom) => map.SetZoom(zoom)).Ease(Ease.OutBack).RealTime().Id(id);
        // A step with a Lead does not get its dimmer removed by TakeEffect, so it is done here to
        // show the map moving. Show dims the screen again.
        UI.SetDimmed(false);
    }
}
