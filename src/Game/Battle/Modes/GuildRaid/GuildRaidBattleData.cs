/*
 * Settles a guild raid after the fight. ClearStage refreshes the raid info, compares its season
 * with the one stored at construction, and within the same season reports a new best level and
 * works out the ranking points for the popup. Logging and the clear record follow whether or not
 * points were earned. Closing the popup leads to OnRewardsClosed, which queues the guild screens.
 */
using Thornvale.Game.Analytics;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Ui.Guilds;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Modes;

/// <summary>The raid's stage. A level above the player's best is reported to the server.</summary>
public sealed class GuildRaidBattleData(IDamageRace race)
    : DungeonBattleData(eDungeonType.GUILDRAID, eStageType.DUNGEON_GUILD_RAID, eTimeCheckType.ONLY_CLOVERBUFF)
{
    const string None = "NONE";

    /// <summary>The season in which the fight began.</summary>
    readonly int? currRaidId = GuildSystem.GuildRaidInfo?.raid_id;

    public override int GetMaxWave() => int.MaxValue;

    public override async GameTask ClearStage(Action? onComplete)
    {
        timer?.Stop();
        // Both levels are read before the first await, so that the comparison and the popup keep
        // the values from the end of the fight.
        int best = GuildSystem.HighestReachGuildRaidLevel, reached = race.CurPhase;
        await GuildSystem.RefreshRaidInfo();
        var popup = PopupManager.Show<PopupGuildRaidReward>()!;
        // The popup itself shows the points, so the close action passes on an empty list.
        popup.AddCloseAction(() => OnRewardsClosed([]));

        RewardData? points = null;
        // After a change of season nothing is reported and no points are worked out; the popup
        // stays open without reward or level info.
        if (GuildSystem.GuildRaidInfo?.raid_id != currRaidId) PopupManager.ShowToast("GuildRaidDungeon_RaidIdChanged".Localize());
        else
        {
            // With a best of 12 and 9 reached, nothing is reported and the points run up to level
            // 12. With 15 reached, the report must succeed first, or the points stay null.
            if (best >= reached || await Report(reached)) points = PointsUpTo(Math.Max(best, reached));
            popup.SetReward(points is null ? [] : [points]);
            popup.SetLevelInfo(best, reached);
        }

        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.GUILD);
        PDManager.Data.Guild.Profile.RaidEndCount++;
        LogManager.DUNGEON_END(LogName, SpecStage!.stage_order, "Clear", points?.Spec.name_key ?? None, "Clear", "No", points?.Amount.ToString() ?? None);
        LogManager.GUILD_SUBJUGATION_END($"{GuildSystem.GuildRaidInfo?.bossSpec?.id}", reached, points?.Amount ?? 0, points?.Amount ?? 0);
        RecordClear();
        // The battle may have been left during the awaits; the callback is then skipped, though
        // the clear is already recorded.
        if (isValid) onComplete?.Invoke();
    }

    /// <summary>Reopens the raid's screens, unless the player has left the guild meanwhile.</summary>
    protected override void OnRewardsClosed(IReadOnlyList<RewardData> rewards)
    {
        if (GuildSystem.HasGuild)
        {
            foreach (var type in (ReadOnlySpan<ePopupType>)[ePopupType.SKY_ISLAND, ePopupType.GUILD_MAIN, ePopupType.GUILD_RAID])
                InGameManager.AddReservedPopupQueue(type);
        }
        base.OnRewardsClosed(rewards);
    }

    static async GameTask<bool> Report(int level)
    {
        // A null rank means that the report failed, and the caller then gives no points.
        if (await GuildSystem.RaidBattleEnd(level) is not { } rank) return false;
        GuildSystem.GuildRaidInfo?.InitMyRankInfo(rank);
        return true;
    }

    /// <summary>
    /// Adds up the points of the rows from the first to the given level: 10, 20 and 30 points on
    /// levels 1 to 3 give 30 for level 2. The rows must come in ascending id order, since TakeWhile
    /// stops at the first higher one. A sum of zero gives null.
    /// </summary>
    static RewardData? PointsUpTo(int level) =>
        SpecCall.GetGuildRaidDungeonAll().TakeWhile(row => row.id <= level).Sum(static row => row.reward_guild_ranking_point) is not 0 and var sum
            ? new RewardData((int)ePointType.GUILD_RANKING_POINT, sum)
            : null;
}
