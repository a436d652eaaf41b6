/*
 * Shows the icon, name and chance of the card kind in SubType, which must be set before SetData.
 */
namespace Thornvale.Game.Ui.Summon;

/// <summary>One kind of card and its chance.</summary>
public sealed class SummonMonsterCardProbabilityTableSlot : Component
{
    Image imgCard = null!;
    Label txtCardName = null!, txtProb = null!;

    public int SubType { get; set; }

    public void SetData(string probText)
    {
        // The first card of the kind supplies the icon, and First throws if there is none.
        string icon = SpecCall.GetAllItemByType(eItemMainType.MONSTER_CARD).First(card => card.sub_type == SubType).icon!;
        imgCard.Picture = ResourceManager.GetBundle(eSpriteBundle.ITEM_ICON).GetSprite(icon);
        txtCardName.TextLocalize($"ItemName_Card_{SubType}");
        txtProb.Text = probText;
    }
}
