/*
 * Gives the mission tests their common ground: a fixed clock, a signed-in player and helpers for
 * quests and claims. A test calls Start first, since the helpers work on the player it creates.
 * Claims are asynchronous, so Finish drives the game loop until the answer is there, and Asked
 * then shows what the server was sent.
 */
using Thornvale.Game.Net;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Tests.Data.Player;
using Thornvale.Game.Tests.Net;
using Thornvale.GameData.Tables;

namespace Thornvale.Game.Tests.Systems.Missions;

/// <summary>A new player with the real game data, at noon on a Wednesday.</summary>
public abstract class MissionTest : GameTest
{
    protected TestClock Clock { get; } = new("2030-05-08 12:00:00");
    protected static PlayerData Player => PDManager.Data;

    protected void Start(Action<InnerDatas>? change = null)
    {
        Loop.Clock = Clock;
        GrpcJwt.Instance.SetToken(TestServer.Token(life: 30 * 86_400));
        TestPlayer.NewOnRealData(change);
        Assert.True(PDManager.InitSystems());
    }

    protected static QuestData Quest(eQuestCategory category, eMissionType type) =>
        Player.Quest.GetQuestByCategory(category).First(quest => quest.Spec!.type == type);

    protected static QuestData Finished(eQuestCategory category, eMissionType type)
    {
        var quest = Quest(category, type);
        quest.SetCount(quest.MaxValue);
        return quest;
    }

    protected static void GoToMission(int id)
    {
        // Steps back one and moves on, so the mission is entered by the normal transition.
        Player.GuideMission.Id = id - 1;
        Player.GuideMission.NextMission();
        MissionConditionSystem.UpdateMission();
    }

    protected bool Finish(GameTask<bool> claim)
    {
        // Null means no answer yet, which keeps a refused claim, false, apart from one that never
        // ends.
        bool? answer = null;
        _ = Hear();
        for (int frame = 0; frame < 600 && answer is null; frame++) Step();
        return answer ?? throw new TimeoutException("The claim has no end.");

        async GameTask Hear() => answer = await claim;
    }

    protected IEnumerable<T> Asked<T>() => Servers.Calls.Select(static call => call.Request).OfType<T>();
}
