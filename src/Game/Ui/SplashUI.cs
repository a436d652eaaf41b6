namespace Thornvale.Game.Ui;

/// <summary>What the player sees while the game starts: its progress, the login, and the way in. It has no look yet.</summary>
public static partial class SplashUI
{
    public static GameTask Init() => GameTask.Done;
}
