/*
 * Lists the contents of the gift box that belongs to the player's current dispatch level, with the
 * chance of each, sorted by ascending rate.
 */
using System.Globalization;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Dispatch;

/// <summary>What a gift box of the present dispatch level can hold, rarest first.</summary>
public sealed class PopupDispatchProbView : SubPanel
{
    List<CellDispatchProb> listCell = null!;

    public void Show()
    {
        Open();
        UpdateView();
    }

    public void UpdateView()
    {
        var level = SpecCall.GetDispatchLevel(PDManager.Data.Dispatch.Exp);
        var entries = SpecCall.GetBox(level.gift_box_group_id).OrderBy(static entry => entry.rate).ToList();
        long total = entries.Sum(static entry => (long)entry.rate);
        foreach (var (index, cell) in listCell.Index())
        {
            cell.Object.SetActive(index < entries.Count);
            if (index >= entries.Count) continue;
            // Each chance is rounded on its own, so the column need not add up to 100: three equal
            // rates show 33.33% each, 99.99% together.
            decimal chance = Math.Round(100m * entries[index].rate / total, 2, MidpointRounding.ToEven);
            cell.Init(entries[index].reward_id, entries[index].reward_count, chance.ToString("##.00", CultureInfo.InvariantCulture) + "%");
        }
    }
}
