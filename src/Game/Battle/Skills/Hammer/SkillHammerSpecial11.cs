/*
 * Keeps the hero in a looping Idle while it launches parameter.TargetCount hammers in one go. Each
 * hammer then runs its own task and calls back into this skill for its attack areas, so Run
 * finishes long before the hits do.
 */
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills.Hammer;

/// <summary>Spawns roaming hammers, see <see cref="SkillHammerSecial11Object"/>.</summary>
public sealed class SkillHammerSpecial11() : WeaponSkill(SkillFamily.Special)
{
    const string Call = "Skill_Dialogue_Hammer_Special_1";

    /// <summary>The hammer spawned last.</summary>
    FXHandle trHammer;

    public override void Clear()
    {
        base.Clear();
        trHammer.Despawn();
    }

    protected override GameTask Run(Lifetime use)
    {
        Announce(Call);
        CameraManager.VibrateCamera(eCameraVibrate.NORMAL);
        Perform(eAnimKey.Idle, isLoop: true);
        for (int i = 0; i < parameter.TargetCount; i++)
        {
            var hammer = SkillFx.Show(ePoolFXType.FX_Hammer_Special_1_HammerObject, unit.Position, -1);
            trHammer = new FXHandle(hammer);
            // Passes this skill on, as the hammer needs its unit and MakeAttackArea.
            hammer.Get<SkillHammerSecial11Object>()!.Play(this);
        }
        return GameTask.Done;
    }
}
