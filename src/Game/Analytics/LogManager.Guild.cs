/*
 * Builds the guild events and hands them to the Report overloads. Events that describe the guild
 * read it inside a lambda, so nothing is read without a receiver, and a missing guild ends in the
 * fallback event instead of an exception at the caller. GuildIdentity supplies the guild's id and
 * name to these events, and Raid adds the season, type and level for the subjugation events.
 * CREATE_GUILD, GUILD_RAID_REWARD and USER_CHAT work without a guild.
 */
using Thornvale.Game.Systems.Guilds;

namespace Thornvale.Game.Analytics;

/// <content>Guild events. Those that describe the guild fail when the player has none.</content>
public sealed partial class LogManager
{
    const string NoGuild = "none";

    /// <summary>
    /// Read this only inside a lambda given to Report, where Try catches the exception. In a plain
    /// argument it would throw at the caller.
    /// </summary>
    static Guild OwnGuild => GuildSystem.MyGuild ?? throw new InvalidOperationException("The player has no guild.");

    static (string, object?)[] GuildIdentity => [("guild_id", OwnGuild.GuildId), ("guild_name", OwnGuild.Name)];

    public static void CREATE_GUILD(string guildName, int guildId, bool isSuccess) =>
        Report("CREATE_GUILD", Extras.None, ("name", guildName), ("id", guildId), ("is_success", isSuccess));

    public static void GUILD_PARTICIPATION(string type, int guildSubjugationRank) => Report("GUILD_PARTICIPATION", () =>
    {
        // The "!" checks nothing: if the player's own member entry is null, own.Role throws below
        // and the fallback event goes out.
        var (guild, members, own) = (OwnGuild, GuildSystem.MyGuildMembers, GuildSystem.MyGuildMember!);
        int active = members.Count(static member => member.RaidPoint > 0);
        // With a MemberCount of 10, 8 active members give HIGH, 5 to 7 MID and 4 LOW. The member's
        // rank counts those with more points, so the best has 0 and equals share a number.
        return
        [
            ("type", type), ("master_id", members.FirstOrDefault(static member => member.Role == GuildMemberRole.Master)?.Member.Uid ?? 0),
            .. GuildIdentity, ("guild_introduction", guild.Description), ("guild_logo", guild.Logo),
            ("max_member_count", guild.MaxMemberCount), ("member_count", guild.MemberCount), ("join_type", guild.JoinType),
            ("active_type", active >= .8 * guild.MemberCount ? "HIGH" : active >= .5 * guild.MemberCount ? "MID" : "LOW"),
            ("guild_subjugation_score", members.Sum(static member => member.RaidPoint)), ("guild_subjugation_rank", guildSubjugationRank),
            ("member_guild_rank", own.Role), ("member_subjugation_score", own.RaidPoint),
            ("member_subjugation_rank", members.Count(member => member.RaidPoint > own.RaidPoint)),
        ];
    });

    public static void GUILD_RANK_REWARD(int rank, string rewardAmount, string type) =>
        Report("GUILD_RANK_REWARD", () => [.. GuildIdentity, ("rank", rank), ("reward_amount", rewardAmount), ("type", type)]);

    public static void GUILD_SHOP(int type, long amount, int spentType, long spentAmount) =>
        Report("GUILD_SHOP", () => [.. GuildIdentity, ("type", type), ("amount", amount), ("spent_type", spentType), ("spent_amount", spentAmount)]);

    public static void GUILD_RAID_REWARD(IReadOnlyList<SpecGuildRaidReward> specs) => Report("GUILD_RAID_REWARD", () =>
    {
        // Groups rows by reward, in order of first appearance, so "type" and "amount" stay
        // parallel. Rows (7, 10), (8, 5), (7, 20) give the amounts "30;5" but three ids.
        var byItem = specs.ToLookup(static row => row.reward_id, static row => row.reward_count);
        return
        [
            ("id", Join(specs, static row => row.id)), ("type", Join(byItem, static item => NameKey(item.Key))),
            ("amount", Join(byItem, static item => item.Sum())),
        ];
    }, Extras.None);

    public static void GUILD_SUBJUGATION_START(string type, int level) => Report("GUILD_SUBJUGATION_START", () =>
        [.. Raid(type, level), ("count", PDManager.NormalThemeData.Guild.Profile.RaidEnterCount)], Extras.None);

    /// <remarks>The endpoint receives both scores as empty texts.</remarks>
    public static void GUILD_SUBJUGATION_END(string type, int level, long score, long totalScore) => Report("GUILD_SUBJUGATION_END", () =>
        [.. Raid(type, level), ("score", ""), ("total_score", ""), ("count", PDManager.NormalThemeData.Guild.Profile.RaidEndCount)], Extras.None);

    /// <summary>
    /// These values are computed before Report is entered, outside its catch, so a player without a
    /// guild must be handled here; OwnGuild would throw into the chat code.
    /// </summary>
    public static void USER_CHAT(string detail, string type) => Report("USER_CHAT",
        ("guild_id", GuildSystem.MyGuild?.GuildId.ToString() ?? NoGuild), ("guild_name", GuildSystem.MyGuild?.Name ?? NoGuild), ("detail", detail), ("type", type));

    /// <summary>
    /// GuildRaidInfo must be loaded. If it is null this throws, and the event that called it is
    /// replaced by the fallback.
    /// </summary>
    static (string, object?)[] Raid(string type, int level) =>
        [.. GuildIdentity, ("season_id", GuildSystem.GuildRaidInfo!.raid_id), ("type", type), ("level", level)];
}
