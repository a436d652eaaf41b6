using Thornvale.Game.Battle.Skills;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>A falling object of <see cref="SkillPanActive21"/>. It marks its area, falls and hits.</summary>
public sealed class SkillPanDrop : Component
{
    const float WarningTime = 1.5f, FallTime = .83f;

    // Set by the effect's file.
    public SceneObject? goDrop;

    readonly Restartable falls = new();

    public void Play(SkillBase skill)
    {
        goDrop?.SetActive(false);
        _ = Drop(skill);
    }

    async GameTask Drop(SkillBase skill)
    {
        var run = falls.Begin(this);
        skill.Parameter!.AoeModel.DrawArea(Object.WorldPosition, Vector3.Zero, WarningTime);
        if (!await run.Seconds(WarningTime)) return;
        goDrop?.SetActive(true);
        if (!await run.Seconds(FallTime)) return;
        CameraManager.VibrateCamera(eCameraVibrate.WEAK);
        skill.MakeAttackArea(Object.WorldPosition);
    }
}
