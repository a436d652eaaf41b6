using System.Collections.Concurrent;
using System.Net;
using Google.Protobuf;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.Extensions.Hosting;

namespace Thornvale.Play.Tests;

enum Fault
{
    None,
    Delay,

    /// <summary>The connection breaks before the call reaches the server.</summary>
    Cut,

    /// <summary>The server does the work, and its answer is lost.</summary>
    LostReply,

    /// <summary>The connection breaks, and the call reaches the server later, after other calls.</summary>
    LateCall,

    /// <summary>Nothing comes back until the caller gives up.</summary>
    Silence,
    TransportError,
    ServerError,
}

/// <summary>A proxy between the game and its server that injects network faults.</summary>
class FaultyProxy : IDisposable
{
    /// <summary>A message that holds nothing but an envelope with the status 400.</summary>
    static readonly byte[] Failure = [0, 0, 0, 0, 5, 0x0A, 3, 0x08, 0x90, 3];

    readonly HttpClient line;
    readonly WebApplication web;
    readonly ConcurrentBag<Task> lateCalls = [];

    public FaultyProxy(Uri server)
    {
        line = new HttpClient { BaseAddress = server };
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel => kestrel.Listen(IPAddress.Loopback, 0, end => end.Protocols = HttpProtocols.Http2));
        web = builder.Build();
        web.Run(Handle);
        web.Start();
    }

    public Uri Address => new(web.Urls.Single());

    /// <summary>Asked for each call.</summary>
    public Func<Fault> NextFault { get; set; } = static () => Fault.None;

    /// <summary>Calls of this method, such as "RankList", are refused as by a rule of the game.</summary>
    public string? RefusedMethod { get; set; }

    public ConcurrentDictionary<Fault, int> Counts { get; } = [];

    /// <summary>How often each method was called, including failed calls.</summary>
    public ConcurrentDictionary<string, int> Calls { get; } = [];

    public bool HasLateCalls => lateCalls.Any(static call => !call.IsCompleted);

    public void Dispose()
    {
        ((IDisposable)web).Dispose();
        line.Dispose();
    }

    protected virtual Fault Choose(string method) => NextFault();

    /// <summary>How long a delayed, late or unanswered call is held.</summary>
    protected virtual Task Lag(Fault fault, string method, CancellationToken aborted) => fault switch
    {
        Fault.Delay => Task.Delay(50),
        Fault.LateCall => Task.Delay(300),
        _ => Task.Delay(Timeout.Infinite, aborted),
    };

    protected virtual Task<HttpResponseMessage> Forward(string method, HttpRequestMessage call) => line.SendAsync(call);

    async Task Handle(HttpContext context)
    {
        var call = await Copy(context.Request);
        string method = context.Request.Path.Value!.Split('/')[^1];
        Calls.AddOrUpdate(method, 1, static (_, count) => count + 1);
        if (method == RefusedMethod)
        {
            byte[] refusal = new RankListResponse { CommonResponseData = new() { StatusCode = (int)GameErrorCodes.InvalidSituation } }.ToByteArray();
            await Answer(context.Response, [0, 0, 0, 0, (byte)refusal.Length, .. refusal], "0");
            return;
        }

        var fault = Choose(method);
        Counts.AddOrUpdate(fault, 1, static (_, count) => count + 1);
        switch (fault)
        {
            case Fault.None or Fault.Delay:
                if (fault == Fault.Delay) await Lag(fault, method, context.RequestAborted);
                using (var reply = await Forward(method, call))
                    await Answer(context.Response, await reply.Content.ReadAsByteArrayAsync(), reply.TrailingHeaders.GetValues("grpc-status").Single());
                return;
            case Fault.TransportError: await Answer(context.Response, [], "13"); return;
            case Fault.ServerError: await Answer(context.Response, Failure, "0"); return;
            case Fault.LostReply: await Deliver(method, call, Task.CompletedTask); break;
            case Fault.LateCall: lateCalls.Add(Deliver(method, call, Lag(fault, method, CancellationToken.None))); break;
            case Fault.Silence: await Lag(fault, method, context.RequestAborted).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing); break;
        }
        context.Abort();
    }

    async Task Deliver(string method, HttpRequestMessage call, Task lag)
    {
        await lag;
        using var lost = await Forward(method, call);
    }

    static async Task<HttpRequestMessage> Copy(HttpRequest request)
    {
        using var body = new MemoryStream();
        await request.Body.CopyToAsync(body);
        var call = new HttpRequestMessage(HttpMethod.Post, request.Path.Value)
        {
            Version = HttpVersion.Version20, VersionPolicy = HttpVersionPolicy.RequestVersionExact,
            Content = new ByteArrayContent(body.ToArray()) { Headers = { ContentType = new("application/grpc") } },
        };
        foreach (var (name, values) in request.Headers)
            if (name.ToLowerInvariant() is "access-token" or "request-id" or "run-id") call.Headers.Add(name, values.ToString());
        return call;
    }

    static async Task Answer(HttpResponse response, byte[] body, string status)
    {
        response.ContentType = "application/grpc";
        await response.Body.WriteAsync(body);
        response.AppendTrailer("grpc-status", status);
    }
}
