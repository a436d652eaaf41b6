/*
 * Wraps the members once, at construction, so a default instance, which skips the constructor, has
 * null Members.
 */
namespace Thornvale.Game.Systems.Guilds;

/// <summary>A guild with its members.</summary>
public readonly struct WrapGuildDetail(GuildInfo info, IReadOnlyList<RankInfo> rankInfos)
{
    public Guild Guild { get; } = info.Guild;

    public List<WrapGuildMember> Members { get; } = WrapGuildMember.WrapAll(info.GuildMembers, rankInfos);

    public int GuildID => Guild.GuildId;
}
