/*
 * Holds two tables of method references, one that starts the game's systems and one that clears
 * some of them; nothing is called here. The code that runs Starts must go from first to last,
 * since a later Init may rely on an earlier one. A new system therefore goes after those it needs.
 */
using Thornvale.Game.Systems.Clover;
using Thornvale.Game.Systems.Dispatch;
using Thornvale.Game.Systems.Dream;
using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.Systems.Events;
using Thornvale.Game.Systems.FoxGrades;
using Thornvale.Game.Systems.Guilds;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Meditation;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Systems.Passes;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.Systems.Raid;
using Thornvale.Game.Systems.Shop;
using Thornvale.Game.Systems.Trees;
using Thornvale.Game.World;

namespace Thornvale.Game.App;

/// <summary>The systems that are started when the player's data are ready, and again at each border of the dream.</summary>
static class GameSystems
{
    /// <summary>In dependency order.</summary>
    public static readonly Action[] Starts =
    [
        HeroEffectSystem.Init,
        MeditationSystem.Init,
        DungeonSystem.Init,
        GuideMissionSystem.Init,
        QuestSystem.Init,
        EventScheduleSystem.Init,
        ContentUnlockSystem.Init,
        ContentResetSystem.Init,
        FoxGradeSystem.Init,
        AutoSpeechSystem.Init,
        CloverBuffSystem.Init,
        TraitSystem.Init,
        MasterySystem.Init,
        PowerSaveSystem.Init,
        ProductUnlockSystem.Init,
        DispatchSystem.Init,
        SeasonPassSystem.Init,
        DreamSystem.Init,
        GuildChatSystem.Init,
        NewbieSpecialMissionSystem.Init,
        BossRaidSystem.Init,
    ];

    /// <summary>
    /// Seven of the systems in Starts, in the same relative order, not reversed. The other
    /// fourteen, such as DungeonSystem, have no entry: when Starts runs again, their Init follows
    /// the earlier one without a Clear from this table.
    /// </summary>
    public static readonly Action[] Ends =
    [
        MeditationSystem.Clear,
        GuideMissionSystem.Clear,
        QuestSystem.Clear,
        EventScheduleSystem.Clear,
        ProductUnlockSystem.Clear,
        DispatchSystem.Clear,
        SeasonPassSystem.Clear,
    ];
}
