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

    /// <summary>Rows fill from the lower edge instead of the upper one.</summary>
    public bool GrowsUp { get; set; }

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
        if (messages.Count > 0 && Current == this) Arrange(Object.Rect!.InWorld);
    }

    void Arrange(Area area)
    {
        foreach (var message in messages) message.FitInto(area.Size.X);

        float used = 0;
        for (int first = 0, end; first < messages.Count; first = end)
        {
            var row = MeasureRow(first, area.Size.X, out end);
            bool hasRoom = first == 0 || used + row.Y <= area.Size.Y + 1;
            // A first row that is too high for the lane grows towards the middle of the view.
            float y = GrowsUp ? area.Min.Y + used + row.Y / 2 : area.Max.Y - used - row.Y / 2;
            y = Math.Clamp(y, row.Y / 2, Rendering.ViewSize.Y - row.Y / 2);
            float x = area.Center.X - row.X / 2;
            for (int i = first; i < end; i++)
            {
                messages[i].Place(new Vector2(x + messages[i].Size.X / 2, y), hasRoom);
                x += messages[i].Size.X + Gap;
            }
            used += row.Y + Gap;
        }
    }

    /// <param name="end">The first message that belongs to the next row.</param>
    static Vector2 MeasureRow(int first, float width, out int end)
    {
        var row = messages[first].Size;
        for (end = first + 1; end < messages.Count && row.X + Gap + messages[end].Size.X <= width; end++)
            row = new Vector2(row.X + Gap + messages[end].Size.X, MathF.Max(row.Y, messages[end].Size.Y));
        return row;
    }
}
