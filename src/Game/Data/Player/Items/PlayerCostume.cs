/*
 * Manages the costumes, the one equipped per weapon type, and the transcendence level of each
 * grade. Equipped ids are read from CurAppliedPreset, which may be the prologue's or a battle's,
 * and dicEquippedItem caches the entries they point to. Transcendence rests on dicBreakLevelSum,
 * which InitBreakLevelSumDic must refresh before CanLevelUpTranscendence or
 * CheckAndResetTranscendence can give a current answer. On loading, CheckData runs these steps in
 * that order and InitData then prepares the entries.
 */
using Google.Protobuf.Collections;
using Newtonsoft.Json;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.HeroEffects;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>
/// The costumes. One is equipped per weapon type, and the one for the current weapon applies. The sum of a grade's
/// break levels unlocks its transcendence steps.
/// </summary>
public sealed partial class PlayerCostume : Inventory<ItemDataCostume>, IPlayerDataBase
{
    const int LowestGrade = 1, HighestGrade = 6;

    /// <summary>
    /// Costume ids in weapon type order: Preset.Of gives the first to RAPIER and each later one to
    /// the next type.
    /// </summary>
    static readonly int[] prologue = [56101, 56201, 56301, 56401, 56501, 56601];

    readonly Dictionary<eWeaponType, ItemDataCostume?> dicEquippedItem = [];
    readonly Dictionary<int, int> dicBreakLevelSum = [];

    /// <summary>Null for a weapon type without a costume.</summary>
    [JsonIgnore]
    public Dictionary<eWeaponType, ItemDataCostume?> DicEquippedItem
    {
        get
        {
            if (dicEquippedItem.Count == 0) UpdateEquippedData();
            return dicEquippedItem;
        }
    }

    /// <summary>The preset in force. The prologue and preset battles override the player's own.</summary>
    [JsonIgnore]
    public Types.Preset CurAppliedPreset => PDManager.Data.DungeonPreset.Applied(
        static own => own.costumePreset, static battle => battle.costumePreset, static () => Types.Preset.Of(prologue));

    [JsonIgnore]
    public Dictionary<eWeaponType, int> DicEquippedId =>
        CurAppliedPreset.DicEquippedId.ToDictionary(static worn => (eWeaponType)worn.Key, static worn => worn.Value);

    /// <summary>
    /// Null if the preset has no slot for the current weapon's type, or if the id in that slot
    /// finds no costume.
    /// </summary>
    [JsonIgnore] public ItemDataCostume? CurUsed => CurAppliedPreset.DicEquippedId.TryGetValue((int)GetCurUsedWeapon(), out int id) ? Find(id) : null;

    private protected override RepeatedField<ItemDataCostume> Entries => Items;
    private protected override eItemMainType Kind => eItemMainType.COSTUME;

    public static eWeaponType GetCurUsedWeapon() => PDManager.Data.Weapon.CurUsed?.WeaponType ?? eWeaponType.NONE;

    public void CheckData()
    {
        Presets.CheckPresets();
        InitInventory();
        // The order matters. The sums need the entries that InitInventory prepares, and the reset
        // needs the sums: a grade without one counts as 0, so each stored level above 0 would be
        // wiped.
        InitBreakLevelSumDic(0);
        CheckAndResetTranscendence();
    }

    public void InitData()
    {
        dicEquippedItem.Clear();
        foreach (var costume in DicItems.Values)
        {
            costume.InitSkillData();
            costume.InitMaxLevelData();
        }
    }

    public ItemDataCostume? GetCostumeData(int id) => Find(id);

    /// <summary>
    /// Looks at the preset in force, so during the prologue it answers for the prologue's costumes.
    /// Id 0 matches any empty slot.
    /// </summary>
    public bool IsEquipped(int id) => CurAppliedPreset.DicEquippedId.Values.Contains(id);

    public bool EquipItem(int id)
    {
        // Fails for an unknown or locked costume. The slot follows from the costume's own weapon
        // type, so callers cannot choose a wrong one.
        if (GetCostumeData(id) is not { Unlocked: true } costume) return false;
        WearWithRemark(ePresetCategory.COSTUME, id, (int)costume.WeaponType);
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

    /// <summary>The id of the rarest equipped costume that matches an equipped weapon, or 0.</summary>
    public int GetBestCostume()
    {
        var weapons = PDManager.Data.Weapon;
        // A weapon slot whose id finds nothing adds null to the set, which matches no costume
        // because a costume's type is never null.
        var families = weapons.CurAppliedPreset.EquippedIds.Select(id => weapons.GetWeaponData(id)?.WeaponType).ToHashSet();
        // With no match, MaxBy returns null and the result is 0. Between equally rare costumes the
        // first in the preset's order wins.
        return CurAppliedPreset.DicEquippedId.Values.Select(Find).Where(costume => costume is not null && families.Contains(costume.WeaponType))
            .MaxBy(static costume => costume!.SpecItem.TotalRarity)?.Id ?? 0;
    }

    /// <summary>Runs only on loading and after a break, so a new costume does not count until then.</summary>
    /// <param name="grade">0 for all grades.</param>
    public void InitBreakLevelSumDic(int grade)
    {
        // Grade 0 recalculates grades 1 to 6, another value only that grade. Locked costumes are
        // left out: break levels 3 and 2 on unlocked costumes and 4 on a locked one sum to 5.
        foreach (int rarity in grade == 0 ? Enumerable.Range(LowestGrade, HighestGrade - LowestGrade + 1) : [grade])
            dicBreakLevelSum[rarity] = All.Where(costume => costume.Unlocked && costume.SpecItem.rarity == rarity).Sum(static costume => costume.BreakLevel);
    }

    public int GetBreakLevelSum(int grade) => dicBreakLevelSum.GetValueOrDefault(grade);

    public int GetCurrTranscendenceLevel(int grade) => DicTranscendence.TryGetValue(grade, out int level) ? level : 0;

    public bool CanLevelUpTranscendence(int grade)
    {
        int level = GetCurrTranscendenceLevel(grade);
        if (level >= SpecCall.GetCostumeTranscendenceMaxLevel(grade)) return false;

        // If no step matches the current level, as before the first step is taken, the grade's
        // first step is next; otherwise it is the one after the step reached.
        var next = SpecCall.GetCurrCostumeTranscendence(grade, level) is { } reached
            ? SpecCall.GetNextCostumeTranscendence(reached)
            : SpecCall.GetFirstCostumeTranscendence(grade);
        // A step's level is also the break level sum it requires. With a sum of 12, a next step of
        // level 10 is open and one of level 15 is not.
        return next is not null && next.level <= GetBreakLevelSum(grade);
    }

    /// <summary>
    /// Stores the given level as it is, not as an increment, and checks neither the cap nor the
    /// sum. Callers need CanLevelUpTranscendence first.
    /// </summary>
    public void AddTranscendenceLevel(int grade, int level)
    {
        DicTranscendence[grade] = level;
        HeroEffectSystem.UpdateCostumeTranscendence();
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.HERO_COSTUME);
        PDManager.RequestSave(eUserData.Costume);
    }

    /// <summary>A level above the break level sum falls back to 0, not to the nearest step.</summary>
    public void CheckAndResetTranscendence()
    {
        // The keys are copied so that writing to the map does not disturb the loop. A stored level
        // of 10 with a sum of 8 becomes 0.
        foreach (int grade in DicTranscendence.Keys.ToList())
            if (DicTranscendence[grade] > GetBreakLevelSum(grade)) DicTranscendence[grade] = 0;
    }

    private protected override void UpdateEquippedEffects()
    {
        HeroEffectSystem.UpdateCostumeStateData(0);
        HeroEffectSystem.UpdateEquippedCostume();
    }

    private protected override ItemDataCostume NewEntry(int id) => new(id, 0);

    public static partial class Types
    {
        /// <summary>The costume id for each weapon type; 0 if empty.</summary>
        public sealed partial class Preset : IPlayerDataBase
        {
            public void InitData() => CheckData();

            public void CheckData()
            {
                // Adds empty slots for missing weapon types and leaves equipped ids alone, so it
                // can run repeatedly.
                for (var type = eWeaponType.RAPIER; type <= eWeaponType.SHAN; type++) DicEquippedId.TryAdd((int)type, 0);
            }

            /// <param name="ids">In weapon type order.</param>
            internal static Preset Of(int[] ids)
            {
                var preset = new Preset();
                // Pairs ids with types by position, so index 2 goes to RAPIER + 2. This needs
                // consecutive weapon type values and no more ids than types.
                for (int i = 0; i < ids.Length; i++) preset.DicEquippedId.Add((int)eWeaponType.RAPIER + i, ids[i]);
                return preset;
            }
        }
    }
}
