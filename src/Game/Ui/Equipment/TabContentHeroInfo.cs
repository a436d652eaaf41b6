namespace Thornvale.Game.Ui.Equipment;

/// <summary>The page of the hero: what he wears, how strong it makes him, and the ways to his collections.</summary>
public sealed class TabContentHeroInfo : TabContentBase
{
    HeroInfoTotalView totalInfoView = null!;

    public override void Open()
    {
        base.Open();
        totalInfoView.Init();
        SoundManager.OnLowpass();
    }

    public override void Close()
    {
        base.Close();
        SoundManager.OffLowpass();
    }

    void OnClickAlbum() => PopupManager.Show<PopupAlbum>(ePopupType.ALBUM)?.SelectTab(eAlbumCategory.EQUIPMENT);

    void OnClickInventory() => PopupManager.Show(ePopupType.EQUIPMENT_INVENTORY);
}
