/*
 * Starts the desktop program and turns its outcome into an exit code. Once the options are read,
 * it either serves without a window or plays, with an embedded server unless the options name
 * another. Both paths lock the data folder before the log file opens there, and release it only
 * after the embedded server has ended. For a game, OpenWindow prepares the art and runs the loop,
 * while StartGame, passed to the window as a callback, connects the game to its server.
 */
using System.Diagnostics;
using Thornvale.Desktop;
using Thornvale.Engine.Raylib;
using Thornvale.Engine.Screens;
using Thornvale.Game.App;
using Thornvale.Game.Data.Tables;
using Thornvale.Game.Net;
using Thornvale.Game.Services;
using Thornvale.Game.Ui.Lobby;

if (StartOptions.Read(args, out int exitCode) is not { } options) return exitCode;
SystemMemory.Spare();

// Listens from here on, so errors logged before OpenDataFolder gives it a path still count in the
// exit code.
using var log = new LogFile();
using var shutdown = new ShutdownSignal();
try
{
    if (options.ServedPort is { } port) Serve(port);
    else Play();
}
catch (Exception error) when (error is StartException or InvalidOperationException or IOException or InvalidDataException)
{
    Log.Error(error.Message);
}
// Handled errors count too: a game that only showed its start failure in a window still ends with
// 2.
return log.Errors == 0 ? 0 : 2;

void Serve(int port)
{
    ParentConsole.Attach();
    using var folderLock = OpenDataFolder();
    using var server = new EmbeddedServer(options.DataFolder, port);
    Console.WriteLine($"Serving at {server.WaitForStart().Address} until Ctrl+C.");
    // The first signal ends this wait and not the process, so the server is disposed and then the
    // folder lock.
    shutdown.Token.WaitHandle.WaitOne();
}

void Play()
{
    using var display = options.Seconds > 0 ? VirtualDisplay.StartIfNone() : null;
    // Before any thread starts, because the process crashes if it ends while one is loading the fonts.
    VirtualDisplay.Require();
    IDisposable folderLock;
    try
    {
        folderLock = OpenDataFolder();
    }
    catch (StartException failure)
    {
        Log.Error(failure.Message);
        if (failure.Failure == StartFailure.UnusableFolder) ShaderCache.Disable();
        // Shows the failure in the game's own window, on files in memory, because the folder's
        // lock wasn't obtained.
        OpenWindow(new MemoryFiles(), () =>
        {
            Startup.Run();
            Startup.Abort(failure);
        });
        return;
    }

    using (folderLock)
    {
        Warmup.Begin(options.DataFolder);
        // Declared within the lock's block, so the server ends before another process can take the
        // folder.
        using var server = options.Server is null ? new EmbeddedServer(options.DataFolder) : null;
        OpenWindow(new FolderFiles(options.DataFolder), () => StartGame(server));
    }
}

// The lock comes first, so that a second instance leaves the first one's log alone.
IDisposable OpenDataFolder()
{
    var folderLock = DataFolderLock.Acquire(options.DataFolder);
    log.Open(Path.Combine(options.DataFolder, "log.txt"));
    return folderLock;
}

void OpenWindow(IFileStore files, Action start)
{
    using var loop = new Loop(new LoopSettings { Files = files });
    using var window = new GameWindow(loop, "Thornvale Crest", icon: "splash/icon", start);
    StartupLog.Note("The window is open");
    var artOrder = new ArtOrder(
        First: ["art/splash", "art/interface"],
        Next:
        [
            // The prologue's fight and pages.
            "art/places/forest~nightmare", "art/story", "art/splash~silent",
            "art/effects", "figures/hero", "art/places/forest", "figures/actors", "figures/monsters", "art/places/forest~sunset",
        ])
    {
        Progress = new ProgressLook(
            "interface/pieces/portrait_frame", "interface/pieces/portrait_fox", "interface/pieces/bar_track", "interface/pieces/bar_experience"),
    };
    if (!window.PrepareArt(artOrder)) return;
    StartupLog.Note("The art is ready");
    if (options.WatchesContent)
    {
        loop.Content.Watch();
        Templates.Reopen = static screen => PopupManager.Reopen(screen) ?? LobbyUI.BottomTab?.Reopen(screen);
        Inspector.Install();
    }
    if (options.Seconds > 0) Tweens.Call(options.Seconds, loop.App.Quit).RealTime();

    _ = StartupLog.Follow(window);
    loop.App.Quitting.Add(static () => StartupLog.NotePlayer("leaves"));
    // Starts after the art is ready, so the logged time leaves out that wait.
    var played = Stopwatch.StartNew();
    window.Run(shutdown.Token);
    Log.Info($"Played {played.Elapsed.TotalSeconds:0} s, showed {window.FramesShown} pictures.");
}

void StartGame(EmbeddedServer? embedded)
{
    Thornvale.Game.Common.WebRequest.ImageDecoder = ImageDecoder.Decode;
    Startup.Run(); // Doesn't call the server before the first frame, so it overlaps with the server's start.
    try
    {
        Startup.ReadLogin(options.DataFolder);
        var server = embedded?.WaitForStart();
        // The option can't be null here, because Play omits the embedded server only when it is
        // set.
        ServerAddress.Current = server?.Address ?? options.Server!;
        if (server is { WasRestored: true }) SplashManager.TellOfRestoredSave();
        if (server is not null)
        {
            var (version, tables) = server.GameData;
            // The texts become rows on a pool thread, so the start goes on without waiting for
            // them.
            SpecDataManager.Instance!.Near = new NearGameData(version, tables, Task.Run(() => NearGameData.RowsOf(server.TakeTexts())));
        }
    }
    catch (StartException failure)
    {
        Log.Error(failure.Message);
        Startup.Abort(failure);
        return;
    }
    StartupLog.Note("The server listens");
    Warmup.GoOn();
}
