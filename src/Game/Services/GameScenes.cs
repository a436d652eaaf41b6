namespace Thornvale.Game.Services;

/// <summary>
/// A scene is a child of the root object. One is active at a time; objects that outlive scenes are its siblings.
/// </summary>
public static class GameScenes
{
    public const string Splash = "Splash";
    public const string Game = "Game";

    /// <summary>True once the game scene has replaced the splash screen.</summary>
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
