using System.Text;

namespace Thornvale.Game.Common;

/// <param name="Success">The transfer completed and the server answered with a success status.</param>
/// <param name="ResponseCode">The HTTP status; 0 if the server was not reached.</param>
public abstract record Response(bool Success, long ResponseCode);

/// <param name="Text">The body, also on failure.</param>
public sealed record ResponsePost(bool Success, long ResponseCode, string Text) : Response(Success, ResponseCode);

/// <param name="Data">The body; null on failure.</param>
public sealed record ResponseGet(bool Success, long ResponseCode, byte[]? Data) : Response(Success, ResponseCode)
{
    public string Text => Encoding.UTF8.GetString(Data ?? []);
}

/// <param name="Texture">Null on failure, also when the download is not an image.</param>
public sealed record ResponseGetTexture(bool Success, long ResponseCode, RawImage? Texture) : Response(Success, ResponseCode);
