/*
 * Plays the second half of the dragon's summon and ends it. Play waits on the dragon's summon
 * while it drives the dragon's figure; Attack spreads the strikes over time, and each spawns a
 * pooled chunk that deals its own hit on landing.
 */
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills;

/// <summary>Drops ice on random enemies, then ends the dragon's summon.</summary>
public sealed class GuardianIceDragonChain() : GuardianChain<GuardianIceDragon>(eDamageTextType.GUARDIAN_ICE_DRAGON_NORMAL)
{
    const string AttackMotion = "Attack_2";
    const float DropDelay = .7f, LoopSeconds = 1, OutSeconds = 2, DropSeconds = 7;

    public override async GameTask Play()
    {
        var summon = Begin();
        var dragon = GuardianSkill;
        SetPending(true);
        dragon.Animate(AttackMotion);
        if (!await summon.Seconds(DropDelay)) return;

        _ = Attack();
        dragon.Phase = GuardianSkillBase.LastPhase;
        if (!await dragon.WaitAnimAndDo()) return;

        dragon.Animate(GuardianSkillBase.loopName, isLoop: true);
        if (!await summon.Seconds(LoopSeconds)) return;

        dragon.Animate(GuardianSkillBase.outName);
        // The dragon's ForceStop also clears its chained skill.
        if (await summon.Seconds(OutSeconds)) dragon.ForceStop();
    }

    public override GameTask Attack()
    {
        StrikeAtRandom();
        return GameTask.Done;
    }

    protected override GameTask Strike(Vector3 position, float delay) => DropIce(position, delay);

    public async GameTask DropIce(Vector3 position, float volatileDelay)
    {
        // Strikes start .1 seconds apart. The third chunk appears .2 seconds after the attack
        // begins and lands at .4, after its fall.
        if (await ThisUse.Seconds(volatileDelay))
            SkillFx.Show(ePoolFXType.FX_Ice_Dragon_Drop, position, DropSeconds).Get<GuardianIceDragonDrop>()!.Play(this);
    }
}

/// <summary>One chunk of the dragon's ice. It strikes once, when it lands.</summary>
public sealed class GuardianIceDragonDrop : SkillObject
{
    const float FallSeconds = .2f, LieSeconds = 6;

    protected override async GameTask Run(Lifetime life)
    {
        if (!await life.Seconds(FallSeconds)) return;

        CameraManager.VibrateCamera(eCameraVibrate.NORMAL);
        CameraManager.FlashEffect();
        Strike();
        // The chunk is gone 6.2 seconds after it appears, within the 7 seconds that its effect is
        // given.
        await DespawnAfter(life, LieSeconds);
    }
}
