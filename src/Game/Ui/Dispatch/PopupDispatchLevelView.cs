/*
 * Shows the account's dispatch level with a label and a gauge for the experience. Enabling it
 * subscribes to experience changes and draws at once without animation, while each later change
 * animates the gauge.
 */
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Dispatch;

/// <summary>The account's dispatch level and the experience towards the next.</summary>
public sealed class PopupDispatchLevelView : Component
{
    const float GaugeSeconds = .3f;

    Slider sliderExp = null!;
    Label txtLevel = null!, txtExp = null!;

    public void Init()
    {
        Subscribe(PDManager.Data.Dispatch.OnExpUpdated, OnExpUpdated);
        UpdateView(tween: false);
    }

    public void Clear() => UnsubscribeAll();

    public void UpdateView(bool tween)
    {
        var dispatch = PDManager.Data.Dispatch;
        txtLevel.Text = dispatch.Level.ToString();
        // The maximum level has no next step to measure, so it shows a full gauge and returns
        // before the division by NeedExpForDisplay.
        if (dispatch.IsMaxLevel())
        {
            txtExp.Text = "Gear_Max".Localize();
            sliderExp.MoveTo(1, seconds: 0);
            return;
        }
        txtExp.Text = $"{Utils.GetAlphabetText(dispatch.CurExpForDisplay)}/{Utils.GetAlphabetText(dispatch.NeedExpForDisplay)}";
        sliderExp.MoveTo((float)dispatch.CurExpForDisplay / dispatch.NeedExpForDisplay, tween ? GaugeSeconds : 0);
    }

    protected override void Enabled() => Init();

    void OnExpUpdated() => UpdateView(tween: true);
}
