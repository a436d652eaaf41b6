/*
 * Shows the summer pass and starts its claims and its purchase. UpdateView runs InitData first,
 * because the scroll target, the claim count and the last-row check all read listData. It is also
 * the callback after claims and purchases and on changes of level or exp, while a change in a
 * single step refreshes only the claim button.
 */
using Thornvale.Game.Net;
using Thornvale.Game.Services.Store;
using Thornvale.Game.Systems.Events;
using Thornvale.Game.Systems.Passes;
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Ui.Passes;

namespace Thornvale.Game.Ui.Summer;

/// <summary>The summer pass: its level, its rows and the offer of its paid track.</summary>
public sealed class SeasonSummerPassView : Component
{
    const string Product = "Summer_Pass";

    readonly List<PassData> listData = [];
    CellList _scroller = null!;
    CellPass cellPass = null!;
    PassLevelHeader levelHeader = null!;
    SceneObject goClaimAllBtn = null!, goLock = null!, goPassArea = null!, goBasicPass = null!;
    Label txtClaimAllCount = null!, txtPassPriceBasic = null!;

    static SeasonEventSummerPass Pass => SummerEventSystem.Data!.Pass;

    public int GetRewardableCount() => listData.CountClaimable();

    public void UpdateView()
    {
        InitData();
        AutoScrollSnap();
        UpdateClaimAll();
        UpdatePass();
        UpdateLevelInfo();
    }

    public void InitData()
    {
        listData.Clear();
        listData.AddRange(Pass.Data);
        _scroller.Show(listData, cellPass, Bind, keepsPosition: true);
    }

    /// <summary>
    /// FindIndex gives -1 when nothing can be claimed, and ScrollToRow receives that value.
    /// </summary>
    public void AutoScrollSnap() => _scroller.ScrollToRow(listData.FindIndex(PassRules.IsClaimable));

    public void UpdateClaimAll()
    {
        goClaimAllBtn.SetActive(GetRewardableCount() > 0);
        txtClaimAllCount.Write(GetRewardableCount());
    }

    public void UpdatePass()
    {
        // A store's inspection must be able to reach the product until it has been bought once.
        bool isInspected = StorePlatform.IsIos && Utils.IsAdminOn();
        // Under inspection the purchase record decides and not the pass itself, so an admin whose
        // pass is already VIP still gets the offer if no purchase is recorded.
        bool isOffered = isInspected ? !PDManager.Data.Purchase.HasRecord(eProductID.qvex_pass_summer_basic) : !Pass.IsVip();
        goLock.SetActive(!Pass.IsVip());
        // In normal play the area stays after the purchase and only the offer inside it goes;
        // under inspection both go together.
        goPassArea.SetActive(isOffered || !isInspected);
        goBasicPass.SetActive(isOffered);
        txtPassPriceBasic.Text = IAPManager.GetPriceString(nameof(eProductID.qvex_pass_summer_basic));
    }

    public void UpdateLevelInfo()
    {
        levelHeader.ShowLevel(Pass, Pass.Level);
        UpdateLevelInfo_Slider();
    }

    /// <summary>
    /// The level may have no row, in which case the header gets null for the exp needed.
    /// </summary>
    public void UpdateLevelInfo_Slider() => levelHeader.ShowExp(Pass, Pass.Exp, Pass.CurrPassLevelSepc?.exp);

    public void OnClickClaimAll() => _ = TryGetRewardAll();

    /// <summary>
    /// Passes on the list as InitData last filled it, with UpdateView as the callback to redraw the
    /// screen.
    /// </summary>
    public GameTask TryGetRewardAll() => PassScreens.ClaimAll(listData, goClaimAllBtn, UpdateView, Product);

    public void OnClickBuyBasicPass() => PassScreens.Offer(eProductID.qvex_pass_summer_basic, UpdateView);

    protected override void Enabled()
    {
        Subscribe(Pass.OnExpChanged, UpdateView);
        Subscribe(Pass.OnLevelChanged, UpdateView);
        // A costume of choice is marked as taken by its own popup.
        foreach (var step in Pass.Data) Subscribe(step.ChangePassData, UpdateClaimAll);
    }

    void Bind(CellPass row, PassData step)
    {
        // The last row is found by reference, so the rows must come from listData itself, which
        // InitData fills before showing the list.
        row.SetData(step, ReferenceEquals(step, listData[^1]));
        row.OnReward = UpdateView;
    }
}
