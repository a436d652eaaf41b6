/*
 * Drops one spear per target count around the hero, each a little later than the one before. Run
 * starts every DropSpear without awaiting it and returns at once, so the drops continue on their
 * own under the use's lifetime. Each drop shows a spear effect and hands it this skill through
 * Play; the spear then times its own fall, strikes and despawns.
 */
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills.Spear;

/// <summary>A rain of spears at random points around the hero.</summary>
public sealed class SkillSpearSpecial11() : WeaponSkill(SkillFamily.Special with { Mission = eMissionType.USE_SPEAR_SKILL })
{
    const string Call = "Skill_Dialogue_Spear_Special_1";
    const float Interval = .2f;

    protected override GameTask Run(Lifetime use)
    {
        Announce(Call);
        CameraManager.VibrateCamera(eCameraVibrate.NORMAL);
        Perform(eAnimKey.Idle);
        for (int i = 0; i < parameter.TargetCount; i++)
            _ = DropSpear(use, unit.Position + Utils.RandomSphereInPoint(1, 10), i * Interval, flashOn: i == 0);
        return GameTask.Done;
    }

    async GameTask DropSpear(Lifetime use, Vector3 pos, float volatileDelay, bool flashOn)
    {
        // Spear i waits i * .2 s, so the fifth appears after .8 s. If the use ends during the
        // wait, that spear is never shown.
        if (!await use.Seconds(volatileDelay)) return;
        var spear = SkillFx.Show(ePoolFXType.FX_Spear_Special_1_Spear, pos, 7).TurnTo(unit.Position - pos).Get<SkillSpearSpeical11Spear>()!;
        // Set for each spear before Play, because a pooled spear may still hold the value of an
        // earlier drop.
        spear.flashOn = flashOn;
        spear.Play(this);
    }
}

public sealed class SkillSpearSpeical11Spear : SkillObject
{
    const float FallTime = .55f, StandingTime = 2;

    public bool flashOn { get; set; }

    protected override async GameTask Run(Lifetime life)
    {
        if (!await life.Seconds(FallTime)) return;
        BattleFeelEffect.Impact(eCameraVibrate.WEAK, flashOn);
        Strike();
        await DespawnAfter(life, StandingTime);
    }
}
