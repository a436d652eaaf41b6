using Thornvale.Game.Battle.Core;
using Thornvale.Game.World;

namespace Thornvale.Game.Systems.Dungeons;

/// <summary>Holds the penalties of the current dungeon stage, and checks presets and items against a penalty set.</summary>
public static class StagePenaltySystem
{
    /// <summary>Adding a weapon type or costume attribute to these gives its penalty.</summary>
    const eStagePenalty BeforeWeapons = eStagePenalty.NONE, BeforeCostumes = eStagePenalty.NOT_AVAILABLE_SKILL_THIRD;

    static IPenaltyData? _currData;
    static eBattleMode mode;

    static StagePenaltySystem() => StaticState.ResetBy(InitData);

    /// <summary>Clears the penalties. Called on every dungeon entry.</summary>
    public static void InitData() => _currData = null;

    /// <summary>Called on entering a dungeon that has penalties.</summary>
    public static void InitData(eDungeonType dungeonType, int stageId)
    {
        _currData = SpecCall.GetPenaltyData(dungeonType, stageId);
        mode = dungeonType == eDungeonType.BOSSRAID ? eBattleMode.BOSSRAID : eBattleMode.TRIAL_TOWER;
    }

    /// <summary>Stays true after the dungeon is left, until the next entry.</summary>
    public static bool HasData() => _currData is not null;

    /// <summary>Whether the penalty applies to the running battle.</summary>
    public static bool HasKey(eStagePenalty key) => HasKey(key, out _);

    /// <param name="resultValue">The penalty's rate, or 0.</param>
    /// <inheritdoc cref="HasKey(eStagePenalty)"/>
    public static bool HasKey(eStagePenalty key, out float resultValue)
    {
        resultValue = 0;
        return InGameManager.BattleMode == mode && _currData is not null && _currData.HasPenalty(key, out resultValue);
    }

    /// <summary>Whether the preset holds a forbidden weapon, costume or guardian.</summary>
    public static bool InViolate(DungeonPreset preset, IPenaltyData penaltyData) =>
        preset.EquipedWeaponIds.Any(id => id != 0 && IsWeaponForbidden(SpecCall.GetItemById(id)?.sub_type ?? 0, penaltyData))
        || preset.EquipedCostumeIds.Any(id => id != 0 && IsCostumeForbidden(SpecCall.GetCostumeByItemId(id)?.attribute ?? 0, penaltyData))
        || preset.SelectedGuardianId != 0 && penaltyData.HasPenalty(eStagePenalty.NOT_AVAILABLE_GUARDIAN);

    /// <summary>Replaces the list with a filtered copy if it holds a forbidden item.</summary>
    public static void GetWeaponListExcludedAsPenalty(ref List<ItemDataWeapon> listItem, IPenaltyData? penaltyData)
    {
        if (listItem.Exists(item => IsWeaponInViolate(item, penaltyData))) listItem = listItem.FindAll(item => !IsWeaponInViolate(item, penaltyData));
    }

    /// <inheritdoc cref="GetWeaponListExcludedAsPenalty"/>
    public static void GetCostumeListExcludedAsPenalty(ref List<ItemDataCostume> listItem, IPenaltyData? penaltyData)
    {
        if (listItem.Exists(item => IsCostumeInViolate(item, penaltyData))) listItem = listItem.FindAll(item => !IsCostumeInViolate(item, penaltyData));
    }

    public static bool IsWeaponInViolate(ItemDataWeapon? item, IPenaltyData? penaltyData) =>
        item is not null && penaltyData is not null && IsWeaponForbidden((int)item.WeaponType, penaltyData);

    public static bool IsCostumeInViolate(ItemDataCostume? item, IPenaltyData? penaltyData) =>
        item is not null && penaltyData is not null && IsCostumeForbidden(item.SpecCostume.attribute, penaltyData);

    static bool IsWeaponForbidden(int type, IPenaltyData penalties) =>
        type is >= (int)eWeaponType.RAPIER and <= (int)eWeaponType.SHAN && penalties.HasPenalty(BeforeWeapons + type);

    static bool IsCostumeForbidden(int attribute, IPenaltyData penalties) =>
        attribute is >= (int)eAttributeType.FIRE and <= (int)eAttributeType.LIGHTNING && penalties.HasPenalty(BeforeCostumes + attribute);
}
