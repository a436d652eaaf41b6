/*
 * Picks a Balloon variant together with eSpeechBubbleType; an unset value is NORMAL.
 */
namespace Thornvale.Game.Battle.Core;

public enum eSpeechBubbleSpeakerType
{
    NORMAL = 0,
    EVIL = 1,
}
