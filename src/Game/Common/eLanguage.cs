/*
 * Numbers the languages from 0; none is -1, outside that range.
 */
namespace Thornvale.Game.Common;

public enum eLanguage
{
    none = -1,
    en = 0,
    de = 1,
    kr = 2,
    jp = 3,
    cn_t = 4,
    cn_s = 5,
    es = 6,
    pt = 7,
    ru = 8,
}
