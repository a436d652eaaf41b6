using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Equipment;

/// <summary>What one tap has done, cell by cell: first the page of what has levelled, and after a press that of what was merged.</summary>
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

    /// <param name="dicPrevLevel">The level of each before, by item.</param>
    public void SetLevelUpData(IReadOnlyList<IItemLevelUpHandler> listLevelUp, IReadOnlyDictionary<int, int> dicPrevLevel)
    {
        (this.listLevelUp, this.dicPrevLevel) = (listLevelUp, dicPrevLevel);
        UpdateData();
    }

    /// <param name="dicUpgrade">How many there were of each, by item.</param>
    public void SetUpgradeData(IReadOnlyList<IItemLevelUpHandler> listUpgrade, IReadOnlyDictionary<int, int> dicUpgrade)
    {
        (this.listUpgrade, this.dicUpgrade) = (listUpgrade, dicUpgrade);
        UpdateData();
    }

    /// <summary>The panel is as high as its longer page needs.</summary>
    public override void UpdateData()
    {
        var grid = trLevelUpCellRoot.Get<Grid>()!;
        int rows = (Math.Max(listLevelUp.Count, listUpgrade.Count) + grid.Columns - 1) / grid.Columns;
        fullHeight = Math.Max(fullHeight, rtContent!.Height);
        rtContent.Height = fullHeight - Math.Max(0, RowsInView - rows) * grid.Cell.Y;
        UpdateTexts();
    }

    /// <summary>The first press, also of the back key, turns to the merges if there are any.</summary>
    public override void OnClickClose()
    {
        if (!HasNextPage)
        {
            base.OnClickClose();
            return;
        }
        closeClick = true;
        UpdateTexts();
    }

    void UpdateTexts()
    {
        if (listLevelUp.Count > 0 && !closeClick)
        {
            txtTitle.TextLocalize("GrowthResult_Levelled");
            txtSummary.TextLocalize("GrowthResult_Levels", listLevelUp.Sum(item => item.Level - dicPrevLevel[item.Id]));
        }
        else
        {
            txtTitle.TextLocalize("GrowthResult_Merged");
            txtSummary.TextLocalize("GrowthResult_Merges", dicUpgrade.Values.Sum());
        }
        txtClose.TextLocalize(HasNextPage ? "GrowthResult_Next" : "GrowthResult_Done");
    }

    /// <summary>A press doesn't wait for the last levelled cell: a full bag has hundreds.</summary>
    IEnumerator<Pause> ShowCell()
    {
        yield return Pause.RealSeconds(OpeningDelay);
        OpenPage(goLevelUpRoot);
        for (int i = 0; i < listLevelUp.Count && !closeClick; i++)
        {
            var item = listLevelUp[i];
            Reveal(listLevelUpCellItemView, trLevelUpCellRoot, eItemCellViewType.AUTO_LEVELUP_RESULT, item, dicPrevLevel[item.Id]);
            yield return Pause.RealSeconds(CellInterval);
        }
        while (listLevelUp.Count > 0 && !closeClick) yield return Pause.Frame;

        OpenPage(goUpgradeRoot);
        foreach (var item in listUpgrade)
        {
            Reveal(listUpgradeCellItemView, trUpgradeCellRoot, eItemCellViewType.AUTO_MERGE_RESULT, item, dicUpgrade[item.Id]);
            yield return Pause.RealSeconds(CellInterval);
        }
    }

    void OpenPage(SceneObject page)
    {
        Utils.SetCellListSize(listLevelUpCellItemView, 0, trLevelUpCellRoot, ePoolUIType.CellItemView);
        Utils.SetCellListSize(listUpgradeCellItemView, 0, trUpgradeCellRoot, ePoolUIType.CellItemView);
        goLevelUpRoot.SetActive(page == goLevelUpRoot);
        goUpgradeRoot.SetActive(page == goUpgradeRoot);
        scrollRect.Stop();
        scrollRect.Position = Vector2.Zero;
    }

    /// <summary>The list follows the newest cell until the player scrolls it himself.</summary>
    void Reveal(List<CellItemView> cells, SceneObject root, eItemCellViewType viewType, IItemLevelUpHandler item, int number)
    {
        Utils.SetCellListSize(cells, cells.Count + 1, root, ePoolUIType.CellItemView);
        var cell = cells[^1];
        cell.InitCell(viewType, item, null, number);
        cell.PlayRewardFx();
        cell.Object.PopIn(CellTime).Ease(Ease.OutQuint);
        SoundManager.PlaySFX(SFX.sfx_reward_cell);
        if (!scrollRect.IsHeld) scrollRect.GlideTo(scrollRect.Range, CellTime);
    }
}
