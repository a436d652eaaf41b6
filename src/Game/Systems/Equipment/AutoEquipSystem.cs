using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Systems.Progression;

namespace Thornvale.Game.Systems.Equipment;

/// <summary>
/// Chooses better equipment. For each slot, the highest grade of each weapon type is compared by power with the equipped weapon.
/// Every operation has a check mode that changes nothing.
/// </summary>
public static partial class AutoEquipSystem
{
    /// <summary>Set after the first use on this device.</summary>
    public static Setting<bool> WasUsed { get; } = new("UsedAutoEquip", false);

    /// <summary>Set when it first equips armour.</summary>
    public static Setting<bool> WasUsedForArmor { get; } = new("UsedAutoEquipArmor", false);

    static IEnumerable<ItemDataWeapon> OwnedWeapons => PDManager.Data.Weapon.DicItems.Values.Where(static item => item.Unlocked);
    static IEnumerable<ItemDataCostume> OwnedCostumes => PDManager.Data.Costume.DicItems.Values.Where(static item => item.Unlocked);

    /// <summary>Whether an owned weapon or armour piece is better than the equipped one.</summary>
    public static bool HasBetter => AutoEquipArmor(true, out _) || AutoEquipWeaponAndCostume(true, out _);

    /// <summary>The player wears armour and owns no better.</summary>
    public static bool WearsBestArmor => PDManager.Data.Armor.DicEquippedItem.Values.Any(static worn => worn is not null) && !AutoEquipArmor(true, out _);

    /// <returns>The newly equipped items.</returns>
    public static List<IItemData> EquipBest()
    {
        AutoEquipArmor(false, out var armor);
        AutoEquipWeaponAndCostume(false, out var weapons);
        return [.. armor, .. weapons];
    }

    /// <param name="listResult">The newly equipped items, without costumes.</param>
    /// <returns>In check mode, whether there is a better choice; otherwise true.</returns>
    public static bool AutoEquipWeaponAndCostume(bool isForCheck, out List<IItemData> listResult)
    {
        listResult = [];
        var player = PDManager.Data;
        for (int slot = 0; slot < player.Weapon.ListEquippedItem.Count; slot++)
        {
            var worn = player.Weapon.ListEquippedItem[slot];
            var current = new Outfit(worn, worn is null ? null : player.Costume.DicEquippedItem.GetValueOrDefault(worn.WeaponType));
            if (Better(slot, current) is not { Weapon: { } weapon } better) continue;
            if (isForCheck) return true;

            player.Weapon.EquipItem(weapon.Id, slot);
            if (better.Costume is { } costume) player.Costume.EquipItem(costume.Id);
            AddOnce(listResult, weapon);
        }
        return !isForCheck && Finish();
    }

    /// <summary>Armour is compared by grade only.</summary>
    /// <inheritdoc cref="AutoEquipWeaponAndCostume"/>
    public static bool AutoEquipArmor(bool isForCheck, out List<IItemData> listResult)
    {
        listResult = [];
        var armor = PDManager.Data.Armor;
        // Occupied slots are upgraded before empty ones are filled.
        foreach (var type in Enum.GetValues<eArmorType>().Where(static type => type is >= eArmorType.HELMET and <= eArmorType.RING)
                     .OrderBy(type => armor.DicEquippedItem.GetValueOrDefault(type) is null))
        {
            var worn = armor.DicEquippedItem.GetValueOrDefault(type);
            var pieces = armor.DicItems.Values.Where(item => item.Unlocked && item.ArmorType == type).ToList();
            // Among equal grades, an empty slot takes the last piece and an occupied slot the first.
            if (worn is null) pieces.Reverse();
            if (pieces.MaxBy(static item => item.SpecItem.TotalRarity) is not { } best || best.SpecItem.TotalRarity <= worn?.SpecItem.TotalRarity) continue;
            if (isForCheck) return true;

            armor.EquipItem(best.Id);
            WasUsedForArmor.Value = true;
            AddOnce(listResult, best);
        }
        return !isForCheck && Finish();
    }

    public static double GetWeaponItemPower(ItemDataWeapon item)
    {
        var stats = item.DicStatModifier;
        return (stats.NotNullValue(eStat.atk_power) + 1) * (stats.NotNullValueRate(eStat.atk_power_rate) + 1);
    }

    /// <summary>The factor that a costume applies to its weapon's power in dungeon presets.</summary>
    public static double GetCostumeItemPower(ItemDataCostume item) =>
        item.SpecCostumeEnchant_Level?.equip_effect_key == eHeroEffect.ATK_POWER_RATE_UP ? item.GetEquipEffectValue() / 10_000 + 1 : item.GetEquipEffectValue();

    /// <summary>Null if nothing beats the current outfit. A tie between candidates goes to the equipped weapon type.</summary>
    static Outfit? Better(int slot, Outfit current)
    {
        Outfit[] candidates = [.. PlayerWeapon.GetEquippableTypeBySlot(slot).Select(static type => new Outfit(BestOf(OwnedWeapons, type), StrongestOf(type)))];
        double[] scores = [.. candidates.Select(Score)];
        if (current.Weapon is { } worn && scores[0] != 0 && scores[0] == scores[1])
            for (int i = 0; i < scores.Length; i++)
                if (candidates[i].Weapon!.WeaponType != worn.WeaponType) scores[i] = 0;

        int best = Array.IndexOf(scores, scores.Max());
        return scores[best] > Score(current) ? candidates[best] : null;

        static double Score(Outfit outfit) => outfit.Score(static costume => 1 + QuickGrowthSystem.GetCostumeItemPower(costume));
    }

    /// <summary>The costume with the strongest effect among those of the highest grade.</summary>
    static ItemDataCostume? StrongestOf(eWeaponType type)
    {
        var costumes = OwnedCostumes.Where(item => item.WeaponType == type).ToList();
        int grade = costumes.Select(static item => item.SpecItem.TotalRarity).DefaultIfEmpty().Max();
        var strongest = costumes.Where(item => item.SpecItem.TotalRarity == grade).MaxBy(QuickGrowthSystem.GetCostumeItemPower);
        return strongest is not null && QuickGrowthSystem.GetCostumeItemPower(strongest) > 0 ? strongest : null;
    }

    static ItemDataWeapon? BestOf(IEnumerable<ItemDataWeapon> weapons, eWeaponType type) =>
        weapons.Where(item => item.WeaponType == type).MaxBy(static item => item.SpecItem.TotalRarity);

    static void AddOnce(List<IItemData> list, IItemData item)
    {
        if (!list.Exists(other => other.Id == item.Id)) list.Add(item);
    }

    static bool Finish()
    {
        WasUsed.Value = true;
        ContentUnlockSystem.CheckCondition(true);
        MissionConditionSystem.UpdateMission();
        return true;
    }

    /// <summary>A weapon with the costume that is worn with it.</summary>
    readonly record struct Outfit(ItemDataWeapon? Weapon, ItemDataCostume? Costume)
    {
        public double Score(Func<ItemDataCostume, double> factor) => Weapon is null ? 0 : GetWeaponItemPower(Weapon) * (Costume is null ? 1 : factor(Costume));
    }
}
