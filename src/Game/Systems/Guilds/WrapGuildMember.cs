/*
 * Joins a guild member to its raid ranking by user id and decodes its metadata text, which Update
 * later refreshes in place.
 */
namespace Thornvale.Game.Systems.Guilds;

/// <summary>A guild member with decoded metadata and raid result.</summary>
public sealed class WrapGuildMember(GuildMember member, RankInfo? rankInfo)
{
    public GuildMember Member { get; private set; } = member;

    public RankInfo? RankInfo { get; private set; } = rankInfo;

    public GuildUserMetaData MetaData { get; } = new(member.MemberMetadata);

    public GuildMemberRole Role => Member.Role;

    public int RaidPoint => RankInfo?.Score ?? 0;

    public DateTime JoinedDateTime => DateTime.UnixEpoch.AddSeconds((uint)Member.JoinedTimestamp);

    /// <summary>
    /// A member without a matching rank still gets a wrapper, with RaidPoint 0.
    /// </summary>
    public static List<WrapGuildMember> WrapAll(IEnumerable<GuildMember> members, IReadOnlyList<RankInfo> rankInfos) =>
        [.. members.Select(member => new WrapGuildMember(member, rankInfos.FirstOrDefault(rank => rank.Member == member.Uid)))];

    public void Update(GuildMember member, RankInfo? rankInfo)
    {
        (Member, RankInfo) = (member, rankInfo);
        // Unreadable text leaves the old values, and LastLoginTime stays as first read.
        MetaData.Update(member.MemberMetadata);
    }
}
