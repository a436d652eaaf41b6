namespace Thornvale.Game.App;

public enum eSpeechBubbleType
{
    NONE = 0,
    NORMAL = 1,
    SURPRISE = 2,

    /// <summary>The text names a picture.</summary>
    EMOTICON = 3,
}

/// <summary>What the hero says. He is silent yet.</summary>
public sealed partial class AutoSpeechSystem : GameObjectSingleton<AutoSpeechSystem>
{
    /// <summary>Starts his small talk.</summary>
    public static void Init() { }

    public static void Greeting(bool isFirstTime) { }

    /// <summary>Says a text at once, unless he is saying something more important.</summary>
    /// <param name="isForce">Also while the prologue is being set up.</param>
    public static void CreateDialogue(string keyStr, float duration, eSpeechBubbleOrderLevel orderLevel, bool isForce, eSpeechBubbleType type) { }

    /// <summary>Says it back in the stage, when nothing covers the screen.</summary>
    public static void ReserveDialogueWhenBattleInited(string keyStr, float duration) { }

    /// <summary>Says it when nothing covers the screen.</summary>
    public static void ReserveDialogueWhenNoPopup(string keyStr, float duration) { }
}
