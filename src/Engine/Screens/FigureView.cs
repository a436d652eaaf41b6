using Thornvale.Engine.Drawing;
using Thornvale.Engine.Figures;

namespace Thornvale.Engine.Screens;

/// <summary>How a figure is put into a rectangle.</summary>
public enum Framing
{
    /// <summary>The feet are at the centre of the bottom edge.</summary>
    Feet,

    /// <summary>Like <see cref="Feet"/>, scaled to the rectangle's height at zoom 1.</summary>
    Whole,

    /// <summary>Scaled like <see cref="Whole"/>, with the eyes centred.</summary>
    Face,
}

/// <summary>A figure on a screen.</summary>
public sealed class FigureView : Graphic
{
    string figure = "", motion = "";

    public Puppet Puppet { get; } = new(FigureData.Nobody);

    /// <summary>The figure's name, such as "hero/rapier". Setting it resets skins and motion.</summary>
    public string Figure
    {
        get => figure;
        set
        {
            figure = value;
            Puppet.Become(Object.Loop.Figures.Get(value));
            if (motion.Length > 0) Puppet.Play(motion, loop: true);
        }
    }

    /// <summary>The motion that loops whenever the figure appears.</summary>
    public string Motion
    {
        get => motion;
        set
        {
            motion = value;
            Puppet.Play(value, loop: true);
        }
    }

    /// <summary>Units of the screen for one unit of the drawing.</summary>
    public float Zoom { get; set; } = 1;

    /// <summary>Ignores the time scale.</summary>
    public bool IsRealTime
    {
        get => Puppet.UsesRealTime;
        set => Puppet.UsesRealTime = value;
    }

    public Framing Framing { get; set; }

    protected override void Enabled()
    {
        base.Enabled();
        Object.Loop.Figures.Add(Puppet);
        if (motion.Length > 0) Puppet.Play(motion, loop: true);
    }

    protected override void Disabled()
    {
        base.Disabled();
        Object.Loop.Figures.Remove(Puppet);
        Puppet.Stop();
    }

    protected internal override void Draw(DrawList list, Camera camera)
    {
        float zoom = Framing == Framing.Feet ? Zoom : Zoom * Rect.Height / MathF.Max(1, Puppet.Data.Frame.Max.Y);
        var foot = Framing == Framing.Face ? Rect.Local.Center - Puppet.Data.Eyes * zoom : Rect.Local.At(new Vector2(.5f, 0));
        Puppet.Draw(list, Matrix4x4.CreateScale(zoom) * Matrix4x4.CreateTranslation(foot.X, foot.Y, 0) * Object.World, PaintOf(Color));
    }

    // Tails and weapons extend far beyond the rectangle.
    private protected override float Overhang => MathF.Max(Rect.Width, Rect.Height);

    private protected override float Measure(int axis, Rect within) => within.Size[axis];
}
