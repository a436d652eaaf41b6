namespace Thornvale.Game.Tutorial;

/// <summary>Decides which tutorial runs and when. There are none yet.</summary>
public sealed partial class TutorialManager : GameObjectSingleton<TutorialManager>
{
    public static bool IsPlaying => false;

    /// <summary>Reserves the next tutorial that is due; false when none is.</summary>
    public static bool CheckTutorial() => false;

    /// <summary>Starts a tutorial when the game leaves room for it.</summary>
    public static GameTask ReserveTutorial(eTutorialType type, bool force) => GameTask.Done;
}
