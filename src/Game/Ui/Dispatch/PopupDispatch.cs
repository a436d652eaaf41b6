/*
 * Runs the dispatch map with its pins, zoom, tabs, info panel and collective claim. Show sets the
 * zoom range only once but binds the pins and resets the panels at every showing. A click on a pin
 * arrives in UpdateInfo, and a change in a pin's record comes back as UpdateView for all pins.
 * Update keeps the slider, the zoom and the claim button in step, and does nothing until the first
 * Show has set them up.
 */
using Thornvale.Game.Systems.Dispatch;
using Thornvale.Game.Ui.Popups;
using Thornvale.Game.Ui.Rewards;
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Dispatch;

/// <summary>The zoomable map of the dispatch regions.</summary>
[Popup(ePopupType.DISPATCH)]
public sealed class PopupDispatch : PopupBase
{
    const float FirstZoom = .8f, ZoomStep = .5f;

    List<DispatchPinView> listPins = null!;
    PopupDispatchInfoView infoView = null!;
    PopupDispatchProbView probView = null!;
    ZoomAndPanRectPanel zoomPanel = null!;
    Slider sliderZoom = null!;
    SceneObject goButtonAllClaimOn = null!, goButtonAllClaimOff = null!;
    Label txtClaimAllAmount = null!;
    UCTabGroup tabGroup = null!;
    List<SceneObject> listPage = null!;

    bool _isInitialized;
    /// <summary>
    /// The slider value last written by code; a different value in Update means that the player
    /// moved it.
    /// </summary>
    float _prevZoomValue;
    /// <summary>
    /// -1 matches no count, so the first UpdateAllClaimButton draws even when there are 0 to claim.
    /// </summary>
    int _curSelectedIdx, shownClaimCount = -1;

    public ZoomAndPanRectPanel ZoomPanel => zoomPanel;
    public PopupDispatchInfoView InfoView => infoView;
    public float ZoomScale => zoomPanel.ZoomScale;

    /// <summary>
    /// The open tab is what is remembered; the setter unboxes, so it needs an int and not null.
    /// </summary>
    protected internal override object? Remembered { get => _curSelectedIdx; set => _curSelectedIdx = (int)value!; }

    public override void Show()
    {
        base.Show();
        if (!_isInitialized)
        {
            zoomPanel.SetZoom(FirstZoom);
            (sliderZoom.Min, sliderZoom.Max) = (zoomPanel.zoomOutMax, zoomPanel.zoomInMax);
            // Otherwise the first frame would take the slider's default for a move by the player.
            sliderZoom.Value = _prevZoomValue = ZoomScale;
            _isInitialized = true;
        }
        // Bound at every showing, because a visit to the dream replaces the records.
        foreach (var pin in listPins) pin.Init(this);
        infoView.Object.SetActive(false);
        probView.Object.SetActive(false);
        Subscribe(infoView.OnComplete, UpdateView);
        tabGroup.SelectTab(_curSelectedIdx);
        // Switches the page for the remembered tab, which Show does not leave to SelectTab alone.
        OnTabSelect(_curSelectedIdx);
        UpdateAllClaimButton();
    }

    public void UpdateInfo(DispatchData data, Picture? sprTemple)
    {
        infoView.Init(data, sprTemple);
        SelectPin(data);
    }

    /// <param name="data">Null deselects all.</param>
    public void SelectPin(DispatchData? data)
    {
        // With null data the right side is null, which equals no pin's Id.
        foreach (var pin in listPins) pin.SetSelected(pin.BindingData.Id == data?.Id);
    }

    public void UpdateView()
    {
        foreach (var pin in listPins) pin.UpdateView();
    }

    public void UpdateAllClaimButton()
    {
        int count = DispatchSystem.CountClaimable();
        // Update comes here every frame, so the buttons and the text are touched only when the
        // number changes.
        if (count == shownClaimCount) return;

        shownClaimCount = count;
        goButtonAllClaimOn.SetActive(count > 0);
        goButtonAllClaimOff.SetActive(count == 0);
        txtClaimAllAmount.Text = count.ToString();
    }

    public void OnClickAllClaim()
    {
        var rewards = DispatchSystem.CompleteAllDispatches();
        // The claim changes the state of several regions at once, so the pins are redrawn before
        // the reward popup opens; the info panel follows only if it is showing.
        UpdateView();
        if (infoView.isShowed) infoView.UpdateView();
        if (rewards.Count > 0) PopupManager.Show<PopupReward>()?.SetNormalCellData(rewards);
        else PopupManager.ShowToast("PopupDispatch_NothingToClaim".Localize());
    }

    /// <summary>
    /// One step from the first zoom of .8 asks for 1.3, the scale at which the pins change to their
    /// detailed look.
    /// </summary>
    public void OnClickZoomIn() => zoomPanel.SetZoom(ZoomScale + ZoomStep);

    public void OnClickZoomOut() => zoomPanel.SetZoom(ZoomScale - ZoomStep);

    public void OnClickProb() => probView.Show();

    public override void OnClickClose()
    {
        SoundManager.PlayClick();
        base.OnClickClose();
    }

    protected override void Update()
    {
        if (!_isInitialized) return;
        UpdateAllClaimButton();
        // A slider moved by the player is applied to the panel first; the other way round, the
        // next line would undo the move.
        if (sliderZoom.Value != _prevZoomValue) zoomPanel.SetZoom(sliderZoom.Value);
        // Reads the zoom back, so the slider follows the buttons too, and this write is not taken
        // for a move by the player in the next frame.
        sliderZoom.Value = _prevZoomValue = ZoomScale;
    }

    void OnTabSelect(int index)
    {
        _curSelectedIdx = index;
        listPage.ShowOnly(index);
    }
}
