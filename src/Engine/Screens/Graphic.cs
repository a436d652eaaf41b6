using Thornvale.Engine.Drawing;
using Thornvale.Engine.Objects;

namespace Thornvale.Engine.Screens;

/// <summary>The visual of a UI element. Only canvases draw it.</summary>
public abstract class Graphic : Visual, IMeasured
{
    /// <summary>Tints a picture; for text it is the text colour.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>Separate from the colour, so that one can be tweened while the other is set.</summary>
    public float Alpha
    {
        get => Color.A;
        set => Color = Color.WithAlpha(value);
    }

    public GraphicMaterial Material { get; set; }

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

    private protected Paint PaintOf(Color color) => new(color) { Grey = Material.Grey };

    float IMeasured.Measure(int axis, Rect within) => Measure(axis, within);

    private protected abstract float Measure(int axis, Rect within);

    float IMeasured.Overhang => Overhang;

    private protected virtual float Overhang => 0;
}
