namespace Thornvale.Game.Analytics;

public interface IPool
{
    /// <summary>Called each time the record is taken from its pool.</summary>
    void OnSpawn();
}

/// <summary>A record borrowed from the pool of its type until the scope is disposed.</summary>
public readonly struct ClassPoolScope<T> : IDisposable where T : class, IPool, new()
{
    static readonly Stack<T> free = [];

    static ClassPoolScope() => StaticState.ResetBy(free.Clear);

    ClassPoolScope(T value) => Value = value;

    public T Value { get; }

    public static ClassPoolScope<T> Spawn()
    {
        var value = free.TryPop(out var pooled) ? pooled : new T();
        value.OnSpawn();
        return new ClassPoolScope<T>(value);
    }

    public void Dispose() => free.Push(Value);
}
