/*
 * Strikes through a callback: Run places the duck and hands it startAttack, the duck's motion
 * calls Attack, and that starts AttackCustom. The effects come at once, the attack area a tenth of
 * a second later.
 */
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills.Hammer;

/// <summary>Summons a giant duck, whose animation event triggers the strike.</summary>
public sealed class SkillHammerSpecial21() : WeaponSkill(SkillFamily.Special)
{
    const string Call = "Skill_Dialogue_Hammer_Special_2";
    const float Delay = .1f;

    /// <summary>
    /// Kept from Run, so that the strike lands at the duck even if the hero has moved.
    /// </summary>
    Vector3 seat;
    Action? startAttack;

    protected override GameTask Run(Lifetime use)
    {
        seat = unit.Position + Vector3.UnitZ;
        var duck = SkillFx.Show(ePoolFXType.FX_Hammer_Special_2_Duck, seat, 15).GetBelow<SkillHammerSpecial21Duck>()!;
        // The delegate is created once, but reads ThisUse when the duck attacks, so the delay
        // belongs to the use running then.
        duck.OnAttack = startAttack ??= () => _ = AttackCustom(ThisUse);
        Announce(Call);
        Perform(eAnimKey.Idle);
        return GameTask.Done;
    }

    async GameTask AttackCustom(Lifetime use)
    {
        BattleFeelEffect.Impact(eCameraVibrate.VERY_STRONG, isFlashing: true);
        SkillFx.Show(ePoolFXType.FX_Hammer_Special_2_Boom, seat);
        if (await use.Seconds(Delay)) MakeAttackArea(seat);
    }
}

public sealed class SkillHammerSpecial21Duck : Component
{
    public Action? OnAttack { get; set; }

    /// <summary>Called by the duck's motion.</summary>
    public void Attack() => OnAttack?.Invoke();
}
