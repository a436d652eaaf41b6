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

    /// <summary>The line breaks before the server hears of the call.</summary>
    Cut,

    /// <summary>The server does the work, and its answer is lost.</summary>
    LostReply,

    /// <summary>The line breaks, and the call reaches the server later, behind others.</summary>
    LateCall,

    /// <summary>Nothing comes back until the caller gives up.</summary>
    Silence,
    TransportError,
    ServerError,
}

/// <summary>Stands between the game and its server, and does to the calls what a bad network does.</summary>
sealed class FaultyProxy : IDisposable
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

    /// <summary>How often each method was called, also in vain.</summary>
    public ConcurrentDictionary<string, int> Calls { get; } = [];

    public bool HasLateCalls => lateCalls.Any(static call => !call.IsCompleted);

    public void Dispose()
    {
        ((IDisposable)web).Dispose();
        line.Dispose();
    }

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

        var fault = NextFault();
        Counts.AddOrUpdate(fault, 1, static (_, count) => count + 1);
        switch (fault)
        {
            case Fault.None or Fault.Delay:
                if (fault == Fault.Delay) await Task.Delay(50);
                using (var reply = await line.SendAsync(call))
                    await Answer(context.Response, await reply.Content.ReadAsByteArrayAsync(), reply.TrailingHeaders.GetValues("grpc-status").Single());
                return;
            case Fault.TransportError: await Answer(context.Response, [], "13"); return;
            case Fault.ServerError: await Answer(context.Response, Failure, "0"); return;
            case Fault.LostReply: await Deliver(call, after: 0); break;
            case Fault.LateCall: lateCalls.Add(Deliver(call, after: 300)); break;
            case Fault.Silence: await Task.Delay(Timeout.Infinite, context.RequestAborted).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing); break;
        }
        context.Abort();
    }

    async Task Deliver(HttpRequestMessage call, int after)
    {
        await Task.Delay(after);
        using var lost = await line.SendAsync(call);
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
