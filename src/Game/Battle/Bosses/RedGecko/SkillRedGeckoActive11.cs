/*
 * Strikes an area at each of the nearest targets, after a wind-up flare on the gecko's tail. Play
 * spawns the flare .3 s in, if the use still runs, and keeps its handle for Clear to despawn.
 */
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>The gecko's tail strike at the nearest targets, with a wind-up effect on the tail.</summary>
public sealed class SkillRedGeckoActive11() : SkillBossStrike(eAnimKey.Attack)
{
    const float FlareAt = .3f;

    FXHandle trAttackReady;

    public override async GameTask Play()
    {
        _ = base.Play();
        if (!await ThisUse.Seconds(FlareAt)) return;
        var flare = FXManager.PoolSpawnFx(ePoolFXType.FX_RedGecko_Active_Ready, EffectTime);
        // Without its world transform the flare takes its place from the tail root and moves with
        // it.
        flare.SetParent(((BossRedGecko)unit).TrTailRoot, keepsWorldTransform: false);
        trAttackReady = new FXHandle(flare);
    }

    public override GameTask Attack()
    {
        using var targets = FindNearest(parameter.Range);
        foreach (var target in targets)
        {
            MakeAttackArea(target.Position);
            SkillFx.Show(ePoolFXType.FX_Gecko_Atk02_Hit, target.Position + Vector3.UnitY, EffectTime);
            CameraManager.VibrateCamera(eCameraVibrate.NORMAL);
        }
        return GameTask.Done;
    }

    public override void Clear()
    {
        // Ends the use first, so that a Play still waiting for FlareAt spawns no flare after the
        // despawn below.
        base.Clear();
        trAttackReady.Despawn();
    }
}
