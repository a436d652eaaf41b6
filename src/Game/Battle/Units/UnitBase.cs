using Thornvale.Game.Battle.Skills;

namespace Thornvale.Game.Battle.Units;

/// <summary>
/// Whoever fights: the hero, his enemies, their bosses, what he escorts. It owns its look (<see cref="Anim"/>) and its modules, finds them
/// for others, and takes hits. Units live in pools: <see cref="Init"/> begins each of their lives.
/// </summary>
public abstract partial class UnitBase : Component
{
    static readonly Dictionary<Type, Type[]> KnownKinds = [];

    readonly Dictionary<Type, UnitModuleBase> _dicModule = [];
    UnitStatModule? statModule;

    // What the template sets.
    public eUnitType UnitType { get; set; }
    public UnitAnim? Anim { get; set; }
    public SceneObject? TrShadow { get; set; }

    /// <summary>How wide its body is: ranges end at its skin.</summary>
    public float HitDistance { get; set; } = .3f;

    public SceneObject? EffectAnchor { get; set; }
    public SceneObject? DamageAnchor { get; set; }
    public SceneObject? ProjectileAnchor { get; set; }
    public SceneObject? DialogueAnchor { get; set; }
    public SceneObject? TrDespawnFxAnchor { get; set; }
    public string DeathFx { get; set; } = nameof(ePoolFXType.FX_Enemy_Death);

    /// <summary>Its own addition to every hit effect.</summary>
    public string HitFx { get; set; } = "";

    public float HitFxSize { get; set; } = 1;

    /// <summary>A hit has killed it.</summary>
    public Callbacks OnDeath { get; set; } = new();

    /// <summary>Pushes, burns, stuns and the like don't touch it.</summary>
    public bool isNoCC { get; set; }

    public bool isModuleLoaded { get; private set; }
    public bool isKilled { get; private protected set; }

    /// <summary>The next attack may be a rush, because a weapon was just drawn.</summary>
    public bool IsDashFirst { get; set; }

    public UnitBase? target { get; set; }

    /// <summary>Where the target was last seen alive.</summary>
    public Vector3 LastTargetPos { get; private protected set; }

    public UnitFSMModule? fsmModule { get; private set; }

    public UnitStatModule StatModule =>
        statModule ?? throw new InvalidOperationException($"{this} was not initialised, or its template has no {nameof(UnitStatModule)}.");

    public SkillBase? CurPlayingSkill { get; private set; }

    public SceneObject trUnit => Object;
    public Vector3 Position => Object.WorldPosition;

    /// <summary>It has no health left.</summary>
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

    /// <summary>The module of a class or of one of its heirs, or none.</summary>
    public T? Module<T>() where T : class => _dicModule.TryGetValue(typeof(T), out var module) ? module as T : null;

    public virtual void StartAttack() { }

    /// <summary>After a skill comes the one that it is chained to, if that can be used now; else the unit stands.</summary>
    public void PlayChainOrIdle()
    {
        if (CurPlayingSkill is { ChainedSkill: { } next, DontAutoPlayChainSkill: false } && next.CanSkillUse())
        {
            SetCurPlayingSkill(next);
            _ = next.Play();
        }
        else fsmModule?.ChangeState(eUnitState.IDLE);
    }

    /// <summary>The player wants this skill now.</summary>
    public virtual bool UseMainSkill(SkillBase skill) => false;

    public virtual SkillBase? GetAvailableSkill() => null;

    public virtual bool IsInAttackableArea(Vector3 pos) => true;

    /// <summary>Ends all that runs on the unit. It begins anew with <see cref="Init"/>.</summary>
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
        if (Object.Get<CapsuleBody>() is { } body) body.IsEnabled = isActive;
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
        // Only now: the weapon that the hero draws on the way is no switch, and earns none of its bonuses.
        isModuleLoaded = areAllReady;
    }

    /// <summary>Stats that are about to be made can't tell yet whether anybody lives.</summary>
    bool CheckDie() => statModule!.Parameter.Hp <= 0;

    static Type[] KindsOf(Type module)
    {
        if (!KnownKinds.TryGetValue(module, out var kinds))
            KnownKinds[module] = kinds = [.. Utils.GetParentTypes(module).Where(static type => type != typeof(UnitModuleBase)), module];
        return kinds;
    }
}
