/*
 * Equipment and pets take separate routes that share one GrowthResult per run. For equipment, Grow
 * repeats passes over the given list until nothing changes, then Finish reports, shows the popup
 * and requests badges. Pets loop over the player's whole collection, alternating levelling and
 * merging, because a merge yields a pet that may itself grow. Costumes keep no GrowthResult and
 * simply break until refused. Equipment and pet runs hold back hero effect updates while they work
 * and refresh them once in a finally block.
 */
using Thornvale.Game.Analytics;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Ui.Equipment;
using Thornvale.Game.World;

namespace Thornvale.Game.Systems.Equipment;

/// <summary>Bulk growth: levels and merges equipment and pets, and breaks through costumes, until their copies run out.</summary>
public static class QuickGrowthSystem
{
    const string All = "All";

    /// <summary>Runs in passes, in each of which an item gains at most one level or merge.</summary>
    /// <param name="listResult">The changed items, in the order of their first change.</param>
    public static void AutoGrowth(IReadOnlyList<IItemLevelUpHandler> listData, out List<IItemLevelUpHandler> listResult)
    {
        var growth = Grow(listData, isMerging: true);
        // Holds items that were only levelled as well as merged ones, since Changed collects both
        // kinds.
        listResult = growth.Changed;
        LogManager.EQUIPMENT_MERGE(listResult, growth.MergeCounts, All);
        Finish(growth);
    }

    /// <summary>The same without merging.</summary>
    /// <inheritdoc cref="AutoGrowth"/>
    public static void AutoLevelUp(IReadOnlyList<IItemLevelUpHandler> listData, out List<IItemLevelUpHandler> listResult)
    {
        var growth = Grow(listData, isMerging: false);
        listResult = growth.Levelled;
        Finish(growth);
    }

    public static void AutoPetGrowth()
    {
        var growth = new GrowthResult();
        var pets = PDManager.Data.Pet.DicItems.Values;
        HeroEffectSystem.UPDATE_LOCK = true;
        try
        {
            // The single | matters: with || a pass that levelled anything would skip merging. The
            // loop ends after a pass in which neither call changed a pet.
            while (LevelPets(growth, pets) | MergePets(growth, pets)) { }
        }
        finally
        {
            // The lock is released before the refresh calls, and in finally, so an exception
            // midway neither leaves it set nor skips the refresh for pets that already grew.
            HeroEffectSystem.UPDATE_LOCK = false;
            foreach (var pet in pets) HeroEffectSystem.UpdatePet(pet);
            HeroEffectSystem.UpdatePetStateData(0);
            HeroEffectSystem.UpdateEquippedPet();
        }
        if (growth.Changed.Count > 0)
        {
            LogManager.PET_GRADE_UP(growth.Consumption, All);
            LogManager.PET_EARNED(growth.MergeCounts, "PetInventory", "PetInventory_Merge_All");
        }
        growth.Show();
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.GROWTH_PET | eRedDotFlag.ALBUM_PET);
    }

    public static void AutoBreakCostume()
    {
        foreach (var costume in PDManager.Data.Costume.DicItems.Values) BreakThrough(costume);
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.HERO_COSTUME);
    }

    /// <summary>Breaks through only the costumes among the rewards.</summary>
    /// <returns>The previous break level of each costume that broke through, by id.</returns>
    public static Dictionary<int, int> AutoBreakCostume(List<RewardData> listReward)
    {
        var before = new Dictionary<int, int>();
        // Distinct matters twice: a reward list may name a costume repeatedly, and a second
        // success for the same id would make before.Add throw.
        foreach (int id in listReward.Select(static reward => reward.Spec.id).Distinct())
        {
            if (PDManager.Data.Costume.GetCostumeData(id) is not { } costume) continue;
            // Read before BreakThrough, which may raise the level several times. Ids without
            // costume data were skipped above, so other kinds of reward can be in the list.
            int level = costume.BreakLevel;
            if (BreakThrough(costume)) before.Add(id, level);
        }
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.HERO_COSTUME);
        return before;
    }

    public static double GetWeaponItemPower(ItemDataWeapon item) => AutoEquipSystem.GetWeaponItemPower(item);

    /// <summary>A costume's attack bonus as a rate, or the raw value of any other effect.</summary>
    public static double GetCostumeItemPower(ItemDataCostume item) =>
        item.SpecCostumeEnchant_Level?.equip_effect_key == eHeroEffect.ATK_POWER_RATE_UP ? item.GetEquipEffectValue() / 10_000 : item.GetEquipEffectValue();

    static GrowthResult Grow(IReadOnlyList<IItemLevelUpHandler> items, bool isMerging)
    {
        var growth = new GrowthResult();
        var hero = InGameManager.Hero?.Module<HeroStatModule>();
        // With no hero present the lock calls are skipped, but the items still grow.
        hero?.SetUpdateLock();
        try
        {
            bool isActive = true;
            while (isActive)
            {
                isActive = false;
                // Merging is tried only when the item could not level in this pass. For example,
                // an item that can level twice and then merge once takes three passes, and a
                // fourth that changes nothing ends the loop. |= still evaluates its right side
                // when isActive is already true, so later items get their turn.
                foreach (var item in items) isActive |= TryLevelUp(growth, item) || isMerging && TryMerge(growth, item);
            }
        }
        finally
        {
            // Levels were added quietly, so each item is announced once here with its total, while
            // the hero is still locked. Being in finally, this also covers levels gained before an
            // exception.
            foreach (var item in growth.Levelled) ((EquipmentItem)item).AnnounceLevels(growth.LevelCounts[item.Id]);
            hero?.SetUpdateUnlock();
            HeroEffectSystem.UpdateWeaponStateData(0);
            HeroEffectSystem.UpdateArmorStateData(0);
        }
        ContentUnlockSystem.CheckCondition(true);
        return growth;
    }

    static bool TryLevelUp(GrowthResult growth, IItemLevelUpHandler item)
    {
        // Payment comes last, so nothing is spent when the item is not equipment, has no level-up
        // row or cannot level.
        if (item is not EquipmentItem { LevelUpEnchantSpec: { } price } gear || !gear.CanLevelUp() || !Pay(item, price)) return false;
        gear.AddLevelQuietly();
        growth.AddLevel(item, item.Level - 1);
        return true;
    }

    static bool TryMerge(GrowthResult growth, IItemLevelUpHandler item)
    {
        // As in TryLevelUp, the copies are spent only after the other checks pass.
        if (item is not EquipmentItem { MergeEnchantSpec: { } price } || !item.CanMerge() || !Pay(item, price)) return false;
        ItemSystem.AddItem(price.merge_reward_item_id, 1, LogManager.Nowhere, LogManager.Nowhere);
        // Counted under the item that was consumed, whereas MergePets counts the pet that results.
        growth.AddMerge(item);
        return true;
    }

    /// <summary>
    /// Spends copies of the item itself; the enchant row supplies only the amount.
    /// </summary>
    static bool Pay(IItemLevelUpHandler item, SpecItemEnchant price) =>
        ItemSystem.UseItem(item.SpecItem, price.material_item_count, LogManager.Nowhere, LogManager.Nowhere);

    static void Finish(GrowthResult growth)
    {
        LogManager.EQUIPMENT_LEVEL_UP(growth.Changed, growth.LevelCounts, All);
        growth.Show();
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.HERO_EQUIPMENT | eRedDotFlag.ALBUM_EQUIPMENT);
    }

    static bool LevelPets(GrowthResult growth, IEnumerable<ItemDataPet> pets)
    {
        bool isActive = false;
        foreach (var pet in pets)
            while (pet.CanLevelUp() && pet.GetNeedLevelUpMaterialAmount() is var cost && pet.AddLevel())
            {
                growth.AddLevel(pet, pet.Level - 1);
                growth.Consume(pet.Id, cost);
                isActive = true;
            }
        return isActive;
    }

    static bool MergePets(GrowthResult growth, IEnumerable<ItemDataPet> pets)
    {
        bool isActive = false;
        // ToList takes a snapshot, because a merge that added a new pet to the dictionary would
        // break enumeration of its live values. CanMerge is asked again before each merge, as the
        // previous one used up copies.
        foreach (var pet in pets.Where(static pet => pet.CanMerge()).ToList())
            while (pet.CanMerge() && pet.GetNeedLevelUpMaterialAmount() is var cost && pet.GetNextPetItem() is { } next && pet.Merge())
            {
                growth.AddMerge(PDManager.Data.Pet.DicItems[next.id]);
                growth.Consume(pet.Id, cost);
                isActive = true;
            }
        return isActive;
    }

    static bool BreakThrough(ItemDataCostume costume)
    {
        bool isBroken = false;
        while (costume.CanBreak() && costume.AddBreak()) isBroken = true;
        return isBroken;
    }

    /// <summary>The outcome of one run. Counts are keyed by item id.</summary>
    sealed class GrowthResult
    {
        readonly Dictionary<int, int> previousLevels = [];

        public List<IItemLevelUpHandler> Changed { get; } = [];
        public List<IItemLevelUpHandler> Levelled { get; } = [];

        /// <summary>For equipment the merged items; for pets the resulting ones.</summary>
        public List<IItemLevelUpHandler> Merged { get; } = [];

        public Dictionary<int, int> LevelCounts { get; } = [];
        public Dictionary<int, int> MergeCounts { get; } = [];

        /// <summary>Copies that were used up.</summary>
        public Dictionary<int, long> Consumption { get; } = [];

        public void AddLevel(IItemLevelUpHandler item, int previousLevel)
        {
            // TryAdd keeps the first value, so the popup gets the level from before the run. A pet
            // going from 3 to 5 calls this with 3 and then 4, and 3 stays.
            previousLevels.TryAdd(item.Id, previousLevel);
            Add(item, Levelled, LevelCounts);
        }

        public void AddMerge(IItemLevelUpHandler item) => Add(item, Merged, MergeCounts);

        public void Consume(int id, long count) => Consumption[id] = Consumption.GetValueOrDefault(id) + count;

        public void Show()
        {
            if (Changed.Count == 0) return;
            PopupManager.Show(ePopupType.ATUO_LEVELUP_RESULT);
            if (PopupManager.GetPopup<PopupAutoLevelUpResult>() is not { } popup) return;
            if (Levelled.Count > 0) popup.SetLevelUpData(Levelled, previousLevels);
            if (Merged.Count > 0) popup.SetUpgradeData(Merged, MergeCounts);
        }

        void Add(IItemLevelUpHandler item, List<IItemLevelUpHandler> list, Dictionary<int, int> counts)
        {
            // The two count tables double as the record of what was seen, so this test must
            // precede the TryAdd below. An item that levels, merges and levels again enters
            // Changed once, with a level count of 2 and a merge count of 1.
            if (!LevelCounts.ContainsKey(item.Id) && !MergeCounts.ContainsKey(item.Id)) Changed.Add(item);
            if (counts.TryAdd(item.Id, 0)) list.Add(item);
            counts[item.Id]++;
        }
    }
}
