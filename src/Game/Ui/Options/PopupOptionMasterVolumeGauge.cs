/*
 * Keeps the speaker icon in line with the slider and reports the player's changes, while SetValue
 * only displays a stored volume.
 */
namespace Thornvale.Game.Ui.Options;

/// <summary>The master volume's slider and its speaker icon.</summary>
public sealed class PopupOptionMasterVolumeGauge : Component
{
    Slider slider = null!;
    SceneObject goVolumeOn = null!, goVolumeOff = null!;

    public Action<ePopupOptionType>? OnChanged { get; set; }
    public float curValue => slider.Value;

    /// <summary>Does not raise <see cref="OnChanged"/>.</summary>
    public void SetValue(float value)
    {
        slider.Value = value;
        UpdateIcons();
    }

    public void OnSliderChanged()
    {
        UpdateIcons();
        OnChanged?.Invoke(ePopupOptionType.VOLUME_MASTER);
    }

    void UpdateIcons()
    {
        goVolumeOn.SetActive(curValue > 0);
        // Only exactly 0 counts as muted; 0.01 still shows the "on" icon.
        goVolumeOff.SetActive(curValue == 0);
    }
}
