/*
 * Sorts album entries into categories; an unset value reads as NONE.
 */
namespace Thornvale.GameData.Enums;

public enum eAlbumCategory
{
    NONE = 0,
    EQUIPMENT = 1,
    PET = 2,
    NECKLACE = 3,
}
