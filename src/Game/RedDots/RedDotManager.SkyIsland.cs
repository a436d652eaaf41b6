/*
 * Gathers what waits on the sky island: guardians, meditation, dispatch, relics and the guild.
 * Guardians, dispatch regions and relic groups have a badge each, set through a RedDotPaths by id,
 * region or group; the others use fixed paths. IsTempleWaiting and CanUnlockRelic answer for one
 * region or group and scan the player's whole list until the first match. The meditation check
 * reads its timers before the tree, because a running training rules out a new one.
 */
using Thornvale.Game.Systems.Dispatch;
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Meditation;

namespace Thornvale.Game.RedDots;

/// <content>The checks of the sky island: guardians, meditation, dispatch, relics and the guild. They run during battle and must not allocate.</content>
public sealed partial class RedDotManager
{
    static readonly RedDotPaths<int> guardians = new(static id => $"SKY_ISLAND/GUARDIAN/{id}");
    static readonly RedDotPaths<eDispatchRegionType> dispatchRegions = new(static region => $"SKY_ISLAND/DISPATCH/{region}");
    static readonly RedDotPaths<int> relicGroups = new(static group => $"SKY_ISLAND/RELIC/REGION_{group}");

    static void CheckRedDot_SkyIsland_GuardianGrowth()
    {
        // A guardian that cannot be unlocked is skipped and keeps its badge. For the others, being
        // still locked is reason enough, with no need for a level up.
        foreach (var guardian in Player.Guardian.All)
            if (guardian.CanUnlock()) guardians.Set(guardian.Id, guardian.CheckLevelUpAble() || !guardian.Unlocked);
    }

    static void CheckRedDot_SkyIsland_MeditationMiniGame()
    {
        long points = ItemSystem.GetAmount((int)eCurrencyType.MEDITATION_MINIGAME_POINT);
        // One point less than the option already lights the badge: if the option were 10, 9 points
        // would do.
        SetRedDot("SKY_ISLAND/MEDITATION/MINI_GAME", points >= SpecCall.Option(eOption.MEDITATION_COUNT) - 1);
    }

    static void CheckRedDot_SkyIsland_MeditationTraining()
    {
        bool isTraining = false, isDone = false, canUpgrade = false;
        var timers = Player.Periodic.PeriodicItems;
        for (int i = 0; i < timers.Count; i++)
        {
            // GroupKey is text, so it is compared with the member's name; nameof is a constant and
            // builds no string here.
            if (timers[i].GroupKey != nameof(ePeriodicKey.MEDITATION_TRAINING)) continue;
            isTraining = true;
            isDone |= timers[i].IsComplete;
        }

        long stones = ItemSystem.GetAmount((int)eCurrencyType.MEDITATION_TRAIN_STONE);
        var nodes = MeditationSystem.TreeModel.ListNode;
        // A training timer, even a completed one, keeps this loop from starting, so the ABLE badge
        // goes off while the COMPLETE badge may be on. A node without a next spec has a null cost
        // and does not count.
        for (int i = 0; i < nodes.Count && !isTraining && !canUpgrade; i++) canUpgrade = nodes[i].NextSpec?.point_cost <= stones;
        SetRedDot("SKY_ISLAND/MEDITATION_TRAINING_COMPLETE", isDone);
        SetRedDot("SKY_ISLAND/MEDITATION_TRAINING_ABLE", canUpgrade);
    }

    static void CheckRedDot_SkyIsland_Dispatch()
    {
        // Walks the enum by value with both ends included, so a region outside GRASS to CAVE would
        // get no badge.
        for (var region = eDispatchRegionType.GRASS; region <= eDispatchRegionType.CAVE; region++) dispatchRegions.Set(region, IsTempleWaiting(region));
        SetRedDot("SKY_ISLAND/DISPATCH/GIFT", Player.Dispatch.IsMaxGiftPoint());
    }

    /// <summary>
    /// An unlocked temple of the region counts for either of two reasons: its stored fame has
    /// reached the maximum, or a dispatch can be sent.
    /// </summary>
    static bool IsTempleWaiting(eDispatchRegionType region)
    {
        foreach (var temple in Player.Dispatch.All)
            if (temple.Unlocked && temple.Spec.region == region && (temple.StoredFame >= temple.GetMaxFame() || DispatchSystem.CanSend(temple))) return true;
        return false;
    }

    /// <summary>
    /// Outside the normal theme the groups are set to off, not skipped, so badges lit before a
    /// change of theme go out.
    /// </summary>
    static void CheckRedDot_SkyIsland_Relic()
    {
        // The hero wears one relic of each group. In the dream none can be unlocked.
        for (int group = 1; group <= Player.Relic.EquippedIds.Count; group++)
            relicGroups.Set(group, PDManager.Theme == eGameTheme.NORMAL && CanUnlockRelic(group));
    }

    static bool CanUnlockRelic(int group)
    {
        foreach (var relic in Player.Relic.All)
            if (!relic.Unlocked && relic.SpecRelic.group_id == group && relic.CanLevelUp()) return true;
        return false;
    }

    static void CheckRedDot_Guild()
    {
        bool hasReward = false;
        var rewards = SpecDataManager.Instance!.SpecGuildRaidReward.All;
        // One claimable reward is enough, so the search ends there; with none, the badge is
        // cleared.
        for (int i = 0; i < rewards.Count && !hasReward; i++) hasReward = GuildSystem.IsRewardableGuildRaidReward(rewards[i].id);

        SetRedDot("SKY_ISLAND/GUILD/RAID/REWARD", hasReward);
        SetRedDot("SKY_ISLAND/GUILD/ATTENDANCE", GuildSystem.HasGuild && !PDManager.NormalThemeData.Guild.Profile.AttendanceReceived);
        SetRedDot("SKY_ISLAND/GUILD/REQUEST", GuildSystem.GuildApplicationCount > 0);
    }
}
