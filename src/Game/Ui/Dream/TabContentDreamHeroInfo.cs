using Thornvale.Game.Ui.Equipment;
using Thornvale.Game.Ui.Lobby;

namespace Thornvale.Game.Ui.Dream;

/// <summary>The hero page of the dream theme: weapons, stats and the buttons for the inventory, costumes and relics.</summary>
[TabContent(eTabMenuType.DREAM_HERO_INFO)]
public sealed class TabContentDreamHeroInfo : TabContentMuffling
{
    HeroInfoTotalView totalInfoView = null!;

    public override void Open()
    {
        base.Open();
        totalInfoView.Init();
    }

    public void OnClickInventory() => PopupManager.Show(ePopupType.EQUIPMENT_INVENTORY);

    public void OnClickCostume() => PopupManager.Show(ePopupType.COSTUME_INVENTORY);

    public void OnClickRelic() => PopupManager.Show(ePopupType.RELIC_DREAM);
}
