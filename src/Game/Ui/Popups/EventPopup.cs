using JetBrains.Annotations;
using Thornvale.Game.Systems.Events;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Popups;

/// <summary>The popup of a scheduled event. It refuses to open outside the event, and has a guide for the first visit.</summary>
public abstract class EventPopup : PopupBase
{
    TutorialPageView tutorial = null!;

    protected abstract eGameEventType EventType { get; }
    protected abstract bool IsEventOpen { get; }

    /// <summary>The guide opens with the popup until it has been closed once.</summary>
    protected abstract bool IsTutorialDone { get; set; }

    public override void Show()
    {
        if (!IsEventOpen) return;
        base.Show();
        UpdateView();
        Subscribe(TimeManager.OnQuarterTick, CheckTimer);
        tutorial.OnClose.Add(MarkTutorialDone); // stays, since the guide may close after this popup
        CheckTimer();
        if (!IsTutorialDone) OpenTutorial();
    }

    public abstract void UpdateView();

    /// <summary>Closes the popup when the event has ended.</summary>
    public void CheckTimer()
    {
        if (IsOpen && !(IsEventOpen && EventScheduleSystem.HasOpenedEvent(EventType))) OnClickClose();
    }

    public void OpenTutorial() => tutorial.Show();

    [PublicAPI]
    public void SetNextTutorialPage() => tutorial.SetNextTutorialPage();

    [PublicAPI]
    public void SetPrevTutotialPage() => tutorial.SetPrevTutorialPage();

    [PublicAPI]
    public void OnClickTutorialClose() => tutorial.OnClickTutorialClose();

    void MarkTutorialDone() => IsTutorialDone = true;
}
