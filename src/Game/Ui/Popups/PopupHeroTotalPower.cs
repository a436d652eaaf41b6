using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Ui.Popups;

/// <summary>Counts the hero's power up to its new value.</summary>
[Popup(ePopupType.HERO_TOTAL_POWER, Order = PopupOrder.TotalPower, IsCounted = false)]
public sealed class PopupHeroTotalPower : PopupBase
{
    const string CountTween = "tween_on_power_changed";
    const float CountSeconds = .5f, RestSeconds = 1.5f;

    Label txtCurrent = null!, txtDiff = null!;
    double before;
    bool isNew;

    /// <summary>Set it before the popup is shown.</summary>
    public double Gain { get; set; }

    TweenId Counting => new(CountTween, Id);

    public override void Show()
    {
        base.Show();
        UpdateView();
    }

    public void UpdateView()
    {
        double now = HeroStatModule.TotalPower;
        (before, isNew) = (now - Gain, true);
        Write(txtCurrent, before);
        Write(txtDiff, Gain);
        Tweens.Count(txtCurrent, before, now, CountSeconds, Write).Replaces(Counting).RealTime();
        CloseAfter(Pause.RealSeconds(CountSeconds + RestSeconds));
    }

    /// <summary>The first of several changes in one frame may have been taken back by the others.</summary>
    protected override void LateUpdate()
    {
        if (isNew && HeroStatModule.TotalPower - before <= PopupManager.MinPowerGain) CloseAtOnce();
        isNew = false;
    }

    static void Write(Label label, double power) => label.Text = Utils.GetAlphabetText(power);
}
