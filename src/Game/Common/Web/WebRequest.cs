using System.Net.Http.Headers;
using System.Text;

namespace Thornvale.Game.Common;

/// <param name="Success">The transfer went through and the server answered with a success.</param>
/// <param name="Text">The body, also of a refusal.</param>
public readonly record struct WebResponse(bool Success, long ResponseCode, byte[] Data)
{
    public string Text => Encoding.UTF8.GetString(Data);
}

/// <summary>Requests to servers that speak HTTP. A failure is an answer, not an error; the caller goes on in a frame of the game.</summary>
public static class WebRequest
{
    static readonly HttpClient client = new() { Timeout = Timeout.InfiniteTimeSpan };

    public static async GameTask<WebResponse> Get(string url) => await Send(new HttpRequestMessage(HttpMethod.Get, Safe(url)));

    /// <param name="json">Nothing is sent as an empty object.</param>
    /// <param name="customHeader">Entries without a name or a value are left out.</param>
    public static async GameTask<WebResponse> Post(string url, string? json, IReadOnlyDictionary<string, string>? customHeader = null)
    {
        var content = new StringContent(string.IsNullOrEmpty(json) ? "{}" : json, Encoding.UTF8);
        content.Headers.ContentType = new MediaTypeHeaderValue("application/json");
        var request = new HttpRequestMessage(HttpMethod.Post, Safe(url)) { Content = content };
        foreach (var (name, value) in customHeader ?? new Dictionary<string, string>())
            if (name.Length > 0 && !string.IsNullOrEmpty(value)) request.Headers.Add(name, value);
        return await Send(request);
    }

    static async GameTask<WebResponse> Send(HttpRequestMessage request)
    {
        using (request)
        {
            try
            {
                using var response = await client.SendAsync(request);
                return new WebResponse(response.IsSuccessStatusCode, (long)response.StatusCode,
                    await response.Content.ReadAsByteArrayAsync());
            }
            catch (HttpRequestException error)
            {
                Log.Info($"{request.RequestUri?.Host} can't be reached: {error.Message}");
                return new WebResponse(false, (long)(error.StatusCode ?? 0), []);
            }
        }
    }

    /// <summary>What is sent may be a login, so only a server on this machine may be spoken to in the clear.</summary>
    static Uri Safe(string url)
    {
        var address = new Uri(url);
        return address.Scheme == Uri.UriSchemeHttps || address.IsLoopback
            ? address
            : throw new ArgumentException($"{address.Host} must be reached by https.", nameof(url));
    }
}
