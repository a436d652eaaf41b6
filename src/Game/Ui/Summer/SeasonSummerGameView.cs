/*
 * Builds the ice-break board and runs its three panels. The first Init creates the blocks and
 * links the neighbours; each Init then binds blocks to the board's data by index and redraws. A
 * broken block reports to OnBlockBroken, which may play the reveal effect, offer a reset or start
 * one. Renew replaces the data and plays the animation that calls InitCellsAndUpdateView, and
 * until that call the blocks still hold the old data.
 */
using JetBrains.Annotations;
using Thornvale.Game.Systems.Events;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Summer;

/// <summary>The ice-break board: a hexagon of 61 blocks, and the panels for its rules, its remaining rewards and its reset.</summary>
public sealed class SeasonSummerGameView : Component
{
    const int Radius = 4;
    const float RowSpacing = .87f, NeighbourReach = 5.1f, BlockWidth = 71;
    const string ResetState = "Play", AdPlace = "popup_free_ad", Texts = "PopupSeasonSummer_GameView_";

    readonly List<SeasonSummerGameCell> listCell = [];
    SceneObject trBoard = null!, goResetYesAd = null!, goResetYesFree = null!;
    Animator boardAnimator = null!;
    SubPanel goResetView = null!, goHowView = null!, goLeftView = null!;
    Label txtResetTitle = null!, txtResetDesc = null!, txtHowBlankCount = null!;
    CellRepeater listHowReward = null!, listLeftReward = null!;
    CellSummerBoardReward howTemplate = null!, leftTemplate = null!;

    public IReadOnlyList<SeasonSummerGameCell> Cells => listCell;

    static SeasonEventSummerMiniGameData Board => SummerEventSystem.Data!.MiniGame;
    static IReadOnlyList<SpecSummerMiniGameReward> Rows => SpecCall.GetSummerMiniGameRewardByEventId(SummerEventSystem.Data!.EventId);
    /// <summary>
    /// The row with reward_id 0 carries the number of blanks, so it is no reward to list.
    /// </summary>
    static List<SpecSummerMiniGameReward> Rewards => [.. Rows.Where(static row => row.reward_id != 0)];

    /// <summary>Binds at every showing, because the popup outlives the event.</summary>
    public void Init()
    {
        foreach (var panel in (SubPanel[])[goResetView, goHowView, goLeftView]) panel.Object.SetActive(false);
        // Positions and links do not depend on the event's data, so one build serves later boards
        // too.
        if (listCell.Count == 0)
        {
            BuildBlocks();
            InitLink();
        }
        InitCellsAndUpdateView();
    }

    public void InitCells()
    {
        // Blocks and data pair up by index, which makes sense only for equal counts; otherwise the
        // bindings stay as they are.
        if (listCell.Count != Board.Cells.Count) return;
        for (int i = 0; i < listCell.Count; i++) listCell[i].Init(this, Board.Cells[i]);
    }

    public void InitLink() => listCell.ForEach(cell => cell.SetNearNode(CheckSelectedNearBlock(cell)));

    /// <summary>
    /// Compares squared, doubled distances. The next block in a row gives 4 and one in the
    /// adjoining row about 4.03, while the next farther ones give about 12, so a block gets at most
    /// six neighbours.
    /// </summary>
    public List<SeasonSummerGameCell> CheckSelectedNearBlock(SeasonSummerGameCell cell) =>
        listCell.FindAll(other => other != cell && (2 * (other.Pos - cell.Pos)).LengthSquared() < NeighbourReach);

    public void UpdateView() => listCell.ForEach(static cell => cell.UpdateView());

    /// <summary>The reset animation calls it while the wave hides the board.</summary>
    public void InitCellsAndUpdateView()
    {
        InitCells();
        UpdateView();
    }

    public void PlayFxNotRevealedCells() => listCell.ForEach(static cell => cell.PlayFxIfNotRevealed());

    /// <summary>Follows a successful break.</summary>
    public void OnBlockBroken(SeasonSummerGameCell cell)
    {
        // Tests for equality, so the effect belongs to the break that reaches the threshold and
        // not to later ones.
        if (Board.RewardCount == SummerEventSystem.MINIGAME_CELL_REVEAL_THRES) PlayFxNotRevealedCells();
        // The prize comes first and asks the player. Without it, a board whose unbroken blocks are
        // all blank resets at once and for free.
        if (cell.Data.IsPrize) ShowResetPopup((Texts + "Reset_EventPointGet_Title").Localize(), (Texts + "Reset_EventPointGet_Desc").Localize(), true);
        else if (Board.Cells.All(static block => block.IsRewarded || block.IsBlank)) ResetBoard(true);
    }

    /// <summary>
    /// The reset is free once the prize is broken; before that, or on a board without a prize, it
    /// takes an ad.
    /// </summary>
    public void OnClickReset() => ShowResetPopup(
        (Texts + "Button_Reset").Localize(), (Texts + "Reset_Normal_Desc").Localize(), Board.Cells.FirstOrDefault(static block => block.IsPrize) is { IsRewarded: true });

    public void ShowResetPopup(string title, string desc, bool isFree)
    {
        goResetView.Open();
        (txtResetTitle.Text, txtResetDesc.Text) = (title, desc);
        goResetYesFree.SetActive(isFree);
        goResetYesAd.SetActive(!isFree);
    }

    public void HideResetPopup() => goResetView.Hide();

    public void ResetBoard(bool isFree)
    {
        SoundManager.PlaySFX(SFX.sfx_camera_transition);
        if (isFree) Renew();
        else AdNetworkManager.ShowRewardAVIAd(AdPlace, isWatched =>
        {
            // The event can end while the ad runs, so it is checked again before the board is
            // renewed.
            if (isWatched && SummerEventSystem.IsOpened) Renew();
        });
    }

    public void ShowHowPopup()
    {
        goHowView.Open();
        listHowReward.Show(Rewards, howTemplate, static (cell, row) => cell.Show(row, $"x{row.block_count}"));
        txtHowBlankCount.Text = $"x{Rows.FirstOrDefault(static row => row.reward_id == 0)?.block_count ?? 0}";
    }

    [PublicAPI]
    public void HideHowPopup() => goHowView.Hide();

    public void ShowLeftPopup()
    {
        goLeftView.Open();
        // Shows what is left against the total: with 3 of 5 blocks broken it reads 2/5.
        listLeftReward.Show(Rewards, leftTemplate, static (cell, row) =>
            cell.Show(row, $"{Board.Cells.Count(block => !block.IsRewarded && block.RewardId == row.id)}/{row.block_count}"));
    }

    [PublicAPI]
    public void HideLeftPopup() => goLeftView.Hide();

    void BuildBlocks()
    {
        for (int row = -Radius; row <= Radius; row++)
        {
            // The rows hold 5, 6, 7, 8, 9, 8, 7, 6 and 5 blocks, 61 together.
            int count = 2 * Radius + 1 - Math.Abs(row);
            for (int i = 0; i < count; i++)
            {
                var cell = Templates.Build<SeasonSummerGameCell>(trBoard);
                // Centres each row: 5 blocks run from -2 to 2 and 6 from -2.5 to 2.5, so adjoining
                // rows are offset by half a block.
                cell.Pos = new Vector2(i - (count - 1) / 2f, -row * RowSpacing);
                cell.Object.Rect!.AnchoredPosition = cell.Pos * BlockWidth;
                listCell.Add(cell);
            }
        }
    }

    void Renew()
    {
        // The new board is in place and its save requested before the animation starts, so the
        // wave finds it when it binds the blocks.
        Board.ResetBoard(SummerEventSystem.Data!.EventId);
        PDManager.RequestSave(eUserData.Event);
        boardAnimator.Play(ResetState);
        HideResetPopup();
    }
}

/// <summary>One kind of reward under the ice, with the number of its blocks.</summary>
public sealed class CellSummerBoardReward : Component
{
    CellItemView cellItem = null!;
    Label txtCount = null!;

    public void Show(SpecSummerMiniGameReward row, string count)
    {
        cellItem.InitCell(eItemCellViewType.REWARD, new RewardData(row.reward_id, row.reward_amount));
        txtCount.Text = count;
    }
}
