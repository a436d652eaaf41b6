/*
 * Separates normal from owning stats, with a base and an increase for both.
 */
namespace Thornvale.GameData.Enums;

public enum eStatRefType
{
    NONE = 0,
    NORMAL_BASE = 1,
    NORMAL_INCREASE = 2,
    OWNING_BASE = 3,
    OWNING_INCREASE = 4,
}
