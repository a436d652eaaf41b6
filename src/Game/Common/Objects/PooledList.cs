namespace Thornvale.Game.Common;

/// <summary>
/// A list for a moment. Who gets one owns it and gives it back at the end of its block (<c>using var targets = ...</c>), so that a
/// fight costs no memory; one that is never given back is lost to the garbage collector, nothing worse.
/// </summary>
public sealed class PooledList<T> : List<T>, IDisposable
{
    static readonly Stack<PooledList<T>> Free = new();

    bool isOut;

    PooledList() { }

    public static PooledList<T> Take()
    {
        var list = Free.TryPop(out var free) ? free : new PooledList<T>();
        list.isOut = true;
        return list;
    }

    /// <summary>With the same elements.</summary>
    public static PooledList<T> Of(List<T> elements)
    {
        var list = Take();
        list.AddRange(elements);
        return list;
    }

    public void Dispose()
    {
        if (!isOut) return;
        isOut = false;
        Clear();
        Free.Push(this);
    }
}
