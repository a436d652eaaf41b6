/*
 * Glides the bar towards SplashManager.Progress once Init has run. Update passes each changed
 * value to UpdateProgress; on reaching 1 it stops watching, and IsDone, which SplashUI waits for,
 * turns true when that last glide ends.
 */
using Thornvale.Game.App;

namespace Thornvale.Game.Ui.Splash;

/// <summary>Shows the start-up's progress.</summary>
public sealed class SplashLoadingBar : Component
{
    const float GlideTime = .1f;

    Image sliderLoading = null!;
    Label txtLoading = null!;
    float lastProgress;
    bool _isStartLoading;

    /// <summary>The bar has finished animating to 100%.</summary>
    public bool IsDone { get; private set; }

    public void Init()
    {
        Show(lastProgress = 0);
        (_isStartLoading, IsDone) = (true, false);
    }

    public void UpdateProgress(float progress, Action? onComplete)
    {
        // Ends the glide still running, so the new one starts from the share now shown and the two
        // don't compete.
        Tweens.KillOf(this);
        var glide = Tweens.Number(this, sliderLoading.Share, progress, GlideTime, static (bar, value) => bar.Show(value)).RealTime();
        if (onComplete is not null) glide.OnDone(onComplete);
    }

    protected override void Update()
    {
        if (!_isStartLoading || SplashManager.Progress == lastProgress) return;
        lastProgress = SplashManager.Progress;
        _isStartLoading = lastProgress < 1;
        UpdateProgress(lastProgress, _isStartLoading ? null : () => IsDone = true);
    }

    void Show(float progress)
    {
        sliderLoading.Share = progress;
        // At least two digits: .05 gives 05% and .35 gives 35%.
        txtLoading.Text = $"Loading... {progress * 100:00}%";
    }
}
