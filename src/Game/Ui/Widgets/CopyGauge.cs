namespace Thornvale.Game.Ui.Widgets;

/// <summary>The copies of an item that the player holds, against those that its next step takes.</summary>
public sealed class CopyGauge : Component
{
    Image goSliderFillNormal = null!;
    SceneObject goSliderFillFull = null!, goSliderFillMax = null!;
    Label txtCount = null!;

    /// <param name="isMax">There is no next step.</param>
    public void Show(long held, long needed, bool isMax = false)
    {
        txtCount.Text = isMax ? "MAX" : $"{held}/{needed}";
        goSliderFillMax.SetActive(isMax);
        goSliderFillFull.SetActive(!isMax && held >= needed);
        goSliderFillNormal.Object.SetActive(!isMax && held < needed);
        goSliderFillNormal.Share = held / (float)needed;
    }
}
