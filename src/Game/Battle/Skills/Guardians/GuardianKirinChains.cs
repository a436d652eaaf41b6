/*
 * Plays the two follow-up attacks of the kirin. The first drops lightning and records each point
 * as it strikes; the second turns those points into fields, then makes the kirin fly off and ends
 * its summon. They share the kirin, whose motions and phase both of them drive, and the list of
 * points, which the second reads through PrevChainedSkill.
 */
using JetBrains.Annotations;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills;

/// <summary>Strikes random enemies with lightning.</summary>
public sealed class GuardianKirinChain1() : GuardianChain<GuardianKirin>(eDamageTextType.GUARDIAN_KIRIN_NORMAL)
{
    const string AttackMotion = "Attack_1";
    const float StrikeDelay = .7f, LoopSeconds = .5f, Scatter = .5f, LightningSeconds = 3;

    /// <summary>
    /// Emptied by each attack and filled strike by strike, so its length grows while the lightning
    /// falls.
    /// </summary>
    readonly List<Vector3> strikePoints = [];

    /// <summary>Where the last attack's lightning fell, in order.</summary>
    public IReadOnlyList<Vector3> StrikePoints => strikePoints;

    [PublicAPI] public Figure SaBody => GuardianSkill.SaBody;
    [PublicAPI] public Figure SaBodyAddictive => GuardianSkill.SaBodyAddictive;

    public override async GameTask Play()
    {
        var summon = Begin();
        var kirin = GuardianSkill;
        kirin.Animate(AttackMotion);
        if (!await summon.Seconds(StrikeDelay)) return;

        // Not awaited: the strikes fall .1 seconds apart while the attack motion plays on.
        _ = Attack();
        kirin.Phase = GuardianSkillBase.SecondPhase;
        if (!await kirin.WaitAnimAndDo() || !await kirin.WaitMove()) return;

        kirin.Animate(GuardianSkillBase.loopName, isLoop: true);
        if (await summon.Seconds(LoopSeconds) && await kirin.WaitMove()) PlayChainSkill();
    }

    public override GameTask Attack()
    {
        strikePoints.Clear();
        StrikeAtRandom();
        return GameTask.Done;
    }

    protected override GameTask Strike(Vector3 position, float delay) => DropLightening(position, delay);

    public async GameTask DropLightening(Vector3 position, float volatileDelay)
    {
        // A strike cancelled during its delay adds no point and so leaves no field.
        if (!await ThisUse.Seconds(volatileDelay)) return;

        // The scatter is applied before the point is recorded, so the field will lie exactly where
        // the lightning fell.
        position += new Vector3(Dice.Rules.Next(-Scatter, Scatter), 0, Dice.Rules.Next(-Scatter, Scatter));
        SkillFx.Show(ePoolFXType.FX_Kirin_Lightening, position, LightningSeconds);
        strikePoints.Add(position);
        CameraManager.VibrateCamera(eCameraVibrate.WEAK);
        MakeAttackArea(position);
    }
}

/// <summary>Turns each point that the lightning struck into a field; then the kirin leaves.</summary>
public sealed class GuardianKirinChain2() : GuardianChain<GuardianKirin>(eDamageTextType.GUARDIAN_KIRIN_NORMAL)
{
    const float StaySeconds = 1, CrouchSeconds = .7f, FlySeconds = 2, FieldSeconds = 7;

    public override async GameTask Play()
    {
        var summon = Begin();
        var kirin = GuardianSkill;
        SetPending(true);
        // Runs at once, with the points recorded so far.
        _ = Attack();
        kirin.Phase = GuardianSkillBase.LastPhase;
        if (!await summon.Seconds(StaySeconds)) return;

        kirin.Animate(GuardianSkillBase.outName);
        if (!await summon.Seconds(CrouchSeconds)) return;

        kirin.FlyOff(FlySeconds);
        // Waits as long as the flight takes, because ForceStop kills its tween and hides the
        // bodies.
        if (!await summon.Seconds(FlySeconds)) return;

        // Comes 3.7 seconds after the fields were made (1 + .7 + 2). Their effects last 7 seconds
        // and so outlive the summon.
        kirin.ForceStop();
        SetPending(false);
    }

    public override GameTask Attack()
    {
        var strikes = ((GuardianKirinChain1)PrevChainedSkill!).StrikePoints;
        // Bounded by both counts: five points with a target count of 3 give fields at the first
        // three, and no points give none.
        for (int i = 0; i < Math.Min(strikes.Count, parameter.TargetCount); i++) MakeField(strikes[i]);
        CameraManager.VibrateCamera(eCameraVibrate.NORMAL);
        CameraManager.FlashEffect();
        return GameTask.Done;
    }

    public void MakeField(Vector3 point)
    {
        SkillFx.Show(ePoolFXType.FX_Kirin_Lightening_Field, point, FieldSeconds);
        MakeAttackArea(point);
    }
}
