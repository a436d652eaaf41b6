/*
 * Tells the current season from the last; the default 0 is neither.
 */
namespace Thornvale.Game.Net;

public enum eGuildRankSearchType
{
    CUR_SEASON = 1,
    LAST_SEASON = 2,
}
