/*
 * Redraws the equipped slots, the inventory count and the set icons from the player's card data
 * whenever UpdateView is called. A slot whose card has changed flashes, and a click on a slot
 * opens the card in the detail view.
 */
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.MonsterCards;

/// <summary>The equipped cards, the set counters and how full the inventory is.</summary>
public sealed class MonsterCardInventoryInfoView : Component
{
    const float EquipFxSeconds = 1.5f;

    List<CellMonsterCardSetIcon> listSetIcon = null!;
    List<CellMonsterCard> listCell = null!;
    List<SceneObject> listEquipFx = null!;
    Label txtInventoryAmount = null!;

    /// <summary>
    /// An effect caught in mid-flash would otherwise still be showing when the view comes back.
    /// </summary>
    protected override void Disabled() => listEquipFx.ShowAll(false);

    public void UpdateView()
    {
        var cards = PDManager.Data.MonsterCard;
        foreach (var (slot, cell) in listCell.Index())
        {
            var card = cards.ListEquippedItem[slot];
            // Must come before the cell is updated, as it compares the card shown so far with the
            // new one. A redraw with the same card does not flash.
            if (card is not null && (!cell.Object.IsActiveSelf || cell.Data?.Cid != card.Cid)) PlayEquipFx(slot);
            cell.Object.SetActive(card is not null);
            if (card is not null) cell.InitCell(card, OnClickSlot);
        }

        string count = cards.IsInventoryFull() ? $"<color=#ff878c>{cards.Items.Count}</color>" : $"{cards.Items.Count}";
        txtInventoryAmount.Text = $"{count}/{PlayerMonsterCard.INVENTORY_LIMIT}";
        // Set groups are numbered from 1, so the icon at index 0 shows set 1.
        foreach (var (index, icon) in listSetIcon.Index()) icon.Init(index + 1);
    }

    /// <summary>
    /// The slot number in the routine's name keeps the flashes of different slots apart.
    /// </summary>
    public void PlayEquipFx(int idx) => StartRoutine(Flash(listEquipFx[idx]), nameof(Flash) + idx);

    static void OnClickSlot(CellMonsterCard cell)
    {
        PopupMonsterCardInventory.Active?.ShowDetailView(cell.Data!, isUp: true);
        SoundManager.PlaySFX(SFX.sfx_monster_card_select);
    }

    static IEnumerator<Pause> Flash(SceneObject effect)
    {
        // Switching off and on again restarts an effect that is still showing.
        effect.SetActive(false);
        effect.SetActive(true);
        yield return Pause.Seconds(EquipFxSeconds);
        effect.SetActive(false);
    }
}
