/*
 * Plays guild life through the server's requests: joining, applying, roles, kicks, founding and
 * the weekly guild raid. Players meet bots, who own the guilds with low ids and fill up new ones.
 * Fight, Standing and Own wrap the requests that recur, and the raid tests compare standings
 * before and after a fight, because bots score too. Several tests move the Clock, also backwards,
 * and some restart the server to see whether its stored state copes. One looks into the database
 * file itself.
 */
using Microsoft.Data.Sqlite;

namespace Thornvale.Server.Tests;

public class GuildTests : ServerTest
{
    [Fact]
    public async Task A_player_joins_at_once_and_fights_for_the_guild()
    {
        using var client = await Login();
        // The value of 150 is held against the minimum that a guild requires, as the check of the
        // offers shows.
        var request = new GuildListRequest { GuildListOptions = GuildListOptions.RandomJoinableWithoutApply, Count = 20, Value = 150 };
        var offers = (await client.Ask<GuildListResponse>(request)).Guilds;
        Assert.NotEmpty(offers);
        Assert.All(offers, guild => Assert.Equal(GuildJoinType.Auto, guild.JoinType));
        Assert.All(offers, guild => Assert.True(guild.MinimumRequiredValue <= 150 && guild.MemberCount < guild.MaxMemberCount));

        Assert.Equal(GuildJoinStatus.Accepted,
            (await client.Ask<GuildJoinResponse>(new GuildJoinRequest { GuildId = offers[0].GuildId, MemberMetadata = "{}" })).Status);
        var own = (await Own(client)).GuildInfo;
        Assert.Equal(own.Guild.MemberCount, own.GuildMembers.Count);
        Assert.Contains(own.GuildMembers, member => member.Uid == client.Uid && member.Role == GuildMemberRole.Member);

        var before = (await client.Ask<GuildRaidInfoResponse>(new GuildRaidInfoRequest())).RaidInfo;
        // A member who has not fought yet is listed all the same, with level 0.
        Assert.Equal(0, before.RankLists.Single(row => row.Uid == client.Uid).BossLevel);

        await client.Ask<GuildRaidBattleEndResponse>(new GuildRaidBattleEndRequest { BossLevel = 3 });
        await client.Ask<GuildRaidRewardResponse>(new GuildRaidRewardRequest { Levels = { 1, 3 } });
        // The same levels are claimed twice on purpose. The balance of 20 at the end shows that
        // they were paid once.
        await client.Ask<GuildRaidRewardResponse>(new GuildRaidRewardRequest { Levels = { 1, 3 } });
        var raid = (await client.Ask<GuildRaidInfoResponse>(new GuildRaidInfoRequest())).RaidInfo;
        var fighter = raid.RankLists.Single(row => row.Uid == client.Uid);
        // A level is worth ten points: 3 gives 30 here, and 8 gives 80 and 10 gives 100 in other
        // tests.
        Assert.Equal(new { BossLevel = 3, Score = 30 }, new { fighter.BossLevel, fighter.Score });
        // The ranking covers the whole guild, with nobody missing and nobody listed twice.
        Assert.Equal(own.GuildMembers.Select(member => member.Uid).Order(), raid.RankLists.Select(row => row.Uid).Order());
        Assert.Equal([1, 3], raid.RewardedLevels);
        Assert.Equal(20, (await client.Balances()).Jewel);
    }

    [Fact]
    public async Task Points_stay_with_the_guild_they_were_won_for_and_its_final_rank_with_its_members()
    {
        using var loyal = await Login();
        using var best = await Login();
        foreach (var client in (TestClient[])[loyal, best]) await client.Ask<GuildJoinResponse>(new GuildJoinRequest { GuildId = 1 });
        await Fight(best, level: 8);
        // Remembers the score of the whole guild and not just the 80 points of this player, as the
        // other members count too.
        int points = (await Standing(loyal, season: 1)).Score;

        await MoveTo(2);
        int others = (await Standing(best, season: 1)).Score;
        await Fight(best, level: 9);
        // Level 9 is worth 90 points, but 80 of them were already won for guild 1. The new guild
        // therefore gains 10, and the old one keeps what it had.
        Assert.Equal((points, others + 10), ((await Standing(loyal, season: 1)).Score, (await Standing(best, season: 1)).Score));

        await MoveTo(1);
        await Fight(best, level: 10);
        // Back in guild 1, level 10 adds the next 10 points there and takes nothing from guild 2.
        Assert.Equal(points + 10, (await Standing(loyal, season: 1)).Score);

        Clock.Now = Clock.Now.AddDays(7);
        foreach (var client in (TestClient[])[loyal, best]) await client.Login();
        var final = await Standing(loyal, season: 2);
        // Leaves after the season has ended but before the reward is collected. The reward must
        // still follow the guild that the player belonged to at the end.
        await MoveTo(2);

        foreach (var client in (TestClient[])[loyal, best])
            Assert.Equal(final, (await client.Ask<GuildRaidRankRewardResponse>(new GuildRaidRankRewardRequest())).MyRank);

        async Task MoveTo(int guild)
        {
            await best.Ask<GuildLeaveResponse>(new GuildLeaveRequest());
            await best.Ask<GuildJoinResponse>(new GuildJoinRequest { GuildId = guild });
        }
    }

    /// <summary>
    /// Covers a clock that was one week ahead, with and without a restart, and one that was a year
    /// ahead.
    /// </summary>
    [Theory, InlineData(1, false), InlineData(1, true), InlineData(52, true)]
    public async Task A_season_that_ended_early_by_a_wrong_clock_goes_on(int weeksAhead, bool restarts)
    {
        using var before = await Login("player");
        await before.Ask<GuildJoinResponse>(new GuildJoinRequest { GuildId = 1 });
        int early = await ScoreAfterTheSeason(before);
        // Together with the week inside ScoreAfterTheSeason this makes weeksAhead weeks, which are
        // taken back in one step below. For 52 that is 7 + 357 days forward and 364 back.
        Clock.Now = Clock.Now.AddDays(7 * (weeksAhead - 1));
        await before.Login();

        Clock.Now = Clock.Now.AddDays(-7 * weeksAhead);
        if (restarts)
        {
            await Stop();
            await Start();
        }
        using var client = await Login("player");
        // With the clock put right the season is running again, so the reward that the wrong clock
        // had made due must be gone.
        Assert.Equal((int)GameErrorCodes.GuildRankNoRewardToReceive, await client.StatusOf(new GuildRaidRankRewardRequest()));
        await Fight(client, level: 10);
        // The player did not fight the first time. The second end of the season must count the 100
        // points of level 10 on top of the former score, which shows that the early end did not
        // freeze it.
        Assert.Equal(early + 100, await ScoreAfterTheSeason(client));

        // Lets a week pass, renews the login and reads the score of the season that has just
        // ended.
        async Task<int> ScoreAfterTheSeason(TestClient client)
        {
            Clock.Now = Clock.Now.AddDays(7);
            await client.Login();
            return (await Standing(client, season: 2)).Score;
        }
    }

    [Fact]
    public async Task The_reward_of_a_season_waits_for_a_player_who_stays_away()
    {
        using var client = await Login();
        await client.FoundGuild();
        await Fight(client, level: 8);
        // Three weeks take the clock over more than one end of a season, and the reward of the one
        // that was played must still be there.
        Clock.Now = Clock.Now.AddDays(21);
        await client.Login();

        // The 80 points are those of level 8, and a second claim finds nothing left.
        Assert.Equal(80, (await client.Ask<GuildRaidRankRewardResponse>(new GuildRaidRankRewardRequest())).MyRank.Score);
        Assert.Equal((int)GameErrorCodes.GuildRankNoRewardToReceive, await client.StatusOf(new GuildRaidRankRewardRequest()));
    }

    [Fact]
    public async Task A_full_guild_refuses_another_member()
    {
        using var master = await Login();
        using var second = await Login();
        using var third = await Login();
        // Founding costs jewels, and a new player does not have enough of them.
        await master.Earn(1000);
        var request = new GuildCreateRequest { Name = "Wrens", JoinType = GuildJoinType.Auto, MaxMemberCount = 2 };
        int guild = (await master.Ask<GuildCreateResponse>(request)).GuildInfo.Guild.GuildId;

        await second.Ask<GuildJoinResponse>(new GuildJoinRequest { GuildId = guild });
        // The founder and the second player fill both places.
        Assert.Equal((int)GuildErrorCode.UpdateFullMember, await third.StatusOf(new GuildJoinRequest { GuildId = guild }));
    }

    [Fact]
    public async Task A_kick_is_reported_until_the_player_has_a_guild_again()
    {
        using var master = await Login();
        using var member = await Login();
        int guild = (await master.FoundGuild(GuildJoinType.Invite)).GuildId;
        // A guild on invitation does not admit at once: the request stays pending until the master
        // accepts it by the id of the application.
        Assert.Equal(GuildJoinStatus.Pending, (await member.Ask<GuildJoinResponse>(new GuildJoinRequest { GuildId = guild })).Status);
        var application = (await master.Ask<GuildApplicationResponse>(new GuildApplicationRequest())).GuildApplications
            .Single(one => one.Uid == member.Uid);
        await master.Ask<GuildAcceptJoinResponse>(new GuildAcceptJoinRequest { ApplicationId = application.ApplicationId });

        // An ordinary member may neither kick nor see the applications.
        Assert.Equal((int)GuildErrorCode.CommonPermissionDenied, await member.StatusOf(new GuildKickRequest { TargetUid = master.Uid }));
        Assert.Equal((int)GuildErrorCode.CommonPermissionDenied, await member.StatusOf(new GuildApplicationRequest()));
        await master.Ask<GuildKickResponse>(new GuildKickRequest { TargetUid = member.Uid });
        var news = await Own(member);
        Assert.Null(news.GuildInfo);
        // The player learns of the kick from this entry, and it goes away as soon as another guild
        // is joined.
        Assert.Equal((GuildLeaveStatus.Kick, guild), news.GuildLeaveInfos.Select(leave => (leave.Status, leave.GuildId)).Single());

        await member.Ask<GuildJoinResponse>(new GuildJoinRequest { GuildId = 1 });
        Assert.Empty((await Own(member)).GuildLeaveInfos);
    }

    /// <param name="daysAhead">The clock's error from the first start until the next one.</param>
    [Theory, InlineData(0), InlineData(1), InlineData(365)]
    public async Task Bots_answer_an_application_and_come_to_a_new_guild(int daysAhead)
    {
        await Stop();
        // Removes the data of the start that preceded the test, so that this one is the first and
        // fills the new database under the wrong clock.
        Directory.Delete(DataFolder, recursive: true);
        Clock.Now = Clock.Now.AddDays(daysAhead);
        await Start();
        int first;
        using (var applicant = await Login("applicant"))
        using (var founder = await Login("founder"))
        {
            applicant.RequestId = "application";
            await applicant.Ask<GuildJoinResponse>(new GuildJoinRequest { GuildId = 4 });
            await founder.FoundGuild();
            // The application has been made but not answered yet. The size of the new guild is
            // noted, to be compared after the restart.
            Assert.Null((await Own(applicant)).GuildInfo);
            first = (await Own(founder)).GuildInfo.Guild.MemberCount;
        }

        await Stop();
        // The clock is put right while the server is down. Times stored by the first start can now
        // lie up to a year in the future.
        Clock.Now = Clock.Now.AddDays(-daysAhead);
        await Start();
        using var accepted = await Login("applicant");
        using var master = await Login("founder");
        // Six hours have to be enough for the answer and for three more members, whatever the
        // clock's earlier error. Waiting for the stored times to come round again would take a
        // year in the last case.
        Clock.Now = Clock.Now.AddHours(6);
        Assert.Equal(4, (await Own(accepted)).GuildInfo.Guild.GuildId);
        Assert.Equal(first + 3, (await Own(master)).GuildInfo.Guild.MemberCount);
        // The season must end within a week of the corrected time, and not a year later.
        Assert.InRange((await master.Ask<GuildRaidInfoResponse>(new GuildRaidInfoRequest())).RaidInfo.RemainSec, 1, 7 * 86_400);
    }

    [Fact]
    public async Task Elevation_only_raises_a_role_and_relegation_only_lowers_it()
    {
        using var master = await Login();
        await master.FoundGuild();
        // A new guild already has a bot as a member, who serves as the target here.
        int bot = (await Own(master)).GuildInfo.GuildMembers.First(member => member.Uid != master.Uid).Uid;
        await master.Ask<GuildElevateResponse>(new GuildElevateUserRequest { TargetUid = bot, TargetRole = GuildMemberRole.Admin });

        // The bot is Admin by now. Member lies below that and Submaster above it, so each request
        // would move the role against its own direction.
        Assert.Equal((int)GuildErrorCode.UpdateCannotRelegateAtElevation,
            await master.StatusOf(new GuildElevateUserRequest { TargetUid = bot, TargetRole = GuildMemberRole.Member }));
        Assert.Equal((int)GuildErrorCode.UpdateCannotElevateAtRelegation,
            await master.StatusOf(new GuildRelegateMasterRequest { TargetUid = bot, TargetRole = GuildMemberRole.Submaster }));
    }

    /// <summary>
    /// Puts the largest int once into the founder's save and once into the guild's requirement.
    /// </summary>
    [Theory, InlineData(int.MaxValue, 0), InlineData(1, int.MaxValue)]
    public async Task A_huge_stage_leaves_the_guild_readable(int saved, int required)
    {
        using var master = await Login();
        await master.Save("Stage", JourneyTests.Pack($$"""{"BestStage":{{saved}}}"""));
        await master.FoundGuild(required: required);

        // The founder and one bot are counted. What matters is that the guild can still be read.
        Assert.Equal(2, (await Own(master)).GuildInfo.GuildMembers.Count);
    }

    [Fact]
    public async Task A_guild_is_paid_for_by_its_founding_alone_and_only_once()
    {
        using var founder = await Login();
        Assert.Equal((int)GameErrorCodes.NotEnoughJewel, await founder.StatusOf(new GuildCreateRequest { Name = "Wrens", JoinType = GuildJoinType.Auto }));
        // The refused attempt must not leave a guild behind.
        Assert.Null((await Own(founder)).GuildInfo);

        await founder.FoundGuild();
        Assert.Equal(900, (await founder.Balances()).Jewel);
        // The request that follows the founding reports the same 900 jewels, so it does not charge
        // a second time.
        Assert.Equal(900, (await founder.Ask<GuildCreatedResponse>(new GuildCreatedRequest())).HardCurrency.Jewel);
    }

    [Fact]
    public async Task A_deleted_member_leaves_only_the_tombstone()
    {
        using var client = await Login();
        // The save and the guild give the player rows in more than the accounts table, or the
        // deletion would have little to remove.
        await client.Save("Stage", JourneyTests.Pack("{}"));
        await client.Ask<GuildJoinResponse>(new GuildJoinRequest { GuildId = 1 });
        await client.Ask<UnregisterResponse>(new UnregisterRequest());

        // Opens the file for reading while the server is running. Without pooling the connection
        // lets go of it when it is disposed.
        using var database = new SqliteConnection($"Data Source={Path.Combine(DataFolder, "server.db")};Mode=ReadOnly;Pooling=False");
        database.Open();
        // Asks the schema for the tables that have a uid column, so a table added later is checked
        // without a change here.
        var tables = Column(database, "SELECT name FROM sqlite_schema WHERE type = 'table' AND 'uid' IN (SELECT name FROM pragma_table_info(sqlite_schema.name))");
        Assert.Equal(["accounts"], tables.Where(table => Column(database, $"SELECT 1 FROM {table} WHERE uid = {client.Uid}").Count > 0));
    }

    /// <summary>
    /// Returns the first column of all rows as text. The check above merely counts them, so it
    /// selects a constant.
    /// </summary>
    static List<string> Column(SqliteConnection database, string query)
    {
        using var command = database.CreateCommand();
        command.CommandText = query;
        using var rows = command.ExecuteReader();
        List<string> values = [];
        while (rows.Read()) values.Add(rows.GetString(0));
        return values;
    }

    static Task Fight(TestClient client, int level) =>
        client.Ask<GuildRaidBattleEndResponse>(new GuildRaidBattleEndRequest { BossLevel = level });

    /// <param name="season">1 for the running season, 2 for the last one.</param>
    static async Task<MyRankInfo> Standing(TestClient client, int season) =>
        (await client.Ask<GuildRaidRankListResponse>(new GuildRaidRankListRequest { Type = season })).RankInfo.MyRank;

    static Task<GuildInfoByUidResponse> Own(TestClient client) => client.Ask<GuildInfoByUidResponse>(new GuildInfoByUidRequest());
}
