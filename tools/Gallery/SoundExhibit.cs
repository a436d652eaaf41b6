using System.Buffers.Binary;
using System.Text;
using Thornvale.Engine.Sounds;

namespace Thornvale.Gallery;

/// <summary>
/// Draws a sound's waveform above its spectrogram (low frequencies at the bottom). Also writes it as PICTURE.wav and prints its length and
/// levels.
/// </summary>
public sealed class SoundExhibit : Exhibit
{
    public override IEnumerable<string> Items(ContentFolder content)
    {
        using var loop = new Loop();
        return loop.Sounds.OwnIds.ToList();
    }

    public override void Show(Loop loop, ExhibitRequest request)
    {
        long start = System.Diagnostics.Stopwatch.GetTimestamp();
        short[] sound = loop.Sounds.Record(request.Item) ?? throw new ArgumentException($"There is no sound '{request.Item}'.");
        Console.WriteLine(FormattableString.Invariant($"made in {System.Diagnostics.Stopwatch.GetElapsedTime(start).TotalSeconds:F2} s"));
        Keep(request.Item, sound);

        new SceneObject("eye").Add<Camera>();
        new SceneObject("sound").Add<SoundSheet>().Sound = sound;
    }

    /// <summary>Prints its levels and writes it to the temporary folder.</summary>
    public static void Keep(string name, short[] sound)
    {
        double square = sound.Average(value => (double)value * value);
        int peak = sound.Max(value => Math.Abs((int)value));
        int jump = Math.Max(Math.Abs(sound[^2] - sound[0]), Math.Abs(sound[^1] - sound[1]));
        Console.WriteLine(FormattableString.Invariant(
            $"{sound.Length / 2f / Mixer.Rate:F2} s, peak {Decibel(peak):F1} dB, mean {Decibel(Math.Sqrt(square)):F1} dB, from end to start {(float)jump / short.MaxValue:F3}"));
        string file = name + ".wav";
        Write(Path.Combine(Path.GetTempPath(), file), sound);
        Console.WriteLine(Path.Combine(Path.GetTempPath(), file));
    }

    static double Decibel(double value) => 20 * Math.Log10(Math.Max(1, value) / short.MaxValue);

    static void Write(string path, short[] sound)
    {
        using var writer = new BinaryWriter(File.Create(path));
        int bytes = sound.Length * 2;
        writer.Write(Encoding.ASCII.GetBytes("RIFF"));
        writer.Write(36 + bytes);
        writer.Write(Encoding.ASCII.GetBytes("WAVEfmt "));
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)2);
        writer.Write(Mixer.Rate);
        writer.Write(Mixer.Rate * 4);
        writer.Write((short)4);
        writer.Write((short)16);
        writer.Write(Encoding.ASCII.GetBytes("data"));
        writer.Write(bytes);
        var data = new byte[bytes];
        for (int i = 0; i < sound.Length; i++) BinaryPrimitives.WriteInt16LittleEndian(data.AsSpan(2 * i), sound[i]);
        writer.Write(data);
    }
}

sealed class SoundSheet : Visual
{
    const int Columns = 360, Rows = 120, Piece = 2048;
    const float Lowest = 50, Highest = 16000;

    public short[] Sound { get; set; } = [];

    protected override void Draw(DrawList list, Camera camera)
    {
        var view = Rendering.ViewSize;
        list.Fill(Matrix4x4.Identity, Rendering.View, new Paint(Color.Parse("#0E1138")));
        int frames = Sound.Length / 2;
        float wide = view.X / Columns, tall = 800f / Rows;
        for (int column = 0; column < Columns; column++)
        {
            int from = (int)((long)frames * column / Columns), to = Math.Max(from + 1, (int)((long)frames * (column + 1) / Columns));
            int highest = 0;
            for (int i = from; i < to; i++) highest = Math.Max(highest, Math.Abs((int)Sound[2 * i]));
            float half = 180f * highest / short.MaxValue;
            Bar(column * wide, 1040 - half, wide, 2 * half + 1, Color.Parse("#7C97EC"));

            float[] strengths = StrengthsAt((from + to) / 2);
            for (int row = 0; row < Rows; row++)
            {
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
        var piece = new Complex[Piece];
        for (int i = 0; i < Piece; i++)
        {
            int at = middle - Piece / 2 + i;
            float window = .5f - .5f * MathF.Cos(MathF.Tau * i / Piece);
            if (at >= 0 && at < Sound.Length / 2) piece[i] = window * (Sound[2 * at] + Sound[2 * at + 1]) / (2f * short.MaxValue);
        }
        Transform(piece);
        var strengths = new float[Rows];
        for (int row = 0; row < Rows; row++)
        {
            float low = Lowest * MathF.Pow(Highest / Lowest, (float)row / Rows), high = Lowest * MathF.Pow(Highest / Lowest, (row + 1f) / Rows);
            int from = (int)(low * Piece / Mixer.Rate), to = Math.Max(from, (int)(high * Piece / Mixer.Rate));
            double most = 1e-9;
            for (int i = from; i <= to; i++) most = Math.Max(most, piece[i].Magnitude / (Piece / 4));
            strengths[row] = (float)(20 * Math.Log10(most));
        }
        return strengths;
    }

    static void Transform(Span<Complex> values)
    {
        if (values.Length == 1) return;
        int half = values.Length / 2;
        var even = new Complex[half];
        var odd = new Complex[half];
        for (int i = 0; i < half; i++) (even[i], odd[i]) = (values[2 * i], values[2 * i + 1]);
        Transform(even);
        Transform(odd);
        for (int i = 0; i < half; i++)
        {
            var turned = odd[i] * Complex.FromPolarCoordinates(1, -Math.Tau * i / values.Length);
            (values[i], values[i + half]) = (even[i] + turned, even[i] - turned);
        }
    }
}
