/*
 * Play announces the skill and returns the task of CreateProjectileCustom, which parents a gate to
 * the hero and gives each bolt its own turn. SendOut launches the bolt from a random spot around
 * him. The gate is kept in a handle, so Clear can despawn it even in the middle of the volley.
 */
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills.CrossBow;

/// <summary>Opens a gate on the hero that fires homing bolts at random enemies while he fights on.</summary>
public sealed class SkillCrossBowSpecial11 : SkillProjectile
{
    const string Call = "Skill_Dialogue_CrossBow_Special_1";
    const float Interval = .04f;

    /// <summary>Seconds after launch during which a bolt ignores collisions.</summary>
    const float Harmless = .2f;

    FXHandle _trSoul;

    public SkillCrossBowSpecial11()
    {
        IsWaitUntilAnimEnd = false;
        fxType = ePoolFXType.FX_CrossBow_Projectile_Special_1;
    }

    public override GameTask Play()
    {
        TakeBonuses(SkillFamily.Special);
        _ = base.Play();
        Announce(Call);
        BattleFeelEffect.Impact(eCameraVibrate.STRONG, isFlashing: true);
        return CreateProjectileCustom(ThisUse);
    }

    public override GameTask HitTarget() => GameTask.Done;

    public override void Clear()
    {
        base.Clear();
        _trSoul.Despawn();
    }

    async GameTask CreateProjectileCustom(Lifetime use)
    {
        var gate = SkillFx.Show(ePoolFXType.FX_CrossBow_Special_1_Gate, unit.Position);
        gate.SetParent(unit.Object);
        _trSoul = new FXHandle(gate);
        for (int i = 0; i < parameter.TargetCount; i++)
        {
            // A new draw for each bolt spreads the volley over the units alive at that moment. A
            // turn without a target fires nothing but still takes its interval.
            if (BattleUnitFinder.FindRandomTarget(unit, unit.Position, Anywhere, null) is { } target) SendOut(target);
            if (!await use.Seconds(Interval)) return;
        }
        // Reached only after the last turn. It ends the emission, while despawning is left to
        // Clear.
        _trSoul.Fx?.Get<Effect>()?.StopEmitting();
    }

    void SendOut(UnitBase target)
    {
        var direction = Ground.Turned(Vector3.UnitX, Dice.Rules.Next(0f, 360f));
        var from = unit.Position + new Vector3(Dice.Rules.Next(-1f, 1f), 1, Dice.Rules.Next(-1f, 1f));
        _ = Shoot(from, target, direction, ShotTime).SetAttackAreaTimer(Harmless);
        CameraManager.VibrateCamera(eCameraVibrate.VERY_WEAK);
    }
}
