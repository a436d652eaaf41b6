namespace Thornvale.Game.Ui.Summon;

/// <summary>A progress bar with a "7/20" label that animates to each new count.</summary>
public sealed class SummonGauge : Component
{
    const float Seconds = .4f;

    Label txtSummonCount = null!;
    Slider sliderSummonGauge = null!;

    /// <summary>Seconds before the animation starts, for a gauge whose screen is still opening.</summary>
    public float Delay { get; set; }

    /// <summary>Empties the bar, so that the next value animates from zero.</summary>
    public void Clear()
    {
        Tweens.KillOf(sliderSummonGauge);
        sliderSummonGauge.Share = 0;
    }

    public void Show(long count, long need) => RunTo(need > 0 ? (float)count / need : 0, $"{count}/{need}");

    public void ShowFull() => RunTo(1, "Gear_Max".Localize());

    void RunTo(float share, string text)
    {
        txtSummonCount.Text = text;
        Tweens.KillOf(sliderSummonGauge);
        // After a level-up the bar restarts from zero instead of shrinking.
        float from = share < sliderSummonGauge.Share ? 0 : sliderSummonGauge.Share;
        Tweens.Number(sliderSummonGauge, from, Math.Min(1, share), Seconds, static (on, now) => on.Share = now).Delay(Delay).RealTime();
    }
}
