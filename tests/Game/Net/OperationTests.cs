/*
 * Runs the operations of NetworkManager against fake servers in two ways. The first finds them by
 * reflection and calls each one twice through Call, with made-up arguments from Sample, once with
 * an agreeing server and once with a refusing one; Succeeds turns the different results into yes
 * or no. The second sends chosen requests and compares their content as JSON. A new operation
 * joins the first check by itself, but its content is checked only if it gets a row in Requests.
 */
using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using Google.Protobuf;
using Thornvale.Game.Net;
using Thornvale.Game.Tests.Data.Player;

namespace Thornvale.Game.Tests.Net;

/// <summary>Every operation of the request queue, by what it sends and what its caller gets.</summary>
public class OperationTests : GameTest
{
    const int Refusal = (int)GameErrorCodes.InvalidSituation;

    /// <summary>They count as done whatever the server says.</summary>
    static readonly string[] neverFail =
    [
        nameof(NetworkManager.RequestGuideMissionReward), nameof(NetworkManager.RequestDailyQuestClear), nameof(NetworkManager.RequestDailyProgressClear),
        nameof(NetworkManager.RequestRepeatQuestClear), nameof(NetworkManager.RequestRepeatQuestAllClear), nameof(NetworkManager.RequestClearStageCheck),
    ];

    /// <summary>
    /// Compares the start of the type name because the return type may be GameTask or its generic
    /// form. Generic methods are left out, since they can't be invoked without type arguments. Call
    /// looks a method up by name alone, so an overloaded name would throw there as ambiguous.
    /// </summary>
    public static TheoryData<string> Operations =>
        [.. typeof(NetworkManager).GetMethods(BindingFlags.Public | BindingFlags.Static | BindingFlags.DeclaredOnly)
            .Where(static method => method.ReturnType.Name.StartsWith(nameof(GameTask)) && !method.IsGenericMethod && method.Name != nameof(NetworkManager.RequestCheckState))
            .Select(static method => method.Name)];

    [Theory, MemberData(nameof(Operations))]
    public void Every_operation_tells_success_from_refusal(string name)
    {
        TestPlayer.New();
        // These operations succeed only if the reply has something in it, such as a post count
        // above 0 or a reward in the list, so an empty reply would look like a refusal. A new
        // operation of this kind needs its answer here.
        Servers.Answer<CheckVersionResponse>(reply => reply.RequireUpdate = CheckVersionResponse.Types.UpdateStatus.Needless);
        Servers.Answer<UserPostCheckerResponse>(reply => reply.PostCount = new UserPostCount { PostCount = 1 });
        Servers.Answer<PlatformRewardCheckerResponse>(reply => reply.Rewarded = true);
        Servers.Answer<GuildRaidRankRewardCheckResponse>(reply => reply.Rewardable = true);
        Servers.Answer<ClearDungeonNecklaceResponse>(reply => reply.Rewards.Add(new RewardNecklace()));
        Servers.Answer<GuilRaidRankByGuildIdResponse>(reply => reply.RankInfos.Add(new RankInfo()));

        Assert.True(Succeeds(Call(name)), $"{name} fails although the server agreed.");
        // Queued after the first call, so that it meets the second one.
        Servers.Outcomes.Enqueue(Outcome.Status(Refusal));
        // A refused version check lets the game go on.
        bool goesOn = neverFail.Contains(name) || name == nameof(NetworkManager.RequestCheckGameVersion);
        // Equality checks both directions: an operation outside the exceptions must report the
        // refusal, and one of the exceptions must not.
        Assert.Equal(goesOn, Succeeds(Call(name)));
    }

    /// <summary>
    /// Each row pairs a call with the JSON of its request, without the common envelope. The async
    /// lambdas drop the result, so operations with different result types fit into one list. Close
    /// relatives differ on purpose: a count of 0 is sent as 1 by RequestClearDungeon but stays 0 in
    /// RequestClearDungeonNecklace, and the two box summons differ only in their type, 1 or 2.
    /// </summary>
    public static TheoryData<Func<GameTask>, string> Requests => new()
    {
        // Optional fields are sent also when they are 0.
        { static async () => await NetworkManager.RequestClearDungeon(5, 0), """{ "id": 5, "sweepCount": 1 }""" },
        { static async () => await NetworkManager.RequestClearDungeon(5, 7), """{ "id": 5, "sweepCount": 7 }""" },
        { static async () => await NetworkManager.RequestClearDungeonNecklace(2, 0), """{ "level": 2, "sweepCount": 0 }""" },
        { static async () => await NetworkManager.RequestBossRaidBattleEnd(5000, 0), """{ "difficulty": 0, "time": 0, "strength": 5000 }""" },
        { static async () => await NetworkManager.RequestBossRaidBattleEndSweep(1200, 3), """{ "sweepCount": 3, "point": 1200 }""" },
        { static async () => await NetworkManager.RequestBossRaidShop(4), """{ "id": 4 }""" },
        { static async () => await NetworkManager.RequestClearStageCheck(eStageType.DUNGEON_TRIAL_TOWER), """{ "stageType": "DUNGEON_TRIAL_TOWER" }""" },
        { static async () => await NetworkManager.RequestSummonBox(7), """{ "id": 7, "type": 1 }""" },
        { static async () => await NetworkManager.RequestSummonBoxBySeasonPass(7), """{ "id": 7, "type": 2 }""" },
        { static async () => await NetworkManager.RequestSummonBoxCount(7, 2), """{ "id": 7, "type": 1, "count": 2 }""" },
        { static async () => await NetworkManager.RequestResetStatus(eResetStatus.Mastery), """{ "flag": 2 }""" },
        { static async () => await NetworkManager.RequestFreeJewel(2), """{ "flag": 2, "addCount": 0 }""" },
        { static async () => await NetworkManager.RequestCardDecompose([]), """{ "addRate": 0 }""" },
        { static async () => await NetworkManager.RequestRankList("stage", 0, 99), """{ "type": "stage", "offset": 0, "limit": 99 }""" },
        { static async () => await NetworkManager.RequestMartialArtsShopReset(0), """{ "count": 0 }""" },
        { static async () => await NetworkManager.RequestShopPackageMartialCoinReward(3, 0), """{ "id": 3, "type": 0 }""" },
        { static async () => await NetworkManager.RequestRepeatQuestAllClear([101, 201], [5]), """{ "ids": [ 101, 201 ], "points": [ 5 ] }""" },
        {
            static async () => await NetworkManager.RequestGetShopPassReward(3, 5, 10, SPRType.Paid),
            """{ "passId": 3, "level": 10, "flag": "SPR_TYPE_PAID", "groupId": 5 }"""
        },
        {
            static async () => await NetworkManager.RequestGetShopPassRewardAll([new PassData(ePassType.LEVEL, 2, 1)], [new PassData(ePassType.LEVEL, 2, 1)]),
            """{ "passInfos": [ { "level": 1, "flag": "SPR_TYPE_BASIC", "groupId": 2 }, { "level": 1, "flag": "SPR_TYPE_PAID", "groupId": 2 } ] }"""
        },
        { static async () => await NetworkManager.RequestPostRead(9), """{ "uid": 7, "id": 9 }""" },
        { static async () => await NetworkManager.RequestLoadPlayerData([eUserData.Stage, eUserData.Profile]), """{ "categories": [ "Stage", "Profile" ] }""" },
        { static async () => await NetworkManager.GuildRaidRank(eGuildRankSearchType.LAST_SEASON), """{ "type": 2 }""" },
        { static async () => await NetworkManager.RequestGuildCreate(12), "{ }" },
    };

    [Theory, MemberData(nameof(Requests))]
    public void Requests_say_what_the_server_relies_on(Func<GameTask> operation, string expected)
    {
        TestPlayer.New();
        // The result doesn't matter here; Play gives the queue time to send.
        _ = operation();
        Play(.1f);

        var request = Servers.Calls[0].Request;
        // Field 1 of these requests is the envelope with the player's uid. It is checked on its
        // own and then cleared, so that the expected texts needn't repeat it.
        var envelope = request.Descriptor.FindFieldByNumber(1).Accessor;
        Assert.Equal(7, ((CommonRequestParam)envelope.GetValue(request)).Uid);
        envelope.Clear(request);
        // The formatter leaves out plain fields with their default value. A 0 in the expected text
        // therefore proves that an optional field was set, which a comparison of values alone
        // would not show.
        Assert.Equal(expected, JsonFormatter.Default.Format(request));
    }

    /// <summary>
    /// Calls an operation by name and returns its result. The result types differ, so the awaiter
    /// is reached by reflection, through the same members that await uses. IsCompleted is checked
    /// before GetResult, so an operation that hangs fails with its name. One without a result would
    /// give null, which Succeeds takes for a refusal.
    /// </summary>
    object? Call(string name)
    {
        var method = typeof(NetworkManager).GetMethod(name)!;
        object task = method.Invoke(null, [.. method.GetParameters().Select(static parameter => Sample(parameter.ParameterType))])!;
        Play(.2f);
        var awaiter = task.GetType().GetMethod("GetAwaiter")!.Invoke(task, [])!;
        Assert.True((bool)awaiter.GetType().GetProperty("IsCompleted")!.GetValue(awaiter)!, $"{name} never ends.");
        return awaiter.GetType().GetMethod("GetResult")!.Invoke(awaiter, []);
    }

    /// <summary>
    /// Makes an argument for any parameter type in use, also for optional parameters, as Invoke
    /// wants them all. A string has no parameterless constructor and an interface can't be created,
    /// hence the first two cases. An array gets one element with its default value, so it is not
    /// empty. Other types need a parameterless constructor or must be structs, or this throws.
    /// </summary>
    static object? Sample(Type type)
    {
        if (type == typeof(string)) return "none";
        if (type == typeof(IReadOnlyList<int>)) return new[] { 1 };
        return type.IsArray ? Array.CreateInstance(type.GetElementType()!, 1) : Activator.CreateInstance(type);
    }

    /// <summary>
    /// A tuple is judged by its first item, which must be a bool, so (false, ...) is a refusal.
    /// Bool, int and list need cases of their own because false, 0 and an empty list are not null
    /// and would pass the last line as successes.
    /// </summary>
    static bool Succeeds(object? result) => result switch
    {
        ITuple pair => (bool)pair[0]!,
        bool done => done,
        int count => count > 0,
        IList list => list.Count > 0,
        _ => result is not null,
    };
}
