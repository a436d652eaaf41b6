using Newtonsoft.Json;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Missions;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>An album. Its next level asks for all its items at a certain level; nothing is spent.</summary>
public sealed partial class AlbumData : IEntry
{
    readonly List<AlbumMaterialInfo> listMaterial = [];
    int maxLevel;

    public AlbumData(int groupId) => GroupId = groupId;

    [JsonIgnore] public Callbacks OnLevelUp { get; } = new();

    /// <summary>None before the first level.</summary>
    [JsonIgnore] public SpecAlbum? CurSpec { get; private set; }

    /// <summary>None behind the last level.</summary>
    [JsonIgnore] public SpecAlbum? NextSpec { get; private set; }

    [JsonIgnore] public SpecAlbum? NextOrCurSpec => NextSpec ?? CurSpec;

    /// <summary>What the next level asks for, or at the end what the last one did.</summary>
    [JsonIgnore] public IReadOnlyList<AlbumMaterialInfo> ListMaterial => listMaterial;

    [JsonIgnore] public eAlbumCategory TabType => NextOrCurSpec?.TabType ?? eAlbumCategory.NONE;

    int IEntry.Id => GroupId;

    /// <summary>Takes the game data's rows and the player's items.</summary>
    public void Init() => UpdateData();

    public int GetMaxLevel() => maxLevel != 0 ? maxLevel : maxLevel = SpecCall.GetAlbumByGroupId(GroupId).Select(static row => row.level).DefaultIfEmpty().Max();

    public void UpdateData()
    {
        (CurSpec, NextSpec) = (SpecCall.GetAlbum(GroupId, Level), SpecCall.GetAlbum(GroupId, Level + 1));
        listMaterial.Clear();
        foreach (var material in NextOrCurSpec?.ListMaterial ?? [])
            if (material.specItem is { } item && ItemSystem.GetData(item) is { } held) listMaterial.Add(new AlbumMaterialInfo(held, material.condition));
    }

    public bool CanLevelUp()
    {
        if (NextSpec is null) return false;
        foreach (var material in listMaterial)
            if (!material.IsMet) return false;
        return true;
    }

    public bool AddLevel()
    {
        if (!CanLevelUp()) return false;
        Level++;
        UpdateData();
        HeroEffectSystem.UpdateAlbumAll();
        if (TabType == eAlbumCategory.EQUIPMENT) MissionConditionSystem.ReportMission(eMissionType.EQUIP_ALBUM_LEVEL_UP_COUNT, 1);
        RedDotManager.AddRequestRedDotUpdate(TabType switch
        {
            eAlbumCategory.EQUIPMENT => eRedDotFlag.ALBUM_EQUIPMENT,
            eAlbumCategory.PET => eRedDotFlag.ALBUM_PET,
            eAlbumCategory.NECKLACE => eRedDotFlag.ALBUM_NECKLACE,
            _ => eRedDotFlag.None,
        });
        MissionConditionSystem.ReportMission(eMissionType.ALBUM_LEVELUP, 1);
        PDManager.RequestSave(eUserData.Album);
        OnLevelUp.Raise();
        return true;
    }

    /// <summary>Of the current level.</summary>
    public double GetEffectValue() => CurSpec?.effect_value ?? 0;

    public double GetNextEffectValue() => NextOrCurSpec?.effect_value ?? 0;
}

/// <summary>An item as an album asks for it.</summary>
/// <param name="condition">The level that it must have.</param>
public sealed record AlbumMaterialInfo(IItemData itemData, int condition)
{
    /// <summary>Other kinds than those that are collected never stand in the way.</summary>
    internal bool IsMet =>
        itemData.MainType is not (eItemMainType.WEAPON or eItemMainType.ARMOR or eItemMainType.PET) || itemData.Unlocked && itemData.Level >= condition;
}
