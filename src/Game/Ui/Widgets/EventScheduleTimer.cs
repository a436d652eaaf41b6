using Thornvale.Game.Systems.Events;

namespace Thornvale.Game.Ui.Widgets;

/// <summary>Shows the time until a scheduled event ends. The text is left unchanged while none is open.</summary>
public sealed class EventScheduleTimer : Countdown
{
    public eGameEventType eventType { get; set; }

    public override void CheckTimer()
    {
        if (EventScheduleSystem.TryGetOpenedEvent(eventType)?.Spec is { } schedule)
            txtTimer.Text = Utils.GetLeftTime(SecondsUntil(schedule.endDateTimeToUTCDateTime));
    }
}
