/*
 * Surrounds the hero with orbits and turns each into a burst when its time is up. Run starts one
 * CreateOrbit task per orbit, which shows the effect, starts its skill object and waits. The task
 * then hands the orbit's position and parity to the chained skill and plays it. The list of
 * handles lets Clear remove the orbits that are still there.
 */
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills.Shan;

/// <summary>Creates a ring of orbits around the hero, which burst when their time is up.</summary>
public sealed class SkillShanSpecial11() : WeaponSkill(SkillFamily.Special)
{
    public const float ATTACK_INTERVAL = .2f, ORBIT_DURATION = 5;

    const string Call = "Skill_Dialogue_Shan_Special_1";
    const float HoldTime = 1;

    readonly List<FXHandle> _listOrbit = [];

    public override void Clear()
    {
        base.Clear();
        foreach (var orbit in _listOrbit) orbit.Despawn();
        _listOrbit.Clear();
    }

    protected override GameTask Run(Lifetime use)
    {
        SetDontPlayAutoChainSkill(true);
        Announce(Call);
        SetPending(true);
        Perform(eAnimKey.Idle);
        _ = ReleaseAfter(use, HoldTime);
        BattleFeelEffect.Impact(eCameraVibrate.NORMAL, isFlashing: true);
        // Drops the handles of orbits that are gone, so the list doesn't grow with each use;
        // active ones stay listed for Clear.
        _listOrbit.RemoveAll(static orbit => orbit.Fx is not { IsActive: true });
        // A TargetCount of 4 gives the angles 0, 90, 180 and 270, with alternating looks.
        for (int i = 0; i < parameter.TargetCount; i++) _ = CreateOrbit(360f / parameter.TargetCount * i, isEven: i % 2 == 0);
        return GameTask.Done;
    }

    async GameTask CreateOrbit(float angle, bool isEven)
    {
        var orbit = SkillFx.Show(ePoolFXType.FX_Shan_Special_1_Orbit, unit.Position, -1, eFXLayerLevel.DEEP);
        _listOrbit.Add(new FXHandle(orbit));
        orbit.Get<SkillShanSpecial1Orbit>()!.Play(this, angle, isEven);
        // Waits on the orbit's lifetime, not on the use: an orbit removed early makes no burst.
        if (!await orbit.Lifetime.Seconds(ORBIT_DURATION)) return;
        (ChainedSkill as SkillShanSpecial12)?.SetData(orbit.WorldPosition, isEven);
        FXManager.Despawn(orbit);
        PlayChainSkill();
    }
}

/// <summary>The burst of one orbit.</summary>
public sealed class SkillShanSpecial12() : WeaponSkill(SkillFamily.Special)
{
    /// <summary>
    /// All orbits share this one skill, so each overwrites these values just before its own burst.
    /// </summary>
    Vector3 boomPos;
    bool isEven;

    /// <summary>Call it right before playing the skill.</summary>
    public void SetData(Vector3 pos, bool isEven) => (boomPos, this.isEven) = (pos, isEven);

    protected override GameTask Run(Lifetime use)
    {
        BattleFeelEffect.Impact(eCameraVibrate.STRONG, isFlashing: true);
        SkillFx.Show(isEven ? ePoolFXType.FX_Shan_Special_1_Boom_1 : ePoolFXType.FX_Shan_Special_1_Boom_2, boomPos, 7);
        MakeAttackArea(boomPos);
        return GameTask.Done;
    }
}
