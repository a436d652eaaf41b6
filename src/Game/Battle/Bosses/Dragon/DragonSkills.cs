using Thornvale.Game.Battle.Skills;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>An attack of the raid's dragon. It strikes at its motion's effect event, over the whole side on which the hero comes in.</summary>
/// <param name="windUp">Seconds for which the dragon is held in the skill.</param>
public abstract class SkillBossRaidBossStrike(eAnimKey motion, float windUp, eCameraVibrate shake) : SkillBase
{
    static readonly Vector3 Behind = new(4, 0, 0);

    protected BossRaidBoss Dragon => (BossRaidBoss)unit;

    protected virtual Vector3 AreaOrigin => unit.Position;

    public override async GameTask Play()
    {
        ResetSubParams();
        _ = base.Play();
        var use = ThisUse;
        unit.Anim!.PlaySkill(motion.ToEnumString(), false, 1);
        Hold();
        await ReleaseAfter(use, windUp);
    }

    public override GameTask HitTarget() => GameTask.Done;

    public void AttackCustom()
    {
        MakeAttackArea(AreaOrigin + Behind, -Vector3.UnitX);
        CameraManager.VibrateCamera(shake);
        CameraManager.FlashEffect();
    }
}

/// <summary>The dragon's volley.</summary>
public sealed class SkillBossRaidBossActive01() : SkillBossRaidBossStrike(eAnimKey.Attack_1, 1.333f, eCameraVibrate.STRONG)
{
    public override void CreateFX()
    {
        Dragon.ShowEffect(nameof(ePoolFXType.FX_RaidDragon_Atk1), Dragon.TrMouth.WorldPosition);
        AttackCustom();
    }
}

/// <summary>The dragon's breath along the ground.</summary>
public sealed class SkillBossRaidBossActive02() : SkillBossRaidBossStrike(eAnimKey.Attack_2, 2.333f, eCameraVibrate.VERY_STRONG)
{
    const float Delay = .2f, EffectScale = .8f;

    /// <summary>
    /// The figure leans back toward the camera's plane, so only the jaw's x says where it is over the ground, and it may be drawn beside
    /// the dragon's position.
    /// </summary>
    protected override Vector3 AreaOrigin => unit.Position + new Vector3(Dragon.TrJawUnder.WorldPosition.X - Dragon.SeenPosition.X, 0, 0);

    public override void CreateFX() => _ = Breathe();

    async GameTask Breathe()
    {
        if (!await ThisUse.Seconds(Delay)) return;
        Dragon.ShowEffect(nameof(ePoolFXType.FX_RaidDragon_Atk2), Dragon.TrJawUnder.WorldPosition).ScaleBy(EffectScale);
        AttackCustom();
    }
}

/// <summary>The dragon's rockfall, used only in the second phase.</summary>
public sealed class SkillBossRaidBossActive03() : SkillBossRaidBossStrike(eAnimKey.Attack_3, 2, eCameraVibrate.STRONG)
{
    public override GameTask Play()
    {
        FxDelayOff(Dragon.Fx_3, Dragon.SeenPosition);
        return base.Play();
    }

    public override void CreateFX()
    {
        FxDelayOff(Dragon.Fx_3_2, unit.Position);
        AttackCustom();
    }

    /// <summary>Shows an effect for three seconds, which a break does not cut short.</summary>
    public void FxDelayOff(string effect, Vector3 at) => Dragon.ShowEffect(effect, at);
}
