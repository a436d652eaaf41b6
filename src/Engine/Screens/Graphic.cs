using Thornvale.Engine.Drawing;
using Thornvale.Engine.Objects;

namespace Thornvale.Engine.Screens;

/// <summary>The visual of a UI element. Only canvases draw it.</summary>
public abstract class Graphic : Visual, IMeasured
{
    Color color = Color.White;
    GraphicMaterial material;

    /// <summary>Tints a picture; for text it is the text colour.</summary>
    public Color Color
    {
        get => color;
        set => Set(ref color, value);
    }

    /// <summary>Separate from the colour, so that one can be tweened while the other is set.</summary>
    public float Alpha
    {
        get => Color.A;
        set => Color = Color.WithAlpha(value);
    }

    public GraphicMaterial Material
    {
        get => material;
        set => Set(ref material, value);
    }

    /// <summary>Draws in greyscale, for locked or unavailable things.</summary>
    public bool IsGrey
    {
        get => Material == GraphicMaterial.Greyscale;
        set => Material = value ? GraphicMaterial.Greyscale : default;
    }

    protected Rect Rect => Object.Rect!;

    internal override void Attach(SceneObject owner)
    {
        base.Attach(owner);
        if (owner.Rect is not { } rect) throw new InvalidOperationException($"{this} needs an object with a Rect.");
        rect.Content = this;
    }

    /// <summary>
    /// It calls <see cref="Set"/> or <see cref="Screens.Rect.LookChanged"/> for every change, so that it need not be drawn anew in each frame.
    /// </summary>
    internal virtual bool ReportsChanges => false;

    /// <summary>Changes a setting that only its look depends on.</summary>
    private protected void Set<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value)) return;
        setting = value;
        Object?.Rect?.LookChanged();
    }

    protected override void Enabled() => Rect.LookChanged();
    protected override void Disabled() => Rect.LookChanged();

    private protected Paint PaintOf(Color color) => new(color) { Grey = Material.Grey };

    float IMeasured.Measure(int axis, Rect within) => Measure(axis, within);

    private protected abstract float Measure(int axis, Rect within);

    float IMeasured.Overhang => Overhang;

    private protected virtual float Overhang => 0;
}
