namespace Thornvale.Game.Battle.Core;

public enum eSpeechBubbleType
{
    NONE = 0,
    NORMAL = 1,
    SURPRISE = 2,

    /// <summary>The text names a picture.</summary>
    EMOTICON = 3,
}
