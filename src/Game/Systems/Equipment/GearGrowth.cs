using Thornvale.Game.Analytics;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.Items;

namespace Thornvale.Game.Systems.Equipment;

/// <summary>Levels, merges and smelts one weapon or armour piece. The caller refreshes the hero's effects.</summary>
public static class GearGrowth
{
    /// <summary>How analytics events name growth that is not done in bulk.</summary>
    internal const string Single = "Single";

    const string SmeltReason = "eq_smelt";

    /// <summary>There is no enchant row at the maximum level, so nothing is spent there.</summary>
    public static bool LevelUp(EquipmentItem gear)
    {
        if (!TryPay(gear.LevelUpEnchantSpec)) return false;
        var growing = (IItemLevelUpHandler)gear;
        if (growing.AddLevel()) LogManager.EQUIPMENT_LEVEL_UP([growing], new Dictionary<int, int> { [growing.Id] = 1 }, Single);
        return true;
    }

    public static bool Merge(EquipmentItem gear)
    {
        if (gear.MergeEnchantSpec is not { } price || !TryPay(price)) return false;
        if (ItemSystem.AddItem(price.merge_reward_item_id, 1, LogManager.Nowhere, LogManager.Nowhere))
            LogManager.EQUIPMENT_MERGE([(IItemLevelUpHandler)gear], new Dictionary<int, int> { [price.merge_reward_item_id] = 1 }, Single);
        return true;
    }

    /// <summary>Paid with stones. A held button smelts many times, so the caller shows the power and reports the steps when it is let go.</summary>
    public static bool Smelt(IItemSmeltHandler gear)
    {
        if (!gear.CanSmelt() || !ItemSystem.UseItem((int)eCurrencyType.SMELT_STONE, gear.GetSmeltNeedMaterialAmount(), SmeltReason, SmeltReason)) return false;
        HeroStatModule.SkipShowingTotalPowerInThisFrame();
        return gear.AddSmeltLevel();
    }

    static bool TryPay(SpecItemEnchant? price) =>
        price is not null && ItemSystem.UseItem(price.item_id, price.material_item_count, LogManager.Nowhere, LogManager.Nowhere);
}
