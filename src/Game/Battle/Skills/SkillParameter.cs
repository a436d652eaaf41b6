using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Skills;

/// <summary>A skill's table row converted to world units and seconds, with its cool-downs and area of effect.</summary>
public sealed class SkillParameter
{
    const float TRIGGER_RANGE_IN_PADDING = .5f;

    readonly UnitBase _unit;
    readonly SpecSkill _spec;
    float _coolAddRate;

    public SkillParameter(UnitBase unit, SpecSkill spec)
    {
        _unit = unit;
        _spec = spec;
        if (spec.projectile_id != 0 && SpecCall.GetProjectile(spec.projectile_id) is { } shot)
        {
            ProjectileTargetType = shot.target_type;
            ProjectilePassType = shot.pass_type;
            ProjectileSpeed = shot.speed * .01f;
            ProjectileRadius = shot.radius * .01f;
            IsProjectileJump = shot.high_angle != 0;
        }
        ChainLocked = spec.chain_lock == 1;
        CoolTime = new CoolTimeModel(spec.cooltime * .001f, eTimeCheckType.SCALED, GetCoolTime);
        GlobalCooltime = new CoolTimeModel(spec.global_cooltime * .001f, eTimeCheckType.SCALED, null);
        AoeModel = new AoeModel(unit, spec.aoe_target_count, spec.aoe_type, spec.aoe_factor_1, spec.aoe_factor_2, spec.aoe_factor_3);
    }

    public AoeModel AoeModel { get; }
    public CoolTimeModel CoolTime { get; }
    public CoolTimeModel GlobalCooltime { get; }
    public eSkillType SkillType => _spec.skill_type;
    public int ApCharge => _spec.ap_charge;
    public int TargetCount => _spec.target_count;

    /// <summary>The trigger range.</summary>
    public float Range => _spec.range * .01f;

    public float RushDistance => _spec.rush_distance * .01f;

    /// <summary>A factor on the owner's move speed.</summary>
    public float RushSpeed => _spec.rush_speed * .0001f;

    public int ChainSkillId => _spec.chain_skill_id;
    public eProjectileTargetType ProjectileTargetType { get; }
    public eProjectilePassType ProjectilePassType { get; }
    public float ProjectileSpeed { get; }
    public float ProjectileRadius { get; }

    /// <summary>True if the projectile flies in an arc.</summary>
    public bool IsProjectileJump { get; }

    /// <summary>True for a follow-up that the hero has not unlocked.</summary>
    public bool ChainLocked { get; private set; }

    /// <summary>True if the cool-down is over and the owner's target is at a usable distance.</summary>
    public bool CanUse()
    {
        if (ChainLocked) return false;
        if (SkillType is < eSkillType.NORMAL_ATTACK or > eSkillType.ACTIVE_BACKRUSH) return true;
        if (!CoolTime.Done) return false;

        var target = _unit.target!;
        Vector3 here = _unit.Position, there = target.Position;
        float distance = Vector3.Distance(here, there) - target.HitDistance;
        bool isInReach = distance <= Range - TRIGGER_RANGE_IN_PADDING;
        return SkillType switch
        {
            eSkillType.NORMAL_RUSH => _unit.IsDashFirst ? isInReach : RushDistance <= distance && distance <= Range,
            eSkillType.NORMAL_BACKRUSH => (_unit.IsDashFirst || distance <= Range) && distance <= RushDistance
                && !Utils.IsRayBlocked(here, there - here, BattleLayers.Wall),
            eSkillType.ACTIVE_BACKRUSH => distance <= RushDistance,
            _ => isInReach,
        };
    }

    /// <summary>In seconds.</summary>
    public float GetCoolTime() => (_spec.cooltime * _coolAddRate + _spec.cooltime) * .001f;

    /// <summary>The units in the area. The caller must dispose the list.</summary>
    /// <param name="dir">Zero for the owner's facing.</param>
    public PooledList<UnitBase> GetUnits(Vector3 hittingPoint, Vector3 dir, double rangeMult, double degreeMult) =>
        AoeModel.GetUnits(hittingPoint, dir, (float)rangeMult, (float)degreeMult);

    /// <summary>The units in the area, which faces the way the owner does. The caller must dispose the list.</summary>
    public PooledList<UnitBase> GetUnits(Vector3 hittingPoint, double rangeMult, double degreeMult) =>
        GetUnits(hittingPoint, Vector3.Zero, rangeMult, degreeMult);

    public void SetChainLock(bool isLocked) => ChainLocked = isLocked;

    /// <summary>0.2 lengthens the cool-down by 20 %, from its next start.</summary>
    public void SetCoolTimeAddRate(float rate) => _coolAddRate = rate;

    public void StopCoolTimes()
    {
        CoolTime.Stop();
        GlobalCooltime.Stop();
    }
}
