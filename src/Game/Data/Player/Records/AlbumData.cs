using Newtonsoft.Json;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Missions;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>An album. Each level requires a set of items at a minimum level; nothing is spent.</summary>
public sealed partial class AlbumData : IEntry
{
    readonly List<AlbumMaterialInfo> listMaterial = [];
    int maxLevel;

    public AlbumData(int groupId)
    {
        GroupId = groupId;
        Init();
    }

    [JsonIgnore] public Callbacks OnLevelUp { get; } = new();

    /// <summary>Null at level 0.</summary>
    [JsonIgnore] public SpecAlbum? CurSpec { get; private set; }

    /// <summary>Null at the maximum level.</summary>
    [JsonIgnore] public SpecAlbum? NextSpec { get; private set; }

    [JsonIgnore] public SpecAlbum? NextOrCurSpec => NextSpec ?? CurSpec;

    /// <summary>The requirements of the next level, or of the last one at the maximum.</summary>
    [JsonIgnore] public IReadOnlyList<AlbumMaterialInfo> ListMaterial => listMaterial;

    [JsonIgnore] public eAlbumCategory TabType => NextOrCurSpec?.TabType ?? eAlbumCategory.NONE;

    int IEntry.Id => GroupId;

    /// <summary>Looks up the table rows and the player's items.</summary>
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

    /// <summary>For the current level.</summary>
    public double GetEffectValue() => CurSpec?.effect_value ?? 0;

    public double GetNextEffectValue() => NextOrCurSpec?.effect_value ?? 0;
}

/// <summary>One item requirement of an album level.</summary>
/// <param name="condition">The minimum item level.</param>
public sealed record AlbumMaterialInfo(IItemData itemData, int condition)
{
    /// <summary>Only weapons, armour and pets can block a level.</summary>
    internal bool IsMet =>
        itemData.MainType is not (eItemMainType.WEAPON or eItemMainType.ARMOR or eItemMainType.PET) || itemData.Unlocked && itemData.Level >= condition;
}
