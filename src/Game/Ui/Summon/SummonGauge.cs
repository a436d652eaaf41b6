namespace Thornvale.Game.Ui.Summon;

/// <summary>A bar with "7/20" on it, which runs to each new count.</summary>
public sealed class SummonGauge : Component
{
    const float Seconds = .4f;
    const string Full = "MAX";

    Label txtSummonCount = null!;
    Slider sliderSummonGauge = null!;

    /// <summary>Seconds before it runs, for one that is still coming into view.</summary>
    public float Delay { get; set; }

    /// <summary>So that it fills before the player's eyes.</summary>
    public void Clear()
    {
        Tweens.KillOf(sliderSummonGauge);
        sliderSummonGauge.Share = 0;
    }

    public void Show(long count, long need) => RunTo(need > 0 ? (float)count / need : 0, $"{count}/{need}");

    public void ShowFull() => RunTo(1, Full);

    void RunTo(float share, string text)
    {
        txtSummonCount.Text = text;
        Tweens.KillOf(sliderSummonGauge);
        // A new level begins at the start: running backwards would look like a loss.
        float from = share < sliderSummonGauge.Share ? 0 : sliderSummonGauge.Share;
        Tweens.Number(sliderSummonGauge, from, Math.Min(1, share), Seconds, static (on, now) => on.Share = now).Delay(Delay).RealTime();
    }
}
