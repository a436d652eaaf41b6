using Thornvale.GameData.Tables;

namespace Thornvale.Game.Tests.Data.Player;

/// <summary>The least of each table that the player's records ask for, with round numbers. Tests lean on them, so add and don't change.</summary>
static class SmallGameData
{
    public static void Fill(InnerDatas data)
    {
        AddDungeons(data);
        data.Set(eOption.MEDITATION_COUNT, 10);
    }

    static void AddDungeons(InnerDatas data)
    {
        eDungeonType[] types =
        [
            eDungeonType.GOLD, eDungeonType.GEM, eDungeonType.SKILL, eDungeonType.ATTRIBUTE,
            eDungeonType.MONSTER_CARD, eDungeonType.NECKLACE, eDungeonType.MARTIALARTS, eDungeonType.BOSSRAID,
        ];
        foreach (var type in types)
            data.SpecDungeonCondition.Add(new SpecDungeonCondition { id = (int)type + 1, dungeon_type = type, ticket_recharge_max_count = 2, ticket_ad_max_count = 3 });
    }
}
