using Google.Protobuf.Collections;
using Newtonsoft.Json;
using Thornvale.Game.Systems.HeroEffects;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The guardians and their blessings. At most one guardian is equipped.</summary>
public sealed partial class PlayerGuardian : EntryCollection<GuardianData>, IPlayerDataBase
{
    public const int BlessCount = 7;

    const int PrologueGuardian = 101;

    [JsonIgnore] public Callbacks OnEquippedGuardianUpdated { get; } = new();

    /// <summary>The preset in force. The prologue and preset battles override the player's own.</summary>
    [JsonIgnore]
    public Types.Preset CurAppliedPreset => PDManager.Data.DungeonPreset.Applied(
        static own => own.guardianPerset, static battle => battle.guardianPerset, static () => new Types.Preset { EquippedId = PrologueGuardian });

    [JsonIgnore] public int EquippedId => CurAppliedPreset.EquippedId;
    [JsonIgnore] public GuardianData? EquippedGuardian => Find(EquippedId);

    private protected override RepeatedField<GuardianData> Entries => Guardians;
    private protected override IEnumerable<int> KnownIds => SpecCall.GetGuardianSkillAll().Select(static row => row.id);

    public void CheckData()
    {
        Presets.CheckPresets();
        InitInventory();
    }

    /// <summary>Also adds missing bless slots.</summary>
    public override void InitInventory()
    {
        base.InitInventory();
        foreach (var guardian in Guardians)
        {
            var slots = guardian.Blesses;
            slots.Fill(BlessCount, () => new GuardianBlessData(slots.Count));
            slots.SortBy(static slot => slot.Idx);
        }
    }

    public void InitData()
    {
        foreach (var guardian in DicItems.Values) guardian.InitSkillData();
    }

    public GuardianData? GetGuardianData(int id) => Find(id);

    /// <summary>Free. The caller checks <see cref="GuardianData.CanUnlock"/> first.</summary>
    public void UnlockGuardian(int id) => Find(id)?.SetUnlock();

    public bool EquipGuardian(int id)
    {
        if (Find(id) is not { Unlocked: true }) return false;
        PDManager.Data.DungeonPreset.UpdateCurDefaultPreset(ePresetCategory.GUARDIAN, id, 0);
        HeroEffectSystem.UpdateEquippedGuardian();
        HeroRemark.OnEquip(ePresetCategory.GUARDIAN);
        OnEquippedGuardianUpdated.Raise();
        return true;
    }

    public bool UnEquipGuardian()
    {
        PDManager.Data.DungeonPreset.UpdateCurDefaultPreset(ePresetCategory.GUARDIAN, 0, 0);
        SetPresetChanged();
        return true;
    }

    /// <summary>Call after any change of the equipped guardian.</summary>
    public void SetPresetChanged()
    {
        HeroEffectSystem.UpdateEquippedGuardian();
        OnEquippedGuardianUpdated.Raise();
    }

    /// <summary>
    /// Rolls a new effect for one slot. The caller pays first, and after the last slot saves the record and updates
    /// the hero's effects.
    /// </summary>
    public void SetRandomBlessData(eGuardianType guardianType, int idx)
    {
        var slot = DicItems.Values.First(guardian => guardian.Type == guardianType).Blesses.First(bless => bless.Idx == idx);
        int grade = SpecCall.GetGuardianProb(Dice.Rules.Next(SpecCall.GetGuardianProbAll().Sum(static row => row.probability))).grade;
        // The first slot has its own pool of effects.
        int first = idx == 0 ? 1 : 0;
        var bless = Utils.RandomPick(SpecCall.GetGuardianBlessByGrade(grade).Where(row => row.only_first_slot == first).ToList());
        slot.SetData(bless.effect_key, bless.effect_value, grade);
    }

    private protected override GuardianData NewEntry(int id) => new(id);

    public static partial class Types
    {
        public sealed partial class Preset : IPlayerDataBase;
    }
}
