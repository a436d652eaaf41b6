/*
 * Scores raid battles, ranks players among bots and pays raid coins and season rewards. EndBattle
 * validates the reported result, records it as the season's and the day's best where it is higher,
 * pays for it and returns the new rank. Sweep pays again for a score up to the day's best without
 * recording anything. After the season, UnpaidSeason finds a reward that is still open and
 * ClaimSeason pays it. Rankings are not stored: RankingOf rebuilds them from the saved scores and
 * the simulated bots on each call.
 */
using Thornvale.Server.Economy;
using Thornvale.Server.Hosting;
using Thornvale.Server.Players;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Contests;

/// <summary>The weekly boss raid. A battle's score depends on difficulty, damage dealt and time left.</summary>
sealed class BossRaid(Content content, Scores scores, Rivals rivals, Appearances appearances, PublicProfiles profiles, Wallet wallet, Claims claims,
    Offers offers, Calendar calendar, PlayerCalendar days)
{
    /// <summary>
    /// The upper end of the scale for damage and time left, so a damage of 2,500 is a quarter.
    /// </summary>
    const int Whole = 10_000;

    public BossRaidInfo Info(int uid) => new()
    {
        RaidId = calendar.Season,
        RaidBossId = Calendar.Turn(content.Tables.SpecBossRaidBoss.All, calendar.Season),
        RemainSec = calendar.SecondsLeft,
        RankLists = { RankingOf(calendar.Season, uid).Top() },
    };

    public BossRaidRankInfo Ranking(int uid, bool isLast)
    {
        int season = calendar.Season - (isLast ? 1 : 0);
        var ranking = RankingOf(season, uid);
        return new BossRaidRankInfo { RaidId = season, RankLists = { ranking.Top() }, MyRank = ranking.Own };
    }

    /// <summary>Returns the rank of the season's best score together with the score of this battle.</summary>
    public MyRankInfo EndBattle(int uid, int difficulty, int damage, int timeLeft)
    {
        // Out-of-range values are refused here because ScoreOf would not fail on them: it would
        // find no matching row and count 0.
        if (damage is < 0 or > Whole || timeLeft is < 0 or > Whole) throw new Refusal(GameErrorCodes.InvalidSituation);
        int stage = profiles.Of(uid).Stage;
        if (!IsOpen(difficulty, stage)) throw new Refusal(GameErrorCodes.InvalidSituation);

        int score = ScoreOf(difficulty, damage, timeLeft);
        // A lower score leaves the season's best untouched, together with the stage stored for it.
        // All recording precedes the call to RankingOf, so the returned rank already includes this
        // battle.
        if (score > scores.Of(Contest.BossRaid, calendar.Season, uid).Points) scores.Record(Contest.BossRaid, calendar.Season, uid, score, stage);
        scores.RaiseDay(uid, days.DayOf(uid), score);
        PayFor(uid, score, 1);
        return new MyRankInfo { Rank = RankingOf(calendar.Season, uid).Own.Rank, Score = score };
    }

    /// <summary>The rank in the season, with the best score of the day.</summary>
    public MyRankInfo Today(int uid) => new() { Rank = RankingOf(calendar.Season, uid).Own.Rank, Score = scores.OfDay(uid, days.DayOf(uid)) };

    /// <param name="score">At most the best of the day.</param>
    public MyRankInfo Sweep(int uid, int score, int times)
    {
        // With a best of 800 today, any score from 1 to 800 may be repeated. If the day's best is
        // 0, nothing passes.
        if (score < 1 || score > scores.OfDay(uid, days.DayOf(uid))) throw new Refusal(GameErrorCodes.InvalidSituation);
        content.CheckRuns(times);
        PayFor(uid, score, times);
        return RankingOf(calendar.Season, uid).Own;
    }

    /// <summary>The season with an unclaimed reward, or 0.</summary>
    public int UnpaidSeason(int uid) =>
        scores.LastSeason(Contest.BossRaid, calendar.Season, uid) is not 0 and var season && claims.Count(uid, Claimed.RaidSeason, season) == 0
            ? season : 0;

    public (Ranking Ranking, int Coins) ClaimSeason(int uid)
    {
        int season = UnpaidSeason(uid);
        if (season == 0) throw new Refusal(GameErrorCodes.BossRaidRankNoRewardToReceive);

        // Once the claim is counted, UnpaidSeason no longer returns this season, so a repeated
        // call is refused.
        claims.Once(uid, Claimed.RaidSeason, season);
        var ranking = RankingOf(season, uid);
        var rewards = RewardsFor(ranking);
        foreach (var (item, count) in rewards) wallet.Add(uid, item, count);
        // Only raid coins are reported; other items are paid but not counted. Rewards of 300 raid
        // coins and 50 of another item return 300.
        return (ranking, (int)rewards.Where(reward => reward.Item == (int)eCurrencyType.RAID_COIN).Sum(reward => reward.Count));
    }

    public void Buy(int uid, int offer)
    {
        var row = content.Tables.SpecBossRaidShop.Require(offer);
        offers.Buy(uid, Claimed.RaidShop, offer, ePurchasePeriodType.WEEKLY, row.weekly_count,
            (row.consume_item_id, row.consume_item_count), (row.reward_item_id, row.reward_item_count));
    }

    /// <summary>One difficulty more than the saved stage opens is accepted, because the save of the last stages may still be under way.</summary>
    bool IsOpen(int difficulty, int stage)
    {
        var rows = content.Tables.SpecBossRaidDifficulty.All;
        // TakeWhile needs the rows in ascending stage order. With orders 0, 50 and 100, stage 60
        // opens two difficulties and the third is accepted as the extra one. The minimum of 1
        // keeps the first two available to beginners.
        int opened = Math.Max(1, rows.TakeWhile(row => row.stage_order < stage).Count());
        return rows.Take(opened + 1).Any(row => row.id == difficulty);
    }

    void PayFor(int uid, int score, int times)
    {
        // Both ends of a band are inclusive. A score outside all bands pays 0 coins; one in a band
        // of 80 coins, taken three times, pays 240.
        var row = content.Tables.SpecBossRaidReward.All.FirstOrDefault(row => row.min_score <= score && score <= row.max_score);
        wallet.Add(uid, eCurrencyType.RAID_COIN, (row?.reward_coin ?? 0) * times);
    }

    /// <summary>
    /// Adds three table values, one each for difficulty, damage band and time band. A missing row
    /// counts as 0 instead of failing.
    /// </summary>
    int ScoreOf(int difficulty, int damage, int timeLeft) => (int)(
        (content.Tables.SpecBossRaidScoreByDifficulty.Get(difficulty)?.score ?? 0) +
        (content.Tables.SpecBossRaidScoreByHp.All.FirstOrDefault(row => row.min_hp <= damage && damage <= row.max_hp)?.reward_score ?? 0) +
        (content.Tables.SpecBossRaidScoreByTime.All.FirstOrDefault(row => row.min_time <= timeLeft && timeLeft <= row.max_time)?.reward_score ?? 0));

    /// <summary>The top ranks have fixed rewards; the rest are rewarded by percentile.</summary>
    List<(int Item, long Count)> RewardsFor(Ranking ranking)
    {
        var place = content.Tables.SpecBossRaidIntegerRanking.All
            .FirstOrDefault(row => row.rank_min <= ranking.Own.Rank && ranking.Own.Rank <= row.rank_max);
        if (place is not null) return [(place.reward_item_id_1, place.reward_item_count_1), (place.reward_item_id_2, place.reward_item_count_2)];

        var share = content.Tables.SpecBossRaidRatioRanking.All.FirstOrDefault(row => row.rank_min <= ranking.Share && ranking.Share <= row.rank_max);
        // A share outside all bands earns nothing, but ClaimSeason has by then marked the season
        // as claimed.
        return share is null ? [] : [(share.reward_item_id_1, share.reward_item_count_1), (share.reward_item_id_2, share.reward_item_count_2)];
    }

    Ranking RankingOf(int season, int uid)
    {
        var own = scores.Of(Contest.BossRaid, season, uid);
        // A player with points meets bots chosen for the stage saved with the best score, so later
        // progress doesn't change the opponents. Without points, the current stage decides.
        int stage = own.Points > 0 ? (int)own.Level : profiles.Of(uid).Stage;
        // The player's own score is appended so that a rank exists even outside the best 100;
        // DistinctBy drops it again if it is already among them. The Zip below relies on
        // Appearances keeping this order.
        var players = scores.Best(Contest.BossRaid, season, 100).Append(own).DistinctBy(score => score.Uid).ToList();
        var time = calendar.Latest(season);
        return new Ranking(
        [
            .. appearances.Of(players.Select(static score => (int)score.Uid)).Zip(players, static (player, score) => new RankingEntry(player, (int)score.Points)),
            .. rivals.BotsOf(uid, stage, time).Select(bot => new RankingEntry(appearances.Of(bot, time), ScoreOf(bot, season))),
        ], uid);
    }

    /// <summary>Simulates a bot's score: it starts early in the season and improves over the week.</summary>
    int ScoreOf(Bot bot, int season)
    {
        // The same seed repeats the same draws, so a bot's score stays consistent between calls.
        // Adding or reordering draws changes the scores of all bots, including those in past
        // seasons that are still unclaimed.
        var random = bot.RandomFor(season);
        double elapsed = calendar.Elapsed(season);
        // A bot starts at some point in the first 30% of the season: a draw of .5 means at 15%.
        // Until then it has 0 points.
        if (elapsed < random.NextDouble() * .3) return 0;

        int stage = appearances.StageOf(bot, calendar.Latest(season));
        var difficulty = content.Tables.SpecBossRaidDifficulty.All.TakeWhile(row => row.stage_order < stage).LastOrDefault()
            ?? content.Tables.SpecBossRaidDifficulty.All[0];
        // Halfway through the season, a draw of .3 gives .2 + .3 + .1, about 6,000. At the end,
        // draws from about .6 upwards reach full damage.
        int damage = (int)(Whole * Math.Min(1, .2 + random.NextDouble() + elapsed * .2));
        // Time is left only if the boss was beaten, and then less than half of the scale.
        return ScoreOf(difficulty.id, damage, damage == Whole ? random.Next(Whole / 2) : 0);
    }
}
