using Thornvale.Game.Systems.FoxGrades;
using Thornvale.Game.Systems.Items;
using static Thornvale.GameData.Enums.eCurrencyType;

namespace Thornvale.Game.Systems.Dungeons;

/// <content>Tickets, and the advert entries that are offered when no ticket is left.</content>
public static partial class DungeonSystem
{
    const string NoneLeftText = "AttributeDungeon_TicketCount";

    /// <param name="Bonus">The fox grade effect that adds daily advert entries.</param>
    sealed record Ticket(eCurrencyType Item, eFoxGradeEffect? Bonus, Func<PlayerProfile, int> ReadAdCount, Action<PlayerProfile, int> SetAdCount)
    {
        public int AdCount => ReadAdCount(PDManager.Data.Profile);
    }

    static readonly Ticket[] tickets =
    [
        new(DUNGEON_TICKET_GOLD, eFoxGradeEffect.DUNGEON_ENTER_GOLD,
            static p => p.AdCountDungeonGold, static (p, n) => p.AdCountDungeonGold = n),
        new(DUNGEON_TICKET_GEM, eFoxGradeEffect.DUNGEON_ENTER_GEM,
            static p => p.AdCountDungeonGem, static (p, n) => p.AdCountDungeonGem = n),
        new(DUNGEON_TICKET_SKILL, eFoxGradeEffect.DUNGEON_ENTER_SKILL,
            static p => p.AdCountDungeonSkill, static (p, n) => p.AdCountDungeonSkill = n),
        new(DUNGEON_TICKET_ATTRIBUTE_FIRE, eFoxGradeEffect.DUNGEON_ENTER_ATTRIBUTE_FIRE,
            static p => p.AdCountDungeonAttributeFire, static (p, n) => p.AdCountDungeonAttributeFire = n),
        new(DUNGEON_TICKET_ATTRIBUTE_ICE, eFoxGradeEffect.DUNGEON_ENTER_ATTRIBUTE_ICE,
            static p => p.AdCountDungeonAttributeIce, static (p, n) => p.AdCountDungeonAttributeIce = n),
        new(DUNGEON_TICKET_ATTRIBUTE_LIGHTNING, eFoxGradeEffect.DUNGEON_ENTER_ATTRIBUTE_LIGHTNING,
            static p => p.AdCountDungeonAttributeLightening, static (p, n) => p.AdCountDungeonAttributeLightening = n),
        new(DUNGEON_TICKET_MONSTER_CARD, eFoxGradeEffect.DUNGEON_ENTER_MONSTER_CARD,
            static p => p.AdCountDungeonMonsterCard, static (p, n) => p.AdCountDungeonMonsterCard = n),
        new(DUNGEON_TICKET_NECKLACE, eFoxGradeEffect.DUNGEON_ENTER_NECKLACE,
            static p => p.AdCountDungeonNecklace, static (p, n) => p.AdCountDungeonNecklace = n),
        new(DUNGEON_TICKET_MARTIALARTS, eFoxGradeEffect.DUNGEON_ENTER_MARTIAL_ARTS,
            static p => p.AdCountDungeonMartialArts, static (p, n) => p.AdCountDungeonMartialArts = n),
        new(DUNGEON_TICKET_BOSS_RAID, null,
            static p => p.AdCountDungeonBossRaid, static (p, n) => p.AdCountDungeonBossRaid = n),
    ];

    /// <summary>Always false for the monster card, necklace and league tickets.</summary>
    public static bool HasAnyEnterableProperty(eCurrencyType ticketType)
    {
        bool isAsked = ticketType is (>= DUNGEON_TICKET_GOLD and <= DUNGEON_TICKET_ATTRIBUTE_LIGHTNING) or DUNGEON_TICKET_BOSS_RAID;
        return isAsked && (GetAdCount(ticketType) > 0 || ItemSystem.GetAmount((int)ticketType) > 0);
    }

    public static long GetDungeonAdTicketCount(SpecDungeonCondition conditionData) => GetAdCount((eCurrencyType)conditionData.ticket_item_id);

    /// <summary>The advert entries left today; 0 for an item that is no ticket.</summary>
    public static int GetAdCount(eCurrencyType ticketType) => Find(ticketType)?.AdCount ?? 0;

    /// <param name="element">1 to 3 in the attribute dungeon; ignored elsewhere.</param>
    internal static int GetAdCount(eDungeonType dungeon, int element) => Find(dungeon, element)?.AdCount ?? 0;

    /// <summary>Gives back the advert entries of a day, for all tickets or for one.</summary>
    internal static void RestoreAdCounts(PlayerProfile profile, eCurrencyType? only = null)
    {
        foreach (var ticket in tickets)
            if (only is null || ticket.Item == only) ticket.SetAdCount(profile, AdMaxCount(ticket));
    }

    /// <summary>Never goes below 0.</summary>
    public static void DecreaseAdCount(eCurrencyType ticketType, int count)
    {
        if (Find(ticketType) is not { } ticket) return;
        ticket.SetAdCount(PDManager.Data.Profile, Math.Max(0, ticket.AdCount - count));
        PDManager.RequestSave(eUserData.Profile);
    }

    /// <summary>Exchanges one of today's advert entries for a ticket, after the advert was watched.</summary>
    public static bool AddAdTicket(int ticketId, string detail)
    {
        if (!ItemSystem.AddItem(ticketId, 1, "ad", detail)) return false;
        DecreaseAdCount((eCurrencyType)ticketId, 1);
        return true;
    }

    /// <summary>The daily maximum of advert entries.</summary>
    /// <param name="stageOrder">The element in the attribute dungeon; ignored elsewhere.</param>
    public static int GetDungeonTicketAdMaxCount(eDungeonType dungeonType, int stageOrder) =>
        AdMaxCount(Find(dungeonType, stageOrder));

    public static int GetDungeonTicketAdMaxCount(eCurrencyType currencyType) => AdMaxCount(Find(currencyType));

    public static string GetDungeonAdTicketCountString(SpecDungeonCondition conditionData)
    {
        long left = GetDungeonAdTicketCount(conditionData);
        int most = GetDungeonTicketAdMaxCount((eCurrencyType)conditionData.ticket_item_id);
        return left >= 1 ? $"{left}/{most}" : NoneLeftText.Localize(left, most);
    }

    /// <summary>The tickets held or, without any, the advert entries.</summary>
    public static string GetDungeonTicketCountString(SpecDungeonCondition conditionData) =>
        ItemSystem.GetAmount(conditionData.ticket_item_id) is not 0 and var held
            ? $"{held}/{conditionData.ticket_recharge_max_count}"
            : GetDungeonAdTicketCountString(conditionData);

    /// <summary>The ticket's currency as analytics events name it.</summary>
    public static string TicketName(SpecDungeonCondition? conditionData) =>
        conditionData is null ? "NONE" : ((eCurrencyType)conditionData.ticket_item_id).ToEnumString();

    /// <summary>The attribute dungeon's condition rows: fire, ice, lightning.</summary>
    public static List<SpecDungeonCondition> AttributeConditions() => [.. listDungeonData.Where(static row => row.dungeon_type == eDungeonType.ATTRIBUTE)];

    static Ticket? Find(eCurrencyType item)
    {
        foreach (var ticket in tickets)
            if (ticket.Item == item) return ticket;
        return null;
    }

    static Ticket? Find(eDungeonType dungeon, int element) =>
        SpecCall.GetDungeonCondition(dungeon, element) is { } row ? Find((eCurrencyType)row.ticket_item_id) : null;

    static int AdMaxCount(Ticket? ticket)
    {
        if (ticket is null) return 0;

        // The league has a row of its own, but its advert entries follow the gold dungeon's.
        var row = SpecCall.GetDungeonCondition(ticket.Item == DUNGEON_TICKET_MARTIALARTS ? DUNGEON_TICKET_GOLD : ticket.Item);
        return (row?.ticket_ad_max_count ?? 0) + (ticket.Bonus is { } bonus ? FoxGradeSystem.GetValue(bonus) : 0);
    }
}
