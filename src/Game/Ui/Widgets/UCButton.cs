using JetBrains.Annotations;

namespace Thornvale.Game.Ui.Widgets;

/// <summary>The game's button: adds the click sound, and a second event that is skipped when the press is cancelled.</summary>
public sealed class UCButton : Button
{
    /// <summary>Raised after <see cref="Button.Clicked"/> unless a listener of that has cancelled the press.</summary>
    public Callbacks onCustomClick { get; set; } = new();

    /// <inheritdoc cref="Button.PressEnded"/>
    public Callbacks OnResetClick { get => PressEnded; set => PressEnded = value; }

    /// <inheritdoc cref="Button.IsRepeating"/>
    [PublicAPI]
    public bool isKeepClick { get => IsRepeating; set => IsRepeating = value; }

    [PublicAPI]
    public eButtonPressType pressType { get => (eButtonPressType)Motion; set => Motion = (PressMotion)value; }

    /// <summary>For buttons whose handler plays its own sound.</summary>
    public bool IsSilent { get; set; }

    protected override void Confirm()
    {
        if (!IsSilent) SoundManager.PlayClick();
        onCustomClick.Raise();
    }
}
