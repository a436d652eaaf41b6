using Google.Protobuf.Collections;
using Newtonsoft.Json;
using Thornvale.Game.Systems.HeroEffects;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The guardians and their blessings. One of them stands by the hero.</summary>
public sealed partial class PlayerGuardian : EntryCollection<GuardianData>, IPlayerDataBase
{
    public const int BlessCount = 7;

    const int PrologueGuardian = 101;

    [JsonIgnore] public Callbacks OnEquippedGuardianUpdated { get; } = new();

    /// <summary>What counts now: the prologue and some battles have loadouts of their own.</summary>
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

    /// <summary>Costs nothing; whether it may be is <see cref="GuardianData.CanUnlock"/>'s question.</summary>
    public void UnlockGuardian(int id) => Find(id)?.SetUnlock();

    public bool EquipGuardian(int id)
    {
        if (Find(id) is not { Unlocked: true }) return false;
        Wear(id);
        HeroRemark.OnEquip("GUARDIAN");
        return true;
    }

    public bool UnEquipGuardian()
    {
        Wear(0);
        return true;
    }

    /// <summary>After any change of who stands by the hero.</summary>
    public void SetPresetChanged()
    {
        HeroEffectSystem.UpdateEquippedGuardian();
        OnEquippedGuardianUpdated.Raise();
    }

    /// <summary>
    /// Rolls a new blessing for a slot. Who asks for it pays before, and when all slots are rolled he saves the record and lets
    /// the hero's effects be counted anew.
    /// </summary>
    public void SetRandomBlessData(eGuardianType guardianType, int idx)
    {
        var slot = DicItems.Values.First(guardian => guardian.Type == guardianType).Blesses.First(bless => bless.Idx == idx);
        int grade = SpecCall.GetGuardianProb(Dice.Rules.Next(SpecCall.GetGuardianProbAll().Sum(static row => row.probability))).grade;
        // Some blessings are for the first slot alone.
        int first = idx == 0 ? 1 : 0;
        var bless = Utils.RandomPick(SpecCall.GetGuardianBlessByGrade(grade).Where(row => row.only_first_slot == first).ToList());
        slot.SetData(bless.effect_key, bless.effect_value, grade);
    }

    private protected override GuardianData NewEntry(int id) => new(id);

    void Wear(int id)
    {
        PDManager.Data.DungeonPreset.UpdateCurDefaultPreset(ePresetCategory.GUARDIAN, id, 0);
        SetPresetChanged();
    }

    public static partial class Types
    {
        public sealed partial class Preset : IPlayerDataBase;
    }
}
