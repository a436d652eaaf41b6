namespace Thornvale.Game.Ui.Widgets;

/// <summary>A toast or notice that the current <see cref="MessageLane"/> positions. Its element must fit its content.</summary>
public sealed class LaneMessage : Component
{
    /// <summary>Icon and padding beside the words.</summary>
    const float Trimmings = 92;

    /// <summary>In seconds.</summary>
    const float ReadingTime = 1.5f;

    float seenTime;
    bool wasHeld;

    /// <summary>The label that wraps when the lane is too narrow.</summary>
    public Rect? Words { get; set; }

    /// <summary>When the lane is full, lower ranks are shown first.</summary>
    public int Rank { get; set; }

    /// <summary>Tells what the guide bar shows.</summary>
    public bool RepeatsGuide { get; set; }

    /// <summary>A reveal, a story, a tutorial or an entrance has hidden it before it could be read.</summary>
    public bool IsMissed => wasHeld && seenTime < ReadingTime;

    /// <summary>Tells of something that happened by itself. Only a toast, which answers the player, has rank 0.</summary>
    bool IsNotice => Rank > 0;

    internal bool IsVisible => Object.Get<Group>() is { Alpha: > 0 };

    internal Vector2 Size => Object.Rect!.Size;

    internal void FitInto(float width)
    {
        Words?.MaxWidth = width - Trimmings;
        Object.Rect!.Rebuild();
    }

    internal void Place(Vector2 center, bool hasRoom, bool holdsNotices)
    {
        Object.WorldPosition += new Vector3(center - Object.Rect!.InWorld.Center, 0);
        bool isHeld = holdsNotices && IsNotice, isVisible = hasRoom && !isHeld;
        wasHeld |= isHeld;
        if (isVisible) seenTime += Time.Delta;
        Object.GetOrAdd<Group>().Alpha = isVisible ? 1 : 0;
    }

    internal void Hide() => Object.GetOrAdd<Group>().Alpha = 0;

    protected override void Enabled()
    {
        (seenTime, wasHeld) = (0, false);
        MessageLane.Add(this);
    }

    protected override void Disabled() => MessageLane.Remove(this);
}
