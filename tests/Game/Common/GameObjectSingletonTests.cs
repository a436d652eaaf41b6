/*
 * Checks which object wins when several could serve as a singleton, a service root or a tagged
 * reference. The tests control the order of creation with inactive objects: components added to
 * one are created only when it is activated, so a whole group can be assembled first.
 */
using Thornvale.Game.App;

namespace Thornvale.Game.Tests.Common;

public sealed class GameObjectSingletonTests : GameTest
{
    sealed class Clerk : GameObjectSingleton<Clerk>
    {
        public int Attached, Detached;
        protected override void OnAttached() => Attached++;
        protected override void OnDetached() => Detached++;
    }

    /// <summary>Accesses the singleton before it has been created.</summary>
    sealed class EarlyBird : Component
    {
        public Clerk? Found;
        protected override void Created() => Found = Clerk.Instance;
    }

    [Fact]
    public void First_one_stays_until_it_is_destroyed()
    {
        Assert.Null(Clerk.Instance);

        var first = New().Add<Clerk>();
        var second = New().Add<Clerk>();
        Assert.Same(first, Clerk.Instance);
        Assert.Equal((1, 0), (first.Attached, second.Attached));

        first.Object.DestroyNow();
        // Loaded must be read before Instance: destroying the first clerk leaves the place empty,
        // and only the next access to Instance finds the second one.
        Assert.False(Clerk.Loaded);
        Assert.Equal(1, first.Detached);
        Assert.Same(second, Clerk.Instance);
    }

    [Fact]
    public void Is_found_before_its_own_creation()
    {
        var desk = New();
        // While the desk is inactive neither component is created. On activation EarlyBird comes
        // first and asks for a clerk whose own creation has not run yet; the count of 1 shows that
        // being found early does not attach it twice.
        desk.SetActive(false);
        var early = desk.Add<EarlyBird>();
        var clerk = desk.Add<Clerk>();
        desk.SetActive(true);

        Assert.Same(clerk, early.Found);
        Assert.Equal(1, clerk.Attached);
    }

    [Fact]
    public void Second_service_root_ends_with_all_its_services()
    {
        var tokens = UniTaskManager.Instance;
        var scene = New("Scene");
        scene.SetActive(false);
        // A root already exists, so the new one is gone as soon as it is created.
        var copy = ServiceRoot.Create();
        Assert.True(copy.IsGone);

        copy = new SceneObject("Copy", scene);
        copy.Add<DontDestroyObject>();
        copy.Add<UniTaskManager>();
        var neighbour = New("Neighbour", scene);
        // The copy removes itself on activation and takes its UniTaskManager along, but its
        // neighbour in the same scene stays.
        scene.SetActive(true);

        Assert.True(copy.IsGone);
        Assert.True(neighbour.IsActive);
        Assert.Same(tokens, UniTaskManager.Instance);
    }

    [Fact]
    public void Reference_is_the_tagged_object_enabled_first()
    {
        var first = New().Add<ObjectReference>();
        var second = New().Add<ObjectReference>();
        first.Type = second.Type = eObjectRefType.MAIN_UI_SKY_ISLAND;

        Assert.False(ObjectReference.GetReference(eObjectRefType.GOLD_DUNGEON_INFO_UI, out _));
        Assert.True(ObjectReference.GetReference(eObjectRefType.MAIN_UI_SKY_ISLAND, out var found));
        Assert.Same(first, found);

        // Disabling the first gives its tag to the second, which is still enabled.
        first.Object.SetActive(false);
        Assert.True(ObjectReference.GetReference(eObjectRefType.MAIN_UI_SKY_ISLAND, out found));
        Assert.Same(second, found);
    }
}
