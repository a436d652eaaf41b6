using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills;

/// <content>Attack areas: which units they hit, how often and in which order.</content>
public abstract partial class SkillBase
{
    /// <summary>The most units hit in one frame; the rest follow in later frames.</summary>
    const int Batch = 4;

    protected double damageMult, damageAdd, rangeMult, degreeMult, criticalDamageMult, bossDamageMult, normalEnemyDamageMult;

    bool isFirstAttack;

    bool IsActiveSlot => SlotType is eSkillSlotType.ACTIVE_1 or eSkillSlotType.ACTIVE_2 or eSkillSlotType.ACTIVE_3;

    /// <summary>By default, makes an area at each of the nearest targets.</summary>
    public virtual GameTask Attack()
    {
        using var targets = FindNearest(parameter.Range);
        foreach (var target in targets) MakeAttackArea(target.Position);
        return GameTask.Done;
    }

    /// <summary>A skill that changes the multipliers calls this at the start of each use.</summary>
    public void ResetSubParams()
    {
        rangeMult = degreeMult = criticalDamageMult = bossDamageMult = damageMult = normalEnemyDamageMult = 1;
        damageAdd = 0;
    }

    /// <inheritdoc cref="MakeAttackArea(Vector3, Vector3)"/>
    public void MakeAttackArea(Vector3 hittingPoint) => MakeAttackArea(hittingPoint, Vector3.Zero);

    /// <summary>Applies the skill's abilities in its area. Abilities with the same count and interval are applied as one hit.</summary>
    /// <param name="dir">Zero for the owner's facing.</param>
    public void MakeAttackArea(Vector3 hittingPoint, Vector3 dir)
    {
        using var rest = PooledList<SkillAbilityData>.Take();
        rest.AddRange(listVolatileAbility);
        rest.AddRange(listTargetBuff);
        if (rest.Count == 0) return;

        OnAreaLaid.Raise(new SkillArea(this, hittingPoint, dir));
        while (rest.Count > 0)
        {
            int count = rest[0].ApplyCount;
            float interval = rest[0].ApplyIntervalTime;
            var group = PooledList<SkillAbilityData>.Take();
            for (int i = rest.Count - 1; i >= 0; i--)
            {
                if (rest[i].ApplyCount != count || rest[i].ApplyIntervalTime != interval) continue;
                group.Add(rest[i]);
                rest.RemoveAt(i);
            }
            _ = ApplySameConditionAbility(hittingPoint, dir, group, count, interval);
        }
        AddBreakPoints();
        if (Spec.sub_sfx is { } sound and not NoSound) SoundManager.PlaySFX(sound);
    }

    /// <summary>Searches the area again for every repetition.</summary>
    async GameTask ApplySameConditionAbility(Vector3 hittingPoint, Vector3 dir, PooledList<SkillAbilityData> group, int count, float interval)
    {
        var use = ThisUse;
        using (group)
        {
            for (int i = 0; i < count; i++)
            {
                var targets = parameter.GetUnits(hittingPoint, dir, rangeMult, degreeMult);
                _ = AttackUnitAsync(targets, hittingPoint, PooledList<SkillAbilityData>.Of(group));
                if (!await use.Seconds(interval)) return;
            }
        }
    }

    async GameTask AttackUnitAsync(PooledList<UnitBase> targets, Vector3 hittingPoint, PooledList<SkillAbilityData> group)
    {
        var use = ThisUse;
        using (targets)
        using (group)
        {
            for (int i = 0, hits = 0; i < targets.Count; i++)
            {
                if (unit == null || unit.Death || targets[i] == null || targets[i].Death) continue;
                try
                {
                    Hit(targets[i], hittingPoint, group);
                }
                catch (Exception error)
                {
                    Log.Error($"{this} on {targets[i]}", error);
                }
                if (++hits % Batch == 0 && !await use.EndOfFrame()) return;
            }
        }
    }

    void Hit(UnitBase target, Vector3 hittingPoint, List<SkillAbilityData> group)
    {
        var damage = MakeDamageData(hittingPoint, group);
        if (unit.UnitType == eUnitType.HERO) damage.damage *= MultiplierFor(target);
        unit.Attack(damage, target);
        OnAttacked.Raise(target);
    }

    /// <summary>Counts once per use, at the first area, even if that hits nobody.</summary>
    void AddBreakPoints()
    {
        if (!isFirstAttack || unit.UnitType != eUnitType.HERO || InGameManager.Battle is not IBreakGauge gauge) return;
        isFirstAttack = false;
        if (HeroEffectSystem.IsAttributeCostumeBonus && (IsActiveSlot || SlotType == eSkillSlotType.ACTIVE_COSTUME))
            gauge.TryAddBreakPoint(gauge.PointsOfSkill);
        else if (HeroEffectSystem.IsAttributeGuardianBonus && SlotType == eSkillSlotType.GUARDIAN) gauge.TryAddBreakPoint(gauge.PointsOfGuardian);
    }
}
