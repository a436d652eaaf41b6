using Thornvale.Game.Systems.Items;

namespace Thornvale.Game.Systems.Dungeons;

/// <summary>The doors of the dungeons and what they cost. There are none yet.</summary>
public static partial class DungeonSystem
{
    public static void Init() { }

    /// <summary>Whether the dungeon of a ticket can still be entered today.</summary>
    public static bool HasAnyEnterableProperty(eCurrencyType ticketType) => ItemSystem.GetAmount((int)ticketType) > 0;

    /// <summary>How often a day an advertisement opens this dungeon.</summary>
    /// <param name="stageOrder">The element, where a dungeon has several: 1 fire, 2 ice, 3 lightning.</param>
    public static int GetDungeonTicketAdMaxCount(eDungeonType dungeonType, int stageOrder) => SpecCall.GetDungeonCondition(dungeonType)?.ticket_ad_max_count ?? 0;

    public static void EnterDungeon(eDungeonType dungeonType, int level) { }
}
