using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Skills;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>
/// The giant that fights for the dream bosses. It is a pooled effect, not a unit: on a fixed cycle it plays its attack, and each strike
/// plays the skill of the first boss alive. The effect's file sets its bodies and the names of its motions and events.
/// </summary>
public abstract class BossDreamGuardianBase : Component
{
    public const string GUARDIAN_TWEEN_ID = "GUARDIAN_TWEEN_ID", GUARDIAN_CAM_TWEEN_ID = "GUARDIAN_CAM_TWEEN_ID";

    protected const float LeaveSeconds = 2;

    const string AnimToken = "anim";
    const float BodyDelay = .05f, AnimationEnd = .98f, CameraTilt = 15, CameraLift = 5, SwayDegrees = 7, SwaySeconds = 5, SettleSeconds = 2;

    const float AppearFadeSeconds = 1, AppearRemoveSeconds = 5;

    /// <summary>Sets it off from the bosses, whom it resembles: it can't be hit.</summary>
    static readonly Color Haze = new(.3f, .36f, .72f, .5f);

    readonly List<Vector3> listTrGuardianOriginLocalPos = [];
    FXHandle trFxAppear;

    /// <summary>From <see cref="Appear"/> until it is cleared or flushed.</summary>
    bool isPresent;

    /// <summary>The first one raises the events and is waited on.</summary>
    protected List<Figure> listSaBody = null!;

    public string summonName { get; set; } = "";
    public string loopName { get; set; } = "";
    public string AttackName { get; set; } = "";
    public string outName { get; set; } = "";
    public string attackHitEventName { get; set; } = "";
    public string fxEventName { get; set; } = "";

    protected abstract ePoolFXType AppearEffect { get; }

    /// <summary>Seconds from the start of the attack to its strike; null if only the motion's event strikes.</summary>
    protected virtual float? StrikeDelay => null;

    static BossDream? FirstBoss => UnitSpawner.ListAlivedEnemy.Find(static unit => unit is BossDream) as BossDream;

    public async GameTask Appear()
    {
        var token = Renew(null);
        isPresent = true;
        InitOriginPos();
        TryRegisterAnimEvent();
        TiltCamera();
        for (int i = 0; i < listSaBody.Count; i++)
        {
            listSaBody[i].SortsByDepth = false;
            listSaBody[i].Flash = Haze;
            listSaBody[i].Object.SetActive(true);
        }
        PlaceBodies();
        CreateAppearingEffect();
        _ = PlayAnim(summonName, false, BodyDelay);
        await WaitAnimAndDo(token);
        _ = PlayAnim(loopName, true, BodyDelay);
        StartRoutine(CheckSkill(), nameof(CheckSkill));
    }

    public async GameTask PlayAttack()
    {
        var token = Renew(null);
        _ = PlayAnim(AttackName, false, BodyDelay);
        if (StrikeDelay is { } delay)
        {
            await Wait.Seconds(delay, token);
            _ = HitTarget();
        }
        await WaitAnimAndDo(token);
        _ = PlayAnim(loopName, true, BodyDelay);
    }

    public async GameTask Disappear()
    {
        // A running attack would end by starting the idle loop in place of the leave motion.
        var token = Renew(null);
        StopRoutine(nameof(CheckSkill));
        StopAppearingEffect();
        _ = PlayAnim(outName, false, BodyDelay);
        await Leave(token);
        Clear();
    }

    /// <summary>Returns the guardian to its pool and eases the camera back. Does nothing once it is gone.</summary>
    public void Clear()
    {
        if (!isPresent) return;
        var follower = CameraManager.Follower;
        float sway = follower.OffsetRotY;
        FXManager.Despawn(Object);
        Tweens.Number(follower, sway, 0, SettleSeconds, Sway).Ease(Ease.InOutSine).Id(GUARDIAN_CAM_TWEEN_ID);
    }

    public GameTask HitTarget() => FirstBoss?.GetActiveSkillData()?.Play() ?? GameTask.Done;

    public virtual void CreateFX() { }

    public virtual void OnAnimCompleteEvent() { }

    public void OnAnimEvent(string name)
    {
        if (name == attackHitEventName) _ = HitTarget();
        else if (name == fxEventName) CreateFX();
    }

    /// <summary>Starts the motion on one body after another.</summary>
    public async GameTask PlayAnim(string name, bool isLoop, float delay)
    {
        var token = Renew(AnimToken);
        foreach (var body in listSaBody)
        {
            body.Play(name, isLoop);
            await Wait.Seconds(delay, token);
        }
    }

    public async GameTask WaitAnimAndDo(CancellationToken token)
    {
        while (listSaBody[0].Progress < AnimationEnd)
        {
            await Wait.EndOfFrame();
            token.ThrowIfCancellationRequested();
        }
    }

    /// <summary>Records the bodies' places once for each pooled object, before they are first moved.</summary>
    public void InitOriginPos()
    {
        if (listTrGuardianOriginLocalPos.Count == 0) listTrGuardianOriginLocalPos.AddRange(listSaBody.Select(static body => body.Object.Position));
    }

    public void TryRegisterAnimEvent()
    {
        listSaBody[0].Completed.Add(OnAnimCompleteEvent);
        listSaBody[0].Fired.Add(OnAnimEvent);
    }

    public void RemoveAnimEvent()
    {
        listSaBody[0].Completed.Remove(OnAnimCompleteEvent);
        listSaBody[0].Fired.Remove(OnAnimEvent);
    }

    public void CreateAppearingEffect()
    {
        var fx = FXManager.PoolSpawnFx(AppearEffect, layerLevel: eFXLayerLevel.DEEP);
        fx.SetParent(InGameManager.Hero!.trUnit);
        fx.Position = Vector3.Zero;
        trFxAppear = new FXHandle(fx);
    }

    public void StopAppearingEffect()
    {
        trFxAppear.Fx?.GetOrAdd<FXCustomizer>().Fade(1, 0, AppearFadeSeconds);
        trFxAppear.FadeOut(AppearRemoveSeconds);
        trFxAppear = default;
    }

    /// <summary>The bodies sort behind the far edge of the field, so that they never hide a fighter.</summary>
    public void UpdateOrder()
    {
        int order = Facing.OrderOf(InGameManager.BattleRootPos.Z + BossDreamGuardianKirin.POS_Z - 3);
        for (int i = 0; i < listSaBody.Count; i++)
        {
            // A figure turns to the camera by itself, so it must not inherit the camera's tilt from its parent.
            listSaBody[i].Object.WorldRotation = Quaternion.Identity;
            listSaBody[i].Order = order - i;
        }
    }

    protected abstract void PlaceBodies();

    protected virtual async GameTask Leave(CancellationToken token) => await Wait.Seconds(LeaveSeconds, token);

    /// <param name="offset">Added to each body's own place.</param>
    protected void HangBodiesBelow(SceneObject parent, Vector3 offset)
    {
        for (int i = 0; i < listSaBody.Count; i++)
        {
            listSaBody[i].Object.SetParent(parent);
            listSaBody[i].Object.Position = listTrGuardianOriginLocalPos[i] + offset;
        }
    }

    protected override void LateUpdate()
    {
        if (isPresent) UpdateOrder();
    }

    /// <summary>Also runs when a change of mode flushes a guardian that is still leaving and belongs to no controller.</summary>
    protected override void Disabled()
    {
        if (!isPresent) return;
        isPresent = false;
        this.CancelAllTokensFor();
        Tweens.Kill(GUARDIAN_TWEEN_ID);
        Tweens.Kill(GUARDIAN_CAM_TWEEN_ID);
        RemoveAnimEvent();
        if (!CameraManager.Loaded) return;

        StopAppearingEffect();
        HangBodiesBelow(Object, Vector3.Zero);
        CameraManager.ChangeMainCamRotationX(CameraManager.DEFAULT_CAM_ROTATION_X);
        CameraManager.Follower.SetOffsetZero();
        CameraManager.Follower.SetOffsetRotationYZero();
    }

    void TiltCamera()
    {
        var follower = CameraManager.Follower;
        CameraManager.FlashEffect();
        CameraManager.ChangeMainCamRotationX(CameraTilt);
        follower.SetOffset(new Vector3(0, CameraLift, 0));
        Tweens.Sequence()
            .Append(Tweens.Number(follower, 0, SwayDegrees, SwaySeconds, Sway).Ease(Ease.InOutSine))
            .Append(Tweens.Number(follower, SwayDegrees, -SwayDegrees, SwaySeconds, Sway).Ease(Ease.InOutSine))
            .Append(Tweens.Number(follower, -SwayDegrees, SwayDegrees, SwaySeconds, Sway).Ease(Ease.InOutSine))
            .Append(Tweens.Number(follower, SwayDegrees, 0, SwaySeconds, Sway).Ease(Ease.InOutSine))
            .Tween.Loops(-1).Replaces(GUARDIAN_CAM_TWEEN_ID);
    }

    static void Sway(CameraFollower follower, float degrees) => follower.SetOffsetRotationY(degrees);

    CancellationToken Renew(string? name)
    {
        this.CancelTask(name);
        return this.GetTaskToken(name);
    }

    /// <summary>Keeps the cool-downs of the boss that is first at its start.</summary>
    IEnumerator<Pause> CheckSkill()
    {
        if (FirstBoss?.GetActiveSkillData()?.Parameter is not { } skill) yield break;
        var interval = skill.CoolTime.CoolTime;
        yield return Pause.Seconds(skill.GlobalCooltime.CoolTime);
        while (true)
        {
            _ = PlayAttack();
            yield return Pause.Seconds(interval);
        }
    }
}
