/*
 * Implements the crystal's charged blasts, one class per element. The base class's Play runs the
 * whole attack: it fixes the added damage, shows the charge, waits, and then calls AttackCustom.
 * Subclasses choose the two effects, and the lightning also overrides ShowBlast to aim its beam.
 * Clear removes the charge effect when a use is cut short.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>A crystal's attack: a five-second charge, then a blast whose damage grows with the tier reached.</summary>
public abstract class SkillAttributeCristalBlast : SkillBase
{
    const string ChargeMotion = "Charge";
    const float ChargeSeconds = 5, ReadySeconds = 8;
    protected const float BlastSeconds = 3;

    readonly ePoolFXType readyEffect;
    FXHandle trAttackEffect;

    protected SkillAttributeCristalBlast(ePoolFXType readyEffect, ePoolFXType attackEffect)
    {
        (this.readyEffect, AttackEffect) = (readyEffect, attackEffect);
        IsWaitUntilAnimEnd = false;
    }

    protected ePoolFXType AttackEffect { get; }

    public override async GameTask Play()
    {
        ResetSubParams();
        _ = base.Play();
        var use = ThisUse;
        Hold();
        // The tier is read as the charge starts, so damage dealt to the crystal during the five
        // seconds does not strengthen this blast. A battle that is no IDamageRace counts as a
        // total of 0.
        damageAdd = SpecCall.GetDungeonAttribute((InGameManager.Battle as IDamageRace)?.TotalDamage ?? 0).TotalAtkPower;
        trAttackEffect = new FXHandle(SkillFx.Show(readyEffect, ((Boss)unit).SeenPosition + BossAttributeCristal.Core, ReadySeconds));
        unit.Anim!.PlayerCustomAnim(ChargeMotion, true, 1);
        // If the use ends during the charge, no blast follows.
        if (!await use.Seconds(ChargeSeconds)) return;

        // The charge effect would last 8 seconds, longer than the 5 of the charge, so it is taken
        // away by hand.
        trAttackEffect.Despawn();
        Stand();
        AttackCustom();
        Release();
    }

    /// <summary>
    /// Left empty so that damage comes only from AttackCustom, at the end of the charge.
    /// </summary>
    public override GameTask HitTarget() => GameTask.Done;

    public override void Clear()
    {
        base.Clear();
        trAttackEffect.Despawn();
    }

    public void AttackCustom()
    {
        // The effect goes to the target, or to its last known place if it is gone, while the
        // attack area is made at the crystal's own position.
        ShowBlast(unit.target?.Position ?? unit.LastTargetPos);
        MakeAttackArea(unit.Position);
        CameraManager.VibrateCamera(eCameraVibrate.STRONG);
        CameraManager.FlashEffect();
    }

    protected virtual void ShowBlast(Vector3 target) => SkillFx.Show(AttackEffect, target, BlastSeconds);
}

public sealed class SkillAttributeCristalActive11()
    : SkillAttributeCristalBlast(ePoolFXType.FX_Attribute_Fire_Atk_Ready, ePoolFXType.FX_Attribute_Cristal_Fire_Attack);

public sealed class SkillAttributeCristalActive21()
    : SkillAttributeCristalBlast(ePoolFXType.FX_Attribute_Ice_Atk_Ready, ePoolFXType.FX_Attribute_Cristal_Ice_Attack);

/// <summary>The lightning leaves the crystal as a beam.</summary>
public sealed class SkillAttributeCristalActive31()
    : SkillAttributeCristalBlast(ePoolFXType.FX_Attribute_Lightning_Atk_Ready, ePoolFXType.FX_Attribute_Cristal_Lightening_Attack)
{
    protected override void ShowBlast(Vector3 target)
    {
        var from = unit.ProjectileAnchor?.WorldPosition ?? unit.Position;
        SkillFx.Show(AttackEffect, from, BlastSeconds).TurnTo(Ground.Direction(from, target));
    }
}
