/*
 * Describes the player for the other events. SetCustomFixedValue gives account values to
 * MerrowEvent, and Report calls it for Extras.UserValues; GetCommonPlayerInfo lists the equipped
 * items, which Report appends for Extras.Equipment. STATE_INFO joins that list with balances,
 * progress, possessions and settings in one event. Player is the data of the current theme,
 * whereas SetCustomFixedValue takes the account's values from the normal theme. Missing records
 * make these readers throw, so they must run under Attempt or Try.
 */
using System.Globalization;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Net;
using Thornvale.Game.World;

namespace Thornvale.Game.Analytics;

/// <content>Descriptions of the player: the fixed user values, the equipped items and the hourly state dump.</content>
public sealed partial class LogManager
{
    /// <summary>
    /// Indexed by rarity minus 1; GetRarityString checks the range, which must grow together with
    /// this list.
    /// </summary>
    static readonly string[] Rarities = ["C", "B", "A", "S", "SS", "SSS"];

    /// <summary>
    /// The position sets the number in the event: RAPIER is equip_costume1 and SHAN equip_costume6.
    /// Reordering would change what each name means, so append new types at the end.
    /// </summary>
    static readonly eWeaponType[] CostumeOrder =
        [eWeaponType.RAPIER, eWeaponType.HAMMER, eWeaponType.GATLING, eWeaponType.SPEAR, eWeaponType.CROSSBOW, eWeaponType.SHAN];

    /// <summary>
    /// The position gives the number in "stat_growth_": atk_power is 1 and atk_power_rate is 6.
    /// </summary>
    static readonly eStat[] ReportedTrainings =
        [eStat.atk_power, eStat.max_hp, eStat.hp_regen, eStat.critical_rate, eStat.critical_damage_rate, eStat.atk_power_rate];

    /// <summary>
    /// Looked up at each use, so it follows a change of theme; do not keep the result across one.
    /// </summary>
    static PlayerData Player => PDManager.Data;

    public static void STATE_INFO()
    {
        if (PDManager.Theme == eGameTheme.DREAM) return;
        // The equipped items are spread in here and not requested through Extras.Equipment, which
        // would add the same names again and throw. Names must be unique across the five lists, as
        // a repeated one overwrites the earlier value.
        Report("STATE_INFO", static () => [.. GetCommonPlayerInfo(), .. Balances(), .. Advancement(), .. Possessions(), .. Options()]);
    }

    static void SetCustomFixedValue()
    {
        // Before the data is loaded nothing is set and nothing fails, so events from the start of
        // a launch can still be sent.
        if (!PDManager.IsInitialized) return;

        // In the dream theme the current data holds a blank profile, purchase record and orbs.
        var account = PDManager.NormalThemeData;
        var profile = account.Profile;
        var firstLogin = profile.FirstLoginTimeSecond.ToDateTime();
        // The same id goes out under two names, "user_id" and "server_uid".
        Set("user_id", GrpcManager.GetUserUid());
        Set("server_uid", GrpcManager.GetUserUid());
        Set("server", profile.Country);
        Set("pay_count", account.Purchase.TotalPurchaseCount);
        // Sent as text with two decimals and group separators: 1234.5 becomes "1,234.50" in any
        // system language.
        Set("pay_amount", Price(account.Purchase.GetTotalPurchasePrice()));
        Set("total_play_time", profile.PlayTimeSec / 60);
        Set("total_session_count", profile.TotalSessionCount);
        Set("daily_visit_count", profile.DailyVisitCount);
        Set("since_join_date", profile.DaysSinceFirstLogin);
        Set("user_level", account.Level.Level);
        // The invariant culture keeps the Gregorian year; under a culture with another calendar
        // the same date would be written differently.
        Set("user_install_date", firstLogin.ToString("yyyyMMdd", CultureInfo.InvariantCulture));
        // Read from the current theme, like the gem balance below, and not from the normal theme's
        // account as the values above are.
        Set("best_stage", Player.Stage.BestStage);
        // Power needs a hero in a running game. Without one the value is not set by this call, so
        // a value set earlier is not cleared.
        if (InGameManager.IsInitialized && InGameManager.Hero is { } hero)
            Set("user_power", hero.Module<UnitStatModule>()!.GetTotalPower().ToString("#", CultureInfo.InvariantCulture));
        Set("theme", PDManager.Theme);
        Set("report_time", TimeManager.Now.ToString("yyyyMMddHHmmss", CultureInfo.InvariantCulture));
        Set("current_hard_currency", Player.Currency.GetAmount(eCurrencyType.GEM));
        Set("user_awakening_grade", account.FoxOrb.GetCurrentTier());

        // Only MerrowEvent receives these values; the platform's service gets just the parameters
        // of each event.
        static void Set(string name, object value) => MerrowEvent.SetCustomFixedValue(name, value);
    }

    /// <summary>
    /// An iterator: nothing is read until the caller enumerates it, so it must be enumerated under
    /// Attempt. An empty slot gives an empty text, which keeps the set of names the same for each
    /// player.
    /// </summary>
    static IEnumerable<(string, object?)> GetCommonPlayerInfo()
    {
        for (int slot = 0; slot < PlayerWeapon.Slots; slot++) yield return ($"equip_weapon{slot + 1}", Describe(Player.Weapon.ListEquippedItem[slot]));
        yield return ("equip_armor1", Describe(Player.Armor.DicEquippedItem[eArmorType.HELMET]));
        yield return ("equip_armor2", Describe(Player.Armor.DicEquippedItem[eArmorType.SHIRTS]));
        for (int slot = 0; slot < PlayerPet.Slots; slot++) yield return ($"equip_pet{slot + 1}", Describe(Player.Pet.ListEquippedItem[slot]));
        foreach (var (index, type) in CostumeOrder.Index())
        {
            // A costume has its break level before its level: rarity 3, break level 2, level 10
            // and id 501 give "A_2_10_501". The dictionary must have an entry for each type, null
            // if nothing is worn, since a missing key throws.
            yield return ($"equip_costume{index + 1}", Player.Costume.DicEquippedItem[type] is { } costume
                ? $"{GetRarityString(costume.SpecItem.rarity)}_{costume.BreakLevel}_{costume.Level}_{costume.Id}" : "");
        }

        // Rarity 4, level 12 and id 301 give "S_12_301".
        static string Describe(IItemData? item) => item is null ? "" : $"{GetRarityString(item.SpecItem.rarity)}_{item.Level}_{item.Id}";
    }

    /// <summary>
    /// 1 gives "C" and 6 "SSS". Any other number gives an empty text and does not throw, so an
    /// unknown rarity does not cost the whole event.
    /// </summary>
    static string GetRarityString(int rarity) => rarity is >= 1 and <= 6 ? Rarities[rarity - 1] : "";

    static (string, object?)[] Balances()
    {
        // Each numbered name is tied to one currency, so a new currency needs a new number. Trait
        // points are not a currency and come from Player.Trait.
        return
        [
            ("has_hard_currency_1", Held(eCurrencyType.COSTUME_SUMMON_TICKET)),
            ("has_hard_currency_2", Held(eCurrencyType.FREE_COIN)),
            ("has_hard_currency_3", Held(eCurrencyType.GEM)),
            ("has_soft_currency_1", Held(eCurrencyType.GOLD)),
            ("has_soft_currency_2", Player.Trait.Point),
            ("has_soft_currency_3", Held(eCurrencyType.SKILL_SCROLL_ALL)),
            ("has_soft_currency_4", Held(eCurrencyType.MEDITATION_TRAIN_STONE)),
            ("has_soft_currency_5", Held(eCurrencyType.FOX_ORB_STONE)),
            ("has_soft_currency_6", Held(eCurrencyType.ATTRIBUTE_STONE_FIRE)),
            ("has_soft_currency_7", Held(eCurrencyType.ATTRIBUTE_STONE_ICE)),
            ("has_soft_currency_8", Held(eCurrencyType.ATTRIBUTE_STONE_LIGHTNING)),
        ];

        static long Held(eCurrencyType currency) => Player.Currency.GetAmount(currency);
    }

    static (string, object?)[] Advancement()
    {
        // The level_skill text ends each level with a semicolon, so levels 3 and 5 give "3;5;",
        // where Join would give "3;5".
        return
        [
            ("dungeon_gem_level", Cleared(eDungeonType.GEM)),
            ("dungeon_gold_level", Cleared(eDungeonType.GOLD)),
            ("dungeon_skill_level", Cleared(eDungeonType.SKILL)),
            ("dungeon_attribute_fire", HighScore(1)),
            ("dungeon_attribute_ice", HighScore(2)),
            ("dungeon_attribute_lightening", HighScore(3)),
            .. ReportedTrainings.Select(static (stat, index) => ($"stat_growth_{index + 1}", (object?)Player.Train.GetTrain(0, stat)!.Level)),
            ("level_skill", string.Concat(Player.Skill.Skills.Select(static skill => $"{skill.Level};"))),
        ];

        static int Cleared(eDungeonType dungeon) => Player.Dungeon.GetDungeon(dungeon).HighestClearStage;

        // The order selects the attribute: 1 is fire, 2 ice and 3 lightning, as used above.
        static string HighScore(int order) =>
            Utils.GetAlphabetText((double)Player.Dungeon.GetDungonHighScoreData(eDungeonType.ATTRIBUTE, order).GetHighScore());
    }

    static (string, object?)[] Possessions()
    {
        // The three costume texts walk this one list, so their entries match by position.
        // Filtering one of them separately would break that.
        var costumes = Player.Costume.All.Where(static costume => costume.Unlocked).ToList();
        // Sets keep the order of the card table, and the position in the result tells which set a
        // count belongs to. With sets 1, 2 and 3 and two equipped cards of set 2 the text is
        // "0;2;0"; an empty card slot counts for none.
        var sets = SpecDataManager.Instance!.SpecMonsterCard.All.Select(static card => card.set_group_id).Distinct();
        return
        [
            ("count_weapon", Amounts(Player.Weapon.All)),
            ("count_armor1", Amounts(Player.Armor.All.Where(static armor => armor.ArmorType == eArmorType.HELMET))),
            ("count_armor2", Amounts(Player.Armor.All.Where(static armor => armor.ArmorType == eArmorType.SHIRTS))),
            ("count_pet", Amounts(Player.Pet.All)),
            ("costume_index", string.Concat(costumes.Select(static costume => $"{costume.Id};"))),
            ("costume_lv", string.Concat(costumes.Select(static costume => $"{costume.Level};"))),
            ("costume_grade", string.Concat(costumes.Select(static costume => $"{costume.BreakLevel};"))),
            ("monster_card_sets", Join(sets, static set => Player.MonsterCard.ListEquippedItem.Count(card => card?.SpecMonsterCard.set_group_id == set))),
        ];

        // Locked items are left out. Items 101 with 3 pieces and 205 with 1 give "101_3;205_1;".
        static string Amounts(IEnumerable<IItemData> items) =>
            string.Concat(items.Where(static item => item.Unlocked).Select(static item => $"{item.Id}_{item.Amount};"));
    }

    static (string, object?)[] Options()
    {
        // A volume of 1 or more is reported as on, anything lower as off. Camera shake and push
        // alarms are sent as their own values, without OnOff.
        return
        [
            ("camera_moving_check", PlayerSettings.CameraShake.Value),
            ("bgm_check", OnOff(SoundManager.GetBGMVolume() >= 1)),
            ("sound_effect_check", OnOff(SoundManager.GetSFXVolume() >= 1)),
            ("voice_check", OnOff(SoundManager.GetVoxVolume() >= 1)),
            ("graphic_effect_check", OnOff(PowerSaveSystem.useSimplification)),
            ("guardian_effect_check", OnOff(PlayerSettings.HasCalmGuardians.Value)),
            ("auto_sleep_check", OnOff(PowerSaveSystem.useAutoPowerSave)),
            ("push_alarm_check", LocalNotificationManager.IsLocalPushOn),
        ];

        static string OnOff(bool isOn) => isOn ? "on" : "off";
    }
}
