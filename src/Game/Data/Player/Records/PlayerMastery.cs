using Newtonsoft.Json;
using Thornvale.Game.Analytics;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Missions;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>
/// The mastery trees, one per weapon type. Each skill level above 1 grants a point for its type, so the spent
/// and unspent points always add up to the skill levels gained.
/// </summary>
public sealed partial class PlayerMastery : IPlayerDataBase
{
    const int Families = (int)eWeaponType.SHAN;

    [JsonIgnore] public Callbacks OnPointChanged { get; } = new();
    [JsonIgnore] public Callbacks OnMasteryChanged { get; } = new();

    public void CheckData() => MasterPoint.Fill(Families);

    public void InitData()
    {
        // Nodes that were removed from the table are refunded.
        MasteredIds.Set(MasteredIds.Where(static id => SpecCall.GetMasteryTree(id) is not null));
        CheckMasterPoint();
    }

    public int GetPoint(int weaponType) => MasterPoint[weaponType - 1];

    /// <summary>The points that a reset would refund.</summary>
    public int GetSpentPoint(int weaponType) => GetEarnedPoint(weaponType) - GetPoint(weaponType);

    public void AddPoint(int weaponType)
    {
        MasterPoint[weaponType - 1]++;
        OnPointChanged.Raise();
    }

    /// <summary>Call after each skill level-up.</summary>
    public bool CheckAndAddMasteryPoint(int weaponType)
    {
        AddPoint(weaponType);
        PDManager.RequestSave(eUserData.Mastery);
        return true;
    }

    /// <summary>Pays for a node. On success, call <see cref="AddMastery"/>.</summary>
    public bool UsePoint(SpecMasteryTree masteryTree)
    {
        if (GetPoint(masteryTree.weapon_type) < masteryTree.cost_point) return false;
        MasterPoint[masteryTree.weapon_type - 1] -= masteryTree.cost_point;
        OnPointChanged.Raise();
        PDManager.RequestSave(eUserData.Mastery);
        return true;
    }

    /// <summary>Replaces the node's previous level. Returns false if this level is already learned.</summary>
    public bool AddMastery(SpecMasteryTree masteryTree)
    {
        if (MasteredIds.Contains(masteryTree.id)) return false;
        Forget(SpecCall.GetMasteryTreeByGroupId(masteryTree.weapon_type, masteryTree.group_id));
        MasteredIds.Add(masteryTree.id);
        HeroEffectSystem.UpdateMasteryBonus();
        MissionConditionSystem.UpdateMission();
        PDManager.RequestSave(eUserData.Mastery);
        OnMasteryChanged.Raise();
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.GROWTH_SKILL);
        return true;
    }

    /// <summary>Reconciles the points with the skill levels. A tree with too many points is reset.</summary>
    public void CheckMasterPoint()
    {
        for (int family = 1; family <= Families; family++) Balance(family);
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.GROWTH_SKILL);
    }

    /// <summary>Resets one tree and refunds its points. The caller pays first.</summary>
    public void SoftResetMastery(int weaponType)
    {
        MasterPoint[weaponType - 1] = 0;
        Forget(SpecCall.GetMasteryTreeAllByType(weaponType));
        OnReset();
    }

    /// <summary>Resets all trees after a skill reset.</summary>
    public void HardResetMastery()
    {
        MasterPoint.Set(new int[Families]);
        MasteredIds.Clear();
        OnReset();
    }

    void OnReset()
    {
        CheckMasterPoint();
        HeroEffectSystem.UpdateMasteryBonus();
        _ = PDManager.SaveImmediately(eUserData.Mastery);
    }

    static int GetEarnedPoint(int family) => PDManager.Data.Skill.Skills.Where(skill => skill.WeaponType == family).Sum(static skill => skill.Level - 1);

    void Balance(int family)
    {
        int target = GetEarnedPoint(family);
        int spent = MasteredIds.Where(id => SpecCall.GetMasteryTree(id)?.weapon_type == family).Sum(SpecCall.GetTotalCostMasteryTreeLevel);
        if (spent + GetPoint(family) > target)
        {
            LogManager.MASTERY_POINT_NOT_MATCH(family, target, spent);
            Forget(SpecCall.GetMasteryTreeAllByType(family));
            spent = 0;
        }
        MasterPoint[family - 1] = target - spent;
    }

    void Forget(IEnumerable<SpecMasteryTree> levels)
    {
        var ids = levels.Select(static level => level.id).ToHashSet();
        MasteredIds.Set(MasteredIds.Where(id => !ids.Contains(id)));
    }
}
