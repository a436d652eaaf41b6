/*
 * Slams in two steps. Run sets up the stun, the chain lock and the animation; HitTarget later
 * fills listAttackPos, waits and makes an attack area at each place. With the mastery it waits
 * again and plays the chained SkillHammerActive32Additional, which reads the same list through
 * PrevChainedSkill, so the list must stay unchanged until then.
 */
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills.Hammer;

/// <summary>Slams the positions that the targets had at the hit event, half a second later.</summary>
public sealed class SkillHammerActive31 : WeaponSkill
{
    const float FallTime = .5f, Ahead = 2;

    public SkillHammerActive31() : base(SkillFamily.Hammer) => IsWaitUntilAnimEnd = true;

    public List<Vector3> listAttackPos { get; } = [];

    static bool IsMastered => Has(eHeroEffect.SKILL_HAMMER_3_ADD_HIT);

    public override async GameTask HitTarget()
    {
        var use = ThisUse;
        ChoosePlaces();
        var look = IsMastered ? ePoolFXType.FX_Hammer_Active03_Attack_Mastery : ePoolFXType.FX_Hammer_Active03_Attack;
        foreach (var place in listAttackPos) SkillFx.Show(look, place, 3);
        // If this use ends during the wait, the slam makes no attack area.
        if (!await use.Seconds(FallTime)) return;
        foreach (var place in listAttackPos) MakeAttackArea(place);
        BattleFeelEffect.Impact(eCameraVibrate.STRONG, isFlashing: true, hitStop: 300);
        if (IsMastered && await use.Seconds(FallTime)) PlayChainSkill();
    }

    protected override GameTask Run(Lifetime use)
    {
        LengthenStun();
        LockChain(!IsMastered);
        // HitTarget starts the chain itself, after its second wait.
        SetDontPlayAutoChainSkill(true);
        Perform(eAnimKey.Attack_1);
        return GameTask.Done;
    }

    void LengthenStun()
    {
        // The bonus is added only while the stun still has its row's time, so that repeated uses
        // don't add up: with 1 in the row and a bonus of 1, the first use sets 2 and the next one
        // returns here.
        if (AbilityOf(eSkillAbility.cc_stun) is not { } stun || stun.RawRetentionTime != RowOf(eSkillAbility.cc_stun)?.retention_time) return;
        stun.SetRetentionTime(stun.RawRetentionTime + CountOf(eHeroEffect.SKILL_HAMMER_3_STUN_ADD_SEC));
    }

    void ChoosePlaces()
    {
        listAttackPos.Clear();
        using var targets = FindNearest(parameter.Range);
        foreach (var target in targets) listAttackPos.Add(target.Position);
        if (targets.Count == 0) listAttackPos.Add(unit.Position + unit.Anim!.Mirrored(new Vector3(Ahead, 0, 0)));
    }
}

/// <summary>With a mastery, slams the same positions again.</summary>
public sealed class SkillHammerActive32Additional() : WeaponSkill(SkillFamily.Hammer)
{
    protected override GameTask Run(Lifetime use)
    {
        foreach (var place in ((SkillHammerActive31)PrevChainedSkill!).listAttackPos) MakeAttackArea(place);
        BattleFeelEffect.Impact(eCameraVibrate.STRONG, isFlashing: true);
        return GameTask.Done;
    }
}
