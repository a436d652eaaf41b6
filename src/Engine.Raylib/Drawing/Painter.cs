using System.Text.RegularExpressions;
using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;

namespace Thornvale.Engine.Raylib.Drawing;

/// <summary>Turns drawings into pixels. Works on any thread.</summary>
static partial class Painter
{
    /// <summary>Longest side in pixels: what every graphics card of the last ten years takes.</summary>
    const int Longest = 4096 - 2 * Pixels.Edge;

    /// <param name="drawing">The text of the SVG.</param>
    /// <param name="group">Null for all but the hidden groups.</param>
    /// <param name="density">Pixels per unit.</param>
    /// <returns>Null where nothing is to be seen.</returns>
    public static Pixels? Paint(string drawing, string? group, DrawingFile file, float density)
    {
        density = MathF.Min(density, Longest / MathF.Max(file.Size.X, file.Size.Y));
        int width = Math.Max(1, (int)MathF.Round(file.Size.X * density)), height = Math.Max(1, (int)MathF.Round(file.Size.Y * density));

        using var svg = new SKSvg();
        svg.FromSvg(group is null ? drawing : Extract(drawing, group));
        if (svg.Picture is null) throw new FormatException("it holds nothing that can be drawn");

        using var bitmap = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using (var canvas = new SKCanvas(bitmap))
        {
            // The picture has the file's outer size; its inner coordinates are already fitted into it.
            var shown = svg.Picture.CullRect;
            canvas.Scale(width / shown.Width, height / shown.Height);
            canvas.Translate(-shown.Left, -shown.Top);
            canvas.DrawPicture(svg.Picture);
        }
        return Trim(bitmap);
    }

    public static Pixels? Trim(SKBitmap bitmap)
    {
        int width = bitmap.Width, height = bitmap.Height;
        if (FindBounds(bitmap) is not var (left, top, right, bottom)) return null;

        // Where empty pixels were cut off one stays, so that the edge is soft when the picture is turned.
        left = Math.Max(0, left - 1);
        top = Math.Max(0, top - 1);
        right = Math.Min(width, right + 1);
        bottom = Math.Min(height, bottom + 1);
        var part = new Vector4((float)left / width, 1 - (float)bottom / height, (float)right / width, 1 - (float)top / height);
        return new Pixels(right - left, bottom - top, CutOut(bitmap, left, top, right - left, bottom - top), part);
    }

    /// <summary>Copies a rectangle and repeats its outermost pixels around it, so that tiles join without a seam.</summary>
    public static byte[] CutOut(SKBitmap bitmap, int left, int top, int width, int height)
    {
        const int edge = Pixels.Edge;
        int wide = width + 2 * edge;
        var cut = new byte[wide * (height + 2 * edge) * 4];
        var source = System.Runtime.InteropServices.MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        var target = System.Runtime.InteropServices.MemoryMarshal.Cast<byte, uint>(cut.AsSpan());
        int stride = bitmap.RowBytes / 4;
        for (int row = -edge; row < height + edge; row++)
        {
            var from = source.Slice((top + Math.Clamp(row, 0, height - 1)) * stride + left, width);
            var to = target.Slice((row + edge) * wide, wide);
            from.CopyTo(to[edge..]);
            to[..edge].Fill(from[0]);
            to[^edge..].Fill(from[^1]);
        }
        return cut;
    }

    static (int Left, int Top, int Right, int Bottom)? FindBounds(SKBitmap bitmap)
    {
        var pixels = System.Runtime.InteropServices.MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        int stride = bitmap.RowBytes / 4;
        int left = bitmap.Width, top = -1, right = 0, bottom = 0;
        for (int y = 0; y < bitmap.Height; y++)
        {
            var row = pixels.Slice(y * stride, bitmap.Width);
            int first = row.IndexOfAnyExcept(0u);
            if (first < 0) continue;
            if (top < 0) top = y;
            bottom = y + 1;
            left = Math.Min(left, first);
            right = Math.Max(right, row.LastIndexOfAnyExcept(0u) + 1);
        }
        return top < 0 ? null : (left, top, right, bottom);
    }

    /// <summary>The same drawing with one group alone, and with only those definitions that it needs.</summary>
    static string Extract(string drawing, string id)
    {
        var root = XElement.Parse(drawing);
        var group = root.Elements().First(element => (string?)element.Attribute("id") == id);
        group.SetAttributeValue("display", null);

        var definitions = root.Descendants().Where(element => element.Parent?.Name.LocalName == "defs" && element.Attribute("id") is not null)
            .ToDictionary(element => element.Attribute("id")!.Value);
        var needed = new HashSet<XElement>();
        Collect(group);
        var alone = new XElement(root.Name, root.Attributes(), new XElement(root.Name.Namespace + "defs", needed), group);
        return alone.ToString(SaveOptions.DisableFormatting);

        void Collect(XElement user)
        {
            foreach (var attribute in user.DescendantsAndSelf().Attributes())
            {
                if (!attribute.Value.Contains('#')) continue;
                foreach (Match match in Reference().Matches(attribute.Value))
                    if (definitions.TryGetValue(match.Groups[1].Value, out var definition) && needed.Add(definition)) Collect(definition);
            }
        }
    }

    [GeneratedRegex(@"#([\w-]+)")]
    private static partial Regex Reference();
}
