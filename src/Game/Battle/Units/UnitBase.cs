using JetBrains.Annotations;
using Thornvale.Game.Battle.Skills;

namespace Thornvale.Game.Battle.Units;

/// <summary>
/// The base of every combatant: hero, enemies, bosses and escorts. It owns the view (<see cref="Anim"/>) and the modules, and takes hits.
/// Units are pooled; <see cref="Init"/> runs at every spawn and must reset all state.
/// </summary>
public abstract partial class UnitBase : Component
{
    static readonly Dictionary<Type, Type[]> KnownKinds = [];

    readonly Dictionary<Type, UnitModuleBase> _dicModule = [];
    UnitStatModule? statModule;

    // Set by the template.
    public eUnitType UnitType { get; set; }
    public UnitAnim? Anim { get; set; }
    public SceneObject? TrShadow { get; set; }

    /// <summary>The radius of its hit circle. Ranges are measured to the edge of that circle.</summary>
    public float HitDistance { get; set; } = .3f;

    public SceneObject? EffectAnchor { get; set; }
    public SceneObject? DamageAnchor { get; set; }
    public SceneObject? ProjectileAnchor { get; set; }
    public SceneObject? DialogueAnchor { get; set; }
    public SceneObject? TrDespawnFxAnchor { get; set; }
    public string DeathFx { get; set; } = nameof(ePoolFXType.FX_Enemy_Death);

    /// <summary>An effect that is shown in addition to every hit effect; empty for none.</summary>
    public string HitFx { get; set; } = "";

    public float HitFxSize { get; set; } = 1;

    /// <summary>Raised when a hit kills the unit.</summary>
    public Callbacks OnDeath { get; set; } = new();

    /// <summary>Immune to crowd control: knock-backs, burns, stuns.</summary>
    public bool isNoCC { get; set; }

    public bool isModuleLoaded { get; private set; }
    public bool isKilled { get; private protected set; }

    /// <summary>The next attack may be a rush, because the weapon was just switched.</summary>
    public bool IsDashFirst { get; set; }

    public UnitBase? target { get; set; }

    /// <summary>The target's last position while it was alive.</summary>
    public Vector3 LastTargetPos { get; private protected set; }

    public UnitFSMModule? fsmModule { get; private set; }

    public UnitStatModule StatModule =>
        statModule ?? throw new InvalidOperationException($"{this} was not initialised, or its template has no {nameof(UnitStatModule)}.");

    public SkillBase? CurPlayingSkill { get; private set; }

    public SceneObject trUnit => Object;
    [PublicAPI] public SceneObject CachedTransform => trUnit;
    [PublicAPI] public bool ModuledLoaded => isModuleLoaded;
    public Vector3 Position => Object.WorldPosition;

    /// <summary>True at zero HP, and before the unit is initialised.</summary>
    public bool Death => statModule is not { InitComplete: true } || CheckDie();

    public bool HasTarget => target is { Death: false } && target != null;

    public void SetCurPlayingSkill(SkillBase? skill) => CurPlayingSkill = skill;

    public virtual void Init()
    {
        CurPlayingSkill = null;
        target = null;
        isForceMovingLock = isNoCC = isModuleLoaded = isKilled = IsDashFirst = IsForceMoving = false;
        TrShadow?.SetActive(true);
        this.CancelAllTokensFor();
        Anim?.Init(this);
        InitModule();
        SetCollider(true);
    }

    /// <summary>The module of this class or of a subclass; null if there is none.</summary>
    public T? Module<T>() where T : class => _dicModule.TryGetValue(typeof(T), out var module) ? module as T : null;

    [PublicAPI] public virtual void StartAttack() { }

    /// <summary>Plays the current skill's follow-up if it can be used, else goes idle.</summary>
    public void PlayChainOrIdle()
    {
        if (CurPlayingSkill is { ChainedSkill: { } next, DontAutoPlayChainSkill: false } && next.CanSkillUse())
        {
            SetCurPlayingSkill(next);
            _ = next.Play();
        }
        else fsmModule?.ChangeState(eUnitState.IDLE);
    }

    /// <summary>Uses a skill at the player's request; false if it can't be used now.</summary>
    public virtual bool UseMainSkill(SkillBase skill) => false;

    public virtual SkillBase? GetAvailableSkill() => null;

    [PublicAPI] public virtual bool IsInAttackableArea(Vector3 pos) => true;

    /// <summary>Cancels everything that runs on the unit and clears its modules.</summary>
    public virtual void ClearUnit()
    {
        this.CancelAllTokensFor();
        CancelForceMove();
        for (int i = 0; i < Object.Components.Count; i++)
            if (Object.Components[i] is UnitModuleBase { InitComplete: true } module) module.Clear();
    }

    public virtual void UpdateDirection()
    {
        if (target == null || Death || fsmModule?.State == eUnitState.STUN || CurPlayingSkill is { FlipLock: true }) return;
        Anim?.SetFlip(Position.X > target.Position.X);
    }

    public virtual void SetCollider(bool isActive)
    {
        if (Object.Get<CapsuleCollider>() is { } body) body.IsEnabled = isActive;
    }

    protected override void Update()
    {
        if (HasTarget) LastTargetPos = target!.Position;
    }

    private protected void InitModule()
    {
        ClearUnit();
        _dicModule.Clear();
        fsmModule = Object.Get<UnitFSMModule>();
        statModule = Object.Get<UnitStatModule>();
        statModule?.Init(this);

        bool areAllReady = true;
        for (int i = 0; i < Object.Components.Count; i++)
        {
            if (Object.Components[i] is not UnitModuleBase module) continue;
            foreach (var kind in KindsOf(module.GetType())) _dicModule.Add(kind, module);
            if (!module.InitComplete) module.Init(this);
            areAllReady &= module.InitComplete;
        }
        // Set last, so that equipping the first weapon does not count as a switch and grant switch bonuses.
        isModuleLoaded = areAllReady;
    }

    /// <summary>Only valid once the stat module is initialised.</summary>
    bool CheckDie() => statModule!.Parameter.Hp <= 0;

    static Type[] KindsOf(Type module)
    {
        if (!KnownKinds.TryGetValue(module, out var kinds))
            KnownKinds[module] = kinds = [.. Utils.GetParentTypes(module).Where(static type => type != typeof(UnitModuleBase)), module];
        return kinds;
    }
}
