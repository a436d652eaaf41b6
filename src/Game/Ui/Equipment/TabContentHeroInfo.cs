/*
 * Initialises the total view each time the page opens, after the base class has done its own
 * opening, and otherwise only turns button taps into calls to PopupManager.
 */
using Thornvale.Game.Ui.Albums;
using Thornvale.Game.Ui.Lobby;

namespace Thornvale.Game.Ui.Equipment;

/// <summary>The hero page: equipment, stats and the buttons that open the inventories and collections.</summary>
[TabContent(eTabMenuType.HERO_INFO)]
public sealed class TabContentHeroInfo : TabContentMuffling
{
    HeroInfoTotalView totalInfoView = null!;

    public override void Open()
    {
        base.Open();
        totalInfoView.Init();
    }

    /// <summary>
    /// Show can return null, and then no tab is selected; otherwise the album is moved to its
    /// equipment tab.
    /// </summary>
    public void OnClickAlbum() => PopupManager.Show<PopupAlbum>(ePopupType.ALBUM)?.SelectTab(eAlbumCategory.EQUIPMENT);

    public void OnClickMonsterCard() => PopupManager.Show(ePopupType.MONSTER_CARD_INVENTORY);

    public void OnClickCostume() => PopupManager.Show(ePopupType.COSTUME_INVENTORY);

    public void OnClickSouvenir() => PopupManager.Show(ePopupType.SOUVENIR);

    public void OnClickInventory() => PopupManager.Show(ePopupType.EQUIPMENT_INVENTORY);
}
