/*
 * Ties a weapon entry to its save category, level missions and skill link, and leaves stored
 * amounts and levels to its base classes.
 */
using Newtonsoft.Json;

namespace Com.Quillfen.Thornvalecrest;

public sealed partial class ItemDataWeapon : EquipmentItem, IItemData, IQuantityHandler, IItemLevelUpHandler, IItemSmeltHandler, IEquipment
{
    /// <summary>
    /// Only a found link is cached; for a weapon without one, each read looks it up again.
    /// </summary>
    SpecSkillLink? skillLink;

    public ItemDataWeapon(int itemID, long amount)
    {
        Begin(itemID, amount);
        Init();
    }

    public eItemMainType MainType => eItemMainType.WEAPON;

    [JsonIgnore] public eWeaponType WeaponType => (eWeaponType)SpecItem.sub_type;

    /// <summary>The weapon's skills.</summary>
    [JsonIgnore] public SpecSkillLink? SpecSkillLink => skillLink ??= SpecCall.GetSkillLink(Id);

    private protected override eUserData Category => eUserData.Weapon;

    private protected override ReadOnlySpan<eMissionType> LevelMissions => [eMissionType.WEAPON_LEVELUP, eMissionType.EQUIP_LEVELUP];
}
