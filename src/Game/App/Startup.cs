using Thornvale.Game.Ui.Splash;

namespace Thornvale.Game.App;

/// <summary>The entry point of the game.</summary>
public static class Startup
{
    /// <summary>Creates the services and the splash scene, which loads everything else.</summary>
    public static void Run()
    {
        ServiceRoot.Create();
        var splash = new SceneObject(GameScenes.Splash);
        Canvas.MakeCamera(parent: splash);
        Templates.Build<SplashUI>(Canvas.Make("Sheet", splash).Object);
        splash.Add<SplashManager>();
    }
}
