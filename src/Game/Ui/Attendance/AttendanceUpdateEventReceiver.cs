namespace Thornvale.Game.Ui.Attendance;

/// <summary>Passes the events of the week-reset animation on to the attendance popup.</summary>
public sealed class AttendanceUpdateEventReceiver : Component
{
    public void UpdateSlot(int index) => Object.GetInParents<PopupAttendance>()!.UpdateCell(index);
}
