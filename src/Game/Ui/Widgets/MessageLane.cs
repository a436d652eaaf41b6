using Thornvale.Game.Tutorial;
using Thornvale.Game.Ui.Lobby;

namespace Thornvale.Game.Ui.Widgets;

/// <summary>
/// A part of a screen that is kept free for toasts and notices. The lane of the uppermost screen shows all of them, side by side and
/// in as many rows as fit. A message for which there is no room stays invisible until a more important one has gone.
/// </summary>
public sealed class MessageLane : Component
{
    const float Gap = 4;

    /// <summary>In the order in which they were enabled.</summary>
    static readonly List<MessageLane> lanes = [];

    /// <summary>The most important first.</summary>
    static readonly List<LaneMessage> messages = [];

    static readonly List<LaneMessage> shown = [];

    /// <summary>The notices that a lane holds, by their kind, the oldest kind first.</summary>
    static readonly OrderedDictionary<NoticeKind, Action> waiting = [];

    static MessageLane() => StaticState.ResetBy(static () => waiting.Clear());

    /// <summary>Rows fill from the lower edge instead of the upper one.</summary>
    public bool GrowsUp { get; set; }

    /// <summary>
    /// Something is being shown that no notice may disturb: a reveal, a story, a tutorial, also while it waits for the player, or a boss's
    /// entrance. Toasts still appear.
    /// </summary>
    public bool HoldsNotices { get => field || TutorialManager.IsPlaying; set; }

    /// <summary>The guide bar is there, which tells what a guide notice would.</summary>
    public bool HasGuide { get; set; }

    /// <summary>Null while no screen with a lane is shown.</summary>
    public static MessageLane? Current
    {
        get
        {
            MessageLane? top = null;
            foreach (var lane in lanes)
                if (top is null || lane.Depth.CompareTo(top.Depth) >= 0) top = lane;
            return top;
        }
    }

    (bool IsOnTop, int Order) Depth => Object.Canvas is { } canvas ? (canvas.IsOnTop, canvas.Order) : default;

    /// <summary>Shows a notice now, or as soon as the uppermost lane does not hold notices.</summary>
    /// <param name="kind">It replaces a notice of the same kind that still waits.</param>
    public static void Announce(NoticeKind kind, Action show)
    {
        if (Current is { HoldsNotices: true }) waiting[kind] = show;
        else show();
    }

    /// <summary>Drops a notice that has not been shown yet.</summary>
    public static void Forget(NoticeKind kind) => waiting.Remove(kind);

    /// <summary>Whether a visible message stands there.</summary>
    public static bool IsTaken(in Area place)
    {
        foreach (var message in messages)
            if (message.IsVisible && message.Object.Rect!.InWorld.Overlaps(place)) return true;
        return false;
    }

    internal static void Add(LaneMessage message)
    {
        int index = 0;
        while (index < messages.Count && messages[index].Rank <= message.Rank) index++;
        messages.Insert(index, message);
    }

    internal static void Remove(LaneMessage message) => messages.Remove(message);

    protected override void Enabled() => lanes.Add(this);

    protected override void Disabled() => lanes.Remove(this);

    protected override void LateUpdate()
    {
        if (messages.Count + waiting.Count == 0 || Current != this) return;
        while (!HoldsNotices && waiting.Count > 0)
        {
            var show = waiting.GetAt(0).Value;
            waiting.RemoveAt(0);
            show();
        }
        Arrange(ClearOfMenu(Object.Rect!.InWorld));
    }

    /// <summary>The fold-out menu covers the lane of a page, though not that of a popup. Messages then stand below the menu.</summary>
    Area ClearOfMenu(in Area lane)
    {
        var menu = LobbyUI.MenuArea;
        if (Depth.IsOnTop || !menu.Overlaps(lane)) return lane;
        var down = new Vector2(0, lane.Max.Y - menu.Min.Y + Gap);
        return new Area(lane.Min - down, lane.Max - down);
    }

    void Arrange(Area area)
    {
        shown.Clear();
        foreach (var message in messages)
        {
            message.FitInto(area.Size.X);
            if (HasGuide && message.RepeatsGuide) message.Hide();
            else shown.Add(message);
        }

        float used = 0;
        for (int first = 0, end; first < shown.Count; first = end)
        {
            var row = MeasureRow(first, area.Size.X, out end);
            bool hasRoom = first == 0 || used + row.Y <= area.Size.Y + 1;
            // A first row that is too high for the lane grows towards the middle of the view.
            float y = GrowsUp ? area.Min.Y + used + row.Y / 2 : area.Max.Y - used - row.Y / 2;
            y = Math.Clamp(y, row.Y / 2, Rendering.ViewSize.Y - row.Y / 2);
            float x = area.Center.X - row.X / 2;
            for (int i = first; i < end; i++)
            {
                shown[i].Place(new Vector2(x + shown[i].Size.X / 2, y), hasRoom, HoldsNotices);
                x += shown[i].Size.X + Gap;
            }
            used += row.Y + Gap;
        }
    }

    /// <param name="end">The first message that belongs to the next row.</param>
    static Vector2 MeasureRow(int first, float width, out int end)
    {
        var row = shown[first].Size;
        for (end = first + 1; end < shown.Count && row.X + Gap + shown[end].Size.X <= width; end++)
            row = new Vector2(row.X + Gap + shown[end].Size.X, MathF.Max(row.Y, shown[end].Size.Y));
        return row;
    }
}
