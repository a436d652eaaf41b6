namespace Thornvale.Game.Ui.Meditation;

/// <summary>Fades the image beside it between nothing and the alpha that the template gave it. It starts inactive.</summary>
public sealed class FadingVeil : Component
{
    const float Seconds = .4f;

    float? fullAlpha;

    /// <summary>False as soon as it starts to fade out.</summary>
    public bool IsShown { get; private set; }

    public void Set(bool isShown)
    {
        if (isShown == IsShown) return;
        IsShown = isShown;

        var image = Get<Image>()!;
        fullAlpha ??= image.Alpha;
        if (!Object.IsActiveSelf) image.Alpha = 0;
        Object.SetActive(true);
        Tweens.KillOf(image);
        Tweens.Number(image, image.Alpha, isShown ? fullAlpha.Value : 0, Seconds, static (on, alpha) => on.Alpha = alpha)
            .Ease(Ease.OutCubic).RealTime().OnDone(() => Object.SetActive(IsShown));
    }
}
