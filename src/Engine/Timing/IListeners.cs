namespace Thornvale.Engine.Timing;

/// <summary>Lets a component unsubscribe from both kinds of <see cref="Callbacks"/> without allocating a closure.</summary>
interface IListeners
{
    void Remove(Delegate listener);
}
