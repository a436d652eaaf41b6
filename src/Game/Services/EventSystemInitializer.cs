namespace Thornvale.Game.Services;

/// <summary>Sets how far the pointer must move before a press becomes a drag, as a physical distance.</summary>
public sealed class EventSystemInitializer : Component
{
    const float inchToCm = 2.54f;

    public float dragThresholdCM { get; set; } = .7f;

    protected override void Start()
    {
        var touches = Loop.Current.Touches;
        touches.DragThreshold = (int)(dragThresholdCM * touches.DotsPerInch / inchToCm);
    }
}
