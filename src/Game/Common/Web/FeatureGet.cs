/*
 * Turns the raw result of WebRequest.Send into GET responses. GetTexture builds on Get and decodes
 * only the body of a successful transfer.
 */
namespace Thornvale.Game.Common;

/// <summary>The GET requests of <see cref="WebRequest"/>.</summary>
public static class FeatureGet
{
    public static async GameTask<ResponseGet> Get(string url)
    {
        var (success, code, body) = await WebRequest.Send(WebRequest.CreateRequest(HttpMethod.Get, url));
        return new ResponseGet(success, code, success ? body : null);
    }

    public static async GameTask<ResponseGetTexture> GetTexture(string url)
    {
        // Checked before the request, so a missing decoder throws without anything being sent.
        var decode = WebRequest.ImageDecoder ?? throw new InvalidOperationException($"{nameof(WebRequest.ImageDecoder)} has not been set.");
        var response = await Get(url);
        var texture = response.Data is { } data ? decode(data) : null;
        return new ResponseGetTexture(texture is not null, response.ResponseCode, texture);
    }
}
