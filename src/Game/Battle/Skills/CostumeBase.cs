using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.Dungeons;

namespace Thornvale.Game.Battle.Skills;

/// <summary>A costume that the hero has along, with the skill that it brings, if any.</summary>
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

    /// <summary>For a moment after its skill the hero uses none of his others.</summary>
    public bool CheckGlobalCoolTime() => Skill is not { Parameter.GlobalCooltime.Done: false };

    public void ClearCostume() => SkillPool.Return(Skill);
}
