using Thornvale.Game.Systems.Events;

namespace Thornvale.Game.Ui.Widgets;

/// <summary>The time until an event of the calendar ends. Without an open one the text stays.</summary>
public sealed class EventScheduleTimer : Countdown
{
    public eGameEventType eventType { get; set; }

    public override void CheckTimer()
    {
        if (EventScheduleSystem.TryGetOpenedEvent(eventType)?.Spec is { } schedule)
            txtTimer.Text = Utils.GetLeftTime(SecondsUntil(schedule.endDateTimeToUTCDateTime));
    }
}
