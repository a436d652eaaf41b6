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
            var scenes = Loop.Current.Scene.Root.Children;
            for (int i = 0; i < scenes.Count; i++)
                if (scenes[i] is { Name: Game, IsActive: true }) return true;
            return false;
        }
    }
}
