namespace Thornvale.Game.Systems.Guilds;

/// <summary>The guild's raid as the server told it last.</summary>
public sealed partial class WrapGuildRaidInfo
{
    public SpecGuildRaidBoss? bossSpec => null;

    public DateTime endDate { get; init; }
}
