using Newtonsoft.Json;
using Thornvale.Game.Analytics;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.MonsterCards;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The monster cards. Five of them can be worn, one of each type.</summary>
public sealed partial class PlayerMonsterCard : IPlayerDataBase
{
    /// <summary>Summoning is refused at this count. Cards from other sources are still added.</summary>
    public const int INVENTORY_LIMIT = 200;

    public const int Slots = 5;

    const int FirstCid = 1000;

    readonly List<ItemDataMonsterCard?> listEquippedItem = [];
    Dictionary<long, ItemDataMonsterCard> dicItems = [];

    [JsonIgnore] public Callbacks OnEquippedItemUpdated { get; } = new();
    [JsonIgnore] public Callbacks OnInventoryUpdated { get; } = new();

    /// <summary>By card id (not item id).</summary>
    [JsonIgnore] public IReadOnlyDictionary<long, ItemDataMonsterCard> DicItems => dicItems;

    /// <summary>An empty slot is null.</summary>
    [JsonIgnore]
    public IReadOnlyList<ItemDataMonsterCard?> ListEquippedItem
    {
        get
        {
            if (listEquippedItem.Count == 0) UpdateEquippedData();
            return listEquippedItem;
        }
    }

    [JsonIgnore] public List<long> ListEquippedCid => [.. PDManager.Data.DungeonPreset.CurDefaultPreset.monsterCardPreset.EquippedCids];

    public void CheckData()
    {
        Presets.CheckPresets();
        CheckCids();
        InitDictionary();
    }

    public void InitDictionary() => dicItems = Items.Where(static card => card.IsKnown).ToDictionary(static card => card.Cid);

    public void InitData()
    {
        listEquippedItem.Clear();
        foreach (var card in dicItems.Values) card.Init();
    }

    public long AddAndPublishCid() => ++LastPublishedCid;

    public bool HasCID(long cid) => dicItems.ContainsKey(cid);

    public ItemDataMonsterCard? GetPlayerMonsterCard(long cid) => dicItems.GetValueOrDefault(cid);

    public bool IsInventoryFull() => Items.Count >= INVENTORY_LIMIT;

    /// <summary>Adds one card. Returns false if the item is not a card.</summary>
    public bool AddItem(int id)
    {
        if (id == 0 || SpecCall.GetMonsterCard(id) is null) return false;

        var card = new ItemDataMonsterCard(id);
        Items.Add(card);
        dicItems.Add(card.Cid, card);
        MonsterCardSystem.AddNewCid(card.Cid);
        Items.SortBy(static held => held.IsKnown ? -held.SpecItem.rarity : 0);
        AnnounceInventory();
        LogManager.MONSTER_CARD_EARNED(card);
        return true;
    }

    /// <summary>Does not check whether the card is protected or equipped.</summary>
    public bool RemoveItem(long cid)
    {
        if (!dicItems.Remove(cid)) return false;

        foreach (var preset in Presets) preset.TryEraseData(cid);
        Items.Set(Items.Where(card => card.Cid != cid));
        MonsterCardSystem.RemoveNewCid(cid);
        UpdateEquippedData();
        PDManager.Data.DungeonPreset.RemoveMonsterCardInPreset(cid);
        AnnounceInventory();
        return true;
    }

    /// <summary>True if the card is owned and no card of its type, including itself, is equipped.</summary>
    public bool HasNoSameTypeEquipped(ItemDataMonsterCard item) => HasCID(item.Cid) && WornOfType(item) is null;

    /// <summary>If a card of the same type is equipped, only that card's slot is allowed.</summary>
    public bool EquipItem(long cid, int idx)
    {
        if (GetPlayerMonsterCard(cid) is not { } card || ListEquippedItem.Contains(card)) return false;
        if (WornOfType(card) is { } rival && ListEquippedItem[idx] != rival) return false;
        Wear(cid, idx);
        return true;
    }

    public bool UnEquipItem(int idx)
    {
        Wear(0, idx);
        return true;
    }

    /// <summary>Call after any change of the equipped items.</summary>
    public void SetPresetChanged()
    {
        UpdateEquippedData();
        HeroEffectSystem.UpdateMonsterCard();
        OnEquippedItemUpdated.Raise();
    }

    public void UpdateEquippedData()
    {
        listEquippedItem.Clear();
        foreach (long cid in ListEquippedCid) listEquippedItem.Add(GetPlayerMonsterCard(cid));
    }

    ItemDataMonsterCard? WornOfType(ItemDataMonsterCard card) =>
        ListEquippedItem.FirstOrDefault(worn => worn is not null && worn.SpecItem.sub_type == card.SpecItem.sub_type);

    void Wear(long cid, int idx)
    {
        PDManager.Data.DungeonPreset.UpdateCurDefaultPresetMonsterCard(cid, idx);
        SetPresetChanged();
    }

    void AnnounceInventory()
    {
        OnInventoryUpdated.Raise();
        PDManager.RequestSave(eUserData.MonsterCard);
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.MONSTER_CARD);
    }

    /// <summary>Gives a new id to each card whose id is missing or duplicated.</summary>
    void CheckCids()
    {
        LastPublishedCid = Math.Max(LastPublishedCid, Items.Select(static card => card.Cid).Append(FirstCid).Max());
        var taken = new HashSet<long> { 0 };
        foreach (var card in Items)
            if (!taken.Add(card.Cid)) card.Cid = AddAndPublishCid();
    }

    public static partial class Types
    {
        /// <summary>The card id of each slot; 0 if empty.</summary>
        public sealed partial class Preset : IPlayerDataBase
        {
            public void InitData() => CheckData();

            public void CheckData() => EquippedCids.Fill(Slots);

            public bool TryEraseData(long cid)
            {
                bool isErased = false;
                for (int i = 0; i < EquippedCids.Count; i++)
                {
                    if (EquippedCids[i] != cid) continue;
                    EquippedCids[i] = 0;
                    isErased = true;
                }
                return isErased;
            }
        }
    }
}
