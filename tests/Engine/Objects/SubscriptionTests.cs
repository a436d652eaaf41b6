/*
 * Checks that Callbacks hold no subscription of a component that was switched off or destroyed.
 * Listener subscribes through its component, and the counts of both lists show what is left. No
 * frame is played.
 */
namespace Thornvale.Engine.Tests.Objects;

public sealed class SubscriptionTests : LoopTest
{
    readonly Callbacks plain = new();
    readonly Callbacks<int> typed = new();

    [Fact]
    public void Subscriptions_end_when_their_component_is_disabled_or_destroyed_without_ever_running()
    {
        var owner = new SceneObject("Owner");
        var listener = owner.Add<Listener>();
        listener.Follow(plain, typed);
        listener.Follow(plain, typed);
        plain.Raise();
        typed.Raise(10);
        // Following twice must not count twice: one call adds 1 and the other 10, where doubled
        // subscriptions would give 22.
        Assert.Equal(11, listener.Sum);

        owner.SetActive(false);
        Assert.Equal(0, plain.Count + typed.Count);

        listener.Follow(plain, typed);
        owner.DestroyNow();
        Assert.Equal(0, plain.Count + typed.Count);
    }

    sealed class Listener : Component
    {
        public int Sum { get; private set; }

        public void Follow(Callbacks plain, Callbacks<int> typed)
        {
            Subscribe(plain, Count);
            Subscribe(typed, Add);
        }

        void Count() => Sum++;

        void Add(int amount) => Sum += amount;
    }
}
