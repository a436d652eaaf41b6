using Google.Protobuf.Reflection;
using Thornvale.Game.Analytics;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.World;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The currency balances. A currency's value equals its item id, but not its field number.</summary>
public sealed partial class PlayerCurrency : IPlayerDataBase
{
    // Lazy, because the generated code initialises this class before its descriptor exists.
    static (eCurrencyType Type, IFieldAccessor Field)[] Fields => field ??=
    [
        Field(eCurrencyType.GEM, GemFieldNumber),
        Field(eCurrencyType.GOLD, GoldFieldNumber),
        Field(eCurrencyType.MEDITATION_TRAIN_STONE, MeditationTrainStoneFieldNumber),
        Field(eCurrencyType.FOX_ORB_STONE, FoxOrbStoneFieldNumber),
        Field(eCurrencyType.COSTUME_SUMMON_TICKET, CostumeSummonTicketFieldNumber),
        Field(eCurrencyType.SKILL_SCROLL_ALL, SkillScrollAllFieldNumber),
        Field(eCurrencyType.FREE_COIN, FreeCoinFieldNumber),
        Field(eCurrencyType.CARD_STONE, CardStoneFieldNumber),
        Field(eCurrencyType.MARTIALARTS_COIN, MartialArtsCoinFieldNumber),
        Field(eCurrencyType.SMELT_STONE, SmeltStoneFieldNumber),
        Field(eCurrencyType.DREAM_GOLD, DreamGoldFieldNumber),
        Field(eCurrencyType.DREAM_SUMMON_COIN, DreamSummonCoinFieldNumber),
        Field(eCurrencyType.DREAM_TREE_COIN, DreamTreeCoinFieldNumber),
        Field(eCurrencyType.SOUVENIR_ENCHANT_COIN_1, SouvenirCoin1FieldNumber),
        Field(eCurrencyType.SOUVENIR_ENCHANT_COIN_2, SouvenirCoin2FieldNumber),
        Field(eCurrencyType.SOUVENIR_ENCHANT_COIN_3, SouvenirCoin3FieldNumber),
        Field(eCurrencyType.GUILD_COIN, GuildCoinFieldNumber),
        Field(eCurrencyType.RAID_COIN, RaidCoinFieldNumber),
        Field(eCurrencyType.DUNGEON_TICKET_GOLD, DungeonTicketGoldFieldNumber),
        Field(eCurrencyType.DUNGEON_TICKET_GEM, DungeonTicketGemFieldNumber),
        Field(eCurrencyType.DUNGEON_TICKET_SKILL, DungeonTicketSkillFieldNumber),
        Field(eCurrencyType.DUNGEON_TICKET_ATTRIBUTE_FIRE, DungeonTicketAttributeFireFieldNumber),
        Field(eCurrencyType.DUNGEON_TICKET_ATTRIBUTE_ICE, DungeonTicketAttributeIceFieldNumber),
        Field(eCurrencyType.DUNGEON_TICKET_ATTRIBUTE_LIGHTNING, DungeonTicketAttributeLightningFieldNumber),
        Field(eCurrencyType.DUNGEON_TICKET_MONSTER_CARD, DungeonTicketMonsterCardFieldNumber),
        Field(eCurrencyType.DUNGEON_TICKET_NECKLACE, DungeonTicketNecklaceFieldNumber),
        Field(eCurrencyType.DUNGEON_TICKET_MARTIALARTS, DungeonTicketMartialArtsFieldNumber),
        Field(eCurrencyType.DUNGEON_TICKET_BOSS_RAID, DungeonTicketBossRaidFieldNumber),
        Field(eCurrencyType.MEDITATION_MINIGAME_POINT, MeditationMiniGamePointFieldNumber),
        Field(eCurrencyType.MEDITATION_BRUSH, MeditationBrushFieldNumber),
        Field(eCurrencyType.MEDITATION_BOMB, MeditationBombFieldNumber),
        Field(eCurrencyType.EVENT_CURRENCY_1, EventCurrency1FieldNumber),
        Field(eCurrencyType.EVENT_CURRENCY_2, EventCurrency2FieldNumber),
        Field(eCurrencyType.ATTRIBUTE_STONE_FIRE, AttributeStoneFireFieldNumber),
        Field(eCurrencyType.ATTRIBUTE_STONE_ICE, AttributeStoneIceFieldNumber),
        Field(eCurrencyType.ATTRIBUTE_STONE_LIGHTNING, AttributeStoneLighteningFieldNumber),
        Field(eCurrencyType.ELIXIR_PHOENIX, ElixirPhoenixFieldNumber),
        Field(eCurrencyType.ELIXIR_ICE_DRAGON, ElixirIceDragonFieldNumber),
        Field(eCurrencyType.ELIXIR_KIRIN, ElixirKirinFieldNumber),
        Field(eCurrencyType.GUARDIAN_FRAGMENT_PHOENIX, FragmentPhoenixFieldNumber),
        Field(eCurrencyType.GUARDIAN_FRAGMENT_ICE_DRAGON, FragmentIceDragonFieldNumber),
        Field(eCurrencyType.GUARDIAN_FRAGMENT_KIRIN, FragmentKirinFieldNumber),
        Field(eCurrencyType.COSTUME_SEND_PRESTIGE_1, CostumeSendPrestige1FieldNumber),
        Field(eCurrencyType.COSTUME_SEND_PRESTIGE_2, CostumeSendPrestige2FieldNumber),
        Field(eCurrencyType.COSTUME_SEND_PRESTIGE_3, CostumeSendPrestige3FieldNumber),
        Field(eCurrencyType.COSTUME_SEND_PRESTIGE_4, CostumeSendPrestige4FieldNumber),
        Field(eCurrencyType.COSTUME_SEND_PRESTIGE_5, CostumeSendPrestige5FieldNumber),
        Field(eCurrencyType.COSTUME_SEND_PRESTIGE_6, CostumeSendPrestige6FieldNumber),
    ];

    /// <summary>A new player starts with the maximum of each of these tickets.</summary>
    static readonly (eCurrencyType Ticket, eDungeonType Dungeon)[] tickets =
    [
        (eCurrencyType.DUNGEON_TICKET_GOLD, eDungeonType.GOLD),
        (eCurrencyType.DUNGEON_TICKET_GEM, eDungeonType.GEM),
        (eCurrencyType.DUNGEON_TICKET_SKILL, eDungeonType.SKILL),
        (eCurrencyType.DUNGEON_TICKET_ATTRIBUTE_FIRE, eDungeonType.ATTRIBUTE),
        (eCurrencyType.DUNGEON_TICKET_ATTRIBUTE_ICE, eDungeonType.ATTRIBUTE),
        (eCurrencyType.DUNGEON_TICKET_ATTRIBUTE_LIGHTNING, eDungeonType.ATTRIBUTE),
        (eCurrencyType.DUNGEON_TICKET_MONSTER_CARD, eDungeonType.MONSTER_CARD),
        (eCurrencyType.DUNGEON_TICKET_NECKLACE, eDungeonType.NECKLACE),
        (eCurrencyType.DUNGEON_TICKET_MARTIALARTS, eDungeonType.MARTIALARTS),
        (eCurrencyType.DUNGEON_TICKET_BOSS_RAID, eDungeonType.BOSSRAID),
    ];

    /// <summary>Holds the same entry objects as the fields.</summary>
    Dictionary<eCurrencyType, ItemDataCurrency> _currencyDic = [];

    public void CreateData()
    {
        CheckData();
        foreach (var (ticket, dungeon) in tickets) RaiseTo(ticket, TicketsOf(dungeon));
        RaiseTo(eCurrencyType.MEDITATION_MINIGAME_POINT, SpecCall.Option(eOption.MEDITATION_COUNT));
    }

    public void CheckData()
    {
        foreach (var (type, field) in Fields)
        {
            if (field.GetValue(this) is ItemDataCurrency held && held.Id == (int)type) continue;
            var item = new ItemDataCurrency((int)type, 0);
            field.SetValue(this, item);
            GiveFirstTickets(type, item);
        }
    }

    public void InitData() => _currencyDic = Fields.ToDictionary(static entry => entry.Type, Entry);

    /// <summary>Neither saves nor reports analytics; <see cref="Thornvale.Game.Systems.Items.ItemSystem"/> does both.</summary>
    public bool Add(eCurrencyType currencyType, long amount)
    {
        CheckAndReportDreamTheme(currencyType);
        _currencyDic[currencyType].Increase(amount);
        SoundManager.PlaySFX(SFX.sfx_coin_get);
        return true;
    }

    /// <summary>Returns false and changes nothing if the amount is too small.</summary>
    public bool Use(eCurrencyType currencyType, long amount)
    {
        CheckAndReportDreamTheme(currencyType);
        if (!_currencyDic[currencyType].Decrease(amount)) return false;
        SoundManager.PlaySFX(SFX.sfx_coin_use);
        return true;
    }

    public long GetAmount(eCurrencyType currencyType) => _currencyDic[currencyType].Amount;

    public IItemData GetItem(eCurrencyType currencyType) => _currencyDic[currencyType];

    public void Reset(eCurrencyType currencyType) => _currencyDic[currencyType].Reset();

    public void AddListener(eCurrencyType currencyType, Action callback) => _currencyDic[currencyType].AddListener(callback);

    public void RemoveListener(eCurrencyType currencyType, Action callback) => _currencyDic[currencyType].RemoveListener(callback);

    public void UpdateGemAmount(long amount)
    {
        TakeServerAmount(eCurrencyType.GEM, amount, eRedDotFlag.SUMMON);
        PowerSaveSystem.OnCounterChanged(ePowerSaveCounterType.GEM, amount);
    }

    public void UpdateCostumeTicketAmount(long amount) => TakeServerAmount(eCurrencyType.COSTUME_SUMMON_TICKET, amount, eRedDotFlag.SUMMON);
    public void UpdateFreeCoinAmount(long amount) => TakeServerAmount(eCurrencyType.FREE_COIN, amount, eRedDotFlag.SHOP);
    public void UpdateCardStoneAmount(long amount) => TakeServerAmount(eCurrencyType.CARD_STONE, amount, eRedDotFlag.SUMMON);
    public void UpdateMartialCoinAmount(long amount) => TakeServerAmount(eCurrencyType.MARTIALARTS_COIN, amount);
    public void UpdateEventCurrency1Amount(long amount) => TakeServerAmount(eCurrencyType.EVENT_CURRENCY_1, amount);
    public void UpdateEventCurrency2Amount(long amount) => TakeServerAmount(eCurrencyType.EVENT_CURRENCY_2, amount);
    public void UpdateGuildCoinAmount(long amount) => TakeServerAmount(eCurrencyType.GUILD_COIN, amount);
    public void UpdateRaidCoinAmount(long amount) => TakeServerAmount(eCurrencyType.RAID_COIN, amount);

    static (eCurrencyType, IFieldAccessor) Field(eCurrencyType type, int number) => (type, Descriptor.FindFieldByNumber(number).Accessor);

    static int TicketsOf(eDungeonType dungeon) => SpecCall.GetDungeonCondition(dungeon)!.ticket_recharge_max_count;

    /// <summary>A save that predates one of these dungeons receives its full tickets and advert count.</summary>
    static void GiveFirstTickets(eCurrencyType type, ItemDataCurrency item)
    {
        var profile = PDManager.Data.Profile;
        switch (type)
        {
            case eCurrencyType.DUNGEON_TICKET_MONSTER_CARD: profile.AdCountDungeonMonsterCard = Give(eDungeonType.MONSTER_CARD); break;
            case eCurrencyType.DUNGEON_TICKET_NECKLACE: profile.AdCountDungeonNecklace = Give(eDungeonType.NECKLACE); break;
            case eCurrencyType.DUNGEON_TICKET_MARTIALARTS: profile.AdCountDungeonMartialArts = Give(eDungeonType.MARTIALARTS); break;
            case eCurrencyType.DUNGEON_TICKET_BOSS_RAID: profile.AdCountDungeonBossRaid = Give(eDungeonType.BOSSRAID); break;
        }

        int Give(eDungeonType dungeon)
        {
            item.Increase(TicketsOf(dungeon));
            return DungeonSystem.GetDungeonTicketAdMaxCount(dungeon, 0);
        }
    }

    static void CheckAndReportDreamTheme(eCurrencyType currencyType)
    {
        if (InGameManager.Theme != eGameTheme.DREAM) return;
        if (currencyType is >= eCurrencyType.DREAM_GOLD and <= eCurrencyType.SOUVENIR_ENCHANT_COIN_3) return;
        LogManager.CrashReportLog($"ItemDataCurrency:: invalid currency increase. type is {currencyType.ToEnumString()}");
    }

    void TakeServerAmount(eCurrencyType type, long amount, eRedDotFlag badges = 0)
    {
        var item = _currencyDic[type];
        if (item.Amount != amount) SoundManager.PlaySFX(item.Amount < amount ? SFX.sfx_coin_get : SFX.sfx_coin_use);
        if (badges != 0) RedDotManager.AddRequestRedDotUpdate(badges);
        item.UpdateValue(amount);
    }

    void RaiseTo(eCurrencyType type, long amount)
    {
        var item = Entry(Array.Find(Fields, entry => entry.Type == type));
        if (item.Amount < amount) item.Increase(amount - item.Amount);
    }

    ItemDataCurrency Entry((eCurrencyType Type, IFieldAccessor Field) field) => (ItemDataCurrency)field.Field.GetValue(this);
}
