namespace Thornvale.Game.Systems.Guilds;

/// <summary>An entry of a guild list, with the player's pending application to that guild, if any.</summary>
public readonly record struct WrapRecommendGuild(Guild Guild, GuildApplication? Application)
{
    public int GuildID => Guild.GuildId;

    public bool IsApplicationGuild => Application is not null;

    public int ApplicationID => Application?.ApplicationId ?? 0;
}
