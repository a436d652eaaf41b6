/*
 * Shows the player's stored gift points against their cap, as text and as a gauge, and offers the
 * reward button only at the maximum. Enabling the component runs Init, which subscribes to point
 * changes and draws at once; later changes go through the parameterless UpdateView and animate the
 * gauge.
 */
using Thornvale.Game.Systems.Dispatch;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Dispatch;

/// <summary>The stored gift points, and the button that exchanges them for gift boxes.</summary>
public sealed class PopupDispatchGiftView : Component
{
    const float GaugeSeconds = .3f;

    Slider sliderGift = null!;
    Label txtGiftPoint = null!;
    SceneObject goButtonReward = null!;

    static PlayerDispatch Record => PDManager.Data.Dispatch;

    public void Init()
    {
        Subscribe(Record.OnGiftPointUpdated, UpdateView);
        UpdateView(tween: false);
    }

    public void Clear() => UnsubscribeAll();

    public void UpdateView() => UpdateView(tween: true);

    public void UpdateView(bool tween)
    {
        int cap = SpecCall.Option(eOption.DISPATCH_GIFT_POINT_MAX);
        goButtonReward.SetActive(Record.IsMaxGiftPoint());
        txtGiftPoint.Text = $"{Utils.GetAlphabetText(Record.StoredGiftPoint)}/{Utils.GetAlphabetText(cap)}";
        // The cast comes before the division, so 50 of 200 gives 0.25 where an integer division
        // would give 0.
        sliderGift.MoveTo((float)Record.StoredGiftPoint / cap, tween ? GaugeSeconds : 0);
    }

    public async GameTask OnClickReward()
    {
        if (!Record.IsMaxGiftPoint()) return;
        await DispatchSystem.GiveGiftReward();
        UpdateView(tween: false);
    }

    protected override void Enabled() => Init();
}
