using Thornvale.Game.Analytics;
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

        var price = guardian.Skill!.SpecCurSkillLevel!;
        if (!ItemSystem.UseItem(price.level_up_item_id_1, price.level_up_item_count_1, At, "guardian_level_up")) return false;

        guardian.AddLevel();
        LogManager.GUARDIAN_LEVEL_UP(price.level_up_item_count_1, ((eCurrencyType)price.level_up_item_id_1).ToEnumString(), guardian.Level,
            guardian.Type.ToEnumString());
        return true;
    }

    /// <summary>Rerolls every open slot that isn't locked. The caller refreshes the hero's effects and saves when a series of blessings ends.</summary>
    public static bool Bless(GuardianData guardian)
    {
        if (!ItemSystem.UseItem((int)guardian.GetBlessMaterialType(), guardian.GetNeedMaterialAmount(), At, "guardian_bless")) return false;

        foreach (var slot in guardian.Blesses.Where(slot => !slot.Locked && guardian.IsBlessable(slot.Idx)))
            PDManager.Data.Guardian.SetRandomBlessData(guardian.Type, slot.Idx);
        MissionConditionSystem.ReportMission(eMissionType.USE_GUARDIAN_BLESS, 1);
        return true;
    }
}
