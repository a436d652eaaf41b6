/*
 * Turns pointer input into a chain or a tool target and hands it over on release. Cells report
 * press and enter, Mode picks the normal, brush or bomb handler, and Update notices the release
 * and starts the matching action. The chain, _isDragging and _isBooming are shared with that
 * action, which blocks new drags, mode changes and rebinding until it ends. Init has to come
 * first, since it sets the parent and binds the saved board. Dimming shows which cells can be
 * chosen next and is recomputed after each change of the chain.
 */
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Meditation;
using Thornvale.Game.Tutorial;

namespace Thornvale.Game.Ui.Meditation;

/// <summary>The meditation board: the player drags a chain of neighbouring blocks of one colour, or picks the target of a tool.</summary>
public sealed partial class MeditationMiniGameView : Component
{
    const int Point = (int)eCurrencyType.MEDITATION_MINIGAME_POINT;
    const float ChosenScale = 1.15f, PanelSeconds = .3f;

    /// <summary>For squared distances in half cells: the same column is 4 away, the next column half a row apart 5.</summary>
    const float Reach = 5.1f;

    public enum eGameMode { NORMAL = 0, BRUSH = 1, BOMB = 2 }

    List<MeditationMiniGameCell> listCell = null!;
    FadingVeil goDimmedPanel = null!;
    SceneObject goDimmedCloseButton = null!, goBrushInfoPanel = null!, goBombnfoPanel = null!, goBrushButton = null!, goBombButton = null!;

    /// <summary>The chain in drag order, or the one target of a tool.</summary>
    readonly List<MeditationMiniGameCell> listSelected = [];

    PopupMeditationMinigame? _parent;
    /// <summary>
    /// Both can be true at once: a boom starts with the drag flag still set and lowers it in
    /// ClearChain. Checks for a running drag therefore test _isBooming as well.
    /// </summary>
    bool _isDragging, _isBooming;

    static MeditationMiniGameView() => StaticState.ResetBy(static () => OnNormalBoom = null);

    /// <summary>Called at the start of every normal boom; the tutorial waits for it.</summary>
    public static Action? OnNormalBoom { get; set; }

    public eGameMode Mode { get; private set; }
    public IReadOnlyList<MeditationMiniGameCell> Cells => listCell;

    /// <summary>A drag or a boom is running.</summary>
    public bool IsBusy => _isDragging || _isBooming;

    PopupMeditationMinigame Parent => _parent ?? throw new InvalidOperationException("The board is used before Init.");

    public static bool HasPoint => ItemSystem.GetAmount(Point) >= 1;

    /// <summary>
    /// The first coloured cell decides. Joker, block 3, joker has the colour 3; jokers alone have
    /// none and can still take on any colour.
    /// </summary>
    int? ChainColour => listSelected.Select(static cell => cell.Colour).FirstOrDefault(static colour => colour is not null);

    public void Init(PopupMeditationMinigame parent)
    {
        _parent = parent;
        _isDragging = _isBooming = false;
        foreach (var cell in listCell) cell.RaiseLink();
        InitCell();
        BindBoard();
        SetNormalMode();
    }

    /// <summary>Shows the saved board, whose records are replaced when the player data is loaded anew. A running boom refills it itself.</summary>
    public void BindBoard()
    {
        if (_isBooming) return;
        // Fills gaps before the records are read. The returned blocks are not needed, since all
        // records are drawn below.
        MeditationSystem.FillMiniGameBoard();
        // Emptied first, because a cell without a saved record would otherwise keep its old block.
        foreach (var cell in listCell) cell.SetData(this, null);
        Refill(PDManager.Data.Meditation.MiniGameBlocks);
        // Redrawing a block removes its dimming, so a tool mode has to apply its own again.
        if (Mode != eGameMode.NORMAL) SetCellDimmed();
    }

    public void InitCell()
    {
        CellScaleAllReset();
        CellDimmedaAllReset();
    }

    public void UpdateView(IEnumerable<MediationMiniGameBlockData> blocks)
    {
        foreach (var block in blocks)
        {
            var cell = listCell.Find(cell => cell.Idx == block.Idx);
            // A record whose index has no cell on the board is skipped.
            cell?.SetData(this, block);
            cell?.UpdateView();
        }
    }

    public void SetNormalMode()
    {
        if (!IsBusy) LeaveToolMode();
    }

    public void SetBrushMode() => EnterToolMode(eGameMode.BRUSH);

    public void SetBombMode() => EnterToolMode(eGameMode.BOMB);

    /// <summary>
    /// The point is only checked here and spent in BoomBlock, so a drag that is dropped costs
    /// nothing.
    /// </summary>
    public void StartNormalDrag(MeditationMiniGameCell cell)
    {
        if (!HasPoint) PopupManager.ShowToast("Currency_Lack_MEDITATION_MINIGAME_POINT".Localize());
        else if (!IsBusy)
        {
            StartChain(cell);
            Parent.StartMiniGameQuote();
        }
    }

    public void AddToNormalDragList(MeditationMiniGameCell cell)
    {
        if (!HasPoint || !_isDragging || _isBooming) return;

        // The chain is not empty here: StartChain raises the drag flag and adds a cell in one go,
        // and ClearChain undoes both.
        var last = listSelected[^1];
        // Moving back onto the previous cell takes the last one off. With A, B, C, entering B
        // leaves A, B, while entering A does nothing because it is already in the chain.
        if (listSelected.Count >= 2 && cell == listSelected[^2])
        {
            listSelected.Remove(last);
            last.SetSelected(false, null);
            last.SetScale(1, isTween: true);
            // This cell is the end of the chain again, so its link to the removed cell goes.
            cell.SetSelected(true, null);
            SetCellDimmed();
        }
        else if (!listSelected.Contains(cell) && FitsColour(cell) && CheckSelectedNearBlock(cell))
        {
            Append(cell);
            // A link belongs to the earlier cell and points at the later one, so the former end is
            // updated too.
            last.SetSelected(true, cell);
        }
    }

    public void EndNormalDrag()
    {
        // While the tutorial runs, a chain that lacks one of the required cells is dropped without
        // a boom.
        bool missesLesson = Tutorial_MEDITATION_MINIGAME.IsProgressing
            && !Tutorial_MEDITATION_MINIGAME.RequiredCells.All(index => listSelected.Exists(cell => cell.Idx == index));
        if (missesLesson) DropDrag();
        else Release(BoomBlock);
    }

    public void StartBrushDrag(MeditationMiniGameCell cell) => Aim(cell, isAllowed: !IsBusy);

    /// <summary>
    /// Aiming is the same for both tools; they differ in what the release plays.
    /// </summary>
    public void StartBombDrag(MeditationMiniGameCell cell) => StartBrushDrag(cell);

    /// <summary>
    /// Moving onto another coloured cell moves the aim there. The current target is excluded, so
    /// its animation does not restart.
    /// </summary>
    public void AddToBrushDragList(MeditationMiniGameCell cell) => Aim(cell, isAllowed: _isDragging && !_isBooming && !listSelected.Contains(cell));

    public void AddToBombDragList(MeditationMiniGameCell cell) => AddToBrushDragList(cell);

    public void EndBrushDrag() => Release(ChangeBlock);

    public void EndBombDrag() => Release(BoomAllSameTypeBlock);

    internal void OnPointerDown(MeditationMiniGameCell cell)
    {
        if (Mode == eGameMode.NORMAL) StartNormalDrag(cell);
        else if (Mode == eGameMode.BRUSH) StartBrushDrag(cell);
        else StartBombDrag(cell);
    }

    internal void OnPointerEnter(MeditationMiniGameCell cell)
    {
        if (Mode == eGameMode.NORMAL) AddToNormalDragList(cell);
        else if (Mode == eGameMode.BRUSH) AddToBrushDragList(cell);
        else AddToBombDragList(cell);
    }

    /// <summary>Ends a drag without a boom and without cost.</summary>
    internal void DropDrag()
    {
        // A running boom still reads the chain and clears it itself, so closing the popup must not
        // empty it here.
        if (!_isDragging || _isBooming) return;
        ClearChain();
        InitCell();
    }

    protected override void Update()
    {
        // Cells report no release, so it is polled here, which also catches a pointer lifted
        // outside the board.
        if (!_isDragging || Loop.Current.Pointers.IsAnyDown) return;
        if (Mode == eGameMode.NORMAL) EndNormalDrag();
        else if (Mode == eGameMode.BRUSH) EndBrushDrag();
        else EndBombDrag();
    }

    protected override void Disabled() => DropDrag();

    void EnterToolMode(eGameMode mode)
    {
        if (IsBusy || Mode == mode) return;
        // Set before the two calls below, since both read Mode.
        Mode = mode;
        SetDimmedPanelActive(true);
        SetCellDimmed();
    }

    void LeaveToolMode()
    {
        Mode = eGameMode.NORMAL;
        CellDimmedaAllReset();
        SetDimmedPanelActive(false);
    }

    void Aim(MeditationMiniGameCell cell, bool isAllowed)
    {
        // Jokers, special blocks and empty cells have no colour and cannot be a target.
        if (!isAllowed || cell.Colour is null) return;
        // Returns the former target to its normal look, as StartChain merely drops it from the
        // list.
        CellScaleAllReset();
        StartChain(cell);
    }

    void StartChain(MeditationMiniGameCell cell)
    {
        listSelected.Clear();
        _isDragging = true;
        Append(cell);
    }

    void Append(MeditationMiniGameCell cell)
    {
        listSelected.Add(cell);
        cell.SetScale(ChosenScale, isTween: true);
        // The newest cell is the end of the chain and has nothing to link to yet.
        cell.SetSelected(true, null);
        SetCellDimmed();
    }

    void ClearChain()
    {
        listSelected.Clear();
        _isDragging = false;
    }

    void Release(Func<GameTask> play)
    {
        if (_isBooming) return;
        // The action runs up to its first wait before it returns and has raised _isBooming by
        // then. Otherwise the next Update could find _isDragging still set and release the same
        // chain twice.
        _ = play();
        CellDimmedaAllReset();
    }

    /// <summary>
    /// A colourless cell fits any chain. While the chain has no colour, the cell's colour is
    /// compared with itself and fits as well.
    /// </summary>
    bool FitsColour(MeditationMiniGameCell cell) => cell.Colour is not { } colour || (ChainColour ?? colour) == colour;

    /// <summary>
    /// Measured from the end of the chain, not from its other cells. Doubling turns half rows into
    /// whole numbers: one column and half a row give 4 + 1 = 5 and are in reach, one column and one
    /// and a half rows give 4 + 9 = 13 and are not.
    /// </summary>
    bool CheckSelectedNearBlock(MeditationMiniGameCell cell) => (2 * (cell.IdxXY - listSelected[^1].IdxXY)).LengthSquared() < Reach;

    void SetCellDimmed()
    {
        // In normal mode nothing is dimmed until the chain has a colour. This also keeps
        // CheckSelectedNearBlock from reading the end of an empty chain. After that, the chain
        // itself and the fitting neighbours of its end stay bright; in a tool mode it is the
        // coloured cells.
        bool hasColour = ChainColour is not null;
        foreach (var cell in listCell)
            cell.SetDimmed(Mode != eGameMode.NORMAL
                ? cell.Colour is null
                : hasColour && !(FitsColour(cell) && (listSelected.Contains(cell) || CheckSelectedNearBlock(cell))));
    }

    void CellDimmedaAllReset()
    {
        foreach (var cell in listCell) cell.SetDimmed(false);
    }

    void CellScaleAllReset()
    {
        foreach (var cell in listCell)
        {
            // Set without a tween, so a cell that is chosen right afterwards grows from its normal
            // size.
            cell.SetScale(1, isTween: false);
            cell.SetSelected(false, null);
        }
    }

    void SetDimmedPanelActive(bool isActive)
    {
        var id = new TweenId(nameof(SetDimmedPanelActive), Id);
        // Both panels share this id. Killing it first stops an unfinished shrink, whose OnDone
        // would otherwise deactivate a panel that has just been shown again.
        Tweens.Kill(id);
        goDimmedPanel.Set(isActive);
        goDimmedCloseButton.SetActive(isActive);
        Explain(goBrushInfoPanel, Mode == eGameMode.BRUSH);
        Explain(goBombnfoPanel, Mode == eGameMode.BOMB);

        // The panel of the current mode pops in; the other shrinks and is deactivated at the end,
        // so that its animation stays visible. In normal mode both shrink.
        void Explain(SceneObject panel, bool isShown)
        {
            if (isShown)
            {
                panel.SetActive(true);
                panel.PopIn(PanelSeconds).Ease(Ease.OutBack).Id(id);
            }
            else panel.ScaleTo(0, PanelSeconds).Ease(Ease.InBack).Id(id).OnDone(() => panel.SetActive(false));
        }
    }
}
