namespace Thornvale.Engine.Raylib.Tests;

public sealed class GameWindowTests
{
    [Fact]
    public void A_game_that_begins_while_the_window_opens_knows_its_size_in_the_first_frame()
    {
        using var display = VirtualDisplay.StartIfNone();
        using var loop = new Loop();
        (int Width, int Height)? known = null;
        using var window = new GameWindow(loop, "Size", begin: () => loop.On(Phase.Update, () => known ??= loop.App.ScreenSize));
        loop.Step(draw: false);
        Assert.Equal(loop.App.ScreenSize, known);
        Assert.True(known is { Width: > 0 });
    }
}
