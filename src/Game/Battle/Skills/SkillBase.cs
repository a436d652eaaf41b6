using JetBrains.Annotations;
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.Progression;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills;

/// <summary>
/// The base of all skills. The state machine picks one that <see cref="CanSkillUse"/> and calls <see cref="Play"/>; the motion's "fx"
/// and "hit" events then call <see cref="CreateFX"/> and <see cref="HitTarget"/>. Skills are pooled, and <see cref="Init"/> binds one
/// to its owner. A subclass waits through <see cref="ThisUse"/>.
/// </summary>
public abstract partial class SkillBase : Component
{
    const string SKILL_TWEEN_ID = "SkillBase_Tween", NoSound = "None";

    /// <summary>Abilities that modify only the hit itself.</summary>
    protected readonly List<SkillAbilityData> listVolatileAbility = [];

    /// <summary>Abilities applied to the owner when the skill is played.</summary>
    protected readonly List<SkillAbilityData> listOwnerBuff = [];

    /// <summary>Abilities applied to every unit hit.</summary>
    protected readonly List<SkillAbilityData> listTargetBuff = [];

    readonly Restartable uses = new();
    SkillParameter? _parameter;

    /// <summary>Raised for each unit after the hit was applied.</summary>
    public Callbacks<UnitBase> OnAttacked { get; set; } = new();

    public Callbacks<SkillArea> OnAreaLaid { get; } = new();

    // Set by subclasses.

    /// <summary>
    /// True if the skill ends with its motion, as skills that hit on motion events do. A skill that loops a motion or uses its own timing
    /// sets it to false and uses <see cref="Pending"/> instead.
    /// </summary>
    public bool IsWaitUntilAnimEnd { get; protected init; } = true;

    /// <summary>The chance that the first of two normal attacks is chosen, in ten-thousandths.</summary>
    protected int Probability { get; init; } = 10000;

    public UnitBase Unit => unit;
    public SpecSkill Spec { get; private set; } = null!;
    public eSkillSlotType SlotType { get; private set; }
    public SkillParameter? Parameter => _parameter;

    /// <summary>The follow-up; a repeating skill is its own follow-up.</summary>
    public SkillBase? ChainedSkill { get; private set; }

    public SkillBase? PrevChainedSkill { get; private set; }

    public SkillBase FirstOfChain => PrevChainedSkill is { } before && !ReferenceEquals(before, this) ? before.FirstOfChain : this;

    /// <summary>Keeps the owner in the skill's state, regardless of the motion.</summary>
    public bool Pending { get; private set; }

    /// <summary>The owner does not retarget.</summary>
    public bool TargetLock { get; private set; }

    /// <summary>The owner does not turn toward the target.</summary>
    public bool FlipLock { get; private set; }

    public bool DontAutoPlayChainSkill { get; private set; }

    /// <summary>Disabled by a stage penalty.</summary>
    public bool UseLock { get; private set; }

    protected UnitBase unit { get; private set; } = null!;
    protected SkillParameter parameter => _parameter!;

    /// <summary>The player's record of the skill; null for normal attacks, rushes and monster skills.</summary>
    protected SkillData? SkillData { get; private set; }

    /// <summary>The duration of the longest repeated hit, in seconds. It never decreases.</summary>
    protected float abilityDuration { get; private set; }

    /// <summary>Tweens with this id are killed by <see cref="Clear"/>.</summary>
    protected TweenId TweenId => new(SKILL_TWEEN_ID, Id);

    /// <summary>
    /// Ends when the skill is played again or cleared. Hiding the owner does not end it, because its last step lets the owner go.
    /// </summary>
    protected Lifetime ThisUse => uses.Join();

    public virtual void Init(UnitBase unit, eSkillSlotType slotType, SpecSkill spec, SkillData? skillData)
    {
        this.unit = unit;
        SlotType = slotType;
        Spec = spec;
        SkillData = skillData;
        UseLock = Pending = TargetLock = FlipLock = false;
        isFirstAttack = true;
        ResetSubParams();
        SetData();
        SetChainSkill();
        parameter.GlobalCooltime.SetCoolDown();
    }

    /// <summary>Starts the cool-downs and a new use. Overrides call it first, then take <see cref="ThisUse"/>.</summary>
    public virtual GameTask Play()
    {
        isFirstAttack = true;
        EndUse();
        parameter.CoolTime.SetCoolDown();
        parameter.GlobalCooltime.SetCoolDown();
        unit.Module<HeroGuardianModule>()?.AddGuardianGauge(parameter.ApCharge);
        unit.Module<UnitBuffModule>()?.CheckSkillBuff(null, listOwnerBuff);

        if (Spec.sfx is { } sound and not NoSound)
        {
            if (unit.UnitType == eUnitType.HERO && SlotType is not (eSkillSlotType.NORMAL_ATTACK or eSkillSlotType.NORMAL_ATTACK2 or eSkillSlotType.RUSH))
            {
                SoundManager.PlaySFX(SFX.sfx_skill_common_active);
                SoundManager.PlaySFX(SFX.vox_hero_skill_active_group);
            }
            SoundManager.PlaySFX(sound);
        }
        return GameTask.Done;
    }

    /// <summary>Called by the motion's "hit" event.</summary>
    public virtual GameTask HitTarget() => Attack();

    /// <summary>Called by the motion's "fx" event.</summary>
    public virtual void CreateFX() { }

    public virtual bool CanSkillUse() => IsHeroSkillSlotUnlocked() && unit.HasTarget && parameter.CanUse() && !UseLock;

    /// <summary>Stops the running use. The cool-downs continue.</summary>
    public virtual void Clear()
    {
        Tweens.Kill(TweenId);
        EndUse();
    }

    public bool IsHeroSkillSlotUnlocked()
    {
        if (unit.UnitType != eUnitType.HERO || InGameManager.Battle is { OpensAllSkills: true }) return true;
        return SlotType switch
        {
            eSkillSlotType.ACTIVE_2 => ContentUnlockSystem.CheckUnlocked(eContentUnlockKey.SKILL_SLOT_SECOND),
            eSkillSlotType.ACTIVE_3 => ContentUnlockSystem.CheckUnlocked(eContentUnlockKey.SKILL_SLOT_THIRD),
            _ => true,
        };
    }

    public bool GetRandomActive() => Dice.Rules.Next(10000) < Probability;

    /// <summary>Also resets both cool-downs, whether it locks or unlocks.</summary>
    public void SetForceLock(bool isLocked)
    {
        UseLock = isLocked;
        parameter.StopCoolTimes();
        parameter.CoolTime.ResetCoolTime();
        parameter.GlobalCooltime.ResetCoolTime();
    }

    /// <inheritdoc cref="SkillParameter.SetCoolTimeAddRate"/>
    public void SetCoolTimeAddRate(float rate) => parameter.SetCoolTimeAddRate(rate);

    public void SetPending(bool isPending) => Pending = isPending;
    [PublicAPI] public void SetTargetLock(bool isLocked) => TargetLock = isLocked;
    public void SetFlipLock(bool isLocked) => FlipLock = isLocked;
    public void SetDontPlayAutoChainSkill(bool isHeld) => DontAutoPlayChainSkill = isHeld;

    /// <summary>Call it again after changing the abilities.</summary>
    protected void SetAbilityDuration()
    {
        foreach (var ability in listVolatileAbility) abilityDuration = MathF.Max(abilityDuration, ability.ApplyIntervalTime * ability.ApplyCount);
    }

    void EndUse()
    {
        uses.End();
        Pending = TargetLock = FlipLock = false;
    }

    void SetData()
    {
        _parameter = new SkillParameter(unit, Spec);
        listVolatileAbility.Clear();
        listOwnerBuff.Clear();
        listTargetBuff.Clear();
        foreach (var ability in Utils.CreateSkillAbilityListFromSkillId(unit, Spec.id))
        {
            var list = ability.BuffType switch
            {
                eSkillAbilityBuffType.StatBuff => ability.RetentionTime == 0 ? listVolatileAbility : listOwnerBuff,
                eSkillAbilityBuffType.SpecialBuff when ability.RetentionTime > 0 => listOwnerBuff,
                eSkillAbilityBuffType.StatDebuff or eSkillAbilityBuffType.SpecialDebuff or eSkillAbilityBuffType.CC => listTargetBuff,
                _ => null,
            };
            list?.Add(ability);
        }
        SetAbilityDuration();
    }

    void SetChainSkill()
    {
        ChainedSkill = PrevChainedSkill = null;
        int id = parameter.ChainSkillId;
        if (id == 0) return;
        if (id == Spec.id)
        {
            ChainedSkill = PrevChainedSkill = this;
            return;
        }
        if (SpecCall.GetSkill(id) is not { } next)
        {
            Log.Warn($"{Spec} chains to skill {id}, which is not in the game data.");
            return;
        }
        ChainedSkill = SkillPool.Take(next, Object);
        ChainedSkill.Init(unit, SlotType, next, SkillData);
        ChainedSkill.PrevChainedSkill = this;
    }
}
