/*
 * Shows one dispatch region in two looks, which are both kept up to date while the animator swaps
 * them by zoom. Init binds the record for id and has to run before the methods that read
 * BindingData. UpdateView redraws by state and renews the subscriptions; during a dispatch the
 * ticks lead to CheckTimer, which moves the gauges and reacts to the end. Apart from this, the
 * CheckZoom routine started by Enabled polls the parent's zoom.
 */
using Thornvale.Game.Systems.Dispatch;

namespace Thornvale.Game.Ui.Dispatch;

/// <summary>A region's temple on the map. It has a detailed look for a close zoom and a compact one for a far zoom.</summary>
public sealed class DispatchPinView : Component
{
    /// <summary>
    /// The detailed look begins at this very scale: 1.3 is near, 1.2 is far.
    /// </summary>
    public const float ZOOM_THRES = 1.3f;

    const float ZoomPollSeconds = .1f, GaugeSeconds = .5f;

    /// <summary>The id of the region's row.</summary>
    public int id;

    Animator animator = null!, animZoomInFameAdd = null!, animZoomOutFameAdd = null!;
    List<Image> listImgFame = null!;
    Image imgTemple = null!, imgZoomInDispatchFillGauge = null!, imgZoomOutDispatchFillGauge = null!;
    SceneObject goRedDot = null!, goZoomInLevelBox = null!;
    SceneObject goZoomInSelect = null!, goZoomInLock = null!, goZoomInReady = null!, goZoomInComplete = null!, goZoomInDispatch = null!;
    SceneObject goZoomOutSelect = null!, goZoomOutLock = null!, goZoomOutReady = null!, goZoomOutComplete = null!, goZoomOutDispatch = null!;
    Label txtZoomInLevel = null!;

    PopupDispatch? _parent;

    public DispatchData BindingData { get; private set; } = null!;
    public bool isZoomed { get; private set; }

    public void Init(PopupDispatch parent)
    {
        _parent = parent;
        BindingData = PDManager.Data.Dispatch.DicItems[id];
        SetSelected(false);
        InitTitle();
        UpdateView();
    }

    public void InitTitle()
    {
        foreach (var image in listImgFame) image.Picture = ResourceManager.GetItemIcon(BindingData.Spec.exp_fame_item_id);
    }

    public void UpdateView()
    {
        var state = BindingData.State;
        Mark(eDispatchState.LOCKED, goZoomInLock, goZoomOutLock);
        Mark(eDispatchState.READY, goZoomInReady, goZoomOutReady);
        Mark(eDispatchState.ING, goZoomInDispatch, goZoomOutDispatch);
        Mark(eDispatchState.DONE, goZoomInComplete, goZoomOutComplete);
        goZoomInLevelBox.SetActive(state != eDispatchState.LOCKED);
        txtZoomInLevel.Text = BindingData.Level.ToString();
        imgTemple.IsGrey = state == eDispatchState.LOCKED;
        // The dot has two reasons: a finished dispatch to claim, or a region that can be sent now.
        goRedDot.SetActive(state == eDispatchState.DONE || DispatchSystem.CanSend(BindingData));

        // This method runs again on changes, so old handlers go first; otherwise they would pile
        // up, and the tick would stay bound after the dispatch has ended.
        UnsubscribeAll();
        // All pins, because a costume that is sent or comes back changes where one can still be sent.
        Subscribe(BindingData.OnPropertyChanged, _parent!.UpdateView);
        Subscribe(BindingData.OnFameAdd, FameAddAnim);
        if (state != eDispatchState.ING) return;
        Subscribe(DispatchSystem.OnTickSync, CheckTimer);
        // Sets the gauges at once instead of leaving them as they were until the next tick.
        CheckTimer();

        // Switches a state's marker in both looks, so a change of zoom needs no refresh.
        void Mark(eDispatchState marked, SceneObject near, SceneObject far)
        {
            near.SetActive(state == marked);
            far.SetActive(state == marked);
        }
    }

    public void SetSelected(bool isSelected)
    {
        goZoomInSelect.SetActive(isSelected);
        goZoomOutSelect.SetActive(isSelected);
    }

    public void CheckTimer()
    {
        // Without a timer there is nothing to measure.
        if (BindingData.Periodic is not { } timer) return;
        if (BindingData.State == eDispatchState.DONE)
        {
            // UpdateView now finds DONE, drops the tick and returns before it would call this
            // method again, so the two do not loop.
            UpdateView();
            _parent?.UpdateAllClaimButton();
        }
        // Aims one unit ahead: with a Duration of 100, a LeftTime of 100 gives .01 and a LeftTime
        // of 1 already gives a full gauge. The 1f also keeps the division from being done in
        // integers.
        float fill = 1 - (timer.LeftTime - 1f) / timer.Duration;
        Fill(imgZoomInDispatchFillGauge, fill);
        Fill(imgZoomOutDispatchFillGauge, fill);
    }

    public void FameAddAnim()
    {
        Restart(animZoomInFameAdd, "Show");
        Restart(animZoomOutFameAdd, "Show");
    }

    public void OnClick()
    {
        if (BindingData.State == eDispatchState.LOCKED) PopupManager.ShowToast("PopupDispatch_Lock_Toast".Localize(BindingData.Spec.unlock_level));
        else _parent?.UpdateInfo(BindingData, imgTemple.Picture);
    }

    public IEnumerator<Pause> CheckZoom()
    {
        while (_parent is null) yield return Pause.Frame;
        while (true)
        {
            // The comparison with the threshold binds tighter than !=, so this asks whether the
            // current look differs from the one the zoom calls for. The animator is therefore
            // triggered only on a crossing.
            if (isZoomed != _parent.ZoomScale >= ZOOM_THRES)
            {
                isZoomed = !isZoomed;
                Restart(animator, isZoomed ? "ZoomIn" : "ZoomOut");
            }
            yield return Pause.RealSeconds(ZoomPollSeconds);
        }
    }

    protected override void Enabled()
    {
        // The animator starts in the zoomed-out look whenever it is enabled.
        isZoomed = false;
        StartRoutine(CheckZoom(), nameof(CheckZoom));
    }

    static void Restart(Animator target, string trigger)
    {
        // A trigger still waiting from a quick zoom in and out would otherwise play as well.
        target.ResetTriggers();
        target.Fire(trigger);
    }

    static void Fill(Image gauge, float fill)
    {
        // Two tweens must not drive the same gauge.
        Tweens.KillOf(gauge);
        // A gauge beyond its target starts over instead of running backwards: at .9 with a target
        // of .01 it drops to 0 and climbs from there.
        if (gauge.Share > fill) gauge.Share = 0;
        Tweens.Number(gauge, gauge.Share, fill, GaugeSeconds, static (on, share) => on.Share = share).Ease(Ease.OutQuad).RealTime();
    }
}
