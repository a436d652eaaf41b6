using Thornvale.Engine.Timing;

namespace Thornvale.Engine.Objects;

public abstract partial class Component
{
    List<(IListeners Source, Delegate Listener)>? subscriptions;

    /// <summary>Adds a listener that is removed when this component is next disabled or destroyed. A null source is ignored.</summary>
    protected void Subscribe(Callbacks? source, Action listener)
    {
        source?.Add(listener);
        Remember(source, listener);
    }

    /// <inheritdoc cref="Subscribe(Callbacks?, Action)"/>
    protected void Subscribe<T>(Callbacks<T>? source, Action<T> listener)
    {
        source?.Add(listener);
        Remember(source, listener);
    }

    /// <summary>For a component that is bound to other data while it stays enabled.</summary>
    protected void UnsubscribeAll()
    {
        if (subscriptions is null) return;
        foreach (var (source, listener) in subscriptions) source.Remove(listener);
        subscriptions.Clear();
    }

    void Remember(IListeners? source, Delegate listener)
    {
        if (source is null) return;
        subscriptions ??= [];
        foreach (var known in subscriptions)
            if (ReferenceEquals(known.Source, source) && known.Listener.Equals(listener)) return;
        subscriptions.Add((source, listener));
    }
}
