/*
 * Switches the badges of the dungeon buttons and of the martial arts league. A table pairs each
 * badge path with the content that unlocks it and a test, mostly whether a ticket is held; the tab
 * check walks the table and passes each result to SetRedDot. The league check chooses by the
 * league's state instead, but shares the same ticket test.
 */
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.League;
using Thornvale.Game.Systems.Progression;

namespace Thornvale.Game.RedDots;

/// <content>The checks of the dungeons and the league.</content>
public sealed partial class RedDotManager
{
    /// <summary>
    /// The attribute dungeon has one badge for three tickets, so any one of them lights it. The
    /// trial tower asks for no ticket and reads a first access flag.
    /// </summary>
    static readonly (string Path, eContentUnlockKey Content, Func<bool> IsOn)[] dungeonBadges =
    [
        ("DUNGEON/GOLD", eContentUnlockKey.DUNGEON_GOLD, static () => HoldsTicket(eCurrencyType.DUNGEON_TICKET_GOLD)),
        ("DUNGEON/GEM", eContentUnlockKey.DUNGEON_GEM, static () => HoldsTicket(eCurrencyType.DUNGEON_TICKET_GEM)),
        ("DUNGEON/SKILL", eContentUnlockKey.DUNGEON_SKILL, static () => HoldsTicket(eCurrencyType.DUNGEON_TICKET_SKILL)),
        ("DUNGEON/ATTRIBUTE", eContentUnlockKey.DUNGEON_ATTRIBUTE, static () => HoldsTicket(eCurrencyType.DUNGEON_TICKET_ATTRIBUTE_FIRE)
            || HoldsTicket(eCurrencyType.DUNGEON_TICKET_ATTRIBUTE_ICE) || HoldsTicket(eCurrencyType.DUNGEON_TICKET_ATTRIBUTE_LIGHTNING)),
        ("DUNGEON/MONSTER_CARD", eContentUnlockKey.DUNGEON_MONSTERCARD, static () => HoldsTicket(eCurrencyType.DUNGEON_TICKET_MONSTER_CARD)),
        ("DUNGEON/TRIAL_TOWER", eContentUnlockKey.DUNGEON_TRIAL_TOWER, static () => Player.ContentUnlock.FirstAccessToTrialTowerKey),
        ("DUNGEON/NECKLACE", eContentUnlockKey.DUNGEON_NECKLACE, static () => HoldsTicket(eCurrencyType.DUNGEON_TICKET_NECKLACE)),
        ("DUNGEON/BOSS_RAID", eContentUnlockKey.BOSS_RAID, static () => HoldsTicket(eCurrencyType.DUNGEON_TICKET_BOSS_RAID)),
    ];

    static void CheckRedDot_TabDungeon()
    {
        // A locked dungeon is skipped, not cleared, so its badge keeps the value it had.
        foreach (var (path, content, isOn) in dungeonBadges)
            if (ContentUnlockSystem.CheckUnlocked(content)) SetRedDot(path, isOn());
    }

    /// <summary>
    /// With 0 tickets and 1 ad view left, a joined player still sees the badge.
    /// </summary>
    static void CheckRedDot_MartialArts() => SetRedDot("HUD/MARTIAL_ARTS", MartialArtsManager.State switch
    {
        eMartialArtsState.REWARDED => true,
        eMartialArtsState.JOINED => HoldsTicket(eCurrencyType.DUNGEON_TICKET_MARTIALARTS) || Player.Profile.AdCountDungeonMartialArts > 0,
        _ => false,
    });

    static bool HoldsTicket(eCurrencyType ticket) => ItemSystem.GetAmount((int)ticket) > 0;
}
