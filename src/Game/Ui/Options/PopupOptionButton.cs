namespace Thornvale.Game.Ui.Options;

/// <summary>A setting that is on or off. Its whole row takes the tap.</summary>
public sealed class PopupOptionButton : Component, IPressed
{
    Toggle face = null!;

    public ePopupOptionType OptionType { get; set; }
    public Action<PopupOptionButton>? OnClicked { get; set; }
    public bool IsActive => face.IsOn;

    public void SetButtonActive(bool isActive) => face.SetQuietly(isActive);

    void IPressed.Click(Touch touch) => face.IsOn = !face.IsOn;

    void OnTurned()
    {
        OnClicked?.Invoke(this);
        SoundManager.PlayClick();
    }
}
