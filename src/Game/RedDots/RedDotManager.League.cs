/*
 * Lights the martial arts badge in the REWARDED state, or in JOINED with a ticket or ad view left,
 * and clears it otherwise.
 */
using Thornvale.Game.Systems.League;

namespace Thornvale.Game.RedDots;

public sealed partial class RedDotManager
{
    static void CheckRedDot_MartialArts() => SetRedDot("HUD/MARTIAL_ARTS", MartialArtsManager.State switch
    {
        eMartialArtsState.REWARDED => true,
        eMartialArtsState.JOINED => HoldsTicket(eCurrencyType.DUNGEON_TICKET_MARTIALARTS) || Player.Profile.AdCountDungeonMartialArts > 0,
        _ => false,
    });
}
