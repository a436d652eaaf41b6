/*
 * Checks the schedule on each enable, which catches up with changes missed while disabled, and
 * again when an event of its own type starts or ends; OnChanged ignores the other types.
 */
using Thornvale.Game.Systems.Events;

namespace Thornvale.Game.Ui.Widgets;

/// <summary>Shows its elements only while a scheduled event is open.</summary>
public sealed class EventOnOffElement : Component
{
    List<SceneObject> listGo = null!;

    public eGameEventType eventType { get; set; }

    protected override void Enabled()
    {
        Subscribe(EventScheduleSystem.OnEventStart, OnChanged);
        Subscribe(EventScheduleSystem.OnEventEnd, OnChanged);
        CheckEvent();
    }

    public void CheckEvent() => listGo.ShowAll(EventScheduleSystem.HasOpenedEvent(eventType));

    void OnChanged(eGameEventType changed)
    {
        if (changed == eventType) CheckEvent();
    }
}
