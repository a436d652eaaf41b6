/*
 * Holds the card waiting for a slot in cellCard, and equips it in the slot the player clicks.
 */
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.MonsterCards;

/// <summary>Asks which slot to replace when all five are occupied.</summary>
public sealed class MonsterCardChangeView : SubPanel
{
    CellMonsterCard cellCard = null!;

    public void Show(ItemDataMonsterCard card)
    {
        Open();
        cellCard.InitCell(card);
    }

    public override void Hide()
    {
        base.Hide();
        // Runs both after a slot was chosen and when the panel is just closed, so the selection is
        // cleared either way.
        PopupMonsterCardInventory.Active?.ResetSelected();
    }

    public void OnClickSlot(int idx)
    {
        PDManager.Data.MonsterCard.EquipItem(cellCard.Data!.Cid, idx);
        SoundManager.PlaySFX(SFX.sfx_monster_card_confirm);
        Hide();
    }
}
