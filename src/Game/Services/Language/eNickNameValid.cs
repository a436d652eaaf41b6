/*
 * Result codes of a nickname check: zero accepts, each other value names one ground for refusal.
 */
namespace Thornvale.Game.Services;

public enum eNickNameValid
{
    Valid = 0,
    ContainBadWord = 1,
    ContainSpecialWord = 2,
    MinLength = 3,
    MaxLength = 4,
}
