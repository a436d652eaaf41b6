using System.Net;
using Grpc.AspNetCore.Server.Model;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.DependencyInjection.Extensions;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;
using Thornvale.GameData.Tables;
using Thornvale.Server.Chat;
using Thornvale.Server.Contests;
using Thornvale.Server.Economy;
using Thornvale.Server.Guilds;
using Thornvale.Server.Hosting;
using Thornvale.Server.Players;
using Thornvale.Server.Storage;

namespace Thornvale.Server;

/// <summary>Hosts the platform, guild and game gRPC services on one loopback port, and the chat on another.</summary>
public sealed class GameServer : IAsyncDisposable
{
    readonly WebApplication web;

    GameServer(WebApplication web) => this.web = web;

    public Uri Address => new(web.Services.GetRequiredService<IServer>().Features.Get<IServerAddressesFeature>()!.Addresses.First());

    public int ChatPort => web.Services.GetRequiredService<ChatPort>().Number;

    /// <summary>Whether the database was damaged at this start and has been replaced with its last backup.</summary>
    public bool WasRestored => web.Services.GetRequiredService<DatabaseFile>().WasRestored;

    /// <summary>The tables in use, and their version. A client in the same process can share them.</summary>
    public (int Version, SpecTables Tables) GameData
    {
        get
        {
            var content = web.Services.GetRequiredService<Content>();
            return (content.GameData.Version, content.Tables);
        }
    }

    /// <inheritdoc cref="Content.TakeTexts"/>
    public IReadOnlyDictionary<string, OrderedDictionary<string, string>> TakeTexts() => web.Services.GetRequiredService<Content>().TakeTexts();

    /// <summary>Runs on the thread pool, so it is safe to call from the game loop.</summary>
    /// <exception cref="StorageException">The data folder is unusable.</exception>
    public static Task<GameServer> Start(ServerSettings settings) => Task.Run(() => Open(settings));

    static async Task<GameServer> Open(ServerSettings settings)
    {
        // Reading the tables takes as long as building the web host, so the two run in parallel.
        var content = Task.Run(() => new Content(settings));
        _ = Task.Run(DatabaseFile.Prepare);
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel =>
        {
            // Higher than gRPC's own limit, whose error can be answered with a status.
            kestrel.Limits.MaxRequestBodySize = 16 * RequestLimits.MaxMessageSize;
            kestrel.Listen(IPAddress.Loopback, settings.Port, endpoint => endpoint.Protocols = HttpProtocols.Http2);
            kestrel.Listen(IPAddress.Loopback, settings.ChatPort, endpoint =>
            {
                endpoint.Protocols = HttpProtocols.Http1;
                kestrel.ApplicationServices.GetRequiredService<ChatPort>().Listener = endpoint;
            });
        });

        // CallInterceptor and TransportErrorMiddleware already log failed calls.
        builder.Logging.AddFilter("Grpc", LogLevel.None);
        if (settings.Log is { } log) builder.Logging.AddProvider(log);
        else builder.Logging.SetMinimumLevel(LogLevel.Warning).AddSimpleConsole();

        builder.Services.AddRoutingCore();
        builder.Services.AddGrpc(static grpc => grpc.MaxReceiveMessageSize = RequestLimits.MaxMessageSize);
        builder.Services.Replace(ServiceDescriptor.Singleton(typeof(IServiceMethodProvider<>), typeof(EndpointMethods<>)));
        builder.Services.AddSingleton<IHostLifetime, EmbeddedHostLifetime>();
        builder.Services.AddServer(settings, content);

        var web = builder.Build();
        // Opening the database takes as long as mapping the calls.
        var opening = Task.Run(() => OpenDatabase(web.Services, settings));
        var chatPort = web.Services.GetRequiredService<ChatPort>();
        web.MapWhen(context => context.Connection.LocalPort == chatPort.Number,
            chat => chat.UseWebSockets().Run(context => web.Services.GetRequiredService<ChatEndpoint>().Serve(context)));
        web.UseMiddleware<TransportErrorMiddleware>();
        web.UseCallRouting();
        web.MapGrpcService<PlatformEndpoint>();
        web.MapGrpcService<GuildEndpoint>();
        web.MapGrpcService<GameEndpoint>();
        try
        {
            await opening;
            await web.StartAsync();
            return new GameServer(web);
        }
        catch
        {
            await web.DisposeAsync();
            throw;
        }
    }

    static async Task OpenDatabase(IServiceProvider services, ServerSettings settings)
    {
        try
        {
            await services.GetRequiredService<Database>().InTransaction(services.GetRequiredService<GuildSimulation>().SeedGuilds);
        }
        // A missing file or folder is missing content, which its own message names.
        catch (Exception error) when (error is not (StorageException or FileNotFoundException or DirectoryNotFoundException)
            && DatabaseFile.IsStorageError(error))
        {
            throw new StorageException(StorageFault.Inaccessible, settings.DataFolder, error);
        }
    }

    /// <summary>Looks up for account 0, which has nothing, what every login asks for. PERF: the runtime compiles that code now, and not while a player waits.</summary>
    public async Task Rehearse()
    {
        var (services, database) = (web.Services, web.Services.GetRequiredService<Database>());
        await database.InTransaction(() => services.GetRequiredService<Saves>().Load(0, []));
        await database.InTransaction(() => services.GetRequiredService<Wallet>().Of(0));
        await database.InTransaction(() => services.GetRequiredService<BossRaid>().Info(0));
    }

    /// <summary>Administrative grant of a server-side currency. The client sees the new balance in its next reply.</summary>
    public Task Give(int uid, int item, long amount) =>
        web.Services.GetRequiredService<Database>().InTransaction(() => web.Services.GetRequiredService<Wallet>().Add(uid, item, amount));

    /// <summary>Administrative mail. With the item of a shop product it arrives as a delivery of that product.</summary>
    /// <param name="title">A text key.</param>
    public Task SendPost(int uid, string title, params (int Item, long Count)[] items) =>
        web.Services.GetRequiredService<Database>().InTransaction(() =>
            web.Services.GetRequiredService<Posts>().Send(uid, title, [.. items.Select(static item => new PostItem(item.Item, item.Count))]));

    /// <summary>Returns a player's balances of the server-side currencies.</summary>
    public Task<Dictionary<eCurrencyType, int>> BalancesOf(int uid) =>
        web.Services.GetRequiredService<Database>().InTransaction(() => Task.FromResult(web.Services.GetRequiredService<Wallet>().AmountsOf(uid)));

    public async ValueTask DisposeAsync()
    {
        // The web server doesn't wait for calls, and they need its services.
        await web.Services.GetRequiredService<Database>().DisposeAsync();
        await web.DisposeAsync();
    }
}
