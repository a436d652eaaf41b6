namespace Thornvale.Game.Ui.Popups;

/// <summary>Blocks input during a server request, and shows a spinner if the request is slow.</summary>
[Popup(ePopupType.LOADING, Order = PopupOrder.Loading, IsCounted = false)]
public sealed class PopupLoading : PopupBase
{
    /// <summary>Seconds until the spinner appears.</summary>
    public const float LOADING_DIMMED_DURATION = 2;

    SceneObject goNoDimmed = null!, goDimmed = null!, goLoading = null!;

    static PopupLoading() => StaticState.ResetBy(static () => LOADING_LOCK = false);

    /// <summary>While it is set, nothing changes or closes the popup.</summary>
    public static bool LOADING_LOCK { get; set; }

    public void SetData(float loadingDuration)
    {
        if (LOADING_LOCK) return;
        SetDimmed(false);
        StartRoutine(DimAfter(loadingDuration), nameof(DimAfter));
    }

    public void SetImmediateBlockPanel(bool isActive)
    {
        if (!LOADING_LOCK) goNoDimmed.SetActive(isActive);
    }

    public override void OnClickClose()
    {
        if (!LOADING_LOCK) base.OnClickClose();
    }

    IEnumerator<Pause> DimAfter(float seconds)
    {
        yield return Pause.RealSeconds(seconds);
        SetDimmed(true);
    }

    void SetDimmed(bool isDimmed)
    {
        goDimmed.SetActive(isDimmed);
        goLoading.SetActive(isDimmed);
    }
}
