/*
 * Selects a preference; Preference stores its value under the member's ToEnumString text.
 */
namespace Thornvale.Game.Common;

public enum ePrefType
{
    NONE = 0,
    SPEC_VERSION = 1,
    SOCIAL_ID = 2,
}
