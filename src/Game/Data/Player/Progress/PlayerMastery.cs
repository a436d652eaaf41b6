using Newtonsoft.Json;
using Thornvale.Game.Analytics;
using Thornvale.Game.RedDots;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.Systems.Missions;

namespace Com.Quillfen.Thornvalecrest;

/// <summary>
/// A tree of masteries for each family of weapons. Every level of a skill brings a point for the tree of its family; the learned nodes
/// and the points left always make up the levels gained.
/// </summary>
public sealed partial class PlayerMastery : IPlayerDataBase
{
    const int Families = (int)eWeaponType.SHAN;

    [JsonIgnore] public Callbacks OnPointChanged { get; } = new();
    [JsonIgnore] public Callbacks OnMasteryChanged { get; } = new();

    public void CheckData() => MasterPoint.Fill(Families);

    public void InitData()
    {
        // A node that has left the tree gives its points back.
        MasteredIds.Set(MasteredIds.Where(static id => SpecCall.GetMasteryTree(id) is not null));
        CheckMasterPoint();
    }

    public int GetPoint(int weaponType) => MasterPoint[weaponType - 1];

    /// <summary>What a reset would return.</summary>
    public int GetSpentPoint(int weaponType) => GetEarnedPoint(weaponType) - GetPoint(weaponType);

    public void AddPoint(int weaponType)
    {
        MasterPoint[weaponType - 1]++;
        OnPointChanged.Raise();
    }

    /// <summary>After each level of a skill.</summary>
    public bool CheckAndAddMasteryPoint(int weaponType)
    {
        AddPoint(weaponType);
        PDManager.RequestSave(eUserData.Mastery);
        return true;
    }

    /// <summary>Pays for a node, which is then to be learned with <see cref="AddMastery"/>.</summary>
    public bool UsePoint(SpecMasteryTree masteryTree)
    {
        if (GetPoint(masteryTree.weapon_type) < masteryTree.cost_point) return false;
        MasterPoint[masteryTree.weapon_type - 1] -= masteryTree.cost_point;
        OnPointChanged.Raise();
        PDManager.RequestSave(eUserData.Mastery);
        return true;
    }

    /// <summary>Takes the place of the lower level of the same node. False when it is learned already.</summary>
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

    /// <summary>Balances the points of all families with the levels of their skills.</summary>
    public void CheckMasterPoint()
    {
        for (int family = 1; family <= Families; family++) Balance(family);
        RedDotManager.AddRequestRedDotUpdate(eRedDotFlag.GROWTH_SKILL);
    }

    /// <summary>Begins one tree anew with all its points. Who asks for it has paid.</summary>
    public void SoftResetMastery(int weaponType)
    {
        MasterPoint[weaponType - 1] = 0;
        Forget(SpecCall.GetMasteryTreeAllByType(weaponType));
        OnReset();
    }

    /// <summary>Begins all trees anew: the skills have been reset.</summary>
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
