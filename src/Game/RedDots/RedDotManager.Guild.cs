/*
 * Reduces the guild's state to three badges: a claimable raid reward, attendance not yet received,
 * and open applications.
 */
using Thornvale.Game.Systems.Guilds;

namespace Thornvale.Game.RedDots;

public sealed partial class RedDotManager
{
    static void CheckRedDot_Guild()
    {
        bool hasReward = false;
        var rewards = SpecDataManager.Instance!.SpecGuildRaidReward.All;
        for (int i = 0; i < rewards.Count && !hasReward; i++) hasReward = GuildSystem.IsRewardableGuildRaidReward(rewards[i].id);

        SetRedDot("SKY_ISLAND/GUILD/RAID/REWARD", hasReward);
        // HasGuild comes first, so the guild profile is not read for a player without a guild.
        SetRedDot("SKY_ISLAND/GUILD/ATTENDANCE", GuildSystem.HasGuild && !PDManager.NormalThemeData.Guild.Profile.AttendanceReceived);
        SetRedDot("SKY_ISLAND/GUILD/REQUEST", GuildSystem.GuildApplicationCount > 0);
    }
}
