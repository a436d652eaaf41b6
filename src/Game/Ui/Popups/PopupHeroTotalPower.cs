using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Popups;

/// <summary>Counts the hero's power with the weapon in hand up to its new value.</summary>
[Popup(ePopupType.HERO_TOTAL_POWER, Order = PopupOrder.TotalPower, IsCounted = false)]
public sealed class PopupHeroTotalPower : PopupBase
{
    const string CountTween = "tween_on_power_changed";
    const float CountSeconds = .5f, RestSeconds = 1.5f;

    Label txtCurrent = null!, txtDiff = null!;
    double told;
    bool isNew;

    /// <summary>Set it before the popup is shown.</summary>
    public double PowerBefore { get; set; }

    TweenId Counting => new(CountTween, Id);

    public override void Show()
    {
        base.Show();
        UpdateView();
    }

    public void UpdateView()
    {
        double before = PowerBefore, now = InGameManager.Hero?.StatModule.GetTotalPower() ?? before;
        (told, isNew) = (now, true);
        Write(txtCurrent, before);
        Write(txtDiff, now - before);
        Tweens.Count(txtCurrent, before, now, CountSeconds, Write).Replaces(Counting).RealTime();
        CloseAfter(Pause.RealSeconds(CountSeconds + RestSeconds));
    }

    /// <summary>The first of several changes in one frame may have been taken back by the others.</summary>
    protected override void LateUpdate()
    {
        if (!isNew) return;
        double now = InGameManager.Hero?.StatModule.GetTotalPower() ?? told;
        if (now - PowerBefore <= PopupManager.MinPowerGain) CloseAtOnce();
        else if (now != told) UpdateView();
        isNew = false;
    }

    static void Write(Label label, double power) => label.Text = Utils.GetAlphabetText(power);
}
