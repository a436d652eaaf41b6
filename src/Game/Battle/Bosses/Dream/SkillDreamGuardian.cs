using Thornvale.Game.Battle.Skills;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>A dream guardian's strike: an area at the hero's position. A dream boss owns it and the guardian plays it.</summary>
/// <param name="delay">Seconds from the effect to the area.</param>
public abstract class SkillDreamGuardian(ePoolFXType effect, float delay = 0) : SkillBase
{
    public override GameTask Play()
    {
        ResetSubParams();
        parameter.CoolTime.ResetCoolTime();
        _ = base.Play();
        _ = AttackCustom();
        return GameTask.Done;
    }

    public override GameTask HitTarget() => GameTask.Done;

    public async GameTask AttackCustom()
    {
        var hero = InGameManager.Hero!;
        CameraManager.VibrateCamera(eCameraVibrate.NORMAL);
        SkillFx.Show(effect, hero.Position);
        if (delay > 0 && !await ThisUse.Seconds(delay)) return;
        MakeAttackArea(hero.Position);
    }
}

public sealed class SkillDreamPhoenixActive11() : SkillDreamGuardian(ePoolFXType.FX_BossDreamGuardianPhoenix);

public sealed class SkillDreamIceDragonActive11() : SkillDreamGuardian(ePoolFXType.FX_BossDreamGuardianIceDragon, .15f);

public sealed class SkillDreamKirinActive11() : SkillDreamGuardian(ePoolFXType.FX_BossDreamGuardianKirin);
