using Thornvale.Desktop;
using Thornvale.Desktop.Sample;
using Thornvale.Engine.Raylib;

if (StartOptions.Read(args) is not { } options) return 1;

using var log = new LogBook(Path.Combine(options.DataFolder, "log.txt"));
try
{
    using var display = options.Seconds > 0 ? VirtualDisplay.StartIfNone() : null;
    using var loop = new Loop(new LoopSettings { Files = new FolderFiles(options.DataFolder) });
    using var window = new GameWindow(loop, "Thornvale Crest", icon: "splash/icon");
    window.PrepareArt();
    if (options.WatchesContent) loop.Content.Watch();
    if (options.Seconds > 0) Tweens.Call(options.Seconds, loop.App.Quit).RealTime();

    new SceneObject("sample").Add<SampleScene>();
    window.Run();
    Log.Info($"Played {loop.Time.Frame} frames, showed {window.Pictures} pictures.");
}
catch (InvalidOperationException error)
{
    Log.Error(error.Message);
}
return log.Errors == 0 ? 0 : 2;
