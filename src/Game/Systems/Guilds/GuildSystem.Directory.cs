namespace Thornvale.Game.Systems.Guilds;

/// <content>Finding guilds, and the lists of applications.</content>
public static partial class GuildSystem
{
    /// <summary>The guilds that the player has applied to, then recommended ones. Null on failure.</summary>
    /// <param name="isAutoGuild">Only guilds that can be joined without an application.</param>
    public static GameTask<List<WrapRecommendGuild>?> GetRecommendGuildListAsync(bool isAutoGuild) => OrDefault(Recommend(isAutoGuild));

    static async GameTask<List<WrapRecommendGuild>?> Recommend(bool isAutoGuild)
    {
        var (_, applied) = await TryGetMemberApplicationListAsync();
        var option = isAutoGuild ? GuildListOptions.RandomJoinableWithoutApply : GuildListOptions.RandomJoinable;
        var reply = await Ask(() => Client.GetGuildListAsync(option, SpecCall.Option(eOption.MAX_GUILD_SEARCH_COUNT), Player.Stage.BestStage));
        if (!CheckException(reply.CommonResponseData))
        {
            Toast("PopupGuild_Toast_Guild_List_Fail");
            return null;
        }
        return [.. applied.Select(static info => new WrapRecommendGuild(info.Guild, info.GuildApplication))
            .Concat(reply.Guilds.Select(static guild => new WrapRecommendGuild(guild, null))).DistinctBy(static entry => entry.GuildID)];
    }

    /// <summary>The player's own pending applications. Any reply counts as success; one with an error has an empty list.</summary>
    public static async GameTask<(bool, IList<GuildApplicationInfo>)> TryGetMemberApplicationListAsync()
    {
        var reply = await Ask(static () => Client.GetMemberApplicationListAsync());
        return (true, reply.GuildApplicationInfos);
    }

    public static GameTask<WrapRecommendGuild?> SearchGuildByGuildNameAsync(string guildName) => OrDefault(Search(guildName));

    static async GameTask<WrapRecommendGuild?> Search(string guildName)
    {
        var (_, applied) = await TryGetMemberApplicationListAsync();
        if (applied.LastOrDefault(info => info.Guild.Name == guildName) is { } own) return new WrapRecommendGuild(own.Guild, own.GuildApplication);

        var reply = await Ask(() => Client.SearchGuildAsync(guildName));
        if (!CheckException(reply.CommonResponseData) || reply.GuildInfo?.Guild is not { } guild) return null;
        // The service ignores case, so it may find the guild of an application that the comparison above missed.
        return new WrapRecommendGuild(guild, applied.LastOrDefault(info => info.Guild.GuildId == guild.GuildId)?.GuildApplication);
    }

    public static async GameTask<(GuildInfo?, List<WrapGuildMember>?)> SearchGuildByGuildIdAsync(int guildId)
    {
        var reply = await Ask(() => Client.SearchGuildAsync(guildId));
        if (!CheckException(reply.CommonResponseData) || reply.GuildInfo is not { } info) return (null, null);
        return (info, new WrapGuildDetail(info, await GetGuildRaidRankByGuildId(guildId)).Members);
    }

    /// <summary>Fetches <see cref="GuildApplications"/>. Only for the master of a guild that takes applications.</summary>
    public static async GameTask<bool> GuildApplicationListAsync()
    {
        if (GuildThatTakesApplications() is not { } guild) return false;
        var reply = await Ask(() => Client.GetApplicationListAsync(guild.GuildId));
        if (!CheckException(reply.CommonResponseData)) return false;

        _guildApplications = [.. reply.GuildApplications];
        OutputApplicationLog();
        UpdateBadges();
        return true;
    }

    /// <summary>Null, with a toast, unless the player is the master.</summary>
    static Guild? LedGuild() => CheckIsMaster(true) ? MyGuild : null;

    static Guild? GuildThatTakesApplications() => LedGuild() is { JoinType: not GuildJoinType.Auto } guild ? guild : null;
}
