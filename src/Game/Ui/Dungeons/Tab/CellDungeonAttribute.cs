/*
 * Replaces the single ticket count with one for fire, ice and lightning each.
 */
namespace Thornvale.Game.Ui.Dungeons;

/// <summary>The attribute dungeon's list entry, which counts the entries of each element apart.</summary>
public sealed class CellDungeonAttribute : CellDungeon
{
    SceneObject goIconTicketFire = null!, goIconAdFire = null!, goIconTicketIce = null!, goIconAdIce = null!,
        goIconTicketLightening = null!, goIconAdLightening = null!;
    Label txtTicketCountFire = null!, txtTicketCountIce = null!, txtTicketCountLightening = null!;

    /// <summary>
    /// Runs from the base Init and on each quarter tick. The base method is not called, because it
    /// would draw the single ticket of the dungeon's condition.
    /// </summary>
    public override void CheckTimer()
    {
        ShowEntries(eCurrencyType.DUNGEON_TICKET_ATTRIBUTE_FIRE, goIconTicketFire, goIconAdFire, txtTicketCountFire);
        ShowEntries(eCurrencyType.DUNGEON_TICKET_ATTRIBUTE_ICE, goIconTicketIce, goIconAdIce, txtTicketCountIce);
        ShowEntries(eCurrencyType.DUNGEON_TICKET_ATTRIBUTE_LIGHTNING, goIconTicketLightening, goIconAdLightening, txtTicketCountLightening);
    }
}
