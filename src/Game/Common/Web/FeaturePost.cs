using System.Net.Http.Headers;
using System.Text;

namespace Thornvale.Game.Common;

/// <summary>The POST request of <see cref="WebRequest"/>.</summary>
public static class FeaturePost
{
    /// <param name="json">Null or empty is sent as an empty object.</param>
    /// <param name="customHeader">Entries without a name or a value are skipped.</param>
    public static async GameTask<ResponsePost> Post(string url, string? json, IReadOnlyDictionary<string, string>? customHeader = null,
        TimeSpan? timeout = null)
    {
        var request = WebRequest.CreateRequest(HttpMethod.Post, url);
        request.Content = new StringContent(string.IsNullOrEmpty(json) ? "{}" : json, Encoding.UTF8);
        request.Content.Headers.ContentType = new MediaTypeHeaderValue("application/json");
        foreach (var (name, value) in customHeader ?? new Dictionary<string, string>())
            if (name.Length > 0 && !string.IsNullOrEmpty(value)) request.Headers.Add(name, value);
        var (success, code, body) = await WebRequest.Send(request, timeout);
        return new ResponsePost(success, code, Encoding.UTF8.GetString(body));
    }
}
