/*
 * Keeps the hero's modifiers in step with one kind of equipment. InitModel applies everything once
 * and then subscribes to the inventory and its items, whose events lead back to the update
 * methods. Worn pieces share one source key, while each owned item has its own. During a lock the
 * updates do nothing, and the unlock recomputes both groups. RemoveAllListener undoes the
 * subscriptions.
 */
using Thornvale.Game.Systems.Missions;

namespace Thornvale.Game.Battle.Units;

/// <summary>
/// Applies the owning stats and the equipped stats of one kind of equipment to the hero. The items build their own modifiers and raise an
/// event when these change.
/// </summary>
public abstract class HeroGearStatModel<T>(string wornKey, string ownedKey) where T : EquipmentItem, IItemData
{
    /// <summary>
    /// The pieces this model listens to. The inventory may already hold a different set when they
    /// are released, so they are remembered here.
    /// </summary>
    readonly List<T> worn = [];
    HeroStatModule _statModule = null!;
    bool _isLocked;

    private protected abstract Inventory<T> Record { get; }

    public void InitModel(HeroStatModule module)
    {
        _statModule = module;
        // Must precede the two updates, which return at once while the lock is set.
        _isLocked = false;
        UpdateStat();
        UpdateAllBasicStat();
        Record.OnEquippedItemUpdated.Add(UpdateStat);
        foreach (var item in Record.DicItems.Values) item.OnUpdateBasicStatValue.Add(UpdateBasicStat);
    }

    public void UpdateStat() => UpdateStat(null);

    /// <summary>Reapplies the stats of the equipped items.</summary>
    public void UpdateStat(IStatHandler? item)
    {
        // Returns before the worn list is touched, so the old pieces keep their listeners until
        // the unlock.
        if (_isLocked) return;
        // Removing by key first makes a repeated update replace the stats instead of stacking
        // them. The item that raised the event is not used: all worn pieces are reapplied.
        _statModule.RemoveAllModifiersFromSource(wornKey);
        ForgetWorn();
        CollectWorn(worn);
        foreach (var piece in worn)
        {
            _statModule.AddModifier(piece.DicStatModifier, wornKey);
            piece.OnUpdateStatValue.Add(UpdateStat);
        }
        OnWornChanged();
        PopupManager.ShowTotalPower();
    }

    public void UpdateAllBasicStat()
    {
        if (_isLocked) return;
        foreach (var item in Record.DicItems.Values) Rewrite(item);
        PopupManager.ShowTotalPower();
    }

    public void UpdateBasicStat(IStatHandler itemData)
    {
        if (_isLocked) return;
        // The cast holds because this callback is added only to items of the inventory of T.
        Rewrite((T)itemData);
        PopupManager.ShowTotalPower();
    }

    public void RemoveAllListener()
    {
        Record.OnEquippedItemUpdated.Remove(UpdateStat);
        foreach (var item in Record.DicItems.Values) item.OnUpdateBasicStatValue.Remove(UpdateBasicStat);
        ForgetWorn();
    }

    public void SetUpdateLock() => _isLocked = true;

    public void SetUpdateUnlock()
    {
        _isLocked = false;
        UpdateStat();
        UpdateAllBasicStat();
    }

    private protected abstract void CollectWorn(List<T> into);

    private protected virtual void OnWornChanged() { }

    void Rewrite(T item)
    {
        // An item that is not unlocked adds nothing, though it is subscribed from the start.
        if (!item.Unlocked || item.DicBasicStatModifier.Count == 0) return;
        // The id keeps items apart: weapon 12 uses "Weapon_12", so rewriting it leaves the
        // modifiers of weapon 13 alone.
        string key = $"{ownedKey}{item.Id}";
        _statModule.RemoveAllModifiersFromSource(key);
        _statModule.AddModifier(item.DicBasicStatModifier, key);
    }

    void ForgetWorn()
    {
        foreach (var piece in worn) piece.OnUpdateStatValue.Remove(UpdateStat);
        worn.Clear();
    }
}

/// <summary>Only the weapon in use gives its equipped stats.</summary>
public sealed class HeroWeaponStatModel() : HeroGearStatModel<ItemDataWeapon>(WornKey, "Weapon_")
{
    public const string WornKey = "HERO_WEAPON";

    private protected override Inventory<ItemDataWeapon> Record => PDManager.Data.Weapon;

    private protected override void CollectWorn(List<ItemDataWeapon> into)
    {
        // With no weapon in use the list stays empty, and UpdateStat only removes the old stats.
        if (PDManager.Data.Weapon.CurUsed is { } used) into.Add(used);
    }

    private protected override void OnWornChanged() => MissionConditionSystem.UpdateMission();
}

public sealed class HeroArmorStatModel() : HeroGearStatModel<ItemDataArmor>("HERO_ARMOR", "Armor_")
{
    private protected override Inventory<ItemDataArmor> Record => PDManager.Data.Armor;

    private protected override void CollectWorn(List<ItemDataArmor> into) => into.AddRange(PDManager.Data.Armor.DicEquippedItem.Values.OfType<ItemDataArmor>());
}
