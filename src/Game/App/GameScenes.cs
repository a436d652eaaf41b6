namespace Thornvale.Game.App;

/// <summary>
/// The scenes of the game are objects below the root, one at a time; beside them stands what outlives them.
/// </summary>
public static class GameScenes
{
    public const string Splash = "Splash";
    public const string Game = "Game";

    /// <summary>What the program does first: the services, and the splash screen behind which everything is loaded.</summary>
    public static void Start()
    {
        ServiceRoot.Create();
        var splash = new SceneObject(Splash);
        Canvas.MakeCamera(parent: splash);
        Templates.Build<SplashUI>(Canvas.Make("Sheet", splash).Object);
        splash.Add<SplashManager>();
    }

    /// <summary>The player is in the game itself, no longer on the splash screen.</summary>
    public static bool IsGame
    {
        get
        {
            if (!Loop.IsRunning) return false;
            foreach (var scene in Loop.Current.Scene.Root.Children)
                if (scene.Name == Game && scene.IsActive) return true;
            return false;
        }
    }
}
