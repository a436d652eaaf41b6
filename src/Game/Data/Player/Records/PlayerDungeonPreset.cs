using JetBrains.Annotations;
using Newtonsoft.Json;
using Thornvale.Game.Systems.FoxGrades;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.World;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>
/// The single source of what is equipped: preset 0 is the current loadout, and the others are the player's saved ones.
/// Also stores a loadout for each dungeon stage.
/// </summary>
public sealed partial class PlayerDungeonPreset : IPlayerDataBase
{
    const int Current = 0;

    readonly OrderedDictionary<(eDungeonType, int), DungeonPreset> _dicPreset = [];

    /// <summary>Raised when a saved loadout is loaded or no longer matches the current one.</summary>
    [JsonIgnore] public Callbacks OnPresetIdxUpdated { get; } = new();

    [JsonIgnore] public DefaultPreset CurDefaultPreset => DefaultPresets[Current];

    /// <summary>The preset last returned by <see cref="GetDungeonPreset"/>.</summary>
    [JsonIgnore] public DungeonPreset? LastAccessPreset { get; private set; }

    /// <summary>The loadout that applies in preset battles.</summary>
    [JsonIgnore] public DungeonPresetBundle? DungeonPresetBundle { get; private set; }

    public void CheckData()
    {
        foreach (var preset in DefaultPresets.Values) preset.CheckData();
        if (!DefaultPresets.ContainsKey(Current))
        {
            DefaultPresets[Current] = new DefaultPreset();
            CurDefaultPreset.InitData();
        }

        _dicPreset.Clear();
        // A preset of an unknown dungeon type stays stored but is not indexed.
        foreach (var preset in Presets)
            if (Enum.TryParse(preset.DungeonType, out eDungeonType type)) _dicPreset.TryAdd((type, preset.StageOrder), preset);
    }

    /// <summary>Selects the preset in force for one kind of equipment.</summary>
    public T Applied<T>(Func<DefaultPreset, T> own, Func<DungeonPresetBundle, T> battle, Func<T> prologue)
    {
        if (!InGameManager.Loaded) return own(CurDefaultPreset);
        if (InGameManager.Battle is { HasFixedLoadout: true }) return prologue();
        return InGameManager.IsUsePresetBattleMode && DungeonPresetBundle is { } bundle ? battle(bundle) : own(CurDefaultPreset);
    }

    [PublicAPI]
    public bool CheckPreset(int idx) => DefaultPresets.ContainsKey(idx);

    public DefaultPreset? GetDefaultPreset(int idx) => DefaultPresets.TryGetValue(idx, out var preset) ? preset : null;

    /// <summary>Equips a saved loadout.</summary>
    public void LoadDefaultPreset(int idx)
    {
        if (!IsSlotOpen(idx) || PresetIdx == idx || GetDefaultPreset(idx) is not { } preset) return;
        PresetIdx = idx;
        CurDefaultPreset.SavePreset(preset);

        var player = PDManager.Data;
        player.Weapon.SetPresetChanged();
        player.Armor.SetPresetChanged();
        player.Costume.SetPresetChanged();
        player.Guardian.SetPresetChanged();
        player.Pet.SetPresetChanged();
        player.Relic.SetPresetChanged();
        player.MonsterCard.SetPresetChanged();
        OnPresetIdxUpdated.Raise();
        PDManager.RequestSave(eUserData.DungeonPreset);
        // Not Init, which would drop the running battle's bonuses and the hero's listeners.
        HeroEffectSystem.UpdateEffectValueAll();
    }

    /// <summary>Saves the current loadout to a slot.</summary>
    /// <param name="name">Used only when the slot is new.</param>
    public void SaveDefaultPreset(int idx, string name = "")
    {
        if (!IsSlotOpen(idx)) return;
        if (GetDefaultPreset(idx) is { } saved) saved.SavePreset(CurDefaultPreset);
        else (DefaultPresets[idx] = new DefaultPreset()).InitPreset(idx, name);
        PDManager.RequestSave(eUserData.DungeonPreset);
    }

    public bool CompareDefaultPreset(DefaultPreset preset) => CurDefaultPreset.IsSameAs(preset);

    /// <summary>Changes one slot of the current loadout. Called by the equipment records.</summary>
    /// <param name="itemId">0 empties the slot.</param>
    /// <param name="idx">The slot of weapons and pets, the type of armour, the weapon family of costumes, the group - 1 of relics.</param>
    public void UpdateCurDefaultPreset(ePresetCategory type, int itemId, int idx)
    {
        var current = CurDefaultPreset;
        switch (type)
        {
            case ePresetCategory.WEAPON: current.EquippedWeaponIds[idx] = itemId; break;
            case ePresetCategory.ARMOR: current.EquippedArmorIds[idx] = itemId; break;
            case ePresetCategory.GUARDIAN: current.GuardianIdx = itemId; break;
            case ePresetCategory.COSTUME: current.EquippedCostumeIds[idx] = itemId; break;
            case ePresetCategory.PET: current.EquippedPetIds[idx] = itemId; break;
            case ePresetCategory.RELIC: current.EquippedRelicIds[idx] = itemId; break;
        }
        OnCurrentChanged();
    }

    /// <inheritdoc cref="UpdateCurDefaultPreset"/>
    public void UpdateCurDefaultPresetMonsterCard(long cid, int idx)
    {
        CurDefaultPreset.EquippedCardIds[idx] = cid;
        OnCurrentChanged();
    }

    /// <summary>Whether a saved loadout wears the card. The current one does not count.</summary>
    public bool IsMonsterCardSaved(long cid)
    {
        foreach (var (idx, preset) in DefaultPresets)
            if (idx != Current && preset.EquippedCardIds.Contains(cid)) return true;
        return false;
    }

    /// <summary>Removes a card from the saved loadouts, but not from the current one.</summary>
    public void RemoveMonsterCardInPreset(long cid)
    {
        foreach (var (idx, preset) in DefaultPresets)
        {
            if (idx == Current) continue;
            preset.EquippedCardIds.Set(preset.EquippedCardIds.Select(card => card == cid ? 0 : card));
            preset.CheckData();
        }
        PDManager.RequestSave(eUserData.DungeonPreset);
    }

    /// <summary>Creates a missing preset, which is not stored until <see cref="SaveDungeonPreset"/>.</summary>
    public DungeonPreset GetDungeonPreset(eDungeonType dungeonType, int stageOrder)
    {
        if (!_dicPreset.TryGetValue((dungeonType, stageOrder), out var preset))
            _dicPreset[(dungeonType, stageOrder)] = preset = new DungeonPreset { DungeonType = dungeonType.ToEnumString(), StageOrder = stageOrder };
        return LastAccessPreset = preset;
    }

    public void SaveDungeonPreset()
    {
        foreach (var preset in _dicPreset.Values)
            if (!Presets.Any(stored => ReferenceEquals(stored, preset))) Presets.Add(preset);
        PDManager.RequestSave(eUserData.DungeonPreset);
    }

    /// <summary>Call before entering a preset battle.</summary>
    public void MakeDungeonPresetBundle() => DungeonPresetBundle = LastAccessPreset is { } preset ? new DungeonPresetBundle(preset) : null;

    static bool IsSlotOpen(int idx) => idx != Current && idx <= PDManager.DEFAULT_PRESET_AMOUNT + FoxGradeSystem.GetValue(eFoxGradeEffect.PRESET_SLOT);

    void OnCurrentChanged()
    {
        CurDefaultPreset.CheckData();
        if (PresetIdx != Current && (GetDefaultPreset(PresetIdx) is not { } saved || !CompareDefaultPreset(saved)))
        {
            PresetIdx = Current;
            OnPresetIdxUpdated.Raise();
        }
        PDManager.RequestSave(eUserData.DungeonPreset);
    }
}
