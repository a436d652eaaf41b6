/*
 * Numbers the levels from 1, so an unset value matches no member.
 */
namespace Thornvale.Game.Battle.Core;

public enum eSpeechBubbleOrderLevel
{
    ONE = 1,
    TWO = 2,
    THREE = 3,
}
