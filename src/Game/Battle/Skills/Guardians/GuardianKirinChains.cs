using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills;

/// <summary>Strikes random enemies with lightning.</summary>
public sealed class GuardianKirinChain1() : GuardianChain<GuardianKirin>(eDamageTextType.GUARDIAN_KIRIN_NORMAL)
{
    const string AttackMotion = "Attack_1";
    const float StrikeDelay = .7f, LoopSeconds = .5f, Scatter = .5f, LightningSeconds = 3;

    readonly List<Vector3> listTrLightening = [];

    /// <summary>Where the last attack's lightning fell, in order. Positions, because the effects may be back in their pool when they are read.</summary>
    public IReadOnlyList<Vector3> ListTrLightening => listTrLightening;

    public Figure SaBody => GuardianSkill.SaBody;
    public Figure SaBodyAddictive => GuardianSkill.SaBodyAddictive;

    public override async GameTask Play()
    {
        var summon = Begin();
        var kirin = GuardianSkill;
        kirin.Animate(AttackMotion);
        if (!await summon.Seconds(StrikeDelay)) return;

        _ = Attack();
        kirin.Phase = GuardianSkillBase.SecondPhase;
        if (!await kirin.WaitAnimAndDo() || !await kirin.WaitMove()) return;

        kirin.Animate(LoopMotion, isLoop: true);
        if (await summon.Seconds(LoopSeconds) && await kirin.WaitMove()) PlayChainSkill();
    }

    public override GameTask Attack()
    {
        listTrLightening.Clear();
        StrikeAtRandom(this, static (chain, position, delay) => chain.DropLightening(position, delay));
        return GameTask.Done;
    }

    public async GameTask DropLightening(Vector3 position, float volatileDelay)
    {
        if (!await ThisUse.Seconds(volatileDelay)) return;

        position += new Vector3(Dice.Rules.Next(-Scatter, Scatter), 0, Dice.Rules.Next(-Scatter, Scatter));
        SkillFx.Show(ePoolFXType.FX_Kirin_Lightening, position, LightningSeconds);
        listTrLightening.Add(position);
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
        _ = Attack();
        kirin.Phase = GuardianSkillBase.LastPhase;
        if (!await summon.Seconds(StaySeconds)) return;

        kirin.Animate(OutMotion);
        if (!await summon.Seconds(CrouchSeconds)) return;

        kirin.FlyOff(FlySeconds);
        if (!await summon.Seconds(FlySeconds)) return;

        kirin.ForceStop();
        SetPending(false);
    }

    public override GameTask Attack()
    {
        var strikes = ((GuardianKirinChain1)PrevChainedSkill!).ListTrLightening;
        for (int i = 0; i < Math.Min(strikes.Count, parameter.TargetCount); i++) MakeField(strikes[i]);
        CameraManager.VibrateCamera(eCameraVibrate.NORMAL);
        CameraManager.FlashEffect();
        return GameTask.Done;
    }

    public void MakeField(Vector3 trLightening)
    {
        SkillFx.Show(ePoolFXType.FX_Kirin_Lightening_Field, trLightening, FieldSeconds);
        MakeAttackArea(trLightening);
    }
}
