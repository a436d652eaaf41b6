using Thornvale.Game.Ui.Popups;

namespace Thornvale.Game.Systems.Events;

public static class EventPopups
{
    /// <summary>Closes an active popup without its animation, because the records that it shows are about to go.</summary>
    public static void CloseAtOnce(this PopupBase? popup)
    {
        if (popup is not { Object.IsActive: true }) return;
        popup.OnClickClose();
        popup.Object.SetActive(false);
    }
}
