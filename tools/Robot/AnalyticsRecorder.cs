using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Newtonsoft.Json.Linq;
using Thornvale.Game.Analytics;

namespace Thornvale.Robot;

/// <summary>An analytics endpoint on loopback that keeps what it receives.</summary>
public sealed class AnalyticsRecorder : IDisposable
{
    readonly WebApplication host;
    readonly List<JToken> posts = [];

    public AnalyticsRecorder()
    {
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(static kestrel => kestrel.Listen(IPAddress.Loopback, 0));
        host = builder.Build();
        host.Run(Answer);
        Task.Run(() => host.StartAsync()).GetAwaiter().GetResult();
    }

    public string SettingsReply { get; set; } = "{}";

    /// <summary>Records the posts of events, but answers them with an error.</summary>
    public bool IsFailing { get; set; }

    /// <summary>Single records and batches, in the order of their arrival.</summary>
    public List<JToken> Posts
    {
        get
        {
            lock (posts) return [.. posts];
        }
    }

    public List<JToken> CustomEvents => [.. Posts.OfType<JArray>().SelectMany(static batch => batch)];

    public static string NameOf(JToken record) => (string)record["event_name"]!;

    /// <summary>The parameters of all records of one name.</summary>
    public List<JToken> Named(string name) =>
        [.. Posts.OfType<JObject>().Concat(CustomEvents).Where(record => NameOf(record) == name).Select(static record => record["event_params"]!)];

    /// <summary>Call it in each run, before the start-up.</summary>
    public void Connect() => AnalyticsSettings.Current = new AnalyticsSettings { BaseUrl = host.Urls.Single() };

    public void Dispose() => Task.Run(() => host.DisposeAsync().AsTask()).GetAwaiter().GetResult();

    async Task Answer(HttpContext call)
    {
        var body = JToken.Parse(await new StreamReader(call.Request.Body).ReadToEndAsync());
        if (call.Request.Path == "/spec.php")
        {
            await call.Response.WriteAsync(SettingsReply);
            return;
        }
        if (call.Request.Path == "/index.php")
            lock (posts) posts.Add(body);
        if (IsFailing) call.Response.StatusCode = StatusCodes.Status500InternalServerError;
    }
}
