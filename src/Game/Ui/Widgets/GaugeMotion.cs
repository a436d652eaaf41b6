namespace Thornvale.Game.Ui.Widgets;

public static class GaugeMotion
{
    /// <summary>Stops the gauge's running motion and moves it on real time; at once for 0 seconds.</summary>
    public static void MoveTo(this Slider gauge, float value, float seconds)
    {
        Tweens.KillOf(gauge);
        if (seconds <= 0) gauge.Value = value;
        else Tweens.Number(gauge, gauge.Value, value, seconds, static (on, now) => on.Value = now).Ease(Ease.OutQuad).RealTime();
    }
}
