using System.Diagnostics;
using Thornvale.Engine.Raylib.Drawing;
using Thornvale.Engine.Timing;

namespace Thornvale.Engine.Raylib;

/// <summary>The window that shows a loop, plays its sound and feeds it input.</summary>
public sealed class GameWindow : IDisposable
{
    /// <summary>A new window leaves this share of the monitor's height free.</summary>
    const float Free = .12f;

    /// <summary>What a window of the player's own size leaves free of the monitor at least, for its frame and a taskbar.</summary>
    const float FreeForFrame = .09f;

    /// <summary>The size that the player gave the window. It is stored only if it is not the usual one, which depends on the monitor.</summary>
    const string SizeKey = "window_size";

    /// <summary>The polling interval of a minimised window, in seconds.</summary>
    const double Nap = .05;

    /// <summary>The number of frames for each one that is drawn while the player works in another window.</summary>
    const int FramesInBackground = 2;

    /// <summary>How often a loading game looks for what has arrived, in seconds.</summary>
    const double Glance = .002;

    const int IconSide = 64;

    /// <summary>The frame time of the progress bar. With software rendering a faster one would take a core from rasterising.</summary>
    static readonly TimeSpan BarFrame = TimeSpan.FromSeconds(.05);

    /// <summary>A frame that takes longer than this is a noticeable stutter.</summary>
    static readonly TimeSpan Jerk = TimeSpan.FromSeconds(.1);

    readonly Loop loop;
    readonly Screen screen;
    readonly InputReader input;
    readonly AudioOutput loudspeaker;
    readonly FramePacer pace = new();
    readonly ScreenSaver screenSaver = new();
    readonly string title;
    Task<string>? artStamp;
    Preparation? preparation;
    string? titleNotice;
    (int Width, int Height) size, usual;
    bool isMinimised;

    /// <summary>Needs a display: see <see cref="VirtualDisplay.Require"/>.</summary>
    /// <param name="icon">The picture used as the window icon.</param>
    /// <param name="begin">Starts the game, which plays on another thread while the window opens.</param>
    public GameWindow(Loop loop, string title, string? icon = null, Action? begin = null)
    {
        (this.loop, this.title) = (loop, title);
        loop.App.IsUnseen = true;
        screen = new Screen(loop);
        var iconPixels = icon is null ? null : Task.Run(() => Painter.PaintIcon(loop.Content.ReadText(PictureLibrary.FileOf(icon, out _)), IconSide));
        string? chosen = loop.Preferences.Get(SizeKey);
        using var opened = new CancellationTokenSource();
        using var measured = new ManualResetEventSlim();
        var unseen = begin is null ? Task.CompletedTask
            : Task.Factory.StartNew(() => PlayUnseen(begin, measured, opened.Token), TaskCreationOptions.LongRunning);
        try
        {
            Open(chosen);
            measured.Set();
            PrepareDrawing();
        }
        finally
        {
            opened.Cancel();
            measured.Set();
            unseen.GetAwaiter().GetResult(); // the loop belongs to this thread from now on
        }

        loop.Rendering.Screen = screen;
        Input.MouseButtonHook.Install();
        Input.WindowsMessageHook.SessionEnding = Finish;
        input = new InputReader(loop);
        loudspeaker = new AudioOutput(loop.Sounds, TimeProvider.System);
        loop.Keys.Clipboard = new SystemClipboard();
        if (iconPixels is not null) SetIcon(iconPixels.GetAwaiter().GetResult());
    }

    /// <summary>The number of frames presented so far. One that looks like the last is not presented again.</summary>
    public int FramesShown => screen.FramesDrawn;

    public int DrawCalls => screen.DrawCalls;

    static (int Width, int Height) PixelSize => (Window.GetRenderWidth(), Window.GetRenderHeight());

    /// <summary>Rasterises the art for this window if it is not cached, and shows the progress.</summary>
    /// <returns>False if the window was closed meanwhile.</returns>
    public bool PrepareArt(ArtOrder order)
    {
        preparation = screen.Prepare(order, threads: Environment.ProcessorCount, artStamp);
        var view = new PreparationView(order.Progress);
        while (!preparation.AwaitEnd(BarFrame))
        {
            if (Window.WindowShouldClose()) return false;
            FollowSize();
            screen.Show(view, preparation.Share);
            Window.SwapScreenBuffer();
            Window.PollInputEvents();
        }
        return true;
    }

    /// <summary>Blocks until the art that <see cref="PrepareArt"/> left to the background is cached too. Used for measurements.</summary>
    public void AwaitAllArt() => preparation?.Completion.GetAwaiter().GetResult();

    /// <summary>Runs until the program quits.</summary>
    /// <param name="end">Cancelling it closes the window as the player would.</param>
    public void Run(CancellationToken end = default)
    {
        long last = Stopwatch.GetTimestamp();
        while (!(loop.App.IsQuitting && loop.App.IsAsleep))
        {
            WatchWindow();
            if (end.IsCancellationRequested) loop.App.Quit();
            if (loop.App.IsAsleep)
            {
                Sleep(Nap);
                Window.PollInputEvents();
                last = Stopwatch.GetTimestamp();
                continue;
            }

            long now = Stopwatch.GetTimestamp();
            int atOnce = Window.IsWindowFocused() ? 1 : FramesInBackground;
            int frames = pace.Next(Stopwatch.GetElapsedTime(last, now).TotalSeconds, loop.Time.Rate, atOnce);
            last = now;
            if (frames > 0)
            {
                Play(frames);
                if (!loop.App.HasBeenHeldUp) continue;
                loop.App.HasBeenHeldUp = false;
                last = Stopwatch.GetTimestamp() - atOnce * Stopwatch.Frequency / loop.Time.Rate; // the next frame is due at once
            }
            else if (loop.App.IsLoading) LoadOn();
            else Sleep(pace.Wait(loop.Time.Rate, atOnce));
        }
    }

    /// <summary>Runs several frames and presents only the last.</summary>
    public void Play(int frames = 1)
    {
        long start = Stopwatch.GetTimestamp();
        int shown = FramesShown;
        input.Read(screen.View);
        for (int left = frames; left > 0; left--) loop.Step(1f / loop.Time.Rate, draw: left == 1 && !loop.App.IsPaused);
        var work = Stopwatch.GetElapsedTime(start);
        if (work > Jerk) Log.Info($"A picture has taken {work.TotalMilliseconds:0} ms.");
        Window.PollInputEvents();
        if (FramesShown == shown) return;
        Window.SwapScreenBuffer();
        loop.App.IsUnseen = false;
    }

    void LoadOn()
    {
        loop.WaitForWork(TimeSpan.FromSeconds(Glance));
        loop.Step(0, draw: false);
    }

    public void Dispose()
    {
        loudspeaker.Dispose();
        screen.Dispose();
        Window.CloseWindow();
    }

    /// <summary>Quits, and plays the frames that the last save needs.</summary>
    void Finish()
    {
        Log.Info("The session ends.");
        loop.App.Quit();
        for (; !loop.App.IsAsleep; Sleep(1d / loop.Time.Rate)) loop.Step(1f / loop.Time.Rate, draw: false);
        loop.Preferences.Flush();
    }

    void WatchWindow()
    {
        if (Window.WindowShouldClose()) loop.App.Quit();
        if (isMinimised != Window.IsWindowMinimized()) SetMinimised(!isMinimised);
        if (!isMinimised) loudspeaker.KeepOpen();
        if (loop.App.KeepsDisplayOn && !isMinimised) screenSaver.Postpone();
        ShowInTitle(isMinimised ? loop.App.TitleNotice?.Invoke() : null);
        FollowSize();
    }

    /// <summary>Otherwise the window stays black until the first picture, which takes about a second.</summary>
    void ShowMargin()
    {
        // The first buffer may still have the size that the window had before it was placed.
        Window.SwapScreenBuffer();
        screen.Clear();
        Window.SwapScreenBuffer();
    }

    /// <summary>Call it when the size changes: the program can end without closing the window, or while it is minimised.</summary>
    void KeepSize()
    {
        if (Window.IsWindowMinimized()) return;
        var (width, height) = (Window.GetScreenWidth(), Window.GetScreenHeight());
        if ((width, height) == usual) loop.Preferences.Delete(SizeKey);
        else loop.Preferences.Set(SizeKey, FormattableString.Invariant($"{width}x{height}"));
    }

    void ShowInTitle(string? notice)
    {
        if (notice == titleNotice) return;
        titleNotice = notice;
        Window.SetWindowTitle(notice is null ? title : $"{notice} - {title}");
    }

    void SetMinimised(bool isSo)
    {
        isMinimised = isSo;
        Log.Info(isSo ? "The window is out of sight." : "The window is back.");
        if (isSo)
        {
            loudspeaker.Close();
            loop.App.Pause();
            return;
        }
        loop.App.Resume();
        screen.Refresh();
    }

    void FollowSize()
    {
        if (size == PixelSize) return;
        Fit();
        KeepSize();
    }

    void Fit()
    {
        loop.App.ScreenSize = size = PixelSize;
        screen.Fit(size.Width, size.Height);
    }

    /// <summary>
    /// Opening a window takes half a second, in which the game can load. Nobody sees these frames, so each reply is handled at once.
    /// </summary>
    /// <param name="measured">Set when the loop knows the sizes of the window and the monitor, which its first frame reads.</param>
    void PlayUnseen(Action begin, ManualResetEventSlim measured, CancellationToken opened)
    {
        loop.Enter();
        begin();
        measured.Wait(CancellationToken.None);
        while (!opened.IsCancellationRequested)
        {
            loop.Step(loop.App.IsLoading ? 0 : 1f / loop.Time.Rate, draw: false);
            if (!opened.IsCancellationRequested) loop.WaitForWork(TimeSpan.FromSeconds(loop.App.IsLoading ? Glance : 1d / loop.Time.Rate));
        }
    }

    void Open(string? chosenSize)
    {
        // Both while the window opens.
        artStamp = Task.Run(() => RasterCache.StampOf(loop.Content));
        _ = Task.Run(loop.Sounds.ReadItems);
        SystemLog.Connect(title);
        ShaderCache.DisableOnFullDisk();
        // Hidden until it has its size: a visible window is resized later, and the art would be rasterised for the wrong size.
        // Only macOS counts a window in points. With the flag the other systems, which count in pixels, misplace the mouse on a scaled display.
        Window.SetConfigFlags(ConfigFlags.HiddenWindow | ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint | ConfigFlags.AlwaysRunWindow
            | (OperatingSystem.IsMacOS() ? ConfigFlags.HighDpiWindow : 0));
        Window.InitWindow((int)Rendering.ViewSize.X / 2, (int)Rendering.ViewSize.Y / 2, title);
        if (OperatingSystem.IsLinux()) X11Background.Set(screen.Margin);
        Window.SetExitKey(KeyboardKey.Null); // Escape means back
        Window.SetWindowMinSize((int)Rendering.ViewSize.X / 4, (int)Rendering.ViewSize.Y / 4);
        Place(chosenSize);
        Window.ClearWindowState(ConfigFlags.HiddenWindow);
        Window.PollInputEvents();
        loop.App.ScreenSize = PixelSize;
        if (MeasureDotsPerInch() is { } dots) loop.Touches.DotsPerInch = dots;
    }

    /// <summary>Must leave the loop alone, which may be playing.</summary>
    void PrepareDrawing()
    {
        screen.Open();
        Fit();
        ShowMargin();
    }

    /// <summary>Gives the window the size that the player chose, or else one that fits the monitor, and centres it.</summary>
    void Place(string? chosenSize)
    {
        int monitor = Window.GetCurrentMonitor();
        var whole = new Vector2(Window.GetMonitorWidth(monitor), Window.GetMonitorHeight(monitor));
        if (whole.Y <= 0) return;
        int room = (int)(whole.Y * (1 - Free));
        usual = ((int)MathF.Round(room * Rendering.ViewSize.X / Rendering.ViewSize.Y), room);
        var (width, height) = usual;
        if (chosenSize?.Split('x') is [var wide, var tall] && int.TryParse(wide, out int chosenWidth) && int.TryParse(tall, out int chosenHeight))
        {
            width = Math.Min(chosenWidth, (int)(whole.X * (1 - FreeForFrame)));
            height = Math.Min(chosenHeight, (int)(whole.Y * (1 - FreeForFrame)));
        }
        Window.SetWindowSize(width, height);
        var corner = Window.GetMonitorPosition(monitor) + (whole - new Vector2(width, height)) / 2;
        Window.SetWindowPosition((int)corner.X, (int)corner.Y);
    }

    /// <summary>Null if the monitor does not report a plausible size.</summary>
    static float? MeasureDotsPerInch()
    {
        const float millimetresPerInch = 25.4f;
        int monitor = Window.GetCurrentMonitor();
        float dots = Window.GetMonitorWidth(monitor) * millimetresPerInch / Window.GetMonitorPhysicalWidth(monitor);
        return dots is >= 50 and <= 600 ? dots : null;
    }

    /// <summary>PERF: the library's own wait ends in a busy loop, which is most of what a minimised game costs.</summary>
#pragma warning disable RS0030 // between frames, where no task runs
    static void Sleep(double seconds) => Thread.Sleep((int)Math.Ceiling(seconds * 1000));
#pragma warning restore RS0030

    static unsafe void SetIcon(byte[] icon)
    {
        fixed (byte* pixels = icon)
        {
            Window.SetWindowIcon(new Image { Data = pixels, Width = IconSide, Height = IconSide, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 });
        }
    }
}
