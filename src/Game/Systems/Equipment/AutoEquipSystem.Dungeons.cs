using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.Systems.HeroEffects;

namespace Thornvale.Game.Systems.Equipment;

/// <content>Proposals for dungeon presets, as weapon and costume ids by slot (0 for empty). The preset screens apply them.</content>
public static partial class AutoEquipSystem
{
    /// <param name="isForCheck">Only checks. The lists are null if there is a better choice.</param>
    /// <param name="recommend">Set in check mode if there is a better choice.</param>
    public static (List<int>? Weapons, List<int>? Costumes) GetAutoEquipList(eDungeonType dungeonType, int stageOrder, bool isForCheck, out bool recommend) =>
        Propose(PDManager.Data.DungeonPreset.GetDungeonPreset(dungeonType, stageOrder), [.. OwnedWeapons], [.. OwnedCostumes], 0, isForCheck, out recommend);

    /// <summary>Prefers costumes of the dungeon's element and includes their bonus in the score.</summary>
    /// <inheritdoc cref="GetAutoEquipList"/>
    public static (List<int>? Weapons, List<int>? Costumes) GetAttributeAutoEquipList(int attribute, bool isForCheck, out bool recommend) =>
        Propose(PDManager.Data.DungeonPreset.GetDungeonPreset(eDungeonType.ATTRIBUTE, attribute), [.. OwnedWeapons], [.. OwnedCostumes], attribute, isForCheck, out recommend);

    /// <summary>Ignores forbidden items, including those already in the preset.</summary>
    /// <inheritdoc cref="GetAutoEquipList"/>
    public static (List<int>? Weapons, List<int>? Costumes) AutoEquipByPenalty(DungeonPreset preset, IPenaltyData? penaltyData, bool isForCheck, out bool recommend)
    {
        List<ItemDataWeapon> weapons = [.. OwnedWeapons];
        List<ItemDataCostume> costumes = [.. OwnedCostumes];
        StagePenaltySystem.GetWeaponListExcludedAsPenalty(ref weapons, penaltyData);
        StagePenaltySystem.GetCostumeListExcludedAsPenalty(ref costumes, penaltyData);
        return Propose(preset, weapons, costumes, 0, isForCheck, out recommend);
    }

    static (List<int>? Weapons, List<int>? Costumes) Propose(
        DungeonPreset preset, List<ItemDataWeapon> weapons, List<ItemDataCostume> costumes, int attribute, bool isForCheck, out bool recommend)
    {
        recommend = false;
        List<int> weaponIds = [], costumeIds = [];
        for (int slot = 0; slot < PlayerWeapon.Slots; slot++)
        {
            var current = new Outfit(
                weapons.Find(item => item.Id == preset.GetIndexEqquiepdWeapon(slot)), costumes.Find(item => item.Id == preset.GetIndexEqquiepdCostume(slot)));
            Outfit[] candidates = [current, .. PlayerWeapon.GetEquippableTypeBySlot(slot).Select(type => new Outfit(BestOf(weapons, type), CostumeFor(type)))];
            var best = candidates.MaxBy(Score);
            if (isForCheck && Score(best) > Score(current))
            {
                recommend = true;
                return default;
            }
            weaponIds.Add(best.Weapon?.Id ?? 0);
            costumeIds.Add(best.Weapon is null ? 0 : best.Costume?.Id ?? 0);
        }
        return (weaponIds, costumeIds);

        ItemDataCostume? CostumeFor(eWeaponType type)
        {
            var ofType = costumes.FindAll(item => item.WeaponType == type);
            var fitting = ofType.FindAll(item => item.SpecCostume.attribute == attribute);
            return (fitting.Count > 0 ? fitting : ofType).MaxBy(static item => item.SpecItem.TotalRarity);
        }

        double Score(Outfit outfit)
        {
            double score = outfit.Score(GetCostumeItemPower);
            return attribute != 0 && outfit.Costume?.SpecCostume.attribute == attribute ? HeroEffectSystem.GetAttributeCostumeBonusMultiplied(score) : score;
        }
    }
}
