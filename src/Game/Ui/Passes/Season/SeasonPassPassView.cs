/*
 * Feeds the season's steps to a scroller as its ICellSource and draws the claim-all and buy
 * buttons around it. UpdateView copies the steps into listData, reloads the scroller, scrolls to
 * something claimable and then refreshes the buttons. It also serves as the redraw after a
 * claim-all, after a closed offer and on experience or level events. The scroller calls back into
 * CountCells, SizeOf and CellOf, which rely on listData being filled already.
 */
using Thornvale.Game.Net;
using Thornvale.Game.Services.Store;
using Thornvale.Game.Systems.Passes;
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Ui.Rewards;
using static Thornvale.GameData.Enums.eProductID;

namespace Thornvale.Game.Ui.Passes;

/// <summary>The season's reward track, with the gift cell behind its last level and the buttons of its three products.</summary>
public sealed class SeasonPassPassView : Component, ICellSource
{
    const float RowHeight = 140, GiftCellHeight = 240;

    readonly List<PassData> listData = [];

    CellList _scroller = null!;
    CellPass cellPass = null!;
    CellSeasonPassLast cellPassLast = null!;
    PopupBoxProbView probView = null!;
    SceneObject goClaimAllBtn = null!, goLock = null!, goPassArea = null!, goBasicPass = null!, goMasterPass = null!, goBasicMasterPass = null!;
    Label txtClaimAllCount = null!, txtPassPriceBasic = null!, txtPassPriceMaster = null!, txtPassPriceBasicMaster = null!;

    static PlayerSeasonPass Pass => PDManager.Data.SeasonPass;

    /// <summary>
    /// The gift cell sits one past the steps. Ten steps use indices 0 to 9 and the gift cell 10, an
    /// index that CountCells leaves out under the old pass system.
    /// </summary>
    public bool IsLastCell(int dataIndex) => dataIndex == listData.Count;

    public int GetRewardableCount() => listData.CountClaimable();

    public void UpdateView()
    {
        InitData();
        AutoScrollSnap();
        UpdateClaimAll();
        UpdatePass();
    }

    public void InitData()
    {
        listData.Clear();
        listData.AddRange(Pass.CurSeasonPass);
        // The source is attached once. Afterwards listData is the same list with new content, so
        // the scroller has to be told to reload.
        if (_scroller.Source is null) _scroller.Source = this;
        else _scroller.ReloadInPlace();
    }

    public void AutoScrollSnap()
    {
        int first = listData.FindIndex(PassRules.IsClaimable);
        // A claimable step comes first. If there is none but a gift box is waiting, the target is
        // the gift cell at listData.Count, and with neither the index stays -1 and the list does
        // not move.
        _scroller.ScrollToRow(first < 0 && Pass.GetGiftPoint().Boxes > 0 ? listData.Count : first);
    }

    public void UpdateClaimAll()
    {
        int count = GetRewardableCount();
        goClaimAllBtn.SetActive(count > 0);
        txtClaimAllCount.Text = $"{count}";
    }

    public void UpdatePass()
    {
        bool isVip = Pass.IsVip(), sellsMaster = SpecCall.Option(eOption.SEASON_PASS_MASTER_PASS_ACTIVE) == 1 && !Pass.IsMaxLevel();
        goLock.SetActive(!isVip);
        if (StorePlatform.IsIos && Utils.IsAdminOn())
        {
            // A store's inspection must be able to reach every product.
            var purchases = PDManager.Data.Purchase;
            goBasicPass.SetActive(!purchases.HasRecord(qvex_pass_season_1_basic));
            goMasterPass.SetActive(!purchases.HasRecord(qvex_pass_season_1_master));
            goBasicMasterPass.SetActive(!purchases.HasRecord(qvex_pass_season_1_basic_master));
            // Reads the flags just set on the buttons themselves, so the area shows as long as one
            // of the products has no purchase record.
            goPassArea.SetActive(goBasicPass.IsActiveSelf || goMasterPass.IsActiveSelf || goBasicMasterPass.IsActiveSelf);
        }
        else
        {
            // A player without the pass is offered the basic product and, while it is sold, the
            // master one. With the pass only the combined product can remain, and a master owner
            // loses the whole area.
            goPassArea.SetActive(!Pass.IsMasterVip());
            goBasicPass.SetActive(!isVip);
            goMasterPass.SetActive(!isVip && sellsMaster);
            goBasicMasterPass.SetActive(isVip && sellsMaster);
        }

        // The buttons are already set at this point, so a missing season spec only leaves the
        // former price texts in place.
        if (Pass.CurrSeasonSpec is not { } season) return;
        txtPassPriceBasic.Text = IAPManager.GetPriceString(season.basic_product_id.ToEnumString());
        txtPassPriceMaster.Text = IAPManager.GetPriceString(season.master_product_id.ToEnumString());
        txtPassPriceBasicMaster.Text = IAPManager.GetPriceString(season.basic_master_product_id.ToEnumString());
    }

    public void OnClickClaimAll() => _ = TryGetRewardAll();

    public GameTask TryGetRewardAll() => PassScreens.ClaimAll(listData, goClaimAllBtn, UpdateView);

    public void OnClickGiftOdds() => probView.Show();

    public void OnClickBuyBasicPass() => PassScreens.Offer(qvex_pass_season_1_basic, UpdateView);

    public void OnClickBuyMasterPass() => PassScreens.Offer(qvex_pass_season_1_master, UpdateView);

    public void OnClickBuyBasicMasterPass() => PassScreens.Offer(qvex_pass_season_1_basic_master, UpdateView);

    int ICellSource.CountCells(CellList list) => listData.Count + (Pass.IsOldPassSystem() ? 0 : 1);

    float ICellSource.SizeOf(CellList list, int index) => IsLastCell(index) ? GiftCellHeight : RowHeight;

    Component ICellSource.CellOf(CellList list, int index)
    {
        if (IsLastCell(index))
        {
            var gifts = list.Take(cellPassLast);
            gifts.Init();
            return gifts;
        }
        var row = list.Take(cellPass);
        // Under the old pass system no gift cell follows, so the final step draws the closing
        // slider. Otherwise no row counts as last.
        row.SetData(listData[index], Pass.IsOldPassSystem() && index == listData.Count - 1);
        return row;
    }

    protected override void Enabled()
    {
        Subscribe(Pass.OnExpChanged, UpdateView);
        Subscribe(Pass.OnLevelChanged, UpdateView);
    }
}
