using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;
using Thornvale.Server.Economy;
using Thornvale.Server.Guilds;
using Thornvale.Server.Hosting;
using Thornvale.Server.Storage;

namespace Thornvale.Server;

/// <summary>The platform, guild and game services at one address of this machine. Nobody outside can reach them.</summary>
public sealed class GameServer : IAsyncDisposable
{
    /// <summary>A full save of an old account is far below.</summary>
    const int LargestMessage = 16 * 1024 * 1024;

    readonly WebApplication web;

    GameServer(WebApplication web) => this.web = web;

    public Uri Address => new(web.Services.GetRequiredService<IServer>().Features.Get<IServerAddressesFeature>()!.Addresses.Single());

    /// <summary>Works aside, so that a game may start it from its own loop.</summary>
    public static Task<GameServer> Start(ServerSettings settings) => Task.Run(() => Open(settings));

    static async Task<GameServer> Open(ServerSettings settings)
    {
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel =>
        {
            kestrel.Limits.MaxRequestBodySize = LargestMessage;
            kestrel.Listen(IPAddress.Loopback, settings.Port, endpoint => endpoint.Protocols = HttpProtocols.Http2);
        });

        // What the framework can say of a call is told by the gate and the last word.
        builder.Logging.AddFilter("Grpc", LogLevel.None);
        if (settings.Log is { } log) builder.Logging.AddProvider(log);
        else builder.Logging.SetMinimumLevel(LogLevel.Warning).AddSimpleConsole();

        builder.Services.AddRoutingCore();
        builder.Services.AddGrpc(grpc =>
        {
            grpc.MaxReceiveMessageSize = LargestMessage;
            grpc.Interceptors.Add<CallGate>();
        });
        builder.Services.AddSingleton<IHostLifetime, HostedLife>();
        builder.Services.AddServer(settings);

        var web = builder.Build();
        web.UseMiddleware<LastWord>();
        web.UseRouting();
        web.MapGrpcService<PlatformEndpoint>();
        web.MapGrpcService<GuildEndpoint>();
        web.MapGrpcService<GameEndpoint>();
        await web.Services.GetRequiredService<Database>().Change(web.Services.GetRequiredService<GuildLife>().Begin);
        await web.StartAsync();
        return new GameServer(web);
    }

    /// <summary>Adds to a balance that the server keeps, as its keeper may. The player sees it with his next reply.</summary>
    public Task Give(int uid, int item, long amount) =>
        web.Services.GetRequiredService<Database>().Change(() => web.Services.GetRequiredService<Wallet>().Add(uid, item, amount));

    public ValueTask DisposeAsync() => web.DisposeAsync();
}
