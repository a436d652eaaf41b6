namespace Thornvale.Game.Ui.Widgets;

/// <summary>Animates the label on the same object to each new value, with a bounce when the value rises.</summary>
public sealed class RisingNumber : Component
{
    public const float CountTime = .4f;

    const float Hop = 1.18f;

    Action<Label, double> write = AmountFormats.WriteAlphabet;
    double shown, goal;

    /// <summary>Shows the value immediately and sets the formatter for later values.</summary>
    public void Show(double value, Action<Label, double> form)
    {
        Tweens.KillOf(this);
        (write, goal) = (form, value);
        Write(this, value);
    }

    /// <summary>Does nothing if the value is unchanged, so it can be called every frame.</summary>
    public void CountTo(double value, float seconds = CountTime)
    {
        if (value == goal) return;
        if (value > goal) Utils.TweenBounceObject(Object, Hop);
        goal = value;
        Tweens.KillOf(this);
        Tweens.Count(this, shown, value, seconds, Write).Ease(Ease.OutCubic).RealTime();
    }

    static void Write(RisingNumber number, double value)
    {
        number.shown = value;
        number.write(number.Get<Label>()!, value);
    }
}
