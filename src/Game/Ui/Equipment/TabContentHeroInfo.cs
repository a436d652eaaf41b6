using Thornvale.Game.Ui.Lobby;
using Thornvale.Game.Ui.Rewards;

namespace Thornvale.Game.Ui.Equipment;

/// <summary>The page of the hero: what he wears, how strong it makes him, and the ways to his collections.</summary>
[TabContent(eTabMenuType.HERO_INFO)]
public sealed class TabContentHeroInfo : TabContentMuffling
{
    HeroInfoTotalView totalInfoView = null!;

    public override void Open()
    {
        base.Open();
        totalInfoView.Init();
    }

    void OnClickAlbum() => PopupManager.Show<PopupAlbum>(ePopupType.ALBUM)?.SelectTab(eAlbumCategory.EQUIPMENT);

    void OnClickMonsterCard() => PopupManager.Show(ePopupType.MONSTER_CARD_INVENTORY);

    void OnClickCostume() => PopupManager.Show(ePopupType.COSTUME_INVENTORY);

    void OnClickSouvenir() => PopupManager.Show(ePopupType.SOUVENIR);

    void OnClickInventory() => PopupManager.Show(ePopupType.EQUIPMENT_INVENTORY);
}
