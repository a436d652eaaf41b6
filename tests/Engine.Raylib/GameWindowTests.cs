using Thornvale.Engine.Raylib.Input;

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

    [Fact]
    public void A_window_opens_in_the_size_that_the_player_gave_it_before_the_session_ended()
    {
        using var display = VirtualDisplay.StartIfNone();
        var files = new MemoryFiles();
        var usual = Open(static () => { });
        Assert.Equal(usual, Open(static () => Raylib_cs.Raylib.SetWindowSize(400, 300)));
        Assert.Equal((400, 300), Open(static () => { }));

        (int Width, int Height) Open(Action use)
        {
            using var loop = new Loop(new LoopSettings { Files = files });
            using var window = new GameWindow(loop, "Size");
            var size = loop.App.ScreenSize;
            use();
            window.Play();
            window.Run(new CancellationToken(canceled: true));
            WindowsMessageHook.SessionEnding!();
            files = CopyOf(files);
            return size;
        }

        static MemoryFiles CopyOf(MemoryFiles files)
        {
            var copy = new MemoryFiles();
            foreach (string name in files.Names) copy.Write(name, files.Read(name));
            return copy;
        }
    }
}
