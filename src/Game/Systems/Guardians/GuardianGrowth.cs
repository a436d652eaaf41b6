/*
 * Each operation spends its material through ItemSystem first and returns false, changing nothing,
 * if that fails. LevelUp is complete in one call, including its analytics event. Bless only rolls
 * and reports mission progress, so a series of calls must be followed by FinishBlessing to refresh
 * the hero and request the save. ReportBlessings logs the series using totals that the caller has
 * kept.
 */
using Thornvale.Game.Analytics;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Missions;

namespace Thornvale.Game.Systems.Guardians;

/// <summary>Pays for a guardian's levels and blessings.</summary>
public static class GuardianGrowth
{
    const string At = "guardian";

    public static bool LevelUp(GuardianData guardian)
    {
        if (guardian.CheckIsMaxLevel()) return false;

        // Fetched before AddLevel, so the event below reports the price actually paid alongside
        // the new level.
        var price = guardian.Skill!.SpecCurSkillLevel!;
        if (!ItemSystem.UseItem(price.level_up_item_id_1, price.level_up_item_count_1, At, "guardian_level_up")) return false;

        guardian.AddLevel();
        LogManager.GUARDIAN_LEVEL_UP(price.level_up_item_count_1, ((eCurrencyType)price.level_up_item_id_1).ToEnumString(), guardian.Level,
            guardian.Type.ToEnumString());
        return true;
    }

    /// <summary>Rerolls every open slot that isn't locked. Call <see cref="FinishBlessing"/> when a series of blessings has ended.</summary>
    public static bool Bless(GuardianData guardian)
    {
        if (!ItemSystem.UseItem((int)guardian.GetBlessMaterialType(), guardian.GetNeedMaterialAmount(), At, "guardian_bless")) return false;

        // One payment covers all slots rerolled here; locked and unopened slots keep what they
        // have.
        foreach (var slot in guardian.Blesses.Where(slot => !slot.Locked && guardian.IsBlessable(slot.Idx)))
            PDManager.Data.Guardian.SetRandomBlessData(guardian.Type, slot.Idx);
        MissionConditionSystem.ReportMission(eMissionType.USE_GUARDIAN_BLESS, 1);
        return true;
    }

    /// <summary>Gives the hero what was rolled, and saves it.</summary>
    public static void FinishBlessing()
    {
        HeroEffectSystem.UpdateEquippedGuardian();
        PDManager.RequestSave(eUserData.Guardian);
        PopupManager.ShowTotalPower();
    }

    public static void ReportBlessings(GuardianData guardian, int count, long paid)
    {
        // Sorted by index so that an entry's position identifies its slot, with unopened slots
        // holding their place as [None]. Values are stored in hundredths of a percent: 1250
        // becomes 12.5%.
        LogManager.GUARDIAN_BLESS([.. guardian.Blesses.OrderBy(static slot => slot.Idx).Select(EntryOf)], count, (int)paid);
        LogManager.SOFT_CURRENCY_SPENT(guardian.GetBlessMaterialType(), paid, At, "guardian_bless");

        string EntryOf(GuardianBlessData slot) => guardian.IsBlessable(slot.Idx)
            ? $"[{slot.Type};{slot.Grade};{ItemSystem.GetGradeString(slot.Grade)};{slot.Locked};{slot.Value * .01f}%]"
            : "[None]";
    }
}
