/*
 * Saves interleaved stereo floats as a WAV file of 16-bit samples, replacing a file of the same
 * name.
 */
using System.Text;
using Thornvale.Engine.Sounds;

namespace Thornvale.Loudness;

static class WaveFile
{
    const int HeaderBytes = 36, FrameBytes = 2 * sizeof(short);

    /// <param name="sound">Interleaved stereo.</param>
    public static void Write(string folder, string name, float[] sound)
    {
        Directory.CreateDirectory(folder);
        using var writer = new BinaryWriter(File.Create(Path.Combine(folder, name + ".wav")));
        int bytes = sound.Length * sizeof(short);
        writer.Write(Encoding.ASCII.GetBytes("RIFF"));
        // This size leaves out the first 8 bytes of the file: 4 samples take 8 bytes, so it is 44
        // in a file of 52.
        writer.Write(HeaderBytes + bytes);
        writer.Write(Encoding.ASCII.GetBytes("WAVEfmt "));
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)2);
        writer.Write(Mixer.Rate);
        writer.Write(Mixer.Rate * FrameBytes);
        writer.Write((short)FrameBytes);
        writer.Write((short)(8 * sizeof(short)));
        writer.Write(Encoding.ASCII.GetBytes("data"));
        writer.Write(bytes);
        // Without the clamp, a sample beyond full scale wouldn't fit a short.
        foreach (float sample in sound) writer.Write((short)(Math.Clamp(sample, -1, 1) * short.MaxValue));
    }
}
