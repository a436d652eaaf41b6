/*
 * Runs a weekly league in which each player competes in a room of their own against nine bots.
 * Join stores a row with the player's tier and stage, StartBattle flags it as fighting, and
 * EndBattle clears the flag and adds the score. Once the season is over, Settle pays for the final
 * rank, and until then Join refuses a new season. Neither rooms nor resulting tiers are stored:
 * RoomOf and Move derive them again from the row, the calendar and the bots' repeatable
 * generators.
 */
using Thornvale.GameData.Tables;
using Thornvale.Server.Economy;
using Thornvale.Server.Hosting;
using Thornvale.Server.Players;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Contests;

/// <summary>The weekly league, in rooms of ten. The top ranks are promoted and the bottom ranks relegated.</summary>
sealed class League(Content content, Database database, PublicProfiles profiles, Rivals rivals, Appearances appearances, Wallet wallet, Claims claims,
    Calendar calendar)
{
    /// <summary>
    /// Rooms only bounds the room number shown to the player, and BoutsADay only paces the bots;
    /// neither limits a player.
    /// </summary>
    const int RoomSize = 10, Rooms = 400, BoutsADay = 5;

    /// <param name="Stage">The player's stage when joining.</param>
    sealed record Entry(long Season, long Tier, long Score, long Stage);

    /// <summary>The last part of a season, in which only battles that have already begun still count.</summary>
    bool IsAggregating => calendar.SecondsLeft <= content.Option(eOption.MARTIAL_ARTS_SEASON_AGGREGATION_TIME);

    public LeagueInfo Info(int uid)
    {
        var info = new LeagueInfo
        {
            LeagueId = Calendar.Turn(content.Tables.SpecMartialArtsShopSeason.All, calendar.Season),
            LeagueType = TierOf(uid),
            PlayCount = claims.Count(uid, Claimed.LeagueEntry, period: calendar.Day),
            RemainSec = calendar.SecondsLeft,
        };
        if (EntryOf(uid, calendar.Season) is not { } entry) return info;

        info.Joined = true;
        // Seeding with uid and season keeps the number, from 1 to 400, stable all week. It is for
        // display: players with the same number do not meet, because RoomOf fills each room with
        // bots.
        info.RoomNum = 1 + new Random(uid + calendar.Season).Next(Rooms);
        info.RankLists.Add(RoomOf(uid, entry).Rows(0, RoomSize));
        return info;
    }

    public void Join(int uid)
    {
        // Joining twice is harmless. This check comes first, so a player who has already joined
        // gets no error during aggregation.
        if (EntryOf(uid, calendar.Season) is not null) return;
        if (Unsettled(uid) is not null) throw new Refusal(GameErrorCodes.RewardsToBeEarned);
        if (IsAggregating) throw new Refusal(GameErrorCodes.CanNotJoinLeague);
        // Tier and stage are frozen here. RoomOf picks the bots by this stage, so progress during
        // the week doesn't bring in stronger opponents.
        database.Run("INSERT INTO league (season, uid, tier, stage) VALUES (@Season, @uid, @tier, @Stage)",
            new { calendar.Season, uid, tier = TierOf(uid), profiles.Of(uid).Stage });
    }

    public void StartBattle(int uid, BattleStartType type)
    {
        if (EntryOf(uid, calendar.Season) is null || IsAggregating) throw new Refusal(GameErrorCodes.NoLeagueInProgress);
        if (type == BattleStartType.BattleStartPaid)
        {
            // The count is read before this entry is added, so the first paid entry of a day costs
            // just the base. With a base of 100 and a step of 50, the third costs 200.
            int before = claims.Count(uid, Claimed.LeagueEntry, period: calendar.Day);
            wallet.Pay(uid, eCurrencyType.GEM, content.Option(eOption.MARTIAL_ARTS_ENTER_GEM_BASE_COST)
                + (long)before * content.Option(eOption.MARTIAL_ARTS_ENTER_GEM_UP_COST));
            // The count serves only to raise the price, hence no limit on entries.
            claims.TryTake(uid, Claimed.LeagueEntry, 0, calendar.Day, int.MaxValue);
        }
        // This is a flag, not a counter: two starts without an end between them allow one result.
        database.Run("UPDATE league SET fighting = 1 WHERE uid = @uid AND season = @Season", new { uid, calendar.Season });
    }

    /// <summary>Pays only if a battle was started.</summary>
    public void EndBattle(int uid, int level, bool isWon)
    {
        var bout = BoutAt(level) ?? throw new Refusal(GameErrorCodes.InvalidSituation);
        // The condition on fighting makes checking, clearing and scoring a single statement. A
        // repeated call, or one for a battle left over from an earlier season, matches no row and
        // so pays nothing.
        int begun = database.Run("UPDATE league SET fighting = 0, score = score + @score WHERE uid = @uid AND season = @Season AND fighting = 1",
            new { uid, calendar.Season, score = isWon ? bout.win_score : bout.lose_score });
        if (begun > 0) wallet.Add(uid, eCurrencyType.MARTIALARTS_COIN, isWon ? bout.win_point : bout.lose_point);
    }

    public void ResetShop(int uid, int before)
    {
        if (before < 0) throw new Refusal(GameErrorCodes.InvalidSituation);
        wallet.Pay(uid, eCurrencyType.GEM, content.Option(eOption.MARTIAL_ARTS_SHOP_RESET_BASE_COST)
            + (long)before * content.Option(eOption.MARTIAL_ARTS_SHOP_RESET_UP_COST));
    }

    public bool HasResult(int uid) => Unsettled(uid) is not null;

    public LeagueResultData Settle(int uid)
    {
        var entry = Unsettled(uid) ?? throw new Refusal(GameErrorCodes.NoLeagueHistory);
        // Join refuses while a past season is open, so this normally marks just the row read
        // above.
        database.Run("UPDATE league SET settled = 1 WHERE uid = @uid AND season < @Season", new { uid, calendar.Season });

        // The room is rebuilt as it stood at the season's latest time. Changing how bots are
        // chosen or scored therefore also changes results not yet settled.
        int rank = RoomOf(uid, entry).Place;
        var reward = content.Tables.SpecMartialArtsSeasonReward.Rows(static row => (row.tier, row.rank), ((int)entry.Tier, rank)).FirstOrDefault();
        // Without a reward row, both items have id 0 and count 0, and the reply still lists two.
        var items = new[]
        {
            (Id: reward?.item_id_1 ?? 0, Count: reward?.item_count_1 ?? 0),
            (Id: reward?.item_id_2 ?? 0, Count: reward?.item_count_2 ?? 0),
        };
        foreach (var (id, count) in items) wallet.Add(uid, id, count);

        // The new tier is only reported here. TierOf later repeats the same calculation from the
        // same row, so the two must stay in step.
        int move = Move((int)entry.Tier, rank);
        return new LeagueResultData
        {
            Rank = rank,
            Trophy = (int)entry.Score,
            Updown = move,
            PrevLeagueType = (int)entry.Tier,
            ResultLeagueType = (int)entry.Tier + move,
            RewardData = { items.Select(item => new LeagueRewardData { Id = item.Id, Count = item.Count }) },
        };
    }

    /// <summary>New players start in the lowest tier; otherwise the last season's result decides.</summary>
    int TierOf(int uid)
    {
        var last = database.Find<Entry>("SELECT season, tier, score, stage FROM league WHERE uid = @uid ORDER BY season DESC",
            new { uid });
        // Tier ids count downwards to the top, so the highest id is the lowest tier.
        if (last is null) return content.Tables.SpecMartialArtsTier.All.Max(tier => tier.id);
        // Only the last season played matters, however long ago it was; missed weeks do not move a
        // player.
        return last.Season == calendar.Season
            ? (int)last.Tier
            : (int)last.Tier + Move((int)last.Tier, RoomOf(uid, last).Place);
    }

    /// <summary>Returns -1 for promotion, 1 for relegation, and 0 if the player stays or the target tier doesn't exist.</summary>
    int Move(int tier, int rank)
    {
        var row = content.Tables.SpecMartialArtsTier.Get(tier)!;
        // With rank_promote 3 and rank_stay 7, rank 2 gives -1, rank 5 gives 0 and rank 9 gives 1.
        // If rank_relegation is 0, the last place stays too, even when rank_stay ends above it.
        int move = rank <= row.rank_promote ? -1 : rank <= row.rank_stay || rank == RoomSize && row.rank_relegation == 0 ? 0 : 1;
        return tier + move > 0 && content.Tables.SpecMartialArtsTier.Get(tier + move) is not null ? move : 0;
    }

    Entry? EntryOf(int uid, int season) =>
        database.Find<Entry>("SELECT season, tier, score, stage FROM league WHERE uid = @uid AND season = @season", new { uid, season });

    Entry? Unsettled(int uid) =>
        database.Find<Entry>(
            """
            SELECT season, tier, score, stage FROM league
            WHERE uid = @uid AND season < @Season AND settled = 0 ORDER BY season DESC
            """, new { uid, calendar.Season });

    Ranking RoomOf(int uid, Entry entry)
    {
        int season = (int)entry.Season;
        // Each bot draws one number from its season generator and the nine lowest get in, so the
        // same bots and season give the same room on every call.
        var room = rivals.BotsOf(uid, (int)entry.Stage, calendar.Latest(season))
            .OrderBy(bot => bot.RandomFor(season).Next()).Take(RoomSize - 1);
        return new Ranking(
            room.Select(bot => new RankingEntry(appearances.Of(bot, calendar.Latest(season)), Fight(bot, season)))
                .Append(new RankingEntry(appearances.Of(uid), (int)entry.Score)), uid);
    }

    /// <summary>Simulates a bot's score from the bouts that it has fought so far.</summary>
    int Fight(Bot bot, int season)
    {
        var random = bot.RandomFor(season);
        // The chance to win a bout lies between .2 and .9 and holds for the whole season.
        double skill = .2 + .7 * random.NextDouble();
        // Halfway through the week, a draw of .5 gives .5 * 35 * .65, so 11 bouts. Later calls
        // replay these with the same outcomes and then add more.
        int bouts = (int)(calendar.Elapsed(season) * 7 * BoutsADay * (.3 + .7 * random.NextDouble()));
        long score = 0;
        for (int level = 1; bouts > 0; bouts--)
        {
            if (BoutAt(level) is not { } bout) break;
            bool isWon = random.NextDouble() < skill;
            score += isWon ? bout.win_score : bout.lose_score;
            // A win leads to the next level, a loss repeats the level, and the last level is
            // repeated until the bouts run out.
            if (isWon && BoutAt(level + 1) is not null) level++;
        }
        return (int)score;
    }

    /// <summary>
    /// Goes from the level to the league stage of that order, then to its scores by stage id. Null
    /// means that either row is missing; EndBattle refuses such a level and Fight stops there.
    /// </summary>
    SpecMartialArtsStage? BoutAt(int level) =>
        content.Tables.SpecStage.Row(static row => (row.stage_type, row.stage_order), (eStageType.DUNGEON_MARTIALARTS, level)) is { } stage
            ? content.Tables.SpecMartialArtsStage.Row(static row => row.stage_id, stage.id)
            : null;
}
