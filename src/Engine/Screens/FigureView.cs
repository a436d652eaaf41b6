using Thornvale.Engine.Drawing;
using Thornvale.Engine.Figures;

namespace Thornvale.Engine.Screens;

/// <summary>How a figure is put into a rectangle.</summary>
public enum Framing
{
    /// <summary>It stands in the middle of the lower edge.</summary>
    Feet,

    /// <summary>So too, and at zoom 1 it is as high as the rectangle, however large it is drawn.</summary>
    Whole,

    /// <summary>As large as <see cref="Whole"/>, with its eyes in the middle.</summary>
    Face,
}

/// <summary>A figure on a screen.</summary>
public sealed class FigureView : Graphic
{
    string figure = "", motion = "";

    public Puppet Puppet { get; } = new(FigureData.Nobody);

    /// <summary>The figure's name, as in "hero/rapier". Setting it takes off what it wore and played.</summary>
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

    /// <summary>Played again and again whenever the figure appears.</summary>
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

    /// <summary>Moves on while the game stands still.</summary>
    public bool IsRealTime
    {
        get => Puppet.UsesRealTime;
        set => Puppet.UsesRealTime = value;
    }

    public Framing Framing { get; set; }

    protected override void Enabled()
    {
        Object.Loop.Figures.Add(Puppet);
        if (motion.Length > 0) Puppet.Play(motion, loop: true);
    }

    protected override void Disabled()
    {
        Object.Loop.Figures.Remove(Puppet);
        Puppet.Stop();
    }

    protected internal override void Draw(DrawList list, Camera camera)
    {
        float zoom = Framing == Framing.Feet ? Zoom : Zoom * Rect.Height / MathF.Max(1, Puppet.Data.Frame.W);
        var foot = Framing == Framing.Face ? Rect.Local.Center - Puppet.Data.Eyes * zoom : Rect.Local.At(new Vector2(.5f, 0));
        Puppet.Draw(list, Matrix4x4.CreateScale(zoom) * Matrix4x4.CreateTranslation(foot.X, foot.Y, 0) * Object.World, PaintOf(Color));
    }

    // Tails and weapons reach far.
    private protected override float Overhang => MathF.Max(Rect.Width, Rect.Height);

    private protected override float Measure(int axis, Rect within) => within.Size[axis];
}
