using Newtonsoft.Json;
using Thornvale.Game.Analytics;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Missions;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The trait tree. Spent and unspent points always add up to the player's level - 1.</summary>
public sealed partial class PlayerTrait : IPlayerDataBase
{
    [JsonIgnore] public Callbacks OnPointChanged { get; } = new();
    [JsonIgnore] public Callbacks OnReset { get; } = new();

    /// <summary>Reconciles the points with the level after loading. Nodes that were removed from the table are refunded.</summary>
    public void InitPoint(int level)
    {
        TaritIds.Set(TaritIds.Where(static id => SpecCall.GetTraitTree(id) is not null));
        int target = level - 1, spent = TaritIds.Sum(SpecCall.GetTotalCostTraitTreeLevel);
        if (target >= spent + Point)
        {
            Point = target - spent;
            return;
        }
        LogManager.TRAIT_POINT_NOT_MATCH(target, spent);
        ResetTrait();
    }

    public void AddPoint()
    {
        Point++;
        OnPointChanged.Raise();
        PDManager.RequestSave(eUserData.Trait);
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.GROWTH_TRAIT);
    }

    /// <summary>The points that a reset would refund.</summary>
    public int GetSpentPoint() => PDManager.Data.Level.Level - 1 - Point;

    public bool IsCostEnough(SpecTraitTree spec) => Point >= spec.cost_point;

    /// <summary>Pays for a node. On success, call <see cref="AddTrait"/>.</summary>
    public bool UsePoint(SpecTraitTree spec)
    {
        bool isEnough = IsCostEnough(spec);
        if (isEnough) Point -= spec.cost_point;
        OnPointChanged.Raise();
        if (isEnough) PDManager.RequestSave(eUserData.Trait);
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.GROWTH_TRAIT);
        return isEnough;
    }

    /// <summary>Replaces the node's previous level. Returns false if this level is already learned.</summary>
    public bool AddTrait(SpecTraitTree spec)
    {
        if (TaritIds.Contains(spec.id)) return false;
        TaritIds.Learn(spec.id, SpecCall.GetTraitTreeByGroupId(spec.group_id).Select(static level => level.id));
        HeroEffectSystem.UpdateTraitBonus();
        MissionConditionSystem.UpdateMission();
        PDManager.RequestSave(eUserData.Trait);
        LogManager.SOFT_CURRENCY_SPENT("TRAIT_POINT", 1, "trait", "trait_level_up");
        return true;
    }

    /// <summary>Clears all nodes and refunds their points. The caller pays first.</summary>
    public void ResetTrait()
    {
        Point = PDManager.Data.Level.Level - 1;
        TaritIds.Clear();
        OnReset.Raise();
        HeroEffectSystem.UpdateTraitBonus();
        _ = PDManager.SaveImmediately(eUserData.Trait);
        LogManager.SOFT_CURRENCY_EARNED("TRAIT_POINT", Point, "trait_reset", "trait_reset");
    }
}
