using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Modes;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Systems.Progression;

namespace Thornvale.Game.Battle.Skills;

/// <summary>
/// What a unit does to others. The unit's state machine picks one that <see cref="CanSkillUse"/>, <see cref="Play"/> starts it, and the
/// motion that it plays calls <see cref="CreateFX"/> when the blade is seen and <see cref="HitTarget"/> when it lands. Skills live in a
/// pool: <see cref="Init"/> binds one to its owner.
/// </summary>
public abstract partial class SkillBase : Component
{
    const string SKILL_TWEEN_ID = "SkillBase_Tween", NoSound = "None";

    /// <summary>Count for a single hit only.</summary>
    protected readonly List<SkillAbilityData> listVolatileAbility = [];

    /// <summary>Work on the owner from the moment of playing.</summary>
    protected readonly List<SkillAbilityData> listOwnerBuff = [];

    /// <summary>Work on whoever is hit.</summary>
    protected readonly List<SkillAbilityData> listTargetBuff = [];

    SkillParameter? _parameter;

    /// <summary>Each unit that was reached, when the blow has done its work.</summary>
    public Callbacks<UnitBase> OnAttacked { get; set; } = new();

    public Callbacks<SkillArea> OnAreaLaid { get; } = new();

    // What the kind of skill sets.

    /// <summary>
    /// The owner is busy until the motion is over. Right for what strikes by the motion's events; what loops a motion or ends by its own
    /// clock says no, and sets <see cref="Pending"/> instead.
    /// </summary>
    public bool IsWaitUntilAnimEnd { get; protected init; } = true;

    /// <summary>Of 10000: how often the first of two normal attacks is taken.</summary>
    protected int Probability { get; init; } = 10000;

    public UnitBase Unit => unit;
    public SpecSkill Spec { get; private set; } = null!;
    public eSkillSlotType SlotType { get; private set; }
    public SkillParameter? Parameter => _parameter;

    /// <summary>The follow-up; the skill itself for one that goes on by itself.</summary>
    public SkillBase? ChainedSkill { get; private set; }

    public SkillBase? PrevChainedSkill { get; private set; }

    public SkillBase FirstOfChain => PrevChainedSkill is { } before && !ReferenceEquals(before, this) ? before.FirstOfChain : this;

    /// <summary>Still running, whatever its motion does.</summary>
    public bool Pending { get; private set; }

    /// <summary>The owner keeps his target.</summary>
    public bool TargetLock { get; private set; }

    /// <summary>The owner doesn't turn round.</summary>
    public bool FlipLock { get; private set; }

    public bool DontAutoPlayChainSkill { get; private set; }

    /// <summary>Forbidden by the stage.</summary>
    public bool UseLock { get; private set; }

    protected UnitBase unit { get; private set; } = null!;
    protected SkillParameter parameter => _parameter!;

    /// <summary>The player's level of it; none for blows, rushes and monsters.</summary>
    protected SkillData? SkillData { get; private set; }

    /// <summary>Seconds that the longest repeated hit takes. It never shrinks.</summary>
    protected float abilityDuration { get; private set; }

    /// <summary>Kills all tweens of this skill with it, see <see cref="Clear"/>.</summary>
    protected TweenId TweenId => new(SKILL_TWEEN_ID, Id);

    internal int UseNumber { get; private set; }
    protected SkillUse ThisUse => new(this, UseNumber);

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

    /// <summary>Heirs call it first, take <see cref="ThisUse"/> and go on with their own.</summary>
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

    /// <summary>The blade lands.</summary>
    public virtual GameTask HitTarget() => Attack();

    /// <summary>The blade is seen.</summary>
    public virtual void CreateFX() { }

    public virtual bool CanSkillUse() => IsHeroSkillSlotUnlocked() && unit.HasTarget && parameter.CanUse() && !UseLock;

    /// <summary>Ends what runs. The cool-downs go on.</summary>
    public virtual void Clear()
    {
        Tweens.Kill(TweenId);
        EndUse();
    }

    public bool IsHeroSkillSlotUnlocked()
    {
        if (unit.UnitType != eUnitType.HERO || ScenarioBattleController.IsPrologueSetting || ScenarioBattleController.IsPrologueArgerScene)
            return true;
        return SlotType switch
        {
            eSkillSlotType.ACTIVE_2 => ContentUnlockSystem.CheckUnlocked(eContentUnlockKey.SKILL_SLOT_SECOND),
            eSkillSlotType.ACTIVE_3 => ContentUnlockSystem.CheckUnlocked(eContentUnlockKey.SKILL_SLOT_THIRD),
            _ => true,
        };
    }

    public bool GetRandomActive() => Dice.Rules.Next(10000) < Probability;

    /// <summary>Either way it is ready to be used; the pause after binding doesn't count.</summary>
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
    public void SetTargetLock(bool isLocked) => TargetLock = isLocked;
    public void SetFlipLock(bool isLocked) => FlipLock = isLocked;
    public void SetDontPlayAutoChainSkill(bool isHeld) => DontAutoPlayChainSkill = isHeld;

    /// <summary>To be called again after a change of the abilities.</summary>
    protected void SetAbilityDuration()
    {
        foreach (var ability in listVolatileAbility) abilityDuration = MathF.Max(abilityDuration, ability.ApplyIntervalTime * ability.ApplyCount);
    }

    void EndUse()
    {
        UseNumber++;
        this.CancelAllTokensFor();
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
            Log.Warn($"{Spec} leads on to the skill {id}, which the game data lack.");
            return;
        }
        ChainedSkill = SkillPool.Take(next, Object);
        ChainedSkill.Init(unit, SlotType, next, SkillData);
        ChainedSkill.PrevChainedSkill = this;
    }
}
