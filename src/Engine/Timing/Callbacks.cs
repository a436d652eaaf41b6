namespace Thornvale.Engine.Timing;

/// <summary>
/// Listeners in the order of adding. Adding one again moves it to the end instead of doubling it; raising walks a snapshot,
/// so listeners may add and remove while being called, and one that fails does not stop the others.
/// </summary>
public sealed class Callbacks
{
    Action[] listeners = [];

    public int Count => listeners.Length;
    public void Add(Action listener) => listeners = CallbackArray.Add(listeners, listener);
    public void Remove(Action listener) => listeners = CallbackArray.Remove(listeners, listener);
    public void Clear() => listeners = [];

    public void Raise()
    {
        foreach (var listener in listeners) Guard.Run(listener);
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
public sealed class Callbacks<T>
{
    Action<T>[] listeners = [];

    public int Count => listeners.Length;
    public void Add(Action<T> listener) => listeners = CallbackArray.Add(listeners, listener);
    public void Remove(Action<T> listener) => listeners = CallbackArray.Remove(listeners, listener);
    public void Clear() => listeners = [];

    public void Raise(T argument)
    {
        foreach (var listener in listeners) Guard.Run(listener, argument);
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

static class CallbackArray
{
    public static T[] Add<T>(T[] listeners, T listener) where T : Delegate
    {
        ArgumentNullException.ThrowIfNull(listener);
        return [.. Remove(listeners, listener), listener];
    }

    public static T[] Remove<T>(T[] listeners, T listener) where T : Delegate
    {
        int at = Array.IndexOf(listeners, listener);
        return at < 0 ? listeners : [.. listeners[..at], .. listeners[(at + 1)..]];
    }
}
