/*
 * Finds gaps between the server's rules and the shipped tables, which tests with made-up content
 * would miss. PrepareContent points the server at the content folder of the repository. The tests
 * then read those tables themselves, derive requests from their rows and compare the answers with
 * them. The clock is moved to reach later events, which takes a new login or, for the end of the
 * calendar, a restart.
 */
using Thornvale.GameData.Tables;

namespace Thornvale.Server.Tests;

/// <summary>Runs the server with the real content.</summary>
public class ContentTests : ServerTest
{
    private protected override string PrepareContent(string folder)
    {
        // Climbs from the folder of the test binaries to the one that has the solution file, and
        // ignores the folder it is given. If no parent has that file, top becomes null and the
        // loop throws.
        var top = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(top!.FullName, "ThornvaleCrest.slnx"))) top = top.Parent;
        return Path.Combine(top.FullName, "content");
    }

    [Fact]
    public async Task Every_draw_has_a_box_and_every_contest_an_opponent()
    {
        var tables = SpecTables.Read(TableFolder.Join(Path.Combine(ContentFolder, "tables")));
        using var client = await Login();

        // Card stones and raid coins take longer to earn.
        foreach (var cost in tables.SpecSummonCost.All.Where(row => row.type is not (eSummonType.MONSTER_CARD or eSummonType.RING)))
        {
            // Pays for the draw in advance, in the amount of the row and in ten tickets, so that
            // either kind of price can be met.
            await client.Earn((int)cost.consume_item_count);
            await client.Ask<UserCostumeTicketEarnedResponse>(new UserCostumeTicketEarnedRequest { ItemAmount = 10 });
            var drawn = (await client.Ask<SummonResponse>(new SummonRequest { Id = cost.id, SummonData = JourneyTests.Pack("{}") })).Items;
            Assert.Equal(cost.draw_count, drawn.Count);
            // An id without a row in SpecItem would be a reward that the tables cannot describe.
            Assert.All(drawn, item => Assert.NotNull(tables.SpecItem.Get(item)));
        }
        foreach (var season in tables.SpecSeasonPass.All)
            Assert.Single((await client.Ask<SummonBoxResponse>(new SummonBoxRequest { Id = season.id, Type = 2 })).Items);
        foreach (var level in tables.SpecDispatchLevel.All)
            await client.Ask<SummonBoxResponse>(new SummonBoxCountRequest { Id = level.id, Count = 1 });
        // Rows may share a level, and one sweep for each level is enough.
        foreach (int level in tables.SpecNecklaceReward.All.Select(row => row.level).Distinct())
        {
            var drawn = await client.Ask<ClearDungeonNecklaceResponse>(new ClearDungeonNecklaceRequest { Level = level, SweepCount = 1 });
            Assert.NotEmpty(drawn.Rewards);
        }

        // The guild raid is asked about by a player who has a guild, so one is founded first.
        await client.FoundGuild();
        Assert.NotNull(tables.SpecBossRaidBoss.Get((await client.Ask<BossRaidInfoResponse>(new BossRaidInfoRequest())).RaidInfo.RaidBossId));
        Assert.NotNull(tables.SpecGuildRaidBoss.Get((await client.Ask<GuildRaidInfoResponse>(new GuildRaidInfoRequest())).RaidInfo.RaidBossId));
        var league = (await client.Ask<LeagueInfoResponse>(new LeagueInfoRequest())).LeagueInfo;
        Assert.NotNull(tables.SpecMartialArtsShopSeason.Get(league.LeagueId));
        Assert.NotNull(tables.SpecMartialArtsTier.Get(league.LeagueType));
    }

    [Fact]
    public async Task The_first_costumes_that_a_save_counts_are_chosen()
    {
        var tables = SpecTables.Read(TableFolder.Join(Path.Combine(ContentFolder, "tables")));
        int cost = tables.SpecSummonCost.All.First(row => row.type == eSummonType.COSTUME_NORMAL && row.draw_count == 5).id;
        using var client = await Login();
        await client.Ask<UserCostumeTicketEarnedResponse>(new UserCostumeTicketEarnedRequest { ItemAmount = 10 });

        var drawn = (await client.Ask<SummonResponse>(new SummonRequest { Id = cost, SummonData = JourneyTests.Pack("{}") })).Items;

        Assert.Equal([54501, 54101, 54401, 54601, 54201], drawn);

        string saved = JourneyTests.Pack("""{"Summons":[{"Type":"COSTUME_NORMAL","AccSummonCount":2}]}""");
        // The save claims two draws, although five were made above. The next draw therefore starts
        // at the third costume of the fixed order, 54401, and goes on past the five seen before to
        // 54301: the count comes from the save.
        drawn = (await client.Ask<SummonResponse>(new SummonRequest { Id = cost, SummonData = saved })).Items;
        Assert.Equal([54401, 54601, 54201, 54301], drawn.Take(4));
    }

    [Theory, InlineData(ePassType.EVENT_SUMMER, true), InlineData(ePassType.DREAM, true), InlineData(ePassType.LEVEL, false)]
    public async Task A_step_of_an_event_s_pass_pays_again_in_the_next_event(ePassType type, bool paysAgain)
    {
        var tables = SpecTables.Read(TableFolder.Join(Path.Combine(ContentFolder, "tables")));
        // The "or" belongs to the pattern, so the pass type is required for both rewards. The
        // reward has to be a currency, because the test recognises a payment by a changed
        // HardCurrency.
        var step = tables.SpecPass.All
            .First(row => row.pass_type == type && row.paid_reward_id is (int)eCurrencyType.GEM or (int)eCurrencyType.COSTUME_SUMMON_TICKET);
        var claim = new ShopPassRequest { PassId = step.pass_id, GroupId = step.group_id, Level = step.level, Flag = SPRType.Paid };
        using var client = await Login();
        var first = (await client.Ask<ShopPassResponse>(claim)).HardCurrency;
        // Claiming the same step again within the event succeeds but leaves the balance as it was.
        Assert.Equal(first, (await client.Ask<ShopPassResponse>(claim)).HardCurrency);

        // After 28 days the two event passes are expected to be in a new round, while the level
        // pass has none and must not pay again.
        Clock.Now = Clock.Now.AddDays(28);
        await client.Login();
        Assert.Equal(paysAgain, !first.Equals((await client.Ask<ShopPassResponse>(claim)).HardCurrency));
    }

    [Theory, InlineData(1, 0), InlineData(40, 300), InlineData(900, 0)]
    public async Task Bots_stay_within_sight_of_the_player(int stage, int days)
    {
        using var client = await Login();
        await client.Save("Stage", JourneyTests.Pack($$"""{"BestStage":{{stage}}}"""));
        Clock.Now = Clock.Now.AddDays(days);
        await client.Login();

        var rows = (await client.Ask<RankListResponse>(new RankListRequest { Type = "stage", Limit = 100 })).RankLists;

        // The allowed distance grows with the stage, in whole numbers: 3 for stage 1, 13 for stage
        // 40 and 228 for stage 900. At stage 40 a bot from 27 to 53 will do, even after 300 days
        // in which the player stood still.
        Assert.Contains(rows, row => row.Uid != client.Uid && Math.Abs(row.Stage - stage) <= 3 + stage / 4);
    }

    [Fact]
    public async Task The_size_limits_allow_claiming_every_pass_step_at_once()
    {
        // Doubles the rows, once for the basic and once for the paid reward, to build the largest
        // claim that names each step once.
        var steps = SpecTables.Read(TableFolder.Join(Path.Combine(ContentFolder, "tables"))).SpecPass.All.SelectMany(
            _ => (SPRType[])[SPRType.Basic, SPRType.Paid],
            (row, flag) => new PassInfos { PassId = row.pass_id, GroupId = row.group_id, Level = row.level, Flag = flag });
        using var client = await Login();

        // The reply is not examined, since it is enough that a request of this size is answered.
        await client.Ask<ShopPassRepeatResponse>(new ShopPassRepeatRequest { PassInfos = { steps } });
    }

    [Fact]
    public async Task Events_go_on_when_the_calendar_is_over()
    {
        await Stop();
        // The clock is set while the server is down, so that it starts up in a year past the
        // planned events.
        Clock.Now = new DateTimeOffset(2041, 3, 5, 12, 0, 0, TimeSpan.Zero);
        await Start(checksTables: true);
        using var client = new TestClient(Address);

        // Reads the tables that the server hands out and not those in the folder, because the
        // schedule that players receive is what counts.
        var tables = SpecTables.Read(JourneyTests.Unpack((await client.Ask<SpecDataResponse>(new SpecDataRequest(), "GetSpecData")).Data));

        var now = Clock.Now.UtcDateTime;
        var running = tables.SpecEventSchedule.All.Where(row => row.startDateTimeToUTCDateTime <= now && now <= row.finalEndDateTimeToUTCDateTime)
            .Select(row => row.type);
        // The summer event is left out of the comparison, so it may be running or not. The other
        // two must be, in this order.
        Assert.Equal([eGameEventType.SEASON_PASS, eGameEventType.DREAM], running.Where(type => type != eGameEventType.SEASON_EVENT_SUMMER));
    }
}
