namespace Thornvale.Game.Services.Store;

/// <summary>Connects a store callback to the call that awaits it. Only the first result counts.</summary>
sealed class Completion<T>
{
    T result = default!;

    public bool IsWaiting { get; private set; } = true;

    public bool TrySet(T value)
    {
        if (!IsWaiting) return false;
        (result, IsWaiting) = (value, false);
        return true;
    }

    public async GameTask<T> Await()
    {
        if (IsWaiting) await Wait.Until(() => !IsWaiting);
        return result;
    }
}
