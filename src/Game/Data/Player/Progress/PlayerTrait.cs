using Newtonsoft.Json;
using Thornvale.Game.Analytics;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Missions;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>The tree of traits. Its points come with the player's levels; the learned nodes and the points left always make up his level - 1.</summary>
public sealed partial class PlayerTrait : IPlayerDataBase
{
    [JsonIgnore] public Callbacks OnPointChanged { get; } = new();
    [JsonIgnore] public Callbacks OnReset { get; } = new();

    /// <summary>Balances the points after loading. A node that has left the tree gives its points back.</summary>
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

    /// <summary>What a reset would return.</summary>
    public int GetSpentPoint() => PDManager.Data.Level.Level - 1 - Point;

    public bool IsCostEnough(SpecTraitTree spec) => Point >= spec.cost_point;

    /// <summary>Pays for a node, which is then to be learned with <see cref="AddTrait"/>.</summary>
    public bool UsePoint(SpecTraitTree spec)
    {
        bool isEnough = IsCostEnough(spec);
        if (isEnough) Point -= spec.cost_point;
        OnPointChanged.Raise();
        if (isEnough) PDManager.RequestSave(eUserData.Trait);
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.GROWTH_TRAIT);
        return isEnough;
    }

    /// <summary>Takes the place of the lower level of the same node. False when it is learned already.</summary>
    public bool AddTrait(SpecTraitTree spec)
    {
        if (TaritIds.Contains(spec.id)) return false;
        var levels = SpecCall.GetTraitTreeByGroupId(spec.group_id).Select(static level => level.id);
        TaritIds.Set(TaritIds.Except(levels).Append(spec.id).Order());
        HeroEffectSystem.UpdateTraitBonus();
        MissionConditionSystem.UpdateMission();
        PDManager.RequestSave(eUserData.Trait);
        LogManager.SOFT_CURRENCY_SPENT("TRAIT_POINT", 1, "trait", "trait_level_up");
        return true;
    }

    /// <summary>Forgets everything and gives all points back. Who asks for it has paid.</summary>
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
