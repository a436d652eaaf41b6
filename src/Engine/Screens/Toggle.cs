/*
 * Keeps an on/off state and mirrors it in two optional objects; a click flips it through the IsOn
 * setter.
 */
using Thornvale.Engine.Objects;
using Thornvale.Engine.Timing;

namespace Thornvale.Engine.Screens;

/// <summary>Something that is on or off.</summary>
public sealed class Toggle : Control, IPressed
{
    bool isOn;

    public SceneObject? On { get; set; }
    public SceneObject? Off { get; set; }

    /// <summary>Raised for taps and for values set by code.</summary>
    public Callbacks<bool> Changed { get; set; } = new();

    public bool IsOn
    {
        get => isOn;
        set
        {
            // An equal value stops here, so a Changed handler may write the same value back
            // without looping.
            if (isOn == value) return;
            SetQuietly(value);
            Changed.Raise(value);
        }
    }

    public void SetQuietly(bool value)
    {
        isOn = value;
        Show();
    }

    /// <summary>
    /// Until this runs or a value is set, both objects keep their own active states.
    /// </summary>
    protected override void Created() => Show();

    void Show()
    {
        if (On != null) On.SetActive(isOn);
        if (Off != null) Off.SetActive(!isOn);
    }

    void IPressed.Click(Touch touch) => IsOn = !isOn;
}
