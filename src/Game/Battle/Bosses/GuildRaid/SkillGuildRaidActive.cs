/*
 * Runs the colossus's attribute skills as one timed sequence. Play starts the motion, locks the
 * facing and takes a hold, waits out the charge, then calls ShowAttack and HitTargetSequence and
 * undoes the lock and the hold. The subclasses supply the charge effect, the hit sound and the
 * attack effect, and fire also replaces the single blast by a series of pulses. When a wait
 * reports that the use has ended, Play returns at once and leaves the facing lock to Clear.
 */
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>An attribute skill of the colossus: it charges without turning, then strikes the area around itself.</summary>
public abstract class SkillGuildRaidActive : SkillBase
{
    protected const float EffectSeconds = 3;
    const float ChargeSeconds = 1.5f, RecoverySeconds = .5f;

    readonly ePoolFXType chargeFx;
    readonly SFX hitSound;

    protected SkillGuildRaidActive(ePoolFXType chargeFx, SFX hitSound)
    {
        (this.chargeFx, this.hitSound) = (chargeFx, hitSound);
        IsWaitUntilAnimEnd = false;
    }

    protected virtual bool IsMotionLooped => true;

    public override async GameTask Play()
    {
        _ = base.Play();
        // Kept in a local, so that each wait of this run belongs to the same use, even if the
        // skill is played again meanwhile.
        var use = ThisUse;
        unit.Anim!.PlaySkill(eAnimKey.Attack_2.ToEnumString(), IsMotionLooped, 1);
        unit.Anim.SetFlipLock(true);
        Hold();
        TraceEffect(chargeFx);
        SoundManager.PlaySFX(SFX.BOSS_GUILD_COMMON_ACTIVE);
        if (!await use.Seconds(ChargeSeconds)) return;

        ShowAttack();
        SoundManager.PlaySFX(hitSound);
        if (!await HitTargetSequence(use)) return;
        unit.Anim.SetFlipLock(false);
        Release();
    }

    public override void Clear()
    {
        // A use cut short returns from Play without unlocking, and the boss would stay unable to
        // turn. Pending is read before base.Clear runs.
        if (Pending) unit.Anim?.SetFlipLock(false);
        base.Clear();
    }

    protected abstract void ShowAttack();

    /// <summary>One strong blast and its recovery. False if the skill was cleared meanwhile.</summary>
    protected virtual async GameTask<bool> HitTargetSequence(Lifetime use)
    {
        CameraManager.VibrateCamera(eCameraVibrate.STRONG);
        MakeAttackArea(unit.Position);
        return await use.Seconds(RecoverySeconds);
    }

    /// <summary>Shows an effect that follows the boss's effect anchor.</summary>
    protected virtual SceneObject TraceEffect(ePoolFXType type)
    {
        var fx = SkillFx.Show(type, unit.EffectAnchor!.WorldPosition, EffectSeconds);
        _ = fx.Follow(unit.EffectAnchor);
        return fx;
    }
}

public sealed class SkillGuildRaidActive_Fire() : SkillGuildRaidActive(ePoolFXType.FX_GuildBoss_Fire_02, SFX.BOSS_GUILD_FIRE_HIT)
{
    const int hitCount = 15;
    const float hitInterval = .1f;

    protected override bool IsMotionLooped => false;

    protected override void ShowAttack() => TraceEffect(ePoolFXType.FX_GuildBoss_Fire_03);

    /// <summary>
    /// Fifteen pulses .1 s apart: the first strikes at once, the last after 1.4 s, and the wait
    /// behind it ends the sequence at 1.5 s. That last wait is the only recovery.
    /// </summary>
    protected override async GameTask<bool> HitTargetSequence(Lifetime use)
    {
        for (int pulse = 0; pulse < hitCount; pulse++)
        {
            MakeAttackArea(unit.Position);
            CameraManager.VibrateCamera(eCameraVibrate.NORMAL);
            if (!await use.Seconds(hitInterval)) return false;
        }
        return true;
    }

    /// <summary>The fire is mirrored with the boss.</summary>
    protected override SceneObject TraceEffect(ePoolFXType type)
    {
        var fx = base.TraceEffect(type);
        // Takes only the sign from the boss and keeps the size: an X of 1.2 with a FlipScale.X of
        // -1 becomes -1.2. An X that is already negative is not flipped back, as a product would
        // do.
        fx.Scale = fx.Scale with { X = MathF.CopySign(fx.Scale.X, unit.Anim!.FlipScale.X) };
        return fx;
    }
}

public sealed class SkillGuildRaidActive_Ice() : SkillGuildRaidActive(ePoolFXType.FX_GuildBoss_Ice_02, SFX.BOSS_GUILD_ICE_HIT)
{
    protected override void ShowAttack() => SkillFx.Show(ePoolFXType.FX_GuildBoss_Ice_03, unit.EffectAnchor!.WorldPosition, EffectSeconds);
}

public sealed class SkillGuildRaidActive_Lightning() : SkillGuildRaidActive(ePoolFXType.FX_GuildBoss_Lightning_02_Charging, SFX.BOSS_GUILD_LIGHTNING_HIT)
{
    /// <summary>
    /// The cast needs the skill's owner to be a Boss.
    /// </summary>
    protected override void ShowAttack() => SkillFx.Show(ePoolFXType.FX_GuildBoss_Lightning_02, ((Boss)unit).SeenPosition, EffectSeconds);
}
