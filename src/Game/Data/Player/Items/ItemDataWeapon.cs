using Newtonsoft.Json;

namespace Com.Quillfen.Thornvalecrest;

public sealed partial class ItemDataWeapon : EquipmentItem, IItemData, IQuantityHandler, IItemLevelUpHandler, IItemSmeltHandler, IEquipment
{
    SpecSkillLink? skillLink;

    public ItemDataWeapon(int itemID, long amount)
    {
        Begin(itemID, amount);
        Init();
    }

    public eItemMainType MainType => eItemMainType.WEAPON;

    [JsonIgnore] public eWeaponType WeaponType => (eWeaponType)SpecItem.sub_type;

    /// <summary>What the hero can do with it.</summary>
    [JsonIgnore] public SpecSkillLink? SpecSkillLink => skillLink ??= SpecCall.GetSkillLink(Id);

    private protected override eUserData Category => eUserData.Weapon;

    private protected override (eStatLayerOrder, eStatLayerOrder) Layers => (eStatLayerOrder.EQUIPMENT_EQUIPPED, eStatLayerOrder.EQUIPMENT_BASIC);

    private protected override ReadOnlySpan<eMissionType> LevelMissions => [eMissionType.WEAPON_LEVELUP, eMissionType.EQUIP_LEVELUP];
}
