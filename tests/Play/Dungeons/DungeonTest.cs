using Thornvale.Game.Systems.Items;
using Thornvale.GameData.Rows;

namespace Thornvale.Play.Tests.Dungeons;

/// <summary>A player for whom all dungeons are open.</summary>
public abstract class DungeonTest : PlayTest
{
    protected static PlayerData Player => PDManager.Data;

    /// <summary>The speed of the battle, without the clover's share.</summary>
    protected static float Speed => Time.Scale / TimeManager.CloverTimeScale;

    protected static DungeonData Record(eDungeonType type) => Player.Dungeon.GetDungeon(type);

    protected static int TicketOf(eDungeonType type) => SpecCall.GetDungeonCondition(type)!.ticket_item_id;

    protected static long Tickets(eDungeonType type) => ItemSystem.GetAmount(TicketOf(type));

    /// <summary>What the player holds of the thing that the dungeon pays. The main stage pays none of these, except gold.</summary>
    protected static long Loot(eDungeonType type) => type switch
    {
        eDungeonType.NECKLACE => Player.Armor.All.Where(static piece => piece.ArmorType == eArmorType.NECKLACE).Sum(static piece => piece.Amount),
        eDungeonType.ATTRIBUTE => ItemSystem.GetAmount((int)eCurrencyType.ATTRIBUTE_STONE_FIRE),
        _ => ItemSystem.GetAmount(RewardOf(type, 1).item_id),
    };

    protected static SpecStageReward RewardOf(eDungeonType type, int level) =>
        SpecCall.GetStageReward(SpecCall.GetStage(Enum.Parse<eStageType>($"DUNGEON_{type}"), level)!.reward_group_id)[0];

    protected static void SetTickets(eDungeonType type, int count)
    {
        ItemSystem.UseItem(TicketOf(type), Tickets(type), "test", "test");
        if (count > 0) ItemSystem.AddItem(TicketOf(type), count, "test", "test");
    }

    /// <summary>Makes the hero of the running battle sure to win it.</summary>
    protected static void Strengthen()
    {
        Sandbox.MatchStage(300, 1000);
        Sandbox.TurnAutoOn();
    }

    /// <summary>Keeps the hero on an unwinnable stage, so that the main stage pays nothing while a test counts.</summary>
    protected static Adventurer Begin(GameRun game)
    {
        game.Enter();
        FastForward.GoToMission(61);
        FastForward.GoToStage(301);
        game.Play(3);
        var hero = new Adventurer(game);
        hero.ClosePopups();
        return hero;
    }
}
