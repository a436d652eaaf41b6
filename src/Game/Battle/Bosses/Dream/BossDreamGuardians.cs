/*
 * Places, scales and moves the bodies of three dream guardians within the cycle that their base
 * class runs. Appear calls PlaceBodies after recording the bodies' own places, and Disappear
 * awaits Leave before it clears the guardian. Two guardians hang their bodies below a camera
 * object; the Kirin slides its own by tweens under GUARDIAN_TWEEN_ID, which the base kills on
 * disabling.
 */
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Bosses;

/// <summary>Hovers behind the field and strikes at the hit events of its attack.</summary>
public sealed class BossDreamGuardianPhoenix : BossDreamGuardianBase
{
    protected override ePoolFXType AppearEffect => ePoolFXType.FX_Pheonix_Appear_Dream;

    protected override void PlaceBodies() => HangBodiesBelow(CameraManager.ObjectFollower.Object, new Vector3(0, 4.5f, 17));
}

/// <summary>Hangs into the view from above.</summary>
public sealed class BossDreamGuardianIceDragon : BossDreamGuardianBase
{
    const float PortraitAspect = .5625f, PortraitScale = .8f;

    protected override ePoolFXType AppearEffect => ePoolFXType.FX_Ice_Dragon_Appear_Dream;
    protected override float? StrikeDelay => .7f;

    /// <summary>Fits the dragon, from snout to tail, to the width of the view.</summary>
    public void SetTailScale()
    {
        // The scale grows with the view's aspect: a view of 9 by 16 gives .8, a square one about
        // 1.42.
        foreach (var body in listSaBody) body.Object.Scale = new Vector3(Rendering.ViewSize.X / Rendering.ViewSize.Y / PortraitAspect * PortraitScale);
    }

    protected override void PlaceBodies()
    {
        HangBodiesBelow(CameraManager.MainCam.Object, new Vector3(0, 8, 16));
        SetTailScale();
    }
}

/// <summary>Gallops in behind the field. Its further bodies are after-images.</summary>
public sealed class BossDreamGuardianKirin : BossDreamGuardianBase
{
    public const float POS_Z = 15;

    const float StartBehind = 10, SlideSeconds = 1.6f, FadeSeconds = 2.5f, AfterImage = .25f, CrouchSeconds = .7f, ExitX = 30;

    protected override ePoolFXType AppearEffect => ePoolFXType.FX_Kirin_Appear;
    protected override float? StrikeDelay => .7f;

    public void SetBodyAlpha(float alpha)
    {
        for (int i = 0; i < listSaBody.Count; i++) listSaBody[i].Tint = Color.White.WithAlpha(i == 0 ? alpha : alpha * AfterImage);
    }

    protected override void PlaceBodies()
    {
        float goal = InGameManager.Hero!.Position.X;
        // The hero's x is read once, so the goal doesn't follow him: with him at 3, the bodies
        // slide from -7 to 3.
        Slide(this, goal - StartBehind);
        SetBodyAlpha(0);
        Tweens.Number(this, goal - StartBehind, goal, SlideSeconds, Slide).Id(GUARDIAN_TWEEN_ID);
        Tweens.Number(this, 0, 1, FadeSeconds, static (kirin, alpha) => kirin.SetBodyAlpha(alpha)).Id(GUARDIAN_TWEEN_ID);
    }

    protected override async GameTask Leave(CancellationToken token)
    {
        await Wait.Seconds(CrouchSeconds, token);
        foreach (var body in listSaBody)
        {
            // The parent changes first, so that the tween's start and ExitX are both measured from
            // the camera's follower.
            body.Object.SetParent(CameraManager.Follower.Object);
            Tweens.Number(body.Object, body.Object.Position.X, ExitX, LeaveSeconds, static (moved, x) => moved.Position = moved.Position with { X = x })
                .Id(GUARDIAN_TWEEN_ID);
        }
        // This wait lasts as long as the tweens just started, so the guardian is cleared about 2.7
        // seconds after leaving begins.
        await base.Leave(token);
    }

    static void Slide(BossDreamGuardianKirin kirin, float x)
    {
        foreach (var body in kirin.listSaBody) body.Object.WorldPosition = new Vector3(x, 0, POS_Z);
    }
}
