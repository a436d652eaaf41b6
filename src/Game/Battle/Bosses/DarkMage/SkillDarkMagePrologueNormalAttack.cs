/*
 * Plays a boss's channelled cast: a one-second wind-up, then a looping motion, with the skill held
 * pending and an effect hung on the unit until Clear takes it away.
 */
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>The dark mage's channelled cast. It deals no damage.</summary>
public sealed class SkillDarkMagePrologueNormalAttack : SkillBase
{
    const float EffectTime = 20, WindUpTime = 1, ChannelTime = 100;

    FXHandle? trAttackEffect;

    public SkillDarkMagePrologueNormalAttack() => IsWaitUntilAnimEnd = false;

    public override async GameTask Play()
    {
        ResetSubParams();
        _ = base.Play();
        var use = ThisUse;
        SetPending(true);
        var effect = FXManager.PoolSpawnFx(ePoolFXType.FX_DarkMage_04, EffectTime);
        effect.SetParent(unit.Object, keepsWorldTransform: false);
        trAttackEffect = new FXHandle(effect);

        unit.Anim!.PlayAttack(nameof(eAnimKey.Attack_2), false, 1);
        // A false result from either wait ends the method early: the loop doesn't start, or
        // pending isn't lowered here.
        if (!await use.Seconds(WindUpTime)) return;
        unit.Anim.PlayAttack(nameof(eAnimKey.Attack_2_Loop), true, 1);
        if (await use.Seconds(ChannelTime)) SetPending(false);
    }

    public override GameTask Attack() => GameTask.Done;

    public override void Clear()
    {
        // The handle is null before the first cast and after an earlier Clear, which makes
        // repeated calls harmless.
        trAttackEffect?.Despawn();
        trAttackEffect = null;
        base.Clear();
    }
}
