using JetBrains.Annotations;
using Newtonsoft.Json;
using Thornvale.Game.Analytics;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Items;

namespace Com.Quillfen.Thornvalecrest;

/// <content>The first payment unlocks a relic and each further one adds a level. Its group decides the currency.</content>
public sealed partial class ItemDataRelic : ItemRecord, IItemData, IItemLevelUpHandler
{
    SpecRelic? relic;

    public ItemDataRelic(int id)
    {
        Id = id;
        Level = 1;
    }

    public eItemMainType MainType => eItemMainType.RELIC;
    public int MaxLevel => SpecCall.Option(eOption.RELIC_MAX_LEVEL);
    public long Amount => 0;

    [JsonIgnore] public SpecRelic SpecRelic => relic ??= SpecCall.GetRelicById(Id)!;

    eCurrencyType Currency => ItemSystem.GetCostumePrestigeType(SpecRelic.group_id);

    public long GetNeedAmount() => Unlocked ? SpecRelic.level_up_base_cost + SpecRelic.level_up_up_cost * (Level - 1) : SpecRelic.unlock_cost;

    public bool CanLevelUp() => Level < MaxLevel && ItemSystem.GetAmount((int)Currency) >= GetNeedAmount();

    public bool CanMerge() => false;

    public bool AddLevel()
    {
        long cost = GetNeedAmount();
        if (!CanLevelUp() || !ItemSystem.UseItem((int)Currency, cost, "relic", "relic_level_up")) return false;

        if (Unlocked) Level++;
        else LogManager.RELICS_EARNED(Id, Currency.ToEnumString(), (int)cost, SpecRelic.group_name ?? "");
        Unlocked = true;
        Announce();
        return true;
    }

    /// <param name="isPDRoot">True for the player's own relic, false for a display-only copy.</param>
    [PublicAPI]
    public void AddLevelForce(long amount, bool isPDRoot) => SetLevelForce(Level + amount, isPDRoot);

    /// <inheritdoc cref="AddLevelForce"/>
    public void SetLevelForce(long level, bool isPDRoot)
    {
        Level = (int)Math.Min(level, MaxLevel);
        Unlocked = true;
        if (isPDRoot) Announce();
    }

    public long GetEquipValue() => SpecRelic.equip_base_value + SpecRelic.equip_up_value * (Level - 1);

    public long GetBasicValue1() => SpecRelic.basic_base_value_1 + SpecRelic.basic_up_value_1 * (Level - 1);

    /// <summary>Reaches its base value at level 2, unlike the other values.</summary>
    public long GetBasicValue2() => SpecRelic.basic_base_value_2 + SpecRelic.basic_up_value_2 * (Level - 2);

    /// <summary>Updates the hero's effects and queues the save after a level change.</summary>
    internal void Announce()
    {
        HeroEffectSystem.UpdateRelic(this);
        HeroEffectSystem.UpdateEquippedRelic();
        PDManager.RequestSave(eUserData.Relic);
    }
}
