/*
 * Rolls, charges and logs attempts to raise a souvenir's level. AddLevel(ref bool) checks the cap
 * and the balance and draws once; a win goes to the parameterless AddLevel, a loss only pays. Both
 * ways run Pay first and Report afterwards, so the charge and the log carry the same cost. Prices
 * and chances come from the level row for the current Level, which means they change as soon as
 * Level does.
 */
using Newtonsoft.Json;
using Thornvale.Game.Analytics;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Items;

namespace Com.Quillfen.Thornvalecrest;

/// <content>Levelling a souvenir can fail. Each attempt costs its group's coin either way.</content>
public sealed partial class ItemDataSouvenir : ItemRecord, IItemData, IItemLevelUpHandler
{
    const int Certain = 10_000;

    SpecSouvenir? souvenir;
    int? maxLevel;

    public ItemDataSouvenir(int id) => Id = id;

    public eItemMainType MainType => eItemMainType.SOUVENIR;
    public int MaxLevel => maxLevel ??= SpecCall.GetSouvenirMaxLevel(SpecSouvenir.group_id);

    [JsonIgnore] public bool Unlocked => false;
    [JsonIgnore] public long Amount => 0;
    [JsonIgnore] public SpecSouvenir SpecSouvenir => souvenir ??= SpecCall.GetSouvenir(Id)!;
    [JsonIgnore] public eCurrencyType CurrencyType => (eCurrencyType)NextStep.consume_item_id;

    SpecSouvenirLevel NextStep => SpecCall.GetSouvenirLevel(SpecSouvenir.group_id, Level)!;
    int Coin => (int)ItemSystem.GetSouvenirType(SpecSouvenir.group_id);

    public long GetNeedAmount() => NextStep.consume_item_amount;

    public bool IsMaxLevel() => Level >= MaxLevel;

    public bool CanLevelUp() => !IsMaxLevel() && ItemSystem.GetAmount(Coin) >= GetNeedAmount();

    public bool CanMerge() => false;

    /// <summary>Makes one attempt. Returns false and spends nothing if no attempt is possible.</summary>
    public bool AddLevel(ref bool isSuccess)
    {
        isSuccess = false;
        if (!CanLevelUp()) return false;

        // The roll runs from 1 to Certain, so a success_prob of 2,500 wins on rolls 1 to 2,500, a
        // quarter of them. A chance of 0 loses even on a roll of 1, and 10,000 wins on every roll.
        isSuccess = NextStep.success_prob >= Dice.Rules.Next(1, Certain + 1);
        if (isSuccess) return AddLevel();
        Report(Pay());
        return true;
    }

    /// <summary>The success step: pays and adds a level without a roll or a balance check.</summary>
    public bool AddLevel()
    {
        // Pay has to precede Level++, because the price is read from the row of the current level.
        long cost = Pay();
        Level++;
        Report(cost);
        HeroEffectSystem.UpdateSouvenir(this);
        return true;
    }

    /// <summary>
    /// Growth compounds from level 1, and the cast drops the fraction: base 100 with up_value 500
    /// gives 100 at level 1 and 110 (from 110.25) at level 3.
    /// </summary>
    public long GetStatValue() => Level == 0 ? 0 : (long)(SpecSouvenir.base_value * Math.Pow(1 + SpecSouvenir.up_value / 10_000.0, Level - 1));

    long Pay()
    {
        long cost = GetNeedAmount();
        ItemSystem.UseItem(Coin, cost, "souvenir", "souvenir_level_up");
        return cost;
    }

    void Report(long cost)
    {
        LogManager.SOUVENIR_EARNED(Id, CurrencyType.ToEnumString(), (int)cost);
        PDManager.RequestSave(eUserData.Souvenir);
    }
}
