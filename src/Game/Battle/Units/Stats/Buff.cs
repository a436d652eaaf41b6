namespace Thornvale.Game.Battle.Units;

/// <summary>A timed ability on a unit, such as a stat buff, a burn or a stun. It runs its own timer, effect and damage ticks.</summary>
public sealed class Buff(UnitBuffModule binder)
{
    /// <summary>The module pools its buffs, so the sequences of one use end at its removal.</summary>
    readonly Restartable uses = new();

    readonly List<FXHandle> listTrFx = [];
    bool _isGuardianMade;

    public SkillAbilityData SkillAbility { get; private set; } = null!;

    UnitBase Unit => binder.unit;

    internal void Bind(SkillAbilityData skillAbility, bool isGuardianMade) =>
        (SkillAbility, _isGuardianMade) = (skillAbility, isGuardianMade);

    /// <summary>Applies the first damage tick at once, so the module must already hold the buff.</summary>
    internal void Start()
    {
        if (SkillAbility.RetentionTime <= 0) return;
        _ = ProcessTimer();
        DoBuff();
    }

    public void Clear()
    {
        uses.End();
        foreach (var fx in listTrFx) fx.Despawn();
        listTrFx.Clear();
    }

    void DoBuff()
    {
        switch (SkillAbility.Type)
        {
            case eSkillAbility.cc_burn:
                _ = Hurt(eDamageTextType.GUARDIAN_PHEONIX_DEBUFF);
                Show(ePoolFXType.FX_OnFire);
                break;
            case eSkillAbility.cc_frostbite:
                if (SkillAbility.ValueRate(1) != 0) _ = Hurt(eDamageTextType.GUARDIAN_ICE_DRAGON_DEBUFF);
                Show(ePoolFXType.FX_FrostBite);
                break;
            case eSkillAbility.cc_frozen:
                Stun();
                _ = Hurt(eDamageTextType.GUARDIAN_ICE_DRAGON_DEBUFF);
                Show(ePoolFXType.FX_Freeze);
                break;
            case eSkillAbility.cc_shock:
                _ = Hurt(eDamageTextType.GUARDIAN_KIRIN_DEBUFF);
                Show(ePoolFXType.FX_OnElectronic);
                break;
            case eSkillAbility.cc_stun:
                Stun();
                Show(ePoolFXType.FX_Stun, Unit.Module<UnitUIModule>()?.AnchorStun);
                break;
            case var _ when SkillAbility.BuffType == eSkillAbilityBuffType.StatBuff && Unit is Hero hero:
                hero.Shine(ePoolFXType.FX_Buff);
                break;
        }
    }

    void Stun() => Unit.Module<UnitFSMModule>()?.ChangeState(eUnitState.STUN);

    void Show(ePoolFXType type, SceneObject? at = null)
    {
        if (!binder.HasBuff(this)) return; // the first tick may have killed the unit
        var fx = FXManager.PoolSpawnFx(type, SkillAbility.RetentionTime);
        fx.SetParent(at ?? Unit.Object, keepsWorldTransform: false);
        listTrFx.Add(new FXHandle(fx));
    }

    async GameTask ProcessTimer()
    {
        var use = uses.Join();
        for (float left = SkillAbility.RetentionTime; left > 0; left -= Time.Delta)
            if (!await use.EndOfFrame()) return;
        binder.UnRegisterBuff(this);
    }

    /// <summary>Ticks until the buff ends, its owner dies or its victim does.</summary>
    async GameTask Hurt(eDamageTextType guardianText)
    {
        var use = uses.Join();
        do
        {
            if (Unit == null || Unit.Death || SkillAbility.Owner is not { Death: false } owner || owner == null)
            {
                binder.UnRegisterBuff(this);
                return;
            }
            var tick = new DamageData(owner.StatModule.GetDamage() * SkillAbility.ValueRate(1), false, Unit.Position)
            {
                hitEffectMain = "", isDebuff = true, damageTextType = _isGuardianMade ? guardianText : eDamageTextType.NONE,
            };
            // The victim is the tick's owner, so that the hero's damage bonuses do not apply.
            Unit.Attack(tick, Unit);
        }
        while (await use.Seconds((int)SkillAbility.Value(2) * .001));
    }
}
