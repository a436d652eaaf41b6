using Thornvale.Server.Contests;
using Thornvale.Server.Economy;
using Thornvale.Server.Hosting;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Guilds;

/// <summary>The weekly guild raid. Members fight separately; the guild's score is the sum of theirs.</summary>
sealed class GuildRaid(Content content, GuildRepository guilds, Scores scores, Appearances appearances, Wallet wallet, Claims claims,
    Calendar calendar)
{
    sealed record Fighter(MemberRow Member, int Level, int Points);

    /// <summary>Lists every member; those who have not fought yet come last, with boss level 0.</summary>
    public GuildRaidInfo Info(int uid) => new()
    {
        RaidId = calendar.Season,
        RaidBossId = Calendar.Turn(content.Tables.SpecGuildRaidBoss.All, calendar.Season),
        RemainSec = calendar.SecondsLeft,
        RewardedLevels = { claims.Taken(uid, Claimed.GuildRaidLevel, calendar.Season) },
        RankLists = { Fighters(GuildOf(uid), calendar.Season).Select((fighter, place) => Row(fighter, place + 1)) },
    };

    public MyRankInfo EndBattle(int uid, int level)
    {
        int guild = GuildOf(uid);
        if (level < 1 || content.Tables.SpecDungeonGuildRaid.Get(level) is null) throw new Refusal(GameErrorCodes.InvalidSituation);
        scores.Raise(Contest.GuildRaid, calendar.Season, uid, PointsFor(level), level);
        return new MyRankInfo
        {
            Rank = Fighters(guild, calendar.Season).FindIndex(fighter => fighter.Member.Uid == uid) + 1,
            Score = (int)scores.Of(Contest.GuildRaid, calendar.Season, uid).Points,
        };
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

    public GuildRankInfo Ranking(int uid, bool isLast)
    {
        int season = calendar.Season - (isLast ? 1 : 0), own = GuildOf(uid);
        var info = new GuildRankInfo { RaidId = season, MyRank = new MyRankInfo() };
        foreach (var (guild, points) in guilds.All().Select(guild => (guild, Points: PointsOf(guild.GuildId, season)))
            .OrderByDescending(entry => entry.Points))
        {
            var row = new GuildRankList
            {
                Rank = info.RankLists.Count + 1,
                GuildId = guild.GuildId,
                Score = points,
                Name = guild.Name,
                Logo = guild.Logo,
                MemberCount = guild.MemberCount,
            };
            info.RankLists.Add(row);
            if (guild.GuildId == own) info.MyRank = new MyRankInfo { Rank = points > 0 ? row.Rank : 0, Score = points };
        }
        return info;
    }

    public IEnumerable<RankInfo> PointsOfMembers(int guild) =>
        Fighters(guild, calendar.Season)
            .Select((fighter, place) => new RankInfo { Rank = place + 1, Score = fighter.Points, Member = fighter.Member.Uid });

    /// <summary>Only members who joined before the last season ended get its reward.</summary>
    public bool HasSeasonReward(int uid)
    {
        int season = calendar.Season - 1;
        return season > 0 && guilds.MemberOf(uid) is { } member && member.Joined < calendar.StartOf(calendar.Season).ToUnixTimeSeconds()
            && claims.Count(uid, Claimed.GuildSeason, season) == 0 && PointsOf(member.Guild, season) > 0;
    }

    public MyRankInfo ClaimSeason(int uid)
    {
        if (!HasSeasonReward(uid)) throw new Refusal(GameErrorCodes.GuildRankNoRewardToReceive);
        claims.Once(uid, Claimed.GuildSeason, calendar.Season - 1);

        var rank = Ranking(uid, isLast: true).MyRank;
        if (content.Tables.SpecGuildRankingReward.All.FirstOrDefault(row => row.rank_min <= rank.Rank && rank.Rank <= row.rank_max) is { } reward)
        {
            wallet.Add(uid, reward.reward_item_id_1, reward.reward_item_count_1);
            wallet.Add(uid, reward.reward_item_id_2, reward.reward_item_count_2);
        }
        return rank;
    }

    int GuildOf(int uid) => guilds.MemberOf(uid)?.Guild ?? throw new Refusal(GameErrorCodes.NoGuildRaidInProgress);

    int PointsOf(int guild, int season) => Fighters(guild, season).Sum(fighter => fighter.Points);

    /// <summary>Sorted by descending points, then level.</summary>
    List<Fighter> Fighters(int guild, int season) =>
        [.. guilds.MembersOf(guild).Select(member => member.Bot is { } bot ? Fight(member, bot, season) : Recorded(member, season))
            .OrderByDescending(fighter => (fighter.Points, fighter.Level))];

    Fighter Recorded(MemberRow member, int season)
    {
        var best = scores.Of(Contest.GuildRaid, season, member.Uid);
        return new Fighter(member, (int)best.Level, (int)best.Points);
    }

    /// <summary>Simulates a bot's result: its raid tier is proportional to its stage progress.</summary>
    Fighter Fight(MemberRow member, Bot bot, int season)
    {
        var random = bot.RandomFor(season);
        if (calendar.Elapsed(season) < random.NextDouble() * .5) return new Fighter(member, 0, 0);

        var tiers = content.Tables.SpecDungeonGuildRaid.All;
        double progress = (double)appearances.StageOf(bot, calendar.Latest(season)) / appearances.LastStage;
        int level = tiers[(int)(progress * (.8 + .2 * random.NextDouble()) * (tiers.Count - 1))].id;
        return new Fighter(member, level, PointsFor(level));
    }

    int PointsFor(int level) =>
        (int)content.Tables.SpecDungeonGuildRaid.All.Where(tier => tier.id <= level).Sum(tier => tier.reward_guild_ranking_point);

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
