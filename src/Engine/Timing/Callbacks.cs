namespace Thornvale.Engine.Timing;

/// <summary>
/// An ordered list of listeners. Adding one again moves it to the end. Raising iterates over a snapshot, so listeners may add and remove
/// during the call, and one that throws does not stop the others.
/// </summary>
public sealed class Callbacks : IListeners
{
    ListenerList<Action> listeners;

    public int Count => listeners.Count;
    public void Add(Action listener) => listeners.Add(listener);
    public void Remove(Action listener) => listeners.Remove(listener);
    public void Clear() => listeners.Clear();

    void IListeners.Remove(Delegate listener) => Remove((Action)listener);

    public void Raise()
    {
        using var snapshot = listeners.Snap();
        foreach (var listener in snapshot.Listeners) Guard.Run(listener);
    }

    public static Callbacks operator +(Callbacks? list, Action listener)
    {
        list ??= new Callbacks();
        list.Add(listener);
        return list;
    }

    public static Callbacks operator -(Callbacks list, Action listener)
    {
        list.Remove(listener);
        return list;
    }
}

/// <inheritdoc cref="Callbacks"/>
public sealed class Callbacks<T> : IListeners
{
    ListenerList<Action<T>> listeners;

    public int Count => listeners.Count;
    public void Add(Action<T> listener) => listeners.Add(listener);
    public void Remove(Action<T> listener) => listeners.Remove(listener);
    public void Clear() => listeners.Clear();

    void IListeners.Remove(Delegate listener) => Remove((Action<T>)listener);

    public void Raise(T argument)
    {
        using var snapshot = listeners.Snap();
        foreach (var listener in snapshot.Listeners) Guard.Run(listener, argument);
    }

    public static Callbacks<T> operator +(Callbacks<T>? list, Action<T> listener)
    {
        list ??= new Callbacks<T>();
        list.Add(listener);
        return list;
    }

    public static Callbacks<T> operator -(Callbacks<T> list, Action<T> listener)
    {
        list.Remove(listener);
        return list;
    }
}
