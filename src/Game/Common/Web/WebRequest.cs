namespace Thornvale.Game.Common;

/// <summary>HTTP requests. Transport and HTTP failures are returned, not thrown, and the caller resumes on the main loop.</summary>
public static class WebRequest
{
    static readonly HttpClient client = new() { Timeout = Timeout.InfiniteTimeSpan };

    /// <summary>Set by the program, which owns the image library.</summary>
    public static Func<byte[], RawImage?>? ImageDecoder { get; set; }

    /// <summary>Requests may carry a login, so plain HTTP is allowed only to this machine.</summary>
    public static bool IsAllowed(string url) => Uri.TryCreate(url, UriKind.Absolute, out var address)
        && (address.Scheme == Uri.UriSchemeHttps || address.Scheme == Uri.UriSchemeHttp && address.IsLoopback);

    public static GameTask<ResponseGet> Get(string url) => FeatureGet.Get(url);

    public static GameTask<ResponseGetTexture> GetTexture(string url) => FeatureGet.GetTexture(url);

    /// <inheritdoc cref="FeaturePost.Post"/>
    public static GameTask<ResponsePost> Post(string url, string? json, IReadOnlyDictionary<string, string>? customHeader = null,
        TimeSpan? timeout = null) => FeaturePost.Post(url, json, customHeader, timeout);

    /// <exception cref="ArgumentException">The address is not allowed.</exception>
    internal static HttpRequestMessage CreateRequest(HttpMethod method, string url) =>
        IsAllowed(url) ? new HttpRequestMessage(method, url) : throw new ArgumentException($"{new Uri(url).Host} must be reached by https.", nameof(url));

    /// <summary>Sends the request and disposes of it.</summary>
    internal static async GameTask<(bool Success, long Code, byte[] Body)> Send(HttpRequestMessage request, TimeSpan? timeout = null)
    {
        using var deadline = new CancellationTokenSource(timeout ?? Timeout.InfiniteTimeSpan);
        using (request)
        {
            try
            {
                using var response = await client.SendAsync(request, deadline.Token);
                return (response.IsSuccessStatusCode, (long)response.StatusCode, await response.Content.ReadAsByteArrayAsync());
            }
            catch (Exception error) when (error is HttpRequestException or OperationCanceledException)
            {
                Log.Info($"{request.RequestUri?.Host} can't be reached: {error.Message}");
                return (false, (long)((error as HttpRequestException)?.StatusCode ?? 0), []);
            }
        }
    }
}
