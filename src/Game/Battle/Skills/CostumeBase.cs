using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.Dungeons;

namespace Thornvale.Game.Battle.Skills;

/// <summary>An equipped costume in battle, with its skill if it has one.</summary>
public sealed class CostumeBase : Component
{
    UnitBase _unit = null!;

    public ItemDataCostume BindedItem { get; private set; } = null!;
    public SkillBase? Skill { get; private set; }

    public void Init(UnitBase unit, ItemDataCostume bind)
    {
        _unit = unit;
        BindedItem = bind;
        SetSkill();
    }

    public void SetSkill()
    {
        if (SpecCall.GetSkill(BindedItem.SpecCostume.skill_id) is not { } spec)
        {
            ClearCostume();
            return;
        }
        Skill = SkillPool.Take(spec, Object);
        Skill.Init(_unit, eSkillSlotType.ACTIVE_COSTUME, spec, BindedItem.Skill);
        if (StagePenaltySystem.HasKey(eStagePenalty.SKILL_COSTUME_COOLTIME_RATE_UP, out float slower)) Skill.SetCoolTimeAddRate(slower);
    }

    /// <summary>False while the skill's global cool-down runs.</summary>
    public bool CheckGlobalCoolTime() => Skill is not { Parameter.GlobalCooltime.Done: false };

    public void ClearCostume() => CheckAndDespawnSkill(Skill);

    /// <summary>Returns the skill and its chain to the pool.</summary>
    public void CheckAndDespawnSkill(SkillBase? skill) => SkillPool.Return(skill);
}
