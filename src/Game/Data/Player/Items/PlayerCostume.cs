using Google.Protobuf.Collections;
using Newtonsoft.Json;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Missions;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>
/// The wardrobe. The hero wears a costume for each family of weapons; the one of the weapon in his hands counts. All break levels of
/// a grade together open the steps of its transcendence.
/// </summary>
public sealed partial class PlayerCostume : Inventory<ItemDataCostume>, IPlayerDataBase
{
    const int LowestGrade = 1, HighestGrade = 6;

    static readonly int[] prologue = [56101, 56201, 56301, 56401, 56501, 56601];

    readonly Dictionary<eWeaponType, ItemDataCostume?> dicEquippedItem = [];
    readonly Dictionary<int, int> dicBreakLevelSum = [];

    /// <summary>None for a family without one.</summary>
    [JsonIgnore]
    public IReadOnlyDictionary<eWeaponType, ItemDataCostume?> DicEquippedItem
    {
        get
        {
            if (dicEquippedItem.Count == 0) UpdateEquippedData();
            return dicEquippedItem;
        }
    }

    /// <summary>What counts now: the prologue and some battles have loadouts of their own.</summary>
    [JsonIgnore]
    public Types.Preset CurAppliedPreset => PDManager.Data.DungeonPreset.Applied(
        static own => own.costumePreset, static battle => battle.costumePreset, static () => Types.Preset.Of(prologue));

    [JsonIgnore]
    public Dictionary<eWeaponType, int> DicEquippedId =>
        CurAppliedPreset.DicEquippedId.ToDictionary(static worn => (eWeaponType)worn.Key, static worn => worn.Value);

    [JsonIgnore] public ItemDataCostume? CurUsed => CurAppliedPreset.DicEquippedId.TryGetValue((int)GetCurUsedWeapon(), out int id) ? Find(id) : null;

    private protected override RepeatedField<ItemDataCostume> Entries => Items;
    private protected override eItemMainType Kind => eItemMainType.COSTUME;

    public static eWeaponType GetCurUsedWeapon() => PDManager.Data.Weapon.CurUsed?.WeaponType ?? eWeaponType.NONE;

    public void CheckData()
    {
        Presets.CheckPresets();
        InitInventory();
        InitBreakLevelSumDic(0);
        CheckAndResetTranscendence();
    }

    public void InitData()
    {
        dicEquippedItem.Clear();
        foreach (var costume in DicItems.Values) costume.Init();
    }

    public ItemDataCostume? GetCostumeData(int id) => Find(id);

    public bool IsEquipped(int id) => CurAppliedPreset.DicEquippedId.Values.Contains(id);

    public bool EquipItem(int id)
    {
        if (GetCostumeData(id) is not { Unlocked: true } costume) return false;
        Wear(ePresetCategory.COSTUME, id, (int)costume.WeaponType);
        MissionConditionSystem.UpdateMission();
        HeroRemark.OnEquip("COSTUME");
        return true;
    }

    public bool UnEquipItem(eWeaponType type)
    {
        Wear(ePresetCategory.COSTUME, 0, (int)type);
        return true;
    }

    public override void UpdateEquippedData()
    {
        dicEquippedItem.Clear();
        foreach (var (type, id) in CurAppliedPreset.DicEquippedId) dicEquippedItem[(eWeaponType)type] = Find(id);
    }

    /// <summary>The finest one that he wears with a weapon that he carries; 0 if there is none.</summary>
    public int GetBestCostume()
    {
        var weapons = PDManager.Data.Weapon;
        var families = weapons.CurAppliedPreset.EquippedIds.Select(id => weapons.GetWeaponData(id)?.WeaponType).ToHashSet();
        return CurAppliedPreset.DicEquippedId.Values.Select(Find).Where(costume => costume is not null && families.Contains(costume.WeaponType))
            .MaxBy(static costume => costume!.SpecItem.TotalRarity)?.Id ?? 0;
    }

    /// <summary>Only breaks count anew: a costume just won waits for the next one.</summary>
    /// <param name="grade">0 for all grades.</param>
    public void InitBreakLevelSumDic(int grade)
    {
        foreach (int rarity in grade == 0 ? Enumerable.Range(LowestGrade, HighestGrade - LowestGrade + 1) : [grade])
            dicBreakLevelSum[rarity] = All.Where(costume => costume.Unlocked && costume.SpecItem.rarity == rarity).Sum(static costume => costume.BreakLevel);
    }

    public int GetBreakLevelSum(int grade) => dicBreakLevelSum.GetValueOrDefault(grade);

    public int GetCurrTranscendenceLevel(int grade) => DicTranscendence.TryGetValue(grade, out int level) ? level : 0;

    public bool CanLevelUpTranscendence(int grade)
    {
        int level = GetCurrTranscendenceLevel(grade);
        if (level >= SpecCall.GetCostumeTranscendenceMaxLevel(grade)) return false;

        var next = SpecCall.GetCurrCostumeTranscendence(grade, level) is { } reached
            ? SpecCall.GetNextCostumeTranscendence(reached)
            : SpecCall.GetFirstCostumeTranscendence(grade);
        return next is not null && next.level <= GetBreakLevelSum(grade);
    }

    public void AddTranscendenceLevel(int grade, int level)
    {
        DicTranscendence[grade] = level;
        HeroEffectSystem.UpdateCostumeTranscendence();
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.HERO_COSTUME);
        PDManager.RequestSave(eUserData.Costume);
    }

    private protected override void UpdateEquippedEffects()
    {
        HeroEffectSystem.UpdateCostumeStateData(0);
        HeroEffectSystem.UpdateEquippedCostume();
    }

    private protected override ItemDataCostume NewEntry(int id) => new(id, 0);

    void CheckAndResetTranscendence()
    {
        foreach (int grade in DicTranscendence.Keys.ToList())
            if (DicTranscendence[grade] > GetBreakLevelSum(grade)) DicTranscendence[grade] = 0;
    }

    public static partial class Types
    {
        /// <summary>The costume for each family of weapons, 0 for none.</summary>
        public sealed partial class Preset : IPlayerDataBase
        {
            public void CheckData()
            {
                for (var type = eWeaponType.RAPIER; type <= eWeaponType.SHAN; type++) DicEquippedId.TryAdd((int)type, 0);
            }

            /// <param name="ids">In the order of the families.</param>
            internal static Preset Of(int[] ids)
            {
                var preset = new Preset();
                for (int i = 0; i < ids.Length; i++) preset.DicEquippedId.Add((int)eWeaponType.RAPIER + i, ids[i]);
                return preset;
            }
        }
    }
}
