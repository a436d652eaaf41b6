namespace Thornvale.Game.Ui.Options;

/// <summary>Selects the camera shake level, from 0 (off) to 3, with the tab group on the same object.</summary>
public sealed class PopupOptionCamShakeGauge : Component
{
    public Action<ePopupOptionType>? OnChanged { get; set; }
    public int Level { get; private set; }

    /// <summary>Does not raise <see cref="OnChanged"/>.</summary>
    public void InitLevel(int level)
    {
        Level = level;
        UpdateView();
    }

    public void SetLevel(int level)
    {
        InitLevel(level);
        OnChanged?.Invoke(ePopupOptionType.CAM_SHAKE);
    }

    public void UpdateView() => Get<TabGroup>()!.SelectQuietly(Level);
}
