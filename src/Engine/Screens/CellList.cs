using Thornvale.Engine.Objects;
using Thornvale.Engine.Timing;

namespace Thornvale.Engine.Screens;

/// <summary>The data source of a <see cref="CellList"/>. One source may serve several lists.</summary>
public interface ICellSource
{
    int CountCells(CellList list);

    /// <summary>Length of a cell along the list.</summary>
    float SizeOf(CellList list, int index);

    /// <summary>Takes a cell from the list (<see cref="CellList.Take{T}(T)"/>), binds it and returns it.</summary>
    Component CellOf(CellList list, int index);
}

/// <summary>A cell in view.</summary>
public readonly record struct LiveCell(int Index, SceneObject Object);

/// <summary>
/// A recycling list: only visible cells exist, and the source binds each one as it scrolls into view. Cells that leave the view are
/// deactivated and reused. It fills the content of the <see cref="ScrollView"/> on the same object. Layout is final when a call returns.
/// </summary>
public sealed class CellList : Component
{
    readonly List<LiveCell> live = [];
    readonly List<(float Start, float Length)> places = [];
    readonly Dictionary<int, SceneObject> templates = []; // by cell
    readonly Dictionary<int, Stack<SceneObject>> resting = []; // by template
    readonly List<SceneObject> lifted = [];
    ICellSource? source;
    ScrollView? scroll;
    float filledFor;
    bool isFilling;

    /// <summary>Setting it shows the new source from its start; without one the list is empty.</summary>
    public ICellSource? Source
    {
        get => source;
        set
        {
            source = value;
            Reload();
        }
    }

    public float Spacing { get; set; }

    /// <summary>Free length before the first cell and behind the last one.</summary>
    public float Padding { get; set; }

    /// <summary>Aligns a short list to the end and keeps showing the end when cells are added. Used for chat.</summary>
    public bool SticksToEnd { get; set; }

    public ScrollView Scroll => scroll ??= Get<ScrollView>() ?? throw new InvalidOperationException($"{this} needs a ScrollView beside it.");

    public int Count => places.Count;
    public IReadOnlyList<LiveCell> LiveCells => live;

    /// <summary>How far the list has been scrolled, in units from its start.</summary>
    public float Position
    {
        get => Scroll.Position[Axis];
        set => Scroll.Position = Along(Math.Clamp(value, 0, ScrollSize));
    }

    /// <summary>The greatest position.</summary>
    public float ScrollSize => Scroll.Range[Axis];

    public bool IsAtEnd => Position >= ScrollSize - 1;

    /// <param name="share">The scroll position afterwards: 0 is the start, 1 the end.</param>
    public void Reload(float share = 0)
    {
        Scroll.Stop();
        Measure();
        Refill(share * MeasuredRange);
    }

    /// <summary>Reloads all cells and keeps the scroll position.</summary>
    public void ReloadInPlace()
    {
        float before = Position;
        bool isAtEnd = IsAtEnd;
        Measure();
        Refill(SticksToEnd && isAtEnd ? MeasuredRange : before);
    }

    /// <summary>Rebinds the visible cells. The count and sizes must be unchanged.</summary>
    public void Refresh() => Refill(Position);

    public SceneObject? Find(int index)
    {
        foreach (var cell in live)
            if (cell.Index == index) return cell.Object;
        return null;
    }

    /// <summary>Scrolls a cell to a point of the view, at once or animated. An index past the last cell means the end.</summary>
    /// <param name="viewShare">The point of the view: 0 is its start, .5 its centre.</param>
    /// <param name="cellShare">The point of the cell that is brought there.</param>
    public Tween JumpTo(int index, float viewShare = 0, float cellShare = 0, float seconds = 0, Ease ease = Ease.OutCubic)
    {
        float target = ScrollSize;
        if (index < Count)
        {
            var (start, length) = places[Math.Max(0, index)];
            target = Math.Clamp(start + length * cellShare - ViewLength * viewShare, 0, ScrollSize);
        }
        if (seconds > 0) return Scroll.GlideTo(Along(target), seconds, ease);
        Scroll.Stop();
        Position = target;
        return default;
    }

    /// <summary>For the source: returns an active cell of this template, recycled or new.</summary>
    public T Take<T>(T template) where T : Component
    {
        var original = template.Object;
        var cell = TakeResting(original.Id);
        if (cell is null)
        {
            cell = Templates.Copy(original, Scroll.Content.Object, isActive: false);
            templates[cell.Id] = original;
        }
        cell.SetActive(true);
        return (T)Xml.Building.ComponentOf(cell, template.GetType())!;
    }

    SceneObject? TakeResting(int template)
    {
        while (Resting(template).TryPop(out var cell))
            if (!cell.IsGone) return cell; // their users may destroy them
        return null;
    }

    protected override void Created() => Scroll.Moved.Add(Fill);

    protected override void LateUpdate()
    {
        TakeBackLifted();
        if (filledFor != ViewLength) Refill(Position);
    }

    int Axis => Scroll.IsVertical ? 1 : 0;
    float ViewLength => Scroll.ViewSize[Axis];
    float Length => Count == 0 ? 0 : places[^1].Start + places[^1].Length + Padding;
    float MeasuredRange => MathF.Max(0, Length - ViewLength);

    Vector2 Along(float position) => Axis == 1 ? new Vector2(Scroll.Position.X, position) : new Vector2(position, Scroll.Position.Y);

    void Measure()
    {
        // The view's own size may still be waiting for layout.
        Object.Rect!.Rebuild();
        places.Clear();
        int count = source?.CountCells(this) ?? 0;
        float at = Padding;
        for (int i = 0; i < count; i++)
        {
            float length = source!.SizeOf(this, i);
            places.Add((at, length));
            at += length + Spacing;
        }
    }

    void Refill(float position)
    {
        filledFor = ViewLength;
        for (int i = live.Count - 1; i >= 0; i--) Rest(i);

        var content = Scroll.Content;
        float length = SticksToEnd ? MathF.Max(Length, ViewLength) : Length;
        var size = content.Size;
        size[Axis] = length;
        isFilling = true;
        content.Size = size;
        Scroll.Position = Along(Math.Clamp(position, 0, MathF.Max(0, length - ViewLength)));
        isFilling = false;
        Fill();
    }

    /// <summary>Creates and recycles cells so that exactly the visible ones exist.</summary>
    void Fill()
    {
        if (isFilling || source is null || Count == 0) return;
        isFilling = true;
        float from = Scroll.Position[Axis] - Shift, to = from + ViewLength;
        int first = FirstFrom(from);
        int last = first;
        while (last + 1 < Count && places[last + 1].Start < to) last++;

        for (int i = live.Count - 1; i >= 0; i--)
            if (live[i].Index < first || live[i].Index > last) Rest(i);
        for (int index = first; index <= last; index++)
            if (Find(index) is null) Show(index);
        isFilling = false;
    }

    /// <summary>The offset of a short list that is aligned to the end.</summary>
    float Shift => SticksToEnd ? MathF.Max(0, ViewLength - Length) : 0;

    void Show(int index)
    {
        var cell = source!.CellOf(this, index).Object;
        live.Add(new LiveCell(index, cell));
        var content = Scroll.Content.Local;
        var rect = cell.Rect!;
        var (start, length) = places[index];
        start += Shift;
        if (Axis == 1)
        {
            rect.Take(1, content.Max.Y - start - length, length);
            rect.Take(0, content.Min.X, content.Size.X);
        }
        else
        {
            rect.Take(0, content.Min.X + start, length);
            rect.Take(1, content.Min.Y, content.Size.Y);
        }
    }

    void Rest(int at)
    {
        var cell = live[at].Object;
        live.RemoveAt(at);
        if (cell == null) return;
        if (!ReferenceEquals(cell.Parent, Scroll.Content.Object)) lifted.Add(cell);
        else Rest(cell);
    }

    void Rest(SceneObject cell)
    {
        cell.SetActive(false);
        if (templates.TryGetValue(cell.Id, out var template)) Resting(template.Id).Push(cell);
    }

    /// <summary>A cell may be lifted onto another canvas when its row leaves the view. It is recycled once it is back.</summary>
    void TakeBackLifted()
    {
        for (int i = lifted.Count - 1; i >= 0; i--)
        {
            if (lifted[i] != null && !ReferenceEquals(lifted[i].Parent, Scroll.Content.Object)) continue;
            if (lifted[i] != null) Rest(lifted[i]);
            lifted.RemoveAt(i);
        }
    }

    Stack<SceneObject> Resting(int template)
    {
        if (!resting.TryGetValue(template, out var cells)) resting[template] = cells = new Stack<SceneObject>();
        return cells;
    }

    /// <summary>The first cell that ends behind a position.</summary>
    int FirstFrom(float position)
    {
        int low = 0, high = Count - 1;
        while (low < high)
        {
            int middle = (low + high) / 2;
            if (places[middle].Start + places[middle].Length > position) high = middle;
            else low = middle + 1;
        }
        return low;
    }
}
