/*
 * Carries a hit from the attacker to its victim. Attack enters the attacker in the hit and calls
 * Damage on the enemy, where LoseHp takes the health, texts and effects are shown or queued, and
 * then either the hit's abilities go to UnitBuffModule or the unit is killed. Health itself is
 * kept by UnitParameter, and Death follows from it.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Feedback;
using Thornvale.Game.Systems.HeroEffects;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Units;

/// <content>Dealing and taking damage.</content>
public abstract partial class UnitBase
{
    /// <summary>An instant-kill threshold at or below this rate is ignored.</summary>
    const double MinKillRate = .01;

    const float TextSpread = .2f;

    /// <param name="enemy">Null for the current target.</param>
    public virtual void Attack(DamageData data, UnitBase? enemy = null)
    {
        // Must be set before Damage, which reads the owner for hero bonuses and for the direction
        // of pulls and knock-backs.
        data.owner = this;
        if (enemy != null)
        {
            if (!enemy.Death) enemy.Damage(data, false);
        }
        else if (HasTarget) target!.Damage(data, false);
    }

    /// <param name="isForce">Applies the hit outside the BATTLE state too.</param>
    /// <returns>True if this hit killed the unit.</returns>
    public virtual bool Damage(DamageData data, bool isForce)
    {
        // A dead unit refuses even a forced hit. Having no battle counts as being outside the
        // BATTLE state.
        if (!isForce && InGameManager.Battle is not { State: eBattleState.BATTLE } || Death) return false;

        var hit = data.Copy();
        // Passed by reference, so the text below and KillUnit get the damage with its bonuses.
        if (hit.isAttack) LoseHp(ref hit);
        if (hit.isShowDamageText)
        {
            // Only a battle that hides health suppresses the text; without a battle it is shown.
            if (InGameManager.Battle is not { ShowsHealth: false })
                DamageTextController.CreateDamageText(hit, (hit.isDebuff ? Position : PlaceOf(DamageAnchor)) + Scatter());
            UnitSpawner.AddFlashQueue(this);
        }
        if (!string.IsNullOrEmpty(hit.hitEffectMain)) UnitSpawner.AddHitEffectQueue(this, hit.hitEffectMain);
        if (!string.IsNullOrEmpty(hit.hitEffectSub)) UnitSpawner.AddHitEffectQueue(this, hit.hitEffectSub);

        if (!Death || fsmModule?.State == eUnitState.DEATH || isKilled)
        {
            Module<UnitBuffModule>()?.CheckSkillBuff(data, data.listSkillAbility);
            return false;
        }
        // Marks the kill as handled until Init resets it at the next spawn.
        isKilled = true;
        KillUnit(hit);
        OnDeath.Raise();
        return true;
    }

    public virtual void Heal(double value)
    {
        // Parameter.Heal does not check this itself and would lift the HP of a dead unit above
        // zero.
        if (Death) return;
        StatModule.Parameter.Heal(value);
        var text = new DamageData(value, false, Position) { owner = this, damageTextType = eDamageTextType.HEAL };
        DamageTextController.CreateDamageText(text, PlaceOf(DamageAnchor));
        FXManager.PoolSpawnFx(ePoolFXType.FX_Heal, 1).WorldPosition = Position;
    }

    /// <param name="data">The killing hit; null for a forced kill.</param>
    public virtual void KillUnit(DamageData? data)
    {
        // ForceMove refuses to start while locked, which would also stop a knock-back after death.
        isForceMovingLock = false;
        SetCollider(false);
        fsmModule?.ChangeState(eUnitState.DEATH);
    }

    /// <summary>Request it through <see cref="UnitSpawner.AddHitEffectQueue"/>, which spreads effects over frames.</summary>
    public void ShowDamageEffect(string hitEffect)
    {
        Show(hitEffect);
        Show(HitFx);

        void Show(string name)
        {
            if (name.Length == 0) return;
            var fx = FXManager.PoolSpawnFx(name, .3f);
            fx.WorldPosition = PlaceOf(EffectAnchor) + Scatter();
            fx.Angles = new Vector3(CameraManager.RotationX, 0, Dice.Looks.Next(-90, 90));
            fx.Scale = new Vector3(HitFxSize);
        }
    }

    private protected Vector3 PlaceOf(SceneObject? anchor) => anchor?.WorldPosition ?? Position;

    void LoseHp(ref DamageData hit)
    {
        var health = StatModule.Parameter;
        if (hit.owner is { UnitType: eUnitType.HERO })
        {
            if (UnitType == eUnitType.ENEMY)
            {
                // The two bonuses multiply: 20 % and 50 % turn 100 into 180.
                hit.damage *= 1 + InGameManager.Hero!.StatModule.ValueRate(eStat.enemy_damage_up);
                hit.damage *= 1 + HeroEffectSystem.ValueRate(eHeroEffect.NORMAL_ENEMY_DAMAGE_UP);
            }
            else if (UnitType == eUnitType.BOSS) hit.damage *= 1 + HeroEffectSystem.ValueRate(eHeroEffect.BOSS_DAMAGE_UP);
            health.Damage(hit.damage);
            // Checked after the loss, against the HP that is left: with a threshold of .1, a unit
            // at 90 of 1000 HP is killed outright.
            double weak = UnitType == eUnitType.ENEMY ? HeroEffectSystem.ValueRate(eHeroEffect.ENEMY_HP_UNDER_KILL_INSTANTLY) : 0;
            if (weak > MinKillRate && health.Hp / health.MaxHp < weak) hit.isForceKill = true;
        }
        else health.Damage(hit.damage);
        if (hit.isForceKill) health.Damage(health.MaxHp);
    }

    static Vector3 Scatter() => new(Dice.Looks.Next(-TextSpread, TextSpread), Dice.Looks.Next(-TextSpread, TextSpread), 0);
}
