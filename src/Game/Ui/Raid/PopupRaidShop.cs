/*
 * Shows the raid coin shop, with the ring summon beside a list of products. UpdateData takes the
 * product entries from the player's data and binds a cell to each; it runs on opening, on a new
 * day and on a season change. Opening also sets up the summon view and holds the list at its top
 * for a moment.
 */
using Thornvale.Game.Systems.Raid;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Summon;

namespace Thornvale.Game.Ui.Raid;

/// <summary>The raid coin shop: the ring summon, and products with a limit for each season.</summary>
[Popup(ePopupType.BOSS_RAID_SHOP)]
public sealed class PopupRaidShop : PopupBase
{
    const float ScrollLockSeconds = .4f;

    RingSummonView summonView = null!;
    CellRepeater trCellRoot = null!;
    CellRaidShop cellTemplate = null!;
    ScrollView scroll = null!;
    SceneObject btnOdds = null!;

    List<BossRaidShopData> listData = [];
    List<CellRaidShop> listCell = [];

    public override void Show()
    {
        base.Show();
        Subscribe(TimeManager.OnNextDay, UpdateData);
        Subscribe(BossRaidSystem.OnSeasonChanged, UpdateData);
        UpdateData();
        summonView.Init();
        btnOdds.SetActive(Utils.HasProbLink(eProbLinkType.RING));
        StartRoutine(HoldAtTop(), nameof(HoldAtTop));
    }

    /// <summary>Binds the cells anew, because a new season replaces the entries.</summary>
    public override void UpdateData()
    {
        InitData();
        InitCell();
    }

    /// <summary>
    /// Entries without a spec are dropped here, so no cell is made for them.
    /// </summary>
    public void InitData() => listData = [.. PDManager.Data.BossRaidShop.ShopDatas.Where(static entry => entry.Spec is not null)];

    public void InitCell() => listCell = trCellRoot.Show(listData, cellTemplate, static (cell, entry) => cell.InitCell(entry));

    /// <summary>
    /// Redraws the cells with the entries they already hold; replaced entries need UpdateData.
    /// </summary>
    public void UpdateView()
    {
        foreach (var cell in listCell) cell.UpdateView();
    }

    public void OnClickProbLink() => Utils.GoToProbLink(eProbLinkType.RING);

    IEnumerator<Pause> HoldAtTop()
    {
        // Scrolling is off while the list is set to its top, so a drag cannot move it during the
        // first 0.4 seconds.
        scroll.IsEnabled = false;
        scroll.Position = Vector2.Zero;
        yield return Pause.RealSeconds(ScrollLockSeconds);
        scroll.IsEnabled = true;
    }
}
