using Thornvale.Game.Ui.Popups;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Battle;

/// <summary>The field seen from above, with a marker for each unit that has been given a tracker.</summary>
public sealed class PopupMiniMap : PopupBase
{
    /// <summary>The window's width; a wider field is drawn smaller.</summary>
    public const float MINIMAP_WINDOW_SIZE = 180;

    static readonly List<MiniMapTracker> listTracker = [];

    Vector2 _mapXZSize, middle;
    float _mapScale;

    // Set by the template.
    SceneObject trTrackerRoot = null!;
    Rect rtWindow = null!;

    static PopupMiniMap() => StaticState.ResetBy(listTracker.Clear);

    public static void AddTracker(MiniMapTracker tracker)
    {
        if (IndexOf(tracker) < 0) listTracker.Add(tracker);
    }

    public static void RemoveTracker(MiniMapTracker tracker)
    {
        if (IndexOf(tracker) is not (>= 0 and var index)) return;
        tracker.Disable();
        listTracker.RemoveAt(index);
    }

    public override void Show()
    {
        base.Show();
        InitMiniMapWindow();
    }

    /// <summary>The minimap has no popup type, so it is not on the popup stack.</summary>
    public override void OnClickClose() => Hide();

    public void InitMiniMapWindow()
    {
        if (InGameManager.Battle?.CurBG is not { } field) return;
        _mapXZSize = field.GetBoundaryXZSize();
        middle = new Vector2(field.boundaryCollLeft.Bounds.Max.X, field.boundaryCollDown.Bounds.Max.Z) + _mapXZSize / 2;
        _mapScale = MINIMAP_WINDOW_SIZE / _mapXZSize.X;
        rtWindow.Size = _mapXZSize * _mapScale;
    }

    /// <summary>Converts a ground position to the window, whose centre is the centre of the field.</summary>
    public Vector2 ConvertWindowCoord(Vector2 position) => (position - middle) * _mapScale;

    protected override void Update()
    {
        for (int i = listTracker.Count - 1; i >= 0; i--)
        {
            var tracker = listTracker[i];
            if (tracker.IsGone)
            {
                RemoveTracker(tracker);
                continue;
            }
            if (!tracker.Initialized) tracker.Init(trTrackerRoot);
            if (!tracker.IsDead()) tracker.Marker!.Object.Rect!.AnchoredPosition = ConvertWindowCoord(tracker.GetUnitPosXZ());
        }
    }

    /// <summary>Compares by reference, because destroyed components all compare equal.</summary>
    static int IndexOf(MiniMapTracker tracker) => listTracker.FindIndex(listed => ReferenceEquals(listed, tracker));
}
