namespace Thornvale.Game.Ui.Options;

/// <summary>A setting that is on or off. A click anywhere on its row toggles it.</summary>
public sealed class PopupOptionButton : Component, IPressed
{
    Toggle face = null!;

    public ePopupOptionType OptionType { get; set; }
    public Action<ePopupOptionType>? OnClicked { get; set; }
    public bool IsActive => face.IsOn;

    public void SetButtonActive(bool isActive) => face.SetQuietly(isActive);

    public void Click() => face.IsOn = !face.IsOn;

    void IPressed.Click(Touch touch) => Click();

    void OnTurned()
    {
        OnClicked?.Invoke(OptionType);
        SoundManager.PlayClick();
    }
}
