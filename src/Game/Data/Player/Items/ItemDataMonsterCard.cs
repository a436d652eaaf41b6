using Newtonsoft.Json;

namespace Com.Quillfen.Thornvalecrest;

/// <content>Each card is an object of its own. Its level follows from its experience; its rarity decides how many options it has.</content>
public sealed partial class ItemDataMonsterCard : ItemRecord, IItemData
{
    SpecMonsterCard? card;
    SpecMonsterCardLevel? top;

    /// <summary>Takes an id from the player's record, also when the card is only shown.</summary>
    public ItemDataMonsterCard(int itemId)
    {
        Id = itemId;
        Init();
    }

    public eItemMainType MainType => eItemMainType.MONSTER_CARD;
    public int MaxLevel => Top.level;

    [JsonIgnore] public int Level { get; private set; }
    [JsonIgnore] public bool Unlocked => true;
    [JsonIgnore] public long Amount => 1;
    [JsonIgnore] public SpecMonsterCard SpecMonsterCard => card ??= SpecCall.GetMonsterCard(Id)!;
    [JsonIgnore] public Callbacks OnLevelUp { get; } = new();
    [JsonIgnore] public bool IsEquipped => PDManager.Data.MonsterCard.ListEquippedItem.Contains(this);

    /// <summary>Gained within the level.</summary>
    [JsonIgnore] public long CurExpForDisplay { get; private set; }

    /// <summary>From this level to the next; 0 at the top.</summary>
    [JsonIgnore] public long NeedExpForDisplay { get; private set; }

    SpecMonsterCardLevel Top => top ??= SpecCall.GetMonsterCardLevelMax(SpecItem.rarity);

    /// <summary>What the game data know of the card: a card that has left them can't be used.</summary>
    internal bool IsKnown => Id != 0 && SpecItem is not null && SpecMonsterCard is not null;

    public void Init()
    {
        if (Cid == 0) Cid = PDManager.Data.MonsterCard.AddAndPublishCid();
        UpdateLevel();
        SetOption();
    }

    public void SetProtect(bool active) => IsProtected = active;

    public bool IsMaxLevel() => Level >= MaxLevel;

    /// <returns>The levels gained. What is beyond the top is lost.</returns>
    public int AddExp(long value)
    {
        AccExp = Math.Min(AccExp + value, Top.acc_exp);
        int gained = UpdateLevel();
        if (gained > 0) OnLevelUp.Raise();
        return gained;
    }

    /// <summary>What another card gains by it.</summary>
    public long GetMaterialExp() => SpecMonsterCard.basic_material_exp + SpecMonsterCard.up_material_exp * (Level - 1);

    /// <summary>What its decomposition brings.</summary>
    public long GetCost() => SpecMonsterCard.basic_cost + SpecMonsterCard.up_cost * (Level - 1);

    /// <summary>Raises one of the options.</summary>
    /// <returns>Which one; -1 for a card without any.</returns>
    public int UpgradeRandomOption()
    {
        if (Options.Count == 0) return -1;
        int index = Dice.Rules.Next(Options.Count);
        Options[index].AddValue();
        return index;
    }

    int UpdateLevel()
    {
        int before = Level, rarity = SpecItem.rarity;
        var reached = SpecCall.GetMonsterCardLevel(rarity, AccExp);
        Level = reached.level;
        CurExpForDisplay = Level == 1 ? AccExp : AccExp - reached.acc_exp;
        NeedExpForDisplay = (SpecCall.GetMonsterCardNextLevel(rarity, AccExp)?.acc_exp ?? reached.acc_exp) - reached.acc_exp;
        return Level - before;
    }

    void SetOption()
    {
        int due = SpecItem.rarity switch { < 3 => 0, 3 => 1, 4 => 2, _ => 3 };
        for (int missing = due - Options.Count; missing > 0; missing--) AddRandomOption();
    }

    void AddRandomOption()
    {
        var free = SpecCall.GetMonsterCardOptionExcept([.. Options.Select(static option => option.EffectType)]);
        if (free.Count == 0) return;

        var row = Utils.RandomPick(free);
        // In whole hundreds; the one above the highest only comes up when the dice fall on the very end.
        float value = Dice.Rules.Next(row.value_min / 100, row.value_max / 100 + 1f);
        Options.Add(new MonsterCardOption(row.id, (int)value * 100));
    }
}

public sealed partial class MonsterCardOption
{
    SpecMonsterCardOption? spec;

    public MonsterCardOption(int id, long value) => (Id, Value) = (id, value);

    [JsonIgnore] public SpecMonsterCardOption? Spec => spec ??= Id == 0 ? null : SpecCall.GetMonsterCardOptionById(Id);

    /// <summary>Stands in the save too, for whoever reads it without the game data.</summary>
    public eHeroEffect EffectType => Spec?.effect_type ?? eHeroEffect.NONE;

    public void AddValue() => Value += Spec?.up_value ?? 0;
}
