/*
 * Each Play runs one timed drop: the area is marked for 1.5 seconds, the object falls for 0.83,
 * then the camera shakes and the skill hits there.
 */
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>A falling object of <see cref="SkillPanActive21"/>. It marks its area, falls and hits.</summary>
public sealed class SkillPanDrop : Component
{
    const float WarningTime = 1.5f, FallTime = .83f;

    // Set by the effect's file.
    public SceneObject? goDrop;

    int falls;

    public void Play(SkillBase skill)
    {
        goDrop?.SetActive(false);
        _ = Drop(skill);
    }

    protected override void Disabled() => falls++;

    async GameTask Drop(SkillBase skill)
    {
        // Play and Disabled both raise the counter, so a drop that finds another number after a
        // wait has been replaced or switched off, and ends without hitting.
        int mine = ++falls;
        skill.Parameter!.AoeModel.DrawArea(Object.WorldPosition, Vector3.Zero, WarningTime);
        await Wait.Seconds(WarningTime);
        if (mine != falls) return;
        goDrop?.SetActive(true);
        await Wait.Seconds(FallTime);
        if (mine != falls) return;
        CameraManager.VibrateCamera(eCameraVibrate.WEAK);
        skill.MakeAttackArea(Object.WorldPosition);
    }
}
