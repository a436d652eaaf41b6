/*
 * Opens real windows, on a virtual display where there is none, to check what GameWindow knows,
 * stores and shows. The tests cover the size in the first frame, the size kept across sessions and
 * the skipping of unchanged frames. The display is declared first in each test, so it is disposed
 * last, after the windows that need it.
 */
using Thornvale.Engine.Objects;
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
        // The handler is registered while the constructor runs, and ??= keeps what the first
        // update saw.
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
        // Open returns the size from before the change, so a new size shows up only in the session
        // after it.
        Assert.Equal(usual, Open(static () => Raylib_cs.Raylib.SetWindowSize(400, 300)));
        Assert.Equal((400, 300), Open(static () => { }));

        (int Width, int Height) Open(Action use)
        {
            using var loop = new Loop(new LoopSettings { Files = files });
            using var window = new GameWindow(loop, "Size");
            var size = loop.App.ScreenSize;
            use();
            window.Play();
            // With a token cancelled beforehand Run comes back at once.
            window.Run(new CancellationToken(canceled: true));
            WindowsMessageHook.SessionEnding!();
            // The copy is made before the window and the loop are disposed. Anything they write on
            // closing lands in the old files, so the next session sees only what was stored when
            // the session ended.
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

    [Fact]
    public void Only_a_picture_that_looks_different_is_shown()
    {
        using var display = VirtualDisplay.StartIfNone();
        using var loop = new Loop();
        using var window = new GameWindow(loop, "Still");
        var camera = new SceneObject("eye").Add<Camera>();
        var box = new SceneObject("sheet").Add<Box>();
        // Lets the window settle, so that the frames shown after opening aren't counted.
        window.Play(2 * Rendering.WholeEvery);
        Assert.InRange(CountShown(static () => { }), 0, 2); // what another window has covered comes back within a second
        Assert.Equal(Rendering.WholeEvery, CountShown(() => box.Width++));
        camera.Filters.NoiseBlur = 1;
        // Nothing in the scene moves here, but the filter alters the picture in each frame.
        Assert.Equal(Rendering.WholeEvery, CountShown(static () => { }));

        int CountShown(Action change)
        {
            int before = window.FramesShown;
            for (int frame = 0; frame < Rendering.WholeEvery; frame++)
            {
                change();
                window.Play();
            }
            return window.FramesShown - before;
        }
    }

    sealed class Box : Visual
    {
        public float Width { get; set; } = 100;

        protected override void Draw(DrawList list, Camera camera) => list.Fill(Matrix4x4.Identity, new Area(0, 0, Width, 100), Paint.Plain);
    }
}
