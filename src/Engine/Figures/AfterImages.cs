/*
 * Keeps copies of a puppet's pieces in a ring and draws them with fading alpha. Draw paints the
 * live copies from oldest to newest, then, once Interval has passed, grows the ring or overwrites
 * its oldest copy. The entry after newest, wrapping round, is the oldest.
 */
using Thornvale.Engine.Drawing;
using Thornvale.Engine.Timing;

namespace Thornvale.Engine.Figures;

/// <summary>Tinted copies that a fast figure leaves behind.</summary>
public sealed class AfterImages
{
    readonly List<Image> images = [];
    double next;
    int newest = -1;

    public Color Color { get; set; } = new(.55f, .8f, 1, .5f);

    /// <summary>Seconds between two of them.</summary>
    public float Interval { get; set; } = .04f;

    /// <summary>Seconds until one has faded.</summary>
    public float Life { get; set; } = .25f;

    public void Clear()
    {
        // This makes the age infinite, which Draw skips, while the slots stay for reuse.
        foreach (var image in images) image.Born = double.MinValue;
    }

    /// <summary>Draws the live copies and adds a new one when it is due.</summary>
    internal void Draw(DrawList list, Puppet puppet, in Matrix4x4 place, in Paint paint)
    {
        double now = Time.Total;
        for (int i = 1; i <= images.Count; i++)
        {
            var image = images[(newest + i) % images.Count];
            float age = (float)(now - image.Born) / Life;
            if (age is < 0 or >= 1) continue;
            float alpha = Color.A * (1 - age);
            var shade = paint with { Tint = paint.Tint.WithAlpha(paint.Tint.A * alpha), Flash = Color, FlashStrength = 1 };
            foreach (var (picture, piece) in image.Pieces) list.Draw(picture, piece * image.Place, shade);
        }

        if (now < next) return;
        next = now + Interval;
        // The defaults give .25 / .04 = 6.25, so the ring grows to 7 copies, and one is reused
        // after about .28 s, when it has faded. Inserting right after newest keeps the ring in
        // order of age.
        if (images.Count <= Life / Interval) images.Insert(++newest, new Image());
        else newest = (newest + 1) % images.Count;
        images[newest].Born = now;
        images[newest].Place = place;
        puppet.Print(images[newest].Pieces);
    }

    sealed class Image
    {
        public readonly List<(Picture, Matrix4x4)> Pieces = [];
        public Matrix4x4 Place;
        public double Born;
    }
}
