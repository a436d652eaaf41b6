/*
 * Registers the server's parts as singletons in the service container and starts loading the
 * content at the same moment. AddServer is called once while the services are set up. The
 * container then builds a part when it is first asked for, passing its constructor the other parts
 * it names, so a class used that way has to be registered too.
 */
using Microsoft.Extensions.DependencyInjection;
using Thornvale.Server.Contests;
using Thornvale.Server.Economy;
using Thornvale.Server.Guilds;
using Thornvale.Server.Luck;
using Thornvale.Server.Players;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Hosting;

static class Parts
{
    /// <summary>One of each, as long as the server runs.</summary>
    static readonly Type[] all =
    [
        typeof(Database), typeof(Installation), typeof(Calendar), typeof(Replies), typeof(CallGate),
        typeof(Accounts), typeof(Tokens), typeof(Saves), typeof(Portraits), typeof(Nicknames),
        typeof(Wallet), typeof(Deposits), typeof(Claims), typeof(FoxBonuses), typeof(Events), typeof(Posts), typeof(Shop), typeof(Passes),
        typeof(Quests), typeof(Gifts), typeof(Coupons), typeof(Growth), typeof(Stages), typeof(SummerEvent),
        typeof(Chance), typeof(Boxes), typeof(Summons), typeof(Necklaces),
        typeof(Looks), typeof(Rivals), typeof(Scores), typeof(BossRaid), typeof(League),
        typeof(GuildBook), typeof(GuildRules), typeof(GuildLife), typeof(GuildRaid), typeof(GuildCoins),
        typeof(PlatformEndpoint), typeof(GuildEndpoint), typeof(GameEndpoint),
    ];

    public static void AddServer(this IServiceCollection services, ServerSettings settings)
    {
        // Reading the tables takes as long as setting up the web server, so both go on side by side.
        var content = Task.Run(() => new Content(settings));
        // Whoever first needs Content waits here for the load. If the load failed, GetResult
        // throws its original exception, not an AggregateException.
        services.AddSingleton(settings).AddSingleton(settings.Clock).AddSingleton(_ => content.GetAwaiter().GetResult());
        // The order of the list doesn't matter, as nothing is built yet.
        foreach (var part in all) services.AddSingleton(part);
    }
}
