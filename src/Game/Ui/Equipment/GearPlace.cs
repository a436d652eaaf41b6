using Thornvale.Game.Systems.Equipment;

namespace Thornvale.Game.Ui.Equipment;

/// <summary>One of the seven equipment slots. PERF: a class, because lists of a structure are compiled only when the first inventory opens.</summary>
/// <param name="SubType">The type of armour, else 0.</param>
/// <param name="Index">The slot of a weapon, else 0.</param>
public sealed record GearPlace(eItemMainType MainType, int SubType, int Index)
{
    public static readonly GearPlace None = new((eItemMainType)(-1), 0, 0);

    /// <summary>In the order of the inventory's tabs.</summary>
    public static readonly IReadOnlyList<GearPlace> All =
    [
        .. Enumerable.Range(0, PlayerWeapon.Slots).Select(static slot => new GearPlace(eItemMainType.WEAPON, 0, slot)),
        .. new[] { eArmorType.HELMET, eArmorType.SHIRTS, eArmorType.NECKLACE, eArmorType.RING }
            .Select(static type => new GearPlace(eItemMainType.ARMOR, (int)type, 0)),
    ];

    /// <summary>The equipped item, or null.</summary>
    public IItemData? Worn => MainType switch
    {
        eItemMainType.WEAPON => PDManager.Data.Weapon.ListEquippedItem.ElementAtOrDefault(Index),
        eItemMainType.ARMOR => PDManager.Data.Armor.DicEquippedItem.GetValueOrDefault((eArmorType)SubType),
        _ => null,
    };

    /// <summary>Whether the player owns a better item for this slot.</summary>
    public bool HasBetter => Fitting.Any(IsImprovedBy);

    /// <summary>Every item that fits this slot, owned or not.</summary>
    public IEnumerable<IItemData> Fitting
    {
        get
        {
            var (families, type) = (PlayerWeapon.GetEquippableTypeBySlot(Index), (eArmorType)SubType);
            return MainType == eItemMainType.WEAPON
                ? PDManager.Data.Weapon.DicItems.Values.Where(weapon => families.Contains(weapon.WeaponType))
                : PDManager.Data.Armor.DicItems.Values.Where(armor => armor.ArmorType == type);
        }
    }

    /// <summary>Compares as auto-equip does: armour by grade, weapons by power but never to a lower grade.</summary>
    public bool IsImprovedBy(IItemData item) => item.Unlocked && (Worn, item) switch
    {
        (null, _) => true,
        (ItemDataWeapon worn, ItemDataWeapon other) => other.SpecItem.TotalRarity >= worn.SpecItem.TotalRarity
            && AutoEquipSystem.GetWeaponItemPower(other) > AutoEquipSystem.GetWeaponItemPower(worn),
        var (worn, other) => other.SpecItem.TotalRarity > worn.SpecItem.TotalRarity,
    };

    /// <summary>Returns false for an item that is not owned or does not fit the slot.</summary>
    public bool TryWear(IItemData item) =>
        MainType == eItemMainType.WEAPON ? PDManager.Data.Weapon.EquipItem(item.Id, Index) : PDManager.Data.Armor.EquipItem(item.Id);
}
