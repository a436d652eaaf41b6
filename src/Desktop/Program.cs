using System.Diagnostics;
using Thornvale.Desktop;
using Thornvale.Engine.Raylib;
using Thornvale.Engine.Screens;
using Thornvale.Game.App;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Net;

if (StartOptions.Read(args) is not { } options) return 1;

using var log = new LogBook(Path.Combine(options.DataFolder, "log.txt"));
using var end = new EndSignal();
try
{
    if (options.ServedPort is { } port) Serve(port);
    else Play();
}
catch (Exception error) when (error is InvalidOperationException or IOException or InvalidDataException)
{
    Log.Error(error.Message);
}
return log.Errors == 0 ? 0 : 2;

void Serve(int port)
{
    using var server = new OwnServer(options.DataFolder, port);
    Console.WriteLine($"Serving at {server.Address} until Ctrl+C.");
    end.Token.WaitHandle.WaitOne();
}

void Play()
{
    HeadStart.Begin(options.DataFolder);
    using var server = options.Server is null ? new OwnServer(options.DataFolder) : null;
    using var display = options.Seconds > 0 ? VirtualDisplay.StartIfNone() : null;
    using var loop = new Loop(new LoopSettings { Files = new FolderFiles(options.DataFolder) });
    using var window = new GameWindow(loop, "Thornvale Crest", icon: "splash/icon");
    StartWatch.Note("The window is open");
    if (!window.PrepareArt()) return;
    StartWatch.Note("The art is ready");
    if (options.WatchesContent)
    {
        loop.Content.Watch();
        Inspector.Install();
    }
    if (options.Seconds > 0) Tweens.Call(options.Seconds, loop.App.Quit).RealTime();

    Startup.Run(); // calls the server only in its first frame
    ServerAddress.Current = options.Server ?? server!.Address;
    StartWatch.Note("The server listens");
    _ = StartWatch.Follow(window);
    var played = Stopwatch.StartNew();
    window.Run(end.Token);
    StartWatch.NotePlayer("leaves");
    Log.Info($"Played {played.Elapsed.TotalSeconds:0} s, showed {window.Pictures} pictures.");
}
