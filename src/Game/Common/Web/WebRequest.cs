using System.Net.Http.Headers;
using System.Text;

namespace Thornvale.Game.Common;

/// <param name="Success">The transfer went through and the server answered with a success.</param>
/// <param name="Text">The body, also on failure.</param>
public readonly record struct ResponsePost(bool Success, long ResponseCode, string Text);

/// <param name="Data">The body; null on failure.</param>
public readonly record struct ResponseGet(bool Success, long ResponseCode, byte[]? Data)
{
    public string Text => Encoding.UTF8.GetString(Data ?? []);
}

/// <param name="Texture">Null on failure, also when the download is not an image.</param>
public readonly record struct ResponseGetTexture(bool Success, long ResponseCode, RawImage? Texture);

/// <summary>Requests to servers that speak HTTP. A failure is an answer, not an error; the caller goes on in a frame of the game.</summary>
public static class WebRequest
{
    static readonly HttpClient client = new() { Timeout = Timeout.InfiniteTimeSpan };

    /// <summary>Set by the program, which owns the image library.</summary>
    public static Func<byte[], RawImage?>? ImageDecoder { get; set; }

    /// <summary>Requests may carry a login, so plain HTTP is allowed only to this machine.</summary>
    public static bool IsAllowed(string url) => Uri.TryCreate(url, UriKind.Absolute, out var address)
        && (address.Scheme == Uri.UriSchemeHttps || address.Scheme == Uri.UriSchemeHttp && address.IsLoopback);

    public static async GameTask<ResponseGet> Get(string url)
    {
        var (success, code, body) = await Send(new HttpRequestMessage(HttpMethod.Get, Safe(url)));
        return new ResponseGet(success, code, success ? body : null);
    }

    public static async GameTask<ResponseGetTexture> GetTexture(string url)
    {
        var decode = ImageDecoder ?? throw new InvalidOperationException($"{nameof(ImageDecoder)} has not been set.");
        var response = await Get(url);
        var texture = response.Data is { } data ? decode(data) : null;
        return new ResponseGetTexture(texture is not null, response.ResponseCode, texture);
    }

    /// <param name="json">Nothing is sent as an empty object.</param>
    /// <param name="customHeader">Entries without a name or a value are left out.</param>
    public static async GameTask<ResponsePost> Post(string url, string? json, IReadOnlyDictionary<string, string>? customHeader = null,
        TimeSpan? timeout = null)
    {
        var content = new StringContent(string.IsNullOrEmpty(json) ? "{}" : json, Encoding.UTF8);
        content.Headers.ContentType = new MediaTypeHeaderValue("application/json");
        var request = new HttpRequestMessage(HttpMethod.Post, Safe(url)) { Content = content };
        foreach (var (name, value) in customHeader ?? new Dictionary<string, string>())
            if (name.Length > 0 && !string.IsNullOrEmpty(value)) request.Headers.Add(name, value);
        var (success, code, body) = await Send(request, timeout);
        return new ResponsePost(success, code, Encoding.UTF8.GetString(body));
    }

    static async GameTask<(bool Success, long Code, byte[] Body)> Send(HttpRequestMessage request, TimeSpan? timeout = null)
    {
        using var deadline = new CancellationTokenSource(timeout ?? Timeout.InfiniteTimeSpan);
        using (request)
        {
            try
            {
                using var response = await client.SendAsync(request, deadline.Token);
                return (response.IsSuccessStatusCode, (long)response.StatusCode,
                    await response.Content.ReadAsByteArrayAsync());
            }
            catch (Exception error) when (error is HttpRequestException or OperationCanceledException)
            {
                Log.Info($"{request.RequestUri?.Host} can't be reached: {error.Message}");
                return (false, (long)((error as HttpRequestException)?.StatusCode ?? 0), []);
            }
        }
    }

    static Uri Safe(string url) =>
        IsAllowed(url) ? new Uri(url) : throw new ArgumentException($"{new Uri(url).Host} must be reached by https.", nameof(url));
}
