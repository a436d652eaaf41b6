namespace Thornvale.Engine.Drawing;

/// <summary>A decoded image: rows from the top, four bytes of red, green, blue and alpha for each pixel.</summary>
public sealed record RawImage(int Width, int Height, byte[] Pixels);
