/*
 * Turns a recorded sound into a still picture, made of 360 columns that each cover an equal share
 * of its length. Show hands the samples to a SoundSheet, which works everything out anew each time
 * it is drawn. For each column it draws the peak as a bar, then asks Spectrum for the energies
 * around the column's middle.
 */
using Thornvale.Engine.Sounds;

namespace Thornvale.Gallery;

/// <summary>Draws a sound's waveform above its spectrogram, in which low frequencies are at the bottom.</summary>
public sealed class SoundExhibit : Exhibit
{
    public override IEnumerable<string> Items(ContentFolder content)
    {
        using var loop = new Loop();
        // ToList copies the ids before the loop is disposed.
        return loop.Sounds.OwnIds.ToList();
    }

    public override void Show(Loop loop, ExhibitRequest request)
    {
        short[] sound = loop.Sounds.Record(request.Item) ?? throw new ArgumentException($"There is no sound '{request.Item}'.");
        new SceneObject("eye").Add<Camera>();
        new SceneObject("sound").Add<SoundSheet>().Sound = [.. sound.Select(static sample => (float)sample / short.MaxValue)];
    }
}

sealed class SoundSheet : Visual
{
    const int Columns = 360, Rows = 120;
    /// <summary>
    /// In hertz. Highest must stay below half of Mixer.Rate, or IndexOf would point past the end of
    /// the energies.
    /// </summary>
    const float Lowest = 50, Highest = 16000;

    public float[] Sound { get; set; } = [];

    protected override void Draw(DrawList list, Camera camera)
    {
        var view = Rendering.ViewSize;
        list.Fill(Matrix4x4.Identity, Rendering.View, new Paint(Color.Parse("#0E1138")));
        int frames = Sound.Length / 2;
        float wide = view.X / Columns, tall = 800f / Rows;
        for (int column = 0; column < Columns; column++)
        {
            // The product is a long because frames * 360 overflows an int from about six million
            // frames on. Max gives a column at least one frame when the sound has fewer frames
            // than columns.
            int from = (int)((long)frames * column / Columns), to = Math.Max(from + 1, (int)((long)frames * (column + 1) / Columns));
            float highest = 0;
            for (int i = from; i < to; i++) highest = Math.Max(highest, Math.Abs(Sound[2 * i]));
            float half = 180 * highest;
            // The bar is centred on 1040 and reaches 180 either way at full scale; the extra 1
            // keeps silence visible as a thin line.
            Bar(column * wide, 1040 - half, wide, 2 * half + 1, Color.Parse("#7C97EC"));

            float[] strengths = StrengthsAt((from + to) / 2);
            for (int row = 0; row < Rows; row++)
            {
                // Maps -80 to 0 decibels onto 0 to 1, so -40 gives .5.
                float loud = Math.Clamp((strengths[row] + 80) / 80, 0, 1);
                if (loud > 0) Bar(column * wide, 20 + row * tall, wide, tall, Color.Mix(Color.Parse("#242E68"), Color.Parse("#FFE16B"), loud).WithAlpha(loud));
            }
        }

        void Bar(float x, float y, float width, float height, Color colour) =>
            list.Fill(Matrix4x4.Identity, new Area(x, y, x + width, y + height), new Paint(colour));
    }

    /// <summary>The spectrum around a moment in decibels, from low to high in equal steps of pitch.</summary>
    float[] StrengthsAt(int middle)
    {
        double[] energies = Spectrum.Around(middle, Sound);
        var strengths = new float[Rows];
        for (int row = 0; row < Rows; row++)
        {
            int from = IndexOf(row), to = Math.Max(from, IndexOf(row + 1));
            // The strongest frequency in the row counts, so a narrow tone isn't averaged away. The
            // tiny addend turns zero energy into -180 decibels, not minus infinity.
            strengths[row] = (float)(10 * Math.Log10(energies[from..(to + 1)].Max() + 1e-18));
        }
        return strengths;

        static int IndexOf(int row) => (int)(Lowest * MathF.Pow(Highest / Lowest, (float)row / Rows) * Spectrum.Window / Mixer.Rate);
    }
}
