/*
 * Rebuilds the list on each update: first the data, then one cell for each notice, then the sign
 * for an empty list.
 */
namespace Thornvale.Game.Ui.Mail;

/// <summary>The notices for the player's platform, the newest first.</summary>
public sealed class PostAnnounceView : Component
{
    readonly List<SpecNotification> listData = [];
    readonly List<CellNotification> listCell = [];

    SceneObject trContent = null!, goEmpty = null!;

    public void UpdateView()
    {
        InitData();
        InitCell();
        goEmpty.SetActive(listCell.Count == 0);
    }

    public void InitData()
    {
        listData.Clear();
        // Reversing puts the last row of the spec on top.
        listData.AddRange(SpecCall.GetNotificationAll(true).Reverse());
    }

    public void InitCell()
    {
        Utils.SetCellListSize(listCell, listData.Count, trContent, ePoolUIType.Slot_Notification);
        // The line above matches the cell count to the data, so Zip leaves no notice out.
        foreach (var (cell, notice) in listCell.Zip(listData)) cell.Init(notice);
    }
}
