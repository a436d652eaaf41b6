/*
 * Fills two groups of shop cells, one for rows with a weekly limit and one for the rest, and keeps
 * them current while the popup is open. The cells are built on the first Show and reused after
 * that. Each Show subscribes to the clock, redraws the cells and the countdown, and then holds the
 * list at the top for a moment.
 */
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Ui.Guilds;

/// <summary>Sells goods for guild coins, some with a weekly limit.</summary>
[Popup(ePopupType.GUILD_SHOP)]
public sealed class PopupGuildShop : PopupBase
{
    /// <summary>Seconds of the opening motion, during which the list does not scroll.</summary>
    const float ScrollDelay = .4f;

    CellRepeater trCellRootWeekly = null!, trCellRootNormal = null!;
    CellGuildShopProduct cellTemplate = null!;
    ScrollView scroll = null!;
    Label txtTime = null!;
    SceneObject goNormalTitle = null!;
    List<CellGuildShopProduct>? cells;

    public override void Show()
    {
        base.Show();
        if (cells is null) InitCell();
        Subscribe(TimeManager.OnQuarterTick, UpdateTime);
        Subscribe(TimeManager.OnNextDay, UpdateView);
        UpdateView();
        StartRoutine(HoldAtTop(), nameof(HoldAtTop));
    }

    public void InitCell()
    {
        // A row with weekly_count 0 has no limit and goes to the normal group. A lookup gives an
        // empty sequence for a missing key, so either group may be empty.
        var products = SpecCall.GetGuildShopAll().ToLookup(static row => row.weekly_count > 0);
        cells = [.. Fill(trCellRootWeekly, products[true]), .. Fill(trCellRootNormal, products[false])];
        goNormalTitle.SetActive(products.Contains(false));
        Utils.ForceLayoutRebuild(scroll.Content);

        List<CellGuildShopProduct> Fill(CellRepeater root, IEnumerable<SpecGuildShop> rows) => root.Show(rows, cellTemplate, static (cell, row) => cell.InitCell(row));
    }

    public void UpdateView()
    {
        cells?.ForEach(static cell => cell.UpdateView());
        UpdateTime();
    }

    public void UpdateTime() => txtTime.Text = Utils.GetLeftTime((long)ContentResetSystem.GetWeeklyQuestLeftTimeSpanForDisplay().TotalSeconds);

    IEnumerator<Pause> HoldAtTop()
    {
        (scroll.IsVertical, scroll.Position) = (false, Vector2.Zero);
        yield return Pause.RealSeconds(ScrollDelay);
        scroll.IsVertical = true;
    }
}
