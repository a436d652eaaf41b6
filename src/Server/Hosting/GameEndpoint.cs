using Grpc.Core;
using Thornvale.Server.Contests;
using Thornvale.Server.Economy;
using Thornvale.Server.Guilds;
using Thornvale.Server.Luck;
using Thornvale.Server.Players;
using static Thornvale.Server.Hosting.Endpoint;

namespace Thornvale.Server.Hosting;

/// <summary>The game service, one file a topic. Here: money.</summary>
sealed partial class GameEndpoint(
    Accounts accounts, Saves saves, Portraits portraits, Nicknames nicknames,
    Wallet wallet, Deposits deposits, Posts posts, Shop shop, Passes passes, Quests quests, Gifts gifts, Coupons coupons,
    Growth growth, Stages stages, SummerEvent summer, Summons summons, Boxes boxes, Necklaces necklaces,
    Rivals rivals, BossRaid bossRaid, League league,
    GuildRaid guildRaid, GuildCoins guildCoins, GuildBook guilds, GuildRules guildRules)
    : GameService.GameServiceBase
{
    public override Task<UserCurrencyResponse> GetUserCurrency(UserCurrencyRequest request, ServerCallContext context) =>
        Answer(new UserCurrencyResponse { HardCurrency = wallet.Of(context.Uid()) });

    public override Task<UserGemEarnedResponse> UserGemEarned(UserGemEarnedRequest request, ServerCallContext context) =>
        Answer(new UserGemEarnedResponse { HardCurrency = After(context, uid => wallet.Add(uid, eCurrencyType.GEM, Checked(request.ItemAmount))) });

    public override Task<UserGemSpentResponse> UserGemSpent(UserGemSpentReqeust request, ServerCallContext context) =>
        Answer(new UserGemSpentResponse { HardCurrency = After(context, uid => wallet.Pay(uid, eCurrencyType.GEM, Checked(request.ItemAmount))) });

    public override Task<UserCostumeTicketEarnedResponse> UserTicketCostumeEarned(UserCostumeTicketEarnedRequest request,
        ServerCallContext context) =>
        Answer(new UserCostumeTicketEarnedResponse
        {
            HardCurrency = After(context, uid => wallet.Add(uid, eCurrencyType.COSTUME_SUMMON_TICKET, Checked(request.ItemAmount))),
        });

    public override Task<UserCostumeTicketSpentResponse> UserTicketCostumeSpent(UserCostumeTicketSpentRequest request, ServerCallContext context) =>
        Answer(new UserCostumeTicketSpentResponse
        {
            HardCurrency = After(context, uid => wallet.Pay(uid, eCurrencyType.COSTUME_SUMMON_TICKET, Checked(request.ItemAmount))),
        });

    /// <summary>The balances once the rules have done their work.</summary>
    HardCurrency After(ServerCallContext context, Action<int> work)
    {
        work(context.Uid());
        return wallet.Of(context.Uid());
    }

    /// <summary>The same for a purchase of something that only the client's save of this category will hold.</summary>
    HardCurrency AfterBuying(ServerCallContext context, eUserData category, Action<int> purchase) =>
        After(context, uid => deposits.Hold(uid, category, () => purchase(uid)));

    static int Checked(int amount) => amount >= 0 ? amount : throw new Refusal(GameErrorCodes.InvalidSituation);
}
