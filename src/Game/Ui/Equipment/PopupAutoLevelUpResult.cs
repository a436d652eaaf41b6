/*
 * Runs both result pages from one routine, ShowCell. Show clears the lists and starts the routine,
 * so SetLevelUpData and SetUpgradeData must be called after it, and the opening delay leaves time
 * for them. The routine reveals the levelled items, waits for closeClick, then reveals the merged
 * ones. OnClickClose sets that flag while a merge page is still ahead, and otherwise closes
 * through the base class.
 */
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Equipment;

/// <summary>Reveals the result of quick growth cell by cell: the levelled items, then, after a close press, the merged ones.</summary>
[Popup(ePopupType.ATUO_LEVELUP_RESULT)]
public sealed class PopupAutoLevelUpResult : ResultPopup
{
    const float OpeningDelay = .2f, CellInterval = .05f, CellTime = .2f;
    const int RowsInView = 3;

    readonly List<CellItemView> listLevelUpCellItemView = [], listUpgradeCellItemView = [];

    SceneObject goLevelUpRoot = null!, goUpgradeRoot = null!, trLevelUpCellRoot = null!, trUpgradeCellRoot = null!;
    ScrollView scrollRect = null!;
    Label txtTitle = null!, txtSummary = null!, txtClose = null!;

    IReadOnlyList<IItemLevelUpHandler> listLevelUp = [], listUpgrade = [];
    IReadOnlyDictionary<int, int> dicPrevLevel = new Dictionary<int, int>(), dicUpgrade = new Dictionary<int, int>();
    bool closeClick;
    float fullHeight;

    /// <summary>
    /// With 3 levelled and 2 merged items this holds until the first close press; if either list is
    /// empty it is false throughout.
    /// </summary>
    bool HasNextPage => listLevelUp.Count > 0 && listUpgrade.Count > 0 && !closeClick;

    public override void Show()
    {
        base.Show();
        (listLevelUp, listUpgrade, closeClick) = ([], [], false);
        goLevelUpRoot.SetActive(false);
        goUpgradeRoot.SetActive(false);
        StartRoutine(ShowCell(), nameof(ShowCell));
        SoundManager.PlaySFX(SFX.sfx_reward);
    }

    /// <param name="dicPrevLevel">The previous levels, by item id.</param>
    public void SetLevelUpData(IReadOnlyList<IItemLevelUpHandler> listLevelUp, IReadOnlyDictionary<int, int> dicPrevLevel)
    {
        (this.listLevelUp, this.dicPrevLevel) = (listLevelUp, dicPrevLevel);
        UpdateData();
    }

    /// <param name="dicUpgrade">The number of merges, by item id.</param>
    public void SetUpgradeData(IReadOnlyList<IItemLevelUpHandler> listUpgrade, IReadOnlyDictionary<int, int> dicUpgrade)
    {
        (this.listUpgrade, this.dicUpgrade) = (listUpgrade, dicUpgrade);
        UpdateData();
    }

    /// <summary>Fits the panel height to the longer page.</summary>
    public override void UpdateData()
    {
        var grid = trLevelUpCellRoot.Get<Grid>()!;
        // Rounds up: with 5 columns, 11 items give (11 + 4) / 5 = 3 rows.
        int rows = (Math.Max(listLevelUp.Count, listUpgrade.Count) + grid.Columns - 1) / grid.Columns;
        // Keeps the largest height seen, because the next line shrinks the panel and a second call
        // would otherwise shrink it again. With a full height of 900 and cells 100 high, one row
        // gives 900 - 2 * 100 = 700, and the next call starts from 900 again.
        fullHeight = Math.Max(fullHeight, rtContent!.Height);
        rtContent.Height = fullHeight - Math.Max(0, RowsInView - rows) * grid.Cell.Y;
        UpdateTexts();
    }

    /// <summary>If both pages have items, the first press (or back key) does not close: the merge page follows the last levelled cell.</summary>
    public override void OnClickClose()
    {
        if (!HasNextPage)
        {
            base.OnClickClose();
            return;
        }
        // ShowCell polls this flag only after its last levelled cell. HasNextPage is false from
        // here on, so another press closes the popup even if the merge page has not begun.
        closeClick = true;
        txtClose.TextLocalize("GrowthResult_Done");
    }

    void UpdateTexts()
    {
        if (listLevelUp.Count > 0 && !closeClick)
        {
            txtTitle.TextLocalize("GrowthResult_Levelled");
            // Adds up the levels gained: items going from 3 to 10 and from 1 to 2 give 8. Each
            // listed item needs an entry in dicPrevLevel, since a missing id throws.
            txtSummary.TextLocalize("GrowthResult_Levels", Utils.GetThousandCommaText(listLevelUp.Sum(item => item.Level - dicPrevLevel[item.Id])));
        }
        else
        {
            txtTitle.TextLocalize("GrowthResult_Merged");
            txtSummary.TextLocalize("GrowthResult_Merges", Utils.GetThousandCommaText(dicUpgrade.Values.Sum()));
        }
        txtClose.TextLocalize(HasNextPage ? "GrowthResult_Next" : "GrowthResult_Done");
    }

    IEnumerator<Pause> ShowCell()
    {
        yield return Pause.RealSeconds(OpeningDelay);
        OpenPage(goLevelUpRoot);
        foreach (var item in listLevelUp)
        {
            Reveal(listLevelUpCellItemView, trLevelUpCellRoot, eItemCellViewType.AUTO_LEVELUP_RESULT, item, dicPrevLevel[item.Id]);
            yield return Pause.RealSeconds(CellInterval);
        }
        while (listLevelUp.Count > 0 && !closeClick) yield return Pause.Frame;

        // With merges only, the first page passes empty and without a wait, so there is no page
        // change to animate.
        if (listLevelUp.Count > 0 && IsOpen) animator?.Play("Open");
        // The title changes here and not at the press, which may come while levelled cells are
        // still appearing.
        UpdateTexts();
        OpenPage(goUpgradeRoot);
        foreach (var item in listUpgrade)
        {
            Reveal(listUpgradeCellItemView, trUpgradeCellRoot, eItemCellViewType.AUTO_MERGE_RESULT, item, dicUpgrade[item.Id]);
            yield return Pause.RealSeconds(CellInterval);
        }
    }

    void OpenPage(SceneObject page)
    {
        // Reveal grows its list by one cell per item, so each page has to start from empty lists;
        // this also removes the cells of an earlier showing.
        Utils.SetCellListSize(listLevelUpCellItemView, 0, trLevelUpCellRoot, ePoolUIType.CellItemView);
        Utils.SetCellListSize(listUpgradeCellItemView, 0, trUpgradeCellRoot, ePoolUIType.CellItemView);
        goLevelUpRoot.SetActive(page == goLevelUpRoot);
        goUpgradeRoot.SetActive(page == goUpgradeRoot);
        scrollRect.Stop();
        scrollRect.Position = Vector2.Zero;
    }

    /// <summary>Adds a cell and scrolls to it, unless the player is dragging the list.</summary>
    void Reveal(List<CellItemView> cells, SceneObject root, eItemCellViewType viewType, IItemLevelUpHandler item, int number)
    {
        // Growing the list by one makes cells[^1] the cell for this item.
        Utils.SetCellListSize(cells, cells.Count + 1, root, ePoolUIType.CellItemView);
        var cell = cells[^1];
        cell.InitCell(viewType, item, null, number);
        cell.PlayRewardFx();
        cell.Object.PopIn(CellTime).Ease(Ease.OutQuint);
        SoundManager.PlaySFX(SFX.sfx_reward_cell);
        if (!scrollRect.IsHeld) scrollRect.GlideTo(scrollRect.Range, CellTime);
    }
}
