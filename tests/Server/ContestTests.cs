/*
 * Follows league and raid seasons across their ends, and the ranking of players among bots. The
 * tests start four and a half days before a season ends and move the shared Clock to cross that
 * border. Rest does so in whole days and renews the login, which has expired by then. Fight and
 * Raid play one round each, and League reads the state of the current season. A result has to be
 * collected before the next league can be joined.
 */
namespace Thornvale.Server.Tests;

public class ContestTests : ServerTest
{
    [Fact]
    public async Task A_league_season_ends_with_one_reward_and_leads_to_the_next()
    {
        using var client = await Login();
        var info = await League(client);
        Assert.False(info.Joined);
        Assert.Equal(2, info.LeagueType); // The lowest tier.
        Assert.Equal(4.5 * 24 * 3600, info.RemainSec); // Until Monday.

        await client.Ask<LeagueJoinResponse>(new LeagueJoinRequest());
        await Fight(client, isWon: true);
        // Without a start it pays nothing.
        await client.Ask<LeagueBattleEndResponse>(new LeagueBattleEndRequest { Id = 1, Type = BattleEndType.BattleEndWin });
        Assert.Equal(20, (await client.Balances()).MartialArtsCoin);

        info = await League(client);
        Assert.True(info.Joined);
        Assert.Equal(Enumerable.Range(1, 10), info.RankLists.Select(row => row.Rank));
        // The win above gave 100 points and 20 coins, and the second end of a battle added to
        // neither.
        Assert.Equal(100, info.RankLists.Single(row => row.Uid == client.Uid).Score);

        await Rest(client, days: 7);
        // Joining holds for one season. The new one cannot be entered until the reward of the old
        // one is collected, hence the refusal below.
        Assert.False((await League(client)).Joined);
        Assert.Equal((int)GameErrorCodes.RewardsToBeEarned, await client.StatusOf(new LeagueJoinRequest()));
        var result = (await client.Ask<LeagueResultResponse>(new LeagueResultRequest())).ResultData;
        // Updown is the change of the type number: 2 - 1 = 1. With 2 as the lowest tier, a smaller
        // number is a step up.
        Assert.Equal(new { Updown = -1, PrevLeagueType = 2, ResultLeagueType = 1 }, new { result.Updown, result.PrevLeagueType, result.ResultLeagueType });
        Assert.Equal(1000, (await client.Balances()).Jewel);

        // Collecting the result uses the reward up and opens the way to join again.
        Assert.False((await client.Ask<LeagueCheckResultResponse>(new LeagueCheckResultRequest())).Rewardable);
        await client.Ask<LeagueJoinResponse>(new LeagueJoinRequest());
        Assert.Equal(1, (await League(client)).LeagueType);

        // There the tenth is the last who stays.
        await Rest(client, days: 7);
        // The player did not fight in this season and is tenth, yet Updown is 0, so type 1 is
        // kept.
        result = (await client.Ask<LeagueResultResponse>(new LeagueResultRequest())).ResultData;
        Assert.Equal((10, 0), (result.Rank, result.Updown));
    }

    [Fact]
    public async Task A_boss_raid_pays_by_score_and_keeps_the_best()
    {
        using var client = await Login();
        var season = (await client.Ask<BossRaidInfoResponse>(new BossRaidInfoRequest())).RaidInfo;
        Assert.Equal((1, 1), (season.RaidId, season.RaidBossId));

        // Raid returns the score of the round just played, so the weaker second one gives 1010
        // although 1600 was reached before.
        Assert.Equal(1600, await Raid(client, damage: 10000, timeLeft: 5000));
        Assert.Equal(1010, await Raid(client, damage: 100, timeLeft: 0));
        // Both rounds pay coins, 20 for the first and 5 for the second, even though the second
        // does not improve the score.
        Assert.Equal(20 + 5, (await client.Balances()).RaidCoin);

        var ranking = (await client.Ask<BossRaidRankListResponse>(new BossRaidRankListRequest { Type = 1 })).RankInfo;
        Assert.Equal(1600, ranking.MyRank.Score);
        // OrderByDescending keeps the order of equal scores, so ties cannot make this comparison
        // fail.
        Assert.Equal(ranking.RankLists.OrderByDescending(row => row.Score), ranking.RankLists);
        Assert.Contains(ranking.RankLists, row => row.Uid == client.Uid && row.Rank == ranking.MyRank.Rank);

        await Rest(client, days: 7);
        season = (await client.Ask<BossRaidInfoResponse>(new BossRaidInfoRequest())).RaidInfo;
        // The following season has the next id and another boss, while the reward of the last one
        // is still waiting.
        Assert.Equal((2, 2), (season.RaidId, season.RaidBossId));
        Assert.True((await client.Ask<BossRaidRankRewardCheckResponse>(new BossRaidRankRewardCheckRequest())).Rewardable);
        Assert.Equal(77, (await client.Ask<BossRaidRankRewardResponse>(new BossRaidRankRewardRequest())).RewardRaidCoin);
        Assert.False((await client.Ask<BossRaidRankRewardCheckResponse>(new BossRaidRankRewardCheckRequest())).Rewardable);
    }

    /// <summary>
    /// The stage saved afterwards is once below and once above the 60 that the season was played
    /// with, so a rank computed anew from the save would show in either direction.
    /// </summary>
    [Theory, InlineData(1), InlineData(250)]
    public async Task Nothing_done_after_a_season_changes_its_ranks(int laterStage)
    {
        using var client = await Login();
        using var better = await Login();
        await client.Save("Stage", JourneyTests.Pack("""{"BestStage":60}"""));
        await client.Ask<LeagueJoinResponse>(new LeagueJoinRequest());
        for (int bout = 0; bout < 5; bout++) await Fight(client, isWon: true);
        await Raid(client, damage: 5000, timeLeft: 0);
        await Raid(better, damage: 10000, timeLeft: 5000);
        // Moves to the last second of the season and logs in there, so that the login is still
        // valid when the next step crosses the border.
        Clock.Now = Clock.Now.AddDays(4.5).AddSeconds(-1);
        await client.Login();
        int leagueRank = (await League(client)).RankLists.Single(row => row.Uid == client.Uid).Rank;
        Clock.Now = Clock.Now.AddSeconds(1);
        // Type 2 asks for the season that has just ended. Its rank is noted before anything is
        // changed.
        int raidRank = (await client.Ask<BossRaidRankListResponse>(new BossRaidRankListRequest { Type = 2 })).RankInfo.MyRank.Rank;

        await client.Save("Stage", JourneyTests.Pack($$"""{"BestStage":{{laterStage}}}"""));
        // The stronger player's login is days old and has to be renewed before the account can be
        // deleted. If the deletion took the player out of the finished ranking, the other would
        // move up by one.
        await better.Login();
        await better.Ask<UnregisterResponse>(new UnregisterRequest());

        Assert.Equal(raidRank, (await client.Ask<BossRaidRankRewardResponse>(new BossRaidRankRewardRequest())).MyRank.Rank);
        Assert.Equal(leagueRank, (await client.Ask<LeagueResultResponse>(new LeagueResultRequest())).ResultData.Rank);
    }

    [Fact]
    public async Task A_raid_is_swept_with_a_score_of_the_same_day()
    {
        // The point value is the score that the raid below reaches with 100 damage and no time
        // left.
        var sweep = new BossRaidBattleEndSweepRequest { Point = 1010, SweepCount = 1 };
        using var client = await Login();
        await Raid(client, damage: 100, timeLeft: 0);
        Assert.Equal(200, await client.StatusOf(sweep));

        // The tests start at noon, half a day before a midnight, so twelve hours lead into the
        // next day. The login is still valid.
        Clock.Now = Clock.Now.AddHours(12);
        Assert.Equal((int)GameErrorCodes.InvalidSituation, await client.StatusOf(sweep));
        // The score of the day before no longer counts here, and the refused sweep has not set one
        // either. Another raid makes sweeping possible again.
        Assert.Equal(0, (await client.Ask<BossRaidRankRewardCheckResponse>(new BossRaidRankRewardCheckRequest())).MyRank.Score);
        await Raid(client, damage: 100, timeLeft: 0);
        Assert.Equal(1010, (await client.Ask<BossRaidRankRewardCheckResponse>(new BossRaidRankRewardCheckRequest())).MyRank.Score);
        Assert.Equal(200, await client.StatusOf(sweep));
    }

    [Fact]
    public async Task Bots_get_on_while_a_player_rests()
    {
        using var client = await Login();
        await client.Save("Stage", JourneyTests.Pack("""{"BestStage":90}"""));
        var before = await client.Ask<RankListResponse>(new RankListRequest { Type = "stage", Limit = 99 });
        await Rest(client, days: 30);
        var after = await client.Ask<RankListResponse>(new RankListRequest { Type = "stage", Limit = 99 });

        Assert.InRange(before.MyRank.Rank, 2, 60);
        // A higher number is a worse rank: the player stood still for 30 days and was overtaken.
        Assert.True(after.MyRank.Rank > before.MyRank.Rank);
    }

    [Fact]
    public async Task A_strange_save_spoils_nobody_s_ranking()
    {
        using var odd = await Login();
        // The three saves hold a stage at the limit of int, a level beyond it, and equipment with
        // missing slots and a null.
        await odd.Save("Stage", JourneyTests.Pack("""{"BestStage":2147483647}"""));
        await odd.Save("Level", JourneyTests.Pack("""{"Level":99999999999}"""));
        await odd.Save("DungeonPreset", JourneyTests.Pack("""{"DefaultPresets":{"0":{"EquippedWeaponIds":[5],"EquippedCostumeIds":{"1":null}}}}"""));
        using var client = await Login();

        // Another player asks, because one odd save must not break the list for everybody else.
        var rows = (await client.Ask<RankListResponse>(new RankListRequest { Type = "stage", Limit = 200 })).RankLists;

        var shown = rows.Single(row => row.Uid == odd.Uid);
        // One weapon was saved, and the list fills the other two slots with 0. The stage is shown
        // as 300, and the level that does not fit as 0.
        Assert.Equal([5, 0, 0], shown.EquippedWeapons);
        Assert.Equal((300, 300, 0), (shown.Score, shown.Stage, shown.Level));
    }

    /// <summary>
    /// Takes at least one day, since it asserts that the old login is refused before it makes a new
    /// one.
    /// </summary>
    async Task Rest(TestClient client, int days)
    {
        Clock.Now = Clock.Now.AddDays(days);
        Assert.Equal((int)UniversalResponseCode.FailJwtVerify, await client.StatusOf(new UserCurrencyRequest())); // Logins last a day.
        await client.Login();
    }

    static async Task<LeagueInfo> League(TestClient client) => (await client.Ask<LeagueInfoResponse>(new LeagueInfoRequest())).LeagueInfo;

    /// <summary>
    /// The start has to come first, because an end without one pays nothing.
    /// </summary>
    static async Task Fight(TestClient client, bool isWon)
    {
        await client.Ask<LeagueBattleStartResponse>(new LeagueBattleStartRequest { Id = 1, Type = BattleStartType.BattleStartBasic });
        var end = isWon ? BattleEndType.BattleEndWin : BattleEndType.BattleEndLose;
        await client.Ask<LeagueBattleEndResponse>(new LeagueBattleEndRequest { Id = 1, Type = end });
    }

    static async Task<int> Raid(TestClient client, int damage, int timeLeft) =>
        (await client.Ask<BossRaidBattleEndResponse>(
            new BossRaidBattleEndRequest { Difficulty = 1, Strength = damage, Time = timeLeft })).MyRank.Score;
}
