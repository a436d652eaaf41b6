/*
 * Runs a three-link chain. The first link shows TargetCount tornado effects near the hero, starts
 * the skill object on each and keeps a handle to the one spawned last. The tornado objects then
 * drive the rest, calling PlayChainSkill for the periodic burst and PlayerDoubleChainSkill for the
 * final one. Both bursts share TornadoBurst, which asks the first link where to strike.
 */
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills.Rapier;

/// <summary>Spawns tornadoes, which chase enemies and play the chained skills.</summary>
public sealed class SKillRapierSpecial21() : WeaponSkill(SkillFamily.Special)
{
    const string Call = "Skill_Dialogue_Rapier_Special_2";

    FXHandle trTornado;

    /// <summary>The tornado spawned last, where all bursts happen.</summary>
    public SceneObject? TrTornado => trTornado.Fx is { IsActive: true } tornado ? tornado : null;

    /// <summary>
    /// Falls back to the hero's position once the last tornado is inactive, so a late burst still
    /// has a place.
    /// </summary>
    public Vector3 TornadoPosition => TrTornado?.WorldPosition ?? unit.Position;

    /// <summary>Plays the final burst, which is the second link of the chain.</summary>
    public void PlayerDoubleChainSkill() => ChainedSkill?.PlayChainSkill();

    public override void Clear()
    {
        base.Clear();
        trTornado.Despawn();
    }

    protected override GameTask Run(Lifetime use)
    {
        SetDontPlayAutoChainSkill(true);
        Announce(Call);
        CameraManager.VibrateCamera(eCameraVibrate.NORMAL);
        Perform(eAnimKey.Idle);
        for (int i = 0; i < parameter.TargetCount; i++)
        {
            var tornado = SkillFx.Show(ePoolFXType.FX_Rapier_Special_2_TornadoObject, unit.Position + Utils.RandomSphereInPoint(3, 6), 14);
            // Each pass overwrites the handle: with a TargetCount of 3, the third tornado is the
            // one that Clear despawns and the bursts use.
            trTornado = new FXHandle(tornado);
            tornado.Get<SkillRapierSpecial21Object>()!.Play(this);
        }
        return GameTask.Done;
    }
}

public abstract class TornadoBurst(ePoolFXType look, eCameraVibrate shake, bool isFlashing) : WeaponSkill(SkillFamily.Special)
{
    protected sealed override GameTask Run(Lifetime use)
    {
        SetDontPlayAutoChainSkill(true);
        var storm = (SKillRapierSpecial21)FirstOfChain;
        BattleFeelEffect.Impact(shake, isFlashing);
        var burst = SkillFx.Show(look, storm.TornadoPosition, 3);
        // Only the effect is attached to the tornado; the attack area gets the position as it is
        // now.
        if (storm.TrTornado is { } tornado) _ = burst.Follow(tornado);
        MakeAttackArea(storm.TornadoPosition);
        return GameTask.Done;
    }
}

/// <summary>The burst that a tornado makes every second.</summary>
public sealed class SKillRapierSpecial22() : TornadoBurst(ePoolFXType.FX_Rapier_Special_2_Boom, eCameraVibrate.NORMAL, false);

/// <summary>A tornado's final burst.</summary>
public sealed class SKillRapierSpecial23() : TornadoBurst(ePoolFXType.FX_Rapier_Special_2_FinalBoom, eCameraVibrate.STRONG, true);
