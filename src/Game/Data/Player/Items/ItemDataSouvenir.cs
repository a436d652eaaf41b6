using Newtonsoft.Json;
using Thornvale.Game.Analytics;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Items;

namespace Com.Quillfen.Thornvalecrest;

/// <content>A souvenir rises by chance: each try costs the coin of its group, won or lost.</content>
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

    /// <summary>One try. False when there can be none; then nothing was paid.</summary>
    public bool AddLevel(ref bool isSuccess)
    {
        isSuccess = false;
        if (!CanLevelUp()) return false;

        isSuccess = NextStep.success_prob >= Dice.Rules.Next(1, Certain + 1);
        if (isSuccess) return AddLevel();
        Pay();
        return true;
    }

    /// <summary>The lucky try: no chance, and no question whether there is money.</summary>
    public bool AddLevel()
    {
        Pay();
        Level++;
        HeroEffectSystem.UpdateSouvenir(this);
        return true;
    }

    public long GetStatValue() => Level == 0 ? 0 : (long)(SpecSouvenir.base_value * Math.Pow(1 + SpecSouvenir.up_value / 10_000.0, Level - 1));

    void Pay()
    {
        long cost = GetNeedAmount();
        ItemSystem.UseItem(Coin, cost, "souvenir", "souvenir_level_up");
        LogManager.SOUVENIR_EARNED(Id, CurrencyType.ToEnumString(), (int)cost);
        PDManager.RequestSave(eUserData.Souvenir);
    }
}
