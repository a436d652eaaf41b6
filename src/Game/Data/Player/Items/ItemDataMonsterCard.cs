using Newtonsoft.Json;

namespace Com.Quillfen.Thornvalecrest;

/// <content>Each card is an object of its own. Its level follows from its experience; its rarity decides how many options it has.</content>
public sealed partial class ItemDataMonsterCard : ItemRecord, IItemData
{
    SpecMonsterCard? card;
    SpecMonsterCardLevel? top;

    /// <summary>Issues a card id from the player's record, even for a display-only card.</summary>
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

    /// <summary>Worn in a saved loadout, but not now.</summary>
    [JsonIgnore] public bool IsReserved => !IsEquipped && PDManager.Data.DungeonPreset.IsMonsterCardSaved(Cid);

    /// <summary>The experience gained within the current level.</summary>
    [JsonIgnore] public long CurExpForDisplay { get; private set; }

    /// <summary>The experience between this level and the next; 0 at the maximum.</summary>
    [JsonIgnore] public long NeedExpForDisplay { get; private set; }

    SpecMonsterCardLevel Top => top ??= SpecCall.GetMonsterCardLevelMax(SpecItem.rarity);

    /// <summary>False for a stored card that the tables no longer contain.</summary>
    internal bool IsKnown => Id != 0 && SpecItem is not null && SpecMonsterCard is not null;

    public void Init()
    {
        if (Cid == 0) GenerateUid();
        UpdateLevel();
        SetOption();
    }

    public void GenerateUid() => Cid = PDManager.Data.MonsterCard.AddAndPublishCid();

    public void SetProtect(bool active) => IsProtected = active;

    public bool IsMaxLevel() => Level >= MaxLevel;

    /// <returns>The levels gained. Experience beyond the maximum level is discarded.</returns>
    public int AddExp(long value)
    {
        AccExp = Math.Min(AccExp + value, Top.acc_exp);
        int gained = UpdateLevel();
        if (gained > 0) OnLevelUp.Raise();
        return gained;
    }

    /// <summary>The experience that this card gives as upgrade material.</summary>
    public long GetMaterialExp() => SpecMonsterCard.basic_material_exp + SpecMonsterCard.up_material_exp * (Level - 1);

    /// <summary>The card stones that decomposing it yields.</summary>
    public long GetCost() => SpecMonsterCard.basic_cost + SpecMonsterCard.up_cost * (Level - 1);

    /// <summary>Raises a random option.</summary>
    /// <returns>The option's index, or -1 if the card has no options.</returns>
    public int UpgradeRandomOption()
    {
        if (Options.Count == 0) return -1;
        int index = Dice.Rules.Next(Options.Count);
        Options[index].AddValue();
        return index;
    }

    /// <returns>The levels gained.</returns>
    public int UpdateLevel()
    {
        int before = Level, rarity = SpecItem.rarity;
        var reached = SpecCall.GetMonsterCardLevel(rarity, AccExp);
        Level = reached.level;
        CurExpForDisplay = Level == 1 ? AccExp : AccExp - reached.acc_exp;
        NeedExpForDisplay = (SpecCall.GetMonsterCardNextLevel(rarity, AccExp)?.acc_exp ?? reached.acc_exp) - reached.acc_exp;
        return Level - before;
    }

    /// <summary>Draws the options that the card lacks for its rarity.</summary>
    public void SetOption()
    {
        int due = SpecItem.rarity switch { < 3 => 0, 3 => 1, 4 => 2, _ => 3 };
        for (int missing = due - Options.Count; missing > 0; missing--) AddRandomOption();
    }

    public void AddRandomOption()
    {
        var free = SpecCall.GetMonsterCardOptionExcept([.. Options.Select(static option => option.EffectType)]);
        if (free.Count == 0) return;

        var row = Utils.RandomPick(free);
        // Values are whole hundreds. The range is closed, so one step above the maximum occurs only on its exact end.
        float value = Dice.Rules.Next(row.value_min / 100, row.value_max / 100 + 1f);
        Options.Add(new MonsterCardOption(row.id, (int)value * 100));
    }
}

public sealed partial class MonsterCardOption
{
    SpecMonsterCardOption? spec;

    public MonsterCardOption(int id, long value) => (Id, Value) = (id, value);

    [JsonIgnore] public SpecMonsterCardOption? Spec => spec ??= Id == 0 ? null : SpecCall.GetMonsterCardOptionById(Id);

    /// <summary>Also written to the save, for readers without the tables. Ignored when loading.</summary>
    public eHeroEffect EffectType => Spec?.effect_type ?? eHeroEffect.NONE;

    public void AddValue() => Value += Spec?.up_value ?? 0;
}
