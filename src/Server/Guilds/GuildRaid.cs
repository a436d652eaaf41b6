using Thornvale.GameData.Tables;
using Thornvale.Server.Contests;
using Thornvale.Server.Economy;
using Thornvale.Server.Hosting;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Guilds;

/// <summary>The weekly guild raid. Members fight separately, each for the guild that they belong to at the time.</summary>
sealed class GuildRaid(Content content, GuildRepository guilds, Scores scores, Appearances appearances, Wallet wallet, Claims claims,
    Calendar calendar)
{
    /// <param name="Level">The best of the season, even if it was reached in an earlier guild.</param>
    /// <param name="Points">Those that count for the present guild.</param>
    sealed record Fighter(MemberRow Member, int Level, int Points);

    /// <summary>The points for each boss level, which include those for the levels below.</summary>
    Dictionary<int, int> PointsFor => content.Tables.SpecDungeonGuildRaid.Once(static levels =>
    {
        int points = 0;
        return levels.OrderBy(level => level.id).ToDictionary(level => level.id, level => points += (int)level.reward_guild_ranking_point);
    });

    /// <summary>Lists every member; those who have not fought yet come last, with boss level 0.</summary>
    public GuildRaidInfo Info(int uid) => new()
    {
        RaidId = calendar.Season,
        RaidBossId = Calendar.Turn(content.Tables.SpecGuildRaidBoss.All, calendar.Season),
        RemainSec = calendar.SecondsLeft,
        RewardedLevels = { claims.Taken(uid, Claimed.GuildRaidLevel, calendar.Season) },
        RankLists = { Fighters(GuildOf(uid)).Select((fighter, place) => Row(fighter, place + 1)) },
    };

    public MyRankInfo EndBattle(int uid, int level)
    {
        int guild = GuildOf(uid);
        if (!PointsFor.TryGetValue(level, out int points)) throw new Refusal(GameErrorCodes.InvalidSituation);
        int best = (int)scores.Of(Contest.GuildRaid, calendar.Season, uid).Level;
        if (level > best)
        {
            // The levels up to the previous best have been counted already, perhaps for another guild.
            int won = scores.WonFor(guild, calendar.Season).GetValueOrDefault(uid);
            scores.Record(Contest.GuildRaid, calendar.Season, uid, won + points - PointsFor.GetValueOrDefault(best), level, guild);
        }

        var fighters = Fighters(guild);
        int place = fighters.FindIndex(fighter => fighter.Member.Uid == uid);
        return new MyRankInfo { Rank = place + 1, Score = fighters[place].Points };
    }

    public void ClaimLevels(int uid, IEnumerable<int> levels)
    {
        long reached = scores.Of(Contest.GuildRaid, calendar.Season, uid).Level;
        foreach (int level in levels)
        {
            var reward = content.Tables.SpecGuildRaidReward.Require(level);
            if (level > reached) throw new Refusal(GameErrorCodes.GuildRankNoRewardLackScore);
            if (claims.Once(uid, Claimed.GuildRaidLevel, level, calendar.Season)) wallet.Add(uid, reward.reward_id, reward.reward_count);
        }
    }

    public IEnumerable<RankInfo> PointsOfMembers(int guild) =>
        Fighters(guild).Select((fighter, place) => new RankInfo { Rank = place + 1, Score = fighter.Points, Member = fighter.Member.Uid });

    public int GuildOf(int uid) => guilds.MemberOf(uid)?.Guild ?? throw new Refusal(GameErrorCodes.NoGuildRaidInProgress);

    /// <summary>Simulates a bot's result: its boss level is proportional to its stage progress.</summary>
    public (int Level, int Points) ResultOf(Bot bot, int season)
    {
        var random = bot.RandomFor(season);
        if (calendar.Elapsed(season) < random.NextDouble() * .5) return default;

        var levels = content.Tables.SpecDungeonGuildRaid.All;
        double progress = (double)appearances.StageOf(bot, calendar.Latest(season)) / content.LastStage;
        int level = levels[(int)(progress * (.8 + .2 * random.NextDouble()) * (levels.Count - 1))].id;
        return (level, PointsFor[level]);
    }

    /// <summary>Sorted by descending points, then level.</summary>
    List<Fighter> Fighters(int guild)
    {
        var won = scores.WonFor(guild, calendar.Season);
        return [.. guilds.MembersOf(guild).Select(Result).OrderByDescending(fighter => (fighter.Points, fighter.Level))];

        Fighter Result(MemberRow member)
        {
            var (level, points) = member.Bot is { } bot
                ? ResultOf(bot, calendar.Season)
                : ((int)scores.Of(Contest.GuildRaid, calendar.Season, member.Uid).Level, won.GetValueOrDefault(member.Uid));
            return new Fighter(member, level, points);
        }
    }

    GuildRankListInfo Row(Fighter fighter, int rank)
    {
        var appearance = fighter.Member.Bot is { } bot ? appearances.Of(bot, calendar.Now) : appearances.Of(fighter.Member.Uid);
        return new GuildRankListInfo
        {
            Rank = rank,
            Uid = appearance.Uid,
            NickName = appearance.Name,
            Stage = appearance.Stage,
            Level = appearance.Level,
            Score = fighter.Points,
            BossLevel = fighter.Level,
        };
    }
}
