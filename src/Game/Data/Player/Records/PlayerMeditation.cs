using JetBrains.Annotations;
using Newtonsoft.Json;
using Thornvale.Game.Analytics;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Items;
using Thornvale.Game.Systems.Meditation;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Systems.Progression;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The meditation level, the trained tree nodes and the mini-game board.</summary>
public sealed partial class PlayerMeditation : IPlayerDataBase
{
    const int Point = (int)eCurrencyType.MEDITATION_MINIGAME_POINT;

    [JsonIgnore] public Callbacks OnExpUpdated { get; } = new();
    [JsonIgnore] public Callbacks OnLevelUp { get; } = new();
    [JsonIgnore] public Callbacks OnTrainedUpdated { get; } = new();
    [JsonIgnore] public Callbacks OnMiniGamePointUpdated { get; } = new();

    public int GetLevel() => SpecCall.GetMeditationLevelByExp(AccExp).MaxBy(static row => row.meditation_exp)?.level ?? 0;

    /// <summary>Called after each play. Returns true on a level-up.</summary>
    public bool AddExp(long value)
    {
        int before = GetLevel();
        AccExp += value;
        OnExpUpdated.Raise();
        ContentUnlockSystem.CheckCondition(true);
        MissionConditionSystem.ReportMission(eMissionType.MEDITATION_COMPLETE, 1);
        PDManager.RequestSave(eUserData.Meditation);
        if (GetLevel() <= before) return false;
        HeroEffectSystem.UpdateMeditationAll();
        OnLevelUp.Raise();
        return true;
    }

    public void AddMiniGamePoint(long value)
    {
        ItemSystem.AddItem(Point, value, LogManager.Nowhere, LogManager.Nowhere);
        OnMiniGamePointUpdated.Raise();
    }

    /// <summary>Spends one play. Returns false if the player has no points.</summary>
    public bool UseMiniGamePoint()
    {
        if (!ItemSystem.UseItem(Point, 1, LogManager.Nowhere, LogManager.Nowhere)) return false;
        OnMiniGamePointUpdated.Raise();
        return true;
    }

    /// <summary>Replaces the node's previous level. Returns false if this level is already trained.</summary>
    public bool AddTrained(SpecMeditationTree spec)
    {
        if (TrainedIds.Contains(spec.id)) return false;
        TrainedIds.Learn(spec.id, SpecCall.GetMeditationTreeByGroupId(spec.group_id).Select(static level => level.id));
        HeroEffectSystem.UpdateMeditationAll();
        PDManager.RequestSave(eUserData.Meditation, eUserData.Periodic);
        OnTrainedUpdated.Raise();
        return true;
    }

    /// <summary>Returns false if the cell is occupied.</summary>
    public bool AddMiniGameBlock(MediationMiniGameBlockData data)
    {
        if (BlockAt(data.Idx) is not null) return false;
        MiniGameBlocks.Add(data);
        return true;
    }

    /// <summary>Returns false if the cell is empty.</summary>
    public bool RemoveMiniGameBlock(int idx) => BlockAt(idx) is { } block && MiniGameBlocks.Remove(block);

    MediationMiniGameBlockData? BlockAt(int idx) => MiniGameBlocks.FirstOrDefault(block => block.Idx == idx);
}

/// <summary>A block on the board. Cells count from 0, row by row.</summary>
public sealed partial class MediationMiniGameBlockData
{
    public MediationMiniGameBlockData(int idx, int id) => (Idx, Id) = (idx, id);

    [JsonIgnore] public SpecMeditationObject? Spec => SpecCall.GetMeditationObject(Id);

    /// <summary>Without the half-row shift of the board on the screen.</summary>
    [JsonIgnore, PublicAPI] public Vector2 IdxXY => new(Idx % MeditationSystem.MINIGAME_GRID_X_SIZE, Idx / MeditationSystem.MINIGAME_GRID_X_SIZE);

    /// <summary>Changes the block's kind in place.</summary>
    public void SetIdForce(int id) => Id = id;
}
