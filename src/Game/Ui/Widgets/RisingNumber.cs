namespace Thornvale.Game.Ui.Widgets;

/// <summary>Animates the label on the same object to each new value, with a bounce when the value has grown.</summary>
public sealed class RisingNumber : Component
{
    public const float CountTime = .4f;

    const float Hop = 1.18f;

    Action<Label, double> write = AmountFormats.WriteAlphabet;
    double shown, goal;

    /// <summary>Set it to false for a value that also rises and falls without growth, as with the weapon in hand.</summary>
    public bool Hops { get; set; } = true;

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
        if (Hops && value > goal) Utils.TweenBounceObject(Object, Hop);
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
