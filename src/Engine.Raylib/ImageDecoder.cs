using SkiaSharp;

namespace Thornvale.Engine.Raylib;

public static class ImageDecoder
{
    /// <summary>Keeps a small file from claiming a huge buffer.</summary>
    const int MaxSide = 4096;

    /// <summary>Null unless the bytes are an image in a common format, such as PNG or JPEG.</summary>
    public static RawImage? Decode(byte[] file)
    {
        using var codec = SKCodec.Create(new MemoryStream(file));
        if (codec is not { Info: { Width: <= MaxSide, Height: <= MaxSide } size }) return null;
        using var bitmap = SKBitmap.Decode(codec, new SKImageInfo(size.Width, size.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        return bitmap is null ? null : new RawImage(bitmap.Width, bitmap.Height, bitmap.Bytes);
    }
}
