using Newtonsoft.Json;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Systems.FoxGrade;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.World;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>
/// The one place that tells what the hero wears: loadout 0 is what he has on, the others are those that the player has saved.
/// Beside them, each stage of a dungeon remembers what he took there.
/// </summary>
public sealed partial class PlayerDungeonPreset : IPlayerDataBase
{
    const int Current = 0;

    readonly OrderedDictionary<(eDungeonType, int), DungeonPreset> _dicPreset = [];

    /// <summary>Another saved loadout is on, or none any more.</summary>
    [JsonIgnore] public Callbacks OnPresetIdxUpdated { get; } = new();

    [JsonIgnore] public DefaultPreset CurDefaultPreset => DefaultPresets[Current];

    /// <summary>Of the stage last looked at.</summary>
    [JsonIgnore] public DungeonPreset? LastAccessPreset { get; private set; }

    /// <summary>What he wears in battles with a loadout of their own.</summary>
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
        // A dungeon that the game doesn't know stays stored.
        foreach (var preset in Presets)
            if (Enum.TryParse(preset.DungeonType, out eDungeonType type)) _dicPreset.TryAdd((type, preset.StageOrder), preset);
    }

    /// <summary>The share of one kind of equipment that counts now.</summary>
    public T Applied<T>(Func<DefaultPreset, T> own, Func<DungeonPresetBundle, T> battle, Func<T> prologue)
    {
        if (!InGameManager.Loaded) return own(CurDefaultPreset);
        if (ScenarioBattleController.IsPrologueSetting) return prologue();
        return InGameManager.IsUsePresetBattleMode && DungeonPresetBundle is { } bundle ? battle(bundle) : own(CurDefaultPreset);
    }

    public bool CheckPreset(int idx) => DefaultPresets.ContainsKey(idx);

    public DefaultPreset? GetDefaultPreset(int idx) => DefaultPresets.TryGetValue(idx, out var preset) ? preset : null;

    /// <summary>Puts a saved loadout on.</summary>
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
        // Not anew from nothing: the battle goes on, with its own bonuses and a hero who listens.
        HeroEffectSystem.UpdateEffectValueAll();
    }

    /// <summary>Saves what he has on.</summary>
    /// <param name="name">Only a new one takes it.</param>
    public void SaveDefaultPreset(int idx, string name = "")
    {
        if (!IsSlotOpen(idx)) return;
        if (!DefaultPresets.ContainsKey(idx)) DefaultPresets[idx] = new DefaultPreset { PresetName = name };
        DefaultPresets[idx].SavePreset(CurDefaultPreset);
        PDManager.RequestSave(eUserData.DungeonPreset);
    }

    public bool CompareDefaultPreset(DefaultPreset preset) => CurDefaultPreset.IsSameAs(preset);

    /// <summary>Changes what he has on, for the records of the equipment.</summary>
    /// <param name="itemId">0 for nothing.</param>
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

    /// <summary>Takes a card that is gone out of the saved loadouts.</summary>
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

    /// <summary>A new one is stored with <see cref="SaveDungeonPreset"/>.</summary>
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

    /// <summary>Before a battle with a loadout of its own.</summary>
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
