using Newtonsoft.Json;
using Thornvale.Game.Systems.Dungeons;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Missions;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The progress and counters of one dungeon type.</summary>
public sealed partial class DungeonData
{
    public DungeonData(eDungeonType type)
    {
        Type = type.ToEnumString();
        CurStage = FirstStage;
    }

    [JsonIgnore] public eDungeonType DungeonType => Enum.Parse<eDungeonType>(Type);

    /// <summary>Scenario stage 0 is the prologue.</summary>
    int FirstStage => DungeonType == eDungeonType.SCENARIO ? 0 : 1;

    /// <summary>0 for the attribute dungeon, whose stages are elements, and for the raids, which have no stage type of their name.</summary>
    int LastStage => DungeonType != eDungeonType.ATTRIBUTE && Enum.TryParse($"DUNGEON_{DungeonType}", out eStageType levels)
        ? SpecCall.GetStageByType(levels).Select(static stage => stage.stage_order).DefaultIfEmpty().Max()
        : 0;

    public void SetLastEnteredStage(int value)
    {
        LastEnteredStage = value;
        PDManager.Data.Dungeon.SetFocusDungeonStageOrder(DungeonType, value);
        PDManager.RequestSave(eUserData.Dungeon);
    }

    public void AddEnterCount()
    {
        EnterCount++;
        PDManager.RequestSave(eUserData.Dungeon);
    }

    /// <summary>Restarts for a new season. The highest clear and the counters are kept.</summary>
    public void ResetStage()
    {
        CurStage = FirstStage;
        LastEnteredStage = FocusStage = 1;
    }

    public void ClearDungeon(int levelToClear)
    {
        HighestClearStage = Math.Max(HighestClearStage, levelToClear);
        if (CurStage == levelToClear)
        {
            AddStage();
            if (DungeonType == eDungeonType.SCENARIO) PowerSaveSystem.Init();
        }
        ClearCount++;
        MissionConditionSystem.ReportMission(eMissionType.CLEAR_DUNGEON_ANY, 1);
        PDManager.RequestSave(eUserData.Dungeon);
    }

    public void AddStage()
    {
        CurStage = Math.Min(CurStage + 1, LastStage);
        PDManager.Data.Dungeon.SetFocusDungeonStageOrder(DungeonType, CurStage);
        PDManager.RequestSave(eUserData.Dungeon);
    }

    /// <summary>Whether entering needs an advert because the player has no ticket.</summary>
    /// <param name="stageOrder">The element, where a dungeon has several: 1 fire, 2 ice, 3 lightning.</param>
    public eAdCondition GetAdState(int stageOrder)
    {
        if (DungeonType == eDungeonType.TRIAL_TOWER || ItemSystem.GetAmount(TicketOf(stageOrder)) > 0) return eAdCondition.DONT_NEED_AD;
        return GetAdAvailCount(stageOrder) > 0 ? eAdCondition.AD_AVAIL : eAdCondition.NO_AD;
    }

    /// <summary>The advert entries left today.</summary>
    /// <inheritdoc cref="GetAdState"/>
    public int GetAdAvailCount(int stageOrder) => DungeonSystem.GetAdCount(DungeonType, stageOrder);

    /// <summary>The attribute dungeon has one row per element, in stage order.</summary>
    int TicketOf(int stageOrder)
    {
        var type = DungeonType;
        var rows = SpecCall.GetDungeonConditionAll().Where(row => row.dungeon_type == type);
        return rows.ElementAtOrDefault(type == eDungeonType.ATTRIBUTE ? stageOrder - 1 : 0)?.ticket_item_id ?? 0;
    }
}
