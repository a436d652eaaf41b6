using Thornvale.Engine.Objects;
using Thornvale.Engine.Timing;

namespace Thornvale.Engine.Screens;

/// <summary>One of several choices. A tap selects it and raises its number.</summary>
public class Tab : Control, IPressed
{
    public int Number { get; set; }

    /// <summary>Shown while it is chosen.</summary>
    public SceneObject? Chosen { get; set; }

    /// <summary>Shown while it is not.</summary>
    public SceneObject? Other { get; set; }

    /// <summary>If true, a tap on the selected tab does nothing. Otherwise it deselects the tab and raises its number.</summary>
    public bool IgnoresSecondTap { get; set; } = true;

    public bool IsChosen { get; private set; }

    public Callbacks<int> Tapped { get; set; } = new();

    public void Choose(bool isChosen)
    {
        IsChosen = isChosen;
        if (Chosen != null) Chosen.SetActive(isChosen);
        if (Other != null) Other.SetActive(!isChosen);
    }

    void IPressed.Click(Touch touch)
    {
        if (IsChosen && IgnoresSecondTap) return;
        Choose(!IsChosen);
        Tapped.Raise(Number);
    }
}

/// <summary>Keeps one of its tabs chosen, and a marker that glides to it.</summary>
public class TabGroup : Component
{
    const float MarkerTime = .15f;

    SmoothDamp glide;

    /// <summary>By default all tabs below it.</summary>
    public List<Tab> Tabs { get; set; } = [];

    public Rect? Marker { get; set; }

    /// <summary>The marker moves up and down instead of sideways.</summary>
    public bool IsVertical { get; set; }

    /// <summary>The chosen tab's number, -1 before the first choice.</summary>
    public int Current { get; private set; } = -1;

    public Callbacks<int> Selected { get; set; } = new();

    /// <summary>Acts like a tap, and notifies listeners even if the tab was already selected. An unknown number does nothing.</summary>
    public virtual void Select(int number)
    {
        if (Find(number) is null) return;
        SelectQuietly(number);
        Selected.Raise(number);
    }

    /// <summary>Changes the selection without raising an event.</summary>
    public void SelectQuietly(int number)
    {
        if (Current == number) return;
        Current = number;
        foreach (var tab in Tabs) tab.Choose(tab.Number == number);
    }

    /// <summary>Deselects all tabs but keeps the current number.</summary>
    public void Reset()
    {
        foreach (var tab in Tabs) tab.Choose(false);
    }

    /// <summary>Moves the marker to a tab without selecting it.</summary>
    public void PointTo(int number) => Current = number;

    public Tab? Find(int number)
    {
        // A screen may select a tab before the group has been enabled for the first time.
        if (Tabs.Count == 0) Object.GetAllBelow(Tabs, includeInactive: true);
        foreach (var tab in Tabs)
            if (tab.Number == number) return tab;
        return null;
    }

    protected override void Created()
    {
        if (Tabs.Count == 0) Object.GetAllBelow(Tabs, includeInactive: true);
        foreach (var tab in Tabs) tab.Tapped.Add(Select);
    }

    protected override void Destroyed()
    {
        foreach (var tab in Tabs) tab.Tapped.Remove(Select);
    }

    protected override void Update()
    {
        if (Marker == null || Current < 0 || Find(Current) is not { } tab) return;
        int axis = IsVertical ? 1 : 0;
        var place = Marker.AnchoredPosition;
        place[axis] = glide.Next(place[axis], tab.Object.Rect!.AnchoredPosition[axis], MarkerTime, Time.RealDelta);
        Marker.AnchoredPosition = place;
    }
}
