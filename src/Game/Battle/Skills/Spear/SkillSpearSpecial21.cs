/*
 * Shows a gate effect at the hero, starts it with this skill as its owner and removes it when the
 * time is up. The gate does the binding and striking itself, with the intervals, radius and target
 * count declared here. Clear despawns the gate and also serves as the normal end of a use.
 */
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills.Spear;

/// <summary>Opens a gate over the hero that binds enemies with lightning.</summary>
public sealed class SkillSpearSpecial21() : WeaponSkill(SkillFamily.Special)
{
    public const float ATTACK_INTERVAL = .5f, DURATION = 8, FIRST_DELAY = .2f, MAIN_LINE_RADIUS = 100;
    public const int SUB_TARGET_COUNT = 20;

    const string Call = "Skill_Dialogue_Spear_Special_2";

    FXHandle _gate;

    public override void Clear()
    {
        _gate.Despawn();
        base.Clear();
    }

    protected override async GameTask Run(Lifetime use)
    {
        // The field holds one handle, so a gate left from an earlier use has to go before it is
        // overwritten.
        _gate.Despawn();
        Announce(Call);
        BattleFeelEffect.Impact(eCameraVibrate.NORMAL, isFlashing: true);
        Perform(eAnimKey.Idle, isLoop: true);
        var gate = SkillFx.Show(ePoolFXType.FX_Spear_Special_2_Gate, unit.Position, 15);
        _gate = new FXHandle(gate);
        gate.Get<SkillSpearSpecial21Gate>()!.Play(this);
        // Waits .2 + 8 = 8.2 s, so the first delay doesn't shorten the eight seconds of strikes.
        if (await use.Seconds(FIRST_DELAY + DURATION)) Clear();
    }
}
