/*
 * Builds icon files in memory from one drawing, which Paint renders anew as a PNG for each size.
 * The Windows format begins with a table of sizes and offsets, so its pictures are painted before
 * anything about them can be written. The macOS format is a chain of blocks that each carry their
 * own length, with the total filled in last.
 */
using System.Buffers.Binary;
using SkiaSharp;
using Thornvale.Engine.Raylib.Drawing;

namespace Thornvale.Release;

/// <summary>Writes a drawing as the icon of a Windows program or a macOS application. Both formats hold one PNG for each size.</summary>
static class IconFile
{
    static readonly int[] windowsSides = [16, 24, 32, 48, 64, 256];
    /// <summary>
    /// Each type code stands for one size in pixels, so the two change together.
    /// </summary>
    static readonly (string Type, int Side)[] macKinds = [("ic11", 32), ("ic12", 64), ("ic07", 128), ("ic08", 256), ("ic09", 512), ("ic10", 1024)];

    public static byte[] ForWindows(string drawing)
    {
        const int header = 6, entry = 16;
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write([0, 0, 1, 0, (byte)windowsSides.Length, 0]);
        byte[][] pictures = Array.ConvertAll(windowsSides, side => Paint(drawing, side));
        // Pictures start right after the table: with six of them at 6 + 16 * 6 = 102. If the first
        // has 500 bytes, the second starts at 602.
        int offset = header + entry * pictures.Length;
        for (int i = 0; i < pictures.Length; i++)
        {
            byte side = (byte)windowsSides[i]; // 0 stands for 256
            writer.Write([side, side, 0, 0, 1, 0, 32, 0]);
            writer.Write(pictures[i].Length);
            writer.Write(offset);
            offset += pictures[i].Length;
        }
        foreach (byte[] picture in pictures) writer.Write(picture);
        return file.ToArray();
    }

    public static byte[] ForMac(string drawing)
    {
        const int header = 8;
        List<byte> file = [.. "icns"u8, 0, 0, 0, 0];
        foreach (var (type, side) in macKinds)
        {
            byte[] picture = Paint(drawing, side), length = new byte[4];
            // The length includes the block's own 8 bytes, so a picture of 500 bytes gives 508.
            BinaryPrimitives.WriteInt32BigEndian(length, header + picture.Length);
            file.AddRange([.. System.Text.Encoding.ASCII.GetBytes(type), .. length, .. picture]);
        }
        byte[] all = [.. file];
        // Fills the four zeros after "icns", now that the size is known.
        BinaryPrimitives.WriteInt32BigEndian(all.AsSpan(4), all.Length);
        return all;
    }

    static byte[] Paint(string drawing, int side)
    {
        // The pixels must come as four bytes each, with colours not multiplied by alpha.
        using var image = SKImage.FromPixelCopy(new SKImageInfo(side, side, SKColorType.Rgba8888, SKAlphaType.Unpremul), Painter.PaintIcon(drawing, side));
        using var picture = image.Encode(SKEncodedImageFormat.Png, 100);
        return picture.ToArray();
    }
}
