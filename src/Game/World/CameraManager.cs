using JetBrains.Annotations;
using Thornvale.Game.Battle.Places;

namespace Thornvale.Game.World;

public enum eCameraSmooth
{
    VERY_HARD = 0,
    HARD = 1,

    /// <summary>The follower's initial value.</summary>
    ORIGIN = 2,
    SMOOTH = 3,
    VERY_SMOOTH = 4,
}

/// <summary>Owns the main, interface and effects cameras, and drives their shake, tilt and screen filters.</summary>
public sealed class CameraManager : GameObjectSingleton<CameraManager>
{
    /// <summary>The downward tilt in degrees.</summary>
    public const float DEFAULT_CAM_ROTATION_X = 40;

    /// <summary>Vertical, in degrees. At the follower's base distance it shows an archer and a boss at full range.</summary>
    public const float FieldOfView = 60;

    const float RotateTime = 1.5f;
    const string FlashTween = "FlashEffect_", BreakTween = "BreakEffect_", NoiseTween = "NoiseEffect_", RotateTween = "CamRotate_";

    /// <summary>Shake durations and amplitudes, weakest first. Option levels 1 to 3 start at index 0 to 2.</summary>
    static readonly (float Time, float Strength)[] Shakes = [(.05f, .07f), (.12f, .125f), (.2f, .25f), (.25f, .5f), (.25f, .7f), (.35f, 1), (.4f, 1.3f)];

    CameraFollower follower = null!;
    SceneObject camPivot = null!;
    Camera curMainCam = null!;
    float _rotationX;

    // Set when the scene is built.
    public Camera originMainCam { get; set; } = null!;
    public Camera uiCam { get; set; } = null!;
    public Camera fxCam { get; set; } = null!;
    public CamObjectFollower objectFollower { get; set; } = null!;

    public static CameraFollower Follower => Here.follower;
    public static CamObjectFollower ObjectFollower => Here.objectFollower;
    public static Camera MainCam => Here.curMainCam;
    [PublicAPI] public static Camera OriginMainCam => Here.originMainCam;
    [PublicAPI] public static Camera UICam => Here.uiCam;

    /// <summary>Adds the particle effects to the default main camera's picture.</summary>
    [PublicAPI]
    public static Camera FXCam => Here.fxCam;

    /// <summary>How far the camera looks down, in degrees.</summary>
    public static float RotationX
    {
        get
        {
            if (Inst is not { } here) return DEFAULT_CAM_ROTATION_X;
            if (here._rotationX == 0) here.SetLastRotationX();
            return here._rotationX;
        }
    }

    static CameraManager Here => Inst ?? throw new InvalidOperationException("There are no cameras in the scene.");

    TweenId Flash => new(FlashTween, Id);
    TweenId Break => new(BreakTween, Id);
    TweenId Noise => new(NoiseTween, Id);

    public static void ChangeMainCamRotationX(float xDeg)
    {
        var here = Here;
        var id = new TweenId(RotateTween, here.Id);
        if (here.camPivot.Angles.X == xDeg)
        {
            Tweens.Kill(id);
            here.SetLastRotationX();
            return;
        }
        Tweens.Number(here, here.camPivot.Angles.X, xDeg, RotateTime, static (own, x) =>
        {
            own.camPivot.Angles = own.camPivot.Angles with { X = x };
            own.SetLastRotationX();
            LookAtObjectController.UpdateAll();
        }).Ease(Ease.InOutCubic).Replaces(id).RealTime();
    }

    /// <summary>Switches the main camera, for example to that of a cut scene.</summary>
    public static void SetMainCam(Camera cam)
    {
        var here = Here;
        if (here.curMainCam is { } before && before != null) before.Object.SetActive(false);
        here.curMainCam = cam;
        here.follower = cam.Object.GetInParents<CameraFollower>() ?? throw new InvalidOperationException($"{cam} follows nothing.");
        here.camPivot = cam.Object.Parent!;
        cam.Object.SetActive(true);
        here.SetLastRotationX();
        Tweens.Kill(here.Flash);
        cam.Filters.WhiteFlash = 0;
    }

    public static void SetMainCamOrigin() => SetMainCam(Here.originMainCam);

    /// <summary>A short white flash.</summary>
    public static void FlashEffect()
    {
        var here = Here;
        Tweens.Sequence()
            .Append(Tweens.Number(MainCam.Filters, 0, .5f, .15f, SetFlash))
            .Append(Tweens.Number(MainCam.Filters, .5f, 0, .3f, SetFlash)).Tween.Replaces(here.Flash).RealTime();
    }

    /// <summary>Shows the broken-glass overlay and fades it out.</summary>
    public static void BreakEffect(float intensity)
    {
        var here = Here;
        MainCam.Filters.BrokenGlass = intensity;
        Tweens.Sequence().Pause(.5f)
            .Append(Tweens.Number(MainCam.Filters, intensity, 0, 1, static (filters, fade) => filters.BrokenGlass = fade)).Tween.Replaces(here.Break).RealTime();
    }

    public static void BreakEffectOff()
    {
        Tweens.Kill(Here.Break);
        MainCam.Filters.BrokenGlass = 0;
    }

    /// <summary>Blurs the view increasingly until <see cref="NoiseEffectOff"/>.</summary>
    public static void NoiseEffectOn(float duration)
    {
        var here = Here;
        SetNoise(here, 0);
        Tweens.Sequence().Pause(.5f).Append(Tweens.Number(here, 0, 1, duration, SetNoise)).Tween.Replaces(here.Noise).RealTime();
    }

    public static void NoiseEffectOff()
    {
        Tweens.Kill(Here.Noise);
        SetNoise(Here, 0);
    }

    /// <summary>Switches the circular mask.</summary>
    public static void ScreenCircleActive(bool isActive) => MainCam.Filters.Circle = isActive ? .35f : 0;

    public static void VibrateCamera(eCameraVibrate type)
    {
        int level = PlayerSettings.CameraShake.Value;
        if (Inst is null || level == 0 || type is < eCameraVibrate.VERY_WEAK or > eCameraVibrate.VERY_STRONG) return;
        var (time, strength) = Shakes[(int)type + (level is 1 or 2 ? level - 1 : 2)];
        MainCam.Get<CamVibrator>()?.VibrateCameraRepeat(time, strength);
    }

    /// <summary>Steps along x from a ground position and returns the first x that is out of view. A shift of the picture does not count.</summary>
    /// <param name="side">-1 to the left, 1 to the right.</param>
    public static float EdgeOfView(Vector3 from, int side)
    {
        const int maxSteps = 200;
        float middle = .5f + MainCam.Shift.X / Rendering.ViewSize.X;
        for (int i = 0; i < maxSteps && (MainCam.ToViewport(from).X - middle) * side < .5f; i++) from.X += side;
        return from.X;
    }

    public static void SetSmooth(eCameraSmooth type)
    {
        switch (type)
        {
            case eCameraSmooth.VERY_HARD: Follower.SetSmooth(.01f); break;
            case eCameraSmooth.HARD: Follower.SetSmooth(.05f); break;
            case eCameraSmooth.ORIGIN: Follower.SetSmoothOrigin(); break;
            case eCameraSmooth.SMOOTH: Follower.SetSmooth(.5f); break;
            case eCameraSmooth.VERY_SMOOTH: Follower.SetSmooth(.8f); break;
        }
    }

    public void SetLastRotationX() => _rotationX = camPivot.Angles.X;

    protected override void Created()
    {
        base.Created();
        PowerSaveSystem.LevelChanged += SwitchCameras;
    }

    /// <summary>Applies the stored effect simplification option.</summary>
    protected override void Start() => PowerSaveSystem.OnChangedValue();

    protected override void Destroyed()
    {
        PowerSaveSystem.LevelChanged -= SwitchCameras;
        base.Destroyed();
    }

    void SwitchCameras(PowerSaveLevel level)
    {
        fxCam.IsOn = level < PowerSaveLevel.Fx;
        originMainCam.IsOn = level < PowerSaveLevel.Main;
        uiCam.IsOn = level < PowerSaveLevel.All;
    }

    static void SetFlash(Filters filters, float strength) => filters.WhiteFlash = strength;

    static void SetNoise(CameraManager own, float blur) => own.curMainCam.Filters.NoiseBlur = own.uiCam.Filters.NoiseBlur = blur;
}
