namespace Thornvale.Game.Ui.MonsterCards;

/// <summary>Asks which slot to replace when all five are occupied.</summary>
public sealed class MonsterCardChangeView : Component
{
    CellMonsterCard cellCard = null!;

    protected override void Disabled() => InputManager.RemoveEscapeStack(Object);

    public void Show(ItemDataMonsterCard card)
    {
        Object.SetActive(true);
        InputManager.AddEscapeStack(Object, Hide);
        cellCard.InitCell(card);
    }

    public void OnClickSlot(int idx)
    {
        PDManager.Data.MonsterCard.EquipItem(cellCard.Data!.Cid, idx);
        SoundManager.PlaySFX(SFX.sfx_monster_card_confirm);
        Hide();
    }

    public void Hide()
    {
        PopupMonsterCardInventory.Active?.ResetSelected();
        Object.SetActive(false);
        PopupMonsterCardInventory.isChangeMode = false;
    }
}
