namespace Thornvale.Robot;

/// <summary>The guild's screens that need no guild. The others are walked by the guild's own tests, which first join or found one.</summary>
public sealed class GuildScreens : FeatureScreens
{
    public override string[] NotPressed => ["btnRaidEnter"];
}
