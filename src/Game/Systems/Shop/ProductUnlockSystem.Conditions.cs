/*
 * Decides whether the moment for an offer has come. CheckKey asks IsDue about a key that is
 * neither recorded yet nor forced, and IsDue picks the rule for it, based on the player's
 * progress, tickets or purchases. HasGoodDayWaited works differently: Open calls it after that
 * check, and it changes the hadGoodDay setting.
 */
using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Progression;
using static Thornvale.GameData.Enums.eCurrencyType;
using static Thornvale.GameData.Enums.eProductUnlockKey;

namespace Thornvale.Game.Systems.Shop;

/// <content>The progress conditions of the offers.</content>
public static partial class ProductUnlockSystem
{
    const int StarterAfterMission = 66, GoodDayUntilMission = 54, MaxGemsForPouch = 999, ActiveCloversForPack = 4, GuardianCount = 3;
    const int GuardianLevelsForPack = 6;

    static readonly Setting<bool> hadGoodDay = new("ProductUnlockSystem_GoodDay_Counter", false);

    static readonly eCurrencyType[] AttributeTickets =
        [DUNGEON_TICKET_ATTRIBUTE_FIRE, DUNGEON_TICKET_ATTRIBUTE_ICE, DUNGEON_TICKET_ATTRIBUTE_LIGHTNING];

    /// <summary>
    /// Must stay below AttributeTickets: static fields are set in the order of the text, and
    /// spreading the array before it exists would throw.
    /// </summary>
    static readonly eCurrencyType[] DailyTickets = [DUNGEON_TICKET_GEM, DUNGEON_TICKET_GOLD, DUNGEON_TICKET_SKILL, .. AttributeTickets];

    /// <summary>Compares days of the month, not dates.</summary>
    static bool IsFirstLoginDay => new DateTime(Player.Profile.FirstLoginTimeSecond * TimeSpan.TicksPerSecond).Day == TimeManager.Now.Day;

    static bool IsDue(eProductUnlockKey key) => key switch
    {
        FIRST_PURCHASE => Player.GuideMission.Id > StarterAfterMission && Array.Exists(AttributeTickets, static ticket => Amount(ticket) < 1),
        AUTO_BUFF => ContentUnlockSystem.CheckUnlocked(eContentUnlockKey.CLOVER_BUFF) && HasUsedAllClovers(),
        AD_REMOVE => Player.Profile.TotalAdWatchCount != 0,
        IDLE_EFFECIENCY => LacksElixirs(),
        POUCH_MONEY_1 or POUCH_MONEY_2 or POUCH_MONEY_3 => IsPouchDue(key),
        DUNGEON_KEY_1 or DUNGEON_KEY_2 => !IsFirstLoginDay && !Array.Exists(DailyTickets, DungeonSystem.HasAnyEnterableProperty),
        GOOD_DAY_1 or GOOD_DAY_2 => !IsFirstLoginDay && Amount(COSTUME_SUMMON_TICKET) < 1 && Player.GuideMission.Id <= GoodDayUntilMission,
        LEGEND_NINE_TAIL => LacksOrbStones(),
        _ => true,
    };

    static bool HasUsedAllClovers()
    {
        var buffs = Player.Profile.CloverBuffs;
        // Apart from TIME_SCALE, a buff at level 1 or lower with progress below 1 blocks the
        // offer. Level 1 with progress 1, or level 2 with progress 0, passes.
        return !buffs.Any(static buff => buff is { BuffType: not (int)eCloverBuffType.TIME_SCALE, Level: <= 1, Progress: < 1 })
            && buffs.Count(static buff => buff.IsActiveBuff) >= ActiveCloversForPack;
    }

    static bool LacksElixirs()
    {
        var guardians = Player.Guardian.All;
        // The offer needs three things: the guardians with every bless locked do not number three,
        // none can bless now, and the levels add up to enough, where 3 + 2 + 1 = 6 just suffices.
        return guardians.Count(static guardian => guardian.Blesses.All(static bless => bless.Locked)) != GuardianCount
            && !guardians.Any(static guardian => guardian.CanBless())
            && guardians.Sum(static guardian => guardian.Level) >= GuardianLevelsForPack;
    }

    static bool IsPouchDue(eProductUnlockKey key)
    {
        var pouch = PouchOf(key);
        long draws = Player.Summon.Find(eSummonType.EQUIPMENT)?.AccSummonCount ?? 0;
        // These checks hold for all three pouches: at least one equipment draw, at most 999 gems,
        // not bought yet and no deal running.
        if (draws == 0 || Amount(GEM) > MaxGemsForPouch || Player.Purchase.HasRecord(pouch) || pouch.ShopRow().Deal() is not null) return false;
        if (key == POUCH_MONEY_1) return draws >= SpecCall.Option(eOption.PACKAGE_PAN_POUCH_MONEY_1_STANDARD);

        var stage = key == POUCH_MONEY_2 ? eOption.PACKAGE_PAN_POUCH_MONEY_2_STANDARD : eOption.PACKAGE_PAN_POUCH_MONEY_3_STANDARD;
        // Pouches 2 and 3 also need the purchase before them: for POUCH_MONEY_3, pouch - 1 is
        // qvex_time_pan_pouch_money_2. This relies on consecutive product ids.
        return Player.Purchase.HasRecord(pouch - 1) && Player.Stage.BestStage >= SpecCall.Option(stage);
    }

    static bool LacksOrbStones()
    {
        int tier = Player.FoxOrb.GetCurrentTier();
        var orbs = Player.FoxOrb.All.Where(orb => orb.Spec.tier == tier).ToList();
        return tier != 1 && orbs.Exists(static orb => orb.Level != 1) && !orbs.Exists(static orb => orb.Unlocked && orb.CanCost());
    }

    /// <summary>The first occasion on this device only counts; the offer opens at the second.</summary>
    static bool HasGoodDayWaited()
    {
        // Read before it is set, so the first call returns false and later ones true.
        bool hasWaited = hadGoodDay.Value;
        hadGoodDay.Value = true;
        return hasWaited;
    }

    static long Amount(eCurrencyType currency) => ItemSystem.GetAmount((int)currency);
}
