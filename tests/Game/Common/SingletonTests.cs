/*
 * Checks what three kinds of singleton do when a rival appears, when they are released or
 * destroyed, and when the game quits.
 */
namespace Thornvale.Game.Tests.Common;

public sealed class SingletonTests : GameTest
{
    sealed class Maker : SingletonForGameObject<Maker>;

    sealed class Guest : SingletonGameObjectForScene<Guest>;

    sealed class Hermit : MonoSingleton<Hermit>;

    [Fact]
    public void No_singleton_is_created_while_the_game_quits()
    {
        Loop.App.Quit();
        Assert.Null(Hermit.Instance);
    }

    [Fact]
    public void Each_kind_says_who_stays()
    {
        var maker = Maker.Instance;
        var second = New().Add<Maker>();
        second.Object.DestroyNow();
        Assert.Same(maker, Maker.Instance);
        Maker.Release();
        Step();
        Assert.NotSame(maker, Maker.Instance);

        var guest = New().Add<Guest>();
        // Here the newcomer wins and the older component goes, whereas Maker keeps its first.
        var newer = New().Add<Guest>();
        Assert.True(guest.IsGone);
        Assert.Same(newer, Guest.Instance);

        Hermit.Instance!.Object.DestroyNow();
        // A destroyed Hermit leaves Instance null, even with a new component in the scene.
        New().Add<Hermit>();
        Assert.Null(Hermit.Instance);
    }
}
