/*
 * Supplies what sets armour apart from the shared EquipmentItem logic: its save category, its
 * level-up mission and its stat layers. Necklaces and rings report layers of their own and are not
 * smeltable, so the base class refuses to smelt them and adds no smelting bonus to their stats.
 */
using Newtonsoft.Json;

namespace Com.Quillfen.Thornvalecrest;

public sealed partial class ItemDataArmor : EquipmentItem, IItemData, IQuantityHandler, IItemLevelUpHandler, IItemSmeltHandler, IEquipment
{
    public ItemDataArmor(int itemID, long amount)
    {
        Begin(itemID, amount);
        // Begin has to run first, because Init looks up limits and prices by the item's id.
        Init();
    }

    public eItemMainType MainType => eItemMainType.ARMOR;

    [JsonIgnore] public eArmorType ArmorType => (eArmorType)SpecItem.sub_type;

    [JsonIgnore] public override bool IsSmeltableType => ArmorType is not (eArmorType.NECKLACE or eArmorType.RING);

    private protected override eUserData Category => eUserData.Armor;

    private protected override ReadOnlySpan<eMissionType> LevelMissions => [eMissionType.EQUIP_LEVELUP];

    public override eStatLayerOrder GetEquipStatLayer() => ArmorType switch
    {
        eArmorType.NECKLACE => eStatLayerOrder.NECKLACE_EQUIPPED,
        eArmorType.RING => eStatLayerOrder.RING_EQUIPPED,
        _ => base.GetEquipStatLayer(),
    };

    public override eStatLayerOrder GetBasicStatLayer() => ArmorType switch
    {
        eArmorType.NECKLACE => eStatLayerOrder.NECKLACE_BASIC,
        eArmorType.RING => eStatLayerOrder.RING_BASIC,
        _ => base.GetBasicStatLayer(),
    };
}
