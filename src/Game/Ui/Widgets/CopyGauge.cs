namespace Thornvale.Game.Ui.Widgets;

/// <summary>The owned copies of an item against those needed for its next upgrade.</summary>
public sealed class CopyGauge : Component
{
    Image goSliderFillNormal = null!;
    SceneObject goSliderFillFull = null!, goSliderFillMax = null!;
    Label txtCount = null!;

    /// <param name="isMax">There is no next step.</param>
    public void Show(long held, long needed, bool isMax = false)
    {
        txtCount.Text = isMax ? "Gear_Max".Localize() : $"{held}/{needed}";
        goSliderFillMax.SetActive(isMax);
        goSliderFillFull.SetActive(!isMax && held >= needed);
        goSliderFillNormal.Object.SetActive(!isMax && held < needed);
        goSliderFillNormal.Share = held / (float)needed;
    }
}
