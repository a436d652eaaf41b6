/*
 * Lists the dream pass chapters and shows the season and the price of the paid track. UpdateView
 * redraws the rows, scrolls to a waiting reward and refreshes the offer; the owning popup calls
 * it, and so do changes of the pass's experience or level. Enabling only resets the scroll
 * position and subscribes.
 */
using Thornvale.Game.Systems.Dream;
using Thornvale.Game.Systems.Passes;
using Thornvale.Game.Systems.Shop;

namespace Thornvale.Game.Ui.Dream;

/// <summary>The dream pass, one row for each chapter, and the offer of its paid track.</summary>
public sealed class DreamPassView : Component
{
    const float ScrollDelay = .4f, ScrollSeconds = .5f;

    CellList scrollRect = null!;
    CellDreamPass cellTemplate = null!;
    SceneObject goLock = null!, goBasicPass = null!;
    Label txtSeason = null!, txtPassPriceBasic = null!;

    static DreamPass Pass => DreamSystem.Data.Info.Pass;

    public void UpdateView()
    {
        InitData();
        AutoScrollSnap();
        UpdatePass();
    }

    public void InitData() => scrollRect.Show([.. Pass.Data], cellTemplate, static (cell, step) => cell.SetData(step), keepsPosition: true);

    public void AutoScrollSnap()
    {
        // FindIndex gives the first claimable row, counted from 0, or -1 when nothing can be
        // claimed, and then the list stays where it is.
        int first = Pass.Data.ToList().FindIndex(PassRules.IsClaimable);
        if (first >= 0) _ = scrollRect.ScrollToCeneter(first, ScrollDelay, ScrollSeconds);
    }

    public void UpdatePass()
    {
        txtSeason.TextLocalize("PopupDungeonDream_Season_Number", DreamSystem.Data.Info.Season);
        goLock.SetActive(!Pass.IsVip());
        goBasicPass.SetActive(!Pass.IsVip());
        txtPassPriceBasic.Text = IAPManager.GetPriceString(nameof(eProductID.qvex_pass_dream_basic));
    }

    protected override void Enabled()
    {
        // The first row always has a button that enters the dream.
        scrollRect.Get<ScrollView>()!.Position = default;
        Subscribe(Pass.OnExpChanged, UpdateView);
        Subscribe(Pass.OnLevelChanged, UpdateView);
    }
}
