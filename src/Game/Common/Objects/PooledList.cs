namespace Thornvale.Game.Common;

/// <summary>
/// A pooled temporary list. The receiver owns it and disposes it at the end of its block (<c>using var targets = ...</c>), so that a fight
/// allocates nothing. A list that is never disposed is simply garbage collected.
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

    /// <summary>Rents a list with the same elements.</summary>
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
