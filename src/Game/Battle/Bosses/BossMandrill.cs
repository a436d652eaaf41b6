/*
 * Holds the mandrill's entrance and his two attacks. BossMandrill only adds steps to the sequence
 * that its base class runs: a run, a slow-motion line, then three slams, the first of which also
 * calls KillAllEnemy. The normal attack shows its swing from Play and deals its damage from
 * Attack, while the active skill starts a volley in HitTarget that runs on by itself. Both skills
 * check ThisUse after a wait, so that an ended use shows or shoots nothing more.
 */
namespace Thornvale.Game.Battle.Bosses;

/// <summary>The mandrill. He storms in from the right and slams the ground until nobody else stands.</summary>
public sealed class BossMandrill : StageBoss
{
    const float APPEAR_MOVE_POS_X = 20, SlamSize = 2.5f, SlamReach = 4, EffectTime = 3;

    protected override string Key => "MANDRILL";
    protected override eBossThumbnailType Thumbnail => eBossThumbnailType.MANDRILL;
    protected override eBossCutSceneType CutScene => eBossCutSceneType.MANDRILL;
    protected override float EntranceTime => 3.7f;
    protected override Vector3 EntranceFrom => new(APPEAR_MOVE_POS_X, 0, 0);

    /// <summary>
    /// CallAt times count from the start of the sequence. The run fills the first 2 seconds, and
    /// the last step, at 3.7, matches EntranceTime, so the two must change together.
    /// </summary>
    protected override void AddEntrance(Sequence steps)
    {
        var view = Anim!;
        steps
            .Call(() =>
            {
                // The body, not the root, is followed, because only the body runs in; the root
                // already stands at the fighting position.
                CameraManager.Follower.SetTarget(Body);
                view.SetFlip(true);
                Body.SetActive(true);
                view.PlayMove();
            })
            .Append(Tweens.Vector(Body, EntranceFrom, Vector3.Zero, 2, static (body, place) => body.Position = place))
            .Call(() =>
            {
                view.PlayIdle();
                Say("Start", eSpeechBubbleSpeakerType.EVIL);
                CameraManager.VibrateCamera(eCameraVibrate.NORMAL);
                TimeManager.SetMultTimeScale(.1f);
            })
            .CallAt(2.1f, () =>
            {
                // Ends the slow motion begun when the run finished; without this step the battle
                // would stay at a tenth of its speed.
                TimeManager.SetMultTimeScale(1);
                EmoteUnit();
            })
            .CallAt(2.3f, Raise)
            .CallAt(2.5f, () =>
            {
                Slam(eCameraVibrate.STRONG);
                KillAllEnemy();
            })
            .CallAt(2.6f, () => Turn(false))
            .CallAt(2.8f, () => Slam(eCameraVibrate.NORMAL))
            .CallAt(2.9f, () => Turn(true))
            .CallAt(3.1f, () => Slam(eCameraVibrate.NORMAL))
            .CallAt(3.2f, view.PlayIdle)
            .CallAt(3.7f, static () => CameraManager.Follower.SetTarget(InGameManager.Hero!.trUnit));

        // Each raise comes .2 seconds before its slam: 2.3 for 2.5, 2.6 for 2.8 and 2.9 for 3.1.
        void Raise() => view.PlayerCustomAnim(nameof(eAnimKey.Attack_1), false, 2);

        void Turn(bool isFlip)
        {
            view.SetFlip(isFlip);
            Raise();
        }
    }

    /// <summary>
    /// The burst lies 4 units ahead on the side he faces. In the entrance he faces left, right and
    /// left again, so the bursts land at -4, +4 and -4 from his position.
    /// </summary>
    public void SpawnGourndFx(float size)
    {
        var slam = FXManager.PoolSpawnFx(ePoolFXType.FX_Mandrill_NormalAttack_Boom, EffectTime);
        slam.WorldPosition = Position + new Vector3(Anim!.Flip ? -SlamReach : SlamReach, 0, 0);
        slam.Scale = new Vector3(size);
        SoundManager.PlaySFX(SFX.sfx_common_explosion_2);
    }

    void Slam(eCameraVibrate strength)
    {
        CameraManager.VibrateCamera(strength);
        CameraManager.FlashEffect();
        ShakeBody(.6f, 6);
        SpawnGourndFx(SlamSize);
    }
}

/// <summary>He slams the nearest.</summary>
public sealed class SkillMandrillNormalAttack : SkillEnemyAttack
{
    const float SwingAt = .4f, EffectTime = 3;

    bool IsFlipped => unit.Anim is { Flip: true };

    public override async GameTask Play()
    {
        _ = base.Play();
        // The swing effect appears .4 seconds into the use, one unit ahead of him, and is skipped
        // if the use has ended by then.
        if (await ThisUse.Pass(SwingAt)) Show(ePoolFXType.FX_Mandrill_NormalAttack, unit.Position + new Vector3(IsFlipped ? -1 : 1, 0, 0));
    }

    public override GameTask Attack()
    {
        // The list is pooled and goes back when the method ends, so it must not be kept. If it is
        // empty, nothing is hit but the camera still shakes.
        using var targets = BattleUnitFinder.FindNearTargetListInRange(unit, parameter.TargetCount, parameter.Range, eFindType.NEAR, false);
        foreach (var target in targets)
        {
            MakeAttackArea(target.Position);
            Show(ePoolFXType.FX_Mandrill_NormalAttack_Boom, target.Position);
        }
        CameraManager.VibrateCamera(eCameraVibrate.NORMAL);
        return GameTask.Done;
    }

    void Show(ePoolFXType type, Vector3 place)
    {
        var effect = FXManager.PoolSpawnFx(type, EffectTime);
        effect.WorldPosition = place;
        effect.Angles = new Vector3(0, IsFlipped ? 180 : 0, 0);
    }
}

/// <summary>A volley of stones, one after another.</summary>
public sealed class SkillMandrillActive11 : SkillProjectile
{
    const float FarReach = 100, Scatter = .4f, Interval = .05f;

    public SkillMandrillActive11() => fxType = ePoolFXType.FX_Mandrill_Projectile_ActiveAttack;

    public override GameTask Play()
    {
        _ = base.Play();
        unit.Anim?.PlaySkill(nameof(eAnimKey.Attack_2), false, 1);
        return GameTask.Done;
    }

    /// <summary>
    /// The volley is not awaited: this returns at once while the stones are still being thrown.
    /// </summary>
    public override GameTask HitTarget()
    {
        _ = ShootCustom(unit.ProjectileAnchor?.WorldPosition ?? unit.Position);
        return GameTask.Done;
    }

    public async GameTask ShootCustom(Vector3 shotAnchorPos)
    {
        // Taken before the first wait, so that the volley stays tied to the use that began it even
        // if the skill is used again.
        var use = ThisUse;
        listShootingProjectile.Clear();
        // The hero may be his only enemy: then all stones are for him.
        if (targetDetectType == eDetectType.AFTER) FindOffsetTargets(parameter.Range + FarReach, eFindType.RANDOM, true);
        for (int i = 0; i < listOffsetTargets.Count; i++)
        {
            // An entry for which no living target is found is passed over without a stone or a
            // pause.
            if (AliveOrNext(listOffsetTargets[i]) is not { } target) continue;
            float side = Dice.Rules.Next(-Scatter, Scatter);
            Shoot(shotAnchorPos + new Vector3(0, 0, side), target, Ground.Direction(Object.WorldPosition, target.Position));
            // Stones leave .05 seconds apart, so the fifth follows the first by .2 seconds. The
            // sound comes after the pause, and an ended use drops the remaining stones.
            if (!await use.Pass(Interval)) return;
            SoundManager.PlaySFX(SFX.BOSS_MANDRILL_ACTIVE12);
        }
    }
}
