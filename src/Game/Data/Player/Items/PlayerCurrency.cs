/*
 * Stores one balance per currency in its own property and reaches it by currency type. The static
 * table links each type to its property by reflection; CheckData uses it to create missing
 * entries, and InitData then builds _currencyDic over the same objects. The dictionary serves the
 * lookups from then on, so InitData has to run before Add, Use, GetAmount or the listeners. Add
 * and Use change a balance by a difference, whereas the Update methods overwrite it with a given
 * total. CreateData also tops up the starting tickets.
 */
using System.Reflection;
using Thornvale.Game.Analytics;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Dungeons;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The currency balances. A currency's value equals its item id, but not its field number.</summary>
public sealed partial class PlayerCurrency : IPlayerDataBase
{
    /// <summary>
    /// A currency missing here gets no entry, and looking it up in _currencyDic throws. A new one
    /// needs both its property and a row in this table.
    /// </summary>
    static readonly FieldTable<eCurrencyType> fields = new(typeof(PlayerCurrency),
        (eCurrencyType.GEM, nameof(Gem)),
        (eCurrencyType.GOLD, nameof(Gold)),
        (eCurrencyType.MEDITATION_TRAIN_STONE, nameof(MeditationTrainStone)),
        (eCurrencyType.FOX_ORB_STONE, nameof(FoxOrbStone)),
        (eCurrencyType.COSTUME_SUMMON_TICKET, nameof(CostumeSummonTicket)),
        (eCurrencyType.SKILL_SCROLL_ALL, nameof(SkillScrollAll)),
        (eCurrencyType.FREE_COIN, nameof(FreeCoin)),
        (eCurrencyType.CARD_STONE, nameof(CardStone)),
        (eCurrencyType.MARTIALARTS_COIN, nameof(MartialArtsCoin)),
        (eCurrencyType.SMELT_STONE, nameof(SmeltStone)),
        (eCurrencyType.DREAM_GOLD, nameof(DreamGold)),
        (eCurrencyType.DREAM_SUMMON_COIN, nameof(DreamSummonCoin)),
        (eCurrencyType.DREAM_TREE_COIN, nameof(DreamTreeCoin)),
        (eCurrencyType.SOUVENIR_ENCHANT_COIN_1, nameof(SouvenirCoin1)),
        (eCurrencyType.SOUVENIR_ENCHANT_COIN_2, nameof(SouvenirCoin2)),
        (eCurrencyType.SOUVENIR_ENCHANT_COIN_3, nameof(SouvenirCoin3)),
        (eCurrencyType.GUILD_COIN, nameof(GuildCoin)),
        (eCurrencyType.RAID_COIN, nameof(RaidCoin)),
        (eCurrencyType.DUNGEON_TICKET_GOLD, nameof(DungeonTicketGold)),
        (eCurrencyType.DUNGEON_TICKET_GEM, nameof(DungeonTicketGem)),
        (eCurrencyType.DUNGEON_TICKET_SKILL, nameof(DungeonTicketSkill)),
        (eCurrencyType.DUNGEON_TICKET_ATTRIBUTE_FIRE, nameof(DungeonTicketAttributeFire)),
        (eCurrencyType.DUNGEON_TICKET_ATTRIBUTE_ICE, nameof(DungeonTicketAttributeIce)),
        (eCurrencyType.DUNGEON_TICKET_ATTRIBUTE_LIGHTNING, nameof(DungeonTicketAttributeLightning)),
        (eCurrencyType.DUNGEON_TICKET_MONSTER_CARD, nameof(DungeonTicketMonsterCard)),
        (eCurrencyType.DUNGEON_TICKET_NECKLACE, nameof(DungeonTicketNecklace)),
        (eCurrencyType.DUNGEON_TICKET_MARTIALARTS, nameof(DungeonTicketMartialArts)),
        (eCurrencyType.DUNGEON_TICKET_BOSS_RAID, nameof(DungeonTicketBossRaid)),
        (eCurrencyType.MEDITATION_MINIGAME_POINT, nameof(MeditationMiniGamePoint)),
        (eCurrencyType.MEDITATION_BRUSH, nameof(MeditationBrush)),
        (eCurrencyType.MEDITATION_BOMB, nameof(MeditationBomb)),
        (eCurrencyType.EVENT_CURRENCY_1, nameof(EventCurrency1)),
        (eCurrencyType.EVENT_CURRENCY_2, nameof(EventCurrency2)),
        (eCurrencyType.ATTRIBUTE_STONE_FIRE, nameof(AttributeStoneFire)),
        (eCurrencyType.ATTRIBUTE_STONE_ICE, nameof(AttributeStoneIce)),
        (eCurrencyType.ATTRIBUTE_STONE_LIGHTNING, nameof(AttributeStoneLightening)),
        (eCurrencyType.ELIXIR_PHOENIX, nameof(ElixirPhoenix)),
        (eCurrencyType.ELIXIR_ICE_DRAGON, nameof(ElixirIceDragon)),
        (eCurrencyType.ELIXIR_KIRIN, nameof(ElixirKirin)),
        (eCurrencyType.GUARDIAN_FRAGMENT_PHOENIX, nameof(FragmentPhoenix)),
        (eCurrencyType.GUARDIAN_FRAGMENT_ICE_DRAGON, nameof(FragmentIceDragon)),
        (eCurrencyType.GUARDIAN_FRAGMENT_KIRIN, nameof(FragmentKirin)),
        (eCurrencyType.COSTUME_SEND_PRESTIGE_1, nameof(CostumeSendPrestige1)),
        (eCurrencyType.COSTUME_SEND_PRESTIGE_2, nameof(CostumeSendPrestige2)),
        (eCurrencyType.COSTUME_SEND_PRESTIGE_3, nameof(CostumeSendPrestige3)),
        (eCurrencyType.COSTUME_SEND_PRESTIGE_4, nameof(CostumeSendPrestige4)),
        (eCurrencyType.COSTUME_SEND_PRESTIGE_5, nameof(CostumeSendPrestige5)),
        (eCurrencyType.COSTUME_SEND_PRESTIGE_6, nameof(CostumeSendPrestige6)));

    /// <summary>Holds the same entry objects as the fields.</summary>
    Dictionary<eCurrencyType, ItemDataCurrency> _currencyDic = [];

    public void CreateData()
    {
        // Must come first: RaiseTo reads the entries through the properties, which may still be
        // null before this. It does not use _currencyDic, so InitData need not have run.
        CheckData();
        // Raising to the maximum instead of adding it keeps tickets that CheckData already gave
        // from being doubled. Two dungeons that share a ticket, with maximums 3 and 5, leave 5 and
        // not 8.
        foreach (var dungeon in SpecCall.GetDungeonConditionAll()) RaiseTo((eCurrencyType)dungeon.ticket_item_id, dungeon.ticket_recharge_max_count);
        RaiseTo(eCurrencyType.MEDITATION_MINIGAME_POINT, SpecCall.Option(eOption.MEDITATION_COUNT));
    }

    public void CheckData()
    {
        foreach (var (type, field) in fields.Entries)
        {
            // An entry is kept only if its id fits the property's currency. A missing or
            // mismatched one is replaced by a new entry that starts at 0.
            if (field.GetValue(this) is ItemDataCurrency held && held.Id == (int)type) continue;
            var item = new ItemDataCurrency((int)type, 0);
            field.SetValue(this, item);
            GiveFirstTickets(type, item);
        }
    }

    /// <summary>
    /// Needs CheckData first, or missing entries would enter the dictionary as null. If CheckData
    /// later replaces an entry, this must run again, because the dictionary would still hold the
    /// old object.
    /// </summary>
    public void InitData() => _currencyDic = fields.Entries.ToDictionary(static entry => entry.Key, Entry);

    /// <summary>Neither saves nor reports analytics; <see cref="Thornvale.Game.Systems.Items.ItemSystem"/> does both.</summary>
    public bool Add(eCurrencyType currencyType, long amount)
    {
        // This check only logs; the amount is added even if the currency does not belong to the
        // theme.
        CheckAndReportDreamTheme(currencyType);
        _currencyDic[currencyType].Increase(amount);
        SoundManager.PlaySFX(SFX.sfx_coin_get);
        return true;
    }

    /// <summary>Returns false and changes nothing if the amount is too small.</summary>
    public bool Use(eCurrencyType currencyType, long amount)
    {
        CheckAndReportDreamTheme(currencyType);
        // A refused payment leaves before the sound, so the spending sound is heard only when the
        // amount was taken.
        if (!_currencyDic[currencyType].Decrease(amount)) return false;
        SoundManager.PlaySFX(SFX.sfx_coin_use);
        return true;
    }

    public long GetAmount(eCurrencyType currencyType) => _currencyDic[currencyType].Amount;

    public IItemData GetItem(eCurrencyType currencyType) => _currencyDic[currencyType];

    public void Reset(eCurrencyType currencyType) => _currencyDic[currencyType].Reset();

    public void AddListener(eCurrencyType currencyType, Action callback) => _currencyDic[currencyType].AddListener(callback);

    public void RemoveListener(eCurrencyType currencyType, Action callback) => _currencyDic[currencyType].RemoveListener(callback);

    /// <summary>
    /// The amount is the new total, not a gain. The power save counter receives the same total.
    /// </summary>
    public void UpdateGemAmount(long amount)
    {
        TakeServerAmount(eCurrencyType.GEM, amount, eRedDotFlag.SUMMON);
        PowerSaveSystem.OnCounterChanged(ePowerSaveCounterType.GEM, amount);
    }

    /// <summary>
    /// Like the gem update, these set a total. The flag names the red dot to refresh; calls without
    /// one request no refresh.
    /// </summary>
    public void UpdateCostumeTicketAmount(long amount) => TakeServerAmount(eCurrencyType.COSTUME_SUMMON_TICKET, amount, eRedDotFlag.SUMMON);
    public void UpdateFreeCoinAmount(long amount) => TakeServerAmount(eCurrencyType.FREE_COIN, amount, eRedDotFlag.SHOP);
    public void UpdateCardStoneAmount(long amount) => TakeServerAmount(eCurrencyType.CARD_STONE, amount, eRedDotFlag.SUMMON);
    public void UpdateMartialCoinAmount(long amount) => TakeServerAmount(eCurrencyType.MARTIALARTS_COIN, amount);
    public void UpdateEventCurrency1Amount(long amount) => TakeServerAmount(eCurrencyType.EVENT_CURRENCY_1, amount);
    public void UpdateEventCurrency2Amount(long amount) => TakeServerAmount(eCurrencyType.EVENT_CURRENCY_2, amount);
    public void UpdateGuildCoinAmount(long amount) => TakeServerAmount(eCurrencyType.GUILD_COIN, amount);
    public void UpdateRaidCoinAmount(long amount) => TakeServerAmount(eCurrencyType.RAID_COIN, amount);

    /// <summary>A save that predates one of the newer dungeons receives its full tickets and advert count.</summary>
    static void GiveFirstTickets(eCurrencyType type, ItemDataCurrency item)
    {
        // Both ends of the range count, and it relies on the order of the enum values. Other
        // currencies keep the 0 they were created with.
        if (type is < eCurrencyType.DUNGEON_TICKET_MONSTER_CARD or > eCurrencyType.DUNGEON_TICKET_BOSS_RAID) return;
        item.Increase(SpecCall.GetDungeonCondition(type)!.ticket_recharge_max_count);
        DungeonSystem.RestoreAdCounts(PDManager.Data.Profile, type);
    }

    static void CheckAndReportDreamTheme(eCurrencyType currencyType)
    {
        if (PDManager.Theme != eGameTheme.DREAM) return;
        // In the dream theme the currencies from DREAM_GOLD to SOUVENIR_ENCHANT_COIN_3, both
        // included, pass silently; any other is logged.
        if (currencyType is >= eCurrencyType.DREAM_GOLD and <= eCurrencyType.SOUVENIR_ENCHANT_COIN_3) return;
        LogManager.CrashReportLog($"ItemDataCurrency:: invalid currency increase. type is {currencyType.ToEnumString()}");
    }

    void TakeServerAmount(eCurrencyType type, long amount, eRedDotFlag badges = 0)
    {
        var item = _currencyDic[type];
        // Compared before UpdateValue overwrites the old amount, which decides the sound: 100 to
        // 150 plays the gain, 150 to 100 the spending. An equal amount is silent but is still
        // passed on to UpdateValue below.
        if (item.Amount != amount) SoundManager.PlaySFX(item.Amount < amount ? SFX.sfx_coin_get : SFX.sfx_coin_use);
        if (badges != 0) RedDotManager.AddRequestRedDotUpdate(badges);
        item.UpdateValue(amount);
    }

    void RaiseTo(eCurrencyType type, long amount)
    {
        // For a type that is not in the table, Find returns an empty pair and Entry throws on its
        // null property. Each dungeon's ticket must therefore be listed in fields.
        var item = Entry(Array.Find(fields.Entries, entry => entry.Key == type));
        // Adds only the shortfall and never lowers a balance: holding 2 with a target of 5 adds 3,
        // while holding 7 stays 7.
        if (item.Amount < amount) item.Increase(amount - item.Amount);
    }

    /// <summary>
    /// Returns the property's own object, not a copy, which is why changes made through
    /// _currencyDic reach the stored data.
    /// </summary>
    ItemDataCurrency Entry((eCurrencyType Key, PropertyInfo Field) field) => (ItemDataCurrency)field.Field.GetValue(this)!;
}
