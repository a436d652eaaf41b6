using Google.Protobuf;
using static Com.Quillfen.Tech.GuildErrorCode;
using static Com.Quillfen.Thornvalecrest.GameErrorCodes;

namespace Thornvale.Server.Tests;

/// <summary>Calls every method of the three services with a valid request, a repetition of it, an equal new request, and an invalid one.</summary>
public class MethodTests : ServerTest
{
    const int Ok = 200;

    /// <param name="Good">Sets up the preconditions and returns a valid request. The player starts with all currencies.</param>
    /// <param name="Bad">Null if the method has no invalid input.</param>
    sealed record Case(string Method, Func<TestClient, Task<IMessage>> Good, int First, int Again, IMessage? Bad, int Refusal);

    static Case Takes(string method, IMessage good, Enum? again = null, IMessage? bad = null, Enum? refusal = null,
        Func<TestClient, Task>? after = null) => Takes(method, async client =>
    {
        if (after is not null) await after(client);
        return good;
    }, again, bad, refusal);

    static Case Takes(string method, Func<TestClient, Task<IMessage>> good, Enum? again = null, IMessage? bad = null, Enum? refusal = null) =>
        new(method, good, Ok, again is null ? Ok : Convert.ToInt32(again), bad, Convert.ToInt32(refusal));

    static Case Refuses(string method, IMessage request, Enum refusal) =>
        new(method, _ => Task.FromResult(request), Convert.ToInt32(refusal), Convert.ToInt32(refusal), null, 0);

    static readonly string[] open =
    [
        "CheckAuthState", "CheckInspector", "CheckVersion", "GenerateUuid", "GetLocalizationData", "GetSpecData", "Login", "CheckRegistration",
    ];
    static readonly string record = JourneyTests.Pack("""{"Summons":[],"SpecialCostumeMileage":0}""");

    static readonly Case[] cases =
    [
        // The platform
        Takes("CheckAuthState", new CheckAuthStateRequest()),
        Takes("CheckVersion", new CheckVersionRequest()),
        Takes("CheckInspector", new InspectorRequest { Id = "owl", Password = "hoot" }),
        Takes("GenerateUuid", new UuidRequest()),
        Takes("GetLocalizationData", new SpecDataRequest()),
        Takes("GetSpecData", new SpecDataRequest()),
        Takes("Login", new LoginRequest()),
        Takes("ValidAuthInfo", new ValidRequest()),
        Takes("AddAuthInfo", Link(AuthPlatform.Google, "g"), null, new AuthRequest(), InvalidCompareAuthId),
        Takes("UpdateAuthInfo", Link(AuthPlatform.Apple, "a"), null, Link(AuthPlatform.Google, "g"), InvalidCompareAuthId),
        Takes("ExchangeAuthInfo", Link(AuthPlatform.Apple, "b"), null, Link(AuthPlatform.Apple, ""), InvalidCompareAuthId),
        Takes("DeleteAuthInfo", Link(AuthPlatform.Facebook, ""), null, Link(AuthPlatform.Guest, ""), InvalidSituation),

        // The account
        Takes("CheckRegistration", new CheckRegistrationRequest()),
        Takes("UserDataSave", Save("Stage", JourneyTests.Pack("{}")), null, Save("Stage", "{}"), SetUserdataFailed),
        Takes("UserDataLoad", new UserDataLoadRequest { Categories = { "Stage", "Nonsense" } }),
        Takes("UserNicknameSet", new UserNicknameRequest { NickName = "Somebody" }, null, new UserNicknameRequest { NickName = "\n" },
            InvalidSituation),
        Takes("UserNicknameGet", new GetUserNicknameRequest()),
        Takes("NicknameGet", new GetNicknameRequest { NickName = "Nobody" }),
        Takes("UserCountrySet", new UserCountrySetRequest { Country = "KR" }, null, new UserCountrySetRequest { Country = new string('K', 1000) },
            InvalidSituation),
        Takes("CompareAuthId", new CompareAuthIdRequest { AuthId = "g" }),
        Takes("Unregister", new UnregisterRequest(), GetUserinfoFailed),

        // Money
        Takes("GetUserCurrency", new UserCurrencyRequest()),
        Takes("UserGemEarned", new UserGemEarnedRequest { ItemAmount = 5 }, null, new UserGemEarnedRequest { ItemAmount = -5 }, InvalidSituation),
        Takes("UserGemSpent", new UserGemSpentReqeust { ItemAmount = 5 }, null, new UserGemSpentReqeust { ItemAmount = 5000 }, NotEnoughJewel),
        Takes("UserTicketCostumeEarned", new UserCostumeTicketEarnedRequest { ItemAmount = 5 }, null,
            new UserCostumeTicketEarnedRequest { ItemAmount = -5 }, InvalidSituation),
        Takes("UserTicketCostumeSpent", new UserCostumeTicketSpentRequest { ItemAmount = 5 }, null,
            new UserCostumeTicketSpentRequest { ItemAmount = 5000 }, NotEnoughTicketCostume),
        Takes("ShopPackageReward", new ShopPackageRequest { OrderId = "qvex_pack_jewel_1.a" }, null, new ShopPackageRequest { OrderId = "nothing.a" },
            NoRewardablePayment),
        Takes("ShopPackageFreeCoinReward", new ShopPackageFreeCoinRequest { Id = 1 }, null, new ShopPackageFreeCoinRequest { Id = 2 },
            InvalidSituation),
        Takes("ShopPackageMartialCoinReward", new ShopPackageMartialCoinRequest { Id = 1, Type = 1 }, null,
            new ShopPackageMartialCoinRequest { Id = 2, Type = 0 }, NotMartailArtsPackage),
        Refuses("ShopPackageRaidCoinReward", new ShopPackageRaidCoinRequest(), NotRaidCoinPackage),
        Refuses("shopPackageRewardEditor", new ShopPackageEditorRequest(), NoRewardablePayment),
        Takes("ShopPassReward", new ShopPassRequest { PassId = 1, GroupId = 1, Level = 1, Flag = SPRType.Basic }, null,
            new ShopPassRequest { PassId = 1, GroupId = 9, Level = 1, Flag = SPRType.Basic }, InvalidSituation),
        Takes("PassDaily", new ShopPassDailyRequest { PassId = 1, GroupId = 1, Level = 1, Flag = SPRType.Paid }, null,
            new ShopPassDailyRequest { PassId = 1, GroupId = 1, Level = 1 }, InvalidSituation),
        Takes("PassReward", new ShopPassRepeatRequest { PassInfos = { new PassInfos { PassId = 1, GroupId = 1, Level = 1, Flag = SPRType.Basic } } },
            null, new ShopPassRepeatRequest { PassInfos = { new PassInfos() } }, InvalidSituation),
        Takes("PassDailyRepeat", new ShopPassDailyRepeatRequest(), null, new ShopPassDailyRepeatRequest { PassInfos = { new PassInfos() } },
            InvalidSituation),
        Takes("Summon", new SummonRequest { Id = 1, SummonData = record }, null, new SummonRequest { Id = 2, SummonData = record }, UnknownCostId),
        Takes("SummonDream", new SummonDreamRequest { Id = 1, SummonData = record }, null, new SummonDreamRequest { Id = 1, SummonData = "x" },
            InvalidSituation),
        Takes("SummonBox", new SummonBoxRequest { Id = 2, Type = 2 }, null, new SummonBoxRequest { Id = 2, Type = 1 }, InvalidSituation),
        Takes("SummonBoxCount", new SummonBoxCountRequest { Id = 1, Type = 1, Count = 3 }, null,
            new SummonBoxCountRequest { Id = 1, Type = 1, Count = int.MaxValue }, InvalidSituation),

        // Gifts
        Takes("UserPostChecker", new UserPostCheckerRequest(), null, new UserPostCheckerRequest { Uid = 5 }, GetUserinfoFailed),
        Takes("UserPostList", new UserPostListRequest { Country = "DE" }),
        Takes("UserPostRead",
            async client => new UserPostReadRequest { Id = (await client.Ask<UserPostListResponse>(new UserPostListRequest())).UserPostLists[0].Id },
            null, new UserPostReadRequest { Id = 99 }, SetUserpostFailed),
        Takes("UserPostReadRepeat", new UserPostReadRepeatRequest(), null, new UserPostReadRepeatRequest { Ids = { 1 } }, SetUserpostFailed),
        Takes("UserGuideMission", new UserGuideMissionRequest { Step = 1 }, null, new UserGuideMissionRequest { Step = 99 }, InvalidSituation),
        Takes("Attendance", new AttendanceRequest { Id = 1 }, null, new AttendanceRequest { Id = 2 }, AlreadyAttended),
        Takes("FreeJewel", new FreeJewelRequest { Flag = 1 }, null, new FreeJewelRequest { Flag = 1, AddCount = 50 }, ExceedCountFreeJewel),
        Takes("FirstPurchaseBonus", new FirstPurchaseBonusRequest()),
        Takes("PlatformRewardChecker", new PlatformRewardCheckerRequest()),
        Takes("PlatformReward", new PlatformRewardRequest(),
            after: client => client.Ask<AuthResponse>(Link(AuthPlatform.Google, "h"), "AddAuthInfo")),
        Takes("CouponCheckType", new CouponCheckTypeRequest { Code = "FOX" }, null, new CouponCheckTypeRequest { Code = "OLD" }, InvalidCouponDate),
        Takes("CouponReward", new CouponRewardRequest { Code = "FOX" }, AlreadyCouponRewarded, new CouponRewardRequest { Code = "CAT" },
            InvalidCoupon),
        Takes("KWYCouponReward", new KWYCouponRewardRequest { Code = "OWL" }, AlreadyCouponRewarded, new KWYCouponRewardRequest { Code = "FOX" },
            InvalidCoupon),
        Takes("QuestDaily", new QuestDailyRequest { Ids = { 10101, 10102 } }, null, new QuestDailyRequest { Ids = { 10101, 99901 } },
            InvalidSituation),
        Takes("QuestDailyProgress", new QuestDailyProgressRequest { Ids = { 10101 } }, null, new QuestDailyProgressRequest { Ids = { 10103 } },
            InvalidSituation),
        Takes("QuestRepeat", new QuestRepeatRequest { Ids = { 40101 }, Point = 25 }, null, new QuestRepeatRequest { Ids = { 10101 }, Point = 25 },
            InvalidSituation),
        Takes("QuestRepeatV2", new QuestRepeatV2Request { Ids = { 40101 }, Points = { 25 } }, null, new QuestRepeatV2Request { Ids = { 40101 } },
            InvalidSituation),

        // Progress
        Takes("ClearStage", new ClearStageRequest { Id = 5 }, null, new ClearStageRequest { Id = -5 }, InvalidSituation),
        Takes("ClearStageDaily", new ClearStageDailyRequest { Id = 1 }, null, new ClearStageDailyRequest { Id = 0 }, InvalidSituation),
        Takes("ClearDungeon", new ClearDungeonRequest { Id = 1, SweepCount = 3 }, null, new ClearDungeonRequest { Id = 1, SweepCount = 1000 },
            OutOfSweepCount),
        Takes("ClearTower", new ClearTowerRequest { Id = 8001 }, null, new ClearTowerRequest { Id = 1 }, InvalidSituation),
        Takes("ClearStageCheck", new ClearStageCheckRequest { StageType = "DUNGEON_TRIAL_TOWER" }),
        Takes("ClearDungeonNecklace", new ClearDungeonNecklaceRequest { Level = 1, SweepCount = 1 }, null,
            new ClearDungeonNecklaceRequest { Level = 9, SweepCount = 1 }, InvalidSituation),
        Takes("SkillReset", new SkillResetRequest()),
        Takes("ResetStatus", new ResetStatusRequest { Flag = 1 }, null, new ResetStatusRequest { Flag = 3 }, InvalidSituation),
        Takes("TrainReduce", new TrainReduceRequest { Sec = 61 }, null, new TrainReduceRequest { Sec = 1_000_000 }, NotEnoughJewel),
        Takes("MeditationReward", new MeditationRewardRequest { Count = 2 }, null, new MeditationRewardRequest { Count = -2 }, InvalidSituation),
        Takes("CardDecompose", new CardDecomposeRequest { Items = { new ComposeItems { Cid = 1, Id = 60001, Level = 3 } } }, null,
            new CardDecomposeRequest { Items = { new ComposeItems { Id = 60001, Level = 999 } } }, InvalidSituation),
        Takes("AchieveFoxGrade", new AchieveFoxGradeRequest { Id = 1 }, AlreadyFoxGradeRewarded, new AchieveFoxGradeRequest { Id = 9 },
            InvalidSituation),
        Refuses("EnhanceItem", new EnhanceItemRequest(), NotEnoughEnhanceMaterial),
        Takes("EVTSummerMinigame", new EVTSummerMinigameRequest { Id = 1 }, InvalidSituation, new EVTSummerMinigameRequest { Id = 9 }, InvalidSituation,
            client => client.Save("Event", RepeatTests.Board)),
        Takes("EVTSummerExchange", new EVTSummerExchangeRequest { Id = 1 }, null, new EVTSummerExchangeRequest { Id = 9 }, InvalidSituation),
        Takes("EVTSummerClose", new EVTSummerCloseRequest()),

        // Contests
        Takes("RankList", new RankListRequest { Type = "stage", Limit = 99 }, null, new RankListRequest { Type = "wealth" }, InvalidSituation),
        Takes("BossRaidInfo", new BossRaidInfoRequest()),
        Takes("BossRaidRank", new BossRaidRankListRequest { Type = 2 }),
        Takes("BossRaidBattleEnd", Raid(5000), null, Raid(10001), InvalidSituation),
        Takes("BossRaidBattleEndSweep", new BossRaidBattleEndSweepRequest { Point = 1500, SweepCount = 2 }, null,
            new BossRaidBattleEndSweepRequest { Point = 1501, SweepCount = 2 }, InvalidSituation,
            client => client.Ask<BossRaidBattleEndResponse>(Raid(5000))),
        Takes("BossRaidRankRewardCheck", new BossRaidRankRewardCheckRequest()),
        Refuses("BossRaidRankReward", new BossRaidRankRewardRequest(), BossRaidRankNoRewardToReceive),
        Takes("BossRaidShop", new BossRaidShopRequest { Id = 1 }, InvalidSituation, new BossRaidShopRequest { Id = 9 }, InvalidSituation),
        Takes("LeagueInfo", new LeagueInfoRequest()),
        Takes("LeagueCheckResult", new LeagueCheckResultRequest()),
        Refuses("LeagueResult", new LeagueResultRequest(), NoLeagueHistory),
        Takes("LeagueJoin", new LeagueJoinRequest()),
        Takes("LeagueBattleStart", new LeagueBattleStartRequest { Id = 1, Type = BattleStartType.BattleStartPaid }, null, after: Join),
        Takes("LeagueBattleEnd", new LeagueBattleEndRequest { Id = 1, Type = BattleEndType.BattleEndWin }, null,
            new LeagueBattleEndRequest { Id = 99 }, InvalidSituation, Join),
        Takes("LeagueShopReset", new LeagueShopResetRequest { Count = 0 }, null, new LeagueShopResetRequest { Count = -1 }, InvalidSituation),

        // Guilds: the game service
        Takes("GuildCreated", new GuildCreatedRequest(), after: Found),
        Takes("GuildAttendance", new GuildAttendanceRequest(), AlreadyAttended, after: Found),
        Takes("GuildAttendanceList", new GuildAttendanceListRequest()),
        Takes("GuildShop", new GuildShopRequest { Id = 1 }, null, new GuildShopRequest { Id = 1 }, InvalidSituation),
        Takes("GuildRaidInfo", new GuildRaidInfoRequest(), after: Found),
        Takes("GuildRaidBattleEnd", new GuildRaidBattleEndRequest { BossLevel = 3 }, null, new GuildRaidBattleEndRequest { BossLevel = 99 },
            InvalidSituation, Found),
        Takes("GuildRaidReward", new GuildRaidRewardRequest { Levels = { 1, 2 } }, null, new GuildRaidRewardRequest { Levels = { 4 } },
            GuildRankNoRewardLackScore, async client =>
        {
            await Found(client);
            await client.Ask<GuildRaidBattleEndResponse>(new GuildRaidBattleEndRequest { BossLevel = 3 });
        }),
        Takes("GuildRaidRank", new GuildRaidRankListRequest { Type = 1 }, after: Found),
        Takes("GuildRankSearch", new GuildRankSearchRequest { GuildName = "Night Ferry" }, after: Found),
        Takes("GuildRaidRankByGuildId", new GuilRaidRankByGuildIdRequest { GuildId = 1 }),
        Takes("GuildRaidRankRewardCheck", new GuildRaidRankRewardCheckRequest()),
        Refuses("GuildRaidRankReward", new GuildRaidRankRewardRequest(), GuildRankNoRewardToReceive),

        // Guilds: their own service
        Takes("CreateGuild", NewGuild(), CreateAlreadyHaveGuild),
        Takes("GetGuildList", new GuildListRequest { GuildListOptions = GuildListOptions.RandomJoinable, Count = 20, Value = 150 },
            null, new GuildListRequest { Count = 20 }, ReadUnknownListOption),
        Takes("GetGuildInfo", new GuildInfoRequest { GuildId = Guild }),
        Takes("GetGuildInfoByUid", new GuildInfoByUidRequest()),
        Takes("SearchGuild", new GuildSearchRequest { GuildId = 0, GuildName = "night ferry" }),
        Takes("GetApplicationList", new GuildApplicationRequest(), null, new GuildApplicationRequest { GuildId = Guild }, CommonNotGuildMember, Found),
        Takes("GetMemberApplicationList", new GuildGetMemberApplicationRequest()),
        Takes("GetMemberMetadata", async client => new GuildGetMemberMetadataRequest { TargetUid = await Bot(client) }, null,
            new GuildGetMemberMetadataRequest { TargetUid = 5 }, CommonNotGuildMember),
        Takes("RequestJoin", new GuildJoinRequest { GuildId = Guild }, UpdateAlreadyHaveGuild),
        Takes("AcceptJoin", async client => new GuildAcceptJoinRequest { ApplicationId = await Application(client) }, ReadNotExistPendingApplication),
        Takes("RejectJoin", async client => new GuildRejectJoinRequest { ApplicationId = await Application(client) }, ReadNotExistPendingApplication),
        Takes("CancelApplication", async client =>
        {
            await client.Ask<GuildJoinResponse>(new GuildJoinRequest { GuildId = GuildByInvitation });
            var own = await client.Ask<GuildGetMemberApplicationResponse>(new GuildGetMemberApplicationRequest());
            return new GuildCancelApplicationRequest { ApplicationId = own.GuildApplicationInfos.Single().GuildApplication.ApplicationId };
        }, ReadNotExistCancellingApplication),
        Takes("ChangeMaster", async client =>
            new GuildChangeMasterRequest { AssignMasterMethod = AssignMasterMethod.SpecificUser, TargetUid = await Bot(client) },
            CommonPermissionDenied),
        Takes("ElevateUser", async client => new GuildElevateUserRequest { TargetUid = await Bot(client), TargetRole = GuildMemberRole.Admin },
            null, new GuildElevateUserRequest { TargetUid = 5 }, UpdateNotExistUser),
        Takes("RelegateUser", async client =>
            new GuildRelegateMasterRequest { TargetUid = await Bot(client), TargetRole = GuildMemberRole.Member },
            null, new GuildRelegateMasterRequest { TargetUid = 5 }, UpdateNotExistUser),
        Takes("UpdateGuildInfo", new GuildUpdateRequest { Guild = new Guild { Name = "Renamed", JoinType = GuildJoinType.Auto } }, null,
            new GuildUpdateRequest { Guild = new Guild { Name = "Night Ferry", JoinType = GuildJoinType.Auto } }, UpdateAlreadyExistName, Found),
        Takes("UpdateMemberMetadata", new GuildUpdateMemberMetadataRequest { MemberMetadata = "{}" }, null,
            new GuildUpdateMemberMetadataRequest { MemberMetadata = new string('x', 5000) }, CommonInvalidArgument, Found),
        Takes("KickUser", async client => new GuildKickRequest { TargetUid = await Bot(client) }, UpdateNotExistUser),
        Takes("LeaveGuild", new GuildLeaveRequest(), CommonNotGuildMember,
            after: client => client.Ask<GuildJoinResponse>(new GuildJoinRequest { GuildId = Guild })),
        Takes("DeleteGuild", new GuildDeleteRequest(), CommonNotGuildMember, after: Found),
    ];

    [Fact]
    public async Task Every_method_answers()
    {
        var wrong = new List<string>();
        foreach (var method in TestClient.Methods)
        {
            if (cases.SingleOrDefault(test => test.Method == method.Name) is not { } test)
            {
                wrong.Add($"{method.Name} has no case.");
                continue;
            }
            using var client = await Login();
            await client.GetRich();

            var good = await test.Good(client);
            client.RequestId = "first";
            var reply = await Expect("first", test.First, good);
            // The list of guilds is drawn anew each time.
            if (!open.Contains(method.Name) && method.Name != "GetGuildList" && !reply.Equals(await Expect("repeated", test.First, good)))
                wrong.Add($"{method.Name} gives another reply when its request is repeated.");
            client.RequestId = null;
            await Expect("again", test.Again, good);
            if (test.Bad is not null)
            {
                var before = await client.Balances();
                await Expect("bad", test.Refusal, test.Bad);
                if (!before.Equals(await client.Balances())) wrong.Add($"{method.Name} books although it refuses.");
            }

            if (open.Contains(method.Name)) continue;
            int stranger = method.Service.Name == "GuildService" ? (int)CommonPermissionDenied : (int)GetUserinfoFailed;
            await Expect("another's uid", stranger, good, new CommonRequestParam { Uid = client.Uid + 1 });
            client.Token = client.Token![..^2] + "*!";
            await Expect("forged login", (int)UniversalResponseCode.FailJwtVerify, good);
            client.Token = null;
            await Expect("no login", (int)UniversalResponseCode.FailJwtVerify, good);

            async Task<IMessage> Expect(string call, int status, IMessage request, CommonRequestParam? named = null)
            {
                var answer = await client.Call(method, request, named);
                if (answer.Status != status) wrong.Add($"{method.Name}, {call}: {answer.Status} in place of {status}");
                return answer.Reply;
            }
        }
        Assert.Empty(wrong);
    }

    [Theory]
    [InlineData("thornvalecrest.GameService", "UserDataSave", 7, (int)InvalidSituation)]
    [InlineData("thornvalecrest.GameService", "UserDataSave", 2_000_000, (int)InvalidSituation)]
    [InlineData("thornvalecrest.GameService", "UserDataSave", 20_000_000, (int)InvalidSituation)]
    [InlineData("thornvalecrest.GameService", "Nothing", 0, (int)InvalidSituation)]
    [InlineData("tech.GuildService", "CreateGuild", 7, (int)CommonInvalidArgument)]
    public async Task What_no_method_can_read_is_refused_like_anything_else(string service, string method, int length, int refusal)
    {
        using var client = await Login();
        var reply = UserDataSaveResponse.Parser.ParseFrom(await client.Send($"com.quillfen.{service}", method,
            [.. Enumerable.Repeat((byte)0xFF, length)]));
        Assert.Equal(refusal, reply.CommonResponseData.StatusCode);
    }

    [Theory, InlineData("999", "{}"), InlineData("stage", "{}"), InlineData("Stage", "null"), InlineData("Stage", "[1]")]
    public async Task A_save_that_no_client_could_read_again_is_refused(string category, string document)
    {
        using var client = await Login();
        string good = JourneyTests.Pack("{}");
        await client.Ask<UserDataSaveResponse>(Save("Stage", good));
        Assert.Equal((int)SetUserdataFailed, await client.StatusOf(Save(category, JourneyTests.Pack(document))));
        Assert.Equal(good, (await client.Ask<UserDataLoadResponse>(new UserDataLoadRequest { Categories = { "Stage" } })).UserDataInfos.Single().Data);
    }

    /// <summary>Two of the seeded bot guilds.</summary>
    const int Guild = 1, GuildByInvitation = 4;

    static AuthRequest Link(AuthPlatform platform, string id) =>
        new() { PlatformAuthInfo = new PlatformAuthInfo { AuthPlatform = platform, AuthId = id } };

    static UserDataSaveRequest Save(string category, string data) =>
        new() { UserDataInfos = { new UserDataInfo { Category = category, Data = data } } };

    static BossRaidBattleEndRequest Raid(int damage) => new() { Difficulty = 1, Strength = damage, Time = 0 };

    static GuildCreateRequest NewGuild(GuildJoinType type = GuildJoinType.Auto) => new() { Name = Guid.NewGuid().ToString()[..8], JoinType = type };

    static Task Join(TestClient client) => client.Ask<LeagueJoinResponse>(new LeagueJoinRequest());

    static Task Found(TestClient client) => client.Ask<GuildCreateResponse>(NewGuild());

    /// <summary>Founds a guild and returns the uid of a bot that joined.</summary>
    static async Task<int> Bot(TestClient client)
    {
        await Found(client);
        return (await client.Ask<GuildInfoByUidResponse>(new GuildInfoByUidRequest())).GuildInfo.GuildMembers
            .First(member => member.Uid != client.Uid).Uid;
    }

    /// <summary>Founds a guild and returns the id of a bot's application.</summary>
    static async Task<int> Application(TestClient client)
    {
        await client.Ask<GuildCreateResponse>(NewGuild(GuildJoinType.Invite));
        return (await client.Ask<GuildApplicationResponse>(new GuildApplicationRequest())).GuildApplications.First().ApplicationId;
    }
}
