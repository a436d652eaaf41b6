/*
 * Registers the server's classes as singletons, together with the settings, the clock and the
 * content. The caller starts loading the content and passes in the running task, so registration
 * doesn't wait for it. The container creates each class on first use and fills its constructor
 * from the same registrations, so a new class that others depend on has to be added to the list.
 */
using Microsoft.Extensions.DependencyInjection;
using Thornvale.Server.Chat;
using Thornvale.Server.Contests;
using Thornvale.Server.Draws;
using Thornvale.Server.Economy;
using Thornvale.Server.Guilds;
using Thornvale.Server.Players;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Hosting;

static class ServiceRegistration
{
    /// <summary>Registered as singletons.</summary>
    static readonly Type[] all =
    [
        typeof(DatabaseFile), typeof(Database), typeof(Installation), typeof(Calendar), typeof(ReplyCache), typeof(CallInterceptor),
        typeof(Accounts), typeof(Tokens), typeof(Saves), typeof(PlayerCalendar), typeof(ClockCorrection), typeof(PublicProfiles), typeof(Nicknames),
        typeof(Wallet), typeof(Deposits), typeof(Claims), typeof(Offers), typeof(FoxBonuses), typeof(Events), typeof(Posts), typeof(Shop), typeof(Passes),
        typeof(Quests), typeof(Gifts), typeof(Coupons), typeof(Growth), typeof(Stages), typeof(SummerEvent),
        typeof(WeightedRandom), typeof(Boxes), typeof(Summons), typeof(Necklaces),
        typeof(Appearances), typeof(Rivals), typeof(Scores), typeof(BossRaid), typeof(League),
        typeof(GuildRepository), typeof(GuildRules), typeof(GuildSimulation), typeof(GuildRaid), typeof(GuildRanking), typeof(GuildCoins),
        typeof(ChatPort), typeof(ChatKeys), typeof(ChatRooms), typeof(ChatEndpoint),
        typeof(PlatformEndpoint), typeof(GuildEndpoint), typeof(GameEndpoint),
    ];

    public static void AddServer(this IServiceCollection services, ServerSettings settings, Task<Content> content)
    {
        // Blocks the first user of Content until the task is done, and rethrows the task's own
        // exception if loading failed.
        services.AddSingleton(settings).AddSingleton(settings.Clock).AddSingleton(_ => content.GetAwaiter().GetResult());
        foreach (var type in all) services.AddSingleton(type);
        // Forwards to the GuildRanking registered above. Registering the class again under the
        // interface would create a second instance with its own state.
        services.AddSingleton<IBeforeCall>(static server => server.GetRequiredService<GuildRanking>());
    }
}
